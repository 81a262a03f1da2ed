/*
 * Shows the sleep mode settings: one or two switches for what happens at bedtime and, while one of
 * them is on, rows for the two times. Which switches appear depends on the software version that
 * the controller delivers later than the first drawing. The handlers emit changes and leave the
 * state alone, so a switch moves when the controller reports the new settings.
 */
import type { ReactNode } from 'react';
import type { EyeProtectSetting } from '@/domain/parentRules/ParentGuardConfig';
import { Utils, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { formatTimeOfDay } from '@/widgets/pickers/timeOfDay';
import type { SleepTime } from './sleepTimes';

interface SleepModeEvents {
  onSwitchChange: [change: EyeProtectSetting];
  /**
   * The title is meant for the picker, time names the setting to change and seconds is the value
   * the picker starts from.
   */
  onPressShutdown: [title: string, time: SleepTime, seconds: number];
  onReloadPress: [];
}

interface SleepModeState {
  /** The device shuts down. */
  sleepProtect: boolean;
  /** The device leaves the network. */
  standByProtect: boolean;
  /** Bedtime and wake-up time, in seconds after midnight. */
  shutTime: number;
  /**
   * A negative number means that no time is set; renderTime then leaves the value blank.
   */
  startTime: number;
  swVer: string;
  status: LoadedStatus;
}

/** Older software only knows how to shut down. */
const KNOWS_STANDBY = '3.4.10.1';

export class AccountParentsSleepModeView extends StatePageView<object, SleepModeEvents, SleepModeState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('睡眠模式');
  override hasIPhoneXBottom = true;
  override state: SleepModeState = {
    sleepProtect: false,
    standByProtect: false,
    shutTime: 0,
    startTime: 0,
    swVer: '',
    status: 'loading',
  };

  /**
   * Shutdown and standby exclude each other. Turning one on sends both fields, { sleepProtect:
   * true, standByProtect: false }, in one change, while turning it off sends its own field alone
   * and doesn't start the other.
   */
  private readonly switchShutdown = (sleepProtect: boolean): void =>
    this.emit('onSwitchChange', sleepProtect ? { sleepProtect, standByProtect: false } : { sleepProtect });

  private readonly switchStandby = (standByProtect: boolean): void =>
    this.emit('onSwitchChange', standByProtect ? { standByProtect, sleepProtect: false } : { standByProtect });

  private renderModes(): ReactNode {
    const { sleepProtect, standByProtect, swVer } = this.state;
    // A truthy result selects the single shutdown row, which goes by the general name of sleep
    // mode because there is no standby to tell it from.
    if (Utils.compareVersion(swVer, KNOWS_STANDBY)) {
      const detail = '睡眠模式期间，设备到点后会自动关机，早上会静默开机，不影响孩子睡眠';
      return <Row title="睡眠模式" lines={detail} isOn={sleepProtect} onSwitch={this.switchShutdown} />;
    }
    return (
      <>
        <Row
          title="睡眠关机"
          lines="睡眠关机期间，设备到点后会自动关机，早上会静默开机，不影响孩子睡眠"
          isOn={sleepProtect}
          onSwitch={this.switchShutdown}
        />
        <Row
          title="睡眠待机"
          lines="睡眠待机期间，设备到点后网络自动断开，早上会自动打开网络"
          isOn={standByProtect}
          onSwitch={this.switchStandby}
        />
      </>
    );
  }

  private renderTime(title: string, occasion: string, time: SleepTime): ReactNode {
    // The name of the row is also the state key, so the emitted time always belongs to the value
    // shown. Bedtime at 21:00 is 21 * 3600 = 75600.
    const seconds = this.state[time];
    return (
      <Row
        title={title}
        lines={occasion}
        value={seconds < 0 ? '' : formatTimeOfDay(seconds)}
        onPress={() => this.emit('onPressShutdown', `设置${title}`, time, seconds)}
      />
    );
  }

  private renderTimes(): ReactNode {
    const { sleepProtect, standByProtect } = this.state;
    // Without a mode the times have no effect to describe, so their rows are hidden; the stored
    // times are left as they are.
    if (!sleepProtect && !standByProtect) return null;
    // Both modes use the same two times under different titles: for shutdown, when the device
    // turns off and on, for standby, when standby begins and ends. Should both flags be set, the
    // shutdown titles win.
    const [shutTitle, startTitle] = sleepProtect
      ? (['自动关机时间', '自动开机时间'] as const)
      : (['自动开启时间', '自动关闭时间'] as const);
    return (
      <>
        {this.renderTime(shutTitle, '(孩子睡觉时间)', 'shutTime')}
        {this.renderTime(startTitle, '(孩子起床时间)', 'startTime')}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { status } = this.state;
    return (
      <Page status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <Card>
          {this.renderModes()}
          {this.renderTimes()}
        </Card>
      </Page>
    );
  }
}
