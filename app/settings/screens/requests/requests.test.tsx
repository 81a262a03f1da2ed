/*
 * Drives the pages on which a parent answers a child's request, against a simulated server, phone
 * and device, and checks what is sent, what is stored and whether the page closes. A table covers
 * single runs of taps; the tests after it cover refusals, another parent's answer and devices
 * other than the one in use. Settings that a page reads while loading go in through the prepare
 * hook of openScreen; the outcome is then read from the simulator. The clock is fixed because
 * today's time depends on the date and the kind of day.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { requestsOf } from '~simulator/areas/settings/requests/childRequests';
import { refuse } from '~simulator/server/answers';
import { CLOSED, pick, press, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { chooseBaby } from '~simulator/world/families';
import { settingPaths } from '../../api/settingPaths';

/**
 * Limits are counted in seconds, and so are times of day, from midnight: 18 * HOUR is 64800, or
 * 18:00.
 */
const HOUR = 3600;

// At weekends other times hold.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

// The flag in the data isn't the parent's yes as such. For the child lock it is the state of the
// lock, so a refusal sends enable: true; for content and search a refusal sends enable: false.
testErrands([
  [
    'SettingResourceSwitchApply',
    ['同意'],
    { sends: { uid: 9006, status: 'AGREE', data: { enable: true } }, opens: CLOSED },
  ],
  [
    'SettingResourceSwitchApply',
    ['拒绝'],
    { sends: { uid: 9006, status: 'REFUSE', data: { enable: false } }, opens: CLOSED },
  ],
  ['SettingSearchApply', ['同意'], { to: 'search/response', sends: { status: 'AGREE', data: { enable: true } } }],
  ['SettingSearchApply', ['拒绝'], { to: 'search/response', sends: { status: 'REFUSE', data: { enable: false } } }],
  ['SettingEyeProtectionApply', ['同意'], { to: 'eye-protection/response', sends: { status: 'AGREE' } }],
  ['SettingEyeProtectionApply', ['拒绝'], { to: 'eye-protection/response', sends: { status: 'REFUSE' } }],
  [
    'SettingChildLockApply',
    ['拒绝'],
    { sends: { uid: 9002, status: 'REFUSE', data: { enable: true } }, opens: CLOSED },
  ],
  ['SettingAppUserApply', ['拒绝'], { to: 'app/response', sends: { uid: 9001, status: 'REFUSE' }, opens: CLOSED }],
  ['SettingVideoApply', ['拒绝'], { to: 'video/response', sends: { uid: 9008, status: 'REFUSE' }, opens: CLOSED }],
  [
    'SettingWholePeroidApply',
    ['拒绝'],
    { to: 'device/response', sends: { uid: 9005, status: 'REFUSE' }, opens: CLOSED },
  ],
  ['SettingWholeDurationApply', ['拒绝'], { sends: { uid: 9003, status: 'REFUSE' }, opens: CLOSED }],
  ['SettingAppUserApply', ['拼音乐园'], { opens: ['SettingAppTime', { entranceId: '202' }] }],
  ['SettingVideoApply', ['视频管控'], { opens: 'SettingVideoTime' }],
  [
    'SettingAppUserApply',
    [pick('使用限制', -1), pick('今日剩余时长', 2, '临时修改每日使用时长'), '同意'],
    { sends: { data: { limitType: 2, temporaryDuration: 2 * HOUR } } },
  ],
  [
    'SettingVideoApply',
    ['可用时段1', pick('结束时间', 1), '保存', '同意'],
    { sends: { data: { type: 2, useTime: { workday: [[18 * HOUR, 20 * HOUR]], weekend: [] } } } },
  ],
  [
    'SettingWholePeroidApply',
    ['周六日时段限制', press(/^添加时段/, 2), pick('开始时间', 9), pick('结束时间', 10), '保存', '同意'],
    { sends: { data: { workTimes: [{}, {}], weekendTimes: [{ s: 9 * HOUR, e: 10 * HOUR }] } } },
  ],
]);

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * Filtering keeps the order of arrival, so the first element is the first answer posted, and an
 * empty list means that nothing was sent to that path.
 */
