/*
 * Shows the use of one day as a summary and a sectioned list of apps, or what stands in its place:
 * a request to upgrade, an error or an empty picture. The controller supplies the data through
 * reloadData, and presses leave as events, so the view itself neither loads nor navigates. The
 * upgrade state comes with the arguments and rules out the rest; the other parts depend on the
 * state and are decided separately.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { LoadedStatus } from '@/framework/loading/LoadedValue';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import { StatePageView } from '@/widgets/pages/StatePageView';
import type { AppUse, AppUseDay } from '../../../records/AppUseDay';
import { AppUseRow } from './AppUseRow';
import { UseSummary } from './UseSummary';

interface UseEvents {
  onWholeDuration: [];
  onWholePeriod: [];
  onPressItem: [app: AppUse];
  onReloadPress: [];
  onUpGrade: [];
}

/**
 * The controller sends these in parts: use, status and message together, the online state by
 * itself.
 */
interface UseState {
  /**
   * Missing until a day has been loaded, which is different from a day with a total of 0.
   */
  use?: AppUseDay;
  status: LoadedStatus;
  errorMsg: string;
  isDeviceOnline: boolean;
}

export class SettingAppUserDetailView extends StatePageView<{ isNeedUpGrade: boolean }, UseEvents, UseState> {
  override hasIPhoneXBottom = true;
  /**
   * The same words as the controller's title for today, which it sets again when the parent
   * returns to today.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE('今日使用情况', G_IMAGE('icon_group_tool_calendar.png'), null, {
    style: { borderBottomWidth: 0 },
  });
  /**
   * The device counts as online until the answer comes, so the offline notice doesn't flash up on
   * opening.
   */
  override state: UseState = { status: 'loading', errorMsg: '', isDeviceOnline: true };

  relodTitle(title: string): void {
    this.setNavBarTitle(title);
  }

  override renderChildren(): ReactNode {
    // Comes before any reading of state: the controller loads nothing in this case, so the status
    // would stay 'loading'.
    if (this.props.args.isNeedUpGrade) return <Page isFixed>{this.renderUpgrade()}</Page>;
    const { use, status, isDeviceOnline } = this.state;
    // The offline notice doesn't replace the content, as the figures may be late but still worth
    // seeing. A total of 0 gives the empty picture, while a missing record gives nothing, leaving
    // the place to loading or error.
    return (
      <Page isFixed isLoading={status === 'loading'}>
        {!isDeviceOnline && this.renderOffline()}
        {status === 'failed' && this.renderError()}
        {use &&
          (use.totalDuration > 0 ? this.renderUse(use) : <Empty picture="icon_empty_data.png" text="还没有内容哦！" />)}
      </Page>
    );
  }

  private renderUpgrade(): ReactNode {
    return (
      <GroupNetErrorView
        title="请将设备升级至最新版本"
        detail=""
        buttonTitle="如何升级"
        errorImage="device_upgrade.png"
        onReloadPress={() => this.emit('onUpGrade')}
      />
    );
  }

  /**
   * The title is the message that the controller kept from the failed load, and the button asks it
   * to load the same day again.
   */
  private renderError(): ReactNode {
    return (
      <GroupNetErrorView
        title={this.state.errorMsg}
        detail="请检查网络后重试"
        buttonTitle="重试"
        errorImage="icon_service_error.png"
        onReloadPress={() => this.emit('onReloadPress')}
      />
    );
  }

  private renderOffline(): ReactNode {
    return (
      <View style={styles.offline}>
        <ImageView source={G_IMAGE('icon_voice_send_failed_1.png')} style={styles.offlinePicture} />
        <Text style={styles.offlineText}>
          当前设备未连接网络，可能影响数据的实时更新。请确保设备网络连接正常，以便查看最新的使用状态。
        </Text>
      </View>
    );
  }

  private renderUse(use: AppUseDay): ReactNode {
    // The maximum is that of the whole day, not of a section, so bars in different groups can be
    // compared. With a maximum of 7200 seconds, 3600 gives half a bar in whichever group it
    // stands.
    const { maxDuration } = use;
    // Groups are reshaped to title and data, the form that a section list expects. The summary is
    // the list's header, so it scrolls away with the rows.
    return (
      <VLKSectionList<AppUse, { title: string; data: AppUse[] }>
        sections={use.groups.map(({ name: title, apps: data }) => ({ title, data }))}
        ListHeaderComponent={
          <UseSummary
            seconds={use.totalDuration}
            onDurationPress={() => this.emit('onWholeDuration')}
            onPeriodPress={() => this.emit('onWholePeriod')}
          />
        }
        renderSectionHeader={({ section: { title } }) => <GroupHeader title={title} style={styles.group} />}
        renderItem={({ item }) => (
          <AppUseRow app={item} maxDuration={maxDuration} onPress={() => this.emit('onPressItem', item)} />
        )}
        contentContainerStyle={styles.list}
      />
    );
  }
}

/**
 * The offline text takes the width that its picture leaves, so the long sentence wraps instead of
 * running out of the row.
 */
const styles = StyleSheet.create({
  offline: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: ViewProps.SPACE,
    paddingVertical: 10,
    backgroundColor: '#FF54541A',
  },
  offlinePicture: { width: 20, height: 20, marginRight: ViewProps.SPACE_SMALL },
  offlineText: { flex: 1, fontSize: 13, lineHeight: 19, color: '#FF5454' },
  group: { paddingHorizontal: ViewProps.SPACE, backgroundColor: 'transparent' },
  list: { paddingBottom: ViewProps.SPACE },
});
