/*
 * Drives the screen of a day's use through the simulator: first a table of shown texts and jumps,
 * then an empty day, a failed load of another day, and a device that counts no use. Server replies
 * are put in place in `prepare`. The later tests also read the requests that the simulated server
 * has recorded, to prove which days were asked for.
 */
import { screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { testErrands } from '~simulator/testing/errands';
import { openScreen, tap } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { settingPaths } from '../../../api/settingPaths';

testErrands([
  [
    'SettingAppUserDetail',
    [],
    { shows: '30 分钟 使用时长 整机时长 可用时段 学习应用 分级阅读 11分钟 看图识字 15分钟' },
    { scenario: 'device-max' },
  ],
  [
    'SettingAppUserDetail',
    ['看图识字'],
    { opens: ['SettingAppTime', { entranceId: '201' }] },
    { scenario: 'device-max' },
  ],
  ['SettingAppUserDetail', ['整机时长'], { opens: 'SettingWholeUseTime' }, { scenario: 'device-max' }],
  ['SettingAppUserDetail', ['可用时段'], { opens: 'SettingPeriodUseTime' }, { scenario: 'device-max' }],
]);

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * Gives the dates in the order of the requests and keeps repeats, so a retry shows up as a second
 * entry.
 */
const daysAsked = ({ server }: Simulator) =>
  server.requests
    .filter(({ path }) => path.endsWith(settingPaths.GET_APP_USER_DURATION_STATISTIC))
    .map(({ query }) => query.date);

/**
 * The duration is in seconds: 3600 is expected on the screen as "1小时0分钟".
 */
const app = (name: string, duration: number) => ({ name, duration, iconUrl: '' });

// The second case does carry a group, but one without apps and with a total of zero, and it must
// look the same as a reply without data.
test.each([
  ['no groups', {}],
  ['a total of nothing', { totalDuration: 0, groups: [{ name: '学习' }] }],
])('a day with %s is empty', async (_what, data) => {
  await openScreen(
    'SettingAppUserDetail',
    {},
    {
      scenario: 'device-max',
      prepare: ({ server }) =>
        server.on('GET', settingPaths.GET_APP_USER_DURATION_STATISTIC, () => ({ code: 200, data })),
    },
  );
  expect(screen.getByText('还没有内容哦！')).toBeOnTheScreen();
});

test('another day is shown under its date, and can be loaded again after a failure', async () => {
  const simulator = await openScreen(
    'SettingAppUserDetail',
    {},
    {
      scenario: 'device-max',
      // The total is one second short of an hour, to prove that minutes are rounded down to 59. It
      // also differs from the 5400 seconds of the two apps together, so a screen that added them
      // up would fail.
      prepare: ({ server }) =>
        server.on('GET', settingPaths.GET_APP_USER_DURATION_STATISTIC, () => ({
          code: 200,
          data: { totalDuration: 3599, groups: [{ name: '学习', apps: [app('词典', 3600), app('拼音', 1800)] }] },
        })),
    },
  );
  // `getByText` throws when nothing matches, so the lookups are the real check and the length
  // merely wraps them.
  expect([screen.getByText(/^59/), screen.getByText('1小时0分钟'), screen.getByText('30分钟')]).toHaveLength(3);

  // The server goes down after today has loaded, so that the request for yesterday is the one that
  // fails.
  simulator.world.isServerDown = true;
  await pickRow('日历', 1, '日期');
  const [today, yesterday] = [0, 1].map((days) => dayjs().subtract(days, 'day').format('YYYY-MM-DD'));
  // The new date must show although its load failed, and the apps of the day before the switch
  // must be gone.
  expect([screen.getByText(yesterday!), screen.queryByText('词典')]).toEqual([expect.anything(), null]);
  simulator.world.isServerDown = false;
  await tap('重试');
  expect(screen.getByText('词典')).toBeOnTheScreen();
  // Yesterday stands twice: once for the failed load and once for the retry.
  expect(daysAsked(simulator)).toEqual([today, yesterday, yesterday]);
});

// No scenario is given here, unlike in the tests above. The empty list proves that no statistic
// was requested, even after a tap on the calendar.
test('a device that counts no use asks for its upgrade, and is not asked', async () => {
  const simulator = await openScreen('SettingAppUserDetail');
  await tap('日历');
  expect([screen.getByText('如何升级'), daysAsked(simulator)]).toEqual([expect.anything(), []]);
  expect(simulator.phone.toasts).toEqual(['当前设备版本过低，不支持查看']);
});
