import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { BaseController } from '@/framework';

/** The screen that an overlay opens over. Without one nothing opens. */
export type Screen = BaseController | null | undefined;

interface Callbacks<Args extends unknown[]> {
  /** Runs while the overlay is still open: a sheet that it opens is ignored, a dialog waits. */
  before?: (...args: Args) => void;
  /** Runs when the overlay has closed: it may open the next one. */
  after?: (...args: Args) => void;
}

/** Makes the handler of a button that ends the overlay. Once one has ended it, none of the others does anything. */
export type Closing = <Args extends unknown[] = []>(callbacks?: Callbacks<Args>) => (...args: Args) => void;

function makeClosing(screen: BaseController, close: () => void): Closing {
  let isClosed = false;
  return ({ before, after } = {}) =>
    (...args) => {
      if (isClosed) return;
      isClosed = true;
      try {
        screen.inItsName(() => before?.(...args));
      } finally {
        close();
      }
      screen.inItsName(() => after?.(...args));
    };
}

/** Makes the handler of a button that leaves closing to the screen. */
export const staying =
  <Args extends unknown[]>(screen: Screen, callback?: (...args: Args) => void) =>
  (...args: Args): void =>
    screen?.inItsName(() => callback?.(...args));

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
  const closing = makeClosing(screen, () => void screen.removeBottomToggle(true));
  void screen
    .showBottomToggle({ children: render(closing), toggleCancelPress: closing({ before: onOutsidePress }) })
    .then((sheet) => sheet ?? onIgnored?.());
}

interface DialogLayerOptions {
  /** A tap beside the content closes the dialog. */
  closesOnOutsidePress?: boolean;
  /** Runs after such a tap has closed it. */
  onOutsidePress?: () => void;
  /**
   * What the button that declines or closes does: the phone's back button does it, too. Left out, the back button
   * does what a tap beside the dialog does.
   */
  decline?: Callbacks<[]>;
  /** Tells this dialog from others: asked twice, it comes once. */
  question?: unknown;
}

/** The dialog waits until the one before it has closed. `decline` is the handler made of the option. */
export function openDialog(
  screen: Screen,
  render: (closing: Closing, decline: () => void) => ReactNode,
  { closesOnOutsidePress = false, onOutsidePress, decline, question = {} }: DialogLayerOptions = {},
): void {
  if (!screen?.showModalToggle || !screen.removeModalTaggle) return;
  const closing = makeClosing(screen, () => void screen.removeModalTaggle());
  const handleDecline = closing(decline);
  void screen.showModalToggle({
    children: render(closing, handleDecline),
    touchAreaEnable: !closesOnOutsidePress,
    style: styles.centred,
    toggleCancelPress: closing({ after: onOutsidePress }),
    backPress: decline && handleDecline,
    question,
  });
}

const styles = StyleSheet.create({
  centred: { justifyContent: 'center' },
});
