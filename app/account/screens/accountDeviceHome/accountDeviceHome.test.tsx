/*
 * Runs the device home page against a simulator of server, host and device, and reads the outcome
 * from rendered texts, accessibility labels, toasts and recorded requests. A prepare hook sets the
 * start state. Later steps change the simulator while the page is open and wait for it to settle
 * before they look. Several tests hold an answer back and release it late, to check which of two
 * competing values stays on display. The remembered device home is state outside the page, so it
 * has to be cleared between tests.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { familyPaths } from '@/domain/families/familyPaths';
import { type BaseController, DApplication, type RefreshesOpener } from '@/framework';
import { VLKNativePlugin } from '@/framework/host';
import { familySettingsOf } from '~simulator/areas/account/familySettings';
import type { Simulator } from '~simulator/createSimulator';
import { ok, refuse } from '~simulator/server/answers';
import { topPage as shownPage, testErrands, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { chooseBaby } from '~simulator/world/families';
import { tracks } from '~simulator/world/plays';
import { accountPaths } from '../../api/accountPaths';
import * as TodaySchedulesCard from '../../deviceHome/cards/TodaySchedules';
import { lastDeviceHome } from '../../deviceHome/lastDeviceHome';
import type { AccountDeviceHomeView } from './AccountDeviceHomeView';

/**
 * The params stay empty, so the page has to find child and device from the simulated host and
 * server. Tests that need a scenario call openScreen directly.
 */
const open = (prepare?: (simulator: Simulator) => void, platform?: 'android') =>
  openScreen('AccountDeviceHome', {}, { prepare, platform });

/**
 * Changes the first device of the world in place. It is called within prepare, so that the page
 * already finds the old code name when it first asks.
 */
const useOldDevice = ({ world }: Simulator) => {
  world.devices[0]!.codeName = 'vlkf2';
};

/**
 * Takes the last entry of the route map, which is the page opened last as long as the map keeps
 * its order of insertion.
 */
const topPage = () => [...DApplication.getRouteMap().values()].at(-1)!;

// What is remembered outlives a closed page. Without this a test would start with the state that
// the test before it left, and loading or failure could not be seen.
beforeEach(() => lastDeviceHome.forget());

test('each part leads to what it tells of', async () => {
  const simulator = await walk('AccountDeviceHome');
  // The keys are the labels to tap on the home page, the values the names of the pages that must
  // then be on top.
  const pages = {
    切换设备: 'AccountFamilyCircle',
    管理设备: 'AccountFamilyCircle',
    编辑宝宝资料: 'BabyInfoHome',
    使用指南: 'AppActiveH5Home',
    '英语等级 A1': 'SubjectEnglishNode',
    极简模式: 'SimpleModeHome',
    活动2: 'BookCategory',
    自然拼读启蒙课: 'EdifyLessonNew',
    '设备定位，找回设备': 'SettingFindDevice',
    在地图中查看设备: 'LocationHome',
    'AI互动记录，查看全部': 'ChatAIRoleHistory',
  };
  for (const [part, page] of Object.entries(pages)) {
    await tap(part);
    expect(shownPage(simulator)[0]).toBe(page);
    // The visits share one simulator, so the opened page has to go before the next label of the
    // home page can be tapped.
    await settle(() => simulator.phone.close());
  }
});

// A row holds the start page, the labels to tap in order, the expected result and, where needed,
// the start state. In the second row 专辑 is tapped first, which is why the history opens with the
// type album.
testErrands([
  ['AccountDeviceHome', ['恐龙博士'], { shows: '已经到底啦～ 恐龙博士' }],
  ['AccountDeviceHome', ['专辑', '播放记录，查看全部'], { opens: ['DevicePlayHistory', { type: 'album' }] }],
  ['AccountDeviceHome', ['糖糖的手表，在线，复制设备ID 701'], { toasts: ['已复制ID'] }],
  ['AccountDeviceHome', ['添加设备'], { shows: '创建新宝宝' }, { scenario: 'no-baby' }],
  ['AccountDeviceHome', ['去绑定'], { opens: 'ConfigWifiConnect' }, { prepare: ({ world }) => chooseBaby(world, 302) }],
]);

