/*
 * Draws one course: its row as a header that scrolls, two tabs of lists below it, and a bar at the
 * bottom to add or buy it. The state arrives in parts through reloadData, the course with its
 * status from one side and the lists from the other. Presses go out as events, and the controller
 * decides what they lead to.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type Loaded, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { BottomBar } from '@/widgets/basic/BottomBar';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { TextTicker } from '@/widgets/common/TextTicker';
import { PListView } from '@/widgets/lists/PListView';
import { TabsPageView, type TabsState } from '@/widgets/pages/TabsPageView';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import { type CodedTab, NO_TABS } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import type { KnowledgePoint } from '../../records/KnowledgePoint';
import type { CourseDetailEntity } from '../../records/MemoryCourseEntity';
import { courseRowHeight, MemoryCourseCell } from '../../widgets/MemoryCourseCell';
import type { KnowledgeRow, KnowledgeSection } from './courseKnowledge';
import { KnowledgePointCard } from './KnowledgePointCard';
import { KnowledgeSectionRows } from './KnowledgeSectionRows';
import { PurchaseBar } from './PurchaseBar';

interface MemoryCourseInfoEvents {
  onReloadPress: [];
  onPressItem: [];
  onPressAddCourse: [];
  onPressSeeAllWord: [section: KnowledgeSection];
  onPressPoint: [point: KnowledgePoint];
}

/**
 * The tabs have their own part, `shown`, which changes without the course, so a missing key in an
 * update means "as before" and not "none".
 */
interface MemoryCourseInfoState extends TabsState<CodedTab, KnowledgeRow> {
  course?: CourseDetailEntity;
  status: Loaded<unknown>['status'];
}

/**
 * Made once for the module. If it were made while rendering, React would see a new component type
 * each time and mount the lists anew, losing their scroll position.
 */
const KnowledgeList = HPageViewHoc(PListView<KnowledgeRow>);
/**
 * PagedTabView is given this number as the height of its header, so it has to fit the row that
 * renderScrollHeader draws.
 */
const HEADER_HEIGHT = courseRowHeight() + ViewProps.SPACE;

export class MemoryCourseInfoView extends TabsPageView<
  { sound: PageSound },
  MemoryCourseInfoEvents,
  MemoryCourseInfoState
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('', null, null, {
    rightTitleStyle: { fontSize: 14, color: ViewProps.COLOR_WARNING },
  });
  override hasIPhoneXBottom = false;
  override state: MemoryCourseInfoState = { status: 'loading', shown: NO_TABS };

  override reloadData(fields: Partial<MemoryCourseInfoState>): void {
    super.reloadData(fields);
    // Updates from the tabs carry only `shown`. Without this check each of them would blank the
    // title and take away the button on the right, because fields.course would be undefined.
    if (!('course' in fields)) return;
    const { name = '', join = false } = fields.course ?? {};
    this.setNavBarTitle(<TextTicker style={styles.title}>{name}</TextTicker>);
    // Only a joined course can be paused; for another one null clears the button.
    this.setNavBarRight(join ? '暂停新学' : null);
  }

  /**
   * The price bar comes first, so a course whose purchase is enabled shows it even when it is
   * joined. Otherwise a joined course has no bar. Both buttons emit the same event, because the
   * controller chooses between buying and adding by the state of the course.
   */
  private renderBottom(): ReactNode {
    const { join, purchaseInfo } = this.state.course ?? {};
    if (purchaseInfo?.enablePurchase) {
      return <PurchaseBar purchaseInfo={purchaseInfo} onPressBuy={() => this.emit('onPressAddCourse')} />;
    }
    if (join) return null;
    return (
      <BottomBar>
        <NButton text="添加课程" onPress={() => this.emit('onPressAddCourse')} />
      </BottomBar>
    );
  }

  /**
   * Rows are told apart by the key they carry: a section, a title, or else a point. A further kind
   * of row needs its own check before the last return.
   */
  private renderRow(row: KnowledgeRow): ReactNode {
    if ('section' in row) {
      const { section } = row;
      return <KnowledgeSectionRows section={section} onPressAll={() => this.emit('onPressSeeAllWord', section)} />;
    }
    if ('title' in row) return <GroupHeader title={row.title} textStyle={styles.groupTitle} style={styles.group} />;
    return (
      <KnowledgePointCard
        point={row.point}
        sound={this.props.args.sound}
        onPressSound={() => this.emit('onPressPoint', row.point)}
      />
    );
  }

  /**
   * The tabs wait for a course, as their header draws it. The header takes a press, and shows its
   * arrow, only for a joined course, because the press opens the learning settings of that course.
   */
  override renderChildren(): ReactNode {
    const { course, status } = this.state;
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')} bottom={this.renderBottom()}>
        {course && (
          <PagedTabView
            averageTab
            headerRespond
            {...this.tabs}
            makeHeaderHeight={() => HEADER_HEIGHT}
            renderScrollHeader={() => (
              <MemoryCourseCell
                data={course}
                showRightArrow={course.join}
                onPressItem={course.join ? () => this.emit('onPressItem') : undefined}
              />
            )}
            renderPage={({ list }) => (
              <KnowledgeList
                {...list}
                renderItem={({ item }) => this.renderRow(item)}
                renderEmptyView={() => <Empty picture="no_table.png" />}
              />
            )}
          />
        )}
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  title: { fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  group: { marginTop: 6, paddingHorizontal: ViewProps.SPACE, backgroundColor: 'transparent' },
  groupTitle: { fontWeight: 'bold' },
});
