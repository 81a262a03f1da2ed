import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, Utils, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Switch } from '@/widgets/basic/Switch';
import type { EyeProtectSetting } from '../../records/GuardConfig';
import { ReloadNotice } from '../../widgets/ReloadNotice';
import { formatTimeOfDay, type SleepTime } from './sleepTimes';

interface SleepModeEvents {
  onSwitchChange: [change: EyeProtectSetting];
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
  startTime: number;
  swVer: string;
  /** Before that nothing is known of either mode. */
  isLoaded: boolean;
  /** The last load has failed. */
  isOutdated: boolean;
}

/** Older software only knows how to shut down. */
const KNOWS_STANDBY = '3.4.10.1';

export class AccountParentsSleepModeView extends BasePageView<object, SleepModeEvents, SleepModeState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('睡眠模式');
  override hasIPhoneXBottom = true;
  override state: SleepModeState = {
    sleepProtect: true,
    standByProtect: true,
    shutTime: 0,
    startTime: 0,
    swVer: '',
    isLoaded: false,
    isOutdated: false,
  };

  reloadData(fields: Partial<SleepModeState>): void {
    this.setState(fields as SleepModeState);
  }

  private readonly switchShutdown = (sleepProtect: boolean): void =>
    this.emit('onSwitchChange', sleepProtect ? { sleepProtect, standByProtect: false } : { sleepProtect });

  private readonly switchStandby = (standByProtect: boolean): void =>
    this.emit('onSwitchChange', standByProtect ? { standByProtect, sleepProtect: false } : { standByProtect });

  private renderMode(title: string, detail: string, value: boolean, onValueChange: (isOn: boolean) => void): ReactNode {
    return (
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.detail}>{detail}</Text>
        </View>
        <Switch accessibilityLabel={title} value={value} onValueChange={onValueChange} />
      </View>
    );
  }

  private renderModes(): ReactNode {
    const { sleepProtect, standByProtect, swVer } = this.state;
    if (Utils.compareVersion(swVer, KNOWS_STANDBY)) {
      const detail = '睡眠模式期间，设备到点后会自动关机，早上会静默开机，不影响孩子睡眠';
      return this.renderMode('睡眠模式', detail, sleepProtect, this.switchShutdown);
    }
    return (
      <>
        {this.renderMode(
          '睡眠关机',
          '睡眠关机期间，设备到点后会自动关机，早上会静默开机，不影响孩子睡眠',
          sleepProtect,
          this.switchShutdown,
        )}
        <View style={styles.line} />
        {this.renderMode(
          '睡眠待机',
          '睡眠待机期间，设备到点后网络自动断开，早上会自动打开网络',
          standByProtect,
          this.switchStandby,
        )}
      </>
    );
  }

  private renderTime(label: string, occasion: string, pickerTitle: string, time: SleepTime): ReactNode {
    const seconds = this.state[time];
    const shown = formatTimeOfDay(seconds);
    return (
      <>
        <View style={styles.line} />
        <Button
          accessibilityLabel={`${label} ${shown}`}
          style={styles.row}
          onPress={() => this.emit('onPressShutdown', pickerTitle, time, seconds)}
        >
          <View style={styles.texts}>
            <Text style={styles.title}>{label}</Text>
            <Text style={styles.occasion}>{occasion}</Text>
          </View>
          <Text noFit style={styles.time}>
            {shown}
          </Text>
          <ImageView source={G_IMAGE('icon_arrow_right.png')} style={styles.arrow} />
        </Button>
      </>
    );
  }

  private renderTimes(): ReactNode {
    const { sleepProtect, standByProtect } = this.state;
    if (!sleepProtect && !standByProtect) return null;
    const [shutLabel, startLabel] = sleepProtect
      ? (['自动关机时间', '自动开机时间'] as const)
      : (['自动开启时间', '自动关闭时间'] as const);
    return (
      <>
        {this.renderTime(shutLabel, '(孩子睡觉时间)', '设置自动开启时间', 'shutTime')}
        {this.renderTime(startLabel, '(孩子起床时间)', '设置自动关闭时间', 'startTime')}
      </>
    );
  }

  override renderChildren(): ReactNode {
    const { isLoaded, isOutdated } = this.state;
    return (
      <ScrollView showsVerticalScrollIndicator={false} style={styles.page}>
        {isOutdated && <ReloadNotice onPress={() => this.emit('onReloadPress')} />}
        {isLoaded && (
          <View style={styles.card}>
            {this.renderModes()}
            {this.renderTimes()}
          </View>
        )}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.COLOR_BG },
  card: { margin: 15, paddingHorizontal: 15, borderRadius: 14, backgroundColor: ViewProps.BG_COLOR_2 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 58, paddingVertical: 14 },
  line: { height: ViewProps.BORDER_SIZE_1, backgroundColor: ViewProps.COLOR_SPLIT },
  texts: { flex: 1, marginRight: 10 },
  title: { fontSize: 16, fontWeight: '500', color: ViewProps.COLOR_TITLE },
  detail: { marginTop: 8, fontSize: 13, lineHeight: 19, color: ViewProps.COLOR_BODY_MINOR },
  occasion: { marginTop: 4, fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
  time: { marginRight: 8, fontSize: 16, color: ViewProps.COLOR_BODY },
  arrow: { width: 12, height: 12 },
});
