import { createRoot } from 'react-dom/client';
import { findEntry, getKnownRoutes } from '@/framework/entry/knownRoutes';
import { connectHost } from '@/framework/host/Host';
import { createSimulator, type Simulator } from '../createSimulator';
import { HomeScreen } from '../phone/HomeScreen';
import { loadExampleParams, loadExampleScenarios } from '../phone/loadExampleParams';
import { Phone } from '../phone/Phone';
import { pressBack } from '../phone/pressBack';
import type { Scenario } from '../world/scenarios';
import { readAddress } from './address';
import { answerMedia } from './answerMedia';
import { answerWebPages } from './answerWebPages';
import { browserServices } from './browserServices';
import { claimDatabase } from './claimDatabase';
import { dragRowsByMouse } from './dragRowsByMouse';
import { followBackButton } from './followBackButton';

/** React Native's buttons hear the space bar in a browser, but nothing else that is pressed does. */
function pressBySpace(event: KeyboardEvent): void {
  const pressed = event.target as HTMLElement;
  if (event.key !== ' ' || !pressed.matches('[role=switch], [role=checkbox], [role=radio], [role=tab]')) return;
  event.preventDefault();
  pressed.click();
}

/** The phone is turned, or unfolded. A keyboard only makes the window lower. */
function followWindow({ events }: Simulator): void {
  let width = window.innerWidth;
  window.addEventListener('resize', () => {
    if (window.innerWidth === width) return;
    width = window.innerWidth;
    events.emit('EVENT_SCREEN_CHANGE', { width, height: window.innerHeight });
  });
}

/** Starts the app in this window: the window is the phone's screen. */
export async function startPhone(element: HTMLElement): Promise<void> {
  if (!(await claimDatabase())) {
    element.textContent =
      '这个应用已经在另一个标签页中打开，请关闭那个标签页后刷新。(The app is already open in another tab.)';
    element.className = 'message';
    return;
  }
  const { scenario, platform, entryName, routeName, params } = readAddress(window.location.search);
  const simulator = createSimulator({ platform, services: browserServices });
  answerWebPages(simulator.world);
  answerMedia(simulator.server, simulator.files);
  connectHost(simulator.host);
  // Only now: the app reads the phone's sizes while it loads.
  const { registerEntries } = require('@/entries') as typeof import('@/entries');
  registerEntries();
  const enterScenario = async (name: Scenario) =>
    (await import('../world/scenarios')).enterScenario(simulator.world, name);
  if (scenario) await enterScenario(scenario);

  // On a phone the keyboard makes the page lower instead of covering it.
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]');
  if (viewport) viewport.content += ', interactive-widget=resizes-content';

  // Before a text field hears it, which keeps it to itself. While a word is put together, the key only drops that.
  const handleKey = ({ key, isComposing }: KeyboardEvent) => key === 'Escape' && !isComposing && pressBack(simulator);
  window.addEventListener('keydown', handleKey, { capture: true });
  window.addEventListener('keydown', pressBySpace);
  dragRowsByMouse();
  followBackButton(simulator);
  followWindow(simulator);
  const routes = getKnownRoutes();
  // For the browser's console and the browser tour.
  Object.assign(window, { simulator, routes, loadExampleParams, loadExampleScenarios, enterScenario });
  simulator.life.start();
  if (routeName) {
    const entry = entryName ?? findEntry(routeName);
    const ownParams = params ?? (await loadExampleParams())[routeName];
    if (entry) simulator.phone.openEntry(entry, routeName, ownParams);
    else console.error(`There is no route ${routeName}.`);
  }
  createRoot(element).render(<Phone simulator={simulator} home={<HomeScreen />} />);
}
