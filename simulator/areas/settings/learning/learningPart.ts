import type { SimulatedArea } from '../../SimulatedArea';

/** What the child learns with the device. */
export const learningPart = {} satisfies SimulatedArea;
