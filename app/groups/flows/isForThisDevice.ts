import { type BaseController, DJumpManager } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { JumpConsts } from '@/framework/jumps/JumpConsts';
import { type Id, isSameId } from '@/framework/records/Id';

/** A course that was offered for one device can't be joined for another: the parent reads why. */
export async function isForThisDevice(page: BaseController, offeredFor: Id | undefined): Promise<boolean> {
  if (!offeredFor || isSameId(offeredFor, await VLKNativePlugin.getCurrentDeviceId())) return true;
  const params = { title: '购买说明', linkUrl: JumpConsts.GROUP_COURSE_EXPLIAN_URL };
  await DJumpManager.doJump({ code: DJumpManager.NATIVE_APP_ACTIVE_H5_HOME_CODE, params }, page);
  return false;
}
