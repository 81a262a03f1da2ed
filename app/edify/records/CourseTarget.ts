import type { Id } from '@/framework/records/Id';
/** Whose contents are meant: those of a joined course, or those gathered for one that is still being set up. */
export type CourseTarget = { courseId: Id } | { sessionId: Id; resourceId: Id; resourceType: string };

export interface TargetParams {
  courseId?: Id;
  sessionId?: Id;
  resourceId?: Id;
  resourceType?: string;
}

export function findTarget({ courseId, sessionId, resourceId, resourceType }: TargetParams): CourseTarget {
  if (Number(courseId) > 0) return { courseId: courseId as Id };
  return { sessionId: sessionId ?? 0, resourceId: resourceId ?? 0, resourceType: resourceType || 'ALBUM' };
}
