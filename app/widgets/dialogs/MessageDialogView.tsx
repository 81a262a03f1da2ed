/*
 * Stacks an optional picture and a card with title, message and buttons, and can hold back the
 * confirm button for some seconds. The countdown starts on mounting and runs on one interval. Each
 * tick moves the remaining seconds into the state, from which `renderButtons` makes the button's
 * title; the last tick enables the button and stops the interval. Title and message may be text or
 * ready-made elements, and only a text message gets the scrolling box.
 */
import { Component, isValidElement, type ReactNode } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { HWContext, Text, ViewProps } from '@/framework';
import { LARGEST_FONT_SCALE } from '@/framework/style/Text';
import { Image } from '../basic/Image';
import { DialogButtons } from './DialogButtons';
import { DialogCard } from './DialogCard';
import type { DialogOptions } from './DialogOptions';
import { DialogScroll } from './DialogScroll';
import { DialogTitle } from './DialogTitle';
import { isEmptyText } from './isEmptyText';
import { pictureSource } from './pictureSource';

export interface MessageDialogProps {
  title?: ReactNode;
  message?: ReactNode;
  options?: DialogOptions;
  onCancelPress?: () => void;
  onEnterPress?: () => void;
}

interface MessageDialogState {
  /**
   * Disables the confirm button. It is true from the first render on, a second before any number
   * is shown.
   */
  isCountingDown: boolean;
  /** The seconds behind the confirm button's title; 0 shows the plain title. */
  shownSeconds: number;
}

const DEFAULT_COUNT_DOWN = 5;
const LINE_HEIGHT = 20;
/** Ten lines, and half a one that shows that there is more. */
const VISIBLE_LINES = 10.5;

/** A question or a notice. Its owner closes it. */
export class MessageDialogView<Props extends MessageDialogProps = MessageDialogProps> extends Component<
  Props,
  MessageDialogState
> {
  static override contextType = HWContext;

  /**
   * The getter `options` can be used here because React's constructor has set `props` before the
   * fields are initialised. Without an `enterTitle` there is no confirm button to hold back, so
   * `timer` alone starts nothing.
   */
  override state: MessageDialogState = {
    isCountingDown: Boolean(this.options.timer && this.options.enterTitle),
    shownSeconds: 0,
  };

  /**
   * `||` makes a `countDown` of 0 count from the default too. This is a plain field because only
   * `shownSeconds` has to cause a render.
   */
  private remainingSeconds = this.options.countDown || DEFAULT_COUNT_DOWN;
  private timer: ReturnType<typeof setInterval> | undefined;

  protected get options(): DialogOptions {
    return this.props.options ?? {};
  }

  override componentDidMount(): void {
    if (this.state.isCountingDown) this.timer = setInterval(this.countDown, 1000);
  }

  override componentWillUnmount(): void {
    // Stops a countdown that is still running, which would otherwise set the state of an unmounted
    // dialog. Without a countdown the timer is undefined, and clearing that does nothing.
    clearInterval(this.timer);
  }

  /**
   * With a `countDown` of 3 the ticks show 3, 2 and 1 after one, two and three seconds. The fourth
   * tick finds 0 left and enables the button, so the wait is one second longer than the number.
   */
  private readonly countDown = (): void => {
    if (this.remainingSeconds > 0) {
      this.setState({ shownSeconds: this.remainingSeconds });
      this.remainingSeconds -= 1;
      return;
    }
    clearInterval(this.timer);
    this.setState({ isCountingDown: false, shownSeconds: 0 });
  };

  _renderHeadImage(): ReactNode {
    const { imageUri, imageStyle } = this.options;
    if (!imageUri) return null;
    return (
      <Image source={pictureSource(imageUri) as number} contentFit="contain" style={[styles.picture, imageStyle]} />
    );
  }

  renderTitle(): ReactNode {
    return <DialogTitle title={this.props.title} style={this.options.titleStyle} />;
  }

  renderContent(): ReactNode {
    const { message } = this.props;
    // Keeps some distance between the title and the buttons.
    if (isEmptyText(message)) return <View style={styles.noMessage} />;
    // An element isn't put into the scrolling box, so its height has no limit here.
    if (isValidElement(message)) return <View style={styles.message}>{message}</View>;
    // The limit grows with the user's font size up to the cap, so about the same number of lines
    // stays visible. At a scale of 1 it is 20 * 10.5 = 210.
    const lineHeight = LINE_HEIGHT * Math.min(PixelRatio.getFontScale(), LARGEST_FONT_SCALE);
    return (
      <DialogScroll persistentScrollbar style={[styles.message, { maxHeight: lineHeight * VISIBLE_LINES }]}>
        <Text style={[styles.messageText, this.options.messageStyle]}>{message}</Text>
      </DialogScroll>
    );
  }

  renderButtons(): ReactNode {
    // A title "OK" with 3 seconds becomes "OK(3)". At 0 the plain title is passed, and without one
    // the notice keeps its single button.
    const { isCountingDown, shownSeconds } = this.state;
    const { enterTitle } = this.options;
    return (
      <DialogButtons
        options={this.options}
        enterTitle={shownSeconds ? `${enterTitle ?? ''}(${shownSeconds})` : enterTitle}
        enterDisabled={isCountingDown}
        onCancelPress={this.props.onCancelPress}
        onEnterPress={this.props.onEnterPress}
      />
    );
  }

  override render(): ReactNode {
    return (
      <View style={styles.dialog}>
        {this._renderHeadImage()}
        <DialogCard style={this.options.style}>
          {this.renderTitle()}
          {this.renderContent()}
          {this.renderButtons()}
        </DialogCard>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  dialog: { alignItems: 'center' },
  picture: { width: 100, height: 60 },
  noMessage: { height: 20 },
  message: { flexGrow: 0, marginTop: 17, marginBottom: 20, marginHorizontal: 15 },
  // A short message stands in the middle, a long one reads from the left.
  messageText: { alignSelf: 'center', fontSize: 14, lineHeight: LINE_HEIGHT, color: ViewProps.COLOR_TITLE },
});
