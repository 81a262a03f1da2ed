import type { JumpRecord } from '@/framework/host';
import { Entity } from '@/framework/records/Entity';

/** One task of an activity. */
export class TaskActivityEntity extends Entity {
  uid = 0;
  name = '';
  /** "PROCESSING" or "FINISH". */
  status = 'PROCESSING';
  /** Where the task is done. */
  jump: JumpRecord | undefined = undefined;
  coverUrl = '';

  get isFinished(): boolean {
    return this.status === 'FINISH';
  }

  /** Whatever else the server calls it, the child has nothing left to do. */
  get isMarkedFinished(): boolean {
    return this.status !== 'PROCESSING';
  }
}

/** The tasks of a joined activity that are open. */
export class TaskListActivityEntity extends Entity {
  /** How many tasks are still locked. */
  lastTaskCnt = 0;
  tasks: TaskActivityEntity[] = [];

  protected override complete(): void {
    this.tasks = TaskActivityEntity.entitysWithArray(this.tasks);
  }
}
