import type { BaseController } from '@/framework';
import { askToLeave } from '@/widgets/flows/askToLeave';

/** Whether the new file may be lost, as far as this page has come with it. */
export const askToGiveUp = (page: BaseController): Promise<boolean> =>
  askToLeave(page, '内容已修改，是否放弃编辑？', { leave: '确定' });
