/*
 * Runs the parents control home and the pages behind it against a simulated phone and server:
 * disabled periods, the eye-fatigue reminder, function switches and sleep mode. A test opens a
 * screen, often after `prepare` has changed the stored settings, presses rows or switches by their
 * text, and compares what was written, shown or opened. Much of it guards one rule: settings that
 * were not read, or a write that failed, must not appear as the truth or overwrite what is stored.
 * The helpers at the top read the simulator afresh on each call, so they can be used before and
 * after a step.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { familyPaths } from '@/domain/families/familyPaths';
import type { DisablePeriod } from '@/domain/parentRules/FamilySettings';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { familySettingsOf } from '~simulator/areas/account/familySettings';
import type { Simulator } from '~simulator/createSimulator';
import { move, pick, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { accountPaths } from '../api/accountPaths';

/**
 * An 'entry' layer holds a stack of routes, of which the last is in view; other layers are known
 * by their code.
 */
const topPage = ({ phone }: Simulator) => {
  const layer = phone.getScreen().layers.at(-1);
  return layer?.kind === 'entry' ? layer.routes.at(-1)?.routeName : layer?.code;
};
/**
 * Tests assign to the result to prepare what the server has stored, and read it to see what
 * arrived there.
 */
const settingsOf = ({ world }: Simulator) => familySettingsOf(world, world.currentDeviceId);
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const getSwitch = (name: string) => screen.getByRole('switch', { name });
const turn = async (name: string) => {
  await fireEvent.press(getSwitch(name));
  await settle();
};
/**
 * The state is found under either of two props, depending on how the switch is rendered.
 */
const isOn = (name: string) =>
  getSwitch(name).props['aria-checked'] ?? getSwitch(name).props.accessibilityState?.checked;
/**
 * Some reads are not GET requests; they are told from writes by 'fetch' in their path.
 */
const writes = ({ server }: Simulator) =>
  server.requests.filter(({ method, path }) => method !== 'GET' && !path.includes('fetch')).map(({ body }) => body);
/**
 * Waited between two presses of the same switch where both are expected to be written.
 */
const SECOND_TAP_MS = 420;
const REFUSAL = '服务器开小差了';
/**
 * The message travels in the answer's body, and the tests expect it as the toast. The handler
 * stays for the rest of the test.
 */
const failWrites = ({ server }: Simulator, path: string) =>
  server.on('POST', path, () => ({ code: 500, message: REFUSAL }));

// The wheels move in steps: 30 minutes of use and one step give 40, 20 minutes of rest and three
// steps give 50. For the lock, two steps lead from one hour to three. Times of day are written as
// seconds since midnight, so eight o'clock is 8 * 3600 = 28800.
testErrands([
  [
    'AccountAntiFatigue',
    ['每次使用时间：30分钟，每次休息时间：20分钟', move('第1列'), move('第2列', 3), '确定'],
    { sends: { useTime: { duration: 40, lockDuration: 50, enable: true } } },
  ],
  ['DisableTime', ['立即禁用', move('第1列', 2), '确定'], { shows: '禁用3小时' }],
  ['AccountFunctionManagement', ['搜索功能'], { sends: { enableSearch: false } }],
  ['AccountParentsSleepMode', ['睡眠待机', '睡眠关机'], { sends: { sleepProtect: true, standByProtect: false } }],
  ['AccountParentsSleepMode', [pick('自动开机时间', 1, '设置自动开机时间')], { sends: { startTime: 8 * 3600 } }],
]);

