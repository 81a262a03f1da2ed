import type { Id } from '@/framework/records/Id';

/** Which map a page shows. The host names it in either way. */
export interface SubjectParams {
  subjectId?: Id;
  uid?: Id;
}
