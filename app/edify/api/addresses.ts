import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import type { TemplateValues } from '@/framework/http/fillTemplate';
import type { QueryParams } from '@/framework/utils/queryString';

/** Addresses that name the user and the device; without a device its place is taken by 0. */
export async function ofDevice<T extends string>(template: T, values = {}, query?: QueryParams): Promise<string> {
  const { userId: uid = 0, deviceId = 0 } = await getCommonIds();
  return getUserApi(template, { uid, deviceId, ...values } as unknown as TemplateValues<T>, query);
}
