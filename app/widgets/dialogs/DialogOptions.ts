import type { ColorValue, ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** The buttons and the look of a dialog. */
export interface DialogOptions {
  /** The cancel button, or the only one. */
  cancelTitle?: string;
  /** Without it the dialog has one button. */
  enterTitle?: string;
  /** False lets a tap beside the dialog close it. */
  touchAreaEnable?: boolean;
  /**
   * The phone's back button closes a question without an answer, and then runs this. A notice with one button it closes as
   * that button does.
   */
  onBackPress?: () => void;
  /** The confirm button first counts down `countDown` seconds. */
  timer?: boolean;
  countDown?: number;
  /** A picture above the card: an address or the name of a picture of the app. */
  imageUri?: string;
  imageStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  messageStyle?: StyleProp<TextStyle>;
  cancelStyle?: StyleProp<ViewStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
  enterStyle?: StyleProp<ViewStyle>;
  enterTextStyle?: StyleProp<TextStyle>;
  linearColors?: readonly [ColorValue, ColorValue, ...ColorValue[]];
}

export const DEFAULT_CANCEL_TITLE = '知道了';
