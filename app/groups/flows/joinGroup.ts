import { type BaseController, DJumpManager } from '@/framework';
import { UIKit } from '@/widgets/UIKit';
import type { JoinAction } from '../records/GroupDetailEntity';
import type { GroupParams } from '../records/GroupParams';
import { PunchUtils } from '../rules/PunchUtils';

/**
 * Leads into joining a group, if the child has a device that can punch in. Where there are several award plans, the
 * parent first sees what each brings.
 */
export async function joinGroup(
  page: BaseController,
  group: GroupParams,
  { type, jump }: JoinAction,
  hasAwardPlans = false,
): Promise<void> {
  const { canJoin, tips } = await PunchUtils.canJoinPunch();
  if (!page.controllerIsActive) return;
  if (!canJoin) UIKit.showConfirmDialog(page, '温馨提示', tips);
  else if (hasAwardPlans) {
    await DJumpManager.doJump({ code: 'GroupAwardShow', params: { ...group, buyType: type } }, page);
  } else if (jump?.code) await DJumpManager.doJump(jump, page);
  else await DJumpManager.doJump({ code: 'GroupPurchase', params: { type, ...group } }, page);
}
