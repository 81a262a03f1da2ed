/*
 * Lays out the parental settings as a column of cards and turns presses into events for its
 * controller. The view decides nothing itself: switches show what reloadData last put into the
 * state, and a press emits the wanted value without storing it. Cards for phone calls and location
 * depend on the isWifiVer argument, which is fixed when the page opens.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { NotLoaded } from '@/widgets/basic/NotLoaded';
import { Page } from '@/widgets/basic/Page';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { SettingCardItem } from '../../widgets/SettingCardItem';

/**
 * These names serve three purposes: the state key a card reads, the key of the emitted change and
 * the settings field the controller copies. Renaming one means renaming it everywhere.
 */
type ParentsSwitch = 'childLock' | 'autoEdify' | 'disableAutoAlarm' | 'enableLocation';

/** The new value of one switch. */
export type ParentsChange = Partial<Record<ParentsSwitch, boolean>>;

/**
 * A tuple lists the arguments of its event. Only the switches send something; the other events are
 * bare presses.
 */
interface AccountParentsEvents {
  onSwitchChange: [change: ParentsChange];
  onPressDisableTime: [];
  onPressAntiFatigue: [];
  onPressPasswordItem: [];
  onPressFunctionManagement: [];
  onPressPhoneItem: [];
  onPressPhoneBook: [];
  onPressCallLog: [];
  onPressLocation: [];
  onReloadPress: [];
}

/** What isn't known is missing. */
interface AccountParentsState extends ParentsChange {
  /** When the device can't be used, a line for each period that is on. */
  timeCell?: string[];
  /**
   * Set through showLoading and kept apart from hasFailed, so a retry can show both the failure
   * notice and the loading state.
   */
  showLoading: boolean;
  hasFailed: boolean;
}

export class AccountParentsView extends StatePageView<
  { isWifiVer: boolean },
  AccountParentsEvents,
  AccountParentsState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('家长控制');
  override hasIPhoneXBottom = true;
  /**
   * Starts as loading, since the controller asks for the settings right after the page is made.
   * The switch values are left out until they are known.
   */
  override state: AccountParentsState = { showLoading: true, hasFailed: false };

  showLoading(showLoading: boolean): void {
    this.setState({ showLoading });
  }

  /**
   * Emits a change with exactly one key, such as { childLock: true }, which lets the controller
   * find the switch by its key. With onPress the card itself can be pressed too, as for location,
   * where the switch sets the feature and the card opens it.
   */
  private renderSwitchCard(name: ParentsSwitch, title: string, detail?: string[], onPress?: () => void): ReactNode {
    return (
      <SettingCardItem
        title={title}
        detail={detail}
        isOn={this.state[name]}
        onSwitch={(isOn) => this.emit('onSwitchChange', { [name]: isOn })}
        onPress={onPress}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { timeCell, showLoading, hasFailed } = this.state;
    // A failed load adds a notice with a retry on top but keeps the cards, so pages that don't
    // need the settings can still be opened.
    return (
      <Page isLoading={showLoading}>
        {hasFailed && <NotLoaded text="没有读到家长的设置" onPress={() => this.emit('onReloadPress')} />}
        <SettingCardItem title="禁止使用时间段" detail={timeCell} onPress={() => this.emit('onPressDisableTime')} />
        <SettingCardItem title="用眼疲劳提醒" onPress={() => this.emit('onPressAntiFatigue')} />
        {this.renderSwitchCard('childLock', '童锁功能')}
        {this.renderSwitchCard('autoEdify', '日程表：熏听磨耳朵自动播放', [
          '开启后，在成功连接网络的情况下，熏陶磨耳朵会自动播放',
        ])}
        {this.renderSwitchCard('disableAutoAlarm', '日程表：略过手动提前任务', [
          '开启后，提前完成的日程学习任务将到点后不提醒',
        ])}
        <SettingCardItem
          title="解锁密码设置"
          detail={['该密码对所有设备段解锁生效；如：禁用时间段、童锁功能、护眼功能、家长快捷控制']}
          onPress={() => this.emit('onPressPasswordItem')}
        />
        <SettingCardItem title="功能控制管理" onPress={() => this.emit('onPressFunctionManagement')} />
        {!this.props.args.isWifiVer && (
          <>
            <SettingCardItem title="电话" onPress={() => this.emit('onPressPhoneItem')} />
            <SettingCardItem title="通讯录" onPress={() => this.emit('onPressPhoneBook')} />
            <SettingCardItem title="通讯记录" onPress={() => this.emit('onPressCallLog')} />
            {this.renderSwitchCard(
              'enableLocation',
              '定位功能',
              ['定位开启后，需有网络的状态才能定位到孩子的位置和轨迹。省电待机模式下无法定位哦'],
              () => this.emit('onPressLocation'),
            )}
          </>
        )}
        <Text style={styles.end}>已经到底啦……</Text>
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  end: { marginTop: 20, fontSize: 12, textAlign: 'center', color: ViewProps.COLOR_WEAK_TEXT },
});
