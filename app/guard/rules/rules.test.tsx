/*
 * Drives the guard pages against a simulated server, device and phone, and checks what they show,
 * write and announce. A table of short errands covers the plain ways through the pages; the tests
 * after it handle what depends on timing or on somebody else, such as answers that are held back,
 * another parent's changes or a switched device. They change the simulated world, act on the
 * screen by its labels, and compare the screen, the recorded requests or the stored rules. Where
 * answers are held, the order of the steps is itself what is being tested.
 */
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
import { pick, readScreen, testErrands, turn, type, walk } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { currentDevice } from '~simulator/world/World';
import { findSectionFault } from '../screens/rules/useTime/findSectionFault';

/**
 * In seconds, as the rules count the time of day from midnight: 8 * HOUR is 28,800, shown as
 * 08:00.
 */
const HOUR = 3600;

/**
 * Gives the same periods whichever client is asked for, because the handler doesn't look at the
 * request.
 */
const answerEarPeriods = (server: Simulator['server'], settings: object[]) =>
  server.on('GET', earProtectionPaths.GET_EAR_PROTECT_CLIENT_SETTINGS, () => ok(settings));

/**
 * Sets the clock to 10:30 on a day of January 2027; months count from 0.
 */
const onDay = (day: number) => ({ prepare: () => void jest.setSystemTime(new Date(2027, 0, day, 10, 30)) });
/**
 * 6 January 2027 is a Wednesday and the 9th a Saturday, so the pages pick the workday's rules on
 * the one and the holiday's on the other.
 */
const [ON_WEDNESDAY, ON_SATURDAY] = [6, 9].map(onDay);
const USE_TIME = { params: { type: 'useTime' } };

/**
 * A step of its own, because typing in a test doesn't take the focus away, and the message is sent
 * when the field loses it.
 */
const END_WRITING = {
  title: 'blur',
  take: () => settle(() => fireEvent(screen.getByLabelText('提示信息'), 'blur'), 500),
};

