/*
 * Types for what a tour visits and finds, each extending the last.
 */
import type { Scenario } from '../../simulator/world/scenarios.ts';

export interface Size {
  width: number;
  height: number;
}

/** A phone to visit the pages on. */
export interface Phone extends Size {
  host: 'android' | 'ios';
}

export interface World extends Phone {
  scenario: Scenario;
}

export interface Finding extends World {
  routeName: string;
  problem: string;
}

/**
 * Height is left out: a 320 wide iOS phone in "normal" gives "normal-320".
 */
export const describeWorld = ({ scenario, width, host }: World): string =>
  `${scenario}-${width}${host === 'android' ? '-android' : ''}`;
