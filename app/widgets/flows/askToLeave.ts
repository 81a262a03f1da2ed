import { type BaseController, DApplication } from '@/framework';
import { UIKit } from '../UIKit';

/**
 * Asks whether what the page has not saved may be lost. Whoever leaves the question with the back button stays. While the
 * page waits, as for what it saves, there is no question: nobody could answer it.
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
    if (DApplication.isWaiting(controller)) return resolve(false);
    const options = { enterTitle: stay, cancelTitle: leave, onBackPress: () => resolve(false) };
    UIKit.showConfirmDialog(
      controller,
      title,
      message,
      () => resolve(false),
      options,
      () => resolve(true),
    );
  });