// A row has the page, the steps, what is expected and, where needed, params, a scenario or a
// preparation. The screen words durations in hours and minutes while the writes are in seconds: 5
// hours go out as 18_000, and 25 minutes as 1500.
testErrands([
  [
    'ParentGuardHome',
    [],
    {
      shows:
        '糖糖的手表 开启童锁 整机时长 查看更多 今日剩余 1 小时 30 分钟 可用时段 查看更多 可用时段1 07:00-08:00 可用时段2',
    },
    ON_WEDNESDAY,
  ],
  ['ParentGuardHome', ['整机时长 查看更多'], { shows: '周一至周五可用时长 2小时0分钟' }],
  ['ParentGuardHome', ['短信'], { shows: '✓ 短信记录 家长代收所有短信，设备不接收短信消息' }],

  ['ParentGuardSetting', ['开启童锁'], { sends: { data: [{ value: true }] }, shows: '关闭童锁' }],
  ['ParentGuardSetting', [turn('整机时长限制')], { to: 'use/holiday', sends: { limitDeviceUse: true } }, ON_SATURDAY],
  [
    'ParentGuardSetting',
    [pick('每日可用时长', 1, '修改每日使用时长'), pick('临时修改时长', -1, '修改临时使用时长')],
    { shows: '每日可用时长 3小时0分钟 今日剩余 1小时30分钟', sends: { tempAppendDuration: 5400 } },
    ON_WEDNESDAY,
  ],
  [
    'ParentGuardSetting',
    ['去设置', type('家长密码', '135790')],
    { shows: '家长密码 ••••••' },
    { prepare: ({ world }) => void (currentDevice(world)!.codeName = 'vlkd2') },
  ],

  [
    'DeviceUseTimeSetup',
    ['周六日', turn('整机时长限制'), pick('周六日可用时长', 1, '修改每日使用时长')],
    { to: 'use/holiday', sends: { useLimitDaily: 18_000 }, shows: '周六日可用时长 5小时0分钟' },
    USE_TIME,
  ],
  [
    'DeviceUseTimeSetup',
    [pick('临时修改时长', 1, '修改临时使用时长')],
    { sends: { tempAppendDuration: 9000 } },
    { ...USE_TIME, ...ON_WEDNESDAY },
  ],
  [
    'DeviceUseTimeSetup',
    ['周六日', turn('可用时段限制'), '添加时间段', '确定'],
    { to: 'use/holiday', shows: '可用时间段1 10:02-12:30' },
  ],

  ['FindDevice', [type('提示信息', '请联系妈妈'), END_WRITING], { sends: { lockTipInfo: '请联系妈妈' } }],
  [
    'FindDevice',
    [turn('设备锁机'), '修改提示信息', turn('设备锁机')],
    { sends: { lockTip: false }, toasts: ['请先关闭后再修改内容！'] },
  ],

  [
    'DeviceEyeProtection',
    [turn('散光守护'), turn('抖动提醒')],
    { shows: '✓ 散光守护 开启后，当使用环境较为漆黑时，触发护眼提醒 距离提醒', sends: { ditherProtect: true } },
  ],
  [
    'DeviceIndulge',
    [pick('单次使用时长', -2), pick('单次休息时长', 5)],
    { shows: '单次使用时长 28分钟 单次休息时长 25分钟', sends: { onceRestDuration: 1500 } },
  ],
  [
    'DeviceLockScreen',
    [pick('自动锁定', 1, '可用时长'), '锁屏密码', type('家长密码', '135790')],
    { sends: { unlockPwd: '135790' }, shows: '自动锁定 16分钟' },
  ],
  [
    'DeviceParentPassword',
    ['设置密码', type('家长密码', '135790')],
    { shows: '家长密码 ••••••' },
    { scenario: 'no-parent-password' },
  ],
  ['GuardSetupPassword', [type('家长密码', '13579a')], { sends: null, toasts: ['请输入6位纯数字哦！'] }],
  [
    'GuardSetupPassword',
    [type('家长密码', '135790')],
    { opens: 'GuardSetupPassword', toasts: ['服务器正在维护，暂时不能修改'] },
    { scenario: 'writes-refused' },
  ],
  [
    'DeviceSystemPassword',
    [],
    { shows: '2468 上报时间:2027年01月05日 21:30' },
    {
      // `updated` is in milliseconds, and the page shows it as a date with the time to the minute.
      prepare: ({ server }) =>
        server.on('GET', guardPaths.GET_DEVICE_SYSTEM_PASSWORD, () =>
          ok({ passcode: '2468', type: 'pin', updated: new Date(2027, 0, 5, 21, 30).getTime() }),
        ),
    },
  ],

  [
    'DeviceEarProtection',
    [
      '护耳耳机',
      '我已配对',
      '添加',
      pick('开始时间', 7),
      pick('结束时间', 9),
      pick('默认音量', -3),
      pick('最大音量', 2),
      pick('默认模式', 0),
      pick('户外模式', -1),
      '返回',
      '继续',
      '保存',
    ],
    {
      shows: '✓ 护耳耳机 座舱 07:00-09:00 默认音量：5级 最大音量：10级 默认模式：智能护耳 户外模式：允许',
      toasts: ['保存成功'],
    },
  ],
  ['EditEarProtection', [pick('开始时间', 9), pick('结束时间', 7)], { toasts: ['结束时间不能小于开始时间'] }],
  ['EditEarProtection', [pick('默认音量', 2), pick('最大音量', -3)], { toasts: ['最大音量不能低于默认音量'] }],
  [
    'DeviceEarProtection',
    ['智能护耳说明', '取消', '护耳耳机', '去购买'],
    { opens: ['AppActiveH5Home', { linkUrl: 'https://m.velko.example/mall' }] },
  ],
  [
    'DeviceEarProtection',
    ['护耳耳机', '我已配对', '添加', pick('默认模式', 1)],
    { shows: '默认模式 户外模式 户外模式 允许开启' },
  ],
  [
    'DeviceEarProtection',
    [turn('开启智能护耳'), '自定义设置'],
    { sends: { earProtect: true }, opens: 'EditEarProtection' },
    {
      // With both flags cleared, turning the switch on brings up the introduction, which has the
      // button that the second step taps.
      prepare: ({ world }) => void Object.assign(rulesOf(world, 701), { earProtect: false, earProtectNotified: false }),
    },
  ],
  ['DeviceEarProtection', [turn('开启智能护耳')], { sends: { earProtect: false }, hides: '座舱' }],
]);

