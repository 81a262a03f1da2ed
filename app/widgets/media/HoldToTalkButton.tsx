import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { TouchableView } from './TouchableView';

interface HoldToTalkButtonProps {
  /** Whether a recording may begin; one that has begun goes on. */
  canRecord: boolean;
  onStart: () => void;
  /** The finger has gone so far up that a release cancels, or has come back. */
  onCancelChange?: (willCancel: boolean) => void;
  onEnd: (isCancelled: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** In points. */
const CANCEL_DISTANCE = 120;

/** Records while the finger rests on it; a `VoiceRecorder` does the recording. */
export function HoldToTalkButton({ canRecord, onStart, onCancelChange, onEnd, style }: HoldToTalkButtonProps) {
  const [isHeld, setIsHeld] = useState(false);
  const [touches, setTouches] = useState(0);
  const isRecording = useRef(false);
  const willCancel = useRef(false);

  // A recording that has ended by itself leaves the button as if nobody had touched it.
  useEffect(() => {
    if (!canRecord || !isRecording.current) return;
    isRecording.current = false;
    setIsHeld(false);
    setTouches((count) => count + 1);
  }, [canRecord]);

  const start = (): void => {
    if (!canRecord) return;
    isRecording.current = true;
    willCancel.current = false;
    setIsHeld(true);
    onStart();
  };
  const move = (isOut: boolean): void => {
    if (!isRecording.current || isOut === willCancel.current) return;
    willCancel.current = isOut;
    onCancelChange?.(isOut);
  };
  const end = (isOut: boolean): void => {
    if (!isRecording.current) return;
    isRecording.current = false;
    setIsHeld(false);
    onEnd(isOut);
  };

  const title = isHeld ? '松开结束' : '按住说话';
  return (
    <TouchableView
      key={touches}
      accessibilityLabel={title}
      accessibilityHint="双击开始录音，再次双击结束"
      limitY={CANCEL_DISTANCE}
      onPressLong={start}
      onMove={move}
      onPressOut={end}
      style={[styles.button, isHeld && styles.held, style]}
    >
      <Text noFit style={styles.title}>
        {title}
      </Text>
    </TouchableView>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  held: { opacity: 0.7 },
  title: { ...ViewProps.TEXT_TITLE, fontWeight: '600' },
});
