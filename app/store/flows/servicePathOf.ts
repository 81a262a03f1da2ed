import { CommodityEntity } from '@/domain/coins/records/CommodityEntity';
import { fillTemplate } from '@/framework/http/fillTemplate';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';

/** The paths of what is sold by a kind of its own, and the name under which the id is asked for. */
const KINDS: Partial<Record<string, [path: string, idName: string]>> = {
  [CommodityEntity.TYPE_ALBUM]: ['service/detail/album', 'albumId'],
  [CommodityEntity.TYPE_GROUP]: ['service/detail/group', 'groupId'],
  [CommodityEntity.TYPE_ALBUM_COMBINE]: ['service/detail/albumCombine', 'albumCombineId'],
  [CommodityEntity.TYPE_COURSE]: ['service/detail/mirelo/course', 'courseId'],
};

/** Where the preview of an order is asked for, and how its id goes along. */
export function servicePathOf(type: string, uid: Id): { path: string; query: QueryParams } {
  const [path, idName] = KINDS[type] ?? [];
  return path && idName
    ? { path, query: { [idName]: uid } }
    : { path: fillTemplate('service/detail/{uid}', { uid }), query: {} };
}
