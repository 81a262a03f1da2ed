import { Entity } from '@/framework/records/Entity';
import type { MaskEntry } from '@/widgets/books/BookRecord';
import type { CodedTab } from '@/widgets/tabs/PagedTabs';

/** A reading level. */
export class EbookLevelEntity extends Entity implements CodedTab {
  uid = 0;
  name = '';
  /** The server wants them back with every question about the level. */
  tagIds: unknown = undefined;

  get code(): string {
    return String(this.uid);
  }
}

export class Ebook extends Entity {
  uid = 0;
  name = '';
  iconUrl = '';
  mask: MaskEntry[] = [];

  get coverUrl(): string {
    return this.iconUrl;
  }
}

/** What the child reads at present. */
export class CurrentEbook extends Entity {
  /** The reading level; 0 while nothing is chosen. */
  cateId = 0;
  cateName = '';
  ebookName = '';
  coverUrl = '';
  mask: MaskEntry[] = [];
  syncFields: string[] = [];
}
