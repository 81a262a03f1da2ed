/*
 * Shows the settings of the sub screen under a picture of it: a switch for the screen itself and
 * rows leading to its entries and its content. The rows stay when the switch is off, so the
 * content can be prepared beforehand.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { BaseSettingController } from '../../../page/BaseSettingController';

const PICTURE_RATIO = 230 / 131;

/** What the child finds when it swipes right on the home screen. */
export class SettingSubScreenController extends BaseSettingController {
  override readonly title = '副屏';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    // 快捷入口 has no value of its own to show. It only watches the two ids, to tell when a change to
    // the entries still waits for the device.
    return rows.show(
      rows.picture('SUB_SCREEN', PICTURE_RATIO),
      rows.switch({
        id: OptionID.SysLauncherSubviewEnable,
        name: '显示副屏',
        remark: '“显示副屏”设置打开时，在首页可以右滑进入副屏界面',
      }),
      rows.jump({
        name: '快捷入口',
        remark: '快捷入口可以管理副屏顶部快捷入口的显示与隐藏',
        concatWaitApplyIds: [OptionID.SysLauncherSubviewQuickPortal, OptionID.AppLauncherViewSubPortal],
        jump: { code: 'SettingSubScreenQuickPortal' },
      }),
      rows.jumpToChoice(
        {
          id: OptionID.SysLauncherSubviewContentType,
          name: '快捷内容',
          remark: '可以修改副屏的内容推荐方式',
          jump: { code: 'SettingSubScreenQuickContent' },
        },
        'SUBSCREEN_CONTENT',
      ),
      rows.guide('SUB_SCREEN'),
    );
  }
}
