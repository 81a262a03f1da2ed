import { fireEvent, screen } from '@testing-library/react-native';
import { earProtectionPaths } from '@/domain/parentRules/earProtectionPaths';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import type { UseSection } from '@/domain/parentRules/ParentGuardConfig';
import { DApplication } from '@/framework';
import { familySettingsOf } from '~simulator/areas/account/familySettings';
import { rulesOf } from '~simulator/areas/guard/rules';
import type { Simulator } from '~simulator/createSimulator';
import { loadExampleParams } from '~simulator/phone/loadExampleParams';
import { ok } from '~simulator/server/answers';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { currentDevice } from '~simulator/world/World';
import { findSectionFault } from '../screens/rules/useTime/findSectionFault';

const HOUR = 3600;

const answerEarPeriods = (server: Simulator['server'], settings: object[]) =>
  server.on('GET', earProtectionPaths.GET_EAR_PROTECT_CLIENT_SETTINGS, () => ok(settings));

test('what one rule page changes the guard home shows when the parent returns', async () => {
  const { server, world } = await openScreen('ParentGuardHome');
  const rules = rulesOf(world, world.currentDeviceId);
  rules.workdayUseSetting.useSections = rules.holidayUseSetting.useSections = [[8 * HOUR, 9 * HOUR]];
  rules.workdayUseSetting.limitUseSection = rules.holidayUseSetting.limitUseSection = true;
  await tap('可用时段 查看更多');
  await tap('可用时段限制');
  const writes = server.requests.filter(({ method }) => method === 'POST');
  expect(writes).toMatchObject([{ body: { limitUseSection: false } }]);
  await tap('返回');
  expect(screen.queryByText('08:00-09:00')).toBeNull();
});

test.each([
  ['vlkk1w', 'PATCH'],
  ['vlkd2', 'POST'],
  ['vlkf2', undefined],
])('the child lock of a %s is turned where the device has it', async (codeName, method) => {
  const { server, world } = await openScreen(
    'ParentGuardHome',
    {},
    {
      prepare: (simulator) => void Object.assign(currentDevice(simulator.world)!, { codeName }),
    },
  );
  server.requests.length = 0;
  const isOn = screen.queryByText('关闭童锁') !== null;
  await tap(isOn ? '关闭童锁' : '开启童锁');
  expect(screen.getByText(isOn ? '开启童锁' : '关闭童锁')).toBeOnTheScreen();
  expect(familySettingsOf(world, world.currentDeviceId).childLock).toBe(!isOn);
  expect(server.requests.find((request) => request.method !== 'GET')?.method).toBe(method);
});

test('without a password, or with the device away, a rule is not changed', async () => {
  const { server } = await openScreen('FindDevice', {}, { scenario: 'no-parent-password' });
  await tap('发出警告');
  expect(screen.getByText('绘制新的手势密码')).toBeTruthy();

  const offline = await openScreen('FindDevice', {}, { scenario: 'device-offline' });
  await tap('发出警告');
  expect(offline.phone.getScreen().toast?.text).toBe('当前设备不在线哦！');
  for (const { requests } of [server, offline.server]) {
    expect(requests.filter(({ method, path }) => method === 'POST' && path.includes('parent-guard'))).toEqual([]);
  }
});

test('a device is locked with the message that the parent is still writing', async () => {
  const simulator = await openScreen('FindDevice');
  const { phone, server, world } = simulator;
  const field = screen.getByLabelText('提示信息');
  await fireEvent.changeText(field, '请联系糖糖妈妈');
  await tap('发出警告');
  const answers = holdAnswers(simulator, guardPaths.GET_PARENT_GUARD_CONFIG);
  // The writing ends as the finger comes down: nothing may cover the switch before it is up.
  await fireEvent(field, 'blur');
  await wait(100);
  expect(phone.getScreen().wait).toBeNull();
  await tap('设备锁机');
  await answers.end();
  const writes = server.requests.filter(({ method }) => method === 'POST').map(({ body }) => body);
  expect(writes).toEqual([{ deviceWarning: true }, { lockTipInfo: '请联系糖糖妈妈' }, { lockTip: true }]);
  expect(rulesOf(world, world.currentDeviceId)).toMatchObject({ lockTip: true, lockTipInfo: '请联系糖糖妈妈' });
  expect(screen.getByDisplayValue('请联系糖糖妈妈')).toBeTruthy();
});

