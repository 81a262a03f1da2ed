import { AppState } from 'react-native';

/** A call that comes in, a question of the phone, or another app. */
const AWAY = new Set<string | null | undefined>(['inactive', 'background']);

export const isAppInFront = (): boolean => !AWAY.has(AppState.currentState);

/** Runs it at once, or as soon as the parent is back. */
export function whenInFront(run: () => void): void {
  if (isAppInFront()) return run();
  const returning = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    returning.remove();
    run();
  });
}
