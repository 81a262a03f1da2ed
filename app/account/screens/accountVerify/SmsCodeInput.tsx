/*
 * Draws six boxes over one text field and hands the code on as soon as it is complete. The field
 * holds the whole text in state; the boxes are only a picture of it, and a blinking caret stands
 * in the first empty one. Each change goes through one handler, which stores the text and, at full
 * length, closes the keyboard and calls the parent.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { CodeField } from '@/widgets/basic/CodeField';

interface SmsCodeInputProps {
  /** Called whenever the last box has been filled. */
  completeCode: (code: string) => void;
}

/**
 * Sets the number of boxes, the longest text the field takes and the length at which the code is
 * complete, so these three can't drift apart.
 */
const codeNum = 6;
const BLINK_MS = 500;

function useBlinking(): boolean {
  const [caretShow, setCaretShow] = useState(true);
  useEffect(() => {
    // The effect runs only once, so the new value is made from the current one; a captured
    // caretShow would stay true for good.
    const timer = setInterval(() => setCaretShow((isShown) => !isShown), BLINK_MS);
    return () => clearInterval(timer);
  }, []);
  return caretShow;
}

/** One box for each character of a code. */
export function SmsCodeInput({ completeCode }: SmsCodeInputProps) {
  const [codeText, setCodeText] = useState('');
  const caretShow = useBlinking();
  // Padded with empty strings to keep all boxes: "12" gives "1", "2" and four empty ones, with the
  // caret in the box at index 2. A full code has no box left for the caret.
  const codeArray = Array.from({ length: codeNum }, (_, index) => codeText[index] ?? '');

  function handleChange(text: string): void {
    setCodeText(text);
    // Deleting a character and typing it again completes the code a second time, so the parent has
    // to expect repeated calls.
    if (text.length < codeNum) return;
    // What is asked next lies over the boxes: nobody should go on typing below it.
    Keyboard.dismiss();
    completeCode(text);
  }

  return (
    <CodeField
      accessibilityLabel="验证码"
      keyboardType="number-pad"
      maxLength={codeNum}
      returnKeyType="search"
      autoComplete="sms-otp"
      textContentType="oneTimeCode"
      value={codeText}
      style={styles.frame}
      onChangeText={handleChange}
    >
      {codeArray.map((character, index) => (
        <View key={index} style={[styles.box, index > 0 && styles.separated]}>
          {index === codeText.length ? (
            <View style={[styles.caret, !caretShow && styles.hidden]} />
          ) : (
            <Text noFit style={styles.character}>
              {character}
            </Text>
          )}
        </View>
      ))}
    </CodeField>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    height: 56,
    marginTop: 36,
    marginHorizontal: ViewProps.SPACE,
    borderWidth: 1,
    borderRadius: ViewProps.CORNER,
    borderColor: ViewProps.COLOR_RECHARGE_BORDER,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  box: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  separated: { borderLeftWidth: BORDER_SIZE_1, borderLeftColor: ViewProps.COLOR_RECHARGE_BORDER },
  character: { fontSize: 22, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  caret: { width: 2, height: 24, borderRadius: 1, backgroundColor: ViewProps.COLOR_BRAND },
  hidden: { opacity: 0 },
});
