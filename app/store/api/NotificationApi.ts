import { getFamilyApi } from '@/framework/http/addresses';
import { oldGet } from '@/framework/http/requests';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { Notice } from '../records/Notice';
import { storePaths } from './paths';

export const NotificationApi = {
  /** One of the user's lists: `style` is "system" or "interaction". The device and the child don't matter to it. */
  getSystemNotificationList: async (query: QueryParams) =>
    oldGet<{ messages?: Sent<Notice>[] | null }>(getFamilyApi(storePaths.GET_SYSTEM_NOTIFICATION, {}, query)),
};
