import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { formatHourMinSec, formatMinSec } from '@/framework/utils/dates';

/** One of the tracks of a day. */
export interface EdifyAlbumScheduleContentModel {
  uid: Id;
  type?: string;
  /** New on that day; the others are heard again. Some answers say 1 and 0. */
  isNew?: boolean | number;
  repeatNum?: number;
}

/** One day of a course. */
export class EdifyAlbumScheduleModel extends Entity {
  learnDays = 0;
  startDate = '';
  /** Goes back to the server as it is. */
  contents: EdifyAlbumScheduleContentModel[] = [];
}

/** A track of a day, as it is listed. */
export class EdifyAlbumScheduleResourceModel extends Entity {
  uid: Id = '';
  name = '';
  coverUrl = '';
  isNew: boolean | number = false;
  duration = 0;
  repeatNum = 0;
  announcerName = '';

  /** As 03:25 or 01:03:25. */
  getFormatTime(): string {
    return this.duration >= 3600 ? formatHourMinSec(this.duration) : formatMinSec(this.duration);
  }
}