test('what is being written stays when the other parent has written something, and is sent when it is not given up', async () => {
  const { world } = await openScreen('FindDevice');
  const rules = rulesOf(world, world.currentDeviceId);
  const writeElsewhere = async (lockTipInfo: string) => {
    rules.lockTipInfo = lockTipInfo;
    await settle(() => DApplication.emit('EventParentGuardSettinSend', {}));
  };
  await writeElsewhere('请联系爸爸');
  const field = screen.getByDisplayValue('请联系爸爸');
  await fireEvent.changeText(field, '请联系妈妈');
  await writeElsewhere('请联系奶奶');
  await fireEvent(field, 'blur');
  await tap('返回');
  await tap('继续');
  expect([rules.lockTipInfo, screen.queryByDisplayValue('请联系妈妈')]).toEqual(['请联系妈妈', expect.anything()]);
});

test('an old device that never answers the child lock is told of', async () => {
  const prepare = ({ world, native }: Simulator) => {
    Object.assign(currentDevice(world)!, { codeName: 'vlkf2' });
    Object.assign(native.VLKNativePlugin, { sendChildlock: () => {} });
  };
  const { phone } = await openScreen('ParentGuardHome', {}, { prepare });
  await tap('开启童锁');
  await wait(10_000);
  expect([phone.toasts, screen.queryByText('开启童锁')]).toEqual([['设备响应超时'], expect.anything()]);
});

test.each(['ParentGuardHome', 'BabySetting'])('%s says that there is no device any more', async (page) => {
  const { world, events, server } = await openScreen(page);
  world.currentDeviceId = 0;
  await settle(() => events.emit('NOTIFY_REFRESH_BIGBABY', {}));
  expect([screen.queryByText('当前暂无设备'), screen.queryByText('今日剩余')]).toEqual([expect.anything(), null]);
  if (page === 'BabySetting') await tap('童锁');
  expect(server.writes).toBe(0);
});

test('a refused rule says why and shows what holds', async () => {
  const { server, phone } = await openScreen('FindDevice');
  server.on('POST', guardPaths.POST_MODIFY_PARENT_GUARD, () => ({ code: 403, message: '设备已解绑' }));
  await tap('设备锁机');
  expect(phone.getScreen().toast?.text).toBe('设备已解绑');
  expect(screen.getByRole('switch', { name: '设备锁机' })).not.toBeChecked();
});

test.each([
  [8, 10, [10, 12], false],
  [9, 11, [10, 12], '设置时间段不能重复'],
  [7, 16, [13, 15], '设置时间段不能重复'],
  [10, 12, [10, 12], false],
  [12, 10, [1, 2], '结束时间时间不能晚于开始时间'],
] as const)('a period from %i to %i beside %j', (start, end, [from, to], fault) => {
  expect(findSectionFault([start * HOUR, end * HOUR], [[from * HOUR, to * HOUR]])).toBe(fault);
});

test('a report of the device takes nothing away that is being read', async () => {
  const options = {
    scenario: 'no-parent-password',
    prepare: ({ world }: Simulator) => void (currentDevice(world)!.codeName = 'vlkf2'),
  } as const;
  const simulator = await openScreen('ParentGuardHome', {}, options);
  const reads = holdAnswers(simulator, guardPaths.GET_PARENT_GUARD_CONFIG);
  familySettingsOf(simulator.world, simulator.world.currentDeviceId).unlockPwd = '14789';
  await settle(() => DApplication.emit('EventParentGuardSettinSend', {}));
  await settle(() => simulator.events.emit('changeDevicePlayInfoNotify', { childLock: false }));
  await reads.end();
  await tap('开启童锁');
  expect(screen.getByText('关闭童锁')).toBeOnTheScreen();
});

