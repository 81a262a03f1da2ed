import type { SimulatedArea } from '../SimulatedArea';

export const growthMapArea = {} satisfies SimulatedArea;
