/*
 * Draws the child's courses as tabs of lists and turns presses into events for the controller. It
 * changes no state itself: the tabs come from the controller, and the isAddSchedule argument
 * decides between the two looks of the page. PagedTabView asks renderPage for a tab's content,
 * which renderList builds from the list props it is given.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import type { CodedTab } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type TabListProps } from '@/widgets/tabs/PagedTabView';
import type { GroupListEntity } from '../../../records/GroupListEntity';
import { GroupListCell } from '../../../widgets/GroupListCell';

interface GroupListEvents {
  onRefresh: [code: string];
  onPressItem: [group: GroupListEntity];
  onPressBindNfc: [group: GroupListEntity];
  onPressBindAndShow: [group: GroupListEntity];
  onMoreCourse: [];
}

export class GroupListView extends TabsPageView<
  { isAddSchedule: boolean },
  GroupListEvents,
  TabsState<CodedTab, GroupListEntity>
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('我的打卡');

  /**
   * The list props are spread first, so the style and renderItem set here win over any of the same
   * name.
   */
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
    // Outside the picker this is `false`, so the page gets no bottom bar.
    const more = isAddSchedule && (
      <BottomBar>
        <NButton text="更多打卡课程" onPress={() => this.emit('onMoreCourse')} />
      </BottomBar>
    );
    // The picker has a single tab, so its tab bar renders null. Spreading `false` adds no props,
    // which leaves the usual bar in place otherwise. onRefresh stands after the spread of
    // `this.tabs` and so can't be replaced by it.
    return (
      <Page isFixed bottom={more}>
        <PagedTabView
          averageTab
          {...this.tabs}
          {...(isAddSchedule && { renderTabBar: () => null })}
          onRefresh={(code) => this.emit('onRefresh', code)}
          renderPage={({ list }) => this.renderList(list)}
        />
      </Page>
    );
  }
}
