// Measures the app's speed beside what it could be at best, and prints one table. It judges nothing: machines differ.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { openBrowser } from '../browser/openBrowser.ts';
import type { Comparison } from './Comparison.ts';
import { findForeignCode } from './evaluatedCode.ts';
import { exportApp } from './exportApp.ts';
import { runInTests } from './inTests.ts';
import { measureDialog } from './openingDialog.ts';
import { compareOpening } from './openingPages.ts';
import { printTable } from './printTable.ts';
import { compareScrolling } from './scrolling.ts';

const root = path.join(import.meta.dirname, '../..');
const folder = mkdtempSync(path.join(tmpdir(), 'velko-bench-'));

console.log('Building the app and a bare one ...');
const app = await exportApp(root, `${folder}/app`);
const developmentApp = await exportApp(root, `${folder}/development`, '--dev');
const bareApp = await exportApp(path.join(import.meta.dirname, 'bare'), `${folder}/bare`);

const browser = await openBrowser();
const measurements: Record<string, () => Promise<Comparison[]>> = {
  'opening a first page': () => compareOpening(browser, app, bareApp),
  "other areas' code": () => findForeignCode(browser, developmentApp),
  'device messages': () => runInTests('deviceMessages', folder),
  'a page of chat': () => runInTests('chatPage', folder),
  'scrolling lists': () => compareScrolling(browser, app),
  'opening a dialog': () => measureDialog(browser, app),
};

const results: Comparison[] = [];
const failures: string[] = [];
const wanted = process.argv.slice(2);
for (const [name, measure] of Object.entries(measurements)) {
  if (wanted.length > 0 && !wanted.some((word) => name.includes(word))) continue;
  console.log(`Measuring ${name} ...`);
  try {
    results.push(...(await measure()));
  } catch (error) {
    failures.push(`Could not measure ${name}: ${(error as Error).message}`);
  }
}
await browser.close();
rmSync(folder, { recursive: true, force: true });

printTable(results);
for (const failure of failures) console.log(`\n${failure}`);
