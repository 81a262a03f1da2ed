/*
 * Runs the pages for app limits against a simulated phone, server and device, and checks both what
 * is shown and what is sent. The clock stands on a Wednesday at 10:30, so the weekday limits
 * apply. A change passes through two stages in most of these tests: the server takes it and rows
 * show that they wait, then the device applies it and the waiting text goes. The tests move the
 * second stage on by hand through the simulated world.
 */
import { screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { findApp } from '~simulator/areas/settings/apps/deviceApps';
import { ok } from '~simulator/server/answers';
import { pick, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { settingPaths } from '../../api/settingPaths';
import { ClickableOptionItem } from '../../items/ClickableOptionItem';
import type { BaseSettingController } from '../../page/BaseSettingController';

// At weekends other times hold.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

// Each errand gives a page, the steps on it, and what must be sent or shown afterwards.
testErrands([
  [
    'SettingAppTime',
    [pick('周一至周五', 1, '每日使用时长')],
    { sends: { useDuration: {} }, shows: '周一至周五 1时30分' },
  ],
  ['SettingAppTime', [pick('周六日', 1, '每日使用时长')], { sends: { useDuration: {} }, shows: '周六日 2时0分' }],
  ['SettingAppTime', ['搜索功能'], { sends: { entranceId: '201', enableSearch: false } }],
]);

/**
 * Two apps with different starting limits: this one is limited by duration, the next by a period
 * from 18:00 to 20:00.
 */
const WORDS = { entranceId: '201' };
const PINYIN = { entranceId: '202' };
const WAITING = '等待设备响应';
/**
 * Periods are pairs of seconds since midnight: 64800 / 3600 = 18 and 79200 / 3600 = 22, so 18:00
 * to 22:00.
 */
const EVENING = [[64800, 79200]];

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * Collects the bodies of all matching requests since the screen was opened, so a count of 1 later
 * in a test proves that nothing was sent a second time.
 */
const sentTo = ({ server }: Simulator, path: string) =>
  server.requests.filter((request) => request.path.endsWith(path)).map(({ body }) => body);
const changes = (simulator: Simulator) => sentTo(simulator, settingPaths.POST_SETTING_APKS_MODIFY);
/**
 * A Map keeps the order of insertion, so the last value is the page that was added last.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1) as unknown as BaseSettingController;

test('an app gets periods of the day, which wait for the device and then hold', async () => {
  const simulator = await openScreen('SettingAppTime', WORDS);
  await wait(100);
  // The rest of the day may read 14 or 15 minutes, so the test doesn't hang on the exact second.
  expect([screen.getByText('0时30分'), screen.getByText(/^0小时1[45]分钟$/)]).toHaveLength(2);

  await pickRow('使用限制', 1);
  const app = { entranceId: '201', entrancePackName: 'com.velko.words' };
  expect(changes(simulator)).toEqual([{ ...app, limitType: 3, useTime: { workday: EVENING, weekend: EVENING } }]);
  // The period shows twice, for weekdays and for the weekend, while the waiting text stands in
  // three places.
  expect([screen.getAllByText('18:00-22:00').length, screen.getAllByText(WAITING).length]).toEqual([2, 3]);

  // The device takes over the change first; then the page's task is run by hand, so that it
  // notices without waiting for its next turn.
  simulator.world.settingValues.apply(simulator.world.currentDeviceId);
  await settle(() => page().taskExecutor!.execute());
  expect([screen.getAllByText('18:00-22:00').length, screen.queryByText(WAITING)]).toEqual([2, null]);

  // Confirming the kind that is set already must not replace the parent's times.
  await pickRow('使用限制');
  // Still the one request from the first pick.
  expect(changes(simulator)).toHaveLength(1);
});

test('a change that the server refuses is said, and what holds stays', async () => {
  const { phone, world } = await openScreen('SettingAppTime', WORDS);
  world.areWritesRefused = true;
  await pickRow('使用限制', -1);
  expect(phone.toasts).toEqual(['服务器正在维护，暂时不能修改']);
  // The old kind of limit must still stand, not the one that was refused.
  expect(screen.getByText('限时长使用')).toBeOnTheScreen();
});

test('an app that cannot be read is not shown as allowed, and can be loaded again', async () => {
  const { world } = await openScreen('SettingAppTime', WORDS, { scenario: 'server-down' });
  // With nothing loaded, the row must be absent: a default value there would pass for a real
  // limit.
  expect(screen.queryByText('使用限制')).toBeNull();
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByText('限时长使用')).toBeOnTheScreen();
});

test('an app that the server has no record of says so', async () => {
  // The request itself succeeds, but the answer holds no record.
  const prepare = ({ server }: Simulator) => server.on('GET', settingPaths.GET_APP_SETTING_PROFILE, () => ok());
  await openScreen('SettingAppTime', WORDS, { prepare });
  expect([screen.getByText('数据加载失败'), screen.queryByText('使用限制')]).toEqual([expect.anything(), null]);
});

test('what the device says about the rest of today redraws its own row', async () => {
  const { device } = await openScreen('SettingAppTime', WORDS, {
    // A promise that never settles plays a silent device: the page has to show its other rows
    // without that answer.
    prepare: ({ device: link }) => link.on('getAppRemainTime', () => new Promise(() => {})),
  });
  expect(screen.getByText('临时修改时长')).toBeOnTheScreen();
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds; the row drops the seconds.
  device.on('getAppRemainTime', ({ packageName }) => ({ code: 200, ext: { packageName, value: 3725 } }));
  // Spying starts after the first drawing and on the prototype, so it catches every clickable row
  // that is drawn again from here on.
  const draws = jest.spyOn(ClickableOptionItem.prototype, 'renderOption');
  await settle(() => page().taskExecutor!.execute());
  const drawn = new Set(draws.mock.calls.map(([{ name }]) => name));
  // Restored before the check, so that a failing check can't leave the spy in place for later
  // tests.
  draws.mockRestore();
  expect([screen.queryByText('1小时2分钟'), [...drawn]]).toEqual([expect.anything(), ['今日剩余时长']]);
});

test('what is left of today is asked for again when the device has taken over its new time', async () => {
  const { world } = await openScreen('SettingAppTime', WORDS);
  await pickRow('今日剩余时长', 1, '临时修改每日使用时长');
  world.settingValues.apply(world.currentDeviceId);
  // Nothing is run by hand here: the page has to look again by itself within this time.
  await wait(2100);
  expect([screen.getByText(/^\d小时\d+分钟$/), screen.queryByText(WAITING)]).toEqual([expect.anything(), null]);
});

test.each([
  ['how long', WORDS, () => pickRow('周一至周五', 1, '每日使用时长')],
  ['when', PINYIN, () => tap('保存')],
])(
  'an app that the other parent has just forbidden stays so when this one changes %s it can be used',
  async (...test) => {
    // The first entry of each case just fills the title.
    const [, app, change] = test;
    const simulator = await openScreen('SettingAppTime', app);
    // The period is changed in the editor but not saved yet, so that the ban below falls between
    // opening and saving.
    if (app === PINYIN) {
      await tap('18:00-20:00');
      await pickRow('开始时间', -1);
    }
    // Written straight into the simulated world, behind the back of the open page, which still
    // holds the earlier limit.
    findApp(app.entranceId)!.setting.write(simulator.world, String(simulator.world.currentDeviceId), { limitType: 1 });
    await change();
    // The page must say that the record has changed and send nothing, since a request would lift
    // the ban.
    expect([simulator.phone.toasts, changes(simulator)]).toEqual([['该内容已被修改或删除'], []]);
  },
);

describe('the editor of periods', () => {
  // Parameters for adding a weekday period next to the given ones. The weekend has its own period,
  // which takes no part in the comparison.
  const edit = (start: number | undefined, end: number | undefined, others: number[][]) => ({
    action: 'add',
    type: 'workday',
    isApply: true,
    useTime: { workday: others, weekend: EVENING },
    start,
    end,
  });

  // The existing period is 28800 to 36000, so 8:00 to 10:00. 25200 to 39600 is 7:00 to 11:00 and
  // encloses it. 36000 to 39600 begins at the very second the other ends, and that is no conflict.
  test.each([
    ['the same', [28800, 36000], false],
    ['one inside', [30000, 32000], false],
    ['one around it', [25200, 39600], false],
    ['one that begins with it', [28800, 39600], false],
    ['one that touches it', [36000, 39600], true],
  ])('of a period from 8 to 10 and %s', async (_what, period, isAccepted) => {
    const { phone } = await openScreen('SettingAppPeriodUseTimeEdit', edit(undefined, undefined, [[28800, 36000]]));
    await tap('保存');
    // Saving without a start is refused first. This message also serves below as the last one when
    // no conflict follows.
    expect(phone.toasts).toEqual(['请选择开始时间']);
    // The times go directly into the page's record, which allows values that needn't come from the
    // picker.
    const { period: record } = page() as unknown as { period: { write: (changes: object) => Promise<boolean> } };
    await settle(() => record.write({ start: period[0], end: period[1] }));
    await wait(410);
    await tap('保存');
    // An accepted period closes the page and adds no message; a conflict leaves its one layer open
    // and says why.
    expect([phone.getScreen().layers.length, phone.toasts.at(-1)]).toEqual(
      isAccepted ? [0, '请选择开始时间'] : [1, '设置时间段与已有时间段冲突，请修改'],
    );
  });

  test('asks before a change is lost, and adds a period that is gone from the list to those that there are by now', async () => {
    // Index 4 lies beyond the single period in the list, so there is nothing to replace. That list
    // also says 18:00 to 22:00, while the server has 18:00 to 20:00.
    const params = { action: 'update', type: 'workday', index: 4, useTime: { workday: EVENING }, ...PINYIN };
    const simulator = await openScreen('SettingAppPeriodUseTimeEdit', params);
    await pickRow('开始时间', 6);
    await tap('返回');
    // Going on keeps the start that was picked before the question.
    await tap('继续');
    await pickRow('结束时间', 7);
    await tap('保存');
    // The server's 18:00 to 20:00 is kept rather than the passed 22:00, and the new 6:00 to 7:00
    // (21600 to 25200) is added after it.
    expect(changes(simulator)).toMatchObject([
      {
        useTime: {
          workday: [
            [64800, 72000],
            [21600, 25200],
          ],
        },
      },
    ]);
  });

  test('is followed by what the device has made of it', async () => {
    const { world } = await openScreen('SettingAppTime', PINYIN);
    await tap('18:00-20:00');
    await pickRow('开始时间', -1);
    await tap('保存');
    expect(screen.getAllByText(WAITING)).not.toHaveLength(0);
    world.settingValues.apply(world.currentDeviceId);
    // Long enough for the page to look again without help.
    await wait(2100);
    expect(screen.queryAllByText(WAITING)).toEqual([]);
  });
});

test('the child asks for an app; the parent agrees to another period, and the app has it', async () => {
  const simulator = await openScreen('SettingAppUserApply', { id: '9001' });
  await tap('同意');
  // Agreeing is refused as long as the current limit has not been changed.
  expect(simulator.phone.toasts).toEqual(['请修改当前限制']);

  await tap('18:00-20:00');
  await pickRow('结束时间', 1);
  await tap('保存');
  expect(screen.getByText('18:00-21:00')).toBeOnTheScreen();
  // Saving the period changes just the request page; no limit is sent until the parent agrees.
  expect(changes(simulator)).toEqual([]);
  await tap('同意');
  expect(simulator.phone.getScreen().layers).toHaveLength(0);
  const [answer] = sentTo(simulator, settingPaths.POST_APP_ACCESS_APPLY_RESPONSE);
  // 75600 / 3600 = 21, so the answer carries the changed end and not the 20:00 that was asked for.
  expect(answer).toMatchObject({ status: 'AGREE', data: { limitType: 3, useTime: { workday: [[64800, 75600]] } } });

  // Opened on the same simulator, so the page reads what the answer has left on the server.
  await settle(() => simulator.phone.openEntry('setting', 'SettingAppTime', PINYIN));
  expect([screen.getByText('18:00-21:00'), screen.getAllByText(WAITING).length]).toEqual([expect.anything(), 3 + 1]);
});

test('a request that was answered cannot be answered again', async () => {
  const { phone } = await openScreen('SettingChildLockApply', { id: '9002' });
  await tap('拒绝');
  // The page is opened afresh, so the disabled button comes from the stored answer and not from
  // the state of the first page.
  await settle(() => phone.openEntry('setting', 'SettingChildLockApply', { id: '9002' }));
  expect(screen.getByRole('button', { name: '已拒绝' })).toBeDisabled();
});
