import type { Browser } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import type { Comparison } from './Comparison.ts';

/** Pages with something that moves when it is touched, or has just moved. */
const PAGES = ['BaiduSpaceManager', 'SettingSearchResultSetting', 'AccountContactsOrder', 'FindDevice'];
const STANDS_AFTER_MS = 3000;

/** Answers how many times within a second the page wants to draw a frame. */
function countFrames(): Promise<number> {
  const requestFrame = window.requestAnimationFrame;
  let frames = 0;
  window.requestAnimationFrame = (draw) => {
    frames++;
    return requestFrame(draw);
  };
  return new Promise((resolve) => {
    setTimeout(() => {
      window.requestAnimationFrame = requestFrame;
      resolve(frames);
    }, 1000);
  });
}

/** A page that nobody touches must not cost a phone's battery. */
export async function findRestless(browser: Browser, app: string): Promise<Comparison[]> {
  const server = await serveFolder(app);
  const notes: string[] = [];
  let ours = 0;
  for (const routeName of PAGES) {
    const page = await browser.newPage({ viewport: PHONE });
    await page.goto(`${server.url}/?route=${routeName}`, { waitUntil: 'networkidle' });
    await page.waitForTimeout(STANDS_AFTER_MS);
    const frames = await page.evaluate(countFrames);
    if (frames > 0) notes.push(`${routeName}: ${frames}`);
    ours += frames;
    await page.close();
  }
  server.close();
  return [{ what: 'Frames that resting pages draw', ours, unit: 'a second', aim: 0, notes }];
}
