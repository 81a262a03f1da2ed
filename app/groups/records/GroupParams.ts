import type { Id } from '@/framework/records/Id';
import type { PunchType } from '../GroupConsts';

/** How the pages about one group name it to each other. */
export interface GroupParams {
  groupType: PunchType;
  /** The course or activity. */
  mUid: Id;
  /** The run of a course that the child is in. */
  scheduleId?: Id;
}
