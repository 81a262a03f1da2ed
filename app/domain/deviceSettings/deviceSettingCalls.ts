import { learnDeviceZone } from '@/framework/device/deviceZone';
import type { JumpRecord } from '@/framework/host';
import { getCommonIds, getDeviceApi, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, patch, post, postQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import { formatQueryString, type QueryParams } from '@/framework/utils/queryString';
import type { LineAd } from '../shared/ApiUtils';
import { deviceSettingPaths } from './deviceSettingPaths';
import type { MemoryCourseSetting } from './MemoryCourseSetting';
import { OptionID } from './OptionID';
import type { SettingId } from './SettingId';
import type { SimpleModeOptions } from './SimpleModeOptions';
import type { SimpleModeResource } from './SimpleModeResource';

interface SettingValue {
  id: Id;
  value?: unknown;
  /** It is written, but the device hasn't applied it yet. */
  waiting?: boolean;
}

const ZONE = OptionID.SysSettingGeneralTimeZone;

function zoneOf(values: readonly Partial<SettingValue>[]): string | undefined {
  const { uid } = (values.find(({ id }) => id === ZONE)?.value ?? {}) as { uid?: Id };
  return uid === undefined ? undefined : String(uid);
}

/** The calls of the device settings that several areas need. All others are the setting pages' own. */
export const deviceSettingCalls = {
  /** Settings that were never set are missing, and so is the list where none was. `device` is another than the one in use. */
  postSettingFetch: async (body: { data: readonly SettingId[] }, device?: { babyId: number; deviceId: number }) => {
    const path = deviceSettingPaths.POST_SETTING_FETCH;
    const address = device ? getUserApi(path, {}, device) : getDeviceApi(path);
    const answer = await postQuestion<SettingValue[]>(address, body);
    if (answer.data && body.data.includes(ZONE)) learnDeviceZone(zoneOf(answer.data), device?.deviceId);
    return answer;
  },

  patchSettingItems: (body: { data: readonly { id: SettingId; value: unknown }[] }) =>
    patch(getDeviceApi(deviceSettingPaths.PATCH_SETTING_ITEMS), body),

  getCurrentBabyInfo: async () => {
    const { userId } = await getCommonIds();
    return getIfAny<object>(formatQueryString(deviceSettingPaths.GET_CURRENT_BABY_INFO, { userId }));
  },

  getBannerOrAd: (position: string) =>
    getIfAny<LineAd[]>(getUserApi(deviceSettingPaths.GET_BANNER_OR_AD, {}, { position })),

  getBatteryCapacitylatest: (query?: QueryParams) =>
    getIfAny<{ capacity?: number; endAt?: string | number }>(
      getUserApi(deviceSettingPaths.GET_BATTERY_CAPACITY_LATEST, {}, query),
    ),

  getDevicedataPlan: async (query: QueryParams = {}) =>
    getIfAny<{ jump?: JumpRecord }>(getUserApi(deviceSettingPaths.GET_DEVICE_DATA_PLAN, {}, query)),

  getSettingSimpleModeOptions: () =>
    get<Sent<SimpleModeOptions>>(getUserApi(deviceSettingPaths.GET_SETTING_SIMPLE_MODE_OPTION)),

  /** Nothing before one of them was set. */
  getMemoryCourseSetting: () =>
    getIfAny<Sent<MemoryCourseSetting>>(getUserApi(deviceSettingPaths.GET_MEMORY_COURSE_SETTING)),
  postMemoryCourseSetting: (changes: Partial<MemoryCourseSetting>) =>
    post(getUserApi(deviceSettingPaths.POST_MEMORY_COURSE_SETTING), changes),
};

/** In which time zone the device is. Where the server leaves that out, it stays as it was last heard. */
export const readDeviceZone = () => deviceSettingCalls.postSettingFetch({ data: [ZONE] });

/** What a device in simple mode offers. Other pages add to it, too. */
export const simpleModeCalls = {
  getCustomResourceList: () =>
    getIfAny<Sent<SimpleModeResource>[]>(getUserApi(deviceSettingPaths.GET_SIMPLE_MODE_RESOURCES)),
  /** `attr` only names where a folder of the net disk lies. */
  postAddSimpleModeResource: (
    resource: Pick<SimpleModeResource, 'name' | 'sourceType' | 'sourceId'> & Partial<Pick<SimpleModeResource, 'attr'>>,
  ) => post(getUserApi(deviceSettingPaths.POST_SIMPLE_MODE_RESOURCE_ADD), resource),
};
