import { type BaseController, DApplication } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { createEntranceCalls } from './entranceCalls';

const { postEntranceJoin } = createEntranceCalls();

/** Adds what the parent has chosen to an entrance, and answers whether it is there. */
export async function joinEntrance(
  page: BaseController,
  code: string,
  contents: string[],
  nothingChosen: string,
): Promise<boolean> {
  if (contents.length === 0) {
    DApplication.showToast(nothingChosen);
    return false;
  }
  if (!(await callOnce(page, () => postEntranceJoin(code, { contents })))) return false;
  DApplication.showToast('添加成功');
  return true;
}
