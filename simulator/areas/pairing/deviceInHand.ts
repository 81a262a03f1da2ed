import type { PhoneState } from '../../phone/PhoneState';
import type { World } from '../../world/World';

/** The parent does as the guide says, and switches Bluetooth on at the device that the open page is about. */
export function findDeviceInHand({ newDevice, currentDeviceId }: World, phone: PhoneState): number {
  const container = phone.getScreen().layers.findLast((layer) => layer.kind === 'entry');
  const { routeName, params } = container?.routes.at(-1) ?? {};
  const action = params?.action ?? (routeName === 'OpenBluetooth' ? 'wifiList' : 'bleBind');
  return action === 'bleBind' ? newDevice.uid : currentDeviceId;
}
