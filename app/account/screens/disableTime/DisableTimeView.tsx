import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { GroupErrorMakView } from '@/widgets/basic/GroupErrorMakView';
import { ImageView } from '@/widgets/basic/ImageView';
import { Switch } from '@/widgets/basic/Switch';
import { PListView } from '@/widgets/lists/PListView';
import type { DisablePeriod, OnceLock } from '../../records/FamilySettings';
import { timesOfPeriod } from '../../records/timesOfPeriod';
import { NoticeBar } from '../../widgets/NoticeBar';
import { ReloadNotice } from '../../widgets/ReloadNotice';
import { describeLockLength, describeTimeLeft } from './onceLockTexts';

export interface TitledPeriod extends DisablePeriod {
  /** The days as text. */
  title: string;
}

interface DisableTimeEvents {
  onRefresh: [];
  onRightButtonClick: [];
  onPressTime: [period: TitledPeriod, index: number];
  onSwitchChange: [wasOn: boolean, index: number];
  onDisableDevice: [isOn?: boolean];
}

interface DisableTimeState {
  data: TitledPeriod[];
  onceLock: OnceLock;
  refreshing: boolean;
  showLoading: boolean;
  /** The last load has failed. */
  isOutdated: boolean;
}

const NO_LOCK: OnceLock = { enable: false, duration: 0, leftDuration: 0 };

export class DisableTimeView extends BasePageView<object, DisableTimeEvents, DisableTimeState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('禁止使用时间段');
  override hasIPhoneXBottom = true;
  override state: DisableTimeState = {
    data: [],
    onceLock: NO_LOCK,
    refreshing: false,
    showLoading: true,
    isOutdated: false,
  };

  reloadData(data: TitledPeriod[], onceLock = NO_LOCK): void {
    this.setState({ data, onceLock, refreshing: false, showLoading: false, isOutdated: false });
  }

  showFailure(): void {
    this.setState({ refreshing: false, showLoading: false, isOutdated: true });
  }

  private readonly refresh = (): void => {
    this.setState({ refreshing: true });
    this.emit('onRefresh');
  };

  private renderOnceLock(): ReactNode {
    const { enable, duration, leftDuration = 0 } = this.state.onceLock;
    return (
      <Button
        // A screen reader reaches the switch only when the card isn't one button.
        accessible={false}
        accessibilityRole="none"
        style={styles.card}
        onPress={() => this.emit('onDisableDevice')}
      >
        <View style={styles.texts}>
          <Text style={styles.title}>立即禁用</Text>
          {leftDuration !== 0 && (
            <Text style={styles.timeLeft}>
              {describeLockLength(duration)}，{describeTimeLeft(leftDuration)}
            </Text>
          )}
        </View>
        <Switch
          accessibilityLabel="立即禁用"
          value={enable}
          onValueChange={(isOn) => this.emit('onDisableDevice', isOn)}
        />
      </Button>
    );
  }

  private renderHeader(): ReactNode {
    return (
      <>
        <NoticeBar text="提示:禁用时设备仅可查看时间，同时拒接所有电话和消息" />
        {this.state.isOutdated && <ReloadNotice onPress={this.refresh} />}
        <Button accessibilityLabel="添加禁用时间" style={styles.card} onPress={() => this.emit('onRightButtonClick')}>
          <ImageView source={G_IMAGE('icon_topic_add_idea_2.png')} style={styles.add} />
          <Text style={[styles.texts, styles.title]}>添加禁用时间</Text>
        </Button>
        {this.renderOnceLock()}
      </>
    );
  }

  private renderPeriod(period: TitledPeriod, index: number): ReactNode {
    const times = timesOfPeriod(period);
    const name = `${period.title} ${times}`;
    return (
      <Button
        accessible={false}
        accessibilityRole="none"
        style={styles.card}
        onPress={() => this.emit('onPressTime', period, index)}
      >
        <View style={styles.texts}>
          <Text style={styles.times}>{times}</Text>
          <Text style={styles.days}>{period.title}</Text>
        </View>
        <Switch
          accessibilityLabel={name}
          value={period.enable}
          onValueChange={() => this.emit('onSwitchChange', period.enable, index)}
        />
      </Button>
    );
  }

  override renderChildren(): ReactNode {
    const { data, refreshing, showLoading, isOutdated } = this.state;
    return (
      <View style={styles.page}>
        <PListView
          data={data}
          refreshing={refreshing}
          showLoadingView={showLoading}
          showEmptyView={!isOutdated}
          renderEmptyView={() => <GroupErrorMakView title="还没有禁用时间段" style={styles.empty} />}
          hideBottomView
          contentContainerStyle={styles.content}
          ListHeaderComponent={<>{this.renderHeader()}</>}
          renderItem={({ item, index }) => this.renderPeriod(item, index)}
          onRefresh={this.refresh}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.COLOR_BG },
  content: { paddingBottom: 20 + G_IOS_IPHONEX_MARGIN_BOTTOM },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    marginTop: 15,
    marginHorizontal: 15,
    paddingHorizontal: 15,
    paddingVertical: 14,
    borderRadius: 14,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  add: { width: 20, height: 20, marginRight: 10 },
  texts: { flex: 1, marginRight: 10 },
  title: { fontSize: 16, fontWeight: '500', color: ViewProps.COLOR_TITLE },
  timeLeft: { marginTop: 6, fontSize: 13, color: ViewProps.COLOR_WARNING },
  times: { fontSize: 20, fontWeight: '600', color: ViewProps.COLOR_TITLE },
  days: { marginTop: 4, fontSize: 13, color: ViewProps.COLOR_BODY_MINOR },
  empty: { height: 'auto', paddingVertical: 60 },
});
