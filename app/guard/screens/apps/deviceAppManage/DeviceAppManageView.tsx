import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { PListView } from '@/widgets/lists/PListView';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import { NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import type { ApkSetting } from '../../../records/DeviceApp';
import { AppIcon } from '../AppIcon';
import { AppListHeader } from '../AppListHeader';
import { type AppManageTab, describeNone, statusOf } from '../limits';

interface ManageEvents {
  onChangeTab: [from: number, to: number];
  handleOnLoadMoreNormal: [tab: string];
  handleonRefresh: [tab: string];
  onReloadPress: [tab: string];
  /** Several apps are to be changed at once. */
  onEdit: [];
  onPressItem: [app: ApkSetting];
}

interface ManageState {
  shown: ShownTabs<AppManageTab, ApkSetting>;
}

export class DeviceAppManageView extends BasePageView<{ codeName: string }, ManageEvents, ManageState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('应用管理');
  override hasIPhoneXBottom = true;
  override state: ManageState = { shown: NO_TABS };

  reloadData(state: ManageState): void {
    this.setState(state);
  }

  private renderApp(app: ApkSetting): ReactNode {
    const { apkName, durationLimit, info, useLimit, iconUrl } = app;
    // This model's icons are square.
    const corner = this.props.args.codeName === 'vlkd2' ? ViewProps.CORNER_SMALL : ICON / 2;
    return (
      <Card>
        <Row
          title={apkName}
          lines={durationLimit ? `近七天累计使用${info}` : undefined}
          left={<AppIcon iconUrl={iconUrl} style={[styles.icon, { borderRadius: corner }]} />}
          value={useLimit}
          onPress={() => this.emit('onPressItem', app)}
        />
      </Card>
    );
  }

  private renderList(tab: AppManageTab, list: TabListProps<ApkSetting>): ReactNode {
    const { total } = list.paged;
    return (
      <PListView
        {...list}
        ListHeaderComponent={<AppListHeader count={total} onEdit={total > 0 ? () => this.emit('onEdit') : undefined} />}
        renderEmptyView={() => <Empty text={describeNone(statusOf(tab))} />}
        renderItem={({ item }) => this.renderApp(item)}
      />
    );
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PagedTabView
          averageTab
          shown={this.state.shown}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
          onLoadMore={(tab) => this.emit('handleOnLoadMoreNormal', tab)}
          onRefresh={(tab) => this.emit('handleonRefresh', tab)}
          onPressReload={(tab) => this.emit('onReloadPress', tab)}
          renderPage={({ tab, list }) => this.renderList(tab, list)}
        />
      </Page>
    );
  }
}

const ICON = 48;

const styles = StyleSheet.create({
  icon: { width: ICON, height: ICON },
});
