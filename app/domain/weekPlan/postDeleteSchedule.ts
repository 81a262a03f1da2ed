import { getUserApi } from '@/framework/http/addresses';
import { post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import { schedulePaths } from './schedulePaths';

/** Takes a schedule out of the week plan. With a weekday only that day is taken out. */
export const postDeleteSchedule = (uid: Id, query: { weekday?: number }) =>
  post(getUserApi(schedulePaths.POST_SCHEDULE_DELETE, { uid }, query));
