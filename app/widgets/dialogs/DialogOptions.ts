import type { ColorValue, ImageStyle, KeyboardTypeOptions, StyleProp, TextStyle, ViewStyle } from 'react-native';

/** The buttons and the look of a dialog. */
export interface DialogOptions {
  /** The cancel button, or the only one. */
  cancelTitle?: string;
  /** Without it the dialog has one button. */
  enterTitle?: string;
  /** False lets a tap beside the dialog close it. */
  touchAreaEnable?: boolean;
  /**
   * The phone's back button, and a tap beside the dialog where it closes it, leave a question without an answer, and then
   * run this. A notice with one button the back button closes as that button does.
   */
  onLeave?: () => void;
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

/** What else a dialog for one line of text takes. */
export interface TextDialogOptions extends DialogOptions {
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
  /** What the field starts with. */
  value?: string;
}

export const DEFAULT_CANCEL_TITLE = '知道了';
