import type { SimulatedArea } from '../SimulatedArea';

export const groupsArea = {} satisfies SimulatedArea;
