import type { Browser } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import { type Comparison, medianRound, type Round } from './Comparison.ts';

const ROUNDS = 5;
/** Of a page far away, in milliseconds for each request. */
const LATENCY = 150;
const HOME = '/';
/** It needs much code, and its tabs stand before there is an answer of the server. */
const PAGE = '/?route=BaiduNetHome';

interface Opened {
  /** Until the first text stands. */
  time: number;
  scripts: number;
}

function watchForText(): void {
  const CLOCK = /\d+:\d+/g;
  const look = () => {
    const text = document.getElementById('root')?.textContent.replace(CLOCK, '').trim();
    if (text) Object.assign(window, { firstText: performance.now() });
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

async function open(browser: Browser, address: string): Promise<Opened> {
  // At home: abroad a page first asks which day its child has.
  const context = await browser.newContext({ viewport: PHONE, timezoneId: 'Asia/Shanghai' });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: LATENCY,
    downloadThroughput: -1,
    uploadThroughput: -1,
  });
  let scripts = 0;
  page.on('response', (response) => {
    if (response.url().endsWith('.js')) scripts++;
  });
  await page.addInitScript(watchForText);
  await page.goto(address, { waitUntil: 'commit' });
  await page.waitForFunction(() => 'firstText' in window);
  const time = await page.evaluate(() => (window as unknown as { firstText: number }).firstText);
  await context.close();
  return { time, scripts };
}

/** A page that is opened by its address in a browser also loads its own code. */
export async function compareOpening(browser: Browser, app: string): Promise<Comparison[]> {
  const server = await serveFolder(app);
  const rounds: Round[] = [];
  let scripts = 0;
  for (let round = 0; round < ROUNDS; round++) {
    const ours = await open(browser, server.url + PAGE);
    const theirs = await open(browser, server.url + HOME);
    rounds.push({ ours: ours.time, theirs: theirs.time });
    ({ scripts } = ours);
  }
  server.close();
  const { ours, theirs } = medianRound(rounds);
  return [
    {
      what: `Opening a page by its address, ${LATENCY} ms away`,
      ours,
      against: { what: 'the home screen', theirs },
      unit: 'ms',
      aim: 2,
      notes: [`${scripts} scripts`],
    },
  ];
}
