import type { SimulatedArea } from '../../SimulatedArea';

/** The faces of the device's screen. */
export const dialsPart = {} satisfies SimulatedArea;
