import type { SimulatedArea } from '../SimulatedArea';

export const storeArea = {} satisfies SimulatedArea;
