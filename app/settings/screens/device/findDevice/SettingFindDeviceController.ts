import { Keyboard } from 'react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { GroupStyle } from '../../../options/GroupOption';
import { TextInputOption } from '../../../options/TextInputOption';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** A device that is lost can be locked, tell who finds it what to do, and be loud. */
export class SettingFindDeviceController extends BaseSettingController {
  override readonly title = '找回设备';
  /** What the parent has typed and not saved yet. */
  private tips: string | undefined;
  private needsLock = true;

  override getRightButton(): string {
    return '保存';
  }

  override async initPage(): Promise<void> {
    const { rows, netUtils } = this;
    this.needsLock = !(await DeviceUtil.isTypeOfMax());
    const { needsLock } = this;
    this.registerCheckAndPromptChangesOnExit({ checker: () => this.tips !== undefined });
    const lock = async (isLocked: boolean): Promise<boolean> => {
      const isWritten = await netUtils.setSettingIntoNet([{ id: OptionID.SysCoreSecurityLockEnable, value: isLocked }]);
      if (isWritten) DApplication.showToast(isLocked ? '设备已锁机' : '设备已解除锁定');
      return isWritten;
    };
    await rows.show(
      rows.group(
        { viewStyle: GroupStyle.create({ showItemLine: false }) },
        rows.switch({ id: OptionID.SysCoreSecurityLockEnable, name: '设备锁机', needsLock, write: lock }),
        rows.option(TextInputOption, {
          id: OptionID.SysCoreSecurityLockTips,
          name: '设备锁机',
          subName: '设备锁机后可显示填写的信息\n请勿输入管理员手机号作为联系方式',
          write: (text) => {
            this.tips = text;
            return true;
          },
        }),
      ),
      rows.switch({
        id: OptionID.SysCoreSecurityLockSoundWarn,
        name: '发出警告',
        subName: '发出最大音量警告',
        needsLock,
      }),
    );
  }

  override navRightButtonPress(): void {
    Keyboard.dismiss();
    void this.saveTips();
  }

  private async saveTips(): Promise<void> {
    const { netUtils, needsLock, tips } = this;
    if (needsLock && !(await netUtils.checkHasParentGuardLock(this))) return;
    if (tips === undefined) return;
    if (!(await netUtils.setSettingIntoNet([{ id: OptionID.SysCoreSecurityLockTips, value: tips }]))) return;
    // More may have been typed meanwhile.
    if (this.tips === tips) this.tips = undefined;
    DApplication.showToast('已保存');
  }
}