// The slider runs from 0 to 1 and the rule from 0 to 100, so letting go at 0.8 writes 80.
test('the colours are as strong as the slider says, or none', async () => {
  const { server } = await walk('DeviceEyeProtection', [turn('色彩管理')]);
  const slider = screen.getByLabelText('色彩强度');
  expect(slider.props.value).toBe(0.5);
  await settle(() => fireEvent(slider, 'onSlidingComplete', 0.8));
  await tap('黑白');
  // The last two writes are compared, which leaves aside what turning the switch on had written
  // before.
  expect(server.written.slice(-2).map(({ body }) => body)).toEqual([{ colorValue: 80 }, { colorMode: 'BLACK' }]);
});

test('what one rule page changes the guard home shows when the parent returns', async () => {
  const { server, world } = await openScreen('ParentGuardHome');
  const rules = rulesOf(world, world.currentDeviceId);
  // Workdays and holidays get the same period, so the outcome doesn't hang on the day on which the
  // test runs.
  rules.workdayUseSetting.useSections = rules.holidayUseSetting.useSections = [[8 * HOUR, 9 * HOUR]];
  rules.workdayUseSetting.limitUseSection = rules.holidayUseSetting.limitUseSection = true;
  await tap('可用时段 查看更多');
  await tap('可用时段限制');
  const writes = server.requests.filter(({ method }) => method === 'POST');
  expect(writes).toMatchObject([{ body: { limitUseSection: false } }]);
  await tap('返回');
  expect(screen.queryByText('08:00-09:00')).toBeNull();
});

// The rows follow the three branches of `ChildLock.write`: the common settings go out as a PATCH,
// the family's settings as a POST, and an old device is told through the native plugin, which
// leaves no request but reads.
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
  // Forgets what opening the page has asked for, so that the search at the end finds what the tap
  // caused.
  server.requests.length = 0;
  // The button names what it would do, so `关闭童锁` on the screen means that the lock is on. The test
  // starts from either state and expects the opposite.
  const isOn = screen.queryByText('关闭童锁') !== null;
  await tap(isOn ? '关闭童锁' : '开启童锁');
  expect(screen.getByText(isOn ? '开启童锁' : '关闭童锁')).toBeOnTheScreen();
  expect(familySettingsOf(world, world.currentDeviceId).childLock).toBe(!isOn);
  expect(server.requests.find((request) => request.method !== 'GET')?.method).toBe(method);
});

// The same tap meets two different obstacles: without a password the parent is asked to draw one,
// and with the device away a toast says so. In both cases no rule may have reached the server.
test('without a password, or with the device away, a rule is not changed', async () => {
  const { server } = await openScreen('FindDevice', {}, { scenario: 'no-parent-password' });
  await tap('发出警告');
  expect(screen.getByText('绘制新的手势密码')).toBeTruthy();

  const offline = await openScreen('FindDevice', {}, { scenario: 'device-offline' });
  await tap('发出警告');
  expect(offline.phone.getScreen().toast?.text).toBe('当前设备不在线哦！');
  for (const { requests } of [server, offline.server]) {
    // Looks at writes to the parents' rules alone, so that some other POST wouldn't make the test
    // fail.
    expect(requests.filter(({ method, path }) => method === 'POST' && path.includes('parent-guard'))).toEqual([]);
  }
});

