/*
 * Shows the battery settings, each row bound to a device setting by its id. What the device can do
 * is asked first, as it decides which sleep modes are offered. Rows that make sense only while
 * another setting is on share a visibleWhen condition, which is spread into them.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DeviceCapability } from '@/framework/device/DeviceCapability';
import { whenSetting } from '../../../options/whenSetting';
import { BaseSettingController } from '../../../page/BaseSettingController';

const STANDBY = 0;
const SHUTDOWN = 1;
/**
 * Listed in the order of an evening, past midnight, and not by size: 23 is followed by 0 and 1.
 */
const EVENING_HOURS = [20, 21, 22, 23, 0, 1];
const MORNING_HOURS = [5, 6, 7, 8, 9];
/**
 * These values are minutes, not seconds: 10 is stored as 10 and shown as 10分钟.
 */
const DELAYS = [5, 10, 20].map((value) => ({ name: `${value}分钟`, value }));

/** The device waits five minutes when nobody has said how long. */
const delayOf = (minutes: number | undefined): number => minutes || 5;

/** How the device makes its battery last, and when it sleeps. */
export class SettingBatteryController extends BaseSettingController {
  override readonly title = '电池';

  override async initPage(): Promise<void> {
    const { rows } = this;
    // Awaited before the rows are made, because 睡眠关机 is offered only if this is true.
    const canShutDown = await DeviceCapability.isSupportSleepMode();
    // Ties the sleep mode and both times to the switch above them, so they are there only while it
    // is on.
    const whileSleeping = { visibleWhen: whenSetting(OptionID.SysCoreBatterySleepEnable) };
    const whileShuttingDown = { visibleWhen: whenSetting(OptionID.SysScheduleSettingEdifyShutdown) };
    await rows.show(
      rows.switch({
        id: OptionID.SysCoreBatteryLongIdleEnable,
        name: '长续航模式',
        remark:
          '长续航模式下，息屏会断开网络，无法远程控制和下载缓存资源。亮屏会自动连接网络，可以远程控制和下载缓存资源',
      }),
      rows.group(
        {},
        rows.switch({ id: OptionID.SysCoreBatterySleepEnable, name: '睡眠模式' }),
        rows.pickOnPage({
          ...whileSleeping,
          id: OptionID.SysCoreBatterySleepMode,
          name: '睡眠方式',
          choices: [
            { name: '睡眠待机', value: STANDBY },
            ...(canShutDown ? [{ name: '睡眠关机', value: SHUTDOWN }] : []),
          ],
          // Whatever isn't STANDBY reads 关机, which is also the text for a missing mode.
          text: (mode) => (mode === STANDBY ? '待机' : '关机'),
          emptyText: '关机',
        }),
        rows.time({
          ...whileSleeping,
          id: OptionID.SysCoreBatterySleepStart,
          name: '自动开启时间',
          hours: EVENING_HOURS,
        }),
        rows.time({
          ...whileSleeping,
          id: OptionID.SysCoreBatterySleepEnd,
          name: '自动关闭时间',
          remark: '“睡眠模式”设置打开时，设备到点自动待机或关机，早上会自动开机或取消待机，提升续航能力，建议打开',
          hours: MORNING_HOURS,
        }),
      ),
      rows.switch({
        id: OptionID.SysScheduleSettingBootAuto,
        name: '日程自动开机',
        remark: '如果设备处于关机状态时，熏听到点会自动开机熏听，建议打开，避免错过设定的日程',
      }),
      rows.group(
        {},
        rows.switch({
          ...whileShuttingDown,
          id: OptionID.SysScheduleSettingShutdownNotify,
          name: '自动关机后提醒我',
        }),
        rows.pickOnPage({
          ...whileShuttingDown,
          id: OptionID.SysScheduleSettingShutdownDelay,
          name: '延时关机时间',
          choices: DELAYS,
          // Passes through delayOf, so a stored 0 reads 5分钟, the same as no value.
          text: (minutes) => `${delayOf(minutes)}分钟`,
          emptyText: '5分钟',
          // Uses delayOf as well, so the remark names the same delay as the row: 20 gives 20分钟 in
          // both, and a missing value gives 5.
          remarkConvertor: ({ value }) => `熏听结束后，将在${delayOf(value)}分钟后自动关机`,
        }),
      ),
      rows.guide('BATTERY'),
    );
  }
}
