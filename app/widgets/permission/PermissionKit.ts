import { AppState } from 'react-native';
import { WifiInfo } from '@/framework/device/WifiInfo';
import { getHost, isAndroidHost, type PermissionAnswer, VLKNativePlugin } from '@/framework/host';
import type { Screen } from '../facade/overlays';
import { UIKit } from '../UIKit';
import { findPermission, type PermissionKey } from './permissions';
import { untilBack } from './untilBack';

const TITLE = '温馨提示';
const QUESTION_APPEARS_MS = 500;
const LOCATION_OF_IPHONES = '“位置”（定位）';

function showSettingsDialog(screen: Screen, name: string): void {
  const message = `在设置-应用-Velko-权限中开启${name}权限，以正常使用功能`;
  const buttons = { cancelTitle: '取消', enterTitle: '去设置' };
  UIKit.showConfirmDialog(screen, TITLE, message, () => VLKNativePlugin.gotoSetting(), buttons);
}

function showGrantDialog(screen: Screen, name: string): void {
  UIKit.showConfirmDialog(screen, TITLE, `请授予${name}权限，以正常使用功能`);
}

/** The host explains what the permission is for while the system asks for it. */
async function request(key: PermissionKey): Promise<PermissionAnswer | undefined> {
  const { permission, remark, askedWith } = findPermission(key);
  const permissions = askedWith ? [permission, askedWith] : [permission];
  if (remark) VLKNativePlugin.showPermissionRemarkDialog(remark);
  try {
    return (await getHost().phone.permissions.request(permissions))[permission];
  } catch (error) {
    // Only the phone's settings can help where it can't ask.
    Logger.info(`${permission} could not be asked for.`, error);
    return 'never_ask_again';
  } finally {
    VLKNativePlugin.dismissPermissionRemarkDialog();
  }
}

/** Whether this phone lets the app do it by now, or needs no permission for it. */
async function isThere(key: PermissionKey): Promise<boolean> {
  const phone = getHost().phone.permissions;
  const { permission, requireApi = 0, lastApi = Number.POSITIVE_INFINITY } = findPermission(key);
  const isKnown = phone.apiLevel >= requireApi && phone.apiLevel <= lastApi;
  return !isKnown || phone.check(permission);
}

async function isGrantedOnAndroid(screen: Screen, keys: readonly PermissionKey[]): Promise<boolean> {
  for (const key of keys) {
    if (await isThere(key)) continue;
    const { name } = findPermission(key);
    const answer = await request(key);
    if (answer === 'never_ask_again') showSettingsDialog(screen, name);
    else if (answer === 'denied') showGrantDialog(screen, name);
    else continue;
    return false;
  }
  return true;
}

/** An iPhone's question for the location takes a moment to appear; while it stands, the app is inactive. */
async function readLocationStatus(): Promise<string> {
  const status = await WifiInfo.checkAuthorizationStatus();
  if (status !== 'undetermined') return status;
  await new Promise((resolve) => setTimeout(resolve, QUESTION_APPEARS_MS));
  if (AppState.currentState !== 'inactive') return status;
  await untilBack(null);
  return WifiInfo.checkAuthorizationStatus();
}

/** iPhones ask by themselves when a service is first used; only the location has to be known before. */
async function isGrantedOnIphone(screen: Screen, keys: readonly PermissionKey[]): Promise<boolean> {
  if (!keys.includes('ACCESS_FINE_LOCATION')) return true;
  const status = await readLocationStatus();
  if (status === 'undetermined') showGrantDialog(screen, '定位');
  return status === 'granted';
}

/** Makes sure that the phone lets a feature work before it starts. */
export const PermissionKit = {
  /** Asks for one after the other, up to the first refusal, which a dialog over the screen explains. */
  isGranted: (screen: Screen, ...keys: PermissionKey[]): Promise<boolean> =>
    isAndroidHost() ? isGrantedOnAndroid(screen, keys) : isGrantedOnIphone(screen, keys),

  /**
   * The first of them that the app doesn't have, by its name in the phone's settings; nothing when all are there. Android
   * asks nobody for it: each question takes the app away and brings it back, and who asked after that would ask for ever.
   */
  async findMissing(...keys: PermissionKey[]): Promise<string | undefined> {
    if (!isAndroidHost()) {
      const isMissing =
        keys.includes('ACCESS_FINE_LOCATION') && (await WifiInfo.checkAuthorizationStatus()) !== 'granted';
      return isMissing ? LOCATION_OF_IPHONES : undefined;
    }
    for (const key of keys) {
      if (await isThere(key)) continue;
      const { name, setting = name } = findPermission(key);
      return setting;
    }
    return undefined;
  },

  getPermissionDialogAction: (key: PermissionKey): string | undefined => findPermission(key).remark,
};