test('a device is locked with the message that the parent is still writing', async () => {
  const simulator = await openScreen('FindDevice');
  const { phone, server, world } = simulator;
  const field = screen.getByLabelText('提示信息');
  await fireEvent.changeText(field, '请联系糖糖妈妈');
  await tap('发出警告');
  // From here on reads of the rules stay unanswered, so the message is still being dealt with when
  // the switch is tapped.
  const answers = holdAnswers(simulator, guardPaths.GET_PARENT_GUARD_CONFIG);
  // The writing ends as the finger comes down: nothing may cover the switch before it is up.
  await fireEvent(field, 'blur');
  // Long enough for a waiting layer to have come up if the blur had caused one; it would have
  // caught the tap on the switch.
  await wait(100);
  expect(phone.getScreen().wait).toBeNull();
  await tap('设备锁机');
  await answers.end();
  const writes = server.requests.filter(({ method }) => method === 'POST').map(({ body }) => body);
  // The order matters: the message has to be written before the lock, or the device would be
  // locked with the old text.
  expect(writes).toEqual([{ deviceWarning: true }, { lockTipInfo: '请联系糖糖妈妈' }, { lockTip: true }]);
  expect(rulesOf(world, world.currentDeviceId)).toMatchObject({ lockTip: true, lockTipInfo: '请联系糖糖妈妈' });
  expect(screen.getByDisplayValue('请联系糖糖妈妈')).toBeTruthy();
});

test('what is being written stays when the other parent has written something, and is sent when it is not given up', async () => {
  const { world } = await openScreen('FindDevice');
  const rules = rulesOf(world, world.currentDeviceId);
  // Plays the other parent: the rule changes on the server's side, and the event makes the open
  // page read it again.
  const writeElsewhere = async (lockTipInfo: string) => {
    rules.lockTipInfo = lockTipInfo;
    await settle(() => DApplication.emit('EventParentGuardSettinSend', {}));
  };
  // Nothing has been typed yet, so the field takes the other parent's text over. The second time
  // there is a draft in it, and that has to stay.
  await writeElsewhere('请联系爸爸');
  const field = screen.getByDisplayValue('请联系爸爸');
  await fireEvent.changeText(field, '请联系妈妈');
  await writeElsewhere('请联系奶奶');
  await fireEvent(field, 'blur');
  // Leaving with the draft unsent brings up a question; going on from there sends the parent's own
  // text over `请联系奶奶`.
  await tap('返回');
  await tap('继续');
  expect([rules.lockTipInfo, screen.queryByDisplayValue('请联系妈妈')]).toEqual(['请联系妈妈', expect.anything()]);
});

test('an old device that never answers the child lock is told of', async () => {
  const prepare = ({ world, native }: Simulator) => {
    Object.assign(currentDevice(world)!, { codeName: 'vlkf2' });
    // A call that does nothing stands for a device that doesn't hear, so no report ever settles
    // the promise in `ChildLock`.
    Object.assign(native.VLKNativePlugin, { sendChildlock: () => {} });
  };
  const { phone } = await openScreen('ParentGuardHome', {}, { prepare });
  await tap('开启童锁');
  // Has to last at least as long as `MqttManager.TIME_OUT`, after which the change is rejected.
  // The button then still offers to turn the lock on, because nothing was changed.
  await wait(10_000);
  expect([phone.toasts, screen.queryByText('开启童锁')]).toEqual([['设备响应超时'], expect.anything()]);
});

test.each(['ParentGuardHome', 'BabySetting'])('%s says that there is no device any more', async (page) => {
  const { world, events, server } = await openScreen(page);
  // An id of 0 means that no device is chosen; the event tells the open page to look again.
  world.currentDeviceId = 0;
  await settle(() => events.emit('NOTIFY_REFRESH_BIGBABY', {}));
  expect([screen.queryByText('当前暂无设备'), screen.queryByText('今日剩余')]).toEqual([expect.anything(), null]);
  // The lock can still be tapped on this page, and without a device that must write nothing.
  if (page === 'BabySetting') await tap('童锁');
  expect(server.writes).toBe(0);
});

