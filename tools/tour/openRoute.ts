import type { TourWindow } from './TourWindow.ts';

/**
 * Opens a route, waits until it has come to rest and answers what is wrong with it. Runs inside the page, so it can't
 * use anything from outside.
 */
export async function openRoute(routeName: string): Promise<string[]> {
  const LONGEST_WAIT_MS = 6000;
  const QUIET_MS = 120;
  /** It shows nothing on purpose. */
  const EMPTY_PAGE = 'CommonEmpty';

  const { simulator, loadExampleParams, routes } = window as unknown as TourWindow;
  const { phone, server, world } = simulator;
  const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

  world.latency = 0;
  phone.change({ layers: [], wait: null, dialog: null, toast: null });
  // The phone's home screen stays under the page.
  await sleep(30);
  const countContent = () => document.body.innerText.length + document.images.length * 10;
  const home = countContent();
  const exampleParams = await loadExampleParams();
  phone.openEntry(routes.get(routeName) ?? '', routeName, exampleParams[routeName]);

  const isBusy = () =>
    phone.getScreen().wait !== null || server.inFlight > 0 || (countContent() <= home + 2 && routeName !== EMPTY_PAGE);
  let quiet = 0;
  for (let waited = 0; quiet < QUIET_MS && waited < LONGEST_WAIT_MS; waited += 20) {
    await sleep(20);
    quiet = isBusy() ? 0 : quiet + 20;
  }
  if (phone.getScreen().wait !== null) return ['the wait indicator stays'];
  if (countContent() <= home + 2 && routeName !== EMPTY_PAGE) return ['the page is blank'];
  return [];
}