test('tells at a glance whether the device is on, charged, and what it plays', async () => {
  const { life } = await open();
  for (const text of ['糖糖', '在线', 'Tangtang-Home', '最近播放']) screen.getByText(text);
  screen.getByLabelText('当前电量:82%');

  // The opened page shows the last track as 最近播放; once the simulated device has gone on for a
  // while, the same place must say 正在播放.
  await settle(() => life.pass(3));
  screen.getByText('正在播放');

  // Offline, the charge of 82% is still shown but labelled as the last known one, and the playing
  // state falls back to 最近播放.
  await settle(() => life.setOnline(false));
  for (const text of ['离线', '已断开连接', '最近播放']) screen.getByText(text);
  screen.getByLabelText(/^最后电量：82%/);

  // Whoever speaks is there.
  await settle(() => {
    life.setOnline(true);
    life.report();
  });
  screen.getByText('在线');
});

test('on Android hosts only the device channel counts', async () => {
  const { events } = await open(undefined, 'android');
  // Both events report a lost connection and differ only in type. The page must stay online after
  // BLE and go offline after MQTT, so the order of the two steps matters.
  const lose = (type: string) => events.emit('handleConnectStatusChange', { type, isConnect: false });
  await settle(() => lose('BLE'));
  screen.getByText('在线');
  await settle(() => lose('MQTT'));
  screen.getByText('离线');
});

test('a part that fails leaves only its own place empty, and can be asked for again', async () => {
  // The handlers read this flag at the time of a request, so turning it off lets the same handlers
  // answer properly when the page asks again.
  let isDown = true;
  await open(({ server }) => {
    server.on('GET', accountPaths.GET_TODAY_SCHEDULES, () => (isDown ? refuse(500, '服务异常') : ok([{ uid: 1 }])));
    server.on('GET', accountPaths.GET_BABY_CEFR_LEVEL, () => (isDown ? refuse(500, '服务异常') : ok({})));
  });
  for (const text of ['糖糖', '播放记录', 'AI互动记录']) screen.getByText(text);
  expect(screen.queryByText('今日日程')).toBeNull();
  isDown = false;
  // Two parts have failed, yet a single tap must bring back the schedules and leave no further
  // offer to reload.
  await tap('重新加载');
  screen.getByText('今日日程');
  expect(screen.queryByText('重新加载')).toBeNull();
});

test('the load-failure page stays until the child is known', async () => {
  const { world, life } = await openScreen('AccountDeviceHome', {}, { scenario: 'server-down' });
  screen.getByText('数据加载失败');
  // A report of the device doesn't tell whose child it belongs to, so it must not replace the
  // failure page.
  await settle(() => life.report());
  screen.getByText('数据加载失败');
  world.isServerDown = false;
  await tap('重新加载');
  screen.getByLabelText('当前电量:82%');
});

test('another device that the parent chooses takes the place of everything the first one has told', async () => {
  const { life, device } = await open();
  await settle(() => life.pass(3));
  screen.getByText('正在播放');
  // It doesn't say in which network it is.
  device.on('getWifiSignal', () => ({ code: 404 }));
  // At this moment the first device is playing and charged to 82%. A value kept from it would show
  // as 正在播放 or 82% instead of 最近播放 and 46%.
  await settle(() => VLKNativePlugin.setBabyId(303));
  for (const text of ['糖糖的故事机', '最近播放']) screen.getByText(text);
  for (const state of ['状态:在线', '当前电量:46%']) screen.getByLabelText(state);
});

test('nothing of the child before stays, nor does its device decide', async () => {
  const { server, world } = await open(({ world: prepared }) => {
    familySettingsOf(prepared, 704).unlockPwd = '';
  });
  // Makes sure that the first child has a location on display; otherwise its absence after the
  // switch would prove nothing.
  screen.getByLabelText('在地图中查看设备');
  // From here on neither location nor lock settings can be read. Whatever the page still showed of
  // them for child 304 would come from the child before.
  for (const path of [accountPaths.GET_DEVICE_LOCATION, familyPaths.GET_DEVICE_PAGE_EXTRA_INFO]) {
    server.on('GET', path, () => refuse(500, '服务异常'));
  }
  await settle(() => VLKNativePlugin.setBabyId(304));
  expect(screen.queryByLabelText('在地图中查看设备')).toBeNull();
  await tap('童锁，禁止设备操作');
  expect(familySettingsOf(world, 704).childLock).toBe(false);
  // The tap must not send a write to the server, since the lock state of the new child is unknown.
  expect(server.written).toEqual([]);
});

