/*
 * Serves the choices for the screen and the launcher, and gives the values that these settings
 * start with. Three of the lists are fixed and the same for each device; the list of applications
 * is built from `appsOn` at each request. The starting values refer to choices by their `value`,
 * so the two have to be changed together.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { answerTo } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { SimulatedArea } from '../../SimulatedArea';
import { appsOn } from '../apps/deviceApps';

/**
 * The values are seconds, and the name changes its unit at 60: 45 gives '45秒', 60 gives '1分钟' and
 * 90 gives '1.5分钟'.
 */
const DURATIONS = [15, 30, 45, 60, 90, 120, 300, 600].map((value) => ({
  name: value < 60 ? `${value}秒` : `${value / 60}分钟`,
  value,
}));

/**
 * Values count from 1 by position, so 无线网络 is 1 and 省电 is 8. A name put in the middle renumbers
 * those after it.
 */
const MENU = ['无线网络', '蓝牙', '音量', '亮度', '手电筒', '录音', '勿扰', '省电'].map((name, index) => ({
  name,
  value: index + 1,
}));

/**
 * Numbers the names by position, as 'entry-1', 'entry-2' and so on.
 */
const named = (...names: string[]) => names.map((name, index) => ({ name, value: `entry-${index + 1}` }));

/**
 * The first value of `AppLauncherViewSubPortal` holds 'entry-1' and 'entry-3', which are 搜索 and
 * 我的收藏 in this order.
 */
const QUICK_ENTRIES = named('搜索', '最近播放', '我的收藏', '下载管理', 'Vel聊', '录音机');

const answerDisplay = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_SCREEN_DURATION_OPTIONS,
      answerTo(SettingApi.getScreenDurationOptions, () => DURATIONS),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_SYS_MENU_OPTIONS,
      answerTo(SettingApi.getSysMenuOption, () => MENU),
    )
    .on(
      'GET',
      settingPaths.GET_SUB_SCREEN_OPTIONS,
      answerTo(SettingApi.getSubScreenOptions, () => QUICK_ENTRIES),
    )
    .on(
      'GET',
      settingPaths.GET_VIEW_APPLICATIONS,
      answerTo(SettingApi.getViewApplications, ({ query: { deviceId }, world }) =>
        appsOn(world, deviceId).map(({ entranceId: value, name }) => ({ name, value })),
      ),
    );

/** The device's screen and launcher. */
export const displayPart = {
  answers: [answerDisplay],
  firstSettings: {
    [OptionID.SysCoreUiSettingMenu]: ['1', '3', '4', '2', '5'],
    [OptionID.SysLauncherAppViewSize]: 100,
    [OptionID.SysLauncherSubviewEnable]: true,
    [OptionID.SysLauncherSubviewContentType]: 0,
    [OptionID.AppLauncherViewSubPortal]: ['entry-1', 'entry-3'],
    [OptionID.AppLauncherViewStudy]: ['106', '105', '201'],
    [OptionID.SysSettingGeneralFontStyle]: 0,
    [OptionID.SysSettingGeneralFontSize]: 0,
  },
  exampleParams: {
    SettingCommonChooseOption: { selectValue: 60, optionList: DURATIONS },
  },
} satisfies SimulatedArea;
