/*
 * Proves the lint rules by breaking them. The sample lines of the rule files are written as small
 * probe files into a temporary folder laid out like the project, the linter runs there once, and
 * the probes missing from its report are returned. An empty answer means that each line was
 * reported.
 */
import { execFile } from 'node:child_process';
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { BREAKING_LINES } from './layers.ts';
import { LINES_NOT_FOR_PHONES } from './phoneRules.ts';
import { SCROLLING_LINES } from './scrollRules.ts';
import { LINES_AROUND_SHARED_PIECES } from './sharedPieces.ts';

const ROOT = join(import.meta.dirname, '../..');
const CONFIG = 'oxlint.config.mts';

/** A rule that never fires looks like code that never breaks it. Answers the breaking lines that the linter let pass. */
export async function findSilentRules(): Promise<string[]> {
  const folder = await mkdtemp(join(tmpdir(), 'rules-'));
  try {
    await writeFile(join(folder, CONFIG), `export { default } from ${JSON.stringify(join(ROOT, CONFIG))};\n`);
    const linesOfAreas = [...LINES_NOT_FOR_PHONES, ...LINES_AROUND_SHARED_PIECES, ...SCROLLING_LINES];
    const lines = [...BREAKING_LINES, ...linesOfAreas.map((line) => ['app/guard/Probe.tsx', line] as const)];
    const probes = lines.map(([file, line], index) => {
      // The index keeps lines for the same file apart: `app/guard/Probe.ts` at index 3 becomes
      // `app/guard/Probe3.ts`, by which the report is searched later.
      const path = file.replace('Probe', `Probe${index}`);
      return { path, line, text: `${line}\n` };
    });
    for (const { path, text } of probes) {
      await mkdir(join(folder, dirname(path)), { recursive: true });
      await writeFile(join(folder, path), text);
    }
    const report = await new Promise<string>((resolve) => {
      // The error is ignored, since a linter that finds problems exits with a failure, which is
      // the aim here.
      execFile(join(ROOT, 'node_modules/.bin/oxlint'), ['--format=unix'], { cwd: folder }, (_error, stdout, stderr) =>
        resolve(stdout + stderr),
      );
    });
    const fired = report.split('\n').filter((line) => line.includes('no-restricted-'));
    return probes
      .filter(({ path }) => !fired.some((line) => line.includes(path)))
      .map(({ path, line }) => `${path} may have: ${line}`);
  } finally {
    await rm(folder, { recursive: true });
  }
}
