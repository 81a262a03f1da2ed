import { isAndroidHost, VLKNativePlugin } from '@/framework/host';
import type { Screen } from '../facade/overlays';
import { PermissionKit } from './PermissionKit';

/** Sends three values to the device over Bluetooth; without the permission for it nothing is sent. */
export async function sendBleData(screen: Screen, first: unknown, second: unknown, third: unknown): Promise<void> {
  const isAllowed =
    !isAndroidHost() ||
    (await PermissionKit.isGranted(screen, 'BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT').catch((error: unknown) => {
      Logger.info('The Bluetooth permission could not be asked for.', error);
      return false;
    }));
  if (isAllowed) VLKNativePlugin.sendBleData(first, second, third);
}
