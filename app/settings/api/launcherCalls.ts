import { DeviceUtil } from '@/framework/device/DeviceUtil';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, type NamedValue, post } from '@/framework/http/requests';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PortalCollection } from '../records/PortalCollection';
import { settingPaths } from './settingPaths';

/** Collections belong to the baby, whatever device it has. */
const currentUniformBaby = async () => {
  const { uniformBabyId } = (await DeviceUtil.getDeviceInfo()) as { uniformBabyId?: number };
  return { uniformBabyId };
};

/** The device's launcher, its screens and its battery. */
export const launcherCalls = {
  postSettingSimpleModeSort: (body: { collectionIds: number[] }) => {
    const findAddress = async () =>
      getUserApi(
        settingPaths.POST_SETTING_SIMPLE_MODE_SORT,
        {},
        { orderType: 'PORTAL', ...(await currentUniformBaby()) },
      );
    return post(findAddress(), body);
  },

  getCollectionList: async (query?: QueryParams) =>
    getIfAny<{ datas?: Sent<PortalCollection>[] }>(
      getUserApi(
        settingPaths.GET_COLLECTION_LIST,
        {},
        { ...query, type: 'COLLECTION', ...(await currentUniformBaby()) },
      ),
    ),

  /** The apps that the study launcher can show. */
  getViewApplications: () => getIfAny<NamedValue[]>(getUserApi(settingPaths.GET_VIEW_APPLICATIONS)),

  /** The items of the control centre. */
  getSysMenuOption: async () => getIfAny<NamedValue[]>(getUserApi(settingPaths.GET_SETTING_SYS_MENU_OPTIONS)),

  getSubScreenOptions: () => getIfAny<NamedValue[]>(getUserApi(settingPaths.GET_SUB_SCREEN_OPTIONS)),

  /** How long the screen may stay on, in seconds. */
  getScreenDurationOptions: () => getIfAny<NamedValue<number>[]>(getUserApi(settingPaths.GET_SCREEN_DURATION_OPTIONS)),

  getTimezoneOption: () => getIfAny<NamedValue[]>(getUserApi(settingPaths.GET_TIMEZONE_OPTIONS)),

  getBatteryProfile: (query?: QueryParams) => get<object>(getUserApi(settingPaths.GET_BATTERY_PROFILE, {}, query)),
};
