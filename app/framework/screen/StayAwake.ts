import { useEffect } from 'react';
import { getHost } from '../host';

/** Whoever has forgotten the phone doesn't want to find it empty. */
const LONGEST_MS = 60 * 60_000;

/**
 * Until the answer is called, the phone doesn't lock itself. For what goes on without a touch and breaks off when the phone
 * sleeps. Sounds, recordings, uploads and what is being picked do so by themselves, and so does a film.
 */
export function stayAwake(): () => void {
  const letSleep = getHost().phone.screen.stayOn();
  const limit = setTimeout(letSleep, LONGEST_MS);
  return () => {
    clearTimeout(limit);
    letSleep();
  };
}

/** The same as long as it is drawn. */
export function StayAwake(): null {
  useEffect(stayAwake, []);
  return null;
}
