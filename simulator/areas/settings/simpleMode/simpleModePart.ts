import type { SimulatedArea } from '../../SimulatedArea';

/** What a device in simple mode offers. */
export const simpleModePart = {} satisfies SimulatedArea;
