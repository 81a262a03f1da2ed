import type { SimulatedArea } from '../SimulatedArea';

export const contentArea = {} satisfies SimulatedArea;