test('a device that only the server knew of is asked for everything', async () => {
  const { server } = await open(({ world, native, server: prepared }) => {
    // Host and server disagree at the start: the host is at device 702, the server names 701. Only
    // setCurrentBaby brings the host to 701.
    world.currentDeviceId = 702;
    const baby = { uid: 301, familyId: 501, uniformBabyId: 201, deviceId: 701 };
    prepared.on('GET', deviceSettingPaths.GET_CURRENT_BABY_INFO, () => ok(baby));
    native.VLKNativePlugin.setCurrentBaby = () => void (world.currentDeviceId = 701);
  });
  screen.getByLabelText('当前电量:82%');
  const asked = server.requests.filter(({ path }) => path.endsWith(accountPaths.GET_DEVICE_LOCATION));
  // Earlier requests may still have named another device, so just the last one counts. The id is
  // compared as a string because it is read from the query.
  expect(asked.at(-1)?.query.deviceId).toBe('701');
});

test('who comes back sees the last state at once', async () => {
  const { phone, world } = await open();
  await settle(() => phone.close());
  // With the answers held back, the texts below have to come from what the first visit left
  // behind.
  world.latency = 500;
  await settle(() => phone.openEntry('account', 'AccountDeviceHome'));
  screen.getByText('糖糖的手表');
  screen.getByText('播放记录');
});

test('who comes back is asked for nothing twice', async () => {
  const { phone, server } = await open();
  await settle(() => phone.close());
  // Empties the array in place, so that the recorded requests are those of the second visit alone.
  server.requests.length = 0;
  await settle(() => phone.openEntry('account', 'AccountDeviceHome'), 100);
  const paths = server.requests.map(({ path }) => path);
  // Keeps a path whose first position isn't its own, so a, b, a would give a. Queries are not
  // compared: one path asked with two different queries also counts as twice.
  expect(paths.filter((path, index) => paths.indexOf(path) !== index)).toEqual([]);
});

test('a report that brings nothing new draws nothing anew, and the charge only the header', async () => {
  // The spy has to be in place before the page is opened, as the page must draw the card through
  // it.
  const schedules = jest.spyOn(TodaySchedulesCard, 'TodaySchedules');
  const { events, life } = await open();
  // The first report may still bring something new. Only a second one like it can show that
  // nothing is drawn again.
  await settle(() => life.report());
  // This spy sits on the instance of the open page, so it can only be set after opening. The
  // card's spy has counted since then and is cleared below.
  const page = jest.spyOn(topPage().viewPage as AccountDeviceHomeView, 'renderChildren');
  schedules.mockClear();
  const count = () => [page, schedules].map((draw) => draw.mock.calls.length);
  await settle(() => life.report());
  expect(count()).toEqual([0, 0]);
  // The charge goes from 82 to 33. The page draws once for its header, and the schedules card must
  // not be drawn with it.
  await settle(() => events.emit('changeDevicePlayInfoNotify', { power: 33, charge: 0 }));
  screen.getByLabelText('当前电量:33%');
  expect(count()).toEqual([1, 0]);
});

test('what was asked before the device has spoken does not take the place of what it said', async () => {
  const { events, native } = await open();
  // Does nothing until the page asks for the charge; then it becomes the function that answers
  // that open question.
  let tellOldPower = (_power: number): void => {};
  native.VLKNativePlugin.getDevicePower = () => new Promise((resolve) => (tellOldPower = resolve));
  await settle(() => events.emit('changeDevicePlayInfoNotify', { power: 0, charge: 0 }));
  await settle(() => events.emit('changeDevicePlayInfoNotify', { power: 33, charge: 0 }));
  // The answer to the older question arrives last. If arrival decided, the label would go back
  // from 33% to 82%.
  await settle(() => tellOldPower(82));
  screen.getByLabelText('当前电量:33%');
});

