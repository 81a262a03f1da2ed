import type { Host, HostPlatform, PhoneServices } from '@/framework/host';
import { DeviceLife } from './device/DeviceLife';
import { findDeviceInHand } from './areas/pairing/deviceInHand';
import { PhoneSettings } from './phone/PhoneSettings';
import { SimulatedBluetooth } from './areas/pairing/SimulatedBluetooth';
import { addUpgradeCommands } from './areas/pairing/upgradeCommands';
import { SimulatedDevice } from './device/SimulatedDevice';
import { SimulatedBackButton } from './host/BackButton';
import { createHostModules, type Report } from './host/createHostModules';
import { HostEvents } from './host/HostEvents';
import { withRefusals } from './host/withRefusals';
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
  const life = new DeviceLife(world, (eventName, payload) => events.emit(eventName, payload));
  const phone = new PhoneState(({ props }, fromPage) =>
    events.emit('MainControllerViewDisappear', {
      bundleName: props.routeParams?.bundleName,
      rootTag: props.rootTag,
      uuid: props.uuid,
      fromPage,
    }),
  );
  addUpgradeCommands(device, world, (cmd, data) =>
    events.emit('deviceMessage', { mqtt: JSON.stringify({ cmd, data }) }),
  );
  const settings = new PhoneSettings(world, phone);
  const bluetooth = new SimulatedBluetooth({
    world,
    emit: (eventName, payload) => events.emit(eventName, payload),
    getDeviceInHand: () => findDeviceInHand(world, phone),
    openSettings: settings.openBluetooth,
  });
  const reports: Report[] = [];
  const backButton = new SimulatedBackButton();
  const phoneServices = services({ server });
  const host: Host = {
    platform,
    modules: createHostModules({
      platform,
      world,
      phone,
      server,
      device,
      reports,
      bluetooth,
      settings,
      emit: (eventName, payload) => events.emit(eventName, payload),
      notifyFamilyChange: () => events.emit('NOTIFY_REFRESH_BIGBABY', {}),
    }),
    phone: { ...phoneServices, permissions: withRefusals(phoneServices.permissions, world), backButton },
    registerEntry: (entryName, root) => phone.entries.set(entryName, root),
    addEventListener: (name, handler) =>
      events.addListener(name, (payload) => handler(platform === 'android' ? JSON.stringify(payload) : payload)),
  };
  return { host, world, server, device, life, bluetooth, phone, events, reports, backButton };
}
