// Types, lint and layer rules, format: all at once, and the output of those that fail.
import { execFile } from 'node:child_process';
import { findSilentRules } from './lint/proveRules.ts';

const checks = {
  types: ['tsc', '--noEmit'],
  lint: ['oxlint', '--type-aware', '--quiet'],
  format: ['biome', 'check', '--max-diagnostics=30'],
};

/**
 * Null means that the command succeeded. A failure without any output gives an empty string, which
 * still counts as a problem.
 */
const run = ([command, ...args]: string[]) =>
  new Promise<string | null>((resolve) => {
    // Output beyond this buffer would end the command and count as a failure.
    execFile(command as string, args, { maxBuffer: 1e8 }, (error, stdout, stderr) => {
      resolve(error ? stdout + stderr : null);
    });
  });

async function proveRules(): Promise<string | null> {
  const silent = await findSilentRules();
  return silent.length ? silent.join('\n') : null;
}

const report = async (name: string, finding: Promise<string | null>): Promise<string | null> => {
  const problems = await finding;
  console.log(problems === null ? `${name}: fine` : `${name}:\n${problems}`);
  return problems;
};

/**
 * All checks start together and each reports when it ends, so the order of the output varies.
 */
const results = await Promise.all([
  ...Object.entries(checks).map(([name, command]) => report(name, run(command))),
  report('rules', proveRules()),
]);
process.exitCode = results.every((problems) => problems === null) ? 0 : 1;
