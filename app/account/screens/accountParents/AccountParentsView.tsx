import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { Switch } from '@/widgets/basic/Switch';
import { LoadingCover } from '@/widgets/lists/LoadingView';
import { ReloadNotice } from '../../widgets/ReloadNotice';
import { SettingCardItem } from '../../widgets/SettingCardItem';

type ParentsSwitch = 'childLock' | 'autoEdify' | 'disableAutoAlarm' | 'enableLocation';

/** The new value of one switch. */
export type ParentsChange = Partial<Record<ParentsSwitch, boolean>>;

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

interface AccountParentsState extends Record<ParentsSwitch, boolean> {
  /** When the device can't be used, a line for each period that is on. */
  timeCell: string[];
  showLoading: boolean;
  /** The last load has failed. */
  isOutdated: boolean;
}

export class AccountParentsView extends BasePageView<
  { isWifiVer: boolean },
  AccountParentsEvents,
  AccountParentsState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('家长控制');
  override hasIPhoneXBottom = true;
  override state: AccountParentsState = {
    timeCell: [],
    showLoading: true,
    isOutdated: false,
    childLock: false,
    enableLocation: false,
    autoEdify: false,
    disableAutoAlarm: false,
  };

  reloadData(fields: Partial<AccountParentsState>): void {
    this.setState(fields as AccountParentsState);
  }

  showLoading(showLoading: boolean): void {
    this.setState({ showLoading });
  }

  private renderSwitch(name: ParentsSwitch, title: string): ReactNode {
    return (
      <Switch
        accessibilityLabel={title}
        value={this.state[name]}
        onValueChange={(isOn) => this.emit('onSwitchChange', { [name]: isOn })}
      />
    );
  }

  private renderSwitchCard(name: ParentsSwitch, title: string, detail?: string[]): ReactNode {
    return (
      <SettingCardItem
        title={title}
        detail={detail}
        style={styles.card}
        renderRightView={() => this.renderSwitch(name, title)}
      />
    );
  }

  private renderLink(title: string, onPress: () => void, detail?: string[]): ReactNode {
    return <SettingCardItem title={title} detail={detail} style={styles.card} onPress={onPress} />;
  }

  private renderPhoneCards(): ReactNode {
    return (
      <>
        {this.renderLink('电话', () => this.emit('onPressPhoneItem'))}
        {this.renderLink('通讯录', () => this.emit('onPressPhoneBook'))}
        {this.renderLink('通讯记录', () => this.emit('onPressCallLog'))}
        <SettingCardItem
          title="定位功能"
          detail={['定位开启后，需有网络的状态才能定位到孩子的位置和轨迹。省电待机模式下无法定位哦']}
          style={styles.card}
          renderRightView={() => (
            <View style={styles.location}>
              {this.renderSwitch('enableLocation', '定位功能')}
              <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
            </View>
          )}
          onPress={() => this.emit('onPressLocation')}
        />
      </>
    );
  }

  private renderCards(): ReactNode {
    const { timeCell, isOutdated } = this.state;
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {isOutdated && <ReloadNotice onPress={() => this.emit('onReloadPress')} />}
        {this.renderLink('禁止使用时间段', () => this.emit('onPressDisableTime'), timeCell)}
        {this.renderLink('用眼疲劳提醒', () => this.emit('onPressAntiFatigue'))}
        {this.renderSwitchCard('childLock', '童锁功能')}
        {this.renderSwitchCard('autoEdify', '日程表：熏听磨耳朵自动播放', [
          '开启后，在成功连接网络的情况下，熏陶磨耳朵会自动播放',
        ])}
        {this.renderSwitchCard('disableAutoAlarm', '日程表：略过手动提前任务', [
          '开启后，提前完成的日程学习任务将到点后不提醒',
        ])}
        {this.renderLink('解锁密码设置', () => this.emit('onPressPasswordItem'), [
          '该密码对所有设备段解锁生效；如：禁用时间段、童锁功能、护眼功能、家长快捷控制',
        ])}
        {this.renderLink('功能控制管理', () => this.emit('onPressFunctionManagement'))}
        {!this.props.args.isWifiVer && this.renderPhoneCards()}
        <Text style={styles.end}>已经到底啦……</Text>
      </ScrollView>
    );
  }

  override renderChildren(): ReactNode {
    return <View style={styles.page}>{this.state.showLoading ? <LoadingCover /> : this.renderCards()}</View>;
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.COLOR_BG },
  content: { paddingBottom: 20 + G_IOS_IPHONEX_MARGIN_BOTTOM },
  card: { marginTop: 15 },
  location: { alignItems: 'flex-end', gap: 14 },
  arrow: { width: 12, height: 12 },
  end: { marginTop: 20, fontSize: 12, textAlign: 'center', color: ViewProps.COLOR_WEAK_TEXT },
});