test('earphones of the first K1 are as loud as the parent wants, whatever maximum is stored', async () => {
  const settings = [{ ...earPeriod(8), maxVolume: 6, mode: 'IN_HOUSE' }];
  const params = { clientType: 'BUDS', hasModeControl: true, isSupportMaxVolume: false, index: 0, settings };
  const simulator = await openScreen('EditEarProtection', params, {
    prepare: ({ server }) => answerEarPeriods(server, settings),
  });
  await pickRow('默认音量', 5);
  await tap('保存');
  expect(writtenPeriods(simulator)).toMatchObject([[{ defaultVolume: 10, maxVolume: 15 }]]);
});

test('an ear-protection period is added to those on the server, also when the page before had not read them', async () => {
  const { server, phone } = await openScreen('EditEarProtection', { clientType: 'DEVICE', index: -1 });
  await tap('开始时间');
  await tap('确定');
  await tap('结束时间');
  await tap('确定');
  await tap('默认音量');
  await tap('确定');
  await tap('最大音量');
  await tap('确定');
  await tap('保存');
  // 00:00 to 24:00 takes the evening's period in.
  expect(phone.getScreen().toast?.text).toBe('当前时间段与已有的计划冲突');
  expect(server.written).toEqual([]);
});

const earPeriod = (hour: number) => ({ from: hour * HOUR, to: (hour + 2) * HOUR, defaultVolume: 5, maxVolume: 9 });
const writtenPeriods = ({ server }: Simulator) =>
  server.requests
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => (body as { settings: object[] }).settings);

test('of ear-protection periods that overlap already one can still be deleted', async () => {
  const settings = [8, 9, 9.5].map(earPeriod);
  const simulator = await openScreen(
    'EditEarProtection',
    { clientType: 'DEVICE', index: 0, settings },
    { prepare: ({ server }) => answerEarPeriods(server, settings) },
  );
  await tap('删除');
  await settle(() => fireEvent.press(screen.getAllByText('删除').at(-1)!));
  expect(writtenPeriods(simulator)).toMatchObject([settings.slice(1)]);
});

test('the list shows at once what the editor has saved', async () => {
  const simulator = await openScreen(
    'DeviceEarProtection',
    {},
    { prepare: ({ server }) => answerEarPeriods(server, [8, 12].map(earPeriod)) },
  );
  await tap('08:00-10:00');
  await tap('删除');
  const reads = holdAnswers(simulator, earProtectionPaths.GET_EAR_PROTECT_CLIENT_SETTINGS);
  await settle(() => fireEvent.press(screen.getAllByText('删除').at(-1)!));
  // The editor's own reading; that of the page below is still under way.
  await reads.arrive();
  expect([screen.queryByText('08:00-10:00'), screen.queryByText('12:00-14:00')]).toEqual([null, expect.anything()]);
  await reads.end();
});

test('an ear-protection period that was added since the editor opened stays, and none goes to another device', async () => {
  const settings = [8, 12].map(earPeriod);
  const open = () =>
    openScreen(
      'EditEarProtection',
      { clientType: 'DEVICE', index: 0, settings: [earPeriod(12)] },
      { prepare: ({ server }) => answerEarPeriods(server, settings) },
    );
  const simulator = await open();
  await tap('保存');
  expect(writtenPeriods(simulator)).toMatchObject([settings]);

  const switched = await open();
  switched.world.currentDeviceId += 1;
  await tap('保存');
  expect([writtenPeriods(switched), switched.phone.getScreen().layers]).toEqual([[], []]);
  expect(switched.phone.toasts).toEqual(['当前设备或宝宝已切换，刚才的修改没有保存']);
});

