// Types, lint and layer rules, format: all at once, and the output of those that fail.
import { execFile } from 'node:child_process';

const checks = {
  types: ['tsc', '--noEmit'],
  lint: ['oxlint', '--type-aware', '--quiet'],
  format: ['biome', 'check', '--max-diagnostics=30'],
};

const run = ([command, ...args]: string[]) =>
  new Promise<string | null>((resolve) => {
    execFile(command as string, args, { maxBuffer: 1e8 }, (error, stdout, stderr) => {
      resolve(error ? stdout + stderr : null);
    });
  });

const results = await Promise.all(
  Object.entries(checks).map(async ([name, command]) => {
    const problems = await run(command);
    console.log(problems === null ? `${name}: fine` : `${name}:\n${problems}`);
    return problems;
  }),
);
process.exitCode = results.every((problems) => problems === null) ? 0 : 1;
