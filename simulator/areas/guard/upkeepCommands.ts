/*
 * Answers the device commands for Wi-Fi, power mode, upgrade status and clearing the data. Adding,
 * updating and deleting a network go through change, which does the work first and then reports
 * its message under the name of the command with reply in front. They all edit
 * world.storedNetworks, which getWifiList returns.
 */
import type { SimulatedDevice } from '../../device/SimulatedDevice';
import { rememberByDevice } from '../../world/remember';
import type { StoredNetwork } from '../../world/surroundings';
import type { World } from '../../world/World';

const powerOf = rememberByDevice(() => ({ mode: 0 }));

/** Wi-Fi, power mode and the way back to the first day. */
export function addUpkeepCommands(device: SimulatedDevice, world: World): void {
  const done = { code: 200 };
  const change = (cmd: string, work: (network: StoredNetwork) => string) =>
    device.on(cmd, (data) => {
      const msg = work(data as unknown as StoredNetwork);
      device.report(`reply${cmd}`, { code: 200, msg });
      return done;
    });
  // The id decides when the app sends one, otherwise the name of the network does.
  const isSame = (one: StoredNetwork, other: StoredNetwork) =>
    other.id ? one.id === other.id : one.ssid === other.ssid;

  device
    .on('getWifiList', () => ({ ...done, ext: world.storedNetworks }))
    .on('getPowerMode', () => ({ ...done, ext: powerOf(world, world.currentDeviceId).mode }))
    .on('switchPowerMode', (isSaving) => {
      // The command's data is the bare value, and only a real true means saving.
      powerOf(world, world.currentDeviceId).mode = Object.is(isSaving, true) ? 1 : 0;
      return done;
    })
    .on('queryUpgradeStatus', () => ({ ...done, ext: { upgradeState: 0 } }))
    .on('cleanAllData', () => ({ code: 0 }));

  change('addWifi', (network) => {
    // One above the highest id: 1 and 3 give 4, and an empty list gives 1.
    const id = Math.max(0, ...world.storedNetworks.map((known) => known.id)) + 1;
    world.storedNetworks.push({ ...network, id, connect: false });
    return '添加成功';
  });
  change('updateWifi', (network) => {
    // Without a match the fields go into a throwaway object and no network changes.
    Object.assign(world.storedNetworks.find((known) => isSame(known, network)) ?? {}, network);
    return '修改成功';
  });
  change('deleteWifi', (network) => {
    world.storedNetworks = world.storedNetworks.filter((known) => !isSame(known, network));
    return '删除成功';
  });
}
