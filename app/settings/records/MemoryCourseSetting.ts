import { Entity } from '@/framework/records/Entity';

/** How the child studies with the memory courses. */
export class MemoryCourseSetting extends Entity {
  /** The most questions of a day; 999 stands for no limit. */
  reviewLimit = 999;
  autoSkip = false;
  autoRead = false;
  syncFields: string[] = [];
}
