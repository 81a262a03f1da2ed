import { VLKNativePlugin } from '../host';
import { formatQueryString, type QueryParams } from '../utils/queryString';
import { fillTemplate, type TemplateValues } from './fillTemplate';

interface CommonIds {
  userId?: number;
  deviceId?: number;
  babyId?: number;
}

/** Who asks: the signed-in user, the current device and baby, each only when there is one. */
export async function getCommonIds(): Promise<CommonIds> {
  const [userId, deviceId, babyId] = await Promise.all([
    VLKNativePlugin.getUserId(),
    VLKNativePlugin.getCurrentDeviceId(),
    VLKNativePlugin.getBabyId(),
  ]);
  return { ...(userId && { userId }), ...(deviceId && { deviceId }), ...(babyId && { babyId }) };
}

/** A path template with its values; see the area's path table. */
export const getApi = fillTemplate;

/** The address of a call: the filled path, the common identities, and the call's own parameters over them. */
export async function getUserApi<T extends string>(
  template: T,
  values?: TemplateValues<T>,
  query?: QueryParams,
): Promise<string> {
  return formatQueryString(fillTemplate(template, values), { ...(await getCommonIds()), ...query });
}
