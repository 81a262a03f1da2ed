/*
 * Switches one bar between a hold-to-talk button and a text field, with a phrase panel that can
 * open below either row. The draft lives in state here and is mirrored to the parent on every
 * change, so it outlasts the field, which is unmounted in voice mode. Typed texts and phrases both
 * leave through `onSubmitText`, but only phrases are held to a pause. Mode, panel and focus are
 * set together in the two toggles, because focusing the field closes the panel.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { HomeLineRoom } from '@/framework/screen/KeyboardArea';
import type { ChatPhrase } from '@/framework/storage/ChatPharsesStorageModel';
import { uptime } from '@/framework/utils/uptime';
import { TextInputView } from '@/widgets/common/TextInputView';
import { HoldToTalkButton } from '@/widgets/media/HoldToTalkButton';
import { ChatIconButton } from './ChatIconButton';
import { ChatPhrasePanel } from './ChatPhrasePanel';

/** A text for the device. Without `canSend` it came too soon after the one before. */
export interface SubmittedText {
  canSend: boolean;
  /**
   * Left out when `canSend` is false. It can also be undefined with `canSend` true, because
   * `submit` passes on whatever the field hands it.
   */
  text?: string;
}

interface ChatInputBarProps {
  /**
   * This and the three recording callbacks are not read here: they reach `HoldToTalkButton`
   * through the `...talk` rest, as would any new prop that the bar does not take out by name.
   */
  canRecord: boolean;
  phrases: readonly ChatPhrase[];
  onStart: () => void;
  onCancelChange: (willCancel: boolean) => void;
  onEnd: (isCancelled: boolean) => void;
  /** What stands in the field. */
  onChangeText: (text: string) => void;
  onSubmitText: (text: SubmittedText) => void;
  /** The bar is lower or higher now, and may have a keyboard under it. */
  onChangeMode: () => void;
}

const LONGEST_TEXT = 60;
/** The counter comes when so many characters are left. */
const FEW_LEFT = 10;
const PHRASE_PAUSE_MS = 1500;

/** Where the parent speaks, writes, or picks a phrase. */
export function ChatInputBar({ phrases, onChangeText, onSubmitText, onChangeMode, ...talk }: ChatInputBarProps) {
  const [mode, setMode] = useState<'voice' | 'text'>('voice');
  const [isPanelOpen, setIsPanelOpen] = useState(false);
  const [doesFocus, setDoesFocus] = useState(false);
  const [text, setText] = useState('');
  const input = useRef<TextInputView>(null);
  // Minus infinity makes the first difference infinite, so the first phrase passes however small
  // `uptime()` is.
  const lastPhrase = useRef(Number.NEGATIVE_INFINITY);

  // With 49 characters 11 are left and the counter stays hidden; with 50 it appears and shows 10.
  const left = LONGEST_TEXT - text.length;
  const toggleMode = (): void => {
    // Takes effect when the switch mounts the field, through `autoFocus`.
    setDoesFocus(true);
    setIsPanelOpen(false);
    setMode(mode === 'voice' ? 'text' : 'voice');
    onChangeMode();
  };
  const togglePanel = (): void => {
    // The field must mount without focus here: its `onFocus` would close the panel that this tap
    // opens.
    setDoesFocus(false);
    // Closing the panel leaves the bar in text mode, even if it was opened from voice.
    setMode('text');
    setIsPanelOpen(!isPanelOpen);
    onChangeMode();
  };
  const write = (written: string): void => {
    setText(written);
    onChangeText(written);
  };
  const submit = (written?: string): void => {
    onSubmitText({ canSend: true, text: written });
    write('');
    // The field gets the draft only as `defaultValue`, so it is emptied through its ref besides
    // the state.
    input.current?.clear();
  };
  // A refused tap does not renew the time: after a phrase at 0 ms, one at 1000 is refused and one
  // at 1500 goes out. The draft in the field stays untouched.
  const sendPhrase = (phrase: ChatPhrase): void => {
    if (uptime() - lastPhrase.current < PHRASE_PAUSE_MS) return onSubmitText({ canSend: false });
    lastPhrase.current = uptime();
    setIsPanelOpen(false);
    onSubmitText({ canSend: true, text: phrase.text });
  };

  return (
    <View style={styles.panel}>
      <View style={styles.bar}>
        {mode === 'voice' ? (
          <ChatIconButton name="改用文字" picture="icon_change_input_type_1_1.png" onPress={toggleMode} />
        ) : (
          <ChatIconButton name="改用语音" picture="icon_change_input_type_1_2.png" onPress={toggleMode} />
        )}
        {mode === 'voice' ? (
          <HoldToTalkButton {...talk} style={styles.input} />
        ) : (
          <TextInputView
            ref={input}
            accessibilityLabel="要发给宝宝的话"
            multiline
            autoFocus={doesFocus}
            defaultValue={text}
            maxLength={LONGEST_TEXT}
            placeholder="你想要对宝宝说点什么"
            placeholderTextColor={ViewProps.COLOR_SUBTITLE}
            returnKeyType="send"
            returnKeyLabel="发送"
            enablesReturnKeyAutomatically
            blurOnSubmit
            changeText={write}
            onFocus={() => setIsPanelOpen(false)}
            onSubmitEnd={submit}
            style={[styles.input, styles.field]}
          />
        )}
        <View style={styles.end}>
          {mode === 'text' && left <= FEW_LEFT && (
            <Text noFit accessibilityLabel={`还可以写${left}个字`} style={styles.count}>
              {left}
            </Text>
          )}
          <ChatIconButton name="常用语" picture="icon_moment_comment.png" onPress={togglePanel} />
        </View>
      </View>
      {isPanelOpen && <ChatPhrasePanel phrases={phrases} onPress={sendPhrase} />}
      <HomeLineRoom />
    </View>
  );
}

/**
 * The field's heights come from its lines: 22 plus twice 12 of padding gives 46 for one line, and
 * three lines give 90, the most it grows to.
 */
const styles = StyleSheet.create({
  panel: {
    borderTopLeftRadius: ViewProps.CORNER,
    borderTopRightRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 -3px 6px #4D63801A',
  },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 66, padding: 10 },
  input: { flex: 1 },
  field: {
    minHeight: 46,
    maxHeight: 90,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 23,
    fontSize: 15,
    lineHeight: 22,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  end: { alignItems: 'center', gap: 2 },
  count: { ...ViewProps.TEXT_SMALL, color: ViewProps.COLOR_WARNING },
});
