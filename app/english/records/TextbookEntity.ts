/*
 * Holds the records for picking a textbook: tags, books and units, mostly plain fields with
 * defaults.
 */
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import type { MaskEntry } from '@/widgets/books/BookRecord';
import type { CodedTab } from '@/widgets/tabs/PagedTabs';

/** A grade or a version of textbooks; grades are tabs. */
export class TextbookTag extends Entity implements CodedTab {
  tagId: Id = 0;
  tagName = '';

  /**
   * Made from the id, so tags that share a name still differ as tabs: id 3 gives `TEXTBOOK_3`.
   */
  get code(): string {
    return `TEXTBOOK_${this.tagId}`;
  }

  get name(): string {
    return this.tagName;
  }
}

export class TextbookEntity extends Entity {
  bookId: Id = 0;
  name = '';
  coverUrl = '';
  mask: MaskEntry[] = [];
  unitCnt = 0;
  wordCnt = 0;
}

export class TextbookUnit extends Entity {
  unitId: Id = 0;
  title = '';
  wordCnt = 0;
}
