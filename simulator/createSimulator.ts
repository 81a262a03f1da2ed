/*
 * Builds the simulated phone, server and devices around one `world` object and joins them to the
 * `host` through which the app reaches them. The app's calls go in through `host.modules` and
 * `host.phone`; what happens inside comes back through `events`. The parts are created in the
 * order in which they need each other, with `services` called midway. The clock of `life` stands
 * still until the caller runs `life.start()`.
 */
import type { Host, HostPlatform, PhoneServices } from '@/framework/host';
import { findDeviceInHand } from './areas/pairing/deviceInHand';
import { SimulatedBluetooth } from './areas/pairing/SimulatedBluetooth';
import { DeviceLife } from './device/DeviceLife';
import { SimulatedDevice } from './device/SimulatedDevice';
import { SimulatedBackButton } from './host/BackButton';
import { createAddressBook } from './host/createAddressBook';
import { createHostModules } from './host/createHostModules';
import { HostEvents } from './host/HostEvents';
import { MemoryFiles } from './host/MemoryFiles';
import { MusicPlayer } from './host/MusicPlayer';
import type { Report } from './host/Report';
import type { Simulation } from './host/Simulation';
import { strictBridge } from './host/strictBridge';
import { withPhone } from './host/withPhone';
import { AppFront, type AppState } from './phone/AppFront';
import { PhonePermissions } from './phone/PhonePermissions';
import { PhoneSettings } from './phone/PhoneSettings';
import { PhoneState } from './phone/PhoneState';
import { sizeAboveTabs } from './phone/tabs';
import { SimulatedServer } from './server/SimulatedServer';
import { createWorld, startAnew } from './world/World';

/** What only a browser, or a test, can do. */
export type OuterServices = Omit<PhoneServices, 'addressBook' | 'backButton' | 'files' | 'openUrl' | 'permissions'> &
  Pick<Simulation['services'], 'openMicrophone' | 'joinSounds'> & {
    /** What the app hears from React Native's `AppState`. */
    tellAppState: (state: AppState) => void;
  };

/** What these services work with. */
export interface Around {
  platform: HostPlatform;
  server: SimulatedServer;
  files: MemoryFiles;
}

interface SimulatorOptions {
  platform?: HostPlatform;
  /**
   * A function, because the server and the files it works with are only made within
   * `createSimulator`.
   */
  services: (around: Around) => OuterServices;
}

export type Simulator = ReturnType<typeof createSimulator>;

/** A phone with its host app, the maker's server and a family's devices, all answering from one memory. */
export function createSimulator({ platform = 'ios', services }: SimulatorOptions) {
  const world = createWorld();
  const events = new HostEvents();
  // Handed to the server and the device uncalled, so the areas are not imported while the
  // simulator is being built. When two areas name the same first setting, the later one in the
  // list wins.
  const loadAreas = async () => {
    const { areas } = await import('./areas/areas');
    for (const { firstSettings } of areas) Object.assign(world.settingValues.first, firstSettings);
    return areas;
  };
  const server = new SimulatedServer(world, loadAreas);
  const device = new SimulatedDevice(world, loadAreas, (mqtt) => events.emit('deviceMessage', { mqtt }));
  // `events.emit` is passed on without its object, here and below, so it must work without `this`.
  const life = new DeviceLife(world, events.emit);
  const files = new MemoryFiles(() => !world.phone.isFull);
  // Has to come after the server and the files, which it is given, and before the front, which
  // takes `tellAppState` from it.
  const outer = services({ platform, server, files });
  // The second function gives a size on Android only, and measures the window each time it is
  // called; iOS gets an empty object.
  const phone = new PhoneState(
    ({ props }, fromPage) =>
      events.emit('MainControllerViewDisappear', {
        bundleName: props.routeParams?.bundleName as string | undefined,
        rootTag: props.rootTag,
        uuid: props.uuid,
        fromPage,
      }),
    (routeName) => (platform === 'android' ? { size: sizeAboveTabs(outer.screen.getWindowSize(), routeName) } : {}),
  );
  const front = new AppFront(platform, phone, outer.tellAppState);
  const permissions = new PhonePermissions(platform, world, phone, front);
  const settings = new PhoneSettings(world, phone, front, permissions);
  const bluetooth = new SimulatedBluetooth({
    world,
    emit: events.emit,
    getDeviceInHand: () => findDeviceInHand(world, phone),
    openSettings: settings.openBluetooth,
    platform,
    permissions,
  });
  // The host modules are given this very array and the caller gets it too, so it must not be
  // replaced by a new one.
  const reports: Report[] = [];
  const backButton = new SimulatedBackButton(phone);
  const { emit } = events;
  const player = new MusicPlayer(outer.sounds, emit);
  const native = createHostModules(
    { platform, world, phone, server, device, settings, permissions, files, player, services: outer, emit },
    bluetooth,
    reports,
  );
  // Inside `phone`, `mediaPicker` has to stay after `...outer`: it replaces the plain picker by
  // one wrapped with the world and the permissions. The app reaches the modules through
  // `strictBridge`, while `native`, returned below, is the same set without it.
  const host: Host = {
    platform,
    modules: strictBridge(native, () => world.hostLatency),
    phone: {
      ...outer,
      permissions: permissions.service,
      mediaPicker: withPhone(outer.mediaPicker, world, permissions),
      addressBook: createAddressBook(world, permissions),
      backButton,
      files,
      // `tel:123` opens the dialler with `123`.
      openUrl: async (url) => settings.openDialler(url.replace('tel:', '')),
    },
    registerEntry: (entryName, root) => phone.entries.set(entryName, root),
    // Android hands events over as JSON text, iOS as objects: `{ mqtt: 'x' }` reaches an Android
    // handler as `{"mqtt":"x"}`.
    addEventListener: (name, handler) =>
      events.addListener(name, (payload) => handler(platform === 'android' ? JSON.stringify(payload) : payload)),
  };
  /** Only what the app itself has stored stays. */
  function restart(): void {
    if (phone.getScreen().otherApp !== null) front.comeBack();
    player.stop();
    // The world goes before `life.listen`, which looks up the reporter in it again and sets
    // `onChange` there. The timer of `life` is left alone, so a running clock runs on.
    startAnew(world);
    server.startAnew();
    device.startAnew();
    life.listen();
  }
  return {
    restart,
    host,
    native,
    world,
    server,
    files,
    player,
    device,
    life,
    bluetooth,
    phone,
    front,
    events,
    reports,
    backButton,
  };
}
