import type { SimulatedArea } from '../../SimulatedArea';

/** Memberships and coins. */
export const membershipPart = {} satisfies SimulatedArea;
