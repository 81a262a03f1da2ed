/*
 * Renders a conversation as a paged list of rows. Time labels are worked out over the dialogs
 * while they are still oldest first, and only then is the order turned for display. Which texts
 * are unfolded is state of this component, while what is playing is asked of the `sound` that
 * comes from outside. Each row hands its dialog back on a tap, and the two toggles decide from the
 * present state what it does.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { PListView, type PListViewProps } from '@/widgets/lists/PListView';
import type { AIRoleDialog } from '../../records/AIRoleDialog';
import { labelTimes } from '../messageTimes';
import type { AIChatBubbleProps } from './AIChatBubble';
import { AIChatRow } from './AIChatRow';
import { voiceOf } from './voiceOf';

interface TimedDialog {
  dialog: AIRoleDialog;
  time: string | null;
}

type Paging = Omit<PListViewProps<TimedDialog>, 'data' | 'paged' | 'renderItem' | 'inverted'>;

interface AIChatListProps extends Paging, Pick<AIChatBubbleProps, 'onShowImage' | 'onAddEdify' | 'onDeclineEdify'> {
  /** The oldest first. */
  dialogs: AIRoleDialog[];
  /** Where one talks, the list begins at its lower end. */
  newestFirst?: boolean;
  sound: PageSound;
}

/** What was talked about with an AI role. Long texts of voices are folded to a line. */
export function AIChatList(props: AIChatListProps) {
  const { dialogs, newestFirst = false, sound, onShowImage, onAddEdify, onDeclineEdify, ...paging } = props;
  // Holds the dialog objects themselves, so a dialog replaced by an equal copy is folded again.
  const [unfolded, setUnfolded] = useState<ReadonlySet<AIRoleDialog>>(new Set());
  const times = labelTimes(dialogs);
  const timed = dialogs.map((dialog, index) => ({ dialog, time: times[index] ?? null }));

  // A new set is made each time, because React skips the render when it gets the same object back.
  const toggleFold = (dialog: AIRoleDialog): void =>
    setUnfolded(unfolded.has(dialog) ? unfolded.difference(new Set([dialog])) : new Set([...unfolded, dialog]));
  const toggleVoice = (dialog: AIRoleDialog): void => {
    // A voice that is still loading counts as playing, so a second tap calls it off instead of
    // starting it again.
    const isPlaying = ['loading', 'playing'].includes(sound.statusOf(voiceOf(dialog)));
    if (isPlaying) sound.stop();
    else sound.play(dialog.speechUrl, voiceOf(dialog));
  };

  // `paging` is spread first, so the props set after it win. An inverted list puts its first entry
  // at the bottom, so dialogs a, b, c are passed as c, b, a. `reverse` changes the array in place,
  // which is harmless to `dialogs` as `timed` is built anew in each render.
  return (
    <PListView
      {...paging}
      inverted={newestFirst}
      data={newestFirst ? timed.reverse() : timed}
      contentContainerStyle={newestFirst ? styles.talk : styles.dialogs}
      renderItem={({ item: { dialog, time } }) => (
        <AIChatRow
          dialog={dialog}
          time={time}
          sound={sound}
          item={voiceOf(dialog)}
          isUnfolded={unfolded.has(dialog)}
          onToggleFold={toggleFold}
          onPressVoice={toggleVoice}
          onShowImage={onShowImage}
          onAddEdify={onAddEdify}
          onDeclineEdify={onDeclineEdify}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  dialogs: { paddingBottom: ViewProps.SPACE },
  // Upside down.
  talk: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: ViewProps.SPACE },
});
