/** One line of the report: the app beside what it is measured against. */
export interface Comparison {
  what: string;
  ours: number;
  /** What else was measured in the same rounds; without it the aim is for our own figure. */
  against?: { what: string; theirs: number };
  unit: string;
  /** The highest ratio that we want. */
  aim?: number;
  /** Explains a miss. */
  notes?: string[];
}

export function median(values: number[]): number {
  const sorted = values.toSorted((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? Number.NaN;
}

export interface Round {
  ours: number;
  theirs: number;
}

/** The round in the middle by its ratio: both sides of one round had the same share of the machine. */
export function medianRound(rounds: Round[]): Round {
  const sorted = rounds.toSorted((a, b) => a.ours / a.theirs - b.ours / b.theirs);
  return sorted[Math.floor(sorted.length / 2)] ?? { ours: Number.NaN, theirs: Number.NaN };
}
