import type { SimulatedArea } from '../SimulatedArea';

export const englishArea = {} satisfies SimulatedArea;
