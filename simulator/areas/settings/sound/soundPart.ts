import type { SimulatedArea } from '../../SimulatedArea';

/** Rings, volume, ear protection and the player. */
export const soundPart = {} satisfies SimulatedArea;
