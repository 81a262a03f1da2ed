import { type BaseController, DApplication, DJumpManager } from '@/framework';
import type { GrowthMapContent } from '../records/GrowthMapContent';

/** The child practises what a level is about. Only families with a device can. */
export async function openOralPractice(
  page: BaseController,
  { uid, evaluationThemeId, name }: GrowthMapContent,
): Promise<void> {
  if (await DApplication.getCurrentDeviceId()) {
    await DJumpManager.doJump({ code: 'SubjectOral', params: { uid, evaluationThemeId, name } }, page);
  } else DApplication.showToast('需要绑定Velko才能练习哦');
}