const answersTo = ({ server }: Simulator, path: string) =>
  server.requests.filter((request) => request.path.endsWith(path)).map(({ body }) => body);
const isClosed = ({ phone }: Simulator) => phone.getScreen().layers.length === 0;

/**
 * 'increment' moves the hour wheel on by one row, so 1 hour becomes 2. It needs a page that shows
 * the wheels, which the H1 Pro's whole-day row doesn't.
 */
const turnWheel = (actionName: string) =>
  settle(() => fireEvent(screen.getByLabelText('小时'), 'accessibilityAction', { nativeEvent: { actionName } }));

/**
 * Makes the server return a request that was already dealt with. The handler ignores the id asked
 * for, so a page opened with another id gets this one too.
 */
const answered = (path: string, status: string, tips = '家长已经处理') => ({
  prepare: ({ server }: Simulator) =>
    server.on('GET', path, () => ({
      code: 200,
      data: { uid: 1, status, tips, setting: { workday: true, workTimes: [{ s: 0, e: HOUR }] } },
    })),
});

describe('more time today', () => {
  const params = { id: '9003' };
  // Agreeing and refusing post to the same path, so an empty list here means no answer at all.
  const grants = (simulator: Simulator) => answersTo(simulator, settingPaths.POST_WHOLE_ACCESS_APPLY_RESPONSE);

  // The wheels start at one hour, so agreeing at once grants 3600 seconds. One turn of the hour
  // wheel makes it 7200.
  test.each([
    ['an hour', [], HOUR],
    ['what the parent chooses', ['increment'], 2 * HOUR],
  ])('is %s', async (_what, turns, temporaryDuration) => {
    const simulator = await openScreen('SettingWholeDurationApply', params);
    for (const actionName of turns) await turnWheel(actionName);
    await tap('同意');
    expect(grants(simulator)).toEqual([{ uid: 9003, status: 'AGREE', data: { temporaryDuration } }]);
    expect(isClosed(simulator)).toBe(true);
  });

  // The usual quota is two hours in both cases. A grant dated on the day of the fixed clock
  // replaces it: 5400 seconds show as 1时30分, and an hour more is 9000. The grant from 2020 doesn't
  // count, so 7200 is shown and becomes 10800.
  test.each([
    ['granted for today', { day: '2027-01-06', sec: 5400 }, '1时30分', 9000],
    ['granted for another day', { day: '2020-01-01', sec: 5400 }, '2时0分', 3 * HOUR],
  ])('is more than the H1 Pro has had: %s', async (_what, extra, shown, temporaryDuration) => {
    const simulator = await openScreen('SettingWholeDurationApply', params, {
      scenario: 'device-h1pro',
      prepare: ({ world }) => {
        // Workdays and weekends get the same quota, so the result doesn't hang on which kind of
        // day the clock falls on.
        const quotas = [OptionID.SysCoreTimeGlobalWorkdaySec, OptionID.SysCoreTimeGlobalWeekendSec];
        for (const id of quotas) world.settingValues.write(world.currentDeviceId, id, 2 * HOUR);
        world.settingValues.write(world.currentDeviceId, OptionID.SysCoreTimeTempAdd, extra);
      },
    });
    expect(screen.getByText(shown)).toBeOnTheScreen();
    await tap('同意');
    // The time is still the one that the device has, so agreeing is stopped in the page and
    // nothing is posted.
    expect([simulator.phone.toasts, grants(simulator)]).toEqual([['请修改当前限制'], []]);
    await pickRow('今日可用时长', 1);
    await tap('同意');
    expect(grants(simulator)).toMatchObject([{ data: { temporaryDuration } }]);
  });

  // With a quota of 0 the page starts at 0 seconds, and agreeing fails before any call. Refusing
  // isn't bound to a time, so it reaches the server, which turns it down; the page stays open for
  // another try.
  test('cannot be granted without a time, or while the server refuses', async () => {
    const simulator = await openScreen('SettingWholeDurationApply', params, {
      scenario: 'device-h1pro',
      prepare: ({ world }) => {
        const quotas = [OptionID.SysCoreTimeGlobalWorkdaySec, OptionID.SysCoreTimeGlobalWeekendSec];
        for (const id of quotas) world.settingValues.write(world.currentDeviceId, id, 0);
      },
    });
    await tap('同意');
    simulator.world.areWritesRefused = true;
    await tap('拒绝');
    expect(simulator.phone.toasts).toEqual(['使用时长不能为0', '服务器正在维护，暂时不能修改']);
    expect(isClosed(simulator)).toBe(false);
  });

  test('shows what became of it', async () => {
    await openScreen('SettingWholeDurationApply', params, answered(settingPaths.GET_WHOLE_ACCESS_APPLY, 'REFUSE'));
    expect(screen.getByRole('button', { name: '已拒绝' })).toBeDisabled();
    // queryByText gives null for what isn't there, while getByText would throw; so the button is
    // gone and the tips are shown.
    expect([screen.queryByText('同意'), screen.getByText('家长已经处理')]).toEqual([null, expect.anything()]);
  });
});

