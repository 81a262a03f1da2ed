import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** Something to do or to see in a content of a map. */
export class GrowthMapNodeItem extends Entity {
  uid: Id = '';
  name = '';
  info = '';
  /** "edify", "essay" or "album"; nothing for films. */
  mapType = '';
  /** Of the listening plan, the article or the album. */
  mapId: Id = 0;
  /** The plan as the device has it. */
  deviceEdifyId: Id = 0;
  coverUrl = '';
  videoUrl = '';
}

export class GrowthMapNodeInfo extends Entity {
  title = '';
  info = '';
  status = '';
  items: GrowthMapNodeItem[] = [];

  protected override complete(): void {
    this.items = GrowthMapNodeItem.entitysWithArray(this.items);
  }
}
