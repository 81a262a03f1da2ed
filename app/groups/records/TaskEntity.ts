import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** A track or a book of a day. */
export interface TaskWork {
  uid?: Id;
  name?: string;
  coverUrl?: string;
  /** Of a track, in seconds. */
  duration?: number;
  /** Of a book. */
  info?: string;
  jump?: JumpRecord;
}

/** One day of a course. */
export class TaskEntity extends Entity {
  dayNo: Id = '';
  /** Whether the child has punched on that day, in words. */
  punchInfo = '';
  title = '';
  info = '';
  /** "TRACK": there is something to listen to. Else there are books to read. */
  taskType = 'TRACK';
  /** Can be listened to before the child joins. */
  isListeningTest = false;
  finished = false;
  trackIds: Id[] = [];
  works: TaskWork[] = [];

  get isForListening(): boolean {
    return this.taskType === 'TRACK';
  }

  get canTryListening(): boolean {
    return this.isListeningTest && this.trackIds.length > 0;
  }
}

/** The days of a joined course that are open. */
export class TaskListJoinEntity extends Entity {
  /** How many days are still locked. */
  leftDays = 0;
  records: TaskEntity[] = [];

  protected override complete(): void {
    this.records = TaskEntity.entitysWithArray(this.records);
  }
}
