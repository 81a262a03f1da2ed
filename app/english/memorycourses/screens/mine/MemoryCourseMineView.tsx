/*
 * Shows the user's own courses in tabs under a navigation bar with a settings sign. The tabs and
 * their paging come from the base class through this.tabs; only refreshing and the presses on a
 * course are wired here.
 */
import type { ReactNode } from 'react';
import { ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import type { MineTab } from '../../mineTabs';
import type { MemoryCourseEntity } from '../../records/MemoryCourseEntity';
import { MineCourseTabs } from '../../widgets/MineCourseTabs';
import { SettingSign } from '../../widgets/SettingSign';

interface MemoryCourseMineEvents {
  onRefresh: [code: string];
  onPressItem: [course: MemoryCourseEntity];
  /**
   * Carries the whole course, from which the controller takes the uid.
   */
  onPressStopReview: [course: MemoryCourseEntity];
}

export class MemoryCourseMineView extends TabsPageView<
  object,
  MemoryCourseMineEvents,
  TabsState<MineTab, MemoryCourseEntity>
> {
  /**
   * The sign has no press handler of its own; the controller answers in navRightButtonPress.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE('我的Mirelo学', <SettingSign accessibilityLabel="设置" />);

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <MineCourseTabs
          {...this.tabs}
          onRefresh={(code) => this.emit('onRefresh', code)}
          onPressItem={(course) => this.emit('onPressItem', course)}
          onPressDelete={(course) => this.emit('onPressStopReview', course)}
        />
      </Page>
    );
  }
}
