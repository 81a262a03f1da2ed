import type { Id } from '@/framework/records/Id';
/** One album at one time of one weekday, on an older device. */
export interface TimetableCell {
  /** 0 is Sunday. */
  day: number;
  /** A date with the start; only the time of day, as it is here, counts. */
  start: string;
  /** In seconds. */
  duration: number;
  /** The album. */
  uid?: Id;
  name?: string;
  albumName?: string;
  type?: string;
  deviceEdifyId?: Id;
  progress?: number;
  /** Not on the server yet. */
  isLocal?: boolean;
}

/** The cells of an album with the same start and length. */
export interface TimeSlot {
  start: string;
  duration: number;
  showTime: string;
  week: number[];
  cells: TimetableCell[];
  isConflict?: boolean;
}
