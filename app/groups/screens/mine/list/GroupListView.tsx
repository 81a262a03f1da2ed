import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { type CodedTab, NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import type { GroupListEntity } from '../../../records/GroupListEntity';
import { GroupListCell } from '../../../widgets/GroupListCell';

interface GroupListEvents {
  onChangeTab: [from: number, to: number];
  onRefresh: [code: string];
  onLoadMore: [code: string];
  onPressReload: [code: string];
  onPressItem: [group: GroupListEntity];
  onPressBindNfc: [group: GroupListEntity];
  onPressBindAndShow: [group: GroupListEntity];
  onMoreCourse: [];
}

interface GroupListState {
  shown: ShownTabs<CodedTab, GroupListEntity>;
}

export class GroupListView extends BasePageView<{ isAddSchedule: boolean }, GroupListEvents, GroupListState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('我的打卡');
  override hasIPhoneXBottom = true;
  override state: GroupListState = { shown: NO_TABS };

  reloadData(shown: GroupListState['shown']): void {
    this.setState({ shown });
  }

  private renderList(list: TabListProps<GroupListEntity>): ReactNode {
    return (
      <PListView
        {...list}
        style={{ backgroundColor: ViewProps.BG_COLOR_2 }}
        renderItem={({ item }) => (
          <GroupListCell
            groupEntity={item}
            isAddSchedule={this.props.args.isAddSchedule}
            onPress={(group) => this.emit('onPressItem', group)}
            onPressBindNfc={(group) => this.emit('onPressBindNfc', group)}
            onPressBindAndShow={(group) => this.emit('onPressBindAndShow', group)}
          />
        )}
      />
    );
  }

  override renderChildren(): ReactNode {
    const { isAddSchedule } = this.props.args;
    const more = isAddSchedule && (
      <BottomBar>
        <NButton text="更多打卡课程" onPress={() => this.emit('onMoreCourse')} />
      </BottomBar>
    );
    return (
      <Page isFixed bottom={more}>
        <PagedTabView
          averageTab
          shown={this.state.shown}
          {...(isAddSchedule && { renderTabBar: () => null })}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
          onRefresh={(code) => this.emit('onRefresh', code)}
          onLoadMore={(code) => this.emit('onLoadMore', code)}
          onPressReload={(code) => this.emit('onPressReload', code)}
          renderPage={({ list }) => this.renderList(list)}
        />
      </Page>
    );
  }
}
