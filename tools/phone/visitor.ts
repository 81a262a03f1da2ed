import { globSync } from 'node:fs';
import vm from 'node:vm';
import { parentPort, workerData } from 'node:worker_threads';
import type { HostPlatform } from '../../app/framework/host/index.ts';
import type { StartAround } from './bundled/simulator.ts';
import { finish, MOMENT_MS, passMoment, stopClock } from './clock.ts';
import { assetFolderOf } from './exportBundle.ts';
import { isTextField } from './layout/SurfaceLayout.ts';
import { androidTab } from './native/screens.ts';
import { startApp } from './startApp.ts';

export interface VisitorData {
  platform: HostPlatform;
  appCode: string;
  simulatorCode: string;
  /** Every page without any. */
  routeNames: string[];
  /** Presses nothing. */
  isLayoutOnly: boolean;
  share: number;
  shares: number;
}

export interface Visit {
  platform: HostPlatform;
  routeName: string;
  presses: number;
  problems: string[];
}

const LONGEST_WAIT_MS = 60_000;
const PAGE_QUIET_MS = 120;
const PRESS_QUIET_MS = 60;
/** A sheet, its question, the answer. */
const DEEPEST = 2;
/** Of what a press brings to the page. */
const MOST_NEW = 3;

/** One of the host's tabs. */
const TAB = 'BabySetting';
/** It shows nothing on purpose. */
const EMPTY_PAGE = 'CommonEmpty';
/** Its rows open pages without what these need. */
const DEMO_PAGE = 'SettingDemo';
/** What a page shows that could not be opened, or not be loaded. */
const FAILURE = /打开失败|加载失败/;
/** What it offers then, also where the server has said why. Buttons may lead to something that is over. */
const RELOAD = '重新加载';

const { platform, appCode, simulatorCode, routeNames, isLayoutOnly, share, shares } = workerData as VisitorData;

const problems: string[] = [];
/** What has been pressed, for the report. */
let path: string[] = [];
const note = (problem: string) => {
  const text = path.length > 0 ? `${path.join(' > ')}: ${problem}` : problem;
  if (!problems.includes(text)) problems.push(text);
};
const noteError = (error: unknown) => note((error as Error | undefined)?.stack ?? String(error));
console.info = console.log = () => {};
// The simulated server complains about requests that nobody answers.
console.error = (...parts: unknown[]) => note(parts.map(String).join(' '));

stopClock();
vm.runInThisContext(simulatorCode, { filename: 'simulator.js' });
const { startAround } = globalThis as unknown as { startAround: StartAround };
let around: Awaited<ReturnType<StartAround>> | undefined;
const app = startApp(appCode, {
  platform,
  findHostModule: (name) => around?.simulator.host.modules[name as 'VLKNativePlugin'],
  onProblem: note,
});
around = await finish(startAround(app.routes, platform));
// What is thrown before this ends the phone.
process.on('uncaughtException', noteError).on('unhandledRejection', noteError);
const { simulator, exampleParams, startAnew } = around;
const { phone, server, events } = simulator;
events.relay = (eventName, payload) => app.emit(eventName, payload);
around.appState.tell = app.changeState;

/** The containers that the phone shows are the app's surfaces. */
const surfaces = new Set<number>();
phone.subscribe(() => {
  const layers = phone.getScreen().layers.filter((layer) => layer.kind === 'entry');
  const tags = new Set(layers.map(({ tag }) => tag));
  for (const { tag, entryName, props } of layers) {
    if (surfaces.has(tag)) continue;
    surfaces.add(tag);
    const isTab = platform === 'android' && props.routeName === TAB;
    if (isTab) app.tree.keepTo(tag, androidTab);
    const { width, height } = app.tree.screenOf(tag);
    app.open(entryName, tag, { ...props, routeParams: { ...props.routeParams, size: { width, height } } });
  }
  for (const tag of surfaces) {
    if (tags.has(tag)) continue;
    surfaces.delete(tag);
    app.close(tag);
  }
});

const topSurface = () => phone.getScreen().layers.at(-1)?.tag ?? 0;
const isWaiting = () => phone.getScreen().wait !== null && !phone.getScreen().dialog;

function noteFailure(shown: string | undefined): void {
  if (shown) note(`it shows "${shown}". ${app.log.findLast((line) => /fail/i.test(line)) ?? ''}`);
}

/** Until nothing is on its way and the page has stopped growing; answers what stands on it. */
async function settle(quietMs: number): Promise<string[]> {
  let texts: string[] = [];
  let quiet = 0;
  for (let passed = 0; quiet < quietMs && passed < LONGEST_WAIT_MS; passed += MOMENT_MS) {
    await passMoment();
    const known = texts.length;
    texts = app.tree.texts(topSurface());
    quiet = server.inFlight > 0 || isWaiting() || texts.length !== known ? 0 : quiet + MOMENT_MS;
  }
  if (isWaiting()) note('the wait indicator stays');
  noteFailure(texts.find((text) => FAILURE.test(text)));
  return texts;
}

/** What has been named for this page. */
const knownFaults = new Set<string>();
function noteOnce(faults: string[]): void {
  for (const fault of faults) {
    if (knownFaults.has(fault)) continue;
    knownFaults.add(fault);
    note(fault);
  }
}

