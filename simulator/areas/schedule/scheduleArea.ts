import type { SimulatedArea } from '../SimulatedArea';

export const scheduleArea = {} satisfies SimulatedArea;
