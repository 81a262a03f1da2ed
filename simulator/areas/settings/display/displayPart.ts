import type { SimulatedArea } from '../../SimulatedArea';

/** The device's screen and launcher. */
export const displayPart = {} satisfies SimulatedArea;
