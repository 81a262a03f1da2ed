import type { SimulatedArea } from '../../SimulatedArea';

/** All settings at a glance, the search and the notices. */
export const homePart = {} satisfies SimulatedArea;
