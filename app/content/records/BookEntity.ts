import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import type { MaskEntry } from '@/widgets/books/BookRecord';

export class BookEntity extends Entity {
  override original: object = {};
  uid: Id = '';
  title = '';
  subtitle = '';
  author = '';
  publisher = '';
  coverUrl = '';
  totalPages = 0;
  mask: MaskEntry[] = [];
  /** "internal" is being recorded and can be urged, "applied" was urged already. */
  access = 'normal';
  isFavorite = false;
  applyCnt = 0;
  commentCnt = 0;
  score = 0;
  /** What a reader says who has recommended the book for its series. */
  recommendInfo: { headImg?: string; name?: string; content?: string } | undefined = undefined;
  created = '';
  isbn = '';
  lastProgress: number | string = '';
  lastTime = '';
  publicizeId = 0;
  repeatCnt = 0;
  updated = '';
  zipAt = '';
  zipImgs = '';
  zipLangs: string[] = [];
  tags: string[] = [];
}
