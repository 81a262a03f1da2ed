import { Consts } from '@/framework';
import type { MqttMessage } from '@/framework/mqtt/MqttMessage';
import { Entity } from '@/framework/records/Entity';
import { readReport } from '../../../records/deviceStorage';

export type Id = number | string;

/** How much of an album the device has stored. */
export interface AlbumCache {
  id: Id;
  cacheCount: number;
  total: number;
}

/** The albums that the device has stored. */
export interface CachedAlbums {
  list: Id[];
  /** Missing from older devices. */
  newList?: AlbumCache[];
}

export const NO_ALBUMS: CachedAlbums = { list: [] };

export class CacheCollection extends Entity {
  /** "baiduDisk" and "other" have a meaning. */
  type = '';
  collectionId: Id = '';
  name = '';
  coverUrl = '';
}

export class CacheAlbum extends Entity {
  uid: Id = 0;
  name = '';
  coverUrl = '';
}

const { VlkAlbumListQuery } = Consts.MQTT_CMD;

export const ALBUM_LIST_REPLY = `reply${VlkAlbumListQuery}`;

/** The answer to `VlkAlbumListQuery`, which every open page hears. Nothing when it is something else or broken. */
export function readCachedAlbums({ cmd, data }: MqttMessage): CachedAlbums | undefined {
  const albums = cmd === ALBUM_LIST_REPLY ? readReport<Partial<CachedAlbums>>(data.ext) : undefined;
  return albums && { ...NO_ALBUMS, ...albums };
}

export const isSameId = (one: Id, other: Id): boolean => String(one) === String(other);

/** Such as 已缓存3/12; nothing before the device has told. */
export function describeCache(cached: CachedAlbums | undefined, uid: Id): string {
  if (!cached) return '';
  const { list, newList = [] } = cached;
  if (newList.length === 0) return list.some((id) => isSameId(id, uid)) ? '已缓存' : '未缓存';
  const known = newList.find(({ id }) => isSameId(id, uid));
  return known ? `已缓存${known.cacheCount}/${known.total}` : '未缓存';
}
