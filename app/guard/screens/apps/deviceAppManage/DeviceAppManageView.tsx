import type { ReactNode } from 'react';
import type { ApkSetting } from '@/domain/deviceApps/DeviceApp';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import { AppIcon, hasSquareIcons } from '../AppIcon';
import { AppListHeader } from '../AppListHeader';
import { type AppManageTab, describeNone, statusOf } from '../limits';

interface ManageEvents {
  handleOnLoadMoreNormal: [tab: string];
  handleonRefresh: [tab: string];
  /** Several apps are to be changed at once. */
  onEdit: [];
  onPressItem: [app: ApkSetting];
}

export class DeviceAppManageView extends TabsPageView<
  { codeName: string },
  ManageEvents,
  TabsState<AppManageTab, ApkSetting>
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('应用管理');

  private renderApp(app: ApkSetting): ReactNode {
    const { apkName, durationLimit, info, useLimit, iconUrl } = app;
    return (
      <Card>
        <Row
          title={apkName}
          lines={durationLimit ? `近七天累计使用${info}` : undefined}
          left={<AppIcon iconUrl={iconUrl} size={48} isSquare={hasSquareIcons(this.props.args.codeName)} />}
          value={useLimit}
          onPress={() => this.emit('onPressItem', app)}
        />
      </Card>
    );
  }

  private renderList(tab: AppManageTab, list: TabListProps<ApkSetting>): ReactNode {
    const { total, status } = list.paged;
    const isKnown = status !== 'loading' && status !== 'failed';
    return (
      <PListView
        {...list}
        ListHeaderComponent={
          isKnown ? (
            <AppListHeader count={total} onEdit={total > 0 ? () => this.emit('onEdit') : undefined} />
          ) : undefined
        }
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
          {...this.tabs}
          onLoadMore={(tab) => this.emit('handleOnLoadMoreNormal', tab)}
          onRefresh={(tab) => this.emit('handleonRefresh', tab)}
          renderPage={({ tab, list }) => this.renderList(tab, list)}
        />
      </Page>
    );
  }
}
