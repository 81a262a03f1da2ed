import type { SimulatedServer } from './SimulatedServer';

/** What each area of the app asks the server, one file of answers for each. */
export const areaAnswers: ((server: SimulatedServer) => void)[] = [];
