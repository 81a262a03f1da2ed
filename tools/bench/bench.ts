// Measures the app beside what it could be at best, and prints one table. It is a report and fails nothing.
// `npm run bench chat dialog` measures only what has one of these words in its name.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { openBrowser } from '../browser/openBrowser.ts';
import type { Comparison } from './Comparison.ts';
import { prepareApp } from './exportApp.ts';
import { findForeignCode } from './foreignCode.ts';
import { runInTests } from './inTests.ts';
import { compareOpening } from './openingByAddress.ts';
import { measureDialog } from './openingDialog.ts';
import { compareSettingPages } from './openingSettings.ts';
import { printTable } from './printTable.ts';
import { findRestless } from './restingPages.ts';
import { compareScrolling } from './scrolling.ts';
import { compareStartingCode } from './startingCode.ts';

const root = path.join(import.meta.dirname, '../..');
/**
 * A new folder for each run: the built app and the results of the benches under Jest go into it,
 * and it is removed at the end.
 */
const folder = mkdtempSync(path.join(tmpdir(), 'velko-bench-'));
/**
 * Nothing is built yet. The first measurement that calls this starts the export and the later ones
 * get the same promise, so a failed build fails each of them too.
 */
const buildApp = prepareApp(root, `${folder}/app`);
const browser = await openBrowser();

const measurements: Record<string, () => Promise<Comparison[]>> = {
  'code at the start': compareStartingCode,
  'setting pages': async () => compareSettingPages(browser, await buildApp()),
  "other screens' code": async () => findForeignCode(browser, await buildApp()),
  'opening by address': async () => compareOpening(browser, await buildApp()),
  'resting pages': async () => findRestless(browser, await buildApp()),
  'device messages': () => runInTests('deviceMessages', folder),
  'a page of chat': () => runInTests('chatPage', folder),
  'scrolling lists': async () => compareScrolling(browser, await buildApp()),
  'a dialog': async () => measureDialog(browser, await buildApp()),
};

const words = process.argv.slice(2);
const results: Comparison[] = [];
const failures: string[] = [];
for (const [name, measure] of Object.entries(measurements)) {
  // Matches a part of the name and heeds case: `page` picks 'setting pages', 'resting pages' and
  // 'a page of chat'. Without words everything runs.
  if (words.length > 0 && !words.some((word) => name.includes(word))) continue;
  console.log(`Measuring ${name} ...`);
  try {
    // One measurement ends before the next begins, so that they don't take the machine from each
    // other.
    results.push(...(await measure()));
  } catch (error) {
    // A failure is kept for the end, below the table, and the other measurements still run.
    failures.push(`Could not measure ${name}: ${(error as Error).message}`);
  }
}
await browser.close();
rmSync(folder, { recursive: true, force: true });

printTable(results);
for (const failure of failures) console.log(`\n${failure}`);
