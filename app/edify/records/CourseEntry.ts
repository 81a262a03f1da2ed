import type { Id } from '@/framework/records/Id';
import type { MaskEntry } from '@/widgets/books/BookRecord';

/** A course in a list to choose from. */
export interface CourseEntry {
  uid?: Id;
  name?: string;
  info?: string;
  userName?: string;
  cover?: string;
  coverUrl?: string;
  mask?: MaskEntry[];
  tags?: string[];
  /** What it is made of, and when that is recommended. */
  resources?: { startTime?: string; name?: string; lessonModeDesc?: string }[];
}

/** An album in such a list. */
export interface AlbumEntry {
  uid?: Id;
  albumId?: Id;
  deviceEdifyId?: Id;
  name?: string;
  info?: string;
  cover?: string;
  coverUrl?: string;
  masks?: MaskEntry[];
  dayCnt?: number;
  planDays?: number;
  tracksCnt?: number;
}
