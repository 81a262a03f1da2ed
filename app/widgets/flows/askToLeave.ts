import { type BaseController, DApplication } from '@/framework';
import { confirm } from './confirm';

/**
 * Asks whether what the page has not saved may be lost. Whoever leaves the question with the back button stays. While the
 * page waits, as for what it saves, there is no question: nobody could answer it.
 *
 *     override canLeave() {
 *       return !this.isChanged || askToLeave(this);
 *     }
 */
export async function askToLeave(
  controller: BaseController,
  message = '当前操作未保存，是否放弃？',
  { title = '温馨提示', stay = '继续', leave = '放弃' } = {},
): Promise<boolean> {
  if (DApplication.isWaiting(controller)) return false;
  return (await confirm(controller, message, { title, enterTitle: stay, cancelTitle: leave })) === false;
}
