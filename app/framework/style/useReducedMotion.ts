import { getHost } from '../host';

/** The user asked the phone for less motion: moving pictures stand still. */
export const useReducedMotion = (): boolean => getHost().phone.screen.prefersReducedMotion();
