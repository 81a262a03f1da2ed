import type { Browser, Locator, Page } from 'playwright-core';
import type { Phone } from './Finding.ts';

/** Parts of the width and height of what the finger moves over. */
type Place = readonly [right: number, down: number];

const MOVES = 6;
/** A careful finger: of one that a browser scrolls with, it passes on few moves. */
const MOVE_MS = 60;
/** What a hand has done can be seen by then, also on a busy machine. */
const SEEN_WITHIN_MS = 20_000;
const LONGEST_MS = 90_000;

const LEFT: Place = [0.1, 0.6];
const RIGHT: Place = [0.9, 0.6];
const TOP: Place = [0.5, 0.3];
const BOTTOM: Place = [0.5, 0.8];

async function drag(element: Locator, way: readonly Place[], beforeLift = async () => {}): Promise<void> {
  const page = element.page();
  const { x, y, width, height } = (await element.boundingBox())!;
  const glass = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: Place[]) =>
    glass.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: places.map(([right, down]) => ({ x: x + width * right, y: y + height * down })),
    });
  let from = way[0]!;
  await touch('touchStart', from);
  for (const to of way.slice(1)) {
    for (let move = 1; move <= MOVES; move++) {
      const part = move / MOVES;
      await touch('touchMove', [from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part]);
      await page.waitForTimeout(MOVE_MS);
    }
    from = to;
  }
  await beforeLift();
  await touch('touchEnd');
}

const DOTS = [0, 3, 4, 7, 8, 5, 2];

async function drawPattern(page: Page): Promise<void> {
  const way = DOTS.map((dot): Place => [((dot % 3) + 0.5) / 3, (Math.floor(dot / 3) + 0.5) / 3]);
  const connectsAll = (count: number) =>
    document.querySelector('[aria-label="手势密码"] polyline')?.getAttribute('points')?.split(' ').length === count;
  await drag(page.getByLabel('手势密码'), way, async () => void (await page.waitForFunction(connectsAll, DOTS.length)));
}

interface Deed {
  name: string;
  routeName: string;
  /** Waits for what a parent sees or hears then. */
  act: (page: Page) => Promise<unknown>;
}

/** What a hand does beside tapping and what the browser has a say in, each once on a page where it matters. */
const DEEDS: Deed[] = [
  {
    name: 'a wheel is turned back',
    routeName: 'SettingAlarmAdd',
    async act(page) {
      const hours = page.getByLabel('时', { exact: true });
      const before = await hours.getAttribute('aria-valuetext');
      await drag(hours, [TOP, BOTTOM]);
      await page.locator(`[aria-label="时"]:not([aria-valuetext="${before}"])`).waitFor();
    },
  },
  {
    name: 'a list is pulled',
    routeName: 'CommonMessageList',
    async act(page) {
      await page.getByText('点评了').first().waitFor();
      await drag(page.locator('#root'), [TOP, BOTTOM]);
      await page.getByText('刷新完成').waitFor();
    },
  },
  {
    name: 'a pattern is drawn; a swipe to the right leaves it there, and the browser’s back button asks',
    routeName: 'MemoryPassword',
    async act(page) {
      await page.getByText('重置密码').click();
      for (let time = 0; time < 2; time++) await drawPattern(page);
      await drag(page.locator('#root'), [LEFT, RIGHT]);
      await page.goBack();
      await page.getByText('放弃', { exact: true }).waitFor();
    },
  },
  {
    name: 'a radio is heard',
    routeName: 'RadioCategories',
    async act(page) {
      await page.evaluate(() => {
        window.Audio = class extends Audio {
          constructor(source?: string) {
            super(source);
            this.addEventListener('timeupdate', () => document.body.classList.add('heard'));
          }
        };
      });
      await page.getByLabel(/^播放/).first().click();
      await page.locator('.heard').waitFor();
    },
  },
];

/** Answers which of them fail, by their routes. */
export async function useHands(
  browser: Browser,
  url: string,
  { width, height, host }: Phone,
  routeNames: readonly string[],
): Promise<{ routeName: string; problem: string }[]> {
  const deeds = DEEDS.filter(({ routeName }) => routeNames.includes(routeName));
  const tried = deeds.map(async ({ name, routeName, act }) => {
    const context = await browser.newContext({ viewport: { width, height }, hasTouch: true, isMobile: true });
    context.setDefaultTimeout(SEEN_WITHIN_MS);
    const page = await context.newPage();
    // A touch on a page that the browser has left is never answered.
    const end = setTimeout(() => void context.close(), LONGEST_MS);
    try {
      await page.goto(`${url}/?route=${routeName}&host=${host}`);
      await act(page);
      return [];
    } catch (failure) {
      return [{ routeName, problem: `not so by hand: ${name} (${String(failure).split('\n')[0]})` }];
    } finally {
      clearTimeout(end);
      await context.close();
    }
  });
  return (await Promise.all(tried)).flat();
}
