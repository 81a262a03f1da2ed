import type { BaseController } from '@/framework';
import { askToLeave } from '@/widgets/flows/askToLeave';
import { deepClone, deepEqual } from '../options/deepValues';

export interface UnsavedChanges {
  /** What the page started with; without it, what `dataGetter` answers at the start. */
  initData?: unknown;
  /** What the page has now. */
  dataGetter?: () => unknown;
  /** Whether there is something to save; it decides alone when it is given. */
  checker?: () => boolean;
}

/** Asks before a page with unsaved changes is left. */
export class UnsavedChangesGuard {
  initData: unknown;

  constructor(
    private readonly controller: BaseController,
    private readonly handler: UnsavedChanges,
  ) {
    this.updateInitData(handler.initData || handler.dataGetter?.());
  }

  /** What the page compares with from now on, such as after it has saved. */
  updateInitData(data: unknown): void {
    this.initData = deepClone(data);
  }

  get isChanged(): boolean {
    const { checker, dataGetter } = this.handler;
    if (checker) return checker();
    return dataGetter !== undefined && !deepEqual(this.initData, dataGetter());
  }

  /** Whether the page may close. */
  checkCanDismiss(): boolean | Promise<boolean> {
    return !this.isChanged || askToLeave(this.controller);
  }
}
