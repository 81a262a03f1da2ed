import type { Simulator } from '../../simulator/createSimulator.ts';

/** What the simulated phone leaves on its window for the tour. */
export interface TourWindow {
  simulator: Simulator;
  exampleParams: Record<string, Record<string, unknown>>;
  /** Route name to entry name, of all routes and of those that are not built. */
  routes: ReadonlyMap<string, string>;
  unbuiltRoutes: Record<string, string[]>;
}
