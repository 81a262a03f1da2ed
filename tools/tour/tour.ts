// Opens every route of the built browser app in Chromium, with the server up and down, and fails on a thrown error,
// a page without content, a picture that is missing, a request that nobody answers or a wait without end.
import type { Browser, Page } from 'playwright-core';
import { openBrowser, PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import type { TourWindow } from './TourWindow.ts';

const SCENARIOS = ['normal', 'server-down'];
const TABS = 6;
const SETTLE_MS = 350;
/** Pages that load something big show it a little later. */
const LONGEST_WAIT_MS = 5000;

interface Finding {
  scenario: string;
  routeName: string;
  problem: string;
}

const findings: Finding[] = [];
let opened = 0;

async function openRoute(page: Page, routeName: string): Promise<string | null> {
  return page.evaluate(
    async ([name, settle, longestWait]) => {
      const { simulator, exampleParams, routes } = window as unknown as TourWindow;
      const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
      const { phone } = simulator;
      // The phone's home screen stays under the page.
      const measure = () => document.body.innerText.length + document.images.length * 10;
      const home = measure();
      phone.openEntry(routes.get(name) ?? '', name, exampleParams[name]);
      await sleep(settle);
      const isReady = () => phone.getScreen().wait === null && measure() > home + 4;
      for (let waited = 0; !isReady() && waited < longestWait; waited += 100) await sleep(100);
      const problem =
        phone.getScreen().wait !== null ? 'the wait indicator stays' : isReady() ? null : 'the page is blank';
      phone.change({ layers: [], wait: null, dialog: null, toast: null });
      await sleep(30);
      return problem;
    },
    [routeName, SETTLE_MS, LONGEST_WAIT_MS] as const,
  );
}

async function visit(browser: Browser, url: string, scenario: string, routeNames: string[]): Promise<void> {
  const context = await browser.newContext({ viewport: PHONE, reducedMotion: 'reduce' });
  const page = await context.newPage();
  let routeName = 'start';
  const note = (problem: string) => findings.push({ scenario, routeName, problem });
  page.on('pageerror', (error) => note(error.stack ?? error.message));
  page.on('console', (message) => message.type() === 'error' && note(message.text()));
  page.on('response', (response) => response.status() >= 400 && note(`${response.status()} ${response.url()}`));
  await page.goto(`${url}/?scenario=${scenario}`);
  await page.waitForFunction(() => 'simulator' in window);
  for (routeName of routeNames) {
    const problem = await openRoute(page, routeName);
    if (problem) note(problem);
    opened++;
  }
  await context.close();
}

async function readRoutes(browser: Browser, url: string): Promise<string[]> {
  const page = await browser.newPage({ viewport: PHONE });
  await page.goto(url);
  await page.waitForFunction(() => 'simulator' in window);
  const routeNames = await page.evaluate(() => [...(window as unknown as TourWindow).routes.keys()]);
  await page.close();
  return routeNames;
}

const server = await serveFolder(`${process.cwd()}/dist/web`);
const browser = await openBrowser();
const wanted = process.argv.slice(2);
const routeNames = (await readRoutes(browser, server.url)).filter((name) => !wanted.length || wanted.includes(name));
for (const scenario of SCENARIOS) {
  const shares = Array.from({ length: TABS }, (_, tab) => routeNames.filter((_name, index) => index % TABS === tab));
  await Promise.all(shares.map((share) => visit(browser, server.url, scenario, share)));
}
await browser.close();
server.close();

for (const { scenario, routeName, problem } of findings) console.log(`${routeName} (${scenario}): ${problem}\n`);
console.log(
  `${opened - new Set(findings.map((f) => f.scenario + f.routeName)).size} passed, ${findings.length} failed`,
);
process.exitCode = findings.length > 0 ? 1 : 0;
