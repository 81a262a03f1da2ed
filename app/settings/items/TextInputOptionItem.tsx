/*
 * Keeps the typed text in its own state and reports each change as a press with a copy of the
 * option. Because it uses events.press and not events.change, nothing is put on the page that a
 * refusal could take back. A new value from outside still replaces the text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { TextInputView } from '@/widgets/common/TextInputView';
import { deepClone } from '../options/deepValues';
import type { TextInputOption } from '../options/TextInputOption';
import { BaseOptionItem, type OptionItemProps } from './BaseOptionItem';
import { cornerStyle } from './cornerStyle';

const LONGEST_TEXT = 180;

/** A text of several lines. The page hears of every change, and what was typed stays in any case. */
export class TextInputOptionItem extends BaseOptionItem<TextInputOption, { text: string }> {
  override state = { text: this.props.option.value ?? '' };

  override componentDidUpdate({ option }: OptionItemProps<TextInputOption>): void {
    const { value = '' } = this.props.option;
    // Compared with the previous option and not with the text in the state. If the value is "a"
    // and the user has typed "ab", a redraw that still brings "a" leaves "ab" alone, while a
    // change to "x" replaces it.
    if (value !== (option.value ?? '')) this.setState({ text: value });
  }

  private readonly type = (text: string): void => {
    this.setState({ text });
    // The option in the props belongs to the page, so the text goes into a copy.
    const typed = deepClone(this.props.option);
    typed.value = text;
    void this.props.events.press(typed);
  };

  renderOption({ subName, editable, viewStyle, isValueUnknown }: TextInputOption): ReactNode {
    return (
      <View style={[styles.card, cornerStyle(viewStyle, this.props.borderRadii)]}>
        {subName ? <Text style={styles.label}>{subName}</Text> : null}
        <View style={styles.box}>
          <TextInputView
            multiline
            accessibilityLabel={subName}
            maxLength={LONGEST_TEXT}
            editable={editable && !isValueUnknown}
            placeholder="请输入提示信息"
            placeholderTextColor={ViewProps.COLOR_WEAK_TEXT}
            value={this.state.text}
            autoCapitalize="none"
            returnKeyType="done"
            onChangeText={this.type}
            style={styles.input}
          />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 15, paddingVertical: 12, backgroundColor: '#FFF' },
  label: { marginBottom: 10, fontSize: 14, lineHeight: 20, color: ViewProps.COLOR_SUBTITLE },
  box: { minHeight: 90, padding: 12, borderRadius: 16, backgroundColor: ViewProps.COLOR_BG },
  input: { height: 90, fontSize: 14, lineHeight: 20, color: ViewProps.COLOR_BODY },
});
