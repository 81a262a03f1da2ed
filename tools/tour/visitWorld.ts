/*
 * Visits the given routes in a single world, all on one page, and gathers what the page reports by
 * itself together with what the checks run in it return. Both go through one function that stamps
 * them with the current route.
 */
import { mkdirSync } from 'node:fs';
import type { Browser } from 'playwright-core';
import { describeWorld, type Finding, type World } from './Finding.ts';
import { findCutTexts } from './findCutTexts.ts';
import { openRoute } from './openRoute.ts';

/** Opens routes one after the other on a phone of their own and keeps a picture of each. */
export async function visitWorld(
  browser: Browser,
  url: string,
  world: World,
  routeNames: string[],
  pictureFolder: string,
): Promise<Finding[]> {
  const findings: Finding[] = [];
  let routeName = 'start';
  // Reads the route when called, so a late error counts for the route being visited at that
  // moment, and one during loading for 'start'.
  const note = (problem: string) => findings.push({ ...world, routeName, problem });

  const { scenario, width, height } = world;
  const context = await browser.newContext({ viewport: { width, height }, reducedMotion: 'reduce' });
  const page = await context.newPage();
  // The listeners are set before the navigation, or errors while loading would be missed.
  page.on('pageerror', (error) => note(error.stack ?? error.message));
  page.on('console', (message) => message.type() === 'error' && note(message.text()));
  page.on('response', (response) => response.status() >= 400 && note(`${response.status()} ${response.url()}`));
  await page.goto(`${url}/?scenario=${scenario}`, { waitUntil: 'commit' });
  await page.waitForFunction(() => 'simulator' in window, undefined, { timeout: 120_000 });

  const folder = `${pictureFolder}/${describeWorld(world)}`;
  mkdirSync(folder, { recursive: true });
  // Assigns the outer variable instead of declaring its own, since the listeners' findings take
  // their route from it.
  for (routeName of routeNames) {
    for (const problem of await page.evaluate(openRoute, routeName)) note(problem);
    for (const problem of await page.evaluate(findCutTexts)) note(problem);
    await page.screenshot({ path: `${folder}/${routeName}.jpg`, type: 'jpeg', quality: 80 });
  }
  await context.close();
  return findings;
}
