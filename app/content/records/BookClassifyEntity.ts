/*
 * Turns raw category items into covers of one shape, so that a list can draw books and series
 * alike and open the right page for either.
 */
import type { JumpRecord } from '@/framework/host';
import type { MaskEntry } from '@/widgets/books/BookRecord';

/** A cover in a category: a book, or a series. */
export interface BookClassifyEntity {
  isSerial: boolean;
  name: string;
  mask: MaskEntry[];
  coverUrl: string;
  jump?: JumpRecord;
}

interface CoverRecord {
  uid?: number;
  name?: string;
  title?: string;
  mask?: MaskEntry[];
  coverUrl?: string;
}

interface ClassifyItem {
  /** 0 is a series, 1 a book. */
  type?: number | string;
  series?: CoverRecord;
  book?: CoverRecord;
}

const toCover = ({ type, series = {}, book = {} }: ClassifyItem): BookClassifyEntity => {
  const isSerial = Number(type) === 0;
  // A book without a title goes by its name: { name: 'A' } gives 'A'. Without a uid, or with 0,
  // the cover still appears but gets no jump.
  const { uid, name = '', title = name, mask = [], coverUrl = '' } = isSerial ? series : book;
  const code = isSerial ? 'BookSeriesReal' : 'CartoonbookDetail';
  return { isSerial, name: isSerial ? name : title, mask, coverUrl, jump: uid ? { code, params: { uid } } : undefined };
};

export const trimBookClassify = (items: readonly object[] = []): BookClassifyEntity[] => items.map(toCover);
