/*
 * Wraps a book record and turns its optional fields into texts and pictures ready to be drawn,
 * with a fallback for missing texts.
 */
import type { ImageSourcePropType } from 'react-native';
import type { BookDetailRecord } from '../BookRecord';

export interface RackBook extends BookDetailRecord {
  info?: string;
  isFavorite?: boolean;
}

/** What a row of the bookrack shows of a book. */
export class BookEntity {
  constructor(private readonly book: RackBook = {}) {}

  getCover(): ImageSourcePropType {
    return G_URI_IMAGE(this.book.coverUrl);
  }

  getName(): string {
    // Only a missing title gives way to the name; an empty one is kept.
    return this.book.title ?? this.book.name ?? '';
  }

  getPublishing(): string {
    return this.book.publisher ?? '';
  }

  getInfo(): string {
    return this.book.info ?? '';
  }

  getProgress(): string {
    // Missing, empty or non-numeric progress reads as 0%, and 35 as `已阅读35%`.
    return `已阅读${Number(this.book.lastProgress) || 0}%`;
  }

  getLikeImage(): ImageSourcePropType {
    return G_IMAGE(this.book.isFavorite ? 'icon_moment_liked.png' : 'icon_moment_unlike.png');
  }

  getMoreImage(): ImageSourcePropType {
    return G_IMAGE('icon_navi_more.png');
  }
}
