import { useEffect } from 'react';
import { getHost } from '../host';

/**
 * As long as it is drawn, the phone doesn't lock itself. For what takes minutes without a touch and ends when the phone
 * sleeps.
 */
export function StayAwake(): null {
  useEffect(() => getHost().phone.screen.stayOn(), []);
  return null;
}
