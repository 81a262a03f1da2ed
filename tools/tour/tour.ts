// Opens every built route of the browser app in Chromium and fails on what a parent must never see: a thrown error, a
// blank page, a missing picture, a cut text, a request that nobody answers, a wait without end.
//
//   npm run tour                    everything
//   npm run tour -- CommonTip       only these routes
//   npm run tour -- --sheet         and contact sheets by area, in dist/tour/
import { rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import type { Browser } from 'playwright-core';
import { openBrowser, PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import { drawSheets } from './drawSheets.ts';
import { describeWorld, type Finding, type World } from './Finding.ts';
import type { TourWindow } from './TourWindow.ts';
import { visitWorld } from './visitWorld.ts';

const PICTURES = 'dist/tour';
const SIZES = [PHONE, { width: 320, height: 568 }];
const SCENARIOS = ['normal', 'server-down', 'empty'];
const WORLDS: World[] = SIZES.flatMap((size) => SCENARIOS.map((scenario) => ({ ...size, scenario })));
const TABS = 8;

async function readBuiltRoutes(browser: Browser, url: string): Promise<Map<string, string>> {
  const page = await browser.newPage({ viewport: PHONE });
  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction(() => 'simulator' in window, undefined, { timeout: 120_000 });
  const routes = await page.evaluate(() => [...(window as unknown as TourWindow).routes]);
  await page.close();
  return new Map(routes);
}

/** Equal shares of all visits, so that no tab waits for the others. */
function share(routeNames: string[]): { world: World; routeNames: string[] }[] {
  const perShare = Math.max(4, Math.ceil((routeNames.length * WORLDS.length) / TABS / 3));
  return WORLDS.flatMap((world) =>
    Array.from({ length: Math.ceil(routeNames.length / perShare) }, (_, index) => ({
      world,
      routeNames: routeNames.slice(index * perShare, (index + 1) * perShare),
    })),
  );
}

const { values, positionals } = parseArgs({ options: { sheet: { type: 'boolean' } }, allowPositionals: true });
rmSync(PICTURES, { recursive: true, force: true });
const server = await serveFolder(`${process.cwd()}/dist/web`);
const browser = await openBrowser();
const routes = await readBuiltRoutes(browser, server.url);
const routeNames = [...routes.keys()].filter((name) => positionals.length === 0 || positionals.includes(name));

const findings: Finding[] = [];
const visits = share(routeNames);
await Promise.all(
  Array.from({ length: TABS }, async () => {
    for (let visit = visits.shift(); visit; visit = visits.shift()) {
      findings.push(...(await visitWorld(browser, server.url, visit.world, visit.routeNames, PICTURES)));
    }
  }),
);
if (values.sheet) await drawSheets(PICTURES, WORLDS, routes);
await browser.close();
server.close();

const byProblem = Map.groupBy(findings, ({ routeName, problem }) => `${routeName}: ${problem}`);
for (const [problem, found] of byProblem) console.log(`${problem}\n  in ${found.map(describeWorld).join(', ')}\n`);
const failedPages = new Set(findings.map((finding) => `${finding.routeName} ${describeWorld(finding)}`)).size;
console.log(`${routeNames.length * WORLDS.length - failedPages} passed, ${failedPages} failed`);
process.exitCode = failedPages > 0 ? 1 : 0;
