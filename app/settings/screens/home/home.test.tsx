/*
 * Runs the settings home, its search, the notices and the pages on collected information against a
 * simulated phone, server and world. A test opens a screen by its route name, taps labels and then
 * looks at the screen, the top route, the toasts or the requests that the server received.
 * Scenarios and prepare callbacks set the world up before the page opens; flags such as
 * isServerDown change it in between. The kept set of rows lives in the app's storage, which
 * outlasts openScreen, so some tests open the home twice on purpose.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DApplication } from '@/framework';
import type { Simulator } from '~simulator/createSimulator';
import { testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { signIn } from '~simulator/world/families';
import { settingPaths } from '../../api/settingPaths';
import { SettingSearchItem } from '../../records/SettingSearchItem';

const CHILD_LOCK = OptionID.SysCoreChildlockSettingEnable;
const ITEMS_KEY = 'SettingEventsDataKey';

/**
 * Gives what lies on top in one shape. A layer of kind entry has a stack of routes, of which the
 * last counts; another layer is itself the page, so its code stands in for the route name.
 */
const topPage = ({ phone }: Simulator) => {
  const layer = phone.getScreen().layers.at(-1);
  return layer?.kind === 'entry' ? layer.routes.at(-1) : layer && { routeName: layer.code, params: layer.params };
};
/**
 * Compares the end of the path, so a prefix before it does not matter.
 */
const asked = ({ server }: Simulator, path: string) => server.requests.filter((request) => request.path.endsWith(path));
/**
 * A function and not a constant: after a press or a newly opened screen, the switch must be looked
 * up again.
 */
const childLock = () => screen.getByRole('switch', { name: '童锁' });

const DEVICE = '701';
// Without this, a set kept by an earlier test would send its md5 along and change which requests
// the next test sees.
beforeEach(() => DApplication.saveStorageValueKeyId(ITEMS_KEY, DEVICE, null));

// A row names the page, the labels to tap in order and the expected outcome; a fourth entry can
// prepare the world or pass parameters to the page.
testErrands([
  ['BabySetting', ['头像', '返回', '账号设置'], { opens: 'AccountSetting' }],
  ['BabySetting', ['活动'], { opens: ['AppActiveH5Home', { title: '暑假阅读计划' }] }],
  ['BabySetting', ['消息通知', '清空', '确定'], { shows: '消息通知 童锁' }],
  ['BabySetting', ['搜索功能', '取消'], { opens: 'BabySetting', hides: '消息通知 童锁' }],
  ['SettingNoticeList', ['日程未执行'], { opens: 'SettingScheduleFailList' }],
  [
    'SettingNoticeDetail',
    ['电池'],
    { opens: 'SettingBattery' },
    { prepare: ({ world }) => world.settingValues.write(world.currentDeviceId, OptionID.SysCoreBatterySleepMode, 1) },
  ],
  [
    'SettingCollectionInfoList',
    ['用户手机号'],
    { shows: '内容 你注册时填写的手机号 目的 用于登录和找回账号 使用场景与次数 注册、登录和更换手机号时 1 次' },
  ],
  [
    'SettingCollectionDetail',
    ['你的手机所在的位置。点此查看位置权限的说明'],
    { opens: ['AppActiveH5Home', { title: '位置权限' }] },
    { params: { type: 'USER_LOCATION' } },
  ],
]);

