import type { BaseController } from '@/framework';
import { UIKit } from '../UIKit';

/**
 * Asks whether what the page has not saved may be lost. A tap beside the question is no answer: the page stays.
 *
 *     override canLeave() {
 *       return !this.isChanged || askToLeave(this);
 *     }
 */
export const askToLeave = (
  controller: BaseController,
  message = '当前操作未保存，是否放弃？',
  { title = '温馨提示', stay = '继续', leave = '放弃' } = {},
): Promise<boolean> =>
  new Promise((resolve) => {
    const buttons = { enterTitle: stay, cancelTitle: leave };
    UIKit.showConfirmDialog(
      controller,
      title,
      message,
      () => resolve(false),
      buttons,
      () => resolve(true),
    );
  });
