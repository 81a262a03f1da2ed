import { getCommonIds } from '../host/whoIsInUse';
import { formatQueryString, type QueryParams } from '../utils/queryString';
import { NO_DEVICE } from './Failure';
import { fillTemplate, type TemplateValues } from './fillTemplate';

export { getCommonIds };

/** A path template with its values; see the area's path table. */
export const getApi = fillTemplate;

/** Older paths name who asks: 0 where there is nobody. */
const NOBODY = { userId: 0, deviceId: 0, babyId: 0 };
type WhoAsks = keyof typeof NOBODY;

/** What a path needs beside who asks, which may be given, too. */
type OwnValues<T extends string> = Omit<TemplateValues<T>, WhoAsks> & Partial<Record<WhoAsks, string | number>>;

const addressFor = <T extends string>(
  ids: Awaited<ReturnType<typeof getCommonIds>>,
  template: T,
  values?: OwnValues<T>,
  query?: QueryParams,
): string => formatQueryString(fillTemplate<string>(template, { ...NOBODY, ...ids, ...values }), { ...ids, ...query });

/** The address of a call: the filled path, the common identities, and the call's own parameters over them. */
export const getUserApi = async <T extends string>(template: T, values?: OwnValues<T>, query?: QueryParams) =>
  addressFor(await getCommonIds(), template, values, query);

/** For what only a device has: its rules, its settings. Without one nothing is asked, and nothing is sent. */
export async function getDeviceApi<T extends string>(
  template: T,
  values?: OwnValues<T>,
  query?: QueryParams,
): Promise<string> {
  const ids = await getCommonIds();
  if (!ids.deviceId) throw NO_DEVICE;
  return addressFor(ids, template, values, query);
}

/** For what concerns the user and the families, whichever child and device are in use. */
export async function getFamilyApi<T extends string>(
  template: T,
  values?: OwnValues<T>,
  query?: QueryParams,
): Promise<string> {
  const { userId = 0 } = await getCommonIds();
  return formatQueryString(fillTemplate<string>(template, { userId, ...values }), { userId, ...query });
}