test('a refused rule says why and shows what holds', async () => {
  const { server, phone } = await openScreen('FindDevice');
  // The refusal comes as a code and a message in the answer. The toast has to carry the server's
  // own words, and the switch has to go back to what is stored.
  server.on('POST', guardPaths.POST_MODIFY_PARENT_GUARD, () => ({ code: 403, message: '设备已解绑' }));
  await tap('设备锁机');
  expect(phone.getScreen().toast?.text).toBe('设备已解绑');
  expect(screen.getByRole('switch', { name: '设备锁机' })).not.toBeChecked();
});

// Periods may touch: 8 to 10 beside 10 to 12 is no fault, while 9 to 11 overlaps and 7 to 16 takes
// 13 to 15 in. The very same period passes as well. An end before the start is reported whatever
// the neighbour is.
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
    // `ChildLock` heeds the lock's reports from old devices alone, so the test needs one of those.
    prepare: ({ world }: Simulator) => void (currentDevice(world)!.codeName = 'vlkf2'),
  } as const;
  const simulator = await openScreen('ParentGuardHome', {}, options);
  const reads = holdAnswers(simulator, guardPaths.GET_PARENT_GUARD_CONFIG);
  // The password comes into being while the page is open. The reading that would bring it is held,
  // and the device's report arrives in between. If the report made the page drop that reading, the
  // tap would ask for a password instead of turning the lock.
  familySettingsOf(simulator.world, simulator.world.currentDeviceId).unlockPwd = '14789';
  await settle(() => DApplication.emit('EventParentGuardSettinSend', {}));
  await settle(() => simulator.events.emit('changeDevicePlayInfoNotify', { childLock: false }));
  await reads.end();
  await tap('开启童锁');
  expect(screen.getByText('关闭童锁')).toBeOnTheScreen();
});

