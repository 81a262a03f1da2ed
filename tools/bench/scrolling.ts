/*
 * Measures in a slowed-down browser how smoothly long lists scroll. The titles of the samples are
 * read from the page that lists them, and each title is then the parameter that opens its sample
 * alone. A measurement scrolls by a fixed step in each frame and yields the dropped frames, the
 * worst frame and the memory in use. The first comparison takes the dropped frames and the memory,
 * the second only the worst frame; they run one after the other against the same server.
 */
import type { Browser } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import { type Comparison, median, medianRound } from './Comparison.ts';

const ROUNDS = 3;
/**
 * The end of the pattern keeps out titles that go on, such as those of the lists by pages.
 */
const SAMPLE = / 10000 rows$/;
const PLATFORM_LIST = 'FlatList 10000 rows';
/** No worse: the same list differs by this much from one run to the next. */
const AIM = 1.05;
/** A phone is slower than the machine that runs this. */
const SLOWDOWN = 4;
/** In pixels a frame: as fast as a finger can fling, and slow enough to read the titles. */
const FLING = 360;
const SCROLL = 60;

/** One of them is often the machine's own. */
const PAGED_ROUNDS = 5;
const BY_PAGES = / rows by pages$/;
const PAGED_AIM = 1.5;

interface Frames {
  dropped: number;
  /** In milliseconds. */
  worst: number;
}

interface Scrolled extends Frames {
  memory: number;
}

/** Scrolls the tallest scroller of the page and watches the frames. */
function scrollOn(step: number): Promise<Frames> {
  // Playwright sends this function to the page as source, so it can't use the constants of the
  // module and gets the step as an argument.
  const FRAMES = 240;
  const FRAME_MS = 1000 / 60;
  // Of equally tall elements the first in the document stays, so a scroller wins over the content
  // inside it.
  const scroller = [...document.querySelectorAll('*')].reduce((tallest, element) =>
    element.scrollHeight > tallest.scrollHeight ? element : tallest,
  );
  return new Promise((resolve) => {
    let left = FRAMES;
    let dropped = 0;
    let worst = 0;
    let lastFrame = performance.now();
    const drawFrame = (now: number) => {
      // A gap of 50 ms is three frames long, so two were dropped. The first frame's time may lie
      // before the start, and the lower bound keeps such a gap from counting as less than none.
      dropped += Math.max(0, Math.round((now - lastFrame) / FRAME_MS) - 1);
      worst = Math.max(worst, now - lastFrame);
      lastFrame = now;
      scroller.scrollTop += step;
      if (left-- > 0) requestAnimationFrame(drawFrame);
      else resolve({ dropped, worst });
    };
    requestAnimationFrame(drawFrame);
  });
}

/**
 * JSON leaves out an undefined sample, and the address is then that of the whole group.
 */
const addressOf = (sample?: string) =>
  `/?route=Example&params=${encodeURIComponent(JSON.stringify({ group: 'lists', sample }))}`;

async function findSamples(browser: Browser, url: string, title: RegExp): Promise<string[]> {
  const page = await browser.newPage({ viewport: PHONE });
  await page.goto(url + addressOf());
  await page.getByText(PLATFORM_LIST).waitFor();
  const titles = await page.getByText(title).allTextContents();
  await page.close();
  return titles;
}

async function scroll(browser: Browser, url: string, sample: string, step: number): Promise<Scrolled> {
  const context = await browser.newContext({ viewport: PHONE });
  const page = await context.newPage();
  await page.goto(url + addressOf(sample));
  await page.getByText('3. ').first().waitFor();
  const session = await context.newCDPSession(page);
  // The page slows down only once its rows stand, so loading takes no longer, and it is back at
  // full speed before the memory is read.
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const frames = await page.evaluate(scrollOn, step);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  // Without this, the figure would include garbage that happens not to be collected yet.
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await context.close();
  return { ...frames, memory: usedSize / 1024 / 1024 };
}

/** Our list components beside the platform's own list, all with the same 10,000 rows. */
async function compareLists(browser: Browser, url: string): Promise<Comparison[]> {
  const samples = await findSamples(browser, url, SAMPLE);
  const rounds: Record<string, Scrolled>[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const results: Record<string, Scrolled> = {};
    for (const sample of samples) results[sample] = await scroll(browser, url, sample, FLING);
    rounds.push(results);
  }
  // Each figure has its own median, so the dropped frames and the memory of a sample may come from
  // different rounds.
  const of = (sample: string, figure: keyof Scrolled) =>
    median(rounds.map((results) => results[sample]?.[figure] ?? Number.NaN));
  return samples
    .filter((sample) => sample !== PLATFORM_LIST)
    .flatMap((sample) => [
      {
        what: `Scrolling ${sample}`,
        ours: of(sample, 'dropped'),
        against: { what: "the platform's list", theirs: of(PLATFORM_LIST, 'dropped') },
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

/** Lists whose next pages come while they are scrolled, beside the same rows given at once. */
async function comparePages(browser: Browser, url: string): Promise<Comparison[]> {
  const comparisons: Comparison[] = [];
  for (const sample of await findSamples(browser, url, BY_PAGES)) {
    const rounds = [];
    for (let round = 0; round < PAGED_ROUNDS; round++) {
      const ours = await scroll(browser, url, sample, SCROLL);
      // The title also names the counterpart: its ending “ rows by pages” becomes “ rows at once”.
      // A sample with exactly that title has to exist.
      const theirs = await scroll(browser, url, sample.replace(BY_PAGES, ' rows at once'), SCROLL);
      rounds.push({ ours: ours.worst, theirs: theirs.worst });
    }
    const { ours, theirs } = medianRound(rounds);
    comparisons.push({
      what: `Scrolling ${sample}`,
      ours,
      against: { what: 'all at once', theirs },
      unit: 'ms for the worst frame',
      aim: PAGED_AIM,
    });
  }
  return comparisons;
}

export async function compareScrolling(browser: Browser, app: string): Promise<Comparison[]> {
  const server = await serveFolder(app);
  const comparisons = [...(await compareLists(browser, server.url)), ...(await comparePages(browser, server.url))];
  server.close();
  return comparisons;
}
