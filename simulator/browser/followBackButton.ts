import type { Simulator } from '../createSimulator';
import { pressBack } from '../phone/pressBack';

/**
 * The browser's back button is the phone's back key, and leaves only where there is nothing to go back from. It needs an
 * entry of its own in the browser's history, and always the same: browsers skip those that no touch has led to.
 */
export function followBackButton(simulator: Simulator): void {
  const { history } = window;
  const enter = () => history.state === null && history.pushState('in use', '');
  for (const touch of ['touchend', 'click']) window.addEventListener(touch, enter, { capture: true });
  // A touch on a web page within the app is only heard there.
  window.addEventListener('blur', () => document.activeElement?.tagName === 'IFRAME' && enter());
  window.addEventListener('popstate', ({ state }) => {
    if (state !== null) return;
    if (pressBack(simulator)) history.forward();
    else history.back();
  });
}
