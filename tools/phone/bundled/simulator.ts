// What stands around the phone: its host app, the server, the devices.
import { rememberRoutes } from '@/framework/entry/knownRoutes';
import type { HostPlatform } from '@/framework/host';
import { connectHost } from '@/framework/host/Host';
import { createSimulator } from '../../../simulator/createSimulator';
import type { AppState } from '../../../simulator/phone/AppFront';
import { loadExampleParams, loadExampleScenarios } from '../../../simulator/phone/loadExampleParams';
import { testServices } from '../../../simulator/testing/testServices';
import { screens } from '../native/screens';

/** The screens run elsewhere: here it only matters which entry they belong to. */
const elsewhere = () => Promise.reject(new Error('This screen runs on the phone.'));

async function startAround(routes: [routeName: string, entryName: string][], platform: HostPlatform = 'android') {
  for (const [routeName, entryName] of routes) rememberRoutes(entryName, { [routeName]: elsewhere });
  /** The app runs elsewhere, and hears of itself there. */
  const appState = { tell: (_state: AppState): void => {} };
  const simulator = createSimulator({
    platform,
    services: (world) => {
      const services = testServices(world);
      const screen = { ...services.screen, getWindowSize: () => screens[platform] };
      return { ...services, screen, tellAppState: (state) => appState.tell(state) };
    },
  });
  simulator.world.latency = 0;
  // Browsers draw it on a canvas.
  simulator.native.VLKNativePlugin.url2QrcodeImageBase64 = async () => 'iVBORw0KGgo=';
  connectHost(simulator.host);
  require('@/framework/globals');
  const { enterScenario } = await import('../../../simulator/world/scenarios');
  const exampleParams = await loadExampleParams();
  const exampleScenarios = await loadExampleScenarios();

  /** Nothing is open, and the world is as it was, or as this page needs it. */
  function startAnew(routeName: string): void {
    simulator.phone.change({ layers: [], wait: null, dialog: null, toast: null, guide: null });
    simulator.restart();
    enterScenario(simulator.world, exampleScenarios[routeName] ?? 'normal');
    simulator.world.latency = 0;
  }
  return { simulator, appState, exampleParams, startAnew };
}

export type StartAround = typeof startAround;

Object.assign(globalThis, { startAround });
