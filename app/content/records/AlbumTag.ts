import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** A label that the family has made for its albums. */
export class AlbumTag extends Entity {
  uid: Id = 0;
  name = '';
  /** How many albums carry it. */
  resCnt: number | undefined = undefined;

  get countText(): string {
    return this.resCnt === undefined ? '' : `${this.resCnt}个专辑`;
  }
}

/** Tags of favourite albums; other kinds are tags of cloud albums. */
export const FAVOURITES = 'FAV';
