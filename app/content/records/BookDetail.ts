import type { JumpRecord } from '@/framework/host';
import type { RelatedBooks } from '@/widgets/books/BookRelatedView';
import { BookEntity } from './BookEntity';

/** A version of a book's sound. */
export interface BookLanguage {
  name: string;
  lang?: string;
  /** 0 when the version has no sound. */
  trackId?: number;
  /** It has to be bought first. */
  enablePurchase?: boolean;
  purchaseInfo?: { title?: string; message?: string; jump?: JumpRecord };
}

/** Everything that a book's page shows. */
export class BookDetailEntity extends BookEntity {
  info = '';
  videoUrl = '';
  /** The version that the device reads. */
  lang = '';
  languages: BookLanguage[] = [];
  alphabetWords: { word: string }[] = [];
  alphabetWordCount = 0;
  /** The page where the book is sold, and its address there. */
  purchaseLink: { tag?: string; link?: string } = {};

  protected override complete(): void {
    super.complete();
    this.languages = this.languages.map((language) => ({ ...language, name: language.name || '' }));
  }
}

export interface BookDetail {
  book?: object;
  /** The device can take the book's contents. */
  canPush?: boolean;
  recommend?: RelatedBooks;
  similarBooks?: RelatedBooks;
}

export const playable = (languages: readonly BookLanguage[] = []): BookLanguage[] =>
  languages.filter(({ trackId }) => trackId);

/** The tracks that the family may play and keep: those of versions that have a sound and needn't be bought first. */
export const tracksToUse = (languages?: readonly (BookLanguage | undefined)[]): number[] =>
  (languages ?? []).flatMap((language) => (language?.enablePurchase ? [] : language?.trackId || []));
