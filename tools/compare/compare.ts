// Presses every button of every page in this state of the app and in an earlier one, and tells what pages show, open and
// send differently. What isn't committed yet counts, too.
//
//   npm run compare -- main                                    every page
//   npm run compare -- main BookSeriesSets,BookrackHome        only these
//   npm run compare -- main --scenario=empty --host=android    in another world, on another phone
import { type ChildProcess, execFileSync, spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, existsSync, mkdirSync, readFileSync, realpathSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { parseArgs } from 'node:util';
import type { PageReport } from '../../simulator/testing/everyPage/Witness.ts';
import { type Pages, tellDifferences } from './tellDifferences.ts';

/** What looks at the pages. Both states get the same, also one from before there was any. */
const EYES = 'simulator/testing';
const TELLS_EVERY_MS = 1000;
const LONGEST_FAILURE = 2000;

const { values: world, positionals } = parseArgs({
  options: { scenario: { type: 'string', default: 'normal' }, host: { type: 'string', default: 'ios' } },
  allowPositionals: true,
});
const [base = 'main', pages = ''] = positionals;

function giveUp(reason: string): never {
  console.error(reason);
  process.exit(1);
}

/** The same each time, since Jest finds what it has translated by its place. Others may compare meanwhile. */
function createFolder(): string {
  const name = `${realpathSync(tmpdir())}/velko-compare-`;
  let number = 1;
  while (existsSync(name + number)) number++;
  mkdirSync(name + number);
  return name + number;
}

const { status, stdout: commit } = spawnSync('git', ['rev-parse', '--verify', '--quiet', `${base}^{commit}`]);
if (status !== 0) giveUp(`There is no commit "${base}".`);
if (!['ios', 'android'].includes(world.host)) giveUp('The host is ios or android.');

const folder = createFolder();
const running = new Set<ChildProcess>();
process.on('exit', () => {
  for (const { pid } of running) {
    try {
      // With all that it has started itself. The command `kill` won't do: some versions then end everything.
      if (pid) process.kill(-pid, 'SIGKILL');
    } catch {
      // It has just ended.
    }
  }
  rmSync(folder, { recursive: true, maxRetries: 5 });
});
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit(130));

function checkOut(place: string): void {
  mkdirSync(place);
  const files = execFileSync('git', ['archive', String(commit).trim()], { maxBuffer: Number.POSITIVE_INFINITY });
  execFileSync('tar', ['-xf', '-', '-C', place], { input: files });
  cpSync(EYES, `${place}/${EYES}`, { recursive: true });
  symlinkSync(`${process.cwd()}/node_modules`, `${place}/node_modules`);
}

const readLines = (state: string): string[] =>
  readFileSync(`${folder}/${state}.jsonl`, 'utf8').split('\n').slice(0, -1);

async function look(state: string, cwd: string): Promise<Pages> {
  const file = `${folder}/${state}.jsonl`;
  writeFileSync(file, '');
  const env = { ...process.env, EVERY_PAGE: '1', PAGE: pages, WITNESS: JSON.stringify({ ...world, file }) };
  const workers = Math.ceil(availableParallelism() / 2);
  const jest = spawn('jest', [`${EYES}/everyPage/part`, `--maxWorkers=${workers}`], { cwd, env, detached: true });
  running.add(jest);
  let words = '';
  for (const stream of [jest.stdout, jest.stderr]) stream.on('data', (part) => (words += part));
  const [code] = await once(jest, 'close');
  running.delete(jest);
  if (code !== 0) {
    const what = `Something fails on the pages as they are ${state}:\n${words.slice(0, LONGEST_FAILURE)}`;
    // The others can still be compared.
    if (readLines(state).length === 0) giveUp(what);
    console.error(what);
  }
  return new Map(
    readLines(state)
      .map((line) => JSON.parse(line) as PageReport)
      .map(({ page, ways }) => [page, ways]),
  );
}

function tellProgress(): void {
  const lines = [...readLines('before'), ...readLines('now')];
  const [count] = /(?<=^{"pages":)\d+/.exec(lines[0] ?? '') ?? [];
  if (count) process.stderr.write(`${Math.floor((50 * lines.length) / Number(count))} %\r`);
}

checkOut(`${folder}/before`);
const progress = setInterval(tellProgress, TELLS_EVERY_MS);
const [before, now] = await Promise.all([look('before', `${folder}/before`), look('now', process.cwd())]);
clearInterval(progress);
const unknown = pages.split(',').filter((page) => page && !before.has(page) && !now.has(page));
if (unknown.length > 0) giveUp(`There is no page ${unknown.join(', ')}.`);
console.log(tellDifferences(before, now).join('\n') || `Nothing has changed. Pages: ${now.size}`);
