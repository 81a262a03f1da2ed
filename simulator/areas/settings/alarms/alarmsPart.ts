import type { SimulatedArea } from '../../SimulatedArea';

/** Alarms and the schedule. */
export const alarmsPart = {} satisfies SimulatedArea;