describe('the settings home', () => {
  test('has the rows that the server arranges, and keeps them for the next time', async () => {
    const simulator = await openScreen('BabySetting');
    expect([screen.getByText('糖糖妈妈'), screen.getByText('用户ID:1001'), screen.getByText('电池')]).toHaveLength(3);
    // Nothing is kept yet, so the first request carries no md5.
    expect(asked(simulator, settingPaths.GET_SETTING_ITEMS).map(({ query }) => query.md5)).toEqual([undefined]);

    let items: ReturnType<typeof holdAnswers> | undefined;
    // Holding back the answer with the rows makes the moment visible in which only the kept set is
    // known.
    const prepare = (world: Simulator) => void (items = holdAnswers(world, settingPaths.GET_SETTING_ITEMS));
    const again = await openScreen('BabySetting', {}, { prepare });
    // Its switches are asked for beside the rows.
    expect(asked(again, deviceSettingPaths.POST_SETTING_FETCH)).toHaveLength(1);
    await items?.end();
    // Still one request after the rows have arrived: the values asked for ahead are used and not
    // fetched a second time.
    expect(asked(again, deviceSettingPaths.POST_SETTING_FETCH)).toHaveLength(1);
    // The second visit names the kept set by its md5. The rows appear even if the server then
    // leaves them out, because they are read from storage.
    expect(asked(again, settingPaths.GET_SETTING_ITEMS).map(({ query }) => query.md5)).toEqual(['settings-1']);
    expect(screen.getByText('电池')).toBeOnTheScreen();

    await tap('电池');
    expect(topPage(again)).toMatchObject({ routeName: 'SettingBattery', params: { isMain: true } });
  });

  test('what could not be read beside the rows is asked for again with them', async () => {
    // This first visit is there to fill the storage; without a kept set, the next one would have
    // no switches to ask for ahead.
    await openScreen('BabySetting');
    const { world } = await openScreen('BabySetting', {}, { scenario: 'server-down' });
    world.isServerDown = false;
    await tap('重新加载');
    await settle(() => fireEvent.press(childLock()));
    // The switch can only turn on if its value was fetched again after the reload, as the early
    // request had failed.
    expect(childLock()).toBeChecked();
  });

  test('another set of rows takes the place of the one that was kept', async () => {
    // The md5 differs from the one the server names, so the kept rows must be neither shown nor
    // left in storage.
    DApplication.saveStorageValueKeyId(ITEMS_KEY, DEVICE, { md5: 'old', items: [{ items: [{ name: '旧的' }] }] });
    await openScreen('BabySetting');
    expect([screen.queryByText('旧的'), screen.getByText('电池')]).toEqual([null, expect.anything()]);
    expect(await DApplication.loadStorageDataKeyId(ITEMS_KEY, DEVICE)).toMatchObject({ md5: 'settings-1' });
  });

  test('the child lock is only switched while the device has a lock password', async () => {
    const simulator = await openScreen('BabySetting');
    const { world } = simulator;
    await settle(() => fireEvent.press(childLock()));
    // With a password set, a single press writes the value through to the device.
    expect(world.settingValues.get(world.currentDeviceId, CHILD_LOCK)?.value).toBe(true);

    const without = await openScreen('BabySetting', {}, { scenario: 'no-lock-password' });
    await settle(() => fireEvent.press(childLock()));
    // Undefined and not false: the press must not have written anything at all.
    expect(without.world.settingValues.get(world.currentDeviceId, CHILD_LOCK)).toBeUndefined();
    // The refused press offers a way to the page where the password is set.
    await tap('去设置');
    expect(topPage(without)).toMatchObject({ routeName: 'MemoryPassword' });
  });

  test('for another device, nothing of the old one stays', async () => {
    const { world, events } = await openScreen('BabySetting');
    await settle(() => fireEvent.press(childLock()));
    expect(childLock()).toBeChecked();
    world.currentDeviceId = 704;
    // The new device gets an explicit value that is the opposite of the old one, so a switch left
    // over from the old device would show.
    world.settingValues.write(704, CHILD_LOCK, false);
    // The world changes first and the event follows, because the page reads the current device
    // again when it hears of it.
    await settle(() => events.emit('NOTIFY_REFRESH_BIGBABY', {}), 60);
    expect(childLock()).not.toBeChecked();
  });

  test('who is not signed in is led there; the id can be copied', async () => {
    const simulator = await openScreen('BabySetting');
    await tap('复制用户ID');
    expect([simulator.phone.toasts, await simulator.host.phone.clipboard.getText()]).toEqual([['已复制ID'], '1001']);
    const guest = await openScreen('BabySetting', {}, { scenario: 'signed-out' });
    // The pattern matches the label with whatever ID follows, so this also proves that a guest has
    // no button for copying.
    expect([screen.getByText('游客'), screen.queryByText(/用户ID/)]).toEqual([expect.anything(), null]);
    await tap('消息');
    expect(topPage(guest)).toMatchObject({ routeName: 'LoginHome' });
  });

  test('a user of whom the phone tells late needs no second sign-in', async () => {
    const simulator = await openScreen('BabySetting', {}, { scenario: 'signed-out' });
    // The sign-in happens after the page has opened as a guest, so the press has to find the
    // current user and not rely on what was known at the start.
    signIn(simulator.world, 1001);
    await tap('消息');
    expect(topPage(simulator)).toMatchObject({ routeName: 'Notification' });
  });

  test('the user is there also when the settings are not, and they can be loaded again', async () => {
    const { world } = await openScreen('BabySetting', {}, { scenario: 'server-down' });
    // The header does not wait for the rows: it is filled although their request failed.
    expect(screen.getByText('糖糖妈妈')).toBeOnTheScreen();
    world.isServerDown = false;
    await tap('重新加载');
    expect(screen.getByText('电池')).toBeOnTheScreen();
  });
});

