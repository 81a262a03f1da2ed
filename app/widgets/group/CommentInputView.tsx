/*
 * Keeps the text of a comment and the hint in its own state, and draws nothing until it is shown.
 * The page holds a ref and calls the methods: setting a text or a hint also opens the bar, and
 * hiding it empties both. Sending only hands the current text to `onSendPress`; the bar stays open
 * with its text until the page hides or clears it.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework/style/Text';
import { ViewProps } from '@/framework/style/ViewProps';
import { Button } from '../basic/Button';
import { TextField } from '../basic/TextField';

interface CommentInputViewProps {
  onChangeText?: (text: string) => void;
  /**
   * Gets the text as it stands, untrimmed and possibly empty; the page has to check it.
   */
  onSendPress?: (text: string) => void;
  /** The field grows up to so many lines before it scrolls; read once. */
  showNumberOfLines?: number;
}

interface CommentInputViewState {
  isShow: boolean;
  text: string;
  /** The hint in the empty field. */
  defaultValue: string;
}

const LINE_HEIGHT = 20;
const FIELD_PADDING = 5;

/** The bar for writing a comment. Its page shows it when the user wants to write one. */
export class CommentInputView extends Component<CommentInputViewProps, CommentInputViewState> {
  override state: CommentInputViewState = { isShow: false, text: '', defaultValue: '' };

  /**
   * The field's padding counts in its height: three lines make 3 * 20 + 5 * 2 = 70. A count of 0
   * is taken as 3 as well.
   */
  private readonly maxHeight = (this.props.showNumberOfLines || 3) * LINE_HEIGHT + FIELD_PADDING * 2;

  show(): void {
    this.setState({ isShow: true });
  }

  hide(): void {
    this.setState({ isShow: false, text: '', defaultValue: '' });
  }

  getText(): string {
    return this.state.text;
  }

  setText(text: string): void {
    this.setState({ text, isShow: true });
  }

  /**
   * The bar stays open and keeps its hint, which shows again in the emptied field.
   */
  clearText(): void {
    this.setState({ text: '' });
  }

  /**
   * A text that is already there stays and covers the hint until it is deleted.
   */
  setDefaultValue(defaultValue: string): void {
    this.setState({ defaultValue, isShow: true });
  }

  private readonly handleChange = (text: string): void => {
    // The page hears of the text before the state has it, so `getText` can still give the previous
    // one inside this callback.
    this.props.onChangeText?.(text);
    this.setState({ text });
  };

  override render(): ReactNode {
    const { isShow, text, defaultValue } = this.state;
    // The field is unmounted while hidden, so `autoFocus` works anew each time the bar appears.
    if (!isShow) return null;
    return (
      <View style={styles.bar}>
        <View style={styles.field}>
          <TextField
            accessibilityLabel="评论内容"
            multiline
            autoFocus
            autoCapitalize="none"
            allowFontScaling={false}
            placeholder={defaultValue}
            placeholderTextColor={ViewProps.COLOR_SUBTITLE}
            value={text}
            onChangeText={this.handleChange}
            style={[styles.input, { maxHeight: this.maxHeight }]}
          />
        </View>
        <Button style={styles.send} onPress={() => this.props.onSendPress?.(this.state.text)}>
          <Text noFit style={styles.sendText}>
            评论
          </Text>
        </Button>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: 50,
    paddingVertical: 10,
    paddingLeft: 15,
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  field: { flex: 1, paddingHorizontal: 12, borderRadius: 15, backgroundColor: ViewProps.COLOR_BG_LABEL },
  input: {
    minHeight: LINE_HEIGHT + FIELD_PADDING * 2,
    paddingVertical: FIELD_PADDING,
    fontSize: 14,
    lineHeight: LINE_HEIGHT,
  },
  send: { width: 70, height: 30, alignItems: 'center', justifyContent: 'center' },
  sendText: { fontSize: 15, fontWeight: '600', color: ViewProps.COLOR_MAIN },
});
