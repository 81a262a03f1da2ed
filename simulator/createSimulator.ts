import type { Host, HostPlatform, PhoneServices } from '@/framework/host';
import { findDeviceInHand } from './areas/pairing/deviceInHand';
import { SimulatedBluetooth } from './areas/pairing/SimulatedBluetooth';
import { DeviceLife } from './device/DeviceLife';
import { SimulatedDevice } from './device/SimulatedDevice';
import { SimulatedBackButton } from './host/BackButton';
import { createHostModules, type Report } from './host/createHostModules';
import { HostEvents } from './host/HostEvents';
import { withRefusals } from './host/withRefusals';
import { PhoneSettings } from './phone/PhoneSettings';
import { PhoneState } from './phone/PhoneState';
import { SimulatedServer } from './server/SimulatedServer';
import { createWorld, type World } from './world/World';

interface SimulatorOptions {
  platform?: HostPlatform;
  world?: World;
  /** What a browser can do for real, and a test only pretends. */
  services: (simulator: { server: SimulatedServer }) => Omit<PhoneServices, 'backButton'>;
}

export type Simulator = ReturnType<typeof createSimulator>;

/** A phone with its host app, the maker's server and a family's devices, all answering from one memory. */
export function createSimulator({ platform = 'ios', world = createWorld(), services }: SimulatorOptions) {
  const events = new HostEvents();
  const loadAreas = async () => {
    const { areas } = await import('./areas/areas');
    for (const { firstSettings } of areas) Object.assign(world.settingValues.first, firstSettings);
    return areas;
  };
  const server = new SimulatedServer(world, loadAreas);
  const device = new SimulatedDevice(world, loadAreas, (mqtt) => events.emit('deviceMessage', { mqtt }));
  const life = new DeviceLife(world, (eventName, payload) => events.emit(eventName, payload));
  const phone = new PhoneState(({ props }, fromPage) =>
    events.emit('MainControllerViewDisappear', {
      bundleName: props.routeParams?.bundleName,
      rootTag: props.rootTag,
      uuid: props.uuid,
      fromPage,
    }),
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
