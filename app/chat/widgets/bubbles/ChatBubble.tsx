/*
 * Draws the bubble of a text or a voice and reports presses together with the message. Whether
 * `code` is given decides the side: colours, the flat corner and the ripple's place all follow
 * from it. The width of a voice and its spoken label come from the same rounded seconds. On a long
 * press the bubble is measured first, so that a menu can be placed by its frame.
 */
import { useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, useHWContext, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Button } from '@/widgets/basic/Button';
import type { ChatRecord } from '../../records/ChatRecord';
import { VoiceRipple } from '../VoiceRipple';
import { voiceLength, voiceSeconds } from '../voiceLength';
import type { BubbleFrame } from './BubbleMenu';

/** How the bubble looks: own ones in the app's colour, those that weren't sent grey, and empty while one speaks. */
export const BUBBLE = { SEND_SUCCESS: 1, SEND_FAILED: 2, SEND_CREATE: 3 } as const;
/**
 * None of the codes is 0, and the checks below depend on it: with a 0, `code &&` would treat an
 * own message as a received one.
 */
export type BubbleCode = (typeof BUBBLE)[keyof typeof BUBBLE];

export interface BubbleEvents {
  onPress: (message: ChatRecord) => void;
  /**
   * The frame is taken at the time of the press, in window coordinates, so it holds for the scroll
   * position of that moment.
   */
  onLongPress: (message: ChatRecord, frame: BubbleFrame) => void;
}

interface ChatBubbleProps extends BubbleEvents {
  message: ChatRecord;
  sound: PageSound;
  /** Without one the message is the device's. */
  code?: BubbleCode;
}

/** The rest of the row: the avatar, and the distances. */
const BESIDE_VOICE = 66;
/**
 * Taken off the window's width to get the widest that a text may be.
 */
const BESIDE_TEXT = 116;

/** The longer, the wider, from a quarter of the row on. */
function voiceWidth(seconds: number, window: number): number {
  // With a window of 366 the row is 300: 2 seconds give 75, 10 give 0.32 * 300 = 96, 55 give
  // 190.5, and anything longer 210.
  const row = window - BESIDE_VOICE;
  // A voice of unknown length counts as 2 seconds, so it gets this narrowest width too.
  if (seconds <= 2) return 0.25 * row;
  return seconds <= 55 ? (0.25 + 0.007 * seconds) * row : 0.7 * row;
}

function VoiceContent({ message, sound, code }: ChatBubbleProps) {
  // Only the content is left out; the ground and the width are set by `ChatBubble` and stay.
  if (code === BUBBLE.SEND_CREATE) return null;
  const ripple = (
    <VoiceRipple side={code ? 'right' : 'left'} sound={sound} item={String(message.uid)} tintColor={code && '#fff'} />
  );
  // The ripple stands on the avatar's side: before the length in a received voice, after it in an
  // own one.
  return (
    <View style={[styles.voice, code && styles.ownVoice]}>
      {!code && ripple}
      <Text noFit style={[styles.text, code && styles.ownText]}>
        {voiceLength(message.duration)}
      </Text>
      {code && ripple}
    </View>
  );
}

/** What was said or written, on its ground. */
export function ChatBubble(props: ChatBubbleProps) {
  const { message, code, onPress, onLongPress } = props;
  const { width: window } = useHWContext();
  const button = useRef<Button>(null);
  // Any other type is drawn as a voice.
  const isText = message.mapType === 'text';
  const seconds = voiceSeconds(message.duration);
  // A text grows with its words up to a limit, while a voice is given its width outright.
  const size: ViewStyle = isText ? { maxWidth: window - BESIDE_TEXT } : { width: voiceWidth(seconds, window) };
  // Counts only if there is a `code`; a message still being created has the same ground as a sent
  // one.
  const ground = code === BUBBLE.SEND_FAILED ? styles.failed : styles.own;
  return (
    <Button
      ref={button}
      accessibilityLabel={isText ? message.text : `${code ? '我' : '宝贝'}的语音，${seconds}秒`}
      accessibilityHint={isText ? undefined : '播放或停止'}
      pressInOpacity={isText ? 1 : undefined}
      style={[styles.bubble, size, code ? ground : styles.received]}
      onPress={() => onPress(message)}
      onLongPress={() =>
        button.current?.measureInWindow((x, y, width, height) => onLongPress(message, { x, y, width, height }))
      }
    >
      {isText ? <Text style={[styles.text, code && styles.ownText]}>{message.text}</Text> : <VoiceContent {...props} />}
    </Button>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexShrink: 1,
    minWidth: 50,
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 9,
    borderRadius: ViewProps.CORNER,
  },
  own: { borderTopRightRadius: 0, backgroundColor: ViewProps.COLOR_MAIN },
  failed: { borderTopRightRadius: 0, backgroundColor: '#DDDDDD' },
  received: { borderTopLeftRadius: 0, backgroundColor: ViewProps.BG_COLOR_2 },
  voice: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  ownVoice: { justifyContent: 'flex-end' },
  text: { fontSize: 15, lineHeight: 22, color: ViewProps.COLOR_TITLE },
  ownText: { color: '#fff' },
});
