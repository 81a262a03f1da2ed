/*
 * One cell of a list: a status mark on a dotted line at the left, and a body at the right.
 * TaskCell tells the two kinds of entity apart by their class and picks Task for an activity, Day
 * for anything else. Day hands the handlers and the played track on to a row for each work, while
 * Task takes only onPressTodo. No state is held here, so what is drawn follows from the props
 * alone.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButton } from '@/widgets/basic/NButton';
import { Dotted } from '@/widgets/common/Dotted';
import type { PlayedTrack } from '../records/PlayedTrack';
import { TaskActivityEntity } from '../records/TaskActivityEntity';
import type { TaskEntity, TaskWork } from '../records/TaskEntity';
import { ListeningRow, ReadingRow } from './TaskWorkRow';

interface TaskCellProps {
  /**
   * TaskCell is memoized and compares this by reference: a change made inside the same object
   * doesn't redraw the cell, a new object does.
   */
  taskEntity: TaskEntity | TaskActivityEntity;
  /** A dotted line with a mark joins the cell to the others. */
  showDotted?: boolean;
  showHubIcon?: boolean;
  /**
   * Goes through Day to the rows, where each compares it with its own work. An activity makes no
   * use of it.
   */
  played?: PlayedTrack;
  onPressTodo?: (task: TaskActivityEntity) => void;
  onPressImage?: (work: TaskWork) => void;
  onPressCell?: (work: TaskWork, isBook: boolean) => void;
}

/** Joins what stands under each other in a list, with a mark for each. */
export const StatusColumn = ({ top = 0, children }: { top?: number; children: ReactNode }) => (
  <View style={styles.column}>
    <Dotted autoFlex horizontal={false} style={[styles.dots, { top }]} />
    {children}
  </View>
);

/**
 * A false entry in a style list is ignored and a later entry wins, so a finished state loses the
 * bold weight and the main colour.
 */
const stateStyle = (isFinished: boolean) => [styles.state, isFinished && styles.stateDone];

/**
 * The rest of the props goes to each row as it is, so a new row prop needs no change here beyond
 * its place in TaskCellProps.
 */
function Day({ task, ...handlers }: Omit<TaskCellProps, 'taskEntity'> & { task: TaskEntity }) {
  const { punchInfo, title, info, finished, works, isForListening } = task;
  // One choice for the whole day: its works are either all listening rows or all reading rows. The
  // day's own info is drawn only for listening.
  const Row = isForListening ? ListeningRow : ReadingRow;
  return (
    <>
      {punchInfo ? <Text style={stateStyle(finished)}>{punchInfo}</Text> : null}
      <View style={styles.card}>
        <Text numberOfLines={2} style={[styles.title, finished && styles.done]}>
          {title}
        </Text>
        {isForListening && info ? <Text style={[styles.info, finished && styles.done]}>{info}</Text> : null}
        {works.map((work, index) => (
          <Row key={index} work={work} isFinished={finished} {...handlers} />
        ))}
      </View>
    </>
  );
}

/**
 * The button needs both an unfinished task and a jump code; a task without a code shows just its
 * state. The handler gets the whole task, and without a handler a press does nothing.
 */
function Task({ task, onPressTodo }: { task: TaskActivityEntity; onPressTodo?: TaskCellProps['onPressTodo'] }) {
  const { name, coverUrl, isFinished, jump } = task;
  return (
    <>
      <View style={styles.stateLine}>
        <Text style={[stateStyle(isFinished), styles.light]}>{isFinished ? '已完成' : '未完成'}</Text>
        {!isFinished && jump?.code ? (
          <NButton isSmall isBordered text="去完成" onPress={() => onPressTodo?.(task)} />
        ) : null}
      </View>
      <View style={[styles.card, styles.task]}>
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(coverUrl)} style={styles.cover} />
        <Text numberOfLines={2} style={[styles.taskName, isFinished && styles.done]}>
          {name}
        </Text>
      </View>
    </>
  );
}

/** A day of a course with what there is to hear or read, or a task of an activity. */
export const TaskCell = memo(function TaskCell({ taskEntity: task, showDotted = true, ...props }: TaskCellProps) {
  // The class check also narrows the type, so the entity must be a real instance: a plain object
  // with the same fields would be drawn as a day.
  const isActivity = task instanceof TaskActivityEntity;
  // An activity's mark reads isMarkedFinished, whereas the text and the button in Task read
  // isFinished.
  const isDone = isActivity ? task.isMarkedFinished : task.finished;
  return (
    <View style={styles.cell}>
      {showDotted && (
        <StatusColumn>
          <ImageView source={G_IMAGE(isDone ? 'group_punch.png' : 'group_no_punch.png')} style={styles.mark} />
        </StatusColumn>
      )}
      <View style={styles.body}>
        {isActivity ? <Task task={task} onPressTodo={props.onPressTodo} /> : <Day task={task} {...props} />}
      </View>
    </View>
  );
});

/**
 * The mark is centred on the state line: its top margin of 17.5 and half its height of 15 give 25,
 * half the line height of 50.
 */
const styles = StyleSheet.create({
  cell: { flexDirection: 'row', backgroundColor: ViewProps.BG_COLOR_2 },
  column: { width: 50, alignItems: 'center' },
  dots: { position: 'absolute', bottom: 0, width: 1 },
  mark: { width: 15, height: 15, marginTop: 17.5 },
  body: { flex: 1, paddingRight: ViewProps.SPACE },
  state: { fontSize: 14, lineHeight: 50, fontWeight: 'bold', color: ViewProps.COLOR_MAIN },
  stateDone: { fontWeight: 'normal', color: ViewProps.COLOR_BODY_MINOR },
  light: { fontWeight: 'normal' },
  stateLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  card: { padding: ViewProps.SPACE, borderRadius: ViewProps.CORNER, backgroundColor: ViewProps.COLOR_BG },
  title: { fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  info: { marginTop: 6, fontSize: 12, lineHeight: 17, color: ViewProps.COLOR_BODY },
  done: { color: ViewProps.COLOR_SUBTITLE },
  task: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  cover: { width: 70, height: 70, borderRadius: ViewProps.CORNER_SMALL },
  taskName: { ...ViewProps.TEXT_BODY, flex: 1, color: ViewProps.COLOR_TITLE },
});
