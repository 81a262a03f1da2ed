import { OptionID } from '@/domain/deviceSettings/OptionID';
import { samplePicture } from '../../../media/sampleMedia';
import { remember } from '../../../world/remember';
import type { World } from '../../../world/World';

/** The parent's own collections; the simple launcher shows some of them on its first screen. */
export const collectionsOf = remember(({ isEmpty }) =>
  isEmpty
    ? []
    : ['睡前故事', '英文儿歌', '古诗三百首', '科学小百科', '奶奶讲的故事'].map((name, index) => ({
        uid: 71 + index,
        name,
        coverUrl: samplePicture('sign', name),
        albumsCnt: 6 + index,
        showInPortal: index !== 3,
      })),
);

export function sortCollections(world: World, deviceId: string | undefined, ids: number[]): void {
  const placeOf = ({ uid }: { uid: number }) => (ids.includes(uid) ? ids.indexOf(uid) : ids.length);
  collectionsOf(world).sort((one, other) => placeOf(one) - placeOf(other));
  world.settingValues.write(deviceId ?? '', OptionID.SysLauncherViewSimlpeContent, ids);
}

/** What the simple launcher shows, screen by screen. */
export function describeSimpleMode(world: World) {
  const collections = collectionsOf(world).filter(({ showInPortal }) => showInPortal);
  return {
    cacheTips: '开启后，设备联网时会自动缓存主屏上的内容，没有网络也能播放',
    entranceGroups: [
      {
        code: 'DISPLAY_PORTAL',
        name: '管理主屏内容',
        entrances: [
          ...collections.map(({ uid, name, coverUrl }) => ({
            name,
            iconUrl: coverUrl,
            jump: { code: 'AlbumSheetDetailHome', params: { uid, type: 'COLLECTION' } },
          })),
          {
            name: '百度网盘',
            iconUrl: samplePicture('sign', '百度网盘'),
            jump: { code: 'BaiduDiskHome' },
            tips: '播放你在网盘中收藏的音频',
          },
        ],
      },
      {
        code: 'MORE',
        name: '更多',
        entrances: [{ name: '播放器', iconUrl: samplePicture('sign', '播放器'), jump: { code: 'SettingPlayer' } }],
      },
    ],
  };
}
