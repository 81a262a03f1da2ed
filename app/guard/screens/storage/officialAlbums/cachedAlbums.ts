import { Consts } from '@/framework';
import { type MqttMessage, MqttReply, readReport } from '@/framework/mqtt/MqttMessage';
import { Entity } from '@/framework/records/Entity';
import { type Id, isSameId } from '@/framework/records/Id';

/** How much of an album the device has stored. */
export class AlbumCache extends Entity {
  id: Id = '';
  cacheCount = 0;
  total = 0;
}

/** The albums that the device has stored. */
export class CachedAlbums extends Entity {
  list: Id[] = [];
  /** Empty from older devices. */
  newList: AlbumCache[] = [];

  protected override complete(): void {
    this.newList = AlbumCache.entitysWithArray(this.newList);
  }
}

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
export function readCachedAlbums(message: MqttMessage): CachedAlbums | undefined {
  const { isSuccess, ext } = new MqttReply(message);
  const albums = message.cmd === ALBUM_LIST_REPLY && isSuccess ? readReport(ext) : undefined;
  return albums && CachedAlbums.entityWithObject(albums);
}

/** Such as 已缓存3/12; nothing before the device has told. */
export function describeCache(cached: CachedAlbums | undefined, uid: Id): string {
  if (!cached) return '';
  const { list, newList } = cached;
  if (newList.length === 0) return list.some((id) => isSameId(id, uid)) ? '已缓存' : '未缓存';
  const known = newList.find(({ id }) => isSameId(id, uid));
  return known ? `已缓存${known.cacheCount}/${known.total}` : '未缓存';
}
