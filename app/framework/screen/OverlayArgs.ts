import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface OverlayArgs {
  children?: ReactNode;
  /** A tap outside the content; closes the overlay unless the caller gives its own. */
  toggleCancelPress?: () => void;
  /** The phone's back button; does the same as a tap outside unless the caller gives its own. */
  backPress?: () => void;
}

export interface BottomToggleArgs extends OverlayArgs {
  /** How dark the page behind gets, from 0 to 1. */
  opacity?: number;
}

export interface ModalToggleArgs extends OverlayArgs {
  /** Taps on the layer don't close it. */
  touchAreaEnable?: boolean;
  /**
   * What the dialog asks. It then waits until the one before it has closed, in place of being ignored; asked again
   * meanwhile, the same question comes once.
   */
  question?: unknown;
  style?: StyleProp<ViewStyle>;
}
