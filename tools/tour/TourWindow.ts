import type { Simulator } from '../../simulator/createSimulator.ts';

/** What the simulated phone leaves on its window for the tour. */
export interface TourWindow {
  simulator: Simulator;
  exampleParams: Record<string, Record<string, unknown>>;
  routes: ReadonlyMap<string, string>;
}
