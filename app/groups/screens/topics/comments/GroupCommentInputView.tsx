import { Component, createRef, type ReactNode } from 'react';
import { type EmitterSubscription, Keyboard, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { HomeLineRoom, KEYBOARD_HIDES } from '@/framework/screen/KeyboardArea';
import { Button } from '@/widgets/basic/Button';
import { TextField, type TextFieldHandle } from '@/widgets/basic/TextField';

interface CommentInputProps {
  onSendPress: (text: string) => void;
}

interface CommentInputState {
  isShow: boolean;
  text: string;
}

/** The bar for a comment. It goes with the keyboard, and keeps what was written until it is sent. */
export class GroupCommentInputView extends Component<CommentInputProps, CommentInputState> {
  override state: CommentInputState = { isShow: false, text: '' };

  private readonly input = createRef<TextFieldHandle>();
  private isKeyboardUp = false;
  private subscriptions: EmitterSubscription[] = [];

  override componentDidMount(): void {
    this.subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => {
        this.isKeyboardUp = true;
      }),
      // A tap on another comment closes the keyboard, which says so after the bar was asked for again.
      Keyboard.addListener(KEYBOARD_HIDES, () => this.isKeyboardUp && this.hide()),
    ];
  }

  override componentWillUnmount(): void {
    for (const subscription of this.subscriptions) subscription.remove();
  }

  show(): void {
    this.isKeyboardUp = false;
    this.setState({ isShow: true }, () => this.input.current?.focus());
  }

  hide(): void {
    this.setState({ isShow: false });
  }

  get text(): string {
    return this.state.text;
  }

  clear(): void {
    this.setState({ text: '' });
  }

  override render(): ReactNode {
    const { isShow, text } = this.state;
    return (
      // The field stays, and with it the place where the parent was writing.
      <View style={[styles.bar, !isShow && styles.hidden]}>
        <View style={styles.line}>
          <TextField
            ref={this.input}
            accessibilityLabel="评论内容"
            multiline
            autoCapitalize="none"
            allowFontScaling={false}
            placeholder="输入你的想法..."
            placeholderTextColor={ViewProps.COLOR_SUBTITLE}
            value={text}
            onChangeText={(changed) => this.setState({ text: changed })}
            style={styles.input}
          />
          {/* With the keyboard the bar would go, before the tap has ended. */}
          <Button keepsKeyboard style={styles.send} onPress={() => this.props.onSendPress(text)}>
            <Text noFit style={styles.sendText}>
              评论
            </Text>
          </Button>
        </View>
        <HomeLineRoom />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: { backgroundColor: ViewProps.BG_COLOR_2, boxShadow: '0 -3px 6px #4D63801A' },
  line: { flexDirection: 'row', alignItems: 'flex-end', paddingVertical: 10, paddingLeft: ViewProps.SPACE },
  hidden: { display: 'none' },
  input: {
    flex: 1,
    minHeight: 40,
    maxHeight: 100,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 20,
    fontSize: 14,
    lineHeight: 20,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
  },
  send: { width: 70, height: 40, alignItems: 'center', justifyContent: 'center' },
  sendText: { fontSize: 15, fontWeight: '600', color: ViewProps.COLOR_MAIN },
});
