/*
 * Drives the pages for time limits in a simulated world and checks what they send, store and show.
 * A table of short errands covers single steps: a page, what is tapped or picked there, what must
 * follow and, where needed, a value written beforehand. The longer tests open a page themselves,
 * then change the world behind it, hold back or lose answers, or take the server down between two
 * taps. They all rest on a fixed clock, and on the settings that the simulated device starts with.
 */
import { screen } from '@testing-library/react-native';
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { answerWithoutData } from '~simulator/testing/answerWithoutData';
import { pick, press, sendsSetting, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { currentDevice } from '~simulator/world/World';

/**
 * Limits and periods are stored in seconds, periods counted from midnight: 17:00 is 17 * HOUR =
 * 61200, and half past eight in the evening is 20.5 * HOUR = 73800.
 */
const HOUR = 3600;
/**
 * Makes the optional last entry of an errand. The value goes straight into the world for the
 * current device, so it isn't something the page has sent.
 */
const set = (id: string, value: unknown) => ({
  prepare: ({ world }: Simulator) => world.settingValues.write(world.currentDeviceId, id, value),
});

// At weekends other times hold.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

// The expected values follow from the starting ones. One row down from 20:30 gives 19:30, so the
// end time moves in whole hours here. Time added for 2027-01-05 doesn't count on the 6th, which
// the clock shows: one row down from nothing gives one hour, not three. With five periods there is
// no way to add a sixth.
testErrands([
  ['SettingControlTime', ['整机时长'], { opens: 'SettingWholeUseTime' }],
  ['SettingControlTime', ['可用时段'], { opens: 'SettingPeriodUseTime' }],
  ['SettingControlTime', ['防沉迷', '防沉迷守护'], sendsSetting(OptionID.SysCoreTimeEyeProtectionEnable, false)],
  [
    'SettingEyeProtection',
    [pick('单次使用时长', 1)],
    { ...sendsSetting(OptionID.SysCoreTimeEyeProtectionUseSec, 31 * 60), shows: '单次使用时长 31分钟' },
  ],
  [
    'SettingEyeProtection',
    [pick('单次休息时长', 2)],
    { ...sendsSetting(OptionID.SysCoreTimeEyeProtectionRestSec, 22 * 60), shows: '单次休息时长 22分钟' },
  ],
  ['SettingWholeUseTime', ['周一至周五时长限制'], sendsSetting(OptionID.SysCoreTimeGlobalWorkday, false)],
  [
    'SettingWholeUseTime',
    [pick('每日使用时长', 1)],
    { ...sendsSetting(OptionID.SysCoreTimeGlobalWorkdaySec, 3 * HOUR), shows: '每日使用时长 3时0分' },
  ],
  [
    'SettingWholeUseTime',
    ['周一至周五时长限制', '周六日时长限制', pick('每日使用时长', 1)],
    sendsSetting(OptionID.SysCoreTimeGlobalWeekendSec, 5 * HOUR),
  ],
  [
    'SettingWholeUseTime',
    [pick('今日剩余时长', 1, '临时增加今日使用时长')],
    { ...sendsSetting(OptionID.SysCoreTimeTempAdd, { sec: HOUR }), shows: '已临时增加1时0分' },
    set(OptionID.SysCoreTimeTempAdd, { day: '2027-01-05', sec: 2 * HOUR }),
  ],
  ['SettingPeriodUseTime', ['周六日时段限制'], sendsSetting(OptionID.SysCoreTimeWeekendEnable, true)],
  ['SettingPeriodUseTime', ['可用时段2', pick('结束时间', -1), '保存'], { shows: '可用时段2 17:00-19:30' }],
  [
    'SettingPeriodUseTime',
    ['周六日时段限制', press(/^添加时段/, 2), pick('开始时间', 9), pick('结束时间', 10), '保存'],
    sendsSetting(OptionID.SysCoreTimeWeekendTimes, [{ s: 9 * HOUR, e: 10 * HOUR }]),
  ],
  [
    'SettingPeriodUseTime',
    [],
    { shows: '可用时段5', hides: '添加时段' },
    set(
      OptionID.SysCoreTimeWorkdayTimes,
      [7, 9, 11, 13, 15].map((hour) => ({ s: hour * HOUR, e: (hour + 1) * HOUR })),
    ),
  ],
  ['SettingPeriodUseTime', ['可用时段1', '删除', '放弃'], { sends: null, shows: '07:00' }],
  [
    'SettingPeriodUseTime',
    ['可用时段2', '删除', '删除'],
    {
      sends: { data: [{ id: OptionID.SysCoreTimeWorkdayTimes, value: [{ s: 7 * HOUR, e: 8 * HOUR }] }] },
      hides: '可用时段2',
    },
  ],
]);

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * Reads what the world holds, not what the page shows, so a test can tell a saved value from one
 * that is only on the screen. Without an entry it gives undefined.
 */
const valueOf = ({ world }: Simulator, id: string) => world.settingValues.get(world.currentDeviceId, id)?.value;

test.each([
  ['vlkk2max', '4.2.5.4', false],
  ['vlkk2max', '4.2.5.5', true],
  ['vlkk2max', '4.2', true],
  ['vlkk1w', '4.0.0.1', true],
])('a %s with version %s has eye protection: %s', async (codeName, swVer, isThere) => {
  await openScreen(
    'SettingControlTime',
    {},
    { prepare: ({ world }) => Object.assign(currentDevice(world)!, { codeName, swVer }) },
  );
  expect(screen.queryByText('防沉迷') !== null).toBe(isThere);
});

test('the ways to limit the device stop waiting when it has applied everything', async () => {
  const { world } = await openScreen('SettingControlTime', {}, { scenario: 'settings-waiting' });
  expect(screen.getByText('等待设备响应')).toBeOnTheScreen();
  // Only the world changes here. Nothing is tapped afterwards, so the page has to find out by
  // itself within the wait.
  world.settingValues.apply(world.currentDeviceId);
  await wait(2100);
  expect(screen.queryByText('等待设备响应')).toBeNull();
});

test('a period is added to the list that holds now, also when the page could not read it anew', async () => {
  const simulator = await openScreen('SettingPeriodUseTime');
  const { world } = simulator;
  await tap('可用时段1');
  const morning = { s: 7 * HOUR, e: 8 * HOUR };
  // Changed behind the page's back: the evening period is gone from the world, while the page
  // below still has it in the list it read earlier.
  world.settingValues.write(world.currentDeviceId, OptionID.SysCoreTimeWorkdayTimes, [morning]);
  world.isServerDown = true;
  await tap('返回');
  // The old evening period still shows, next to the offer to load again. `getByText` throws when a
  // text is missing, so the two lookups are the real check.
  expect([screen.getByText('17:00-20:30'), screen.getByText('重新加载')]).toHaveLength(2);

  world.isServerDown = false;
  await tap('添加时段');
  await pickRow('开始时间', 17);
  await pickRow('结束时间', 18);
  await tap('保存');
  // The new period joins the list that the world holds now. Had it been added to the list on the
  // screen, the removed 17:00-20:30 would have come back.
  const times = [morning, { s: 17 * HOUR, e: 18 * HOUR }];
  expect(valueOf(simulator, OptionID.SysCoreTimeWorkdayTimes)).toEqual(times);
  expect([screen.getByText('17:00-18:00'), screen.queryByText('17:00-20:30')]).toEqual([expect.anything(), null]);
});

test('two periods that are added one right after the other both stay, and show at once', async () => {
  const simulator = await openScreen('SettingPeriodUseTime');
  const reads = holdAnswers(simulator, deviceSettingPaths.POST_SETTING_FETCH);
  const add = async (hour: number) => {
    await tap('添加时段');
    await pickRow('开始时间', hour);
    await pickRow('结束时间', hour + 1);
    await tap('保存');
    await reads.arrive();
  };
  await add(6);
  // Looked for before `reads.end()`, because the new period must not depend on the held reads to
  // appear.
  expect(screen.getByText('06:00-07:00')).toBeOnTheScreen();
  await add(8);
  await reads.end();
  // New periods go to the end in the order they were added, not sorted by time. If the second save
  // started from the list as it was before the first, 06:00-07:00 would be missing.
  expect(valueOf(simulator, OptionID.SysCoreTimeWorkdayTimes)).toEqual(
    [
      [7, 8],
      [17, 20.5],
      [6, 7],
      [8, 9],
    ].map(([start = 0, end = 0]) => ({ s: start * HOUR, e: end * HOUR })),
  );
});

test('a new period whose answer was lost is not in the way when it is saved again', async () => {
  const simulator = await openScreen('SettingPeriodUseTime');
  await tap('添加时段');
  await pickRow('开始时间', 9);
  await pickRow('结束时间', 10);
  loseAnswers(simulator, 2);
  await tap('保存');
  await tap('保存');
  // Two saves, but one message: the second must not be refused because the first has already
  // stored the same period. The single row below shows that it wasn't stored twice either.
  expect(simulator.phone.toasts).toHaveLength(1);
  expect(screen.getAllByText('09:00-10:00')).toHaveLength(1);
});

// With no data to start from, the switch for the whole device has to send a time along with it,
// one hour, while the one for periods sends only itself. The empty list of toasts means that none
// of this ends in a message.
test.each([
  ['SettingWholeUseTime', () => tap('周一至周五时长限制'), [true, HOUR]],
  ['SettingPeriodUseTime', () => tap('周一至周五时段限制'), [true]],
  ['SettingVideoTime', () => pickRow('使用限制', 1), [{ type: 1 }]],
])('%s: a limit is set for the first time', async (page, set, values) => {
  const { server, phone } = await openScreen(page, {}, { prepare: (simulator) => answerWithoutData(simulator) });
  await set();
  const written = server.written.at(-1)?.body as { data: { value: unknown }[] };
  expect([written.data.map(({ value }) => value), phone.toasts]).toEqual([values, []]);
});

test('a limit without a time gets one, and needs a lock password', async () => {
  // Takes away the weekend time, so that turning the limit on has no stored time to fall back on.
  const prepare = ({ world }: Simulator) =>
    world.settingValues.write(world.currentDeviceId, OptionID.SysCoreTimeGlobalWeekendSec, undefined);
  const refused = await openScreen('SettingWholeUseTime', {}, { scenario: 'no-lock-password', prepare });
  await tap('周六日时长限制');
  // Without a lock password the switch stays off in the world, and the page offers the way to set
  // one.
  expect([valueOf(refused, OptionID.SysCoreTimeGlobalWeekend), screen.getByText('去设置')]).toEqual([
    false,
    expect.anything(),
  ]);

  // Opened anew without that scenario. Each opening returns its own simulator, so the values below
  // must be read from this one and not from `refused`.
  const simulator = await openScreen('SettingWholeUseTime', {}, { prepare });
  await tap('周六日时长限制');
  await settle();
  const ids = [OptionID.SysCoreTimeGlobalWeekend, OptionID.SysCoreTimeGlobalWeekendSec];
  expect(ids.map((id) => valueOf(simulator, id))).toEqual([true, HOUR]);
  expect(screen.getByText('1时0分')).toBeOnTheScreen();
});

test('videos get periods of their own, and lose them when they are forbidden', async () => {
  const simulator = await openScreen('SettingVideoTime');
  expect([screen.getByText('限时段使用'), screen.getByText('18:00-19:00')]).toHaveLength(2);
  await pickRow('使用限制', -1);
  // The periods go together with the type: a list left behind in the value would make this
  // comparison fail.
  expect(valueOf(simulator, OptionID.SysCoreVideoTimeSetting)).toEqual({ type: 1 });
  expect(screen.queryByText('添加时段')).toBeNull();
});
