import * as reactNative from 'react-native';

interface IdleTasks {
  /** With a time that tasks may take in one go, they wait for a timer instead of an idle browser. */
  setDeadline(milliseconds: number): void;
}

// In browsers lists draw further rows when the browser is idle, and after a turn of the mouse wheel it may not be for many
// seconds. Phones use a timer.
(reactNative as unknown as { InteractionManager: IdleTasks }).InteractionManager.setDeadline(8);
