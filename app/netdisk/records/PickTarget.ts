import type { Id } from '@/framework/records/Id';

/** Where what the parent picks shall go. Whoever opens a page of the net disk may say so. */
export interface PickFlags {
  /** Contents that are gathered for a new course, */
  sessionId?: Id;
  /** or a course that there is. */
  courseId?: Id;
  /** What the files join there. */
  resourceId?: Id;
  /** The course whose place the new one takes. */
  endCourseId?: Id;
  /** "addSimpleMode", or the kind of contents of the course. */
  resourceType?: string;
  /** Files are chosen, not played. */
  isSchedule?: boolean;
}

const FLAGS = ['sessionId', 'courseId', 'resourceId', 'endCourseId', 'resourceType', 'isSchedule'] as const;
const SIMPLE_MODE = 'addSimpleMode';

export const isGiven = (id: Id | undefined): id is Id => Number(id) > 0;

/** Goes from page to page until something is picked, always whole: `params: { ...this.pick.flags, path }`. */
export class PickTarget {
  readonly flags: PickFlags;

  constructor(params: PickFlags = {}) {
    this.flags = Object.fromEntries(
      FLAGS.flatMap((name) => (params[name] === undefined || params[name] === '' ? [] : [[name, params[name]]])),
    );
  }

  /** Whole folders go to the device's simple mode. */
  get isSimpleMode(): boolean {
    return this.flags.resourceType === SIMPLE_MODE;
  }

  /** Files go to a listening course. */
  get isSchedule(): boolean {
    return this.flags.isSchedule === true && !this.isSimpleMode;
  }

  /** They join a course or contents that were there before. */
  get isContinueAdd(): boolean {
    return isGiven(this.flags.sessionId) || isGiven(this.flags.courseId);
  }

  /** What a page hands on that lets the parent pick. */
  get forPicking(): PickFlags {
    return { ...this.flags, isSchedule: !this.isSimpleMode };
  }
}
