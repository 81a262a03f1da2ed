/*
 * Asks five questions about the device model at once and gathers the answers in one record; if one
 * of them fails, the whole call rejects.
 */
import { DeviceUtil } from '@/framework/device/DeviceUtil';
import type { DeviceKind } from './DeviceHomeState';

const FIRST_MODEL = 'device';

export async function readDeviceKind(): Promise<DeviceKind> {
  // The names on the left match the calls by position, so both lists must change together.
  const [isMax, isY1, isH1, notSupportLocation, isNormalDevie] = await Promise.all([
    DeviceUtil.isTypeOfMax(),
    DeviceUtil.isTypeOfY1(),
    DeviceUtil.isTypeOfH1(),
    DeviceUtil.notSurportLocation(),
    DeviceUtil.isDevices(FIRST_MODEL),
  ]);
  return { isMax, isY1, isH1, notSupportLocation, isNormalDevie };
}
