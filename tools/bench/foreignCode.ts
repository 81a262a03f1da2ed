/*
 * Opens one route of each entry in a page of its own and notes which screens' scripts the browser
 * requests there. The routes come from a map that the running app keeps in its window, and a
 * script is known by the controller in its file name. The figure reported is the number of notes.
 */
import type { Browser } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import type { TourWindow } from '../tour/TourWindow.ts';
import type { Comparison } from './Comparison.ts';

/** One built route of each entry. */
async function findRoutes(browser: Browser, url: string): Promise<string[]> {
  const page = await browser.newPage({ viewport: PHONE });
  await page.goto(url);
  await page.waitForFunction(() => 'simulator' in window);
  const routeNames = await page.evaluate(() => {
    const { routes } = window as unknown as TourWindow;
    // With the entry as the key, the last of its routes remains: a and b of entry X and c of entry
    // Y give b and c.
    return [...new Map([...routes].map(([routeName, entryName]) => [entryName, routeName])).values()];
  });
  await page.close();
  return routeNames;
}

/** The screens whose code the browser has fetched when one of them was opened. Each screen has a file of its own. */
async function findFetchedScreens(browser: Browser, url: string, routeName: string): Promise<string[]> {
  const page = await browser.newPage({ viewport: PHONE });
  const fetched: string[] = [];
  page.on('request', (request) => {
    // Takes `Chat` from a path such as `/ChatController-1a2b.js`; other requests are passed over.
    const screen = /\/(\w+)Controller-\w+\.js/.exec(request.url())?.[1];
    if (screen) fetched.push(screen);
  });
  // The wait begins before the page is opened, or an early request could be missed. Its timeout is
  // swallowed, so that a screen that never comes ends as a note and doesn't stop the measurement.
  const own = page.waitForRequest((request) => request.url().includes(`/${routeName}Controller-`)).catch(() => {});
  await page.goto(`${url}/?route=${routeName}`);
  await own;
  await page.waitForLoadState('networkidle');
  await page.close();
  return fetched;
}

/** Opening an entry must not load the screens of others. */
export async function findForeignCode(browser: Browser, app: string): Promise<Comparison[]> {
  const server = await serveFolder(app);
  const routeNames = await findRoutes(browser, server.url);
  const notes: string[] = [];
  for (const routeName of routeNames) {
    const fetched = await findFetchedScreens(browser, server.url, routeName);
    // This counts as well, or a page that loads nothing would look perfect.
    if (!fetched.includes(routeName)) notes.push(`${routeName} itself was not fetched`);
    notes.push(...fetched.filter((name) => name !== routeName).map((name) => `${routeName} also fetches ${name}`));
  }
  server.close();
  const what = `Other screens' code fetched when an entry opens (${routeNames.length} entries)`;
  return [{ what, ours: notes.length, unit: 'screens', aim: 0, notes }];
}
