import type { Browser } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import { type Comparison, median } from './Comparison.ts';

const ROUNDS = 3;
const SAMPLE = / 10000 rows$/;
const PLATFORM_LIST = 'FlatList 10000 rows';
/** No worse: the same list differs by this much from one run to the next. */
const AIM = 1.05;
/** A phone is slower than the machine that runs this. */
const SLOWDOWN = 4;

interface Scrolled {
  droppedFrames: number;
  memory: number;
}

/** Flings the tallest scroller of the page, five rows a frame, and counts the frames that never came. */
function fling(): Promise<number> {
  const FRAMES = 240;
  const STEP = 360;
  const FRAME_MS = 1000 / 60;
  const scroller = [...document.querySelectorAll('*')].reduce((tallest, element) =>
    element.scrollHeight > tallest.scrollHeight ? element : tallest,
  );
  return new Promise((resolve) => {
    let left = FRAMES;
    let dropped = 0;
    let lastFrame = performance.now();
    const drawFrame = (now: number) => {
      dropped += Math.max(0, Math.round((now - lastFrame) / FRAME_MS) - 1);
      lastFrame = now;
      scroller.scrollTop += STEP;
      if (left-- > 0) requestAnimationFrame(drawFrame);
      else resolve(dropped);
    };
    requestAnimationFrame(drawFrame);
  });
}

const addressOf = (sample?: string) =>
  `/?route=Example&params=${encodeURIComponent(JSON.stringify({ group: 'lists', sample }))}`;

async function findSamples(browser: Browser, url: string): Promise<string[]> {
  const page = await browser.newPage({ viewport: PHONE });
  await page.goto(url + addressOf());
  await page.getByText(PLATFORM_LIST).waitFor();
  const titles = await page.getByText(SAMPLE).allTextContents();
  await page.close();
  return titles;
}

async function scroll(browser: Browser, url: string, sample: string): Promise<Scrolled> {
  const context = await browser.newContext({ viewport: PHONE });
  const page = await context.newPage();
  await page.goto(url + addressOf(sample));
  await page.getByText('3. ').first().waitFor();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const droppedFrames = await page.evaluate(fling);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await context.close();
  return { droppedFrames, memory: usedSize / 1024 / 1024 };
}

/** Our list components beside the platform's own list, all with the same 10,000 rows. */
export async function compareScrolling(browser: Browser, app: string): Promise<Comparison[]> {
  const server = await serveFolder(app);
  const samples = await findSamples(browser, server.url);
  const rounds: Record<string, Scrolled>[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const results: Record<string, Scrolled> = {};
    for (const sample of samples) results[sample] = await scroll(browser, server.url, sample);
    rounds.push(results);
  }
  server.close();
  const of = (sample: string, figure: keyof Scrolled) =>
    median(rounds.map((results) => results[sample]?.[figure] ?? Number.NaN));
  return samples
    .filter((sample) => sample !== PLATFORM_LIST)
    .flatMap((sample) => [
      {
        what: `Scrolling ${sample}`,
        ours: of(sample, 'droppedFrames'),
        against: { what: "the platform's list", theirs: of(PLATFORM_LIST, 'droppedFrames') },
        unit: 'dropped frames',
        aim: AIM,
      },
      {
        what: `Memory after scrolling ${sample}`,
        ours: of(sample, 'memory'),
        against: { what: "the platform's list", theirs: of(PLATFORM_LIST, 'memory') },
        unit: 'MB',
        aim: AIM,
      },
    ]);
}
