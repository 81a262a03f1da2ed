import type { SimulatedArea } from '../../SimulatedArea';

/** Who can call the device, and whom it calls. */
export const phonePart = {} satisfies SimulatedArea;
