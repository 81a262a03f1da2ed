import { commonPaths } from '@/domain/shared/commonPaths';
import { getUserApi } from '@/framework/http/addresses';
import { currentDevice, get, post } from '@/framework/http/requests';

/** The current device's battery, as the server knows it. */
export const BatteryApi = {
  getBatteryStats: async () =>
    get<object | null>(getUserApi(commonPaths.GET_BATTERY_STATS_INFOMATION, await currentDevice())),

  /** `field` is the tag of a power mode. */
  postBatteryMode: async (field: string, status: boolean) =>
    post(getUserApi(commonPaths.POST_BATTERY_MODE_STATUS, await currentDevice()), {
      field,
      status,
    }),
};
