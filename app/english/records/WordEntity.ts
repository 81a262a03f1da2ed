import type { Id } from '@/framework/records/Id';
import { CARD_HEIGHT, StudyItem } from './StudyItem';

/** Cards in lists of words that were not studied, and in those that tell where a word comes from. */
export const PLAIN_CARD = { pureCellHeight: 100 };
export const CARD_WITH_SOURCE = { pureCellHeight: 134, autoHeight: true };

const SOURCE_LINE = 24;

export class WordEntity extends StudyItem {
  /** Of the word itself: the same word can be studied in several lessons. */
  wordId: Id = 0;
  word = '';
  phonetic = '';
  translate = '';
  /** Written in letters: an English word, which can be studied. */
  alphabetWord: boolean | undefined = undefined;
  /** Lies over the corner of the picture. */
  maskUrl = '';
  /** Where the word comes from. */
  source = '';
  /** The card is lower without a source. */
  autoHeight = false;

  protected override findCardHeight(): number {
    if (this.pureCellHeight === 0) return CARD_HEIGHT;
    return this.pureCellHeight - (this.autoHeight && !this.source ? SOURCE_LINE : 0);
  }

  override getTitle(): string {
    return `${this.word}  /${this.phonetic}/`;
  }

  override getContent(): string {
    return this.translate;
  }
}

/** Words that another page hands over; from another container they come as plain records. */
export const readWords = (words?: readonly object[]): WordEntity[] =>
  (words ?? []).map((word) => (word instanceof WordEntity ? word : WordEntity.entityWithObject(word)));
