import type { SimulatedArea } from '../SimulatedArea';

export const recordNoteArea = {} satisfies SimulatedArea;
