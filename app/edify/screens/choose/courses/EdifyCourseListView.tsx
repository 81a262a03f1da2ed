import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { StatePageView } from '@/widgets/pages/StatePageView';
import { type CodedTab, NO_TABS, type ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import type { CourseEntry } from '../../../records/CourseEntry';
import { CourseRow } from '../../../widgets/CourseRow';
import { EdifyCourseContentTable } from './EdifyCourseContentTable';

interface CourseListEvents {
  onReloadPress: [];
  onChangeTab: [from: number, to: number];
  onLoadMore: [code: string];
  onPressReload: [code: string];
  onPressCell: [course: CourseEntry];
}

interface CourseListState {
  status: Loaded<unknown>['status'];
  shown: ShownTabs<CodedTab, CourseEntry>;
}

export class EdifyCourseListView extends StatePageView<object, CourseListEvents, CourseListState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('推荐课程');
  override hasIPhoneXBottom = true;
  override state: CourseListState = { status: 'loading', shown: NO_TABS };

  override renderChildren(): ReactNode {
    const { status, shown } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        {shown.tabs.length === 0 && <Empty />}
        <PagedTabView
          pullModel
          shown={shown}
          onChangeTab={(from, to) => this.emit('onChangeTab', from, to)}
          onLoadMore={(code) => this.emit('onLoadMore', code)}
          onPressReload={(code) => this.emit('onPressReload', code)}
          renderPage={({ list }) => (
            <PListView
              {...list}
              renderItem={({ item }) => (
                <Card>
                  <CourseRow {...item} cover={item.coverUrl} onPress={() => this.emit('onPressCell', item)} />
                  <EdifyCourseContentTable resources={item.resources} />
                </Card>
              )}
            />
          )}
        />
      </Page>
    );
  }
}