describe('the parents control home', () => {
  test('it leads to what has a page of its own', async () => {
    const simulator = await openScreen('AccountParents');
    const pages = {
      解锁密码设置: 'MemoryPassword',
      功能控制管理: 'AccountFunctionManagement',
      电话: 'AccountBabyPhone',
      通讯录: 'MemoryPhoneBook',
      通讯记录: 'AccountPhoneCallLog',
    };
    // The back button returns to the home page each time, where the next row has to be found.
    for (const [row, page] of Object.entries(pages)) {
      await tap(row);
      expect(topPage(simulator)).toBe(page);
      await settle(() => simulator.backButton.press());
    }
  });

  test.each([
    ['定位功能', '设备不在线，无法关闭定位，请联网后再试'],
    ['日程表：熏听磨耳朵自动播放', '设备不在线，无法关闭自动熏陶，请联网后再试'],
    ['日程表：略过手动提前任务', '设备不在线，无法开启略过手动提前任务，请联网后再试'],
  ])('%s needs the device, and says so', async (name, text) => {
    const simulator = await openScreen('AccountParents', {}, { scenario: 'device-offline' });
    // Taken before the press, since the rows start from different positions; the switch must stay
    // where it was.
    const before = isOn(name);
    await turn(name);
    expect([simulator.phone.toasts, writes(simulator), isOn(name)]).toEqual([[text], [], before]);
  });

  test('the child lock can be set for a device that is away; a write that fails leaves it alone', async () => {
    const simulator = await openScreen('AccountParents', {}, { scenario: 'device-offline' });
    await turn('童锁功能');
    expect([simulator.phone.toasts, isOn('童锁功能')]).toEqual([['修改成功'], true]);
    failWrites(simulator, familyPaths.POST_UPDATE_FAMILY);
    await turn('童锁功能');
    const { toasts } = simulator.phone;
    // The switch still shows the earlier, successful write, and no waiting state is left on the
    // phone after the refusal.
    expect([toasts.at(-1), isOn('童锁功能'), simulator.phone.getScreen().wait]).toEqual([REFUSAL, true, null]);
  });

  test.each([
    ['童锁功能', turn],
    ['禁止使用时间段', tap],
    ['用眼疲劳提醒', tap],
  ])('without a password of four characters %s leads to the password page', async (name, press) => {
    // '147' has three characters, one too few. Switches and rows alike must open the password page
    // without having written anything.
    const simulator = await openScreen(
      'AccountParents',
      {},
      { prepare: (prepared) => (settingsOf(prepared).unlockPwd = '147') },
    );
    await press(name);
    expect([topPage(simulator), writes(simulator)]).toEqual(['MemoryPassword', []]);
  });

  test('positioning opens its page once it is on', async () => {
    const simulator = await openScreen(
      'AccountParents',
      {},
      { prepare: (prepared) => (settingsOf(prepared).enableLocation = false) },
    );
    // While positioning is off, the row only says so. Turning the switch on writes first and then
    // opens the page.
    await tap('定位功能');
    expect(simulator.phone.toasts).toEqual(['定位功能已关闭']);
    await turn('定位功能');
    expect([writes(simulator), topPage(simulator)]).toEqual([[{ enableLocation: true }], 'LocationHome']);
  });

  test('it lists the periods that are on, and anew when the host has changed them', async () => {
    const simulator = await openScreen('AccountParents');
    expect(isShown('周一至周五 21:00-22:30')).toBe(true);
    // The store is changed behind the page's back; the event is what makes it read the periods
    // again.
    settingsOf(simulator).weeks[0]!.enable = false;
    await settle(() => simulator.events.emit('NOTIFY_DEVICE_SETTING_WEEKS', {}));
    expect(isShown(/21:00/)).toBe(false);
  });

  test('a Wi-Fi model has no phone, and settings that were not read are not shown as the truth', async () => {
    const simulator = await openScreen(
      'AccountParents',
      {},
      {
        scenario: 'server-down',
        prepare: ({ world }) => {
          world.devices[0]!.codeName = 'vlkk1wifi';
        },
      },
    );
    expect([isShown('功能控制管理'), isShown('通讯录'), isShown('定位功能')]).toEqual([true, false, false]);
    // With the server down no switch is drawn at all, as either position would be a claim; three
    // rows say that their value was not obtained.
    expect([screen.queryAllByRole('switch'), screen.getAllByText('未获取到')]).toMatchObject([[], { length: 3 }]);
    simulator.world.isServerDown = false;
    await tap('重新加载');
    expect([isShown('未获取到'), isOn('日程表：熏听磨耳朵自动播放')]).toEqual([false, true]);
  });

  test('a password that was not read is not "none"', async () => {
    const simulator = await openScreen('AccountParents', {}, { scenario: 'server-down' });
    // Sending the user to set a password here would treat a failed read as an empty one. The page
    // stays and shows the network message instead.
    await tap('用眼疲劳提醒');
    expect([topPage(simulator), simulator.phone.toasts]).toEqual(['AccountParents', ['网络超时，请检查网络环境']]);
    simulator.world.isServerDown = false;
    // No reload is pressed in between: the tap itself reads the password again and goes on.
    await tap('用眼疲劳提醒');
    expect(topPage(simulator)).toBe('AccountAntiFatigue');
  });
});

