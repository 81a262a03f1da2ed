import { useEffect } from 'react';
import { getHost } from '../host';

/** Whoever has forgotten the phone doesn't want to find it empty. */
const LONGEST_MS = 15 * 60_000;

/**
 * As long as it is drawn, the phone doesn't lock itself. For what takes minutes without a touch and ends when the phone
 * sleeps.
 */
export function StayAwake(): null {
  useEffect(() => {
    let letSleep: (() => void) | undefined = getHost().phone.screen.stayOn();
    const end = (): void => {
      letSleep?.();
      letSleep = undefined;
    };
    const limit = setTimeout(end, LONGEST_MS);
    return () => {
      clearTimeout(limit);
      end();
    };
  }, []);
  return null;
}
