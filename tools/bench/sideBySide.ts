import { writeFileSync } from 'node:fs';
import { type Comparison, medianRound, type Round } from './Comparison.ts';

const ROUNDS = 21;

const readClock = (): number => Number(process.hrtime.bigint()) / 1_000_000;

async function time(work: () => unknown): Promise<number> {
  const start = readClock();
  await work();
  return readClock() - start;
}

/** Runs two pieces of work in turns; answers the milliseconds of the median round. */
export async function timeSideBySide(ours: () => unknown, theirs: () => unknown): Promise<Round> {
  // Time stands still in tests.
  jest.useRealTimers();
  const rounds: Round[] = [];
  // The first rounds only warm up the compiler.
  for (let round = -5; round < ROUNDS; round++) {
    const result = { ours: await time(ours), theirs: await time(theirs) };
    if (round >= 0) rounds.push(result);
  }
  return medianRound(rounds);
}

export function report(comparison: Comparison): void {
  writeFileSync(process.env.BENCH_RESULT ?? '/dev/stdout', JSON.stringify([comparison]));
}
