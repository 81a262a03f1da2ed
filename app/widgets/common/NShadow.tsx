import { ShadowFlex } from './ShadowFlex';

/** A box of a fixed size with a shadow. */
export const NShadow = ShadowFlex;
