import type { SimulatedArea } from '../SimulatedArea';

export const netdiskArea = {} satisfies SimulatedArea;
