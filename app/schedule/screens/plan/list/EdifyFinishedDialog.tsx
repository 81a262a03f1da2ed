/*
 * Asks what to do with a finished course and hands the choice back through callbacks.
 * showFinishedCourse opens the dialog over a page; the component itself only draws the buttons and
 * knows nothing of closing.
 */
import { StyleSheet, View } from 'react-native';
import type { BaseController } from '@/framework';
import { Text, ViewProps } from '@/framework';
import { NButton } from '@/widgets/basic/NButton';
import { DialogCard } from '@/widgets/dialogs/DialogCard';
import { DialogTitle } from '@/widgets/dialogs/DialogTitle';
import { openDialog } from '@/widgets/facade/overlays';

interface FinishedCourseOptions {
  /**
   * Without it the dialog has three buttons instead of four.
   */
  canReplace: boolean;
  onRestart: () => void;
  onReplace: () => void;
  onDetail: () => void;
  onEnd: () => void;
}

/** What shall follow a course of which the child has learned every lesson. Stays until the parent has chosen. */
export const EdifyFinishedDialog = (props: FinishedCourseOptions) => (
  <DialogCard>
    <DialogTitle title="温馨提示" />
    <Text style={styles.message}>当前课程已全部学习结束</Text>
    <View style={styles.buttons}>
      <NButton isBordered text="重新熏陶" onPress={props.onRestart} />
      {props.canReplace && <NButton isBordered text="替换内容" onPress={props.onReplace} />}
      <NButton isBordered text="查看详情" onPress={props.onDetail} />
      <NButton text="结束熏陶" onPress={props.onEnd} />
    </View>
  </DialogCard>
);

/**
 * Wraps the four callbacks in closing, with the caller's own as the after option, so that a choice
 * also takes the dialog away. A callback handed straight to the dialog would run and leave it
 * open.
 */
export const showFinishedCourse = (
  page: BaseController,
  { canReplace, onRestart, onReplace, onDetail, onEnd }: FinishedCourseOptions,
): void =>
  openDialog(page, (closing) => (
    <EdifyFinishedDialog
      canReplace={canReplace}
      onRestart={closing({ after: onRestart })}
      onReplace={closing({ after: onReplace })}
      onDetail={closing({ after: onDetail })}
      onEnd={closing({ after: onEnd })}
    />
  ));

const styles = StyleSheet.create({
  message: { ...ViewProps.TEXT_BODY, marginBottom: 20, textAlign: 'center' },
  buttons: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
});
