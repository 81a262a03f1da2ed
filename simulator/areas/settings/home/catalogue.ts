/*
 * Holds the tree of setting pages and answers three questions from it: what the home shows, what a
 * search word finds, and on which pages given settings are set. The home uses the top level of the
 * tree alone. For the other two the tree is flattened once, when the module loads, into a list of
 * entries that each know the path leading to them. Search goes by the names of the entries, while
 * the places of settings go by the beginnings in `ids`. An entry added to the tree therefore
 * reaches all three without further code.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { samplePicture } from '../../../media/sampleMedia';

/**
 * One node of the tree. An entry without `ids` can still be shown and searched for, but no setting
 * is ever traced to it.
 */
interface Entry {
  /**
   * Does more than label the entry: the picture is made from it, search looks in it, and
   * `describePlacesOf` merges places that share it.
   */
  name: string;
  /** The page that it leads to. */
  code: string;
  /**
   * Handed on unchanged in the jump to the page; many pages need none.
   */
  params?: object;
  /** How the names of the settings begin that are set there. */
  ids?: string[];
  /** What is found on that page, or on the pages after it. */
  below?: Entry[];
}

/**
 * Shorthand for the common case without `params`. An entry that needs them spreads the result into
 * a new object and adds them there. `ids` and `below` become empty lists when left out.
 */
const entry = (name: string, code: string, ids: string[] = [], below: Entry[] = []): Entry => {
  return { name, code, ids, below };
};

/** All that a parent can set, as it is arranged in the settings' home. Add your page where it belongs. */
const GROUPS: Entry[][] = [
  [
    entry(
      '使用时长控制',
      'SettingControlTime',
      [],
      [
        entry('整机时长', 'SettingWholeUseTime', ['sys.core.time.global', 'sys.core.time.temp']),
        entry('可用时段', 'SettingPeriodUseTime', ['sys.core.time.workday', 'sys.core.time.weekend']),
        entry('防沉迷', 'SettingEyeProtection', ['sys.core.time.eye']),
      ],
    ),
    entry('视频管控', 'SettingVideoTime', ['sys.core.video']),
  ],
  [
    entry('应用管理', 'SettingInstalledAppList', ['app.']),
    entry(
      '内容管控',
      'SettingResourceControl',
      ['sys.launcher.portal'],
      [entry('AI角色', 'SettingAiRoles', ['sys.launcher.portal.ai.disableRoles'])],
    ),
    {
      ...entry(
        '搜索',
        'SettingSearchSetting',
        [],
        [entry('搜索结果', 'SettingSearchResultSetting', ['app.album.search'])],
      ),
      params: { entranceId: '377' },
    },
    { ...entry('同步学', 'SettingTextBook', ['textbook']), params: { categoryId: 1, entranceId: '106' } },
    { ...entry('分级阅读', 'SettingCartoonHome', ['ebook']), params: { vendor: 'VELKO', entranceId: '105' } },
    { ...entry('Sumvio', 'SettingArithmetic', ['arithmetic']), params: { entranceId: '418' } },
    entry('Mirelo', 'SettingMemory', ['memoryCourse']),
    { ...entry('百度网盘', 'SettingBaiduNet', ['app.101']), params: { entranceId: '101' } },
    { ...entry('网易云音乐', 'SettingNeteaseCloud', ['app.102']), params: { entranceId: '102' } },
    { ...entry('相册', 'SettingPhotoAlbum', ['app.103', 'sys.photo']), params: { entranceId: '103' } },
    { ...entry('Vel聊', 'SettingEmChat', ['app.104', 'emchat']), params: { entranceId: '104' } },
    { ...entry('看图识字', 'ResourceChannelSetting', ['app.201']), params: { entranceId: '201', title: '看图识字' } },
    { ...entry('Cantavo', 'SettingRecordNote', ['app.560', 'notes']), params: { entranceId: '560' } },
  ],
  [
    entry('显示与亮度', 'SettingDisplayBrightness', ['sys.setting.screen']),
    entry('表盘', 'ClockDialList'),
    entry('极简模式', 'SimpleModeHome'),
    entry(
      '视图',
      'SettingVision',
      ['sys.launcher.view'],
      [
        entry(
          '主屏',
          'SettingHomeScreen',
          ['sys.launcher.mainview'],
          [
            entry('极简模式', 'SettingSimpleMode', ['sys.launcher.view.simlpe', 'sys.launcher.view.simple']),
            entry('学习模式', 'SettingStudyMode', ['app.launcher.view.study']),
          ],
        ),
        entry(
          '应用列表',
          'SettingApplicationList',
          ['sys.launcher.app'],
          [entry('图标大小', 'SettingApplicationIconSize', ['sys.launcher.app.view.size'])],
        ),
        entry(
          '副屏',
          'SettingSubScreen',
          ['sys.launcher.subview'],
          [
            entry('快捷入口', 'SettingSubScreenQuickPortal', ['app.launcher.view.sub']),
            entry('快捷内容', 'SettingSubScreenQuickContent', ['sys.launcher.subview.content']),
          ],
        ),
      ],
    ),
    entry('控制中心', 'SettingControlCenter', ['sys.core.ui']),
    entry(
      '字体',
      'SettingSystemFont',
      ['sys.setting.general.font'],
      [entry('系统字体', 'SettingSystemFontStyle'), entry('字体大小', 'SettingSystemFontSize')],
    ),
  ],
  [
    entry(
      '声音',
      'SettingVoice',
      [],
      [
        entry('智能护耳', 'SettingProtectEar', ['sys.setting.earprotect']),
        entry(
          '铃声与音量',
          'SettingRingVolume',
          ['sys.setting.sound', 'sys.setting.ringtone'],
          [
            entry('通话模式', 'SettingCallMode', ['sys.setting.sound.call']),
            entry('音量设置', 'SettingVolumeSize', ['sys.setting.sound.volume']),
            entry('铃声设置', 'SettingRing', ['sys.setting.sound.ringtone', 'sys.setting.ringtone']),
            entry('提醒时长', 'SettingRemindTime', ['sys.setting.sound.ringtone.remain']),
          ],
        ),
      ],
    ),
    entry(
      '播放器',
      'SettingPlayer',
      ['sys.player'],
      [
        entry('播放背景', 'SettingPlayerBackground', ['sys.player.main.view']),
        entry('字幕字体', 'SettingPlayerFontSize', ['sys.player.main.font']),
        entry('字幕语言', 'SettingPlayerLangue', ['sys.player.main.subtitle.language']),
        entry('跳过片头片尾', 'SettingSkipHead', ['sys.player.main.skip']),
        entry('音效', 'SettingSoundEffect', ['sys.player.main.volume']),
      ],
    ),
    entry(
      '日程与闹钟',
      'SettingScheduleAlarm',
      [],
      [entry('日程', 'SettingSchedule', ['sys.schedule']), entry('闹钟', 'SettingAlarm', ['app.schedule', 'alarm.'])],
    ),
  ],
  [entry('会员', 'SettingVipHome', [], [entry('联合会员', 'SettingUnionVip')]), entry('Vel币', 'SettingCoinHome')],
  [
    entry('电话与短信', 'SettingCallMessage'),
    entry('电话', 'SettingPhoneMax', ['sys.phone']),
    entry('网络', 'SettingNetWork', [], [entry('蜂窝下载', 'SettingCellularDownload', ['sys.setting.network'])]),
    entry('蓝牙', 'SettingBle', ['sys.setting.bluebooth']),
    entry('电池', 'SettingBattery', ['sys.core.battery']),
    entry('省电模式', 'SettingBatterySavePower', ['system.batter']),
    entry('找回设备', 'SettingFindDevice', ['sys.core.security']),
    entry(
      '通用',
      'SettingDeviceGeneral',
      [],
      [entry('设备信息', 'SettingDeviceInfo'), entry('时区', 'SettingGeneralTimezone', ['sys.setting.general.time'])],
    ),
    entry('个人信息收集列表', 'SettingCollectionInfoList'),
  ],
];

