import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TaskEntity } from '@/domain/coins/records/TaskEntity';
import { Text } from '@/framework';
import { StayAwake } from '@/framework/screen/StayAwake';
import { uptime } from '@/framework/utils/uptime';
import { NButton } from '@/widgets/basic/NButton';
import type { ReadingTask } from '../../../records/ReadingTask';

interface PublicizeBottomButtonProps {
  task: ReadingTask;
  /** Gets the time that was read, in seconds. */
  onPress: (seconds: number) => void;
}

/** A page stands a moment after it has loaded. */
const ARTICLE_STANDS_AFTER_MS = 200;

/** When the reader began, and whether it was long enough. Another page behind a link of the article still counts. */
function useReadingTime(secondsToRead: number): { start: number | undefined; isRead: boolean } {
  const [start, setStart] = useState<number>();
  const [isRead, setIsRead] = useState(false);
  useEffect(() => {
    const timers = [
      setTimeout(() => setStart(uptime()), ARTICLE_STANDS_AFTER_MS),
      setTimeout(() => setIsRead(true), ARTICLE_STANDS_AFTER_MS + secondsToRead * 1000),
    ];
    return () => timers.forEach(clearTimeout);
  }, [secondsToRead]);
  return { start, isRead };
}

/** Stands under the article once it is there: the task can be finished when it was read for long enough. */
export function PublicizeBottomButton({ task, onPress }: PublicizeBottomButtonProps) {
  const { status, publicizedId, publicizeDuration } = task;
  const { start, isRead } = useReadingTime(publicizeDuration ?? 0);
  if (status === TaskEntity.TASK_STASTUS_LOCKED || start === undefined) return null;
  if (status === TaskEntity.TASK_STASTUS_FINISHED) {
    return <NButton disabled text="任务已完成" style={styles.button} />;
  }
  const isForReward = Boolean(Number(publicizedId));
  if (!isRead) {
    return (
      <View style={styles.hint}>
        <StayAwake />
        <Text noFit style={styles.hintText}>
          {isForReward ? '阅读完成后才可领取奖励哦' : '阅读完成后才可以执行任务哦'}
        </Text>
      </View>
    );
  }
  return (
    <NButton
      text={isForReward ? '立即领取' : '去完成任务'}
      style={styles.button}
      onPress={() => onPress((uptime() - start) / 1000)}
    />
  );
}

const place = { height: 46, marginVertical: 20, marginHorizontal: 15, borderRadius: 23 };

const styles = StyleSheet.create({
  button: place,
  hint: { ...place, alignItems: 'center', justifyContent: 'center', backgroundColor: '#4D4D4DCC' },
  hintText: { fontSize: 15, color: '#fff' },
});
