import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';

/** What the page of a time hands back: to a course that isn't saved yet the time, to a joined one all that it has now. */
export interface SlotAnswer {
  schedules?: CourseSlot[];
  isDelete?: boolean;
  index?: number;
  data?: {
    startTime: string;
    duration: number;
    showTime: string;
    week: number[];
    isConflict: false;
    volume: number;
  };
}
