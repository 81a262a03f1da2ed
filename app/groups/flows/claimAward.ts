import { type BaseController, DApplication } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { callOnce } from '@/widgets/flows/callOnce';
import { AwardEntity, RECEIVED, RECEIVING } from '../records/AwardEntity';

/**
 * Claims an award that is ready, and answers it as it is then; nothing where there was nothing to claim. After a failure
 * the awards are to be read again, too: the server may have given it, and only its answer was lost.
 */
export async function claimAward(
  page: BaseController,
  award: AwardEntity,
  claim: (awardId: Id) => Promise<unknown>,
): Promise<AwardEntity | undefined> {
  if (award.status !== RECEIVING) return undefined;
  if (!(await callOnce(page, () => claim(award.awardId)))) return award;
  DApplication.showToast('领奖成功!');
  return AwardEntity.copy(award, { status: RECEIVED });
}
