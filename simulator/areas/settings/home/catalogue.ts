import { OptionID } from '@/settings/options/OptionID';
import { sampleIcon } from '@/widgets/books/samplePictures';

interface Entry {
  name: string;
  /** The page that it leads to. */
  code: string;
  params?: object;
  /** How the names of the settings begin that are set there. */
  ids?: string[];
  /** What is found on that page, or on the pages after it. */
  below?: Entry[];
}

const entry = (name: string, code: string, ids: string[] = [], below: Entry[] = []): Entry => {
  return { name, code, ids, below };
};

/** All that a parent can set, as it is arranged in the settings' home. Add your page where it belongs. */
const GROUPS: Entry[][] = [
  [
    entry('整机时长', 'SettingWholeUseTime', ['sys.core.time.global', 'sys.core.time.temp']),
    entry('可用时段', 'SettingPeriodUseTime', ['sys.core.time.workday', 'sys.core.time.weekend']),
    entry('护眼', 'SettingEyeProtection', ['sys.core.time.eye']),
    entry('视频时长', 'SettingVideoTime', ['sys.core.video']),
  ],
  [
    entry('应用管理', 'SettingInstalledAppList', ['app.']),
    entry('内容控制', 'SettingResourceControl'),
    entry('搜索', 'SettingSearchSetting'),
    { ...entry('同步学', 'SettingTextBook', ['textbook']), params: { categoryId: 1, entranceId: '106' } },
    { ...entry('分级阅读', 'SettingCartoonHome', ['ebook']), params: { vendor: 'VELKO', entranceId: '105' } },
    { ...entry('Sumvio', 'SettingArithmetic', ['arithmetic']), params: { entranceId: '418' } },
    entry('Mirelo', 'SettingMemory', ['memoryCourse']),
  ],
  [
    entry('显示与亮度', 'SettingDisplayBrightness', ['sys.setting.screen']),
    entry('主屏', 'SettingHomeScreen', ['sys.launcher.mainview', 'sys.launcher.app']),
    entry('副屏', 'SettingSubScreen', ['sys.launcher.subview', 'app.launcher.view.sub']),
    entry('控制中心', 'SettingControlCenter', ['sys.core.ui']),
    entry('系统字体', 'SettingSystemFont', ['sys.setting.general.font']),
  ],
  [
    entry(
      '声音',
      'SettingVoice',
      [],
      [
        entry('智能护耳', 'SettingProtectEar', ['sys.setting.earprotect']),
        entry('铃声与音量', 'SettingRingVolume', ['sys.setting.sound', 'sys.setting.ringtone']),
      ],
    ),
    entry('播放器', 'SettingPlayer', ['sys.player']),
    entry('日程与闹钟', 'SettingScheduleAlarm', ['sys.schedule', 'app.schedule', 'alarm.']),
  ],
  [
    entry('电话', 'SettingPhoneMax', ['sys.phone']),
    entry('网络', 'SettingNetWork', ['sys.setting.network']),
    entry('蓝牙', 'SettingBle', ['sys.setting.bluebooth']),
    entry('电池', 'SettingBattery', ['sys.core.battery', 'system.batter']),
    entry('通用', 'SettingDeviceGeneral', ['sys.setting.general.time']),
  ],
];

const look = (name: string) => ({ iconUrl: sampleIcon(name.charCodeAt(0)), name });

/** A setting that stands in the home itself. */
const CHILD_LOCK = { ...look('童锁'), enableSwitch: true, settingFiled: OptionID.SysCoreChildlockSettingEnable };

export const listGroups = () => [
  { items: [CHILD_LOCK] },
  ...GROUPS.map((entries) => ({
    items: entries.map(({ name, code, params }) => ({ ...look(name), jump: { code, params } })),
  })),
];

/** Each entry with those above it. */
const paths = (entries: Entry[], above: Entry[] = []): Entry[][] =>
  entries.flatMap((each) => [[...above, each], ...paths(each.below ?? [], [...above, each])]);

const all = paths(GROUPS.flat()).map((path) => ({ path, entry: path[path.length - 1]! }));

/** The pages lie behind each other: one opens the next. */
export const searchSettings = (word: string) =>
  all
    .filter(({ entry: { name } }) => word !== '' && name.toLowerCase().includes(word.toLowerCase()))
    .map(({ path, entry: { name } }) => ({
      ...look(name),
      path: ['设置', ...path.map((each) => each.name)].join(' > '),
      jumps: path.map(({ code, params }, index) => ({
        jump: { code, params },
        level: index + 1,
        nextLevel: index + 2,
      })),
    }));

/** Where the settings with these names are set. The longest beginning tells. */
export function describePlacesOf(settingIds: readonly string[]) {
  const beginnings = all
    .flatMap(({ entry: { ids = [], ...place } }) => ids.map((id) => ({ id, place })))
    .sort((a, b) => b.id.length - a.id.length);
  const places = settingIds.flatMap((id) => beginnings.find((beginning) => id.startsWith(beginning.id))?.place ?? []);
  return [...new Map(places.map((place) => [place.name, place])).values()].map(({ name, code, params }) => ({
    ...look(name),
    jump: { code, params },
  }));
}
