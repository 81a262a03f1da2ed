/*
 * Simulates closing an account in two steps: the user requests a text message code, then sends it
 * back together with the phone number. Both steps compare the number with that of the signed-in
 * user, and the second also needs an earlier successful request. Only then is the person removed
 * from the world and its families.
 */
import { accountPaths } from '@/account/api/accountPaths';
import { ok, refuse } from '../../server/answers';
import type { SimulatedServer } from '../../server/SimulatedServer';
import type { World } from '../../world/World';

/** What every simulated text message says. */
export const SMS_CODE = '123456';

/** The families stay with those who are left. */
function deleteAccount(world: World): void {
  const userId = world.user?.uid;
  world.people = world.people.filter(({ uid }) => uid !== userId);
  for (const family of world.families) {
    family.members = family.members.filter((member) => member.userId !== userId);
    const [next] = family.members;
    // If the admin was the one who left, the first remaining member takes over, so a family with
    // members keeps an admin.
    if (next && !family.members.some(({ isAdmin }) => isAdmin)) next.isAdmin = true;
  }
  // This must follow the removal of members, since it drops the families that the removal emptied.
  world.families = world.families.filter(({ members }) => members.length > 0);
}

export function answerCancellation(server: SimulatedServer): void {
  // Shared by the two routes below: sending the code sets it and cancelling reads it.
  let isCodeSent = false;
  const isOwnNumber = (world: World, { phoneNumber }: { phoneNumber?: string }) =>
    world.user?.phoneNumber === phoneNumber;

  server
    .on<{ phoneNumber?: string }>('POST', accountPaths.POST_SEND_MSG_CODE, ({ body, world }) => {
      if (!isOwnNumber(world, body)) return refuse(4003, '手机号码不正确');
      isCodeSent = true;
      return ok();
    })
    .on<{ phoneNumber?: string; token: string }>('POST', accountPaths.POST_CANCEL_ACCOUNT, ({ body, world }) => {
      if (!isOwnNumber(world, body)) return refuse(4003, '手机号码不正确');
      if (!isCodeSent || body.token !== SMS_CODE) return refuse(4005, `验证码错误（模拟短信的验证码是${SMS_CODE}）`);
      deleteAccount(world);
      return ok();
    });
}
