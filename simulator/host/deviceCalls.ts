/*
 * Turns the app's calls about the current device into changes of the simulated world and events
 * that report them. Most calls go through one helper that waits, checks that the device can be
 * reached and then runs the given steps in order, so the caller gets no result and learns the
 * outcome from an event. A step that changes the world asks for the change before it emits. The
 * code for apps, chats and downloads is imported only when a call needs it.
 */
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { DeviceCalls } from '@/framework/host/HostModules';
import type { AppProgress } from '../areas/guard/appStore';
import { pause } from '../world/pause';
import { currentDevice } from '../world/World';
import { type Simulation, speak } from './Simulation';

/** Devices don't know the networks above it, in MHz. */
const HIGHEST_FREQUENCY = 3000;

/**
 * The import of AppProgress above is for its type alone and vanishes at run time, so the area's
 * code is first loaded here. Later calls get the same module from the cache.
 */
const loadAppStore = () => import('../areas/guard/appStore');
const loadChat = () => import('../areas/chat/deviceAnswers');
const loadDownloads = () => import('../areas/netdisk/downloads');

/** What the host passes on to the current device, and what comes back when it can be reached. */
export function createDeviceCalls(simulation: Simulation): DeviceCalls {
  const { world, device, emit } = simulation;
  /** The record in such an event is JSON text on Android. */
  const toData = <T>(record: T): T => speak(simulation, record) as T;

  /** The steps follow each other at the device's pace; one that is offline stays silent. */
  async function afterwards(...steps: (() => unknown)[]): Promise<void> {
    // Each step is awaited, so one that first has to load a module ends before the next pause
    // begins. A step that throws ends the sequence.
    for (const step of steps) {
      // At a latency of 100 ms the first step runs after 300 ms and the second after 600 ms, plus
      // the time the steps take themselves.
      await pause(world.latency * 3);
      // The device is looked up again after each pause, since it may have been switched or gone
      // offline meanwhile. This check also lets a step use currentDevice(world)! at its start.
      if (!currentDevice(world)?.isOnline) return;
      await step();
    }
  }

  return {
    sendMqttPublic: (messageId, cmd, data, reply) =>
      void device.receive({ messageId, cmd, data: (data ?? {}) as Record<string, unknown>, reply }),
    // Old devices listen to it; the family has none of them.
    sendBleData: () => {},

    // Without a current device the battery counts as empty, and below as not charging.
    getDevicePower: async () => currentDevice(world)?.battery ?? 0,
    getDeviceIsCharge: async () => (currentDevice(world)?.isCharging ? 1 : 0),
    // The simulated devices are never asleep.
    doDevicePower: () => {},
    startVBoxPoll: () => void loadChat().then(({ pollChats }) => pollChats(world, emit)),
    sendChildlock: (childLock) =>
      void afterwards(() => {
        // Read when the step runs, so the event carries the state of that moment and not of the
        // call.
        const { battery, isCharging } = currentDevice(world)!;
        world.settingValues.write(world.currentDeviceId, OptionID.SysCoreChildlockSettingEnable, childLock);
        emit('changeDevicePlayInfoNotify', { power: battery, charge: isCharging ? 1 : 0, childLock });
      }),

    sendGetWifiSignalToDevice: () =>
      void afterwards(() => {
        const ssid = world.storedNetworks.find(({ connect }) => connect)?.ssid;
        emit('NOTIFY_GET_WIFI_SIGNAL', { data: toData({ ssid }) });
      }),
    getDeviceActivitiesWiFi: () =>
      void afterwards(() => {
        // The comparison is strict: a network at 2437 stays, while one at 5180 is left out.
        const inReach = world.networks.filter(({ frequency }) => frequency < HIGHEST_FREQUENCY);
        emit('NOTIFY_GET_DEVICE_ACTIVITIES_WIFI', { data: toData(inReach.map(({ ssid }) => ssid)) });
      }),

    // The device tells its version when it begins and when it is back.
    sendUpgradeToDevice(version) {
      // Sent before and after the install with the same target version, so at the first report
      // swVer still holds the old one.
      const report = () => device.report('upgradeInfo', { ver: version });
      const install = () => Object.assign(currentDevice(world)!, { swVer: version });
      // The two empty steps only take time: the install comes 12 latencies after the call and the
      // last report after 15.
      void afterwards(
        report,
        () => {},
        () => {},
        install,
        report,
      );
    },
    sendAppUpgradeToDevice(packageName, version, extra) {
      // Gives back a step instead of running it, so nothing changes before its turn comes. Whoever
      // hears the event can already find the new progress in the world.
      const report = (status: string, progress: AppProgress) => async () => {
        (await loadAppStore()).progressApp(world, packageName, progress, version);
        emit('Notification_UPDATE_DEVICE_APP_EVENT', { data: toData({ status, extra: { ...extra } }) });
      };
      void afterwards(
        report('download', 'DOWNLOADING'),
        report('installing', 'INSTALLATION'),
        report('installed', 'INSTALLED'),
      );
    },
    sendUnInstallToDevice(packageName) {
      const report = (type: number, desc: string) =>
        emit('Notification_UNINSTALL_DEVICE_APP_EVENT', { data: toData({ packageName, type, desc }) });
      // The world changes only in this second step. If the device goes offline after the first
      // report, the app stays as it was and type 2 is never sent.
      const remove = async () => {
        (await loadAppStore()).progressApp(world, packageName, 'UNINSTALL');
        report(2, '卸载完成');
      };
      void afterwards(() => report(1, '正在卸载'), remove);
    },

    sendUpgradeBaiduCloudToken: () => {},
    sendAddDownloadTask: ({ datas }) =>
      void afterwards(async () => {
        // This code is whatever addDownloads answers, while the two calls below send a fixed 200.
        const code = (await loadDownloads()).addDownloads(world, datas);
        emit('Notification_ADD_DOWN_LOAD_APP_EVENT', { data: toData({ code }) });
      }),
    sendSynchroDownloadTask: () =>
      void afterwards(async () => {
        (await loadDownloads()).reportDownloads(world);
        emit('Notification_REFRESH_DOWN_LIST_EVENT', { data: toData({ code: 200 }) });
      }),
    sendDeleteDownloadTask: ({ datas }) =>
      void afterwards(async () => {
        (await loadDownloads()).removeDownloads(world, datas);
        emit('Notification_REFRESH_DOWN_LIST_EVENT', { data: toData({ code: 200 }) });
      }),
  };
}
