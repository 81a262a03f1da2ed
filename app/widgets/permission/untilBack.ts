import { AppState } from 'react-native';
import type { Screen } from '../facade/overlays';

/**
 * Ends when the user is in the app again, after the phone's settings or a question of the phone. What he has changed there
 * nobody tells: whoever waits looks for it. Once the page has closed, it never ends.
 */
export const untilBack = (page: Screen): Promise<void> =>
  new Promise((resolve) => {
    const appState = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      appState.remove();
      resolve();
    });
    page?.endWithScreen?.(appState);
  });
