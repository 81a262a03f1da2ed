import type { Simulator } from '../../simulator/createSimulator.ts';
import type { Scenario } from '../../simulator/world/scenarios.ts';

/** What the simulated phone leaves on its window for the tour, and the tour's own guest there. */
export interface TourWindow {
  simulator: Simulator;
  /** Route name to entry name, of all routes that are built. */
  routes: ReadonlyMap<string, string>;
  loadExampleParams: () => Promise<Record<string, Record<string, unknown> | undefined>>;
  loadExampleScenarios: () => Promise<Record<string, Scenario | undefined>>;
  enterScenario: (scenario: Scenario) => Promise<void>;
  guest: {
    /** Opens a page and answers what is wrong with it. */
    open: (routeName: string, scenario: Scenario) => Promise<string[]>;
    /** Taps every button of the open page, and those of the dialogs that open. */
    tapAll: () => Promise<string[]>;
    /** Repeats in another world the taps that made the page write something. */
    writeAgain: (scenario: Scenario) => Promise<string[]>;
  };
}
