/*
 * Draws a task as one button: picture, name, either a progress bar or a description, and a badge
 * on the right. The badge only looks like a button, as the tap belongs to the whole row. That is
 * why it is hidden from screen readers, and its text is part of the row's label instead. A
 * finished task shows the badge disabled and without its icon.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { type Task, TaskEntity } from '@/domain/coins/records/TaskEntity';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { NButtonFace } from '@/widgets/basic/NButton';
import { ProgressBar } from '@/widgets/basic/ProgressBar';

interface TaskRowProps {
  task: Task;
  /** How often it was done today, in place of what it is about. */
  showsProgress?: boolean;
  /** For what points at the coins. */
  badgeRef?: Ref<ViewInstance>;
  /**
   * Is called for finished tasks too, since only the badge is disabled and not the row.
   */
  onPress: () => void;
}

/**
 * A fixed height and not a minimum, so rows can be reckoned with: three of them take 210.
 */
export const TASK_ROW_HEIGHT = 70;

/** One task of a card of tasks, with the coins that it brings. */
export function TaskRow({ task, showsProgress = false, badgeRef, onPress }: TaskRowProps): ReactNode {
  const entity = new TaskEntity(task);
  // With 2 of 5 done and `showsProgress` set, the label says 2/5, the bar gets 0.4 and the text
  // beside it reads (2/5). The total is a divisor there, so it has to be above 0.
  const [done, total] = [entity.getFinishedCount(), entity.getTotalCount()];
  // Taken from the task's status; the two counts aren't compared here.
  const isFinished = entity.getStatus() === TaskEntity.TASK_STASTUS_FINISHED;
  const info = showsProgress ? `${done}/${total}` : entity.getInfo();
  return (
    <Button
      accessibilityLabel={[entity.getName(), info, entity.getButtonText()].join('，')}
      pressInOpacity={1}
      style={styles.row}
      onPress={onPress}
    >
      <View style={styles.content}>
        <ImageView needPlaceholder resizeMode="cover" source={entity.getCover()} style={styles.cover} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {entity.getName()}
          </Text>
          {showsProgress ? (
            <View style={styles.progress}>
              <ProgressBar progress={done / total} style={styles.bar} />
              <Text noFit style={ViewProps.TEXT_NOTE}>
                (<Text style={styles.done}>{done}</Text>/{total})
              </Text>
            </View>
          ) : (
            <Text numberOfLines={1} style={ViewProps.TEXT_NOTE}>
              {info}
            </Text>
          )}
        </View>
        <View ref={badgeRef} aria-hidden importantForAccessibility="no-hide-descendants" style={styles.badge}>
          <NButtonFace
            text={entity.getButtonText()}
            disabled={isFinished}
            leftImage={!isFinished && <ImageView source={entity.getIconImage()} style={styles.icon} />}
            style={styles.badge}
            textStyle={styles.badgeText}
          />
        </View>
      </View>
    </Button>
  );
}

/**
 * `badge` is set on both the outer View and the face within it, so what `badgeRef` points at is as
 * large as what is drawn. It is 72 wide, or more where G_PD_WIDTH(72) gives more.
 */
const styles = StyleSheet.create({
  row: {
    height: TASK_ROW_HEIGHT,
    justifyContent: 'center',
  },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: ViewProps.SPACE },
  cover: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  texts: { flex: 1, gap: 2 },
  name: { ...ViewProps.TEXT_TITLE, fontSize: 15 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bar: { flex: 1, maxWidth: 110 },
  done: { color: ViewProps.COLOR_MAIN },
  badge: { width: Math.max(72, G_PD_WIDTH(72)), height: 28 },
  badgeText: { fontSize: 12 },
  icon: { width: 18, height: 18, marginRight: 2 },
});
