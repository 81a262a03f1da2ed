import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** What a finger or the mouse does with the rows of an area. Heights in the window are called `finger`. */
export interface Drag {
  /** Answers whether there is a row at this height of the area. */
  lift(top: number, finger: number): boolean;
  move(finger: number): void;
  drop(): void;
}

export interface DragAreaProps {
  drag: Drag;
  isEnabled: boolean;
  /** A press that lasts so long picks a row up; a quicker one scrolls. */
  pressMs: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** At the right of the rows, where their handles are: there a row is picked up at once. */
export const HANDLE_WIDTH = 56;
