import type { SimulatedArea } from '../SimulatedArea';

export const memoroArea = {} satisfies SimulatedArea;
