import { Component, createRef, type ReactNode } from 'react';
import { TextField, type TextFieldHandle, type TextFieldProps } from '../basic/TextField';

interface TextInputViewProps extends Omit<TextFieldProps, 'ref'> {
  changeText?: (text: string) => void;
  /** The user has submitted the text. */
  onSubmitEnd?: (text: string | undefined) => void;
}

/** A text field that keeps its text for the screen to read. */
export class TextInputView extends Component<TextInputViewProps> {
  private readonly input = createRef<TextFieldHandle>();
  private keptText = this.props.defaultValue;
  private isClearPending = false;

  get text(): string | undefined {
    return this.keptText;
  }

  set text(text: string | undefined) {
    this.keptText = text;
    this.forceUpdate();
  }

  get isEmpty(): boolean {
    return !this.keptText;
  }

  /** While the user writes with suggestions, the keyboard may put its word back: then it is cleared again at the end. */
  clear(): void {
    this.keptText = '';
    this.isClearPending = true;
    this.input.current?.clear();
  }

  focus(): void {
    this.input.current?.focus();
  }

  private readonly handleChange = (text: string): void => {
    this.keptText = text;
    this.props.changeText?.(text);
  };

  private readonly handleEndEditing = (): void => {
    if (!this.isClearPending) return;
    this.isClearPending = false;
    this.input.current?.clear();
  };

  override render(): ReactNode {
    const { changeText: _changeText, onSubmitEnd, ...inputProps } = this.props;
    return (
      <TextField
        ref={this.input}
        placeholder=""
        placeholderTextColor="#D0D0D0"
        allowFontScaling={false}
        submitBehavior="blurAndSubmit"
        onChangeText={this.handleChange}
        onSubmitEditing={() => onSubmitEnd?.(this.keptText)}
        onEndEditing={this.handleEndEditing}
        {...inputProps}
      />
    );
  }
}
