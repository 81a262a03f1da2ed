/*
 * Drives a setting page's network helpers against a simulated server and checks what reaches the
 * server, the notifier's listeners and the user. Tests start with `openUtils`, which opens the
 * demo page and records what `SettingValueNotifier` tells it, and wait for answers through `run`,
 * so that the page has settled before anything is expected. Where timing matters, answers are held
 * back, the world is changed in between, and the answers are then let through in a chosen order.
 */
import { screen } from '@testing-library/react-native';
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import type { SettingValueEntity } from '@/domain/deviceSettings/SettingValueEntity';
import { DApplication } from '@/framework';
import { ok } from '~simulator/server/answers';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { settingPaths } from '../api/settingPaths';
import { CheckableGroupOption } from '../options/CheckableGroupOption';
import { DefOption } from '../options/DefOption';
import { GroupOption } from '../options/GroupOption';
import { SwitchOption } from '../options/SwitchOption';
import type { BaseSettingController } from '../page/BaseSettingController';
import { SettingValueNotifier } from './SettingValueNotifier';

async function openUtils() {
  const simulator = await openScreen('SettingDemo');
  // The newest entry of the route map is the page just opened. It serves both as the source of
  // `netUtils` and as the owner of the listener.
  const page = [...DApplication.getRouteMap().values()].at(-1) as unknown as BaseSettingController;
  // One entry for each notification, cut down to three fields so that `toEqual` doesn't depend on
  // the rest of the entity.
  const heard: Partial<SettingValueEntity>[][] = [];
  SettingValueNotifier.getInstance().addListener(page, (values) =>
    heard.push(values.map(({ id, value, waiting }) => ({ id, value, waiting }))),
  );
  return { ...simulator, page, utils: page.netUtils, heard };
}

/** The answer of a call that changes the page. */
async function run<T>(call: () => Promise<T>): Promise<T> {
  // Carries the answer out of the callback that `settle` runs.
  const answers: T[] = [];
  await settle(async () => answers.push(await call()));
  return answers[0]!;
}

const HAPTIC = OptionID.SysSettingSoundVolumeHaptic;

test('what is written is told to all pages as waiting; what failed is not', async () => {
  const { utils, heard, world } = await openUtils();
  // Two settings in one call must give one notification with two values, not two notifications.
  const changes = [
    { id: HAPTIC, value: true },
    { id: OptionID.SysSettingSoundRingtoneRemain, value: 40 },
  ] as const;
  expect(await run(() => utils.setSettingIntoNet([...changes]))).toBe(true);
  expect(heard).toEqual([changes.map((change) => ({ ...change, waiting: true }))]);
  world.isServerDown = true;
  // A single option is accepted as well as a list of changes.
  expect(await run(() => utils.setSettingIntoNet(SwitchOption.create({ id: HAPTIC, value: false })))).toBe(false);
  // A failed read answers undefined. The count is still 1, so neither the refused write nor this
  // read was told to the listener.
  expect([await run(() => utils.getSettingValueFromNet([HAPTIC])), heard.length]).toEqual([undefined, 1]);
});

test('each device has values of its own, and a page only writes to the device that it shows', async () => {
  const { utils, heard, world, server, phone } = await openUtils();
  const writes = holdAnswers({ server }, deviceSettingPaths.PATCH_SETTING_ITEMS);
  const values: unknown[] = [];
  // Not awaited: its answer is held, so waiting for it here would never end.
  await settle(() => void utils.setSettingIntoNet([{ id: HAPTIC, value: true }]));
  // The device changes while the write is still unanswered, and the new device has the opposite
  // value of the same setting.
  world.currentDeviceId += 1;
  world.settingValues.write(world.currentDeviceId, HAPTIC, false);
  const reads = holdAnswers({ server }, deviceSettingPaths.POST_SETTING_FETCH);
  await settle(() => void utils.readSettings([HAPTIC]).then(([entry]) => values.push(entry?.value)));
  // The write ends while the read is on its way. `readInOrder` lets such a write win over the
  // answer, but only under the same subject. Were values kept by setting alone, the `false` of the
  // second device would be read as `true`.
  await writes.arrive();
  await reads.arrive();
  expect([values, heard]).toEqual([[false], [[{ id: HAPTIC, value: true, waiting: true }]]]);

  // The page still shows the first device while the second is current, so the write is refused,
  // the second device keeps `false`, and the user is told that the change was not saved.
  expect(await run(() => utils.setSettingIntoNet([{ id: HAPTIC, value: true }]))).toBe(false);
  expect(world.settingValues.get(world.currentDeviceId, HAPTIC)?.value).toBe(false);
  expect(phone.toasts).toEqual(['当前设备或宝宝已切换，刚才的修改没有保存']);
});

