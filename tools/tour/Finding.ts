import type { Scenario } from '../../simulator/world/scenarios.ts';

export interface Size {
  width: number;
  height: number;
}

export interface World extends Size {
  scenario: Scenario;
}

export interface Finding extends World {
  routeName: string;
  problem: string;
}

export const describeWorld = ({ scenario, width }: World): string => `${scenario}-${width}`;
