import { Entity } from '@/framework/records/Entity';

export const NO_LIMIT = 999;

/** How the child studies with all of its memory courses. */
export class MemoryCourseSetting extends Entity {
  /** The most questions that come again in a day. */
  reviewLimit = NO_LIMIT;
  /** The device reads questions aloud. */
  autoRead = false;
  /** It doesn't explain an answer before the next question. */
  autoSkip = false;
  /** On the device nobody can delete courses or change how they are learned. */
  forbidSet = false;
  syncFields: string[] = [];
}