describe('the search', () => {
  // Types the word and submits it as the keyboard would; typing alone is not taken as a search
  // here.
  const search = async (word: string) => {
    const input = screen.getByPlaceholderText('搜索功能');
    await fireEvent.changeText(input, word);
    await settle(() => fireEvent(input, 'submitEditing'));
  };

  test('finds a setting by a word and opens the pages that lead to it', async () => {
    const simulator = await openScreen('SettingSearch');
    await search('没有的');
    expect(screen.getByText('呀，木有找到内容～')).toBeOnTheScreen();

    simulator.world.isServerDown = true;
    await search('字体');
    // A failed search is told by a toast, unlike one without results, which has its own text on
    // the page.
    expect(simulator.phone.toasts).toEqual(['网络超时，请检查网络环境']);
    simulator.world.isServerDown = false;
    await search('字体');
    expect(screen.queryByText('呀，木有找到内容～')).toBeNull();
    await tap('字体大小');
    expect(topPage(simulator)?.routeName).toBe('SettingSystemFontSize');
    await tap('返回');
    // Going back reveals the parent page, which shows that the search opened the whole way and not
    // just the last page.
    expect(topPage(simulator)?.routeName).toBe('SettingSystemFont');
  });

  test('leads back to the settings home for what stands there', async () => {
    const simulator = await openScreen('BabySetting');
    // Replaces the server's answer with a jump that has a position but no code, meaning a place on
    // the settings home itself.
    simulator.server.on('GET', settingPaths.GET_SETTING_SEARCH, () => ({
      code: 200,
      data: [{ name: '设备童锁', jumps: [{ jump: { position: 3 }, level: 1 }] }],
    }));
    await tap('搜索功能');
    await search('童锁');
    await tap('设备童锁');
    // One layer means that the search has closed and the existing home is used, with no second one
    // on top.
    expect(simulator.phone.getScreen().layers).toHaveLength(1);
    expect(topPage(simulator)?.routeName).toBe('BabySetting');
  });

  test('the pages on the way are linked by their levels', () => {
    // Builds one step of a way. The position is ten times the level, so the expected numbers tell
    // which step they came from.
    const step = (level: number, nextLevel?: number, code = `L${level}`) => ({
      level,
      nextLevel,
      position: level * 10,
      jump: { code, params: { own: level } },
    });
    // Walks the chain from the first jump. The next jump travels as JSON text inside the
    // parameters of the one before it, so it is parsed at each hop until none is left.
    const wayOf = (...jumps: object[]) => {
      const codes: unknown[] = [];
      let { jump } = SettingSearchItem.entityWithObject({ jumps });
      for (; jump; jump = jump.params?.nextJump ? JSON.parse(jump.params.nextJump as string) : undefined) {
        codes.push([jump.code, jump.params?.own, jump.params?.activePosition]);
      }
      return codes;
    };
    // The steps come in as 2, 1, 3 and must go out as 1, 2, 3: the order follows the levels and
    // not the list.
    expect(wayOf(step(2, 3), step(1, 2), step(3))).toEqual([
      ['L1', 1, 10],
      ['L2', 2, 20],
      ['L3', 3, 30],
    ]);
    // Level 6 does not exist, so the way ends at level 5, and this single step gets no
    // activePosition.
    expect(wayOf(step(5, 6))).toEqual([['L5', 5, undefined]]);
    // Level 2 points back to level 1, which must not lead to an endless way. Of the two steps with
    // level 2, the first one counts.
    expect(wayOf(step(1, 2), step(2, 1), step(2, 3, 'other'))).toEqual([
      ['L1', 1, 10],
      ['L2', 2, 20],
    ]);
    // Without jumps there is no first jump, and the way is empty.
    expect(wayOf()).toEqual([]);
  });
});