/**
 * The part that home items, search results and places have in common. The picture depends on the
 * name alone, so an entry asks for the same one wherever it is shown.
 */
const look = (name: string) => ({ iconUrl: samplePicture('sign', name), name });

/** A setting that stands in the home itself. */
const CHILD_LOCK = { ...look('童锁'), enableSwitch: true, settingFiled: OptionID.SysCoreChildlockSettingEnable };

/**
 * The child lock comes first, in a group of its own, with a switch instead of a jump. Of the tree,
 * just the top level is listed: 使用时长控制 appears here, while 防沉迷 below it is left to its page and to
 * the search.
 */
export const listGroups = () => [
  { items: [CHILD_LOCK] },
  ...GROUPS.map((entries) => ({
    items: entries.map(({ name, code, params }) => ({ ...look(name), jump: { code, params } })),
  })),
];

/** Each entry with those above it. */
const paths = (entries: Entry[], above: Entry[] = []): Entry[][] =>
  entries.flatMap((each) => [[...above, each], ...paths(each.below ?? [], [...above, each])]);

/**
 * A path ends with the entry itself and so is never empty, which is why the last element can be
 * taken without a check. The name 极简模式 stands twice in the tree, so a search for it gives both '设置
 * > 极简模式' and '设置 > 视图 > 主屏 > 极简模式', the latter with jumps of level 1 to 3.
 */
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
  // One item for each beginning, longest first, because `find` below stops at the first match.
  // 'sys.setting.sound.ringtone.remain' also begins with 'sys.setting.sound.ringtone' and
  // 'sys.setting.sound'; without the sorting it would be placed at 铃声与音量 instead of 提醒时长. The
  // short 'app.' likewise catches just those applications that have no beginning of their own.
  const beginnings = all
    .flatMap(({ entry: { ids = [], ...place } }) => ids.map((id) => ({ id, place })))
    .sort((a, b) => b.id.length - a.id.length);
  // A setting that fits no beginning yields an empty list, which `flatMap` drops, so the result
  // can be shorter than the list of names.
  const places = settingIds.flatMap((id) => beginnings.find((beginning) => id.startsWith(beginning.id))?.place ?? []);
  // Two settings of one page give one place: the map is keyed by the name and keeps the position
  // of the first. Two beginnings of 相册, 'app.103' and 'sys.photo', thus end in a single item.
  return [...new Map(places.map((place) => [place.name, place])).values()].map(({ name, code, params }) => ({
    ...look(name),
    jump: { code, params },
  }));
}
