import type { Id } from '@/framework/records/Id';
/** Where a time collides with one of another course. */
export interface SlotConflict {
  weekdays: number[];
  conflicTime: string;
}

/** One of the times at which a course plays. */
export interface CourseSlot {
  /** 1 is Sunday, 7 Saturday. */
  weekdays: number[];
  /** As 08:05. */
  startTime: string;
  /** In seconds; 0 for lessons that end when their tracks have been played. */
  duration: number;
  /** 0 for the device's own. */
  volume?: number;
  showTime?: string;
  isConflict?: boolean;
  /** Found on the phone. */
  conflictTimeArr?: SlotConflict[];
}

/** As servers send them: what has no value may be missing. */
export const completeSlots = (slots: readonly Partial<Omit<CourseSlot, 'conflictTimeArr'>>[] = []): CourseSlot[] =>
  slots.map((slot) => ({ weekdays: [], startTime: '', duration: 0, ...slot }));

/** A course with its times. */
export interface CourseSlots {
  uid?: Id;
  title?: string;
  schedules?: CourseSlot[];
}
