/*
 * Shows the notice lists under their tabs and reports what the parent does there as events. The
 * tabs of Consts, the lists in the state and the moduleCodes of the arguments belong together by
 * index, so all three must keep the same order. Neither reading nor marking happens here: isRead
 * comes in with each list, and a change shows after refreshNotifications.
 */
import type { ReactNode } from 'react';
import { BasePageView, Consts, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { TabView } from '@/widgets/tabs/TabView';
import type { Notice } from '../../records/Notice';
import { NoticeCell } from './NoticeCell';
import { type NoticeTab, NotificationTabBar } from './NotificationTabBar';

interface ShownNotices {
  paged: PagedRows<Notice>;
  isRead: (notice: Notice) => boolean;
}

interface NotificationEvents {
  onTabChange: [index: number];
  onNotificationCellPress: [notice: Notice];
  onReloadPress: [index: number];
}

/**
 * Stands in at the start and for an index that lists doesn't have. Its isRead says true, so such a
 * tab gets no dot.
 */
const NOTHING_SHOWN: ShownNotices = { paged: NOTHING_LOADED, isRead: () => true };

/** The notices of the maker, and those about other people. */
export class NotificationView extends BasePageView<
  { moduleCodes: readonly string[] },
  NotificationEvents,
  { lists: readonly ShownNotices[] }
> {
  override navBarOptions = { ...ViewProps.NAVBAR_STYLE('消息中心', '标为已读'), style: { borderBottomWidth: 0 } };
  override hasIPhoneXBottom = true;
  override state: { lists: readonly ShownNotices[] } = {
    lists: Consts.NOTIFICATION_TABS.map(() => NOTHING_SHOWN),
  };

  /** By tab. */
  refreshNotifications(lists: readonly ShownNotices[]): void {
    // Replaces the lists of all tabs at once, so the caller passes the unchanged ones, too.
    this.setState({ lists });
  }

  private renderNotices({ paged, isRead }: ShownNotices, index: number): ReactNode {
    return (
      <PListView
        paged={paged}
        hideBottomView
        moduleCode={this.props.args.moduleCodes[index]}
        renderItem={({ item }) => (
          <NoticeCell notice={item} isRead={isRead(item)} onPress={() => this.emit('onNotificationCellPress', item)} />
        )}
        onPressReload={() => this.emit('onReloadPress', index)}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { lists } = this.state;
    const tabs = Consts.NOTIFICATION_TABS.map(({ title }, index): NoticeTab => {
      // A tab is unread when one of its rows is: with three rows of which one is unread, every
      // gives false and hasUnread is true. An empty list gives true, hence no dot.
      const { paged, isRead } = lists[index] ?? NOTHING_SHOWN;
      return { title, hasUnread: !paged.rows.every(isRead) };
    });
    return (
      <Page isFixed>
        <TabView<NoticeTab>
          tabs={tabs}
          renderTabBar={(record) => <NotificationTabBar {...record} />}
          renderScene={({ index }) => this.renderNotices(lists[index] ?? NOTHING_SHOWN, index)}
          onChangeTab={(_from, to) => this.emit('onTabChange', to)}
        />
      </Page>
    );
  }
}
