/*
 * Describes a phoneme for its card; each sound follows the spelling between slashes, and without
 * sounds the spelling stands alone.
 */
import { StudyItem } from './StudyItem';

export class PhonemeEntity extends StudyItem {
  /** As it is written. */
  word = '';
  /** As it sounds. */
  phonetics: string[] = [];
  relateWordDesc = '';
  relateWordCnt = 0;

  override getTitle(): string {
    return this.word + this.phonetics.map((phonetic) => `  /${phonetic}/`).join('');
  }

  override getContent(): string {
    return this.relateWordDesc;
  }
}
