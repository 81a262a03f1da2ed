/*
 * Builds a card from a title, a text field and the dialog buttons, one below the other. The typed
 * text stays in the field and is read through a ref when the confirm button is pressed, so typing
 * doesn't render the dialog again. The confirm button only appears when the options carry an
 * `enterTitle`; otherwise the text can't be handed over.
 */
import { Component, createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HWContext, ViewProps } from '@/framework';
import { TextInputView } from '../common/TextInputView';
import { DialogButtons } from './DialogButtons';
import { DialogCard } from './DialogCard';
import type { TextDialogOptions } from './DialogOptions';
import { DialogTitle } from './DialogTitle';

interface InputDialogViewProps {
  title?: ReactNode;
  /**
   * Also the field's accessibility label.
   */
  placeholder?: string;
  options?: TextDialogOptions;
  onCancelPress?: () => void;
  /** Gets nothing when nothing was typed. */
  onEnterPress?: (text?: string) => void;
}

/** Asks for one line of text. Its owner closes it. */
export class InputDialogView extends Component<InputDialogViewProps> {
  /**
   * Nothing here reads `this.context`, but the subscription renders the dialog again when the
   * context changes, and with it the width of the field.
   */
  static override contextType = HWContext;

  private readonly input = createRef<TextInputView>();

  /**
   * An arrow function in a field keeps `this` bound when it is passed on as a callback.
   */
  private readonly handleEnterPress = (): void => {
    // `||` turns an empty string into undefined, and a field that isn't mounted gives the same
    // result. The owner therefore has one case to check for, not two.
    this.props.onEnterPress?.(this.input.current?.text || undefined);
  };

  renderTitle(): ReactNode {
    return <DialogTitle title={this.props.title} style={this.props.options?.titleStyle} />;
  }

  renderContent(): ReactNode {
    // Each default stands alone: options that only set `value` still get the default keyboard and
    // the limit of 100 characters.
    const { placeholder = '', options: { keyboardType = 'default', maxLength = 100, value } = {} } = this.props;
    return (
      <View style={styles.content}>
        <TextInputView
          autoFocus
          ref={this.input}
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          defaultValue={value}
          keyboardType={keyboardType}
          maxLength={maxLength}
          placeholderTextColor={ViewProps.COLOR_SUBTITLE}
          style={[styles.input, { width: G_PD_WIDTH(250) }]}
        />
      </View>
    );
  }

  renderButtons(): ReactNode {
    const { options = {}, onCancelPress } = this.props;
    return <DialogButtons options={options} onCancelPress={onCancelPress} onEnterPress={this.handleEnterPress} />;
  }

  override render(): ReactNode {
    return (
      <DialogCard style={this.props.options?.style}>
        {this.renderTitle()}
        {this.renderContent()}
        {this.renderButtons()}
      </DialogCard>
    );
  }
}

const styles = StyleSheet.create({
  content: { marginTop: 17, marginBottom: 20, alignItems: 'center' },
  input: {
    height: 49,
    paddingHorizontal: 14,
    borderRadius: 12,
    fontSize: 15,
    backgroundColor: ViewProps.COLOR_TOPIC_BG,
  },
});
