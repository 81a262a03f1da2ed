/*
 * Draws a text field for each group of the code and reports the joined text after every change.
 * The functions of codeBoxes decide what the texts become and which field comes next; the
 * component keeps their result and moves the focus. `code` counts for the first render only.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import { TextField, type TextFieldHandle } from '@/widgets/basic/TextField';
import { type CodeBoxes, changeBox, fillBoxes } from './codeBoxes';

interface CouponCodeInputProps {
  /** A code to begin with. */
  code?: string;
  onChangeText: (code: string) => void;
}

/** An activation code in groups, as it is printed. A pasted one fills all of them. */
export function CouponCodeInput({ code = '', onChangeText }: CouponCodeInputProps) {
  const [boxes, setBoxes] = useState<CodeBoxes>(() => fillBoxes(code));
  const inputs = useRef<(TextFieldHandle | null)[]>([]);
  // Two changes may come before the next render, when `boxes` is still the old state. Each change
  // therefore builds on this ref.
  const latest = useRef(boxes);

  const change = (box: number, text: string): void => {
    const changed = changeBox(latest.current, box, text);
    latest.current = changed;
    setBoxes(changed);
    // There is no next box once all are full, and the focus is then left alone.
    if (changed.focus !== undefined) inputs.current[changed.focus]?.focus();
    onChangeText(changed.texts.join(''));
  };

  return (
    <View style={styles.boxes}>
      {boxes.texts.map((text, box) => (
        <TextField
          key={box}
          isVerbatim
          ref={(input) => {
            // React passes null when a field goes away, hence the guarded call in `change`.
            inputs.current[box] = input;
          }}
          accessibilityLabel={`激活码第${box + 1}组`}
          autoFocus={box === 0 && !code}
          style={styles.box}
          value={text}
          onChangeText={(changed) => change(box, changed)}
        />
      ))}
    </View>
  );
}

/**
 * Four boxes share the window's width less 60: at a width of 360 each gets 75.
 */
const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', justifyContent: 'space-between', margin: ViewProps.SPACE },
  box: {
    width: (G_WIN_WIDTH - 60) / 4,
    height: 50,
    borderWidth: 1,
    borderColor: ViewProps.COLOR_SPLIT,
    borderRadius: ViewProps.CORNER_SMALL,
    fontSize: 17,
    textAlign: 'center',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
});
