import { settingPaths } from '@/settings/api/paths';
import { OptionID } from '@/settings/options/OptionID';
import { answer } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import type { SimulatedArea } from '../../SimulatedArea';

const DURATIONS = [15, 30, 45, 60, 90, 120, 300, 600].map((value) => ({
  name: value < 60 ? `${value}秒` : `${value / 60}分钟`,
  value,
}));

const MENU = ['无线网络', '蓝牙', '音量', '亮度', '手电筒', '录音', '勿扰', '省电'].map((name, index) => ({
  name,
  value: index + 1,
}));

const answerDisplay = (server: SimulatedServer) =>
  server
    .on(
      'GET',
      settingPaths.GET_SCREEN_DURATION_OPTIONS,
      answer(() => DURATIONS),
    )
    .on(
      'GET',
      settingPaths.GET_SETTING_SYS_MENU_OPTIONS,
      answer(() => MENU),
    );

/** The device's screen and launcher. */
export const displayPart = {
  answers: [answerDisplay],
  firstSettings: { [OptionID.SysCoreUiSettingMenu]: ['1', '3', '4', '2', '5'] },
  exampleParams: {
    SettingCommonChooseOption: { selectValue: 60, optionList: DURATIONS },
  },
} satisfies SimulatedArea;
