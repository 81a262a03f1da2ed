/*
 * Holds the catalogue of apps and tells which of them a device has and how they are set. The rows
 * of `APPS` become `DeviceApp`s once, at load, and are shared by all devices; what differs by
 * device is kept in the world, through each app's `DeviceRecord` and the map of installed
 * versions. `appsOn` combines the built-in ids with that map, and the list of installed apps and
 * the use log build on it.
 */
import type { AppSettingEntity } from '@/domain/deviceApps/AppSettingEntity';
import type { JumpRecord } from '@/framework/host';
import { samplePicture } from '../../../media/sampleMedia';
import { rememberByDevice } from '../../../world/remember';
import type { World } from '../../../world/World';
import { DeviceRecord } from '../common/DeviceRecord';

/**
 * A field added here also needs a first value in `apps`, because `DeviceRecord` reads and writes
 * just the keys of its first values.
 */
type Setting = Pick<
  AppSettingEntity,
  'isShow' | 'limitType' | 'useDuration' | 'useTime' | 'temporaryDuration' | 'enableSearch'
>;

export interface DeviceApp {
  /**
   * Also names the app's record, so a stored setting has an id such as `app.201.limitType`. Two
   * apps with the same id would share their settings.
   */
  entranceId: string;
  entrancePackName: string;
  name: string;
  iconUrl: string;
  /**
   * Also the first value of `enableSearch`, unless the app's row says otherwise.
   */
  supportSearch: boolean;
  /**
   * One record serves every device; the device's id is passed with each read and write.
   */
  setting: DeviceRecord<Setting>;
}

/**
 * The values are what `limitType` stores. In `APPS`, the rows with 2 bring a `useDuration` and the
 * row with 3 brings spans in `useTime`.
 */
const LIMIT_TYPES = [
  { name: '允许', value: 0 },
  { name: '始终禁止', value: 1 },
  { name: '限时长使用', value: 2 },
  { name: '限时段使用', value: 3 },
];

/**
 * In seconds, for durations and times of day alike: the workday span of app 202, 18 * HOUR to 20 *
 * HOUR, is 64800 to 72000.
 */
const HOUR = 3600;

/** What the app's setting page offers beside its settings. */
const MORE: Record<string, { title: string; jump: JumpRecord } | undefined> = {
  '101': { title: '打开网盘', jump: { code: 'BaiduNetHome' } },
  '560': { title: '制作跟读', jump: { code: 'RecordNoteCategory', params: { action: 'ECHO' } } },
};

/** The apps of every device; each device has settings of its own for them. */
const APPS: [id: string, name: string, pack: string, supportSearch: boolean, setting?: Partial<Setting>][] = [
  ['418', 'Sumvio', 'sumvio', false],
  ['560', 'Cantavo', 'cantavo', false],
  ['377', '搜索', 'search', false],
  ['101', '百度网盘', 'netdisk', true, { limitType: 2, useDuration: { workday: HOUR, weekend: 2 * HOUR } }],
  ['102', '网易云音乐', 'music', true],
  ['103', '相册', 'album', false],
  ['104', 'Vel聊', 'chat', false],
  ['105', '分级阅读', 'reading', true],
  ['106', '同步学', 'textbook', true],
  ['201', '看图识字', 'words', true, { limitType: 2, useDuration: { workday: 1800, weekend: HOUR } }],
  [
    '202',
    '拼音乐园',
    'pinyin',
    true,
    {
      limitType: 3,
      useTime: {
        workday: [[18 * HOUR, 20 * HOUR]],
        weekend: [
          [9 * HOUR, 11 * HOUR],
          [15 * HOUR, 17 * HOUR],
        ],
      },
    },
  ],
  ['203', '科学小实验', 'science', true, { limitType: 1 }],
  ['204', '汉字描红', 'strokes', true],
  ['205', '小小画板', 'drawing', false],
  ['206', '英语听力天天练', 'listening', true],
  ['207', '恐龙百科', 'dinosaurs', true],
];

/**
 * The row's own settings are spread last to win over the defaults. The merge is shallow, so a row
 * that sets `useDuration` must give both workday and weekend.
 */
export const apps: readonly DeviceApp[] = APPS.map(([entranceId, name, pack, supportSearch, setting]) => ({
  entranceId,
  entrancePackName: `com.velko.${pack}`,
  name,
  iconUrl: samplePicture('sign', name),
  supportSearch,
  setting: new DeviceRecord<Setting>(`app.${entranceId}`, {
    isShow: true,
    limitType: 0,
    useDuration: { workday: 0, weekend: 0 },
    useTime: {},
    temporaryDuration: 0,
    enableSearch: supportSearch,
    ...setting,
  }),
}));

/**
 * Ids are compared as strings, so 201 and '201' find the same app. A missing id becomes
 * 'undefined' and finds none.
 */
export const findApp = (entranceId: unknown): DeviceApp | undefined =>
  apps.find((app) => app.entranceId === String(entranceId));

/** The versions of the apps that the parents have installed on each device, by the apps' ids. */
export const installedVersionsOf = rememberByDevice(
  ({ isEmpty }) =>
    new Map<string, string>(
      isEmpty
        ? []
        : [
            ['201', '2.4.0'],
            ['202', '1.8.1'],
            ['203', '3.0.2'],
          ],
    ),
);

/** These come with the device. */
const BUILT_IN = ['101', '102', '105', '106'];

/** What the child finds on the device. */
export const appsOn = (world: World, deviceId = ''): DeviceApp[] =>
  world.isEmpty
    ? []
    : apps.filter(
        ({ entranceId }) => BUILT_IN.includes(entranceId) || installedVersionsOf(world, deviceId).has(entranceId),
      );

/** What a parent sees in the list of installed apps. */
export const listInstalledApps = (world: World, deviceId = '') =>
  appsOn(world, deviceId).map(({ entranceId, name, iconUrl, setting }) => ({
    entranceId,
    name,
    iconUrl,
    limitType: setting.read(world, deviceId).limitType,
  }));

export function describeApp(app: DeviceApp, world: World, deviceId = '') {
  const { entranceId, entrancePackName, name, supportSearch, setting } = app;
  const guide = `https://m.velko.example/fh5/help/${entrancePackName}`;
  // The device's values come last and bring `syncFields` along, the names of fields still waiting
  // for the device. `bottomJump` is undefined for apps without an entry in `MORE`.
  return {
    entranceId,
    entrancePackName,
    supportSearch,
    limitTypeOptions: LIMIT_TYPES,
    bottomJump: MORE[entranceId],
    guideJump: { code: 'AppActiveH5Home', params: { title: `${name}攻略`, linkUrl: guide } },
    ...setting.read(world, deviceId),
  };
}
