import type { Scenario } from '../../simulator/world/scenarios.ts';

export interface Size {
  width: number;
  height: number;
}

export interface World extends Size {
  scenario: Scenario;
  /** The buttons of each page are tapped too: all, or those that have written something in the world before. */
  taps?: 'tapAll' | 'tapToWrite';
}

export interface Finding extends World {
  routeName: string;
  problem: string;
}

export const describeWorld = ({ scenario, width }: World): string => `${scenario}-${width}`;
