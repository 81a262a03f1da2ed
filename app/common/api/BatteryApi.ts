import { commonPaths } from '@/domain/shared/commonPaths';
import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';

const currentDevice = async () => ({ deviceId: (await getCommonIds()).deviceId ?? 0 });

/** The current device's battery, as the server knows it. */
export const BatteryApi = {
  getBatteryStats: async () =>
    HttpWrap.promiseNewGet<object | null>(
      await getUserApi(commonPaths.GET_BATTERY_STATS_INFOMATION, await currentDevice()),
    ),

  /** `field` is the tag of a power mode. */
  postBatteryMode: async (field: string, status: boolean) =>
    HttpWrap.promiseNewPost(await getUserApi(commonPaths.POST_BATTERY_MODE_STATUS, await currentDevice()), {
      field,
      status,
    }),
};
