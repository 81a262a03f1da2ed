/*
 * Shows a card with a title, a text field and two buttons, and keeps the typed text in its state.
 * The field reports each change to `handleChange`, and the confirm button hands the latest text to
 * `onEnsure`. The dialog never hides itself, so it stays open with its text when the owner rejects
 * the input.
 */
import { Component, type ReactNode } from 'react';
import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native';
import { HWContext, Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { NButton } from '../basic/NButton';
import { TextInputView } from '../common/TextInputView';

interface TextInputDialogProps {
  title?: string;
  /** The placeholder. */
  content?: string;
  /**
   * The text to start with. It is read into the state once, so a later change of this prop doesn't
   * alter what the confirm button hands over.
   */
  value?: string;
  maxLength?: number;
  keyboardType?: KeyboardTypeOptions;
  /**
   * The button titles fall back to their defaults only when they are undefined; an empty string is
   * kept.
   */
  ensureButton?: string;
  cancelButton?: string;
  /** Checks the text, and closes the dialog when it accepts it. */
  onEnsure?: (text: string) => void;
  onCancel?: () => void;
}

/** One line of text, for screens that put the dialog over themselves and decide when it closes. */
export class TextInputDialog extends Component<TextInputDialogProps, { text: string }> {
  static override contextType = HWContext;

  /**
   * Has to match what the field shows at first: confirming without typing then returns the initial
   * text and not an empty one.
   */
  override state = { text: this.props.value ?? '' };

  /**
   * The field gets `defaultValue` and not this state, so the text flows one way, from the field to
   * here.
   */
  private readonly handleChange = (text: string): void => this.setState({ text });

  /**
   * `onEnsure` gets an empty string when the field is empty, unlike the confirm callback of
   * `InputDialogView`, which gets undefined. The state is read at the press, so the text is the
   * latest one.
   */
  private renderButtons(): ReactNode {
    const { ensureButton = '确定', cancelButton = '取消', onEnsure, onCancel } = this.props;
    // When G_PD_WIDTH returns its argument unchanged, the card of 280 has 250 left inside its
    // padding of 15. Two buttons of 115 take 230, and `space-between` turns the other 20 into the
    // gap.
    const width = G_PD_WIDTH(115);
    return (
      <View style={styles.buttons}>
        <Button style={[styles.button, styles.cancel, { width }]} onPress={onCancel}>
          <Text noFit numberOfLines={1} style={styles.cancelText}>
            {cancelButton}
          </Text>
        </Button>
        <NButton
          text={ensureButton}
          style={[styles.button, { width }]}
          textStyle={styles.ensureText}
          onPress={() => onEnsure?.(this.state.text)}
        />
      </View>
    );
  }

  override render(): ReactNode {
    // With no `content` the placeholder is an empty string, and the field's accessibility label
    // falls back to the title.
    const { title, content = '', value, maxLength, keyboardType } = this.props;
    return (
      <View style={styles.dialog}>
        <View style={[styles.card, { width: G_PD_WIDTH(280) }]}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <TextInputView
            autoFocus
            accessibilityLabel={content || title}
            defaultValue={value}
            maxLength={maxLength}
            keyboardType={keyboardType}
            placeholder={content}
            placeholderTextColor={ViewProps.COLOR_SUBTITLE}
            style={styles.input}
            changeText={this.handleChange}
          />
          {this.renderButtons()}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // The free space below lifts the dialog above the middle, away from the keyboard.
  dialog: { paddingBottom: 80, alignItems: 'center' },
  card: { padding: 15, borderRadius: 16, backgroundColor: ViewProps.BG_COLOR_2 },
  title: { textAlign: 'center', fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  input: {
    height: 44,
    marginTop: 8,
    marginBottom: 16,
    paddingHorizontal: 12,
    borderRadius: 8,
    textAlign: 'center',
    fontSize: 15,
    backgroundColor: ViewProps.COLOR_TOPIC_BG,
  },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { height: 45 },
  cancel: {
    borderWidth: 1,
    borderRadius: 22.5,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: ViewProps.COLOR_MAIN,
  },
  cancelText: { fontSize: 17, fontWeight: '600', color: ViewProps.COLOR_MAIN },
  ensureText: { fontWeight: 'bold' },
});
