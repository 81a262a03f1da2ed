/*
 * Shows a switch for enforced rest and two lengths, one for a stretch of use and one for the rest
 * after it. Both lengths are settings in seconds but are shown and picked in minutes, so `minutes`
 * builds both rows and converts in each direction. The rows are tied to the value of the switch by
 * `whenSetting`.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SettingId } from '@/domain/deviceSettings/SettingId';
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { pickNumber } from '@/widgets/pickers/pickNumber';
import { whenSetting } from '../../../options/whenSetting';
import { BaseSettingController } from '../../../page/BaseSettingController';
import type { Row } from '../../../rows/Row';

const MINUTE = 60;

/** After some time of use the device makes the child rest. */
export class SettingEyeProtectionController extends BaseSettingController {
  override readonly title = '防沉迷';

  override async initPage(): Promise<void> {
    const { rows } = this;
    const isMax = await DeviceUtil.isTypeOfMax();
    await rows.show(
      rows.group(
        {},
        rows.switch({
          id: OptionID.SysCoreTimeEyeProtectionEnable,
          name: '防沉迷守护',
          remark: '开启后能根据设置的时长约束单次使用时长和休息时长',
          needsLock: !isMax,
        }),
        this.minutes('单次使用时长', OptionID.SysCoreTimeEyeProtectionUseSec),
        this.minutes('单次休息时长', OptionID.SysCoreTimeEyeProtectionRestSec),
      ),
      rows.guide('EYE_PROTECTION'),
    );
  }

  /**
   * Rounds down for display: 1799 seconds read "29分钟". A pick of 20 goes back as 1200 seconds.
   */
  private minutes(name: string, id: SettingId<number>): Row {
    const toMinutes = (seconds: number) => Math.floor(seconds / MINUTE);
    const visibleWhen = whenSetting(OptionID.SysCoreTimeEyeProtectionEnable);
    return this.rows.ask<number>(
      { id, name, visibleWhen, text: (seconds) => `${toMinutes(seconds)}分钟` },
      async (seconds, title) => {
        // A missing value passes through as it is; dividing it would hand NaN to the picker.
        const value = seconds && toMinutes(seconds);
        const minutes = await pickNumber(this, { title, from: 15, to: 45, unit: '分钟', value });
        // Without a picked number there is nothing to multiply, and the empty answer is returned
        // unchanged. Zero can't be a pick, since the range starts at 15.
        return minutes && minutes * MINUTE;
      },
    );
  }
}
