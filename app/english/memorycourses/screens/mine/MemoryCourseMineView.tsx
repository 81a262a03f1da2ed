import type { ReactNode } from 'react';
import { BasePageView, ViewProps } from '@/framework';
import { Page } from '@/widgets/basic/Page';
import { NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import type { MineTab } from '../../mineTabs';
import type { MemoryCourseEntity } from '../../records/MemoryCourseEntity';
import { MineCourseTabs } from '../../widgets/MineCourseTabs';
import { SettingSign } from '../../widgets/SettingSign';

interface MemoryCourseMineEvents {
  onChangeTab: [from: number, to: number];
  onLoadMore: [code: string];
  onPressReload: [code: string];
  onRefresh: [code: string];
  onPressItem: [course: MemoryCourseEntity];
  onPressStopReview: [course: MemoryCourseEntity];
}

export class MemoryCourseMineView extends BasePageView<
  object,
  MemoryCourseMineEvents,
  { shown: ShownTabs<MineTab, MemoryCourseEntity> }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('我的Mirelo学', <SettingSign accessibilityLabel="设置" />);
  override hasIPhoneXBottom = true;
  override state = { shown: NO_TABS as ShownTabs<MineTab, MemoryCourseEntity> };

  reloadData(shown: ShownTabs<MineTab, MemoryCourseEntity>): void {
    this.setState({ shown });
  }

  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <MineCourseTabs
          shown={this.state.shown}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
          onLoadMore={(code) => this.emit('onLoadMore', code)}
          onPressReload={(code) => this.emit('onPressReload', code)}
          onRefresh={(code) => this.emit('onRefresh', code)}
          onPressItem={(course) => this.emit('onPressItem', course)}
          onPressDelete={(course) => this.emit('onPressStopReview', course)}
        />
      </Page>
    );
  }
}
