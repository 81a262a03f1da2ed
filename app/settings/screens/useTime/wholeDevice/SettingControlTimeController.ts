/*
 * Lists the pages that limit the whole device: total time, periods and enforced rest. The type and
 * software version of the device are read before any row is shown, because they decide whether the
 * last row is there.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { compareVersion } from '@/framework/utils/versions';
import { BaseSettingController } from '../../../page/BaseSettingController';

/**
 * Must go through `compareVersion`: as plain text, "4.2.10" would sort before "4.2.5".
 */
const FIRST_WITH_EYE_PROTECTION = '4.2.5.5';

/** The ways to limit the use of the whole device. */
export class SettingControlTimeController extends BaseSettingController {
  override readonly title = '使用时长控制';

  override async initPage(): Promise<void> {
    const { rows } = this;
    const [isMax, { swVer }] = await Promise.all([DeviceUtil.isTypeOfMax(), DeviceUtil.getDeviceInfo()]);
    // Devices that aren't of the Max type get the row whatever their version. On the others, a
    // truthy answer of the comparison hides it.
    const hasEyeProtection = !isMax || !compareVersion(swVer, FIRST_WITH_EYE_PROTECTION);
    await rows.show(
      rows.group(
        {},
        rows.jump({
          name: '整机时长',
          jump: { code: 'SettingWholeUseTime' },
          concatWaitApplyIds: [OptionID.SysCoreTimeGlobal],
        }),
        rows.jump({
          name: '可用时段',
          jump: { code: 'SettingPeriodUseTime' },
          concatWaitApplyIds: [OptionID.SysCoreTimeWorkday, OptionID.SysCoreTimeWeekend],
        }),
        hasEyeProtection &&
          rows.jump({
            name: '防沉迷',
            jump: { code: 'SettingEyeProtection' },
            concatWaitApplyIds: [OptionID.SysCoreTimeEyeProtection],
          }),
      ),
    );
  }
}
