import { writeFileSync } from 'node:fs';
import { type Comparison, median } from './Comparison.ts';

const ROUNDS = 21;

async function time(work: () => unknown): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}

/** Runs two pieces of work in turns; answers the median milliseconds of each. */
export async function timeSideBySide(ours: () => unknown, theirs: () => unknown) {
  const times: { ours: number; theirs: number }[] = [];
  // The first rounds only warm up the compiler.
  for (let round = -5; round < ROUNDS; round++) {
    const result = { ours: await time(ours), theirs: await time(theirs) };
    if (round >= 0) times.push(result);
  }
  return { ours: median(times.map((result) => result.ours)), theirs: median(times.map((result) => result.theirs)) };
}

export function report(comparison: Comparison): void {
  writeFileSync(process.env.BENCH_RESULT ?? '/dev/stdout', JSON.stringify([comparison]));
}
