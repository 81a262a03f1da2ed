import { AppState } from 'react-native';
import type { AppState as State } from '../phone/AppFront';

const ofBrowser = Object.getOwnPropertyDescriptor(AppState, 'currentState');

/** A browser only knows whether its page is seen, not which of the simulated phone's apps. */
export function tellAppState(state: State): void {
  if (state === 'active' && ofBrowser) Object.defineProperty(AppState, 'currentState', ofBrowser);
  else Object.defineProperty(AppState, 'currentState', { configurable: true, value: state });
  document.dispatchEvent(new Event('visibilitychange'));
}
