import { type BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { type AwardEntity, RECEIVING } from '../records/AwardEntity';

/** Claims an award that is ready, and answers whether the family has it now. */
export async function claimAward(
  page: BaseController,
  { status, awardId }: AwardEntity,
  claim: (awardId: Id) => Promise<unknown>,
): Promise<boolean> {
  if (status !== RECEIVING || !(await callOnce(page, () => claim(awardId)))) return false;
  DApplication.showToast('领奖成功!');
  return true;
}
