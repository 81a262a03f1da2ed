import type { BaseController } from '@/framework';
import { getHost, isAndroidHost, VLKNativePlugin } from '@/framework/host';
import { PermissionKit } from '@/widgets/permission/PermissionKit';
import { untilBack } from '@/widgets/permission/untilBack';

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

/** The last try of each page: an earlier one that still waits for the user doesn't go on beside it. */
const lastTries = new WeakMap<BaseController, object>();

/** Asks for the permissions over the screen, and answers why the phone still won't look for devices. */
export async function findScanRefusal(controller: BaseController): Promise<ScanRefusal | undefined> {
  lastTries.set(controller, {});
  if (!(await PermissionKit.isGranted(controller, ...PERMISSIONS))) return 'permission_deny';
  return (await isLocationOff()) ? 'location_disabled' : undefined;
}

const findObstacle = async (): Promise<string | undefined> =>
  (await findMissingForScan()) ?? ((await isLocationOff()) ? 'location' : undefined);

/**
 * Tells the user what the phone refuses, with a way to its settings, and waits until he has changed it there, whichever
 * dialog has led him. Answers whether to try again: the phone may refuse something else then.
 */
export async function mendScanRefusal(controller: BaseController, explain: () => void): Promise<boolean> {
  const ownTry = lastTries.get(controller);
  explain();
  const refused = await findObstacle();
  let obstacle: string | undefined;
  do {
    await untilBack(controller);
    obstacle = await findObstacle();
    if (lastTries.get(controller) !== ownTry) return false;
  } while (obstacle && obstacle === refused);
  // What still complains of it.
  void controller.removeModalTaggle();
  return true;
}
