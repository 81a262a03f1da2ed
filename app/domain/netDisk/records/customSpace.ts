import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** What a custom space is arranged in: top categories, their categories, and folders, each with a cover. */
export class SpaceCategory extends Entity {
  uid: Id = '';
  name = '';
  path = '';
  fsId: Id = '';
  coverUrl = '';

  /** Categories and folders name it differently. */
  protected override complete(): void {
    const { fsid, fs_id } = (this.original ?? {}) as { fsid?: Id; fs_id?: Id };
    this.fsId = this.fsId || fsid || fs_id || '';
  }
}

export class SpaceTag extends Entity {
  uid: Id = '';
  name = '';
  categoryId: Id = '';
}
