/*
 * Draws the forbidden times: a row for adding one, the lock from now on, and a card with the
 * periods. The controller supplies content through reloadData and the loading state through
 * showStatus, and both only set state. Taps leave as events, and the switches take their position
 * from state, so a change becomes visible when the controller hands over new data.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { DisablePeriod, OnceLock } from '@/domain/parentRules/FamilySettings';
import { BasePageView, Text, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { timesOfPeriod } from '../../records/timesOfPeriod';
import { NoticeBar } from '../../widgets/NoticeBar';
import { describeLockLength, describeTimeLeft } from './onceLockTexts';

export interface TitledPeriod extends DisablePeriod {
  /** The days as text. */
  title: string;
}

interface DisableTimeEvents {
  onRefresh: [];
  onRightButtonClick: [];
  onPressTime: [period: TitledPeriod, index: number];
  /**
   * wasOn is the position before the tap, so the controller has to reverse it.
   */
  onSwitchChange: [wasOn: boolean, index: number];
  /**
   * The switch sends its new position; a tap on the row sends nothing, which the controller treats
   * as switching on.
   */
  onDisableDevice: [isOn?: boolean];
}

interface DisableTimeState {
  data: TitledPeriod[];
  onceLock: OnceLock;
  status: LoadedStatus;
}

const NO_LOCK: OnceLock = { enable: false, duration: 0, leftDuration: 0 };

export class DisableTimeView extends BasePageView<object, DisableTimeEvents, DisableTimeState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('禁止使用时间段');
  override hasIPhoneXBottom = true;
  override state: DisableTimeState = { data: [], onceLock: NO_LOCK, status: 'loading' };

  /**
   * Settings without a lock arrive as undefined and fall back to NO_LOCK, which also clears a lock
   * shown before.
   */
  reloadData(data: TitledPeriod[], onceLock = NO_LOCK): void {
    this.setState({ data, onceLock });
  }

  showStatus(status: LoadedStatus): void {
    this.setState({ status });
  }

  private renderOnceLock(): ReactNode {
    // duration is in minutes and leftDuration in seconds. A missing or zero leftDuration hides the
    // line of text: 120 and 5400 give 禁用2小时 and 1小时30分钟后解除.
    const { enable, duration, leftDuration = 0 } = this.state.onceLock;
    return (
      <Card>
        <Row
          title="立即禁用"
          isOn={enable}
          onSwitch={(isOn) => this.emit('onDisableDevice', isOn)}
          onPress={() => this.emit('onDisableDevice')}
        />
        {leftDuration !== 0 && (
          <Text style={styles.timeLeft}>
            {describeLockLength(duration)}，{describeTimeLeft(leftDuration)}
          </Text>
        )}
      </Card>
    );
  }

  private renderPeriods(): ReactNode {
    const { data } = this.state;
    if (data.length === 0) return <Empty text="还没有禁用时间段" />;
    // The position is both the key and what onSwitchChange reports, so the rows must keep the
    // order of the controller's timeCell.
    return (
      <Card>
        {data.map((period, index) => (
          <Row
            key={index}
            title={timesOfPeriod(period)}
            lines={period.title}
            isOn={period.enable}
            onSwitch={() => this.emit('onSwitchChange', period.enable, index)}
            onPress={() => this.emit('onPressTime', period, index)}
          />
        ))}
      </Card>
    );
  }

  override renderChildren(): ReactNode {
    const { status } = this.state;
    // The reload button and pulling down share one event, so both lead to the same read.
    const refresh = () => this.emit('onRefresh');
    return (
      <Page status={status} onReloadPress={refresh} onRefresh={refresh}>
        <NoticeBar text="提示:禁用时设备仅可查看时间，同时拒接所有电话和消息" />
        <Card>
          <Row
            title="添加禁用时间"
            left={<ImageView source={G_IMAGE('icon_topic_add_idea_2.png')} style={styles.add} />}
            onPress={() => this.emit('onRightButtonClick')}
          />
        </Card>
        {this.renderOnceLock()}
        {this.renderPeriods()}
      </Page>
    );
  }
}

/**
 * In timeLeft the colour stands after the spread so that it wins over one from TEXT_NOTE.
 */
const styles = StyleSheet.create({
  add: { width: 20, height: 20 },
  timeLeft: { ...ViewProps.TEXT_NOTE, padding: ViewProps.SPACE, paddingTop: 10, color: ViewProps.COLOR_WARNING },
});
