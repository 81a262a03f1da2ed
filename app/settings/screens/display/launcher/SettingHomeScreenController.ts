/*
 * Lets a parent pick the launcher of the home screen and reach that launcher's own settings. The
 * choice is written after a question, and the mode then decides which 更多设置 row is visible. The
 * view of this page adds a picture under the modes.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SettingEnums } from '@/domain/deviceSettings/SettingEnums';
import { DefOption } from '../../../options/DefOption';
import { whenSetting } from '../../../options/whenSetting';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { SettingHomeScreenView } from './SettingHomeScreenView';

const MODE = OptionID.SysLauncherMainviewMode;
/**
 * Settings that are edited behind 更多设置. The row watches them so that it can show when one still
 * waits for the device.
 */
const OF_SIMPLE = [OptionID.AppLauncherViewSimple, OptionID.SysLauncherViewSimlpe];
const OF_STUDY = [OptionID.AppLauncherViewStudy];
const { Simple, Study } = SettingEnums.HomeScreenMode;

/**
 * Compares as text, so a mode matches whether it comes as 1 or as "1".
 */
const isMode = (mode: unknown, ...modes: unknown[]): boolean => modes.map(String).includes(String(mode));

/** With which launcher the device greets the child. */
export class SettingHomeScreenController extends BaseSettingController {
  override readonly title = '主屏';

  override getInitPageView(): typeof SettingHomeScreenView {
    return SettingHomeScreenView;
  }

  override initPage(): Promise<unknown> {
    const { rows } = this;
    // Makes the common part of the three rows below. Their conditions exclude one another, so the
    // parent does not see two rows of the same name.
    const more = (concatWaitApplyIds: typeof OF_STUDY, fits: (mode: unknown) => boolean) => {
      return { name: '更多设置', concatWaitApplyIds, visibleWhen: whenSetting(MODE, fits) };
    };
    return rows.show(
      rows.choices({
        id: MODE,
        title: '主屏视图',
        choices: 'MAINSCREEN_MODE',
        areCards: true,
        question: (name) => `是否切换至${name}？`,
      }),
      rows.group(
        {},
        rows.jump({ ...more(OF_SIMPLE, (mode) => isMode(mode, Simple)), jump: { code: 'SettingSimpleMode' } }),
        rows.jump({ ...more(OF_STUDY, (mode) => isMode(mode, Study)), jump: { code: 'SettingStudyMode' } }),
        // A mode that came later has its settings only on the device.
        DefOption.create(more([...OF_SIMPLE, ...OF_STUDY], (mode) => !isMode(mode, Simple, Study))),
        rows.guide('HOME_SCREEN'),
      ),
    );
  }
}
