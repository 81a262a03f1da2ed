import { Entity } from '@/framework/records/Entity';
import type { DialContentTagItem } from './DialContentSetting';

/** One item of a content, or a collection of the baby. */
export class DialContentTypeContent extends Entity {
  clockId = 0;
  coverUrl = '';
}

/** Something that a dial can teach, or a theme of it. The first three contents stand for it. */
export class DialContentType extends Entity {
  uid = 0;
  /** Of a theme. */
  tagId = 0;
  name = '';
  contents: DialContentTypeContent[] = [];

  protected override complete(): void {
    this.contents = DialContentTypeContent.entitysWithArray(this.contents);
  }
}

/** What can be chosen within a content type. */
export class DialContentTagTree extends Entity {
  /** The themes with their levels. */
  tags: (DialContentTagItem & { items?: DialContentTagItem[] })[] = [];
  pushOrder: { code?: string } | undefined = undefined;
  /** The fewest and the most items a day. */
  min = 0;
  max = -1;
}