test('earphones of the first K1 are as loud as the parent wants, whatever maximum is stored', async () => {
  // The default volume goes from 5 to 10, above the stored maximum of 6. As the params say that a
  // maximum isn't supported, the 6 doesn't hold it down, and 15 is written as the maximum.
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
  // -1 asks for a new period, and no `settings` are handed over. The conflict at the end can
  // therefore be found only if the editor reads the server's periods itself.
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

/**
 * A period of two hours: 8 gives 28,800 to 36,000, which is 08:00-10:00. It can stand below its
 * first use because the bodies of the tests run after the file has been read.
 */
const earPeriod = (hour: number) => ({ from: hour * HOUR, to: (hour + 2) * HOUR, defaultVolume: 5, maxVolume: 9 });
/**
 * One list of periods for each POST, in the order in which they were sent; an empty result means
 * that nothing was written.
 */
const writtenPeriods = ({ server }: Simulator) =>
  server.requests
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => (body as { settings: object[] }).settings);

test('of ear-protection periods that overlap already one can still be deleted', async () => {
  // 08:00-10:00, 09:00-11:00 and 09:30-11:30: without the first the other two still overlap, so a
  // check for conflicts must not stand in the way of deleting.
  const settings = [8, 9, 9.5].map(earPeriod);
  const simulator = await openScreen(
    'EditEarProtection',
    { clientType: 'DEVICE', index: 0, settings },
    { prepare: ({ server }) => answerEarPeriods(server, settings) },
  );
  await tap('删除');
  await tap('取消');
  await tap('删除');
  // The question's button has the same label as the page's own, which is still there beneath it;
  // the last match is the one in the question.
  await settle(() => fireEvent.press(screen.getAllByText('删除').at(-1)!));
  expect(writtenPeriods(simulator)).toMatchObject([settings.slice(1)]);
});

test('the list shows at once what the editor has saved', async () => {
  const simulator = await openScreen(
    'DeviceEarProtection',
    {},
    { prepare: ({ server }) => answerEarPeriods(server, [8, 12].map(earPeriod)) },
  );
  await tap('12:00-14:00');
  await tap('删除');
  // Held just before the deletion is confirmed, so the readings that come after it can be let
  // through one by one.
  const reads = holdAnswers(simulator, earProtectionPaths.GET_EAR_PROTECT_CLIENT_SETTINGS);
  await settle(() => fireEvent.press(screen.getAllByText('删除').at(-1)!));
  // The editor's own reading; that of the page below is still under way.
  await reads.arrive();
  // The list's own reading hasn't ended yet, so the missing period shows that it took over what
  // the editor had saved.
  expect([screen.queryByText('08:00-10:00'), screen.queryByText('12:00-14:00')]).toEqual([expect.anything(), null]);
  await reads.end();
});

test('an ear-protection period that was added since the editor opened stays, and none goes to another device', async () => {
  const settings = [8, 12].map(earPeriod);
  // The editor is handed the period at 12 while the server has those at 8 and 12, as if the first
  // had been added after it opened.
  const open = () =>
    openScreen(
      'EditEarProtection',
      { clientType: 'DEVICE', index: 0, settings: [earPeriod(12)] },
      { prepare: ({ server }) => answerEarPeriods(server, settings) },
    );
  const simulator = await open();
  await tap('保存');
  // Saving has to send both; writing back just what the editor was handed would delete the period
  // at 8.
  expect(writtenPeriods(simulator)).toMatchObject([settings]);

  const switched = await open();
  // The device changes under the open editor. Its periods belong to the former device, so nothing
  // is written and a toast says why.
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
  // A period from 6 to 7 appears on the server, and the reading that would show it is held, so the
  // page adds the next one without knowing of it.
  setting.useSections = [section(6), ...setting.useSections];
  await settle(() => DApplication.emit('EventParentGuardSettinSend', {}));
  await tap('添加时间段');
  await tap('确定');
  await reads.arrive();
  // The last one is what the page proposes by itself, 10:02-12:30: 36,120 to 45,000 seconds.
  expect(setting.useSections).toEqual([section(6), section(8), [10 * HOUR + 120, 12.5 * HOUR]]);

  setting.useSections = [section(4), ...setting.useSections];
  await settle(() => DApplication.emit('EventParentGuardSettinSend', {}));
  for (const button of ['编辑', '关闭', '编辑']) await tap(button);
  // The page still lists 6, 8 and 10:02, so its second period is the one at 8. On the server 4 has
  // moved in at the front, which makes the second the one at 6. The deletion has to go by the
  // period and not by its place, and 6 stays.
  await tap('可用时间段2');
  await tap('删除');
  await reads.end();
  expect(setting.useSections).toEqual([section(4), section(6), [10 * HOUR + 120, 12.5 * HOUR]]);
});

test('what the parent has agreed with the child in between stays when the next period is added', async () => {
  const { phone, world } = await openScreen('DeviceUseTimeSetup');
  const { SettingWholePeroidApply } = await loadExampleParams();
  // The child's request opens on top of the page of periods, and the parent deletes 07:00-08:00
  // there before agreeing. The page beneath had read its list earlier.
  await settle(() => phone.openEntry('setting', 'SettingWholePeroidApply', SettingWholePeroidApply));
  await tap('可用时段1');
  await tap('删除');
  await settle(() => fireEvent.press(screen.getAllByText('删除').at(-1)!), 500);
  await tap('同意');
  expect(screen.queryByText('07:00-08:00')).toBeNull();
  await tap('添加时间段');
  await tap('确定');
  // If the page sent its earlier list, 07:00-08:00 would be back. The new period is put at the
  // end, after 17:00-20:30, without sorting.
  expect(rulesOf(world, world.currentDeviceId).workdayUseSetting.useSections).toEqual([
    [17 * HOUR, 20.5 * HOUR],
    [10 * HOUR + 120, 12.5 * HOUR],
  ]);
});

test('what was never set may be null in the rules', async () => {
  // Without a list no period is shown, so the next heading follows directly; without a daily
  // duration the page shows 6 hours.
  const unset = { limitDeviceUse: true, limitUseSection: true, useSections: null, useLimitDaily: null };
  const rules = { workdayUseSetting: unset, holidayUseSetting: unset };
  const prepare = ({ server }: Simulator) => void server.on('GET', guardPaths.GET_PARENT_GUARD_CONFIG, () => ok(rules));
  await walk('ParentGuardHome', [], { prepare });
  expect(readScreen()).toContain('可用时段 查看更多 其他守护');
  await tap('整机时长 查看更多');
  expect(readScreen()).toContain('可用时长 6小时0分钟');
});

test('a period that ends with the day still does so when it is confirmed as it is', async () => {
  // The end is 86,400, not 0. If confirming turned 24:00 into 00:00, the period would end before
  // it starts.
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
  // The back key counts as declining: the introduction goes and the switch stays off. The second
  // tap checks that this doesn't keep the introduction from coming up again.
  await settle(() => void backButton.press(), 600);
  expect([screen.queryByText('推荐设置'), rulesOf(world, world.currentDeviceId).earProtect]).toEqual([null, false]);
  await tap('开启智能护耳');
  await tap('推荐设置');
  // The switch, and the periods of each client.
  expect(rulesOf(world, world.currentDeviceId).earProtect).toBe(true);
  const clients = server.requests.filter(({ method }) => method === 'POST').map(({ query }) => query.clientType);
  // The write of the switch names no client, hence the `undefined` in front; the periods of the
  // three clients follow one by one.
  expect(clients).toEqual([undefined, 'DEVICE', 'BUDS', 'PEDESTAL']);
});

test('what the child listens with comes by itself when the phone is online again', async () => {
  const { world, events } = await openScreen('DeviceEarProtection', {}, { scenario: 'server-down' });
  world.isServerDown = false;
  // Nothing is tapped here: the news of the network alone has to make the page load again.
  await settle(() => events.emit('netInfoChange', { type: 'wifi' }));
  expect([screen.queryByText('设备没有加载出来'), screen.queryByText('护耳耳机')]).toEqual([null, expect.anything()]);
});

test.each([
  'ParentGuardHome',
  'ParentGuardSetting',
  'ScheduleSetting',
  'DeviceSimpleMode',
  'DeviceUseTimeSetup',
  'FindDevice',
  'DeviceEyeProtection',
  'DeviceEarProtection',
  'DeviceParentPassword',
  'DeviceSystemPassword',
  'ApplicationCenter',
  'ApplicationDetail',
  'DeviceAppManage',
  'DeviceAppManageSetting',
  'DeviceAppDetails',
  'ExclusiveEntrance',
  'Exclusivelist',
  'ExclusiveAdd',
  'DeviceUpgrade',
  'CacheOfficalAlbum',
  'CacheOfficalDetail',
  'CacheOfficalTracks',
  'DeviceBuyGuard',
])('%s is loaded again when the network is back', async (page) => {
  // Opened with the server down, a page has to offer a way to load again. The server comes back
  // before the tap, so an offer that is still there afterwards means the page didn't recover.
  const { world } = await walk(page, [], { scenario: 'server-down' });
  world.isServerDown = false;
  await tap('重新加载');
  expect(readScreen()).not.toContain('重新加载');
});

test('so are the periods of what the child listens with', async () => {
  const { world } = await walk('DeviceEarProtection');
  // The page itself has loaded by now, so what fails is the reading of the client's periods after
  // the tap, which needs its own way to load again.
  world.isServerDown = true;
  await tap('座舱');
  world.isServerDown = false;
  await tap('重新加载');
  expect(readScreen()).not.toContain('重新加载');
});