test('other periods for the device are agreed to when the parent has changed them', async () => {
  const simulator = await openScreen('SettingWholePeroidApply', { id: '9005' });
  await tap('周六日时段限制');
  // The second tap puts the switch back. What counts is the difference from the request, not that
  // something was touched, so agreeing is still refused.
  await tap('周六日时段限制');
  await tap('同意');
  expect(simulator.phone.toasts).toEqual(['请修改当前限制']);
  await tap('可用时段1');
  await pickRow('开始时间', -1);
  await tap('保存');
  await tap('同意');
  const [answer] = answersTo(simulator, settingPaths.POST_WHOLE_ACCESS_APPLY_RESPONSE);
  // An empty object matches any period, but the lengths of the arrays must agree: the second,
  // untouched period has to be sent as well.
  expect(answer).toMatchObject({
    data: { workday: true, weekend: false, workTimes: [{ s: 6 * HOUR, e: 8 * HOUR }, {}] },
  });
});

// Each preparation changes the limit without sending it, which is what makes leaving ask first.
test.each([
  ['SettingVideoApply', '9008', () => pickRow('使用限制', -2)],
  ['SettingWholePeroidApply', '9005', () => tap('周六日时段限制')],
  ['SettingWholeDurationApply', '9003', () => turnWheel('increment')],
])('who has prepared a limit is asked before %s is left', async (page, id, prepare) => {
  const simulator = await openScreen(page, { id });
  await prepare();
  await tap('返回');
  // 继续 stays on the page; without that there would be no 同意 left to tap.
  await tap('继续');
  await tap('同意');
  expect(isClosed(simulator)).toBe(true);
});

test('an answered request cannot be changed any more', async () => {
  await openScreen('SettingWholePeroidApply', { id: '1' }, answered(settingPaths.GET_WHOLE_ACCESS_APPLY, 'AGREE'));
  // getByText throws when a text is missing, so the lookups are the real check and the length just
  // closes the expression. The period is the one from 0 to HOUR that answered() supplies.
  expect([screen.getByText('已开启'), screen.getByText('00:00-01:00'), screen.getByText(' 查看')]).toHaveLength(3);
  expect([screen.queryByText('添加时段'), screen.queryByRole('switch')]).toEqual([null, null]);
  expect(screen.getByRole('button', { name: '已同意' })).toBeDisabled();
});

test('videos are agreed to with the limit that the parent prepares', async () => {
  const simulator = await openScreen('SettingVideoApply', { id: '9008' });
  await tap('同意');
  await pickRow('使用限制', -2);
  await tap('同意');
  // Compared after both taps: the first was stopped with this toast, and the second, with a limit
  // picked, raised none.
  expect(simulator.phone.toasts).toEqual(['请修改当前限制']);
  const [answer] = answersTo(simulator, settingPaths.POST_VIDEO_ACCESS_APPLY_RESPONSE);
  expect(answer).toMatchObject({ status: 'AGREE', data: { type: 0 } });
});

