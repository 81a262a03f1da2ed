import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import type { MaskEntry } from '@/widgets/books/BookRecord';
import type { CodedTab } from '@/widgets/tabs/PagedTabs';

export class TextbookPublisher extends Entity {
  /** 0 stands for all publishers. */
  uid = 0;
  name = '';
  /** It has little to offer; it can be chosen all the same. */
  disable = false;
}

/** A grade of one subject, and what is chosen in it. */
export class TextbookGrade extends Entity implements CodedTab {
  tagId = 0;
  tagName = '';
  categoryId: Id = 0;
  /** None before they were read. */
  publishers: TextbookPublisher[] = [];
  publisherIndex = 0;

  get code(): string {
    return String(this.tagId);
  }

  get name(): string {
    return this.tagName;
  }
}

export class Textbook extends Entity {
  textBookId = 0;
  isChinese = false;
  name = '';
  coverUrl = '';
  mask: MaskEntry[] = [];
}
