import { getApi, getCommonIds } from '@/framework/http/addresses';
import { oldGet } from '@/framework/http/requests';
import type { Sent } from '@/framework/records/Sent';
import { formatQueryString, type QueryParams } from '@/framework/utils/queryString';
import type { Notice } from '../records/Notice';
import { storePaths } from './paths';

export const NotificationApi = {
  /** One of the user's lists: `style` is "system" or "interaction". The device and the child don't matter to it. */
  getSystemNotificationList: async (query: QueryParams) => {
    const { userId = 0 } = await getCommonIds();
    const path = getApi(storePaths.GET_SYSTEM_NOTIFICATION, { userId });
    return oldGet<{ messages?: Sent<Notice>[] | null }>(formatQueryString(path, query));
  },
};