describe('disabled periods', () => {
  // Runs past midnight although both values carry the same day. Tests find it on the page as
  // '22:00-07:00'.
  const weekend: DisablePeriod = {
    weekdays: [0, 6],
    start: '2026-01-01 22:00:00',
    end: '2026-01-01 07:00:00',
    enable: false,
  };

  test('two that are switched one right after the other both stay switched', async () => {
    const simulator = await openScreen(
      'DisableTime',
      {},
      { prepare: (prepared) => settingsOf(prepared).weeks.push(weekend) },
    );
    // With 30 ms per answer the second press comes before the first write is answered. Built on
    // the list as first read, the second write would switch the first period back on.
    simulator.world.latency = 30;
    await fireEvent.press(getSwitch('21:00-22:30'));
    await fireEvent.press(getSwitch('22:00-07:00'));
    await wait(200);
    expect(settingsOf(simulator).weeks.map(({ enable }) => enable)).toEqual([false, true]);
    expect(settingsOf(simulator).weeks[1]).toEqual({ ...weekend, enable: true });
    expect(simulator.phone.toasts).toEqual(['已关闭', '已打开']);
  });

  /** The host's page has stored it, and told the app. */
  const addOnHostPage = (simulator: Simulator) => {
    // Added in front, so the existing period moves from index 0 to 1 and a page that trusts its
    // old index would hit the wrong one.
    settingsOf(simulator).weeks.unshift(weekend);
    return settle(() => simulator.events.emit('NOTIFY_DEVICE_SETTING_WEEKS', {}));
  };

  test('one that was just added stays, whatever is changed before the page has read it', async () => {
    const simulator = await openScreen('DisableTime');
    // Holds back the answer to the new read, so the press below meets a page that still lists one
    // period.
    const reads = holdAnswers(simulator, familyPaths.GET_PARENTS_TIME);
    await addOnHostPage(simulator);
    await turn('21:00-22:30');
    await reads.end();
    // The store keeps the added period untouched, and the change went to the period that was
    // pressed, now the second.
    expect(settingsOf(simulator).weeks).toMatchObject([weekend, { enable: false }]);
    expect([isOn('22:00-07:00'), isOn('21:00-22:30')]).toEqual([false, false]);
  });

  test("the host's page gets all periods that there are by then", async () => {
    const simulator = await openScreen('DisableTime');
    const reads = holdAnswers(simulator, familyPaths.GET_PARENTS_TIME);
    await addOnHostPage(simulator);
    await tap('21:00-22:30');
    await reads.end();
    // The page knew the tapped period as index 0; the host must get 1, its place in the list that
    // includes the new one.
    expect(simulator.phone.getScreen().layers.at(-1)).toMatchObject({
      code: 'DeviceSettingWeeks',
      params: { index: 1, weeks: [weekend, { title: '周一至周五' }] },
    });
  });

  test('none can be added before the others were read: it would take their place', async () => {
    const simulator = await openScreen('DisableTime', {}, { scenario: 'server-down' });
    // The text for an empty list is missing as well: nothing has been read, which is not the same
    // as having no periods.
    expect([isShown('添加禁用时间'), isShown('还没有禁用时间段')]).toEqual([false, false]);
    simulator.world.isServerDown = false;
    await tap('重新加载');
    await tap('添加禁用时间');
    expect(simulator.phone.getScreen().layers.at(-1)).toMatchObject({ params: { weeks: [{ title: '周一至周五' }] } });
  });

  test('one that could not be switched says why and stays as it is', async () => {
    const simulator = await openScreen('DisableTime');
    // Periods are written by another path than the family settings, so the refusal is set up
    // there.
    failWrites(simulator, accountPaths.POST_DEVICE_SETTING);
    await turn('21:00-22:30');
    expect([simulator.phone.toasts, isOn('21:00-22:30')]).toEqual([[REFUSAL], true]);
  });

  test('a lock from now on asks for its length, and a cancelled one is none', async () => {
    const simulator = await openScreen('DisableTime');
    await turn('立即禁用');
    await tap('取消');
    expect([writes(simulator), isOn('立即禁用')]).toEqual([[], false]);
    await tap('立即禁用');
    await tap('确定');
    expect(isShown('禁用60分钟，60分钟后解除')).toBe(true);
    await turn('立即禁用');
    // The cancelled picker has left no trace: the first write is the confirmed hour. Lifting the
    // lock sends no duration.
    expect(writes(simulator)).toEqual([{ onceLock: { duration: 60, enable: true } }, { onceLock: { enable: false } }]);
  });

  test("a new period comes from the host's page and refuses to meet another one", async () => {
    const simulator = await openScreen('DisableTime');
    await tap('添加禁用时间');
    // An index of -1 stands for a new period; the existing ones go along.
    expect(simulator.phone.getScreen().layers.at(-1)).toMatchObject({
      code: 'DeviceSettingWeeks',
      params: { index: -1, weeks: [{ title: '周一至周五' }] },
    });
    await tap('保存');
    expect(isShown('07:00-08:00')).toBe(true);
    await tap('07:00-08:00');
    // Each press takes off half an hour: three lead from 07:00 to 05:30, two from 08:00 to 07:00.
    for (let step = 0; step < 3; step++) await tap('开始 −');
    for (let step = 0; step < 2; step++) await tap('结束 −');
    await tap('保存');
    expect(isShown('05:30-07:00')).toBe(true);
  });
});