test('a tree gets its values in one request, and its choices; an override keeps an option as it is', async () => {
  const { utils, server } = await openUtils();
  // Drops the requests made by opening the page, so that the count below starts at zero.
  server.requests.length = 0;
  const plain = DefOption.create({ name: '无设置' });
  expect(await run(() => utils.autoAssignOptionValue(plain))).toBe(plain);
  expect(server.requests).toHaveLength(0);

  const fontSize = CheckableGroupOption.create({ id: OptionID.SysPlayerMainFontSize });
  const kept = SwitchOption.create({ id: HAPTIC, value: true });
  // The font size sits one group deeper than the others, so it gets a value only if nested groups
  // are walked too.
  const tree = GroupOption.create({ children: [plain, GroupOption.create({ children: [fontSize] }), kept] });
  await run(() => utils.autoAssignOptionValue(tree, ({ id }) => id === HAPTIC));
  // The font size received 1 from the server. The switch matched the override, and its `waitApply`
  // is still undefined rather than false, which shows that it was passed over.
  expect([fontSize.value, fontSize.waitApply, kept.value, kept.waitApply]).toEqual([1, false, true, undefined]);

  // Called once, for the only option here with a list of choices. The value 1 assigned above is
  // what marks '中' as selected.
  const consumer = jest.fn();
  await run(() => utils.autoAssignGroupOptions(tree, consumer));
  expect(consumer.mock.calls).toEqual([
    [fontSize, ['小', '中', '大'].map((name) => expect.objectContaining({ name, isSelected: name === '中' }))],
  ]);
});

test('the settings of an app: what the server leaves out has its default, and unknown names are not sent', async () => {
  const { utils, server } = await openUtils();
  // The second handler sends the body back, so the result of `setAppSetting` shows what was sent
  // plus any defaults.
  server
    .on('GET', settingPaths.GET_APP_SETTING_PROFILE, () => ok({ isShow: true, syncFields: ['isShow'], other: 1 }))
    .on('POST', settingPaths.POST_SETTING_APKS_MODIFY, ({ body }) => ok(body));
  const setting = await run(() => utils.getAppSetting({ entranceId: '' }));
  expect(setting).toMatchObject({ isShow: true, useDuration: { workday: 0, weekend: 0 }, limitTypeOptions: [] });
  // `syncFields` names only `isShow`, so that is waiting and the use time is not.
  expect([setting!.waitingIsShow(), setting!.waitingUseTime()]).toEqual([true, false]);
  expect(server.requests.at(-1)!.query).not.toHaveProperty('entranceId');
  const result = await run(() => utils.setAppSetting({ isShow: false, entranceId: '418' }));
  // `isConfirmed` is not in the body checked below, so it comes from the defaults.
  expect(result).toMatchObject({ entranceId: '418', isShow: false, isConfirmed: false });
  expect(server.requests.at(-1)!.body).toEqual({ isShow: false, entranceId: '418' });
});

test('without a lock password the user is sent to set one', async () => {
  const { page, utils, world, phone } = await openUtils();
  const check = () => run(() => utils.checkHasParentGuardLock(page));
  world.settingValues.write(world.currentDeviceId, OptionID.SysCoreGuardLockPwd, '');
  // Without an answer nobody knows whether a password is set: the user gets a toast, not the
  // prompt to set one.
  world.isServerDown = true;
  expect(await check()).toBe(false);
  expect([phone.toasts.length, screen.queryByText('去设置')]).toEqual([1, null]);
  world.isServerDown = false;
  expect(await check()).toBe(false);
  await tap('去设置');
  expect([...DApplication.getRouteMap().values()].at(-1)!.pageName).toBe('MemoryPasswordController');
  world.settingValues.write(world.currentDeviceId, OptionID.SysCoreGuardLockPwd, '123456');
  expect(await check()).toBe(true);
  // The password is still in place; the other code name alone turns the answer to false.
  world.devices[0]!.codeName = 'vlky1';
  expect(await check()).toBe(false);
});

test('a change that is refused after the parent has gone back is told', async () => {
  const { utils, page, server, world, phone } = await openUtils();
  const writes = holdAnswers({ server }, deviceSettingPaths.PATCH_SETTING_ITEMS);
  world.isServerDown = true;
  await settle(() => void utils.setSettingIntoNet([{ id: HAPTIC, value: true }]));
  // The page closes before the refusal arrives, and the toast must appear nevertheless.
  await settle(() => page.dissmissViewController());
  await writes.end();
  expect(phone.toasts).toEqual(['网络超时，请检查网络环境']);
});
