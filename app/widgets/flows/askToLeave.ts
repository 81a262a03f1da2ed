import { type BaseController, DApplication } from '@/framework';
import { confirm } from './confirm';

/**
 * Asks whether what the page has not saved may be lost. Whoever leaves the question with the back button stays. While the
 * page waits, as for what it saves, there is no question: nobody could answer it.
 *
 *     override canLeave() {
 *       return !this.isChanged || askToLeave(this);
 *     }
 *
 * With the word for leaving the other button is "取消", at the left, where it is in all other questions.
 */
export async function askToLeave(
  controller: BaseController,
  message = '当前操作未保存，是否放弃？',
  { title = '温馨提示', leave = '' } = {},
): Promise<boolean> {
  if (DApplication.isWaiting(controller)) return false;
  if (leave) return (await confirm(controller, message, { title, enterTitle: leave })) === true;
  return (await confirm(controller, message, { title, enterTitle: '继续', cancelTitle: '放弃' })) === false;
}
