import type { SimulatedArea } from '../../SimulatedArea';

/** The device itself, its battery and its networks. */
export const devicePart = {} satisfies SimulatedArea;
