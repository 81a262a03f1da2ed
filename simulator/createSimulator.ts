import type { Host, HostPlatform, PhoneServices } from '@/framework/host';
import { SimulatedDevice } from './device/SimulatedDevice';
import { SimulatedBackButton } from './host/BackButton';
import { createHostModules, type Report } from './host/createHostModules';
import { HostEvents } from './host/HostEvents';
import { PhoneState } from './phone/PhoneState';
import { SimulatedServer } from './server/SimulatedServer';
import type { Scenario } from './world/scenarios';
import { createScenario } from './world/scenarios';

interface SimulatorOptions {
  platform?: HostPlatform;
  scenario?: Scenario;
  /** What a browser can do for real, and a test only pretends. */
  services: (simulator: { server: SimulatedServer }) => Omit<PhoneServices, 'backButton'>;
}

export type Simulator = ReturnType<typeof createSimulator>;

/** A phone with its host app, the maker's server and a family's devices, all answering from one memory. */
export function createSimulator({ platform = 'ios', scenario, services }: SimulatorOptions) {
  const world = createScenario(scenario);
  const events = new HostEvents();
  const server = new SimulatedServer(world);
  const device = new SimulatedDevice(world, (mqtt) => events.emit('deviceMessage', { mqtt }));
  const phone = new PhoneState(({ props }, fromPage) =>
    events.emit('MainControllerViewDisappear', {
      bundleName: props.routeParams?.bundleName,
      rootTag: props.rootTag,
      uuid: props.uuid,
      fromPage,
    }),
  );
  const reports: Report[] = [];
  const backButton = new SimulatedBackButton();
  const host: Host = {
    platform,
    modules: createHostModules({ platform, world, phone, server, device, reports }),
    phone: { ...services({ server }), backButton },
    registerEntry: (entryName, root) => phone.entries.set(entryName, root),
    addEventListener: events.addListener,
  };
  return { host, world, server, device, phone, events, reports, backButton };
}
