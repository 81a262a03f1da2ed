import { Entity } from '@/framework/records/Entity';
import type { MaskEntry } from '@/widgets/books/BookRecord';

/** Where the child is in the textbook of one subject. */
export class TextbookProgress extends Entity {
  /** 0 without a textbook. */
  textBookId = 0;
  /** The grade or the subject. */
  tagName = '';
  title = '';
  unitName = '';
  /** The lesson; only Chinese textbooks have them. */
  titleName = '';
  coverUrl = '';
  mask: MaskEntry[] = [];
  /** The device has it already. */
  isConfirmed = false;
}
