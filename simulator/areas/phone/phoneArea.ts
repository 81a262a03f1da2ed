import type { SimulatedArea } from '../SimulatedArea';

export const phoneArea = {} satisfies SimulatedArea;
