// Opens every built route of the browser app in Chromium, taps every button there, and fails on what a parent must never
// see: a thrown error, a blank page, a missing picture, a cut text, a request that nobody answers, a wait without end.
//
//   npm run tour                    everything
//   npm run tour -- CommonTip       only these routes
//   npm run tour -- --sheet         and contact sheets by area, in dist/tour/
import { existsSync, rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import type { Browser } from 'playwright-core';
import { openBrowser, PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import { drawSheets } from './drawSheets.ts';
import { describeWorld, type Finding, type World } from './Finding.ts';
import type { TourWindow } from './TourWindow.ts';
import { useHands } from './useHands.ts';
import { visitRoutes } from './visitRoutes.ts';

const PICTURES = 'dist/tour';
const IPHONE = { ...PHONE, host: 'ios' } as const;
const SMALL_PHONE = { width: 320, height: 568, host: 'ios' } as const;
/** Its window reaches under its bars. */
const ANDROID = { width: 360, height: 740, host: 'android' } as const;
const WORLDS: World[] = [
  // Every button is tapped in the first, and those that write something once more in the next three.
  { ...IPHONE, scenario: 'normal' },
  { ...IPHONE, scenario: 'writes-refused' },
  { ...IPHONE, scenario: 'late-answers' },
  { ...IPHONE, scenario: 'reads-fail-after-writes' },
  { ...IPHONE, scenario: 'server-down' },
  { ...IPHONE, scenario: 'empty' },
  { ...SMALL_PHONE, scenario: 'normal' },
  { ...SMALL_PHONE, scenario: 'empty' },
  { ...ANDROID, scenario: 'slow-host' },
];
const TABS = 8;

async function readBuiltRoutes(browser: Browser, url: string): Promise<Map<string, string>> {
  const page = await browser.newPage({ viewport: PHONE });
  await page.goto(url, { waitUntil: 'commit' });
  await page.waitForFunction(() => 'simulator' in window, undefined, { timeout: 120_000 });
  const routes = await page.evaluate(() => [...(window as unknown as TourWindow).routes]);
  await page.close();
  return new Map(routes);
}

const { values, positionals } = parseArgs({ options: { sheet: { type: 'boolean' } }, allowPositionals: true });
if (!existsSync('dist/web/index.html')) {
  console.error('There is no built app to look at yet: npm run build');
  process.exit(1);
}
rmSync(PICTURES, { recursive: true, force: true });
const server = await serveFolder(`${process.cwd()}/dist/web`);
const browser = await openBrowser();
const routes = await readBuiltRoutes(browser, server.url);
const routeNames = [...routes.keys()].filter((name) => positionals.length === 0 || positionals.includes(name));

const byHand = await useHands(browser, server.url, IPHONE, routeNames);
const findings: Finding[] = byHand.map((found) => ({ ...WORLDS[0]!, ...found }));
for (const phone of [IPHONE, SMALL_PHONE, ANDROID]) {
  const waiting = [...routeNames];
  const tour = {
    browser,
    url: server.url,
    phone,
    worlds: WORLDS.filter(({ width }) => width === phone.width),
    takeRoute: () => waiting.shift(),
    pictureFolder: values.sheet ? PICTURES : undefined,
  };
  const found = await Promise.all(Array.from({ length: Math.min(TABS, routeNames.length) }, () => visitRoutes(tour)));
  findings.push(...found.flat());
}
if (values.sheet) await drawSheets(PICTURES, WORLDS, routes);
await browser.close();
server.close();

const byProblem = Map.groupBy(findings, ({ routeName, problem }) => `${routeName}: ${problem}`);
for (const [problem, found] of byProblem) console.log(`${problem}\n  in ${found.map(describeWorld).join(', ')}\n`);
const failedPages = new Set(findings.map((finding) => `${finding.routeName} ${describeWorld(finding)}`)).size;
console.log(`${routeNames.length * WORLDS.length - failedPages} passed, ${failedPages} failed`);
process.exitCode = failedPages > 0 ? 1 : 0;
