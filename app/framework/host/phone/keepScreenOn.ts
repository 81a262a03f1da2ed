import { AppState } from 'react-native';

const WISH = 'stayOn';
const wishes = new Set<object>();
let lastWord: Promise<void> | undefined;

/**
 * An Android keeps the wish with the window that is in front, and takes it back from the one in front by then. The host's
 * containers are windows of their own, so whichever comes to the front is told what holds now.
 */
async function tellWindow(): Promise<void> {
  const { activateKeepAwakeAsync, deactivateKeepAwake } = await import('expo-keep-awake');
  await activateKeepAwakeAsync(WISH);
  await deactivateKeepAwake(WISH);
  if (wishes.size > 0) await activateKeepAwakeAsync(WISH);
}

function tell(): void {
  lastWord = lastWord
    ?.then(tellWindow)
    .catch((error: unknown) => Logger.info('Whether the screen stays on could not be changed.', error));
}

/** Done by browsers, too, if their page has a secure address. */
export function keepScreenOn(): () => void {
  if (!lastWord) {
    lastWord = Promise.resolve();
    AppState.addEventListener('change', (state) => state === 'active' && tell());
  }
  const wish = {};
  wishes.add(wish);
  if (wishes.size === 1) tell();
  return () => {
    if (wishes.delete(wish) && wishes.size === 0) tell();
  };
}