test('the history counts where the device plays nothing any more', async () => {
  const { events, world, phone } = await open();
  await settle(() => events.emit('handleDeivcePlayInfoChange', { state: 'play', track: { name: '旧故事' } }));
  await settle(() => events.emit('handleDeivcePlayInfoChange', { state: 'stop' }));
  // The name is known from the device's own events, and it stays on display as the last track
  // after the stop.
  screen.getByLabelText('最近播放：旧故事');
  const track = tracks.find(({ name }) => name === 'Five Little Ducks')!;
  // The record goes to the front and starts now, so it is the newest in the history, while the
  // device's last word is still 旧故事.
  world.plays.unshift({ deviceId: 701, track, start: Date.now(), duration: 1 });
  await settle(() => phone.close());
  await settle(() => phone.openEntry('account', 'AccountDeviceHome'), 100);
  await waitFor(() => screen.getByLabelText('最近播放：Five Little Ducks'));
});

// A row gives the name of the case, the preparation, the texts that must be shown and those that
// must be absent.
test.each<[string, (simulator: Simulator) => void, string[], string[]]>([
  ['a child without a device', ({ world }) => chooseBaby(world, 302), ['暂无设备', '去绑定'], ['播放记录', '设备定位']],
  [
    'a child that left the family',
    ({ server }) => server.on('GET', deviceSettingPaths.GET_CURRENT_BABY_INFO, () => ok({ uid: 1, familyId: 2 })),
    ['还没有添加设备哦'],
    ['糖糖'],
  ],
  [
    'a child whose family does not list its device',
    ({ server }) =>
      server.on('GET', deviceSettingPaths.GET_CURRENT_BABY_INFO, () =>
        ok({ uid: 1, familyId: '501', uniformBabyId: '201' }),
      ),
    ['数据加载失败'],
    ['糖糖'],
  ],
  [
    'a family that the server refuses, beside what it refuses for other reasons',
    ({ server }) => {
      // Both refusals carry the code 1403 and differ in their text. The page must show the reason
      // for the child and not the one for the schedules.
      server.on('GET', deviceSettingPaths.GET_CURRENT_BABY_INFO, () => refuse(1403, '账号已经冻结'));
      server.on('GET', accountPaths.GET_TODAY_SCHEDULES, () => refuse(1403, '日程正在维护'));
    },
    ['数据加载失败', '账号已经冻结'],
    ['日程正在维护'],
  ],
])('%s', async (_, prepare, shown, hidden) => {
  await open(prepare);
  for (const text of shown) screen.getByText(text);
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
});

