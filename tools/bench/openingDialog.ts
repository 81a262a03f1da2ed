import type { Browser } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import { type Comparison, median } from './Comparison.ts';

const ROUNDS = 7;
const PAGE = `/?route=Example&params=${encodeURIComponent('{"group":"dialogs"}')}`;
const BUTTON = '两个按钮';
const DIALOG_TEXT = '删除日程';

interface Opened {
  frames: number;
  draws: number;
}

/** React's own record of a component; a record that was worked on has an alternate with the state before. */
interface Fiber {
  memoizedProps: { level?: number } | null;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
  flags: number;
}

/** Stands where React looks for its developer tools, and counts the components of the page that are drawn. */
function countDraws(): void {
  const PERFORMED_WORK = 1;
  /** The container of the page view; the overlays are in the next one. */
  const PAGE_LEVEL = 1;
  const counter = { draws: 0 };
  const visit = (fiber: Fiber, isInPage: boolean): void => {
    const isPage = isInPage || fiber.memoizedProps?.level === PAGE_LEVEL;
    if (isPage && fiber.flags & PERFORMED_WORK) counter.draws++;
    // React passes over what has not changed, and leaves it as it was.
    if (fiber.child === fiber.alternate?.child) return;
    for (let child = fiber.child; child; child = child.sibling) {
      if (child !== fiber.alternate?.child) visit(child, isPage);
    }
  };
  const hook = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_renderer: number, root: { current: Fiber }) => visit(root.current, false),
    onCommitFiberUnmount: () => {},
    onPostCommitFiberRoot: () => {},
  };
  Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook, counter });
}

/** Taps the button and waits until the dialog was drawn. */
function openDialog([buttonText, dialogText]: readonly [string, string]): Promise<Opened> {
  const { counter } = window as unknown as { counter: { draws: number } };
  const button = [...document.querySelectorAll<HTMLElement>('[role=button]')].find(
    (element) => element.textContent === buttonText,
  );
  return new Promise((resolve) => {
    requestAnimationFrame(() => {
      counter.draws = 0;
      let frames = 0;
      button?.click();
      const countFrame = () => {
        frames++;
        if (document.body.textContent.includes(dialogText)) resolve({ frames, draws: counter.draws });
        else requestAnimationFrame(countFrame);
      };
      requestAnimationFrame(countFrame);
    });
  });
}

/** How fast a dialog stands over a full page, and how much of the page is drawn again for it. */
export async function measureDialog(browser: Browser, app: string): Promise<Comparison[]> {
  const server = await serveFolder(app);
  const rounds: Opened[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await browser.newPage({ viewport: PHONE });
    await page.addInitScript(countDraws);
    await page.goto(server.url + PAGE);
    await page.getByText(BUTTON, { exact: true }).waitFor();
    await page.waitForTimeout(500);
    rounds.push(await page.evaluate(openDialog, [BUTTON, DIALOG_TEXT] as const));
    await page.close();
  }
  server.close();
  return [
    {
      what: 'A dialog over a full page stands',
      ours: median(rounds.map(({ frames }) => frames)),
      unit: 'frames',
      aim: 2,
    },
    {
      what: 'Components of the page drawn again for it',
      ours: median(rounds.map(({ draws }) => draws)),
      unit: 'draws',
      aim: 0,
    },
  ];
}
