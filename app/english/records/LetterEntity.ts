/*
 * Describes a letter for its card, with both cases as the title and a wider gap between the study
 * figures.
 */
import { StudyItem } from './StudyItem';

export class LetterEntity extends StudyItem {
  upper = '';
  lower = '';
  relateWordDesc = '';
  relateWordCnt = 0;

  override getTitle(): string {
    return `${this.upper}  ${this.lower}`;
  }

  override getContent(): string {
    return this.relateWordDesc;
  }

  override getDescription(): string {
    return this.describeStudy('    ');
  }
}
