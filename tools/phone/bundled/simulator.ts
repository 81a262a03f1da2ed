// What stands around the phone: its host app, the server, the devices.
import { rememberRoutes } from '@/framework/entry/knownRoutes';
import { connectHost } from '@/framework/host/Host';
import { createSimulator } from '../../../simulator/createSimulator';
import { loadExampleParams } from '../../../simulator/phone/loadExampleParams';
import { testServices } from '../../../simulator/testing/testServices';

/** The screens run elsewhere: here it only matters which entry they belong to. */
const elsewhere = () => Promise.reject(new Error('This screen runs on the phone.'));

async function startAround(routes: [routeName: string, entryName: string][]) {
  for (const [routeName, entryName] of routes) rememberRoutes(entryName, { [routeName]: elsewhere });
  const simulator = createSimulator({ platform: 'android', services: testServices });
  simulator.world.latency = 0;
  // Browsers draw it on a canvas.
  simulator.native.VLKNativePlugin.url2QrcodeImageBase64 = async () => 'iVBORw0KGgo=';
  connectHost(simulator.host);
  require('@/framework/globals');
  return { simulator, exampleParams: await loadExampleParams() };
}

export type StartAround = typeof startAround;

Object.assign(globalThis, { startAround });
