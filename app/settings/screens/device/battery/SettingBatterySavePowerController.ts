/*
 * Offers a power-saving switch and, while it is on, the idle time after which the device turns
 * off.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { whenSetting } from '../../../options/whenSetting';
import { BaseSettingController } from '../../../page/BaseSettingController';

/**
 * Zero or less counts as not set and reads 去设置. Other values are rounded down to whole minutes, so
 * 90 gives 1分钟.
 */
const formatMinutes = (seconds: number): string => (seconds > 0 ? `${Math.floor(seconds / 60)}分钟` : '去设置');

/**
 * Values are in seconds, in steps of five minutes: 300 is named 5分钟 and 1800 is named 30分钟.
 */
const IDLE_TIMES = [300, 600, 900, 1200, 1500, 1800].map((value) => ({ name: formatMinutes(value), value }));

/** A device that nobody uses switches itself off. */
export class SettingBatterySavePowerController extends BaseSettingController {
  override readonly title = '电池';

  override initPage(): Promise<unknown> {
    const { rows } = this;
    return rows.show(
      rows.switch({
        id: OptionID.SystemBatterPowerSaveEnable,
        name: '省电模式',
        remark:
          '长时间不使用设备时，则会自动关机。省电模式开启后将延长设备续航时间，但关机后无法支持远程管控，如需远程管控请关闭省电模式。',
      }),
      rows.pick({
        id: OptionID.SystemBatterPowerSaveSleepSec,
        name: '休眠时长设置',
        remark: '设置时长后，设备将会自动关机。',
        visibleWhen: whenSetting(OptionID.SystemBatterPowerSaveEnable),
        choices: IDLE_TIMES,
        text: formatMinutes,
        emptyText: '去设置',
      }),
    );
  }
}
