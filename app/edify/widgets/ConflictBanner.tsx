/*
 * Draws a strip with a failure mark and a text that may wrap, and supplies the two wordings for
 * clashing times.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { FailureMark } from './FailureMark';

/** Over the page while some of its times are taken. */
export const ConflictBanner = ({ text }: { text: string }) => (
  <View style={styles.banner}>
    <FailureMark />
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * Merely suggests moving the courses.
 */
export const TIMES_TAKEN = '该课程与学习日程表有时间冲突，可以调整下列课程进行避免';
/**
 * Goes further than the text above: it warns that going on without a change overwrites the running
 * courses for good.
 */
export const COURSES_TAKEN =
  '该课程与正在进行中的其他熏陶课程有时间冲突，可以调整下列课程进行避免。如若不调整，将会覆盖正在进行中的熏陶课程，且无法复原；';

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 50,
    paddingHorizontal: ViewProps.SPACE,
    paddingVertical: 8,
    backgroundColor: ViewProps.COLOR_EDIFY_WARNING,
  },
  text: { ...ViewProps.TEXT_SMALL, flex: 1, color: ViewProps.COLOR_TITLE },
});