describe('the child lock', () => {
  // The label is read at the moment of the press, so the helper doesn't depend on its wording. It
  // needs exactly one switch on the page, since getByRole throws otherwise.
  const press = () => tap(screen.getByRole('switch').props.accessibilityLabel as string);

  test('is written, and stays as it was when that fails', async () => {
    const { world } = await open();
    await press();
    screen.getByText('童锁:已开启');
    // The second press would turn the lock off, but its write fails, so the lock must still read
    // as on.
    world.isServerDown = true;
    await press();
    screen.getByText('童锁:已开启');
  });

  test('stays on though an older read says off, and is only shown for the child it was set for', async () => {
    const { server, events } = await open();
    // Collects the functions that release held answers. The splice calls below empty it, so the
    // second half of the test starts with none.
    const answers: (() => void)[] = [];
    const late = (path: string, data: object) =>
      server.on('GET', path, () => new Promise((resolve) => answers.push(() => resolve(ok(data)))));
    late(familyPaths.GET_DEVICE_PAGE_EXTRA_INFO, { childLock: false });
    // Starts a read of the settings that stays open while the switch is pressed. Its answer, off,
    // is older than the press and must lose when it is released.
    await act(async () => events.emit('NOTIFY_REFRESH_BIGBABY', {}));
    await fireEvent.press(screen.getByRole('switch'));
    await wait(100);
    screen.getByText('童锁:已开启');
    await settle(() => answers.splice(0).forEach((answer) => answer()));
    screen.getByText('童锁:已开启');

    server.on('GET', familyPaths.GET_DEVICE_PAGE_EXTRA_INFO, () => ok({ childLock: true }));
    server.on(
      'POST',
      familyPaths.POST_UPDATE_FAMILY,
      () => new Promise((resolve) => answers.push(() => resolve(ok({})))),
    );
    // Turns the lock off for the first child while the write stays open. Child 303 is then chosen
    // and reads as locked, so the late success must not turn its display off.
    await fireEvent.press(screen.getByRole('switch'));
    await wait(50);
    await act(async () => VLKNativePlugin.setBabyId(303));
    await wait(100);
    screen.getByText('童锁:已开启');
    await settle(() => answers.splice(0).forEach((answer) => answer()));
    screen.getByText('童锁:已开启');
  });

  test('asks for a password first, and knows it when the password page has answered', async () => {
    const { world } = await open(({ world: prepared }) => {
      familySettingsOf(prepared, 701).unlockPwd = '';
    });
    await press();
    // The question with 去设置 lies over the page at this point, so the lock text is looked for among
    // hidden elements too.
    screen.getByText('童锁:已关闭', { includeHiddenElements: true });
    await tap('去设置');
    const page: BaseController<RefreshesOpener> | undefined = [...DApplication.getRouteMap().values()].at(-1);
    expect(page?.pageName).toBe('MemoryPasswordController');
    // The test plays the part of the password page: it stores the password, then sends the
    // callback, then leaves. The callback has to come after the password, because it makes the
    // home page look again.
    familySettingsOf(world, 701).unlockPwd = '1234';
    await settle(() => page?.emitCallbackListener('refreshCallback', {}));
    await settle(() => page?.dissmissViewController());
    await press();
    screen.getByText('童锁:已开启');
  });

  test('follows what the parents have changed on another page', async () => {
    const { phone } = await open();
    await tap('家长管控');
    await settle(() => fireEvent.press(screen.getByRole('switch', { name: '童锁功能' })));
    await settle(() => phone.close());
    screen.getByText('童锁:已开启');
  });

  test('is written where it belongs only once it is known where', async () => {
    const { server, phone } = await open(({ server: prepared }) => {
      prepared.on('GET', familyPaths.GET_DEVICE_PAGE_EXTRA_INFO, () => refuse(500, '服务异常'));
    });
    // The settings could not be read, so a press reports the server's reason instead of writing a
    // lock state.
    await tap('童锁，禁止设备操作');
    expect(phone.toasts).toEqual(['服务异常']);
    expect(server.written).toEqual([]);
  });

  test('of an old device changes when the device says so', async () => {
    await open((simulator) => {
      useOldDevice(simulator);
      simulator.world.latency = 10;
    });
    await wait(100);
    await press();
    // The switch follows the device's answer and not the press, so the text can't be read at once.
    await wait(60);
    screen.getByText('童锁:已开启');
  });

  test('of an old device that never answers is told of', async () => {
    const { phone } = await open((simulator) => {
      useOldDevice(simulator);
      // The command is sent off into nothing, so the confirmation that the page waits for never
      // comes.
      Object.assign(simulator.native.VLKNativePlugin, { sendChildlock: () => {} });
    });
    await press();
    // Has to outlast the time that the page grants the device; with a shorter wait the toast would
    // not be there yet.
    await wait(10_000);
    expect(phone.toasts).toEqual(['设备响应超时']);
  });
});

test('what was played goes on on the phone or on the device', async () => {
  const [own, other] = ['Five Little Ducks', '蚂蚁怎么认路'].map(
    (name) => tracks.find((track) => track.name === name)!,
  );
  const { phone } = await open(({ world }) => {
    // Replaces the whole history by two records, so that the labels tapped below lead to these
    // tracks and no others.
    world.plays = [own!, other!].map((track) => {
      return { deviceId: 701, track, start: Date.now(), duration: track.duration };
    });
  });
  await tap('推送 Five Little Ducks');
  await tap('推送设备');
  expect(phone.toasts).toEqual(['推送成功']);

  // Other apps of the device keep their tracks to themselves.
  await tap('蚂蚁怎么认路');
  expect(phone.toasts.at(-1)).toBe('第三方资源不支持手机点播');
  await tap('Five Little Ducks');
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'PlayerCenter' });
});

test('a device that was never located, heard or charged is no failure', async () => {
  const { GET_DEVICE_LOCATION, GET_TRACK_PLAY_HISTORY, GET_ALBUM_PLAY_HISTORY, GET_TODAY_SCHEDULES } = accountPaths;
  const nothing = [GET_DEVICE_LOCATION, GET_TRACK_PLAY_HISTORY, GET_ALBUM_PLAY_HISTORY, GET_TODAY_SCHEDULES];
  // The four requests succeed without data. The page must take this as having nothing to show, not
  // as a failed load.
  await open(({ server }) => nothing.forEach((path) => server.on('GET', path, () => ok())));
  expect([screen.queryByText('有些内容没有加载出来'), screen.getByText('在线')]).toEqual([null, expect.anything()]);
});
