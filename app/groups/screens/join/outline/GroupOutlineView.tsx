/*
 * Draws an outline as a list whose rows depend on the kind of group: an activity gets plain title
 * rows, other groups get rows with an info line and a trial or lock mark. The controller pushes
 * rows in through refreshTasks, and the list draws them from this.list. A press on a day row
 * leaves as onCellPress, and the listener decides what follows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { Row } from '@/widgets/basic/Row';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { TaskEntity } from '../../../records/TaskEntity';

interface OutlineEvents {
  onCellPress: [task: TaskEntity];
}

/** Whether a day can be listened to before the child joins. */
const Mark = ({ isOpen }: { isOpen: boolean }) =>
  isOpen ? (
    <View style={styles.open}>
      <ImageView source={G_IMAGE('icon_group_play_1.png')} style={styles.play} />
      <Text noFit style={styles.try}>
        试听
      </Text>
    </View>
  ) : (
    <ImageView source={G_IMAGE('group_mode_lock_2.png')} style={styles.lock} />
  );

/**
 * The whole row is one button and stays pressable under a lock: isListeningTest picks only the
 * mark, so listeners get locked days too.
 */
const Day = ({ task, onPress }: { task: TaskEntity; onPress: () => void }) => (
  <Button accessibilityLabel={task.title} style={styles.day} onPress={onPress}>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={ViewProps.TEXT_TITLE}>
        {task.title}
      </Text>
      <View style={styles.info}>
        <ImageView source={G_IMAGE('icon_tarck_time.png')} style={styles.clock} />
        <Text style={ViewProps.TEXT_NOTE}>{task.info}</Text>
      </View>
    </View>
    <Mark isOpen={task.isListeningTest} />
  </Button>
);

export class GroupOutlineView extends ListPageView<TaskEntity, { isActivity: boolean }, OutlineEvents> {
  /**
   * Worked out once, when the instance is built, so isActivity has to be in the args by then.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.isActivity ? '活动大纲' : '课程大纲');

  refreshTasks(tasks: PagedRows<TaskEntity>): void {
    this.reloadData(tasks);
  }

  override renderChildren(): ReactNode {
    // Activity rows get no onPress, so onCellPress comes from day rows only.
    const { isActivity } = this.props.args;
    return (
      <Page isFixed style={{ backgroundColor: ViewProps.BG_COLOR_2 }}>
        <PListView
          {...this.list}
          renderItem={({ item }) =>
            isActivity ? <Row title={item.title} /> : <Day task={item} onPress={() => this.emit('onCellPress', item)} />
          }
        />
      </Page>
    );
  }
}

/**
 * In a day row, texts takes the free width, which keeps the mark at the right edge however short
 * the title is.
 */
const styles = StyleSheet.create({
  day: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 15 },
  texts: { flex: 1, gap: 4 },
  info: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  clock: { width: 13, height: 13 },
  open: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  play: { width: 14, height: 14 },
  try: { fontSize: 13, color: ViewProps.COLOR_MAIN },
  lock: { width: 18, height: 18 },
});
