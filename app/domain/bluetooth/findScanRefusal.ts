import type { BaseController } from '@/framework';
import { getHost, isAndroidHost, VLKNativePlugin } from '@/framework/host';
import { PermissionKit } from '@/widgets/permission/PermissionKit';

export type ScanRefusal = 'permission_deny' | 'location_disabled';

/** Android lets apps see Bluetooth devices only with the location service on, from this API level. */
const API_WITH_LOCATION_RULE = 23;

const PERMISSIONS = ['ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION', 'BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT'] as const;

/** What the phone's settings call the permission without which it won't look for devices. */
export const findMissingForScan = (): Promise<string | undefined> => PermissionKit.findMissing(...PERMISSIONS);

async function isLocationOff(): Promise<boolean> {
  const needsLocation = isAndroidHost() && getHost().phone.permissions.apiLevel >= API_WITH_LOCATION_RULE;
  return needsLocation && !(await VLKNativePlugin.isLocationServiceEnable());
}

/** Asks for the permissions over the screen, and answers why the phone still won't look for devices. */
export async function findScanRefusal(controller: BaseController): Promise<ScanRefusal | undefined> {
  if (!(await PermissionKit.isGranted(controller, ...PERMISSIONS))) return 'permission_deny';
  return (await isLocationOff()) ? 'location_disabled' : undefined;
}
