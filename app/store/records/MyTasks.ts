import type { Task } from '@/domain/coins/records/TaskEntity';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import type { DateValue } from '@/framework/utils/dates';

/** One day of the sign-in: what it brings, and whether it is over, open or still to come. */
export class SignInDay extends Entity {
  uid: Id = 0;
  day: DateValue = '';
  status = '';
  points = 0;
}

export class SignInTask extends Entity {
  /** Days signed in a row. */
  continuousDays = 0;
  /** What the sign-in of tomorrow brings. */
  nextDayPoints = 0;
  tasks: SignInDay[] = [];

  protected override complete(): void {
    this.tasks = SignInDay.entitysWithArray(this.tasks);
  }
}

/** Tasks of one kind. */
export class TaskSection extends Entity {
  static readonly DAILY = 'daily';

  name = '';
  type = '';
  tasks: Task[] = [];
}

/** The user's coins, and what brings more of them. */
export class MyTasks extends Entity {
  points = 0;
  /** Coins that will be gone soon. */
  invalidSoon: { points?: number; expireDate?: DateValue } = {};
  signInTask = new SignInTask();
  currentTasks: TaskSection[] = [];

  protected override complete(): void {
    this.signInTask = SignInTask.entityWithObject(this.signInTask);
    this.currentTasks = TaskSection.entitysWithArray(this.currentTasks);
  }
}
