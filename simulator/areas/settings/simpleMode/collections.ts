/*
 * Keeps the parent's collections and what the simple launcher shows of them. Collections are
 * remembered per world, the launcher's contents per device, and collectionId ties the two
 * together. Whether a collection is on the main screen isn't stored: it is read off the contents
 * each time, so adding or removing there is enough. Callers change the remembered arrays in place.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SimpleModeResource } from '@/domain/deviceSettings/SimpleModeResource';
import { samplePicture } from '../../../media/sampleMedia';
import { remember, rememberByDevice } from '../../../world/remember';
import type { World } from '../../../world/World';
import { favouritesOf } from '../../guard/albums';

/** The parent's own collections, and what is kept in each. The first one takes the rest. */
const KINDS = {
  睡前故事: /./,
  英文儿歌: /英文|拼读/,
  古诗三百首: /国学|唐诗/,
  科学小百科: /百科/,
  奶奶讲的故事: /成语|历史/,
};
/**
 * A name's place here gives the collection its uid, from 71 for the first to 75 for the last.
 */
const NAMES = Object.keys(KINDS) as (keyof typeof KINDS)[];
const FIRST = 71;

/**
 * The last match wins, since the first pattern fits every name that has a character and would
 * otherwise take all albums. An album called 英文百科 fits places 0, 1 and 3 and so goes to 71 + 3 =
 * 74.
 */
const collectionOf = (album: string): number => FIRST + NAMES.findLastIndex((name) => KINDS[name].test(album));

/**
 * Each favourite is in one collection, found from its name. The uid may come as text or as a
 * number.
 */
export const albumsIn = (world: World, uid: unknown) =>
  favouritesOf(world).filter(({ name }) => collectionOf(name) === Number(uid));

const allCollectionsOf = remember(({ isEmpty }) =>
  isEmpty ? [] : NAMES.map((name, index) => ({ uid: FIRST + index, name, coverUrl: samplePicture('sign', name) })),
);

/**
 * The uid of 科学小百科, which starts outside the main screen so that one collection shows as not
 * added.
 */
const HIDDEN_AT_FIRST = 74;

/**
 * collectionId is set for entries made from a collection and tells them from albums and folders.
 */
interface Content extends Partial<SimpleModeResource> {
  collectionId?: number;
}

/** What the simple launcher shows on its first screen: some of the collections, and what the parent has added. */
export const contentsOf = rememberByDevice((world): Content[] => {
  if (world.isEmpty) return [];
  const collections = allCollectionsOf(world).filter(({ uid }) => uid !== HIDDEN_AT_FIRST);
  return [
    ...collections.map(({ uid, name, coverUrl }): Content => {
      // Collection 71 gets the uid 9201 and 75 gets 9205, which leaves 9206 free for the folder
      // below.
      return { uid: 9130 + uid, name, coverUrl, sourceType: 'MY_FAV', sourceId: 9030 + uid, collectionId: uid };
    }),
    {
      uid: 9206,
      name: '百度网盘',
      coverUrl: samplePicture('sign', '百度网盘'),
      sourceType: 'BAIDU_PAN',
      sourceId: 88001,
      attr: { path: '/儿歌', uk: 5501 },
    },
  ];
});

export const collectionsOf = (world: World, deviceId?: string) =>
  allCollectionsOf(world).map((collection) => ({
    ...collection,
    albumsCnt: albumsIn(world, collection.uid).length,
    showInPortal: contentsOf(world, deviceId).some(({ collectionId }) => collectionId === collection.uid),
  }));

export function sortCollections(world: World, deviceId: string | undefined, ids: number[]): void {
  // Whatever isn't in ids goes to the end and keeps its order there, as sorting is stable. For the
  // ids 73, 71 the places are 0 and 1, and everything else gets 2. Entries without a collection
  // fall back to uid 0 and so also go last.
  const placeOf = (uid = 0) => (ids.includes(uid) ? ids.indexOf(uid) : ids.length);
  // Both sorts work on the remembered arrays, so the new order lasts. The collections change for
  // the whole world, the contents for this device.
  allCollectionsOf(world).sort((one, other) => placeOf(one.uid) - placeOf(other.uid));
  contentsOf(world, deviceId).sort((one, other) => placeOf(one.collectionId) - placeOf(other.collectionId));
  world.settingValues.write(deviceId ?? '', OptionID.SysLauncherViewSimlpeContent, ids);
}

function describeEntrance({ name, coverUrl, sourceType, sourceId, collectionId }: Content) {
  const look = { name, iconUrl: coverUrl };
  // Folders of the network disk are told by their source type and lead to the disk's page; this
  // comes first because they have no collectionId and would be taken for albums.
  if (sourceType?.startsWith('BAIDU')) {
    return { ...look, jump: { code: 'BaiduDiskHome' }, tips: '播放你在网盘中收藏的音频' };
  }
  return collectionId
    ? { ...look, jump: { code: 'AlbumSheetDetailHome', params: { uid: collectionId, type: 'COLLECTION' } } }
    : { ...look, jump: { code: 'AlbumDetail', params: { uid: sourceId } } };
}

/** What the simple launcher shows, screen by screen. */
export const describeSimpleMode = (world: World, deviceId?: string) => ({
  cacheTips: '开启后，设备联网时会自动缓存主屏上的内容，没有网络也能播放',
  entranceGroups: [
    {
      code: 'DISPLAY_PORTAL',
      name: '管理主屏内容',
      entrances: contentsOf(world, deviceId).map(describeEntrance),
    },
    {
      code: 'MORE',
      name: '更多',
      entrances: [{ name: '播放器', iconUrl: samplePicture('sign', '播放器'), jump: { code: 'SettingPlayer' } }],
    },
  ],
});
