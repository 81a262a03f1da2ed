import type { Scenario } from '../../simulator/world/scenarios.ts';
import type { TourWindow } from './TourWindow.ts';

/** Puts a guest into the window who opens pages and taps. Runs inside the page, so it can't use anything from outside. */
export function sendGuest(): void {
  const LONGEST_WAIT_MS = 6000;
  const PAGE_QUIET_MS = 120;
  const TAP_QUIET_MS = 60;
  const STEP_MS = 20;
  const UNDER_STATUS_BAR = 54;
  /** A sheet, its question, the answer. */
  const DEEPEST = 2;
  const APPEARS_AFTER_MS = 300;
  /** Rows of one list do the same: a few of them are enough. */
  const MOST_ALIKE = 5;
  /** Of what a tab or a filter brings. */
  const MOST_NEW = 3;
  /** It shows nothing on purpose. */
  const EMPTY_PAGE = 'CommonEmpty';
  const HOME_BUTTON = '回到手机主屏幕';
  const PRESSABLE = '[role=button], [role=switch], [role=tab], [role=checkbox], [role=radio], [role=link]';

  let problems: string[] = [];
  /** What has been tapped, for the report. */
  let path: string[] = [];
  let current: { routeName: string; scenario: Scenario } | undefined;
  /** Those of the open page, before anything was tapped. */
  let ownButtons = new Set<string>();
  /** The taps that made the page write something. */
  let waysToWrite: string[][] = [];
  /** The phone's home screen stays under the page, with its buttons. */
  let homeButtons = new Set<Element>();

  const app = window as unknown as TourWindow;
  const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  const note = (problem: string) => void problems.push(path.length > 0 ? `${path.join(' > ')}: ${problem}` : problem);
  const takeProblems = () => {
    const taken = [...new Set(problems)];
    problems = [];
    return taken;
  };

  // ---- What must never happen ----

  const describe = (value: unknown) => (value instanceof Error ? (value.stack ?? value.message) : String(value));
  const report = console.error;
  console.info = () => {};
  console.log = () => {};
  console.error = (...args: unknown[]) => {
    note(args.map(describe).join(' '));
    report(...args);
  };
  window.addEventListener('unhandledrejection', ({ reason }) => note(describe(reason)));
  window.addEventListener(
    'error',
    ({ error, message, target }) => {
      if (target instanceof HTMLImageElement) {
        // The server's pictures are gone with it.
        const isExpected = app.simulator.world.isServerDown && !target.src.startsWith(location.origin);
        if (!isExpected) note(`the picture ${target.src.slice(0, 200)} is missing`);
      } else if (message) note(describe(error ?? message));
    },
    true,
  );

  // ---- What would leave the page ----

  window.open = () => null;
  HTMLAnchorElement.prototype.click = () => {};
  HTMLInputElement.prototype.click = function () {
    if (this.type !== 'file') return HTMLElement.prototype.click.call(this);
    if (this.accept.startsWith('image')) {
      const canvas = Object.assign(document.createElement('canvas'), { width: 40, height: 30 });
      canvas.toBlob((picture) => {
        const files = new DataTransfer();
        files.items.add(new File([picture!], 'picture.png', { type: 'image/png' }));
        this.files = files.files;
        this.dispatchEvent(new Event('change'));
      });
    } else this.dispatchEvent(new Event('cancel'));
  };

  // ---- Waiting ----

  /** A second tap at once does nothing: the guest's clock runs ahead with each. */
  const now = Date.now;
  let ahead = 0;
  Date.now = () => now() + ahead;

  const isDrawn = (element: Element) =>
    /^(img|svg|path|video|canvas|iframe|input|textarea)$/i.test(element.tagName) ||
    [...element.childNodes].some((node) => node.nodeType === Node.TEXT_NODE && node.textContent?.trim());

  /** Looks at the window as a parent does: what is hidden or covered doesn't count. */
  function isBlank(): boolean {
    for (let y = UNDER_STATUS_BAR; y < window.innerHeight; y += 12) {
      for (let x = 10; x < window.innerWidth; x += 20) {
        const element = document.elementFromPoint(x, y);
        if (element && element.ariaLabel !== HOME_BUTTON && isDrawn(element)) return false;
      }
    }
    return true;
  }

  /** Until nothing is on its way any more. A dialog of the host waits for the user. */
  async function settle(quietMs: number, showsPage = false): Promise<void> {
    const { phone, server } = app.simulator;
    const isWaiting = () => phone.getScreen().wait !== null && !phone.getScreen().dialog;
    const isEmpty = () => showsPage && current?.routeName !== EMPTY_PAGE && isBlank();
    let quiet = 0;
    for (let waited = 0; quiet < quietMs && waited < LONGEST_WAIT_MS; waited += STEP_MS) {
      await sleep(STEP_MS);
      quiet = isWaiting() || server.inFlight > 0 || isEmpty() ? 0 : quiet + STEP_MS;
    }
    if (isWaiting()) note('the wait indicator stays');
    if (isEmpty()) note('the page is blank');
  }

  // ---- Opening ----

  const findButtons = () => [...document.querySelectorAll<HTMLElement>(PRESSABLE)];

  async function open(routeName: string, scenario: Scenario): Promise<void> {
    const { simulator, routes } = app;
    const { phone } = simulator;
    current = { routeName, scenario };
    phone.change({ layers: [], wait: null, dialog: null, toast: null, guide: null });
    simulator.restart();
    const { [routeName]: own } = await app.loadExampleScenarios();
    if (own && scenario !== 'empty') await app.enterScenario(own);
    await app.enterScenario(scenario);
    simulator.world.latency = 0;
    await sleep(STEP_MS);
    homeButtons = new Set(findButtons());
    const exampleParams = await app.loadExampleParams();
    phone.openEntry(routes.get(routeName) ?? '', routeName, exampleParams[routeName]);
    await settle(PAGE_QUIET_MS, true);
  }

  // ---- Tapping ----

  /** Its look and its place: the same for the rows of a list. */
  function describeShape(button: HTMLElement): string {
    const classes = [button.firstElementChild?.className];
    for (let element: HTMLElement | null = button; element && classes.length < 6; element = element.parentElement) {
      classes.push(element.className);
    }
    return classes.join('/');
  }

  /** The buttons by their names; those of the same name are numbered. */
  function listButtons(): Map<string, HTMLElement> {
    const named = new Map<string, HTMLElement>();
    const alike = new Map<string, number>();
    for (const button of findButtons()) {
      if (homeButtons.has(button) || button.ariaDisabled === 'true' || button.ariaLabel === HOME_BUTTON) continue;
      const kind = describeShape(button);
      const count = (alike.get(kind) ?? 0) + 1;
      alike.set(kind, count);
      if (button.role !== 'switch' && count > MOST_ALIKE) continue;
      const name = (button.ariaLabel ?? button.innerText).replace(/\s+/g, ' ').trim().slice(0, 30) || '?';
      let number = 1;
      while (named.has(number > 1 ? `${name} (${number})` : name)) number++;
      named.set(number > 1 ? `${name} (${number})` : name, button);
    }
    return named;
  }

  /** Nothing lies over it. One that has to be scrolled to is free when its list is. */
  function isFree(button: HTMLElement): boolean {
    if (!button.isConnected || button.offsetWidth === 0) return false;
    for (let element: HTMLElement | null = button; element; element = element.parentElement) {
      const { left, top, width, height } = element.getBoundingClientRect();
      const hit = document.elementFromPoint(left + width / 2, top + height / 2);
      if (hit) return element.contains(hit);
    }
    return false;
  }

  const listFree = () => [...listButtons()].filter(([, button]) => isFree(button)).map(([name]) => name);

  function findFree(name: string): HTMLElement | undefined {
    const button = listButtons().get(name);
    return button && isFree(button) ? button : undefined;
  }

  const countPages = () =>
    app.simulator.phone
      .getScreen()
      .layers.reduce((count, layer) => count + (layer.kind === 'entry' ? Math.max(1, layer.routes.length) : 1), 0);

  /** Taps a button and answers what it has brought: the buttons of a dialog, or some of what is new on the page. */
  async function tap(name: string): Promise<string[]> {
    const button = findFree(name);
    if (!button) return [];
    path.push(name);
    const pages = countPages();
    const { writes } = app.simulator.server;
    ahead += 1000;
    button.scrollIntoView({ block: 'nearest', inline: 'nearest', behavior: 'instant' });
    button.click();
    await settle(TAP_QUIET_MS);
    if (countPages() > pages) await settle(PAGE_QUIET_MS, true);
    if (app.simulator.server.writes > writes) waysToWrite.push([...path]);
    if (countPages() !== 1) return [];
    const free = listFree();
    const brought = free.filter((other) => !ownButtons.has(other));
    if (brought.length === free.length) return brought;
    // A tab or a filter may bring what another one has brought.
    const some = brought.slice(0, MOST_NEW);
    for (const other of some) ownButtons.add(other);
    return some;
  }

  async function goBack(): Promise<void> {
    const { phone, backButton } = app.simulator;
    if (countPages() <= 1) return;
    path.push('back');
    if (phone.getScreen().layers.length > 1) phone.close();
    else backButton.press();
    await settle(TAP_QUIET_MS);
  }

  /** Back to where the page shows this button. What covers it is gone after another opening. */
  async function returnTo(name: string): Promise<void> {
    await goBack();
    path = [];
    if (countPages() === 1 && findFree(name)) return;
    await open(current!.routeName, current!.scenario);
    for (let waited = 0; !findFree(name) && waited < APPEARS_AFTER_MS; waited += STEP_MS) await sleep(STEP_MS);
  }

  /** Taps these buttons, each after those that lead to it, and what they bring. */
  async function tapEach(names: string[], way: string[]): Promise<void> {
    for (const name of names) {
      if (countPages() !== 1 || !findFree(name)) {
        await returnTo(way[0] ?? name);
        for (const step of way) await tap(step);
      }
      path = [...way];
      const brought = await tap(name);
      const others = brought.filter((other) => !names.includes(other));
      if (way.length < DEEPEST) await tapEach(others, [...way, name]);
    }
  }

  // ---- Dragging ----

  /** A bar follows the finger. */
  async function dragBars(): Promise<void> {
    for (const bar of document.querySelectorAll<HTMLElement>('[role=slider][aria-valuenow]')) {
      bar.scrollIntoView({ block: 'center', behavior: 'instant' });
      const { left, top, width, height } = bar.getBoundingClientRect();
      const drag = async (type: string, part: number) => {
        const place = { clientX: left + width * part, clientY: top + height / 2 };
        bar.dispatchEvent(new MouseEvent(type, { bubbles: true, buttons: 1, ...place }));
        await sleep(STEP_MS);
        return bar.ariaValueNow;
      };
      await drag('mousedown', 0.5);
      const values = [await drag('mousemove', 0.1), await drag('mousemove', 0.9)];
      await drag('mouseup', 0.9);
      if (values[0] === values[1]) note(`the bar "${bar.ariaLabel}" doesn't follow`);
      await settle(TAP_QUIET_MS);
    }
  }

  app.guest = {
    open: async (routeName, scenario) => {
      await open(routeName, scenario);
      return takeProblems();
    },
    tapAll: async () => {
      ownButtons = new Set(listFree());
      waysToWrite = [];
      await dragBars();
      await tapEach([...ownButtons], []);
      path = [];
      return takeProblems();
    },
    writeAgain: async (scenario) => {
      if (waysToWrite.length > 0) await open(current!.routeName, scenario);
      const ways = waysToWrite;
      waysToWrite = [];
      for (const way of ways) {
        await returnTo(way[0]!);
        for (const step of way) await tap(step);
      }
      waysToWrite = ways;
      path = [];
      return takeProblems();
    },
  };
}
