/*
 * Lists the tasks of one kind in sections, each drawn as a card from a title, its task rows and a
 * gap below. The controller sets the load state and may ask for a scroll to one place; taps on a
 * task and on reload go back to it as events. Heights are fixed and summed up in advance, so the
 * list can jump to a row that has not been drawn yet. That works only while the constants and the
 * styles agree.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Task } from '@/domain/coins/records/TaskEntity';
import { BasePageView, type Loaded, ViewProps } from '@/framework';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import { VLKSectionList } from '@/widgets/lists/VLKSectionList';
import type { TaskCategory } from '../../../records/TaskCategory';
import { TASK_ROW_HEIGHT, TaskRow } from '../../../widgets/TaskRow';

interface AllTaskEvents {
  onMissionItemPress: [task: Task];
  onReloadPress: [];
}

interface TaskSection {
  title: string;
  data: Task[];
}

/**
 * Counts tasks from 1 because the title takes 0: the third task of the first section is
 * sectionIndex 0, itemIndex 3.
 */
export interface TaskPlace {
  sectionIndex: number;
  /** 0 is the section's title. */
  itemIndex: number;
}

/**
 * Used by the styles as well as by the reckoning of offsets; a title or gap drawn at another
 * height would shift every row after it.
 */
const TITLE_HEIGHT = 46;
const FOOTER_HEIGHT = ViewProps.SPACE;

/** Every row has its place before it is drawn, so that the list can go to any of them. */
function placeRows(sections: readonly TaskSection[]): { offset: number; length: number; index: number }[] {
  // The list's index counts titles and gaps as well as tasks, so each section adds two entries to
  // its tasks. Sections with 2 and 1 tasks give 4 + 3 = 7 entries, and the second title is entry
  // 4, at 46 + 2 * TASK_ROW_HEIGHT + FOOTER_HEIGHT. An empty section would still take its title
  // and gap.
  const lengths = sections.flatMap(({ data }) => [TITLE_HEIGHT, ...data.map(() => TASK_ROW_HEIGHT), FOOTER_HEIGHT]);
  let offset = 0;
  return lengths.map((length, index) => {
    // Taken before the offset grows, so a row starts where the one before it ends.
    const place = { offset, length, index };
    offset += length;
    return place;
  });
}

/** All tasks of a kind, each category on a card. */
export class MissionScoreAllTaskView extends BasePageView<
  { title: string },
  AllTaskEvents,
  { tasks: Loaded<TaskCategory[]> }
> {
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title);
  override hasIPhoneXBottom = true;
  override state: { tasks: Loaded<TaskCategory[]> } = { tasks: { status: 'loading' } };

  private readonly list = createRef<VLKSectionList<Task, TaskSection>>();

  refreshSectionDataSource(tasks: Loaded<TaskCategory[]>): void {
    this.setState({ tasks });
  }

  scrollToLocation(place: TaskPlace & { animated?: boolean; viewOffset?: number }): void {
    // Does nothing while the list isn't mounted; the request is not kept for later.
    this.list.current?.scrollToLocation(place);
  }

  /**
   * The card is made of separate pieces: the title brings the round corners at the top, and only
   * the last task of its own section those at the bottom.
   */
  private readonly renderTask = ({ item, index, section }: { item: Task; index: number; section: TaskSection }) => (
    <View style={[styles.card, index === section.data.length - 1 && styles.cardEnd]}>
      <TaskRow task={item} onPress={() => this.emit('onMissionItemPress', item)} />
    </View>
  );

  override renderChildren(): ReactNode {
    const { value = [], status } = this.state.tasks;
    const sections = value.map(({ categoryName, tasks }): TaskSection => ({ title: categoryName, data: tasks }));
    // Reckoned from the same sections that are passed to the list in this render, so both change
    // together. An index beyond the end gets an empty place instead of undefined.
    const places = placeRows(sections);
    return (
      <Page isFixed status={status} onReloadPress={() => this.emit('onReloadPress')}>
        <VLKSectionList<Task, TaskSection>
          ref={this.list}
          sections={sections}
          contentContainerStyle={styles.content}
          getItemLayout={(_sections, index) => places[index] ?? { offset: 0, length: 0, index }}
          renderSectionHeader={({ section: { title } }) => (
            <View style={[styles.card, styles.cardTop]}>
              <GroupHeader title={title} style={styles.title} />
            </View>
          )}
          renderItem={this.renderTask}
          renderSectionFooter={() => <View style={styles.gap} />}
          isShowEmptyComponent
          renderEmptyComponent={() => <Empty />}
        />
      </Page>
    );
  }
}

/**
 * The title's and the gap's heights come from the constants above, on which the offsets rest.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: ViewProps.SPACE, paddingBottom: 20 },
  card: { marginHorizontal: ViewProps.SPACE, backgroundColor: ViewProps.BG_COLOR_2, overflow: 'hidden' },
  cardTop: {
    height: TITLE_HEIGHT,
    justifyContent: 'flex-end',
    borderTopLeftRadius: ViewProps.CORNER,
    borderTopRightRadius: ViewProps.CORNER,
  },
  cardEnd: { borderBottomLeftRadius: ViewProps.CORNER, borderBottomRightRadius: ViewProps.CORNER },
  title: { paddingHorizontal: ViewProps.SPACE },
  gap: { height: FOOTER_HEIGHT },
});
