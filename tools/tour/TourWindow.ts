import type { Simulator } from '../../simulator/createSimulator.ts';

/** What the simulated phone leaves on its window for the tour. */
export interface TourWindow {
  simulator: Simulator;
  /** Route name to entry name, of all routes that are built. */
  routes: ReadonlyMap<string, string>;
  loadExampleParams: () => Promise<Record<string, Record<string, unknown> | undefined>>;
}
