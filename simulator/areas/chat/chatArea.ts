import type { SimulatedArea } from '../SimulatedArea';

export const chatArea = {} satisfies SimulatedArea;