describe('the eye-fatigue reminder', () => {
  test('lengths that are stored are used again, and dimmed ones do not react', async () => {
    const useTime = { enable: false, duration: 40, lockDuration: 20 };
    const simulator = await openScreen(
      'AccountAntiFatigue',
      {},
      { prepare: (prepared) => (settingsOf(prepared).useTime = useTime) },
    );
    // The reminder is off, so its row is dimmed and must not open the picker.
    await tap('每次使用时间：40分钟');
    expect(isShown('确定')).toBe(false);
    await turn('用眼疲劳提醒');
    // The stored 40 and 20 minutes go along unchanged, without a question.
    expect(writes(simulator)).toEqual([{ useTime: { ...useTime, enable: true } }]);
  });

  test('the first time it asks for the lengths', async () => {
    const simulator = await openScreen(
      'AccountAntiFatigue',
      {},
      { prepare: (prepared) => Object.assign(settingsOf(prepared), { useTime: null }) },
    );
    await turn('用眼疲劳提醒');
    await tap('确定');
    // Nothing was stored, so the picker's own starting values, 30 and 10 minutes, are written when
    // confirmed untouched.
    expect(writes(simulator)).toEqual([{ useTime: { duration: 30, lockDuration: 10, enable: true } }]);
    expect(isOn('用眼疲劳提醒')).toBe(true);
  });
});

