/*
 * Takes routes from a shared source until it gives none, and tries each in every world of the tour
 * on one page. Problems come back from functions run inside that page and are tagged here with
 * world and route. The page is reused as long as routes yield no findings, and is replaced after
 * one that does.
 */
import { mkdirSync } from 'node:fs';
import type { Browser, Page } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { describeWorld, type Finding, type Phone, type World } from './Finding.ts';
import { findCutTexts } from './findCutTexts.ts';
import { findUnderBars } from './findUnderBars.ts';
import { sendGuest } from './sendGuest.ts';
import type { TourWindow } from './TourWindow.ts';

interface Tour {
  browser: Browser;
  url: string;
  phone: Phone;
  /**
   * Their order counts: a world in WRITTEN_AGAIN opens nothing itself, so one that opens the route
   * has to come before it.
   */
  worlds: World[];
  /** Each takes the next one, so that no tab waits for the others. */
  takeRoute: () => string | undefined;
  pictureFolder?: string;
}

async function openPhone({ browser, url, phone: { width, height, host }, pictureFolder }: Tour): Promise<Page> {
  const context = await browser.newContext({ viewport: { width, height }, reducedMotion: 'reduce' });
  const page = await context.newPage();
  await page.addInitScript(sendGuest);
  await page.goto(`${url}/?host=${host}`, { waitUntil: 'commit' });
  // The navigation is answered at commit, before the page's scripts have run, so the guest can be
  // called only after this wait.
  await page.waitForFunction(() => 'simulator' in window, undefined, { timeout: 120_000 });
  // What nobody looks at needn't be painted.
  if (!pictureFolder) await page.addStyleTag({ content: 'html { opacity: 0 }' });
  return page;
}

/** Worlds in which only what writes something is tapped once more. */
const WRITTEN_AGAIN = new Set<World['scenario']>(['writes-refused', 'late-answers', 'reads-fail-after-writes']);

async function visit(page: Page, routeName: string, world: World, pictureFolder?: string): Promise<string[]> {
  const { scenario, width } = world;
  if (WRITTEN_AGAIN.has(scenario)) {
    return page.evaluate((name) => (window as unknown as TourWindow).guest.writeAgain(name), scenario);
  }
  // Runs inside the page, where variables from here don't exist; route and scenario therefore
  // travel as its argument.
  const open = (next: { routeName: string; scenario: World['scenario'] }) =>
    (window as unknown as TourWindow).guest.open(next.routeName, next.scenario);
  const problems = await page.evaluate(open, { routeName, scenario });
  problems.push(...(await page.evaluate(findCutTexts)));
  const bars = await page.evaluate(() => (window as unknown as TourWindow).simulator.host.phone.screen.bars);
  if (bars.top > 0) problems.push(...(await page.evaluate(findUnderBars, bars)));
  if (pictureFolder) {
    const folder = `${pictureFolder}/${describeWorld(world)}`;
    mkdirSync(folder, { recursive: true });
    await page.screenshot({ path: `${folder}/${routeName}.jpg`, type: 'jpeg', quality: 80 });
  }
  // Tapping comes last, so that the texts, bars and picture above show the route as it was opened.
  if (scenario === 'normal' && width === PHONE.width) {
    problems.push(...(await page.evaluate(() => (window as unknown as TourWindow).guest.tapAll())));
  }
  return problems;
}

/** Opens routes one after the other on a phone of their own, in each of the worlds. */
export async function visitRoutes(tour: Tour): Promise<Finding[]> {
  const findings: Finding[] = [];
  let page = await openPhone(tour);
  for (let routeName = tour.takeRoute(); routeName; routeName = tour.takeRoute()) {
    const visited = routeName;
    // With 4 findings before a route and 5 after its worlds, the page is replaced; with 4 still,
    // it serves the next route.
    const known = findings.length;
    for (const world of tour.worlds) {
      // A visit that throws becomes a finding too, so the route's remaining worlds are still
      // tried.
      const problems = await visit(page, routeName, world, tour.pictureFolder).catch((failure) => [String(failure)]);
      findings.push(...problems.map((problem) => ({ ...world, routeName: visited, problem })));
    }
    if (findings.length === known) continue;
    // What went wrong may have left something behind.
    await page.context().close();
    page = await openPhone(tour);
  }
  await page.context().close();
  return findings;
}
