/*
 * Lets a simulated device answer two commands, one for an upgrade and one for the Wi-Fi signal.
 * The upgrade is answered at once, and its progress follows as a series of reports with pauses
 * between them.
 */
import type { SimulatedDevice } from '../../device/SimulatedDevice';
import type { World } from '../../world/World';

const DOWNLOAD_STEPS = [5, 20, 35, 50, 65, 80, 95];

/** What a device does with an upgrade that it gets over the network. */
export function addUpgradeCommands(device: SimulatedDevice, world: World): void {
  // The latency is read anew for each pause, so a change of it takes effect in the middle of an
  // upgrade.
  const pause = () => new Promise((resolve) => setTimeout(resolve, world.latency * 8));
  const reportState = async (state: object) => {
    await pause();
    // The device sends this record as text.
    device.report('systemUpgradeState', state);
  };

  async function upgrade(): Promise<void> {
    await pause();
    device.report('upgradeInfo', { ver: '4.4.0.1' });
    await reportState({ upgradeState: 8 });
    for (const progress of DOWNLOAD_STEPS) {
      // A stalled download just ends here: the states 2, 4 and 3 are never reported, and no
      // failure is either.
      if (world.upgradeStallsAt !== undefined && progress > world.upgradeStallsAt) return;
      await reportState({ upgradeState: 1, speed: '860KB/s', progress });
    }
    await reportState({ upgradeState: 2 });
    await reportState({ upgradeState: 4, progress: 100 });
    await reportState({ upgradeState: 3 });
  }

  device.on('upgrade', () => {
    // Not awaited, so the command gets its 200 before the first report.
    void upgrade();
    return { code: 200 };
  });
  device.on('getWifiSignal', () => {
    const ssid = world.storedNetworks.find(({ connect }) => connect)?.ssid ?? '';
    device.report('getWifiSignal', { ssid, signal: 4 });
    return { code: 200 };
  });
}