describe('function switches', () => {
  test('sharing is written as everything that is off', async () => {
    const simulator = await openScreen('AccountFunctionManagement');
    await turn('收藏');
    await wait(SECOND_TAP_MS);
    await turn('收藏');
    await turn('网盘');
    // 'cloud' is off from the start. Turning favourites off gives both, turning them on again
    // leaves 'cloud', and turning that on leaves an empty list. Each write carries the complete
    // list, not just the change.
    expect(writes(simulator)).toEqual([
      { shareRscTypes: ['favorite', 'cloud'] },
      { shareRscTypes: ['cloud'] },
      { shareRscTypes: [] },
    ]);
    failWrites(simulator, familyPaths.POST_UPDATE_FAMILY);
    await turn('收藏');
    expect(isOn('收藏')).toBe(true);
  });

  test('shares that were never read cannot be overwritten', async () => {
    const simulator = await openScreen('AccountFunctionManagement', {}, { scenario: 'server-down' });
    // A write carries the whole list, so a switch pressed before the read could wipe shares that
    // are off; until then there is none to press.
    expect(isShown('收藏')).toBe(false);
    simulator.world.isServerDown = false;
    await tap('重新加载');
    expect(isOn('收藏')).toBe(true);
  });
});

describe('sleep mode', () => {
  test('the two modes exclude each other, and the times follow', async () => {
    const simulator = await openScreen('AccountParentsSleepMode');
    await tap('自动关机时间');
    expect(isShown('设置自动关机时间')).toBe(true);
    await tap('取消');
    await turn('睡眠待机');
    // Turning standby on turns shutdown off, and the row for the time changes its name to match.
    expect([isOn('睡眠关机'), isOn('睡眠待机'), isShown('自动开启时间')]).toEqual([false, true, true]);
    await tap('自动开启时间');
    expect(isShown('设置自动开启时间')).toBe(true);
    await tap('确定');
    await turn('睡眠待机');
    // Switching to standby writes both flags in one request. Confirming the untouched time sends
    // 22 * 3600 = 79200 seconds, and turning standby off sends its own flag alone.
    expect(writes(simulator)).toEqual([
      { standByProtect: true, sleepProtect: false },
      { shutTime: 22 * 3600 },
      { standByProtect: false },
    ]);
    expect(isShown('(孩子睡觉时间)')).toBe(false);
  });

  // The two versions differ in the last part only and lie on either side of the limit.
  test.each([
    ['3.4.10.0', true],
    ['3.4.10.1', false],
  ])('software %s knows only one mode: %s', async (swVer, isOld) => {
    await openScreen(
      'AccountParentsSleepMode',
      {},
      { prepare: ({ world }) => Object.assign(world.devices[0]!, { swVer }) },
    );
    expect([isShown(/^睡眠模式期间/), isShown('睡眠待机')]).toEqual([isOld, !isOld]);
  });

  test('it is off until it was set', async () => {
    await openScreen(
      'AccountParentsSleepMode',
      {},
      {
        // The answer succeeds but has no fields; missing flags must read as off, and no times are
        // offered.
        prepare: ({ server }) => server.on('GET', guardPaths.GET_PARENT_GUARD_CONFIG, () => ({ code: 200, data: {} })),
      },
    );
    expect([isOn('睡眠关机'), isOn('睡眠待机'), isShown('自动关机时间')]).toEqual([false, false, false]);
  });

  test('it needs the device, then a password', async () => {
    const simulator = await openScreen(
      'AccountParentsSleepMode',
      {},
      {
        scenario: 'device-offline',
        prepare: (prepared) => {
          settingsOf(prepared).unlockPwd = '';
          Object.assign(prepared.world.devices[0]!, { codeName: 'vlky1' });
        },
      },
    );
    // Both the device and the password are lacking here. The device is checked first, for the
    // switch and for the time row, so neither press leads to the password page yet.
    await turn('睡眠关机');
    await tap('自动关机时间');
    expect(simulator.phone.toasts).toEqual(['当前设备不在线哦！', '当前设备不在线哦！']);
    simulator.world.devices[0]!.isOnline = true;
    await turn('睡眠关机');
    // With the device back online, the empty password is the next obstacle, and still nothing is
    // written.
    expect([topPage(simulator), writes(simulator)]).toEqual(['MemoryPassword', []]);
  });
});
