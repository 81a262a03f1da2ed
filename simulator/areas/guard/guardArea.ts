/*
 * Gathers the server answers, device commands, example page parameters and one scenario of the
 * parents' area in a single object. The answers each take the SimulatedServer and register their
 * routes on it; the commands take the SimulatedDevice and the World. Importing this only builds
 * the list, and nothing is registered until somebody calls these functions. A new answer or
 * command has no effect through this area before it is added here.
 */
import { familySettingsOf } from '../account/familySettings';
import type { SimulatedArea } from '../SimulatedArea';
import { answerAlbums } from './albums';
import { answerAppStore } from './appStore';
import { answerDeviceApps } from './deviceApps';
import { answerEarProtectionRules } from './earProtection';
import { answerEntrances } from './entrances';
import { answerFirmware } from './firmware';
import { answerRules } from './rules';
import { addStorageCommands, answerStorage } from './storage';
import { addUpkeepCommands } from './upkeepCommands';

/**
 * The examples agree with the data of the answers: BEDTIME with 4101 and 4103 is seeded in
 * contentsOf, collection 71 is in COLLECTIONS, and task t1 starts at 35%. Change them together.
 * The satisfies check keeps the exact literal types while still testing the shape.
 */
export const guardArea = {
  answers: [
    answerRules,
    answerEarProtectionRules,
    answerDeviceApps,
    answerAppStore,
    answerEntrances,
    answerAlbums,
    answerFirmware,
    answerStorage,
  ],
  commands: [addStorageCommands, addUpkeepCommands],
  exampleParams: {
    AddNewWifi: {
      data: { id: 2, ssid: '外婆家', password: 'waipojia88', security: '2' },
      currentWifi: 'Tangtang-Home',
    },
    OpenBluetooth: { cmd: 'wifiList' },
    CacheOfficalDetail: { type: 'official', collectionId: 71 },
    CacheOfficalTracks: { albumID: 4102, name: '英文儿歌100首' },
    DeviceUpgradeType: {
      upgradeData: { versionType: 'STABLE', aisles: [{ title: '稳定版', info: '推荐使用', versionType: 'STABLE' }] },
    },
    spaceUsed: { spaceData: { myResource: '1.5GB' } },
    CacheTask: { list: [{ taskId: 't1', taskName: '恐龙百科 第3集', taskStatus: 1, progressText: '35%' }] },
    ApplicationDetail: { uid: 202 },
    ApplicationComplaint: { uid: 202 },
    Exclusivelist: { name: '睡前听', codes: 'BEDTIME' },
    ExclusiveAdd: { codes: 'BEDTIME', selectIds: ['4101', '4103'] },
    ExclusiveAlbumSearch: { codes: 'BEDTIME' },
    BdNetDiskAdd: { access_token: 'simulated-net-disk-token', selectPaths: ['/儿歌'] },
    DeviceAppManageSetting: { status: 'NO_LIMIT' },
    DeviceAppDetails: { data: { packName: 'com.velko.netdisk', durationLimit: 3600 } },
    DeviceAppRecommendShield: {
      packName: 'com.velko.music',
      extraSettingList: {
        type: 'multi',
        name: '推荐屏蔽',
        options: [{ name: '直播' }, { name: '短视频', chosen: true }],
      },
    },
  },
  scenarios: {
    'no-parent-password': (world) => {
      // Touches the current device only. The rules read the password through the same
      // familySettingsOf.
      familySettingsOf(world, world.currentDeviceId).unlockPwd = '';
    },
  },
} satisfies SimulatedArea;
