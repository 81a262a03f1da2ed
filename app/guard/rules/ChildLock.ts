import { deviceSettingCalls } from '@/domain/deviceSettings/deviceSettingCalls';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { FamilyApi } from '@/domain/families/FamilyApi';
import type { GuardRules } from '@/domain/parentRules/GuardRules';
import type { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';
import { NO_REPLY } from '@/framework/mqtt/MqttCommand';
import { MqttManager } from '@/framework/mqtt/MqttManager';

interface DeviceExtraInfo {
  /** The child lock is one of the common settings. */
  enableUnifiedSetting?: boolean;
}

/** The child lock, for pages that show it among the parents' rules. */
export class ChildLock {
  private takeAnswer = (_isLocked: boolean): void => {};

  constructor(
    private readonly page: BaseController,
    private readonly rules: GuardRules,
  ) {
    const reports = listenToHost('changeDevicePlayInfoNotify', ({ childLock }) => void this.takeReport(childLock));
    page.on('unmount', () => reports.remove());
  }

  turn(isOn: boolean): Promise<boolean> {
    return this.rules.change(async () => ({ data: { childLock: await this.write(isOn) } }));
  }

  /** Each kind of device has its child lock in another place. Answers how it stands then. */
  private async write(isOn: boolean): Promise<boolean> {
    const { page } = this;
    const { enableUnifiedSetting } = (await FamilyApi.getDevicePageExtraInfo()).data as DeviceExtraInfo;
    if (enableUnifiedSetting) {
      const data = [{ id: OptionID.SysCoreChildlockSettingEnable, value: isOn }];
      await page.inItsName(() => deviceSettingCalls.patchSettingItems({ data }));
    } else if (await DeviceUtil.isOldDevice()) {
      return this.askDevice(isOn);
    } else await page.inItsName(() => FamilyApi.updateFamily({ childLock: isOn }));
    return isOn;
  }

  /** Old devices answer with a report of the lock's new state, if they hear it at all. */
  private askDevice(isOn: boolean): Promise<boolean> {
    return new Promise((resolve, reject) => {
      const silence = setTimeout(() => reject(NO_REPLY), MqttManager.TIME_OUT);
      this.takeAnswer = (isLocked) => {
        clearTimeout(silence);
        resolve(isLocked);
      };
      this.page.inItsName(() => VLKNativePlugin.sendChildlock(isOn));
    });
  }

  private async takeReport(childLock: unknown): Promise<void> {
    if (childLock === undefined || !(await DeviceUtil.isOldDevice())) return;
    const isLocked = String(childLock) === 'true';
    this.rules.hear({ childLock: isLocked });
    this.takeAnswer(isLocked);
  }
}
