import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { BaseController } from '@/framework';

/** The screen that an overlay opens over. Without one nothing opens. */
export type Screen = BaseController | null | undefined;

interface Callbacks<Args extends unknown[]> {
  /** Runs while the overlay is still open: an overlay that it opens is ignored. */
  before?: (...args: Args) => void;
  /** Runs when the overlay has closed: it may open the next one. */
  after?: (...args: Args) => void;
}

/** Makes the handler of a button that ends the overlay. Once one has ended it, none of the others does anything. */
export type Closing = <Args extends unknown[] = []>(callbacks?: Callbacks<Args>) => (...args: Args) => void;

function makeClosing(close: () => void): Closing {
  let isClosed = false;
  return ({ before, after } = {}) =>
    (...args) => {
      if (isClosed) return;
      isClosed = true;
      try {
        before?.(...args);
      } finally {
        close();
      }
      after?.(...args);
    };
}

interface SheetOptions {
  /** Runs before a tap beside the sheet closes it. */
  onOutsidePress?: () => void;
  /** The sheet doesn't come, since another one is open. */
  onIgnored?: () => void;
}

export function openSheet(
  screen: Screen,
  render: (closing: Closing) => ReactNode,
  { onOutsidePress, onIgnored }: SheetOptions = {},
): void {
  if (!screen?.showBottomToggle || !screen.removeBottomToggle) {
    onIgnored?.();
    return;
  }
  const closing = makeClosing(() => void screen.removeBottomToggle(true));
  void screen
    .showBottomToggle({ children: render(closing), toggleCancelPress: closing({ before: onOutsidePress }) })
    .then((sheet) => sheet ?? onIgnored?.());
}

interface DialogLayerOptions {
  /** A tap beside the content closes the dialog without a callback. */
  closesOnOutsidePress?: boolean;
}

export function openDialog(
  screen: Screen,
  render: (closing: Closing) => ReactNode,
  { closesOnOutsidePress = false }: DialogLayerOptions = {},
): void {
  if (!screen?.showModalToggle || !screen.removeModalTaggle) return;
  const closing = makeClosing(() => void screen.removeModalTaggle());
  void screen.showModalToggle({
    children: render(closing),
    touchAreaEnable: !closesOnOutsidePress,
    style: styles.centred,
    toggleCancelPress: closing(),
  });
}

const styles = StyleSheet.create({
  centred: { justifyContent: 'center' },
});
