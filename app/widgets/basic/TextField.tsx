import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  Keyboard,
  Platform,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { LARGEST_FONT_SCALE } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { callSafely } from '@/framework/utils/listeners';
import { removeSpace, removeUnseen } from '@/framework/utils/texts';
import { fitText, isBeingComposed } from './textLimit';

export interface TextFieldHandle {
  focus(): void;
  blur(): void;
  /** What the screen itself holds, it clears itself. */
  clear(): void;
}

export interface TextFieldProps extends Omit<TextInputProps, 'ref'> {
  ref?: Ref<TextFieldHandle>;
  /** A code or a password: the keyboard neither corrects it nor puts typographic signs into it. */
  isVerbatim?: boolean;
}

const VERBATIM: TextInputProps = {
  autoCapitalize: 'none',
  spellCheck: false,
  keyboardType: Platform.OS === 'android' ? 'email-address' : 'ascii-capable',
};

/** In browsers a press on the field would also be one on what lies around it, such as a dialog that it closes. */
const OWN_PRESS = Platform.OS === 'web' && { onClick: (event: { stopPropagation(): void }) => event.stopPropagation() };

/** Elsewhere each letter is final, and the phone itself can count them. Browsers wait until a word is written. */
const canCompose = ({ keyboardType = 'default', inputMode = 'text', secureTextEntry }: TextInputProps): boolean =>
  Platform.OS !== 'web' && keyboardType === 'default' && inputMode === 'text' && !secureTextEntry;

const isForNumber = ({ keyboardType = 'default', inputMode = 'text' }: TextInputProps): boolean =>
  ['number-pad', 'phone-pad', 'numeric'].includes(keyboardType) || ['numeric', 'tel'].includes(inputMode);

/** A number that is pasted brings blanks with it, too, which may not push out its last digits. In a password they count. */
function cleanCode(text: string, most: number, isNumber: boolean): string {
  const seen = removeUnseen(text);
  return isNumber && seen.length > most ? removeSpace(seen) : seen;
}

/**
 * Everything that takes text. While a Chinese word is being written, its letters stand in the field, and phones count
 * them for `maxLength`: five letters of "waigong" are all that a name of five characters would take, and cutting the
 * text then breaks the word. So the field may hold more for that time; the screen never hears of more than the limit.
 */
export function TextField({ ref, isVerbatim = false, style, ...own }: TextFieldProps) {
  const props = isVerbatim ? { ...VERBATIM, ...own } : own;
  const { value, defaultValue = '', maxLength = Number.POSITIVE_INFINITY, multiline } = props;
  const isNumber = isForNumber(props);
  const isCode = isVerbatim || isNumber;
  const input = useRef<TextInputInstance>(null);
  const [typed, setTyped] = useState({ text: defaultValue, taken: defaultValue });
  // A phone may tell of several events before the field is drawn again.
  const latest = useRef(typed);
  const taken = value ?? typed.taken;
  const shown = taken === typed.taken ? typed.text : taken;

  const keep = (text: string, ofIt = text): void => {
    latest.current = { text, taken: ofIt };
    setTyped(latest.current);
  };
  const handleChange = (entered: string): void => {
    const text = isCode ? cleanCode(entered, maxLength, isNumber) : entered;
    const before = value ?? latest.current.taken;
    const fitting = fitText(before, text, maxLength);
    const isWriting = canCompose(props) && isBeingComposed(latest.current.text, text);
    keep(isWriting ? text : fitting, fitting);
    if (fitting === text || fitting !== before) callSafely(() => props.onChangeText?.(fitting));
  };
  const endWord = (): void => keep(latest.current.taken);

  useImperativeHandle(
    ref,
    () => ({
      focus: () => {
        // Android's back key closes the keyboard and leaves the field focused: asking for that again does nothing.
        if (input.current?.isFocused() && !Keyboard.isVisible()) input.current.blur();
        input.current?.focus();
      },
      blur: () => input.current?.blur(),
      clear: () => {
        latest.current = { text: '', taken: '' };
        setTyped(latest.current);
        input.current?.clear();
      },
    }),
    [],
  );

  return (
    <TextInput
      autoCorrect={false}
      accessibilityLabel={props.placeholder}
      maxFontSizeMultiplier={LARGEST_FONT_SCALE}
      placeholderTextColor={ViewProps.COLOR_WEAK_TEXT}
      {...OWN_PRESS}
      {...props}
      ref={input}
      value={shown}
      defaultValue={undefined}
      // The phone would cut them before they are cleaned.
      maxLength={isCode || canCompose(props) ? undefined : props.maxLength}
      style={[styles.field, multiline ? styles.lines : styles.line, style, !multiline && styles.ownLineHeight]}
      onChangeText={handleChange}
      onSubmitEditing={(event) => {
        endWord();
        props.onSubmitEditing?.(event);
      }}
      onBlur={(event) => {
        endWord();
        props.onBlur?.(event);
      }}
    />
  );
}

const styles = StyleSheet.create({
  // Android has paddings of its own, and browsers a frame around the field in use.
  field: { padding: 0, color: ViewProps.COLOR_TITLE, outlineStyle: 'solid', outlineWidth: 0 },
  line: { textAlignVertical: 'center' },
  // A phone's field grows with its text by itself.
  lines: { textAlignVertical: 'top', fieldSizing: 'content' } as TextStyle,
  // An iPhone puts a single line at the bottom of its line height.
  ownLineHeight: { lineHeight: undefined },
});
