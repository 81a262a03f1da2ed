import { type BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { type AwardEntity, RECEIVING } from '../records/AwardEntity';

/**
 * Claims an award that is ready. Answers whether the awards are to be read again: also after a failure, as the server may
 * have given the award all the same, and only its answer was lost.
 */
export async function claimAward(
  page: BaseController,
  { status, awardId }: AwardEntity,
  claim: (awardId: Id) => Promise<unknown>,
): Promise<boolean> {
  if (status !== RECEIVING) return false;
  if (await callOnce(page, () => claim(awardId))) DApplication.showToast('领奖成功!');
  return true;
}
