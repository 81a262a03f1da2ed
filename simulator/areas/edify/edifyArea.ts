import type { SimulatedArea } from '../SimulatedArea';

export const edifyArea = {} satisfies SimulatedArea;
