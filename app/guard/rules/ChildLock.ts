import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { AccountApi } from '@/domain/families/AccountApi';
import type { GuardRules } from '@/domain/parentRules/GuardRules';
import type { BaseController } from '@/framework';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { VLKNativePlugin } from '@/framework/host';
import { listenToHost } from '@/framework/host/listenToHost';

interface DeviceExtraInfo {
  /** The child lock is one of the common settings. */
  enableUnifiedSetting?: boolean;
}

/** Each kind of device has its child lock in another place. Answers whether it is known by now how the lock stands. */
async function writeChildLock(page: BaseController, isOn: boolean): Promise<boolean> {
  const { enableUnifiedSetting } = ((await AccountApi.getDevicePageExtraInfo()).data ?? {}) as DeviceExtraInfo;
  if (enableUnifiedSetting) {
    const data = [{ id: OptionID.SysCoreChildlockSettingEnable, value: isOn }];
    await page.inItsName(() => SettingApi.patchSettingItems({ data }));
  } else if (await DeviceUtil.isOldDevice()) {
    page.inItsName(() => VLKNativePlugin.sendChildlock(isOn));
    return false;
  } else await page.inItsName(() => AccountApi.updateFamily({ childLock: isOn }));
  return true;
}

/** The child lock, for pages that show it among the parents' rules. */
export class ChildLock {
  constructor(
    private readonly page: BaseController,
    private readonly rules: GuardRules,
  ) {
    const reports = listenToHost('changeDevicePlayInfoNotify', ({ childLock }) => void this.takeReport(childLock));
    page.on('unmount', () => reports.remove());
  }

  turn(isOn: boolean): Promise<boolean> {
    return this.rules.change(async () => ({
      data: (await writeChildLock(this.page, isOn)) ? { childLock: isOn } : {},
    }));
  }

  /** Old devices answer with the lock's new state. */
  private async takeReport(childLock: unknown): Promise<void> {
    if (childLock === undefined || !(await DeviceUtil.isOldDevice())) return;
    this.rules.take({ childLock: String(childLock) === 'true' });
  }
}
