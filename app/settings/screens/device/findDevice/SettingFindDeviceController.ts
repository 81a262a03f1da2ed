/*
 * Locks a lost device, lets it sound a warning and leaves a message for whoever finds it. Typing
 * changes only a draft on the page; the save button sends it, and so does switching on the lock
 * when the draft has changed. Leaving with an unsaved draft raises a prompt. One flag, false on a
 * Max, governs whether the switches and the save button ask for the guard lock.
 */
import { Keyboard } from 'react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DApplication } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { Draft } from '../../../data/Draft';
import { settingFields } from '../../../data/settingFields';
import { GroupStyle } from '../../../options/GroupOption';
import { TextInputOption } from '../../../options/TextInputOption';
import { BaseSettingController } from '../../../page/BaseSettingController';

/** A device that is lost can be locked, tell who finds it what to do, and be loud. */
export class SettingFindDeviceController extends BaseSettingController {
  override readonly title = '找回设备';
  private readonly message = new Draft(this, settingFields(this, { tips: OptionID.SysCoreSecurityLockTips }));
  /**
   * Starts as true, so a press on save before the device type is known still asks for the lock.
   */
  private needsLock = true;

  override getRightButton(): string {
    return '保存';
  }

  override async initPage(): Promise<void> {
    const { rows, message } = this;
    this.needsLock = !(await DeviceUtil.isTypeOfMax());
    const { needsLock } = this;
    this.registerCheckAndPromptChangesOnExit({ checker: () => message.isChanged });
    const makeRows = () => [
      rows.group(
        { viewStyle: GroupStyle.create({ showItemLine: false }) },
        rows.switch({
          id: OptionID.SysCoreSecurityLockEnable,
          name: '设备锁机',
          needsLock,
          write: (isLocked) => this.lock(isLocked),
        }),
        rows.option(TextInputOption, {
          name: '设备锁机',
          subName: '设备锁机后可显示填写的信息\n请勿输入管理员手机号作为联系方式',
          ...message.field('tips'),
        }),
      ),
      rows.switch({
        id: OptionID.SysCoreSecurityLockSoundWarn,
        name: '发出警告',
        subName: '发出最大音量警告',
        needsLock,
      }),
    ];
    await rows.show(rows.from(message, makeRows));
  }

  /**
   * The result tells the switch whether the write went through. A refused save of the message
   * returns false before the lock is sent. Unlocking leaves the message alone, so a changed draft
   * stays unsaved.
   */
  private async lock(value: boolean): Promise<boolean> {
    // Whoever finds the device reads what stands in the field.
    if (value && this.message.isChanged && !(await this.message.save())) return false;
    const isWritten = await this.netUtils.setSettingIntoNet([{ id: OptionID.SysCoreSecurityLockEnable, value }]);
    if (isWritten) DApplication.showToast(value ? '设备已锁机' : '设备已解除锁定');
    return isWritten;
  }

  override navRightButtonPress(): void {
    Keyboard.dismiss();
    void this.save();
  }

  private async save(): Promise<void> {
    // The guard lock comes before the look at the draft, so it is asked for even when there is
    // nothing to save. An unchanged message then ends without a request or a toast.
    if (this.needsLock && !(await this.netUtils.checkHasParentGuardLock(this))) return;
    if (this.message.isChanged && (await this.message.save())) DApplication.showToast('已保存');
  }
}
