import type { Browser } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import type { TourWindow } from '../tour/TourWindow.ts';
import { type Comparison, medianRound, type Round } from './Comparison.ts';

const ROUNDS = 15;

/** Opens the setting page with one of its samples and answers after how many milliseconds its first rows stand. */
async function openSample(sample: string): Promise<number> {
  const ROW_ON_FIRST_SCREEN = '选项 10';
  const { phone } = (window as unknown as TourWindow).simulator;
  const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));
  const start = performance.now();
  phone.openEntry('setting', 'BaseSetting', { sample });
  const isShown = () => document.body.textContent?.includes(ROW_ON_FIRST_SCREEN);
  while (!isShown()) await nextFrame();
  await nextFrame();
  const duration = performance.now() - start;
  phone.close();
  // What the page still has to do must not slow the next one down.
  await new Promise((resolve) => setTimeout(resolve, 400));
  return duration;
}

/** A setting page with 300 options, beside the platform's own list with the same rows. */
export async function compareSettingPages(browser: Browser, app: string): Promise<Comparison[]> {
  const server = await serveFolder(app);
  const page = await browser.newPage({ viewport: PHONE, reducedMotion: 'reduce' });
  await page.goto(server.url);
  await page.waitForFunction(() => 'simulator' in window);
  const rounds: Round[] = [];
  for (let round = 0; round <= ROUNDS; round++) {
    const result = { ours: await page.evaluate(openSample, 'many'), theirs: await page.evaluate(openSample, 'bare') };
    // The first round also loads the pages' code.
    if (round > 0) rounds.push(result);
  }
  await page.close();
  server.close();
  const { ours, theirs } = medianRound(rounds);
  const against = { what: "the platform's list", theirs };
  return [{ what: 'Opening a page of 300 settings', ours, against, unit: 'ms', aim: 1.5 }];
}
