import { type BaseController, DApplication } from '@/framework';
import { callOnce } from '@/widgets/flows/callOnce';
import { createEntranceCalls } from './entranceCalls';

const { getEntranceContentList, postEntranceJoin } = createEntranceCalls();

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
  const join = async (): Promise<true> => {
    await postEntranceJoin(code, { contents });
    return true;
  };
  const find = async (): Promise<true | undefined> => {
    const known = new Set((await getEntranceContentList(code)).data?.map(String));
    return contents.every((item) => known.has(item)) || undefined;
  };
  if (!(await callOnce(page, join, { find }))) return false;
  DApplication.showToast('添加成功');
  return true;
}
