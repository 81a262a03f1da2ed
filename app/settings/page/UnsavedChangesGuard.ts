import type { BaseController } from '@/framework';
import { UIKit } from '@/widgets/UIKit';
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

  private get isChanged(): boolean {
    const { checker, dataGetter } = this.handler;
    if (checker) return checker();
    return dataGetter !== undefined && !deepEqual(this.initData, dataGetter());
  }

  /** Whether the page may close. A tap beside the question is no answer: the page stays. */
  checkCanDismiss(): Promise<boolean> {
    if (!this.isChanged) return Promise.resolve(true);
    return new Promise((resolve) => {
      UIKit.showConfirmDialog(
        this.controller,
        '温馨提示',
        '当前操作未保存，是否放弃？',
        () => resolve(false),
        { enterTitle: '继续', cancelTitle: '放弃' },
        () => resolve(true),
      );
    });
  }
}
