/*
 * Shows the child's courses in paged tabs, each page a long list of `MemoryCourseCell`s. The
 * component holds no state: tabs and lists come in through `shown`, while tab changes, loading and
 * presses go out through the callbacks. Without `hasProgress` the cells aren't told their tab, so
 * they show neither its wording nor the paused buttons.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { Empty } from '@/widgets/basic/Empty';
import { NButton } from '@/widgets/basic/NButton';
import { LargeListView } from '@/widgets/lists/LargeListView';
import type { ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import { type MineTab, MODULE_MINE_MEMORY } from '../mineTabs';
import type { MemoryCourseEntity } from '../records/MemoryCourseEntity';
import { courseRowHeight, MemoryCourseCell } from './MemoryCourseCell';

interface MineCourseTabsProps {
  shown: ShownTabs<MineTab, MemoryCourseEntity>;
  /** The cards say how far the child has come in each tab. */
  hasProgress?: boolean;
  onChangeTab: (from: number, to: number) => void;
  onLoadMore: (code: string) => void;
  onPressReload: (code: string) => void;
  onRefresh: (code: string) => void;
  onPressItem: (course: MemoryCourseEntity) => void;
  /**
   * Reached from the button at the end of a card in the `GIVEUP` tab and from the paused card;
   * both hand over the whole record, not just its uid.
   */
  onPressDelete: (course: MemoryCourseEntity) => void;
  /**
   * Has an effect only with `hasProgress`, since the restore button appears on a cell that knows
   * it is in the paused tab.
   */
  onPressRestore?: (uid: Id) => void;
}

/** What the child learns, has learned or learns no more. */
export function MineCourseTabs(props: MineCourseTabsProps) {
  const { shown, hasProgress = false, onPressItem, onPressDelete, onPressRestore } = props;

  // Given to the cells of the `GIVEUP` tab alone. With `stopReview` the course counts as deleted
  // already, so a plain label takes the place of the button.
  const renderEnd = (course: MemoryCourseEntity): ReactNode =>
    course.stopReview ? (
      <Text noFit style={styles.deleted}>
        已删除
      </Text>
    ) : (
      <NButton isSmall isBordered text="删除课程" onPress={() => onPressDelete(course)} />
    );
  return (
    <PagedTabView
      shown={shown}
      averageTab
      onChangeTab={props.onChangeTab}
      onLoadMore={props.onLoadMore}
      onPressReload={props.onPressReload}
      onRefresh={props.onRefresh}
      renderPage={({ tab: { code }, list }) => (
        <LargeListView<MemoryCourseEntity>
          {...list}
          heightForIndexPath={() => courseRowHeight(code)}
          renderEmpty={() => <Empty text="这里还没有课程哦" />}
          renderIndexPath={({ rowData }) => (
            <MemoryCourseCell
              join
              showRightArrow
              data={rowData}
              code={hasProgress ? code : undefined}
              renderRightView={code === MODULE_MINE_MEMORY.GIVEUP.code ? renderEnd : undefined}
              onPressItem={onPressItem}
              onPressRestoreCourse={onPressRestore}
              onPressDeleteCourse={() => onPressDelete(rowData)}
            />
          )}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ deleted: { ...ViewProps.TEXT_NOTE, color: ViewProps.COLOR_WEAK_TEXT } });