test('a usable period that was just added stays when another one is added or changed', async () => {
  const section = (from: number): [number, number] => [from * HOUR, (from + 1) * HOUR];
  const simulator = await openScreen(
    'DeviceUseTimeSetup',
    {},
    {
      prepare: ({ world }) => {
        const { workdayUseSetting } = rulesOf(world, world.currentDeviceId);
        Object.assign(workdayUseSetting, { limitUseSection: true, useSections: [section(8)] });
      },
    },
  );
  const setting = rulesOf(simulator.world, simulator.world.currentDeviceId).workdayUseSetting;
  const reads = holdAnswers(simulator, guardPaths.GET_PARENT_GUARD_CONFIG);
  setting.useSections = [section(6), ...setting.useSections];
  await settle(() => DApplication.emit('EventParentGuardSettinSend', {}));
  await tap('添加时间段');
  await tap('确定');
  await reads.arrive();
  expect(setting.useSections).toEqual([section(6), section(8), [10 * HOUR + 120, 12.5 * HOUR]]);

  setting.useSections = [section(4), ...setting.useSections];
  await settle(() => DApplication.emit('EventParentGuardSettinSend', {}));
  await tap('编辑');
  await tap('可用时间段2');
  await tap('删除');
  await reads.end();
  expect(setting.useSections).toEqual([section(4), section(6), [10 * HOUR + 120, 12.5 * HOUR]]);
});

test('what the parent has agreed with the child in between stays when the next period is added', async () => {
  const { phone, world } = await openScreen('DeviceUseTimeSetup');
  const { SettingWholePeroidApply } = await loadExampleParams();
  await settle(() => phone.openEntry('setting', 'SettingWholePeroidApply', SettingWholePeroidApply));
  await tap('可用时段1');
  await tap('删除');
  await settle(() => fireEvent.press(screen.getAllByText('删除').at(-1)!), 500);
  await tap('同意');
  expect(screen.queryByText('07:00-08:00')).toBeNull();
  await tap('添加时间段');
  await tap('确定');
  expect(rulesOf(world, world.currentDeviceId).workdayUseSetting.useSections).toEqual([
    [17 * HOUR, 20.5 * HOUR],
    [10 * HOUR + 120, 12.5 * HOUR],
  ]);
});

test('what was never set may be null in the rules', async () => {
  await openScreen(
    'ParentGuardHome',
    {},
    {
      prepare: ({ world }) => {
        const rules = rulesOf(world, world.currentDeviceId);
        const unset = { limitUseSection: true, useSections: null as never, useLimitDaily: null as never };
        Object.assign(rules.workdayUseSetting, unset);
        Object.assign(rules.holidayUseSetting, unset);
      },
    },
  );
  expect(screen.getByText('可用时段')).toBeTruthy();
});

test('a period that ends with the day still does so when it is confirmed as it is', async () => {
  const midnight: UseSection = [20 * HOUR, 24 * HOUR];
  const { world } = await openScreen(
    'DeviceUseTimeSetup',
    { type: 'usePeriod' },
    { prepare: (simulator) => void (rulesOf(simulator.world, 701).workdayUseSetting.useSections = [midnight]) },
  );
  await tap('可用时间段1');
  await tap('确定');
  expect(rulesOf(world, world.currentDeviceId).workdayUseSetting.useSections).toEqual([midnight]);
  expect(screen.getByText('20:00-24:00')).toBeOnTheScreen();
});

test('who leaves the introduction to ear protection with the back key has declined it, and can still take it up', async () => {
  const prepare = ({ world }: Simulator) =>
    void Object.assign(rulesOf(world, world.currentDeviceId), { earProtect: false, earProtectNotified: false });
  const { world, server, backButton } = await openScreen('DeviceEarProtection', {}, { prepare });
  await tap('开启智能护耳');
  expect(screen.getByText('推荐设置')).toBeOnTheScreen();
  await settle(() => void backButton.press(), 600);
  expect([screen.queryByText('推荐设置'), rulesOf(world, world.currentDeviceId).earProtect]).toEqual([null, false]);
  await tap('开启智能护耳');
  await tap('推荐设置');
  // The switch, and the periods of each client.
  expect([rulesOf(world, world.currentDeviceId).earProtect, server.writes]).toEqual([true, 4]);
});

test('what the child listens with comes by itself when the phone is online again', async () => {
  const { world, events } = await openScreen('DeviceEarProtection', {}, { scenario: 'server-down' });
  world.isServerDown = false;
  await settle(() => events.emit('netInfoChange', { type: 'wifi' }));
  expect([screen.queryByText('设备没有加载出来'), screen.queryByText('护耳耳机')]).toEqual([null, expect.anything()]);
});
