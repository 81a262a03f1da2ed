import { getHost } from './Host';
import type { VLKNativePluginModule } from './HostModules';
import { hostCalls } from './hostCalls';

const { ask } = hostCalls<VLKNativePluginModule>('VLKNativePlugin', () => getHost().modules.VLKNativePlugin);

/** Whose app it is at this moment; 0 when there is none. */
export const identityCalls = {
  getUserId: ask('getUserId', 0),
  getCurrentDeviceId: ask('getCurrentDeviceId', 0),
  getBabyId: ask('getBabyId', 0),
};

interface CommonIds {
  userId?: number;
  deviceId?: number;
  babyId?: number;
}

/** As it was when somebody last asked, which every page and request does. */
export const lastInUse: CommonIds = {};

/** Who asks: the signed-in user, the current device and baby, each only when there is one. */
export async function getCommonIds(): Promise<CommonIds> {
  const { getUserId, getCurrentDeviceId, getBabyId } = identityCalls;
  const [userId, deviceId, babyId] = await Promise.all([getUserId(), getCurrentDeviceId(), getBabyId()]);
  Object.assign(lastInUse, { userId, deviceId, babyId });
  return { ...(userId && { userId }), ...(deviceId && { deviceId }), ...(babyId && { babyId }) };
}
