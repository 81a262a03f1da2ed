/*
 * Holds the words of one day together with the height that their block takes in a list, worked out
 * when the words are set. Plain records are read field by field, and dates or words of the wrong
 * type leave the defaults standing.
 */
import { CARD_HEIGHT } from './StudyItem';
import { WordEntity } from './WordEntity';

const HEADER_HEIGHT = 45;
const BOTTOM_SPACE = 15;
const MORE_HEIGHT = 43;

type Source = Partial<Record<'date' | 'displayDate' | 'hasMore' | 'words', unknown>>;

/** The words studied on one day, as a block of a list. */
export class HistoryListEntity {
  private date = '';
  private displayDate = '';
  private hasMore = false;
  private words: WordEntity[] = [];
  private cellHeight = 0;

  static historyListWithObject({ date, displayDate, hasMore, words }: Source): HistoryListEntity {
    const day = new HistoryListEntity();
    if (typeof date === 'string') day.date = date;
    if (typeof displayDate === 'string') day.displayDate = displayDate;
    // Has to be set before the words, because `setWords` works out the height and adds
    // `MORE_HEIGHT` only if this is already true.
    day.hasMore = Boolean(hasMore);
    if (Array.isArray(words)) day.setWords(WordEntity.entitysWithArray(words as object[]));
    return day;
  }

  static historyListWithArray(days?: readonly Source[] | null): HistoryListEntity[] {
    return (days ?? []).map((day) => HistoryListEntity.historyListWithObject(day));
  }

  /**
   * A shallow copy: it shares the array of words with the original.
   */
  static copy(day: HistoryListEntity): HistoryListEntity {
    return Object.assign(new HistoryListEntity(), day);
  }

  getDate(): string {
    return this.date;
  }

  getDisplayDate(): string {
    return this.displayDate;
  }

  getHasMore(): boolean {
    return this.hasMore;
  }

  setHasMore(hasMore: boolean): void {
    this.hasMore = hasMore;
  }

  getWords(): WordEntity[] {
    return this.words;
  }

  setWords(words: WordEntity[]): void {
    this.words = words;
    this.cellHeight = this.makeCellHeight(words);
  }

  makeCellHeight(words?: readonly WordEntity[]): number {
    // No list at all has no height, while an empty one still takes 45 + 15 = 60.
    if (!words) return 0;
    return words.length * CARD_HEIGHT + HEADER_HEIGHT + BOTTOM_SPACE + (this.hasMore ? MORE_HEIGHT : 0);
  }

  getHCellHeight(): number {
    return this.cellHeight;
  }
}
