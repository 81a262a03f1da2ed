import { commonPaths } from '@/domain/shared/commonPaths';
import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';

/** The current device's battery, as the server knows it. */
export const BatteryApi = {
  /** There are none of a new device. */
  getBatteryStats: async () => getIfAny<object>(getUserApi(commonPaths.GET_BATTERY_STATS_INFOMATION)),

  /** `field` is the tag of a power mode. */
  postBatteryMode: async (field: string, status: boolean) =>
    post(getUserApi(commonPaths.POST_BATTERY_MODE_STATUS), {
      field,
      status,
    }),
};
