import type { SimulatedArea } from '../SimulatedArea';

export const booksArea = {} satisfies SimulatedArea;
