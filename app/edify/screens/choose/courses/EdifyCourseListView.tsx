/*
 * Shows the courses of each category as cards with a row and a content table. The categories'
 * status governs the whole page, while each tab's list looks after its own rows. Presses leave as
 * events for the controller.
 */
import type { ReactNode } from 'react';
import { type Loaded, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Page } from '@/widgets/basic/Page';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import type { CourseEntry } from '../../../records/CourseEntry';
import { CourseRow } from '../../../widgets/CourseRow';
import { EdifyCourseContentTable } from './EdifyCourseContentTable';

/**
 * onReloadPress asks for the categories again. It is not the onPressReload that the controller
 * binds to the tabs, which concerns the rows of a list.
 */
interface CourseListEvents {
  onReloadPress: [];
  onPressCell: [course: CourseEntry];
}

interface CourseListState extends TabsState<CodedTab, CourseEntry> {
  status: Loaded<unknown>['status'];
}

export class EdifyCourseListView extends TabsPageView<object, CourseListEvents, CourseListState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('推荐课程');
  /**
   * No tabs exist until the categories have arrived.
   */
  override state: CourseListState = { status: 'loading', shown: NO_TABS };

  /**
   * cover follows the spread of item, so coverUrl wins over a cover the entry may bring along. The
   * order of these props matters.
   */
  override renderChildren(): ReactNode {
    const { status } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <PagedTabView
          pullModel
          {...this.tabs}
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
