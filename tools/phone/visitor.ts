import vm from 'node:vm';
import { parentPort, workerData } from 'node:worker_threads';
import type { StartAround } from './bundled/simulator.ts';
import { startApp } from './startApp.ts';

export interface VisitorData {
  appCode: string;
  simulatorCode: string;
  /** Every page without any. */
  routeNames: string[];
  share: number;
  shares: number;
}

export interface Visit {
  routeName: string;
  problems: string[];
}

const LONGEST_WAIT_MS = 6000;
const QUIET_MS = 100;
const STEP_MS = 10;

/** It shows nothing on purpose. */
const EMPTY_PAGE = 'CommonEmpty';
/** What a page shows that could not be opened. */
const FAILURE = '页面打开失败';

const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const { appCode, simulatorCode, routeNames, share, shares } = workerData as VisitorData;

let problems: string[] = [];
const note = (problem: string) => {
  if (!problems.includes(problem)) problems.push(problem);
};
const noteError = (error: unknown) => note((error as Error | undefined)?.stack ?? String(error));
process.on('uncaughtException', noteError).on('unhandledRejection', noteError);
// The simulated server complains about requests that nobody answers.
console.error = (...parts: unknown[]) => note(parts.map(String).join(' '));

vm.runInThisContext(simulatorCode, { filename: 'simulator.js' });
const { startAround } = globalThis as unknown as { startAround: StartAround };
let around: Awaited<ReturnType<StartAround>> | undefined;
const app = startApp(appCode, {
  findHostModule: (name) => around?.simulator.host.modules[name as 'VLKNativePlugin'],
  onProblem: note,
});
around = await startAround(app.routes);
const { simulator, exampleParams } = around;
const { phone, server, events } = simulator;
events.relay = (eventName, payload) => app.emit(eventName, JSON.stringify(payload));

/** The containers that the phone shows are the app's surfaces. */
const surfaces = new Set<number>();
phone.subscribe(() => {
  const layers = phone.getScreen().layers.filter((layer) => layer.kind === 'entry');
  const tags = new Set(layers.map(({ tag }) => tag));
  for (const { tag, entryName, props } of layers) {
    if (surfaces.has(tag)) continue;
    surfaces.add(tag);
    app.open(entryName, tag, props);
  }
  for (const tag of surfaces) {
    if (tags.has(tag)) continue;
    surfaces.delete(tag);
    app.close(tag);
  }
});

/** As the host carries parameters from one container to another. */
const asTexts = (params: object) =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)]),
  );

/** Opens a page by itself; answers what stands on it. */
async function open(routeName: string, entryName: string, params?: Record<string, unknown>): Promise<string[]> {
  phone.openEntry(entryName, routeName, params);
  const surface = phone.getScreen().layers.at(-1)?.tag ?? 0;
  const isBlank = () => routeName !== EMPTY_PAGE && !app.tree.hasContent(surface);
  const isWaiting = () => phone.getScreen().wait !== null;
  let quiet = 0;
  for (let waited = 0; quiet < QUIET_MS && waited < LONGEST_WAIT_MS; waited += STEP_MS) {
    await sleep(STEP_MS);
    quiet = server.inFlight > 0 || isWaiting() || isBlank() ? 0 : quiet + STEP_MS;
  }
  if (isWaiting()) note('the wait indicator stays');
  if (isBlank()) note('the page is blank');
  if (app.tree.texts(surface).includes(FAILURE))
    note(app.log.findLast((line) => line.includes('failed')) ?? 'the page could not be opened');
  const texts = app.tree.texts(surface);
  phone.change({ layers: [], wait: null, dialog: null, toast: null });
  return texts;
}

/** What changes by itself: figures, times and what is still on its way. */
const steadyTexts = (texts: string[]) => new Set(texts.filter((text) => !/\d/.test(text)));

async function visit(routeName: string, entryName: string): Promise<Visit> {
  problems = [];
  const params = exampleParams[routeName];
  const shown = await open(routeName, entryName, params);
  if (params && !params.isMain) {
    const shownFromOutside = steadyTexts(await open(routeName, entryName, asTexts(params)));
    const texts = [...steadyTexts(shown)];
    const lost = texts.filter((text) => !shownFromOutside.has(text));
    // A few belong to what had not loaded yet.
    if (lost.length > texts.length / 3)
      note(`opened with texts as parameters it lacks: ${lost.slice(0, 5).join(' | ')}`);
  }
  return { routeName, problems };
}

const visits: Visit[] = [];
const wanted = app.routes.filter(([routeName]) => routeNames.length === 0 || routeNames.includes(routeName));
for (const [index, [routeName, entryName]] of wanted.entries()) {
  if (index % shares === share) visits.push(await visit(routeName, entryName));
}
// oxlint-disable-next-line unicorn/require-post-message-target-origin -- That is for windows.
parentPort?.postMessage(visits);