test('an app or a video that stays forbidden is not agreed to', async () => {
  for (const [page, id] of [
    ['SettingAppUserApply', '9001'],
    ['SettingVideoApply', '9008'],
  ] as const) {
    const simulator = await openScreen(page, { id });
    await pickRow('使用限制', -3);
    await pickRow('使用限制', 1);
    // The limit went away and came back. What stands at the end decides, not what was picked on
    // the way.
    expect(screen.getByText('始终禁止')).toBeOnTheScreen();
    await tap('同意');
    expect([simulator.phone.toasts, isClosed(simulator)]).toEqual([['请修改当前限制'], false]);
  }
});

test('the child lock goes off when the answer has arrived, and not before', async () => {
  const simulator = await openScreen('SettingChildLockApply', { id: '9002' });
  const { settingValues, currentDeviceId } = simulator.world;
  const readLock = () => settingValues.get(currentDeviceId, OptionID.SysCoreChildlockSettingEnable)?.value;
  settingValues.write(currentDeviceId, OptionID.SysCoreChildlockSettingEnable, true);
  // This is the simulated server's own record, so a new status here changes how it treats the next
  // answer, while the page still shows the request as open.
  const [request] = requestsOf(simulator.world).filter(({ uid }) => uid === 9002);
  // The other parent was quicker.
  request!.status = 'REFUSE';
  await tap('同意');
  // The controller waits for the answer before it writes the lock. A refused answer therefore
  // leaves the lock on.
  expect([simulator.phone.toasts, readLock()]).toEqual([['该申请已经处理过了'], true]);
  expect([screen.queryByText('同意'), screen.queryByText('已拒绝')]).toEqual([null, expect.anything()]);
  request!.status = 'APPLYING';
  // The network event makes the page load the request again; without it 同意 wouldn't be back for
  // the next tap.
  await settle(() => simulator.events.emit('netInfoChange', { type: 'wifi' }));
  await tap('同意');
  expect([readLock(), isClosed(simulator)]).toEqual([false, true]);
});

test.each([
  ['SettingWholeDurationApply', '9003', settingPaths.POST_WHOLE_ACCESS_APPLY_RESPONSE],
  ['SettingChildLockApply', '9002', settingPaths.POST_CHILDLOCK_ACCESS_APPLY_RESPONSE],
])('%s says why it was refused, also when the request has gone', async (page, id, path) => {
  const simulator = await openScreen(page, { id });
  simulator.server.on('POST', path, () => {
    // Set up inside the POST handler because the page must first load the request to answer it.
    // From then on loading fails as well, and the toast must still be the reason for the refusal.
    simulator.server.on('GET', settingPaths.GET_WHOLE_ACCESS_APPLY, () => refuse(404, '申请不存在'));
    return refuse(1404, '设备已经解绑');
  });
  await tap('同意');
  expect([simulator.phone.toasts, isClosed(simulator)]).toEqual([['设备已经解绑'], true]);
});

test.each([
  ['SettingChildLockApply', '9202', OptionID.SysCoreChildlockSettingEnable, true, false],
  ['SettingWholeDurationApply', '9203', OptionID.SysCoreTimeTempAdd, undefined, { sec: HOUR }],
])('%s answers for the device that asked, whichever is in use', async (page, id, setting, before, after) => {
  const simulator = await openScreen(page, { id }, { scenario: 'device-h1pro' });
  const { settingValues, currentDeviceId } = simulator.world;
  // Both devices start with the same value, so a write to the wrong one would show.
  for (const device of [currentDeviceId, 704]) settingValues.write(device, setting, before);
  await tap('同意');
  expect(settingValues.get(currentDeviceId, setting)?.value).toBe(before);
  // For another device the child lock's controller skips its own write, so the lock at 704 has to
  // change through the answer itself.
  expect(settingValues.get(704, setting)).toMatchObject({ value: after });
  const answer = simulator.server.requests.find(({ path }) => path.endsWith('/response'));
  expect(answer?.query).toMatchObject({ deviceId: '704', babyId: '304' });
});

