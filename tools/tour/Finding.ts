export interface World {
  scenario: string;
  width: number;
  height: number;
}

export interface Finding extends World {
  routeName: string;
  problem: string;
}

export const describeWorld = ({ scenario, width }: World): string => `${scenario}-${width}`;