describe('notices', () => {
  test('one that leads nowhere is read and goes; the settings home hears of it', async () => {
    const heard = jest.fn();
    const subscription = DApplication.addListener('noticeListCallback', heard);
    // Reassigned by the remove handler below, so the next request for the list returns what is
    // really left.
    let notices = [
      { code: 'a', name: '保修快到期了', count: 1 },
      { code: 'b', name: '设备已升级', count: 1 },
    ];
    const simulator = await openScreen(
      'SettingNoticeList',
      {},
      {
        prepare: ({ server }) => {
          server
            .on('GET', settingPaths.GET_SETTING_EVENTS, () => ({ code: 200, data: notices }))
            .on('POST', settingPaths.POST_SETTING_EVENT_REMOVE, ({ query: { code } }) => {
              notices = notices.filter((notice) => notice.code !== code);
              return { code: 200 };
            });
        },
      },
    );
    await tap('设备已升级');
    // Leaving with the back button does not count as reading: the notice must still be there for
    // the next tap.
    await settle(() => simulator.backButton.press());
    await tap('设备已升级');
    simulator.world.areWritesRefused = true;
    await tap('知道了');
    // The refused removal gives one toast, and the listener hears nothing, since nothing has
    // changed.
    expect([simulator.phone.toasts.length, heard.mock.calls.length]).toEqual([1, 0]);
    simulator.world.areWritesRefused = false;
    await tap('设备已升级');
    await tap('知道了');
    expect([notices.map(({ code }) => code), screen.queryByText('设备已升级')]).toEqual([['a'], null]);
    // Counts over the whole test, so neither the dismissed nor the refused attempt may have sent
    // the event.
    expect(heard).toHaveBeenCalledTimes(1);
    // The listener belongs to the app and not to the screen, so it has to be removed by hand.
    subscription.remove();
  });

  test('settings that wait for the device are listed until it has applied them', async () => {
    // Written before the page opens, so the value is already waiting when the list is requested.
    const waiting = ({ world }: Simulator) =>
      world.settingValues.write(world.currentDeviceId, OptionID.SysCoreBatterySleepMode, 1);
    await openScreen('SettingNoticeDetail', { code: 'SettingsWaiting' }, { prepare: waiting });
    expect([
      screen.getByText('电池'),
      screen.getByText('等待设备响应'),
      screen.getByText(/^由于设备不在线/),
    ]).toHaveLength(3);
  });
});

test('the details of what is collected name the count only where there is one', async () => {
  await openScreen('SettingCollectionDetail', { type: 'USER_LOCATION' });
  // Zero is a count too and must be shown; the other type has none, and there the whole card is
  // missing.
  expect(screen.getByText('0次')).toBeOnTheScreen();
  await openScreen('SettingCollectionDetail', { type: 'USER_WECHAT' });
  expect([screen.getByText('内容'), screen.queryByText('使用场景与次数')]).toEqual([expect.anything(), null]);
});