describe('a request of a child whose device is not in use', () => {
  // The code name is what the duration page compares to tell this model from others. The void
  // drops the result, so the function fits as a prepare hook.
  const isH1Pro = ({ world }: Simulator) => void Object.assign(world.devices[2]!, { codeName: 'vlkh1pro' });

  test('is answered while a child without a device is in use', async () => {
    const prepare = ({ world }: Simulator) => {
      chooseBaby(world, 302);
      world.settingValues.write(704, OptionID.SysCoreTimeTempAdd, { day: '2027-01-06', sec: HOUR });
    };
    const simulator = await openScreen('SettingWholeDurationApply', { id: '9303' }, { prepare });
    await tap('同意');
    // It comes on top of what was given before.
    const given = simulator.world.settingValues.get(704, OptionID.SysCoreTimeTempAdd)?.value;
    // Device 704 isn't an H1 Pro in this test, so the hour granted is added to the hour already
    // given today: 3600 + 3600 = 7200.
    expect([isClosed(simulator), given]).toEqual([true, { day: '2027-01-06', sec: 2 * HOUR }]);
  });

  test('gives an H1 Pro all of a new time for today, from the one that it has', async () => {
    const prepare = (simulator: Simulator) => {
      isH1Pro(simulator);
      const { settingValues } = simulator.world;
      settingValues.write(701, OptionID.SysCoreTimeGlobalWorkdaySec, HOUR);
      // The two quotas differ on purpose: 3时0分 on the page can only come from the device that
      // asked, as the one in use has an hour. One hour more is then stored as the total of four.
      settingValues.write(704, OptionID.SysCoreTimeGlobalWorkdaySec, 3 * HOUR);
    };
    const simulator = await openScreen('SettingWholeDurationApply', { id: '9203' }, { prepare });
    expect(screen.getByText('3时0分')).toBeOnTheScreen();
    await pickRow('今日可用时长', 1);
    await tap('同意');
    const given = simulator.world.settingValues.get(704, OptionID.SysCoreTimeTempAdd)?.value;
    expect(given).toMatchObject({ sec: 4 * HOUR });
  });

  test('asks the device in use nothing about an app of an H1 Pro', async () => {
    const simulator = await openScreen('SettingAppUserApply', { id: '9201' }, { prepare: isH1Pro });
    await pickRow('使用限制', -1);
    expect([screen.queryByText('今日可用时长'), screen.queryByText('今日剩余时长')]).toEqual([expect.anything(), null]);
    expect(simulator.device.commands).toEqual([]);
  });
});

test('a limit that was changed on its own page is the one that the parent agrees to', async () => {
  const simulator = await openScreen('SettingAppUserApply', { id: '9001' });
  await tap('拼音乐园');
  await pickRow('使用限制', -1);
  await pickRow('周一至周五', 2, '每日使用时长');
  // Going back sends nothing yet; the change made on the app's own page has to show on the request
  // page and go out with the answer.
  await settle(() => simulator.backButton.press());
  expect(screen.getByText('3时0分')).toBeOnTheScreen();
  await pickRow('周六日', 1, '每日使用时长');
  await tap('同意');
  expect(answersTo(simulator, settingPaths.POST_APP_ACCESS_APPLY_RESPONSE)).toMatchObject([
    { data: { limitType: 2, useDuration: { workday: 3 * HOUR, weekend: 2 * HOUR } } },
  ]);
});

test('what this parent has prepared does not stand there as if it held when the other one has answered', async () => {
  const { world } = await openScreen('SettingWholePeroidApply', { id: '9005' });
  await tap('周六日时段限制');
  // The other parent's answer reaches the server after this page has loaded, so the page learns of
  // it when its own answer is turned down.
  requestsOf(world).find(({ uid }) => uid === 9005)!.status = 'AGREE';
  await tap('同意');
  expect(screen.getByRole('button', { name: '已同意' })).toBeDisabled();
  // The switch shows the request's own value again, not the one this parent had turned on.
  expect(screen.getByText('已关闭')).toBeOnTheScreen();
});
