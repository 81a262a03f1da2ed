import type { ImageSourcePropType } from 'react-native';
import type { JumpRecord } from '@/framework/host';
import type { Id } from '@/framework/records/Id';

export interface Task {
  uid?: Id;
  name?: string | null;
  coverUrl?: string | null;
  info?: string | null;
  status?: string | null;
  points?: number | null;
  iconUrl?: string | null;
  finishedCnt?: number | null;
  /** How many times the task may be done. */
  repeatCnt?: number | null;
  /** The article to read for it; 0 when there is none. */
  publicizeId?: Id | null;
  /** How long it is to be read, in seconds. */
  publicizeDuration?: number | null;
  eventCode?: string | null;
  codeId?: Id | null;
  jump?: JumpRecord | null;
  /** The novice guide that leads through the task, and where it begins. */
  guideId?: Id | null;
  guideJump?: JumpRecord | null;
}

/** A task that earns coins. */
export class TaskEntity {
  static readonly TASK_STASTUS_NORMAL = 'normal';
  static readonly TASK_STASTUS_FINISHED = 'finished';
  static readonly TASK_STASTUS_LOCKED = 'locked';

  readonly mTask: Task;

  constructor(task?: Task | null) {
    this.mTask = task ?? {};
  }

  getName(): string {
    return this.mTask.name ?? '';
  }

  getCover(): ImageSourcePropType {
    return G_URI_IMAGE(this.mTask.coverUrl);
  }

  getInfo(): string {
    return this.mTask.info ?? '';
  }

  getStatus(): string {
    return this.mTask.status ?? '';
  }

  getCoin(): number {
    return this.mTask.points ?? 0;
  }

  isActive(): boolean {
    const status = this.getStatus();
    return status === TaskEntity.TASK_STASTUS_NORMAL || status === TaskEntity.TASK_STASTUS_LOCKED;
  }

  getIconImage(): ImageSourcePropType {
    return this.mTask.iconUrl ? G_URI_IMAGE(this.mTask.iconUrl) : G_IMAGE('sign_normal.png');
  }

  getButtonText(): string {
    const status = this.getStatus();
    if (status === TaskEntity.TASK_STASTUS_FINISHED) return '已完成';
    return status === TaskEntity.TASK_STASTUS_LOCKED ? `+${this.getCoin()}` : this.getCoinText();
  }

  getCoinText(): string {
    const coins = this.getCoin();
    return coins > 0 ? `+${coins}` : '';
  }

  getFinishedCount(): number {
    return this.mTask.finishedCnt ?? 0;
  }

  getTotalCount(): number {
    return this.mTask.repeatCnt ?? 1;
  }
}
