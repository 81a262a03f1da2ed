/*
 * Runs the account calls against a simulated server and compares the requests that arrive there
 * with what each call was given. It also checks how a family record is read and what a call fails
 * with when its address can't be built. Each test starts a simulator of its own, so requests and
 * signed-in users don't carry over from one test to the next.
 */
import { failureText } from '@/framework/http/Failure';
import { ok } from '~simulator/server/answers';
import { settle, startSimulator } from '~simulator/testing/openScreen';
import { AccountApi } from './api/AccountApi';
import { accountPaths } from './api/accountPaths';
import { FamilyListEntity } from './records/FamilyListEntity';

test('each call names the baby and the device that it is about', async () => {
  const { server } = startSimulator();
  const { GET_MINE_NFC_NEW, GET_MONTH_PLAY_DURATIONS } = accountPaths;
  for (const path of [GET_MINE_NFC_NEW, GET_MONTH_PLAY_DURATIONS]) server.on('GET', path, () => ok([]));
  await settle(() => AccountApi.deleteRelieveBabyDevice(303, 702));
  await settle(() => AccountApi.postBindBabyDevice(302, { deviceId: 702 }));
  await AccountApi.getMineNfcNew('album');
  await AccountApi.getDeviceMonthPlayDurations();
  // The requests are taken by position, so the four calls above must stay awaited one after
  // another in this order.
  const [unbind, bind, nfc, durations] = server.requests;
  expect(unbind?.query).toEqual({ userId: '1001', deviceId: '702', babyId: '303' });
  expect(bind).toMatchObject({ query: { userId: '1001', babyId: '302' }, body: { deviceId: 702 } });
  // The address holds the baby's id 301, not the device's id 702, because the card calls fill
  // `deviceId` with the current baby.
  expect(nfc?.path).toBe('/dcenter-app/devices/301/nfc-cards/album');
  expect(durations?.query.month).toBe('');
});

test('without a user the older calls name user 0, the newer ones none', async () => {
  const { server } = startSimulator({ scenario: 'signed-out' });
  await expect(settle(() => AccountApi.exitFamily(501))).rejects.toMatchObject({
    msg: '你不在这个家庭中',
  });
  await AccountApi.getFamilyListNew();
  // The user stands in the path of the older call, so a missing one becomes 0 there; the newer
  // path has no place for a user.
  expect(server.requests.map(({ path, query }) => [path, query])).toEqual([
    ['/users/0/families/501/exit', {}],
    ['/ucenters-app/families', {}],
  ]);
});

test('a family has its limits, and an admin only when a member is one', () => {
  const family = FamilyListEntity.entityWithObject({ uid: 1, extra: 2, members: [{ userId: 0 }, { userId: 5 }] });
  expect(family).toMatchObject({ babyLimitCnt: 3, memberLimitCnt: 5, deviceLimitCnt: 3, original: { extra: 2 } });
  // Member 0 has no admin's rights by default, and the unknown field `extra` stays under
  // `original` only.
  expect([family.isAdministeredBy(0), family.isAdministeredBy(5), 'extra' in family]).toEqual([false, false, false]);
});

test('an older call whose address cannot be built has failed', async () => {
  const { native } = startSimulator();
  const getUserId = () => Promise.reject(new Error('The host has no account.'));
  Object.assign(native.VLKNativePlugin, { getUserId });
  // The catch turns the rejection into a value, so that its text can be compared.
  const failure = await settle(() => AccountApi.exitFamily(501)).catch((error: unknown) => error);
  expect(failureText(failure)).toBe('网络超时，请检查网络环境');
});
