/*
 * Shows home screen, app list and sub screen as picture cards that lead to their settings. All
 * three rows carry the same view type, by which the page's view draws them as cards. Each also
 * watches settings edited further in, so a card can show that a change there still waits.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';
import { SettingVisionView, VIEW_TYPE_JUMP } from './SettingVisionView';

/** The device's screens as pictures; each leads to what can be changed there. */
export class SettingVisionController extends BaseSettingController {
  static readonly VIEW_TYPE_JUMP = VIEW_TYPE_JUMP;
  override readonly title = '视图';

  override getInitPageView(): typeof SettingVisionView {
    return SettingVisionView;
  }

  override initPage(): Promise<unknown> {
    const { rows, netUtils } = this;
    const viewType = VIEW_TYPE_JUMP;
    // Made before the rows are shown, because its picture is not part of a choice list.
    // `rows.filled` below needs this very option to set the icon on once the image is read.
    const subScreen = rows.jump<boolean>({
      viewType,
      id: OptionID.SysLauncherSubviewEnable,
      name: '副屏',
      // An unknown value shows nothing; otherwise a device that has not answered would look as if
      // the sub screen were off.
      valueConvertor: ({ value }) => (value === undefined ? '' : value ? '开启' : '关闭'),
      concatWaitApplyIds: [OptionID.AppLauncherViewSubPortal],
      jump: { code: 'SettingSubScreen' },
    });
    return rows.show(
      rows.jumpToChoice(
        {
          viewType,
          id: OptionID.SysLauncherMainviewMode,
          name: '主屏',
          concatWaitApplyIds: [
            OptionID.SysLauncherViewMain,
            OptionID.AppLauncherViewSimple,
            OptionID.SysLauncherViewSimlpe,
            OptionID.AppLauncherViewStudy,
          ],
          jump: { code: 'SettingHomeScreen' },
        },
        'MAINSCREEN_MODE',
        { hasPicture: true },
      ),
      rows.jumpToChoice(
        {
          viewType,
          id: OptionID.SysLauncherAppMode,
          name: '应用列表',
          concatWaitApplyIds: [OptionID.SysLauncherViewSub],
          jump: { code: 'SettingApplicationList' },
        },
        'APP_VIEW_MODE',
        { hasPicture: true },
      ),
      rows.filled(
        subScreen,
        () => netUtils.readImage('SUB_SCREEN'),
        (option, icon) => void (option.icon = icon),
      ),
    );
  }
}
