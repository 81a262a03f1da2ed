import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** The content type of what the baby has collected. It has no themes and levels. */
export const COLLECTIONS = -1;

/** A theme or a level. */
export interface DialContentTagItem {
  uid: number;
  name: string;
}

/** One content of a flash-learning dial. The dial's page saves it. */
export class DialContentSetting extends Entity {
  babyDialId: Id = 0;
  /** The content type. */
  dialId = 0;
  dialName = '';
  /** False for one that was removed: the server wants to hear of it. */
  isOpen = false;
  /** The theme, then the level. */
  tagIds: number[] = [];
  tags: DialContentTagItem[] = [];
  /** The order in which the device offers the items. */
  pushOrder: { code?: string } | undefined = undefined;
  /** The chosen collections; none stands for all of them. */
  favoritePushIds: number[] | undefined = undefined;
  /** Items a day. */
  count = 0;

  get isCollection(): boolean {
    return this.tags.length === 0;
  }

  /** With another theme (0) or level (1). */
  withTag(place: number, tag: DialContentTagItem): DialContentSetting {
    const { tagIds, tags } = this;
    return DialContentSetting.copy<DialContentSetting>(this, {
      tagIds: Object.assign([...tagIds], { [place]: tag.uid }),
      tags: Object.assign([...tags], { [place]: { uid: tag.uid, name: tag.name } }),
    });
  }

  /** With the theme alone, for one that has no levels. */
  withoutLevel(): DialContentSetting {
    const { tagIds, tags } = this;
    return DialContentSetting.copy<DialContentSetting>(this, { tagIds: tagIds.slice(0, 1), tags: tags.slice(0, 1) });
  }

  toBody(): object {
    const { original: _original, pushOrder, favoritePushIds, ...fields } = this;
    // A field that is left out keeps its old value on the server.
    return { ...fields, pushOrder: pushOrder?.code, favoritePushIds: favoritePushIds ?? null };
  }
}
