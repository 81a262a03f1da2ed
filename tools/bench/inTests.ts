import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import type { Comparison } from './Comparison.ts';

/** Runs a `.bench.ts` file where the tests run, with their SQLite and their simulated phone. */
export async function runInTests(name: string, folder: string): Promise<Comparison[]> {
  const resultFile = `${folder}/${name}.json`;
  await promisify(execFile)('jest', ['--testMatch', `**/tools/bench/${name}.bench.ts`], {
    env: { ...process.env, BENCH_RESULT: resultFile },
  });
  return JSON.parse(readFileSync(resultFile, 'utf8')) as Comparison[];
}