async function noteLayoutFaults(): Promise<void> {
  const { height, insets } = app.tree.screenOf(topSurface());
  // This Android phone told nothing of its bars before the app was started.
  const room = platform === 'android' ? height - insets.top - insets.bottom : height;
  if (app.globals.G_WIN_HEIGHT !== room)
    noteOnce([`of ${room} points in height the app lays out ${String(app.globals.G_WIN_HEIGHT)}`]);
  noteOnce(app.tree.findLayoutFaults(topSurface()));
  noteOnce(app.tree.findStuckLists(topSurface()));
  // An iPhone's own pages scroll by themselves to what is written in.
  if (platform === 'ios' || !app.tree.views(topSurface()).some(isTextField)) return;
  app.moveKeyboard(true);
  await settle(PRESS_QUIET_MS);
  noteOnce(app.tree.findCoveredFields(topSurface()));
  app.moveKeyboard(false);
  await settle(PRESS_QUIET_MS);
}

/** Opens a page by itself; answers what stands on it. */
async function open(routeName: string, entryName: string, params = exampleParams[routeName]): Promise<string[]> {
  startAnew(routeName);
  await passMoment();
  phone.openEntry(entryName, routeName, params);
  const texts = await settle(PAGE_QUIET_MS);
  noteFailure(texts.find((text) => text === RELOAD));
  if (routeName !== EMPTY_PAGE && !app.tree.hasContent(topSurface())) note('the page is blank');
  return texts;
}

/** As the host carries parameters from one container to another. */
const asTexts = (params: object) =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]),
  );

/** What changes by itself: figures, times and what is still on its way. */
const steadyTexts = (texts: string[]) => new Set(texts.filter((text) => !/\d/.test(text)));

async function openWithTexts(routeName: string, entryName: string, shown: string[]): Promise<void> {
  const params = exampleParams[routeName];
  if (!params || params.isMain) return;
  const shownFromOutside = steadyTexts(await open(routeName, entryName, asTexts(params)));
  const texts = [...steadyTexts(shown)];
  const lost = texts.filter((text) => !shownFromOutside.has(text));
  // A few belong to what had not loaded yet.
  if (lost.length > texts.length / 3) note(`opened with texts as parameters it lacks: ${lost.slice(0, 5).join(' | ')}`);
}

const countPages = () =>
  phone
    .getScreen()
    .layers.reduce((count, layer) => count + (layer.kind === 'entry' ? Math.max(1, layer.routes.length) : 1), 0);

/** What can be pressed now, by its name: a dialog of the host lies over the page. */
function listButtons(): Map<string, () => void> {
  const { dialog } = phone.getScreen();
  if (!dialog) return app.tree.buttons(topSurface());
  return new Map(
    dialog.buttons.map(({ title, onPress }) => [
      title,
      () => {
        phone.change({ dialog: null });
        onPress?.();
      },
    ]),
  );
}

async function goBack(): Promise<void> {
  path.push('back');
  if (phone.getScreen().layers.length > 1) phone.close();
  else app.emit('hardwareBackPress', null);
  await settle(PRESS_QUIET_MS);
}

/** Presses the buttons of a page, and those that they bring; answers how often. */
async function pressAll(routeName: string, entryName: string): Promise<number> {
  let presses = 0;
  const own = new Set(listButtons().keys());

  /** Answers what the press has brought: the buttons of a dialog, or some of what is new on the page. */
  async function press(name: string): Promise<string[]> {
    path.push(name);
    presses++;
    listButtons().get(name)?.();
    await settle(PRESS_QUIET_MS);
    if (countPages() !== 1) return [];
    await noteLayoutFaults();
    const brought = [...listButtons().keys()].filter((other) => !own.has(other)).slice(0, MOST_NEW);
    for (const other of brought) own.add(other);
    return brought;
  }

  async function pressEach(names: Iterable<string>, way: string[]): Promise<void> {
    for (const name of names) {
      if (countPages() > 1) await goBack();
      path = [];
      if (countPages() !== 1 || !listButtons().has(name)) {
        await open(routeName, entryName);
        for (const step of way) await press(step);
      }
      path = [...way];
      const brought = await press(name);
      if (way.length < DEEPEST) await pressEach(brought, [...way, name]);
    }
  }

  await pressEach([...own], []);
  path = [];
  return presses;
}

async function visit(routeName: string, entryName: string): Promise<Visit> {
  const shown = await open(routeName, entryName);
  knownFaults.clear();
  await noteLayoutFaults();
  if (isLayoutOnly) return { platform, routeName, presses: 0, problems: problems.splice(0) };
  const presses = routeName === DEMO_PAGE ? 0 : await pressAll(routeName, entryName);
  await openWithTexts(routeName, entryName, shown);
  return { platform, routeName, presses, problems: problems.splice(0) };
}

/** Android finds them by their names alone, iPhones beside the code. */
function findMissingAssets(): string[] {
  const folder = assetFolderOf(platform);
  const written = new Set(
    globSync('**/*.*', { cwd: folder }).map((file) =>
      platform === 'android' ? file.replace(/^.*\/|\.\w+$/g, '') : `file:///app/${file}`,
    ),
  );
  return app.findAssets().filter((address) => !written.has(address));
}

const visits: Visit[] = [];
// Most people see a tab first. Nothing of its size stays with what opens after it.
await open(TAB, 'setting');
const wanted = app.routes.filter(([routeName]) => routeNames.length === 0 || routeNames.includes(routeName));
for (const [index, [routeName, entryName]] of wanted.entries()) {
  if (index % shares === share) visits.push(await visit(routeName, entryName));
}
if (share === 0) {
  const missing = findMissingAssets();
  const problem = `${missing.length} of its own pictures and sounds are missing: ${missing.slice(0, 5).join(', ')}`;
  visits.push({ platform, routeName: 'all pages', presses: 0, problems: missing.length > 0 ? [problem] : [] });
}
// oxlint-disable-next-line unicorn/require-post-message-target-origin -- That is for windows.
parentPort?.postMessage(visits);
