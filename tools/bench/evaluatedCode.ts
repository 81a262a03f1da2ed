import type { Browser, Page } from 'playwright-core';
import { PHONE } from '../browser/openBrowser.ts';
import { serveFolder } from '../browser/serveFolder.ts';
import type { Comparison } from './Comparison.ts';

interface Module {
  isInitialized: boolean;
  verboseName: string;
  /** The names of the modules that it imports. */
  imports: string[];
}

/** What Metro's development bundle and the simulator keep in the window. */
interface DevelopmentWindow {
  __r: {
    getModules(): Map<number, { isInitialized: boolean; verboseName?: string; dependencyMap?: Record<number, number> }>;
  };
  routes?: ReadonlyMap<string, string>;
}

/** These belong to no area, or every start needs them of every area. */
const SHARED = /^app\/(framework|widgets|resources|unbuilt)\/|^app\/\w+\/(routes|api\/paths)\.ts$/;
const areaOf = (file: string): string | undefined => (SHARED.test(file) ? undefined : /^app\/(\w+)\//.exec(file)?.[1]);

async function openPage(browser: Browser, url: string): Promise<Page> {
  const page = await browser.newPage({ viewport: PHONE });
  await page.goto(url);
  await page.waitForFunction(() => (window as unknown as DevelopmentWindow).routes);
  return page;
}

const readModules = (page: Page): Promise<Module[]> =>
  page.evaluate(() => {
    const modules = (window as unknown as DevelopmentWindow).__r.getModules();
    return [...modules.values()].map(({ isInitialized, verboseName = '', dependencyMap = {} }) => ({
      isInitialized,
      verboseName,
      imports: Object.values(dependencyMap).map((id) => modules.get(id)?.verboseName ?? ''),
    }));
  });

/** What the simulated server and devices share with an area: records, settings. */
function findSimulated(modules: Module[]): Set<string> {
  const isShared = (file: string) => areaOf(file) !== undefined && !file.includes('/screens/');
  const imports = new Map(modules.map((module) => [module.verboseName, module.imports.filter(isShared)]));
  const found = new Set(
    modules.flatMap(({ verboseName }) =>
      verboseName.startsWith('simulator/') ? (imports.get(verboseName) ?? []) : [],
    ),
  );
  // A set's loop reaches what is added on the way.
  for (const file of found) for (const imported of imports.get(file) ?? []) found.add(imported);
  return found;
}

/** One built screen of each area, found by the name of its controller. */
async function findScreens(browser: Browser, url: string): Promise<{ area: string; routeName: string }[]> {
  const page = await openPage(browser, url);
  const routes = new Set(
    await page.evaluate(() => [...((window as unknown as DevelopmentWindow).routes?.keys() ?? [])]),
  );
  const modules = await readModules(page);
  await page.close();
  const screens = new Map<string, string>();
  for (const { verboseName } of modules) {
    const area = areaOf(verboseName);
    const routeName = /(\w+)Controller\.tsx?$/.exec(verboseName)?.[1] ?? '';
    if (area && routes.has(routeName) && !screens.has(area)) screens.set(area, routeName);
  }
  return [...screens].map(([area, routeName]) => ({ area, routeName }));
}

/** Which code of other areas runs when an entry opens, read from a development build. */
export async function findForeignCode(browser: Browser, developmentApp: string): Promise<Comparison[]> {
  const server = await serveFolder(developmentApp);
  const notes: string[] = [];
  const screens = await findScreens(browser, server.url);
  for (const { area, routeName } of screens) {
    const page = await openPage(browser, `${server.url}/?route=${routeName}`);
    await page.waitForFunction(
      (controller) =>
        [...(window as unknown as DevelopmentWindow).__r.getModules().values()].some(
          ({ isInitialized, verboseName }) => isInitialized && verboseName?.includes(controller),
        ),
      `/${routeName}Controller.`,
    );
    const modules = await readModules(page);
    const simulated = findSimulated(modules);
    for (const { isInitialized, verboseName } of modules) {
      const owner = areaOf(verboseName);
      if (isInitialized && owner && owner !== area && !simulated.has(verboseName))
        notes.push(`${routeName} (${area}) evaluates ${verboseName}`);
    }
    await page.close();
  }
  server.close();
  return [
    {
      what: `Other areas' code run when an entry opens (${screens.length} areas)`,
      ours: notes.length,
      unit: 'modules',
      aim: 0,
      notes,
    },
  ];
}
