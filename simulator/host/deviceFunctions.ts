/*
 * Answers a few calls about the current device straight from the simulated world and the phone,
 * and reports changes through events. The child lock is written to the device's own record after a
 * delay, and notices go further only if they are listed.
 */
import type { VLKNativePluginModule } from '@/framework/host/HostModules';
import type { PhoneState } from '../phone/PhoneState';
import { currentDevice, type World } from '../world/World';

type DeviceFunctions =
  'getDeviceIsCharge' | 'sendChildlock' | 'setCurrentBaby' | 'notifyToNative' | 'doOpenNativePlayerCenter';

/** Notices that the host passes on to every open page. */
const PASSED_ON = ['NOTIFY_REFRESH_BIGBABY'];

/** The host's part in what the device tab shows and does. */
export function createDeviceFunctions(
  world: World,
  phone: PhoneState,
  emit: (eventName: string, payload: object) => void,
): Pick<VLKNativePluginModule, DeviceFunctions> {
  return {
    getDeviceIsCharge: async () => (currentDevice(world)?.isCharging ? 1 : 0),
    sendChildlock(childLock) {
      const device = currentDevice(world);
      // An offline device, or none, stays silent: the lock is left alone and no event goes out.
      if (!device?.isOnline) return;
      setTimeout(() => {
        // The device was picked before the delay, so a switch in the meantime still changes the
        // one that was asked.
        device.childLock = childLock;
        emit('changeDevicePlayInfoNotify', { power: device.battery, charge: device.isCharging ? 1 : 0, childLock });
      }, world.latency * 3);
    },
    setCurrentBaby: () => {},
    notifyToNative(name, data) {
      if (PASSED_ON.includes(name)) emit(name, data);
    },
    doOpenNativePlayerCenter: ({ tracks }) => phone.openNative({ code: 'PlayerCenter', params: { tracks } }),
  };
}
