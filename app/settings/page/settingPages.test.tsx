/*
 * Drives whole setting pages in a simulated phone and checks what the user sees together with what
 * reaches the server. Most tests open `BaseSetting`, take the top page from the route map, and
 * either use its declared rows or put their own in with `rows.show` or `reloadSettingViewData`.
 * The simulator's `world` is shared by phone, server and device, so a test changes latency,
 * connection or stored values there and then acts. `settle` and `wait` let the resulting requests
 * and draws finish before anything is expected.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { DApplication } from '@/framework';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { settingPaths } from '../api/settingPaths';
import { PageData } from '../data/PageData';
import { CheckableOptionItem } from '../items/CheckableOptionItem';
import { SwitchOptionItem } from '../items/SwitchOptionItem';
import { CheckableGroupOption } from '../options/CheckableGroupOption';
import { CheckableOption } from '../options/CheckableOption';
import { DefOption } from '../options/DefOption';
import { GroupOption } from '../options/GroupOption';
import { JumpOption } from '../options/JumpOption';
import { takesPlace } from '../options/optionTree';
import { SwitchOption } from '../options/SwitchOption';
import { whenSetting } from '../options/whenSetting';
import { BaseSettingDemoController } from '../screens/demo/baseSetting/BaseSettingDemoController';
import { OptionBuilder } from '../tasks/OptionBuilder';
import type { BaseSettingController } from './BaseSettingController';
import { SettingBottomButton } from './SettingBottomButton';

const HAPTIC = OptionID.SysSettingSoundVolumeHaptic;
/** A quicker second tap on the same button does nothing. */
const SECOND_TAP_MS = 410;
const WAITING = '等待设备响应';

const pages = () => [...DApplication.getRouteMap().values()] as unknown as BaseSettingController[];
/**
 * Looked up anew at each call, so after a push or a dismissal it means another page.
 */
const page = () => pages().at(-1)!;
/**
 * Also false when no switch of that name is drawn, so where that matters the tests look for the
 * switch itself as well.
 */
const isOn = (name: string) => screen.queryByRole('switch', { name, checked: true }) !== null;
const turn = (name: string) => fireEvent.press(screen.getByRole('switch', { name }));

/**
 * One entry for each PATCH, in the order of the requests; an entry is itself a list, because one
 * write can carry several settings.
 */
const writesOf = ({ server }: Awaited<ReturnType<typeof openScreen>>) =>
  server.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => (body as { data: unknown }).data);

test('a declared page shows its values, writes one that was changed and waits for the device', async () => {
  const phone = await openScreen('BaseSetting');
  expect([isOn('触摸提示音'), isOn('评测音效')]).toEqual([false, true]);
  expect(screen.getByText('30秒')).toBeOnTheScreen();
  expect(screen.getByRole('radio', { name: '响铃' })).toBeChecked();

  await settle(() => turn('触摸提示音'));
  expect(writesOf(phone)).toEqual([[{ id: HAPTIC, value: true }]]);
  expect([isOn('触摸提示音'), screen.getAllByText(WAITING).length]).toEqual([true, 1]);
  // The new value shows before the device has it, and `waitApply` is what tells the two states
  // apart.
  expect(page().findOptionById(HAPTIC)).toMatchObject({ value: true, waitApply: true });

  await tap('振动');
  expect(writesOf(phone)[1]).toEqual([{ id: OptionID.SysSettingSoundCallMode, value: 1 }]);
  expect(screen.getByRole('radio', { name: '振动' })).toBeChecked();
  expect(screen.getByRole('radio', { name: '响铃' })).not.toBeChecked();

  // The device takes over what was written; the page learns of it when `viewDidAppear` makes it
  // read again, and the waiting label goes while the value stays.
  phone.world.settingValues.apply(phone.world.currentDeviceId);
  await settle(() => page().viewDidAppear());
  expect(screen.queryByText(WAITING)).toBeNull();
  expect(isOn('触摸提示音')).toBe(true);
});

// Both kinds of row are tried, a switch and a list of choices, and each failed write brings its
// own toast, hence the same text twice. No waiting indicator may be left on the phone either.
test('a write that fails says why and puts the old value back', async () => {
  const { server, phone } = await openScreen('BaseSetting');
  server.world.isServerDown = true;
  await settle(() => turn('评测音效'));
  await tap('振动');
  expect(isOn('评测音效')).toBe(true);
  expect(screen.getByRole('radio', { name: '响铃' })).toBeChecked();
  expect(phone.toasts).toEqual(['网络超时，请检查网络环境', '网络超时，请检查网络环境']);
  expect(phone.getScreen().wait).toBeNull();
});

test('of two quick changes the last one holds, on the page and on the server', async () => {
  const phone = await openScreen('BaseSetting');
  const { server, world } = phone;
  await settle(async () => {
    // The first write takes longer than the second one.
    world.latency = 60;
    // The first write starts with a latency of 60 ms and the second follows 10 ms later with none,
    // so without ordering the older `true` could arrive last and win. Page, option and server must
    // all end at `false`.
    await turn('触摸提示音');
    expect(isOn('触摸提示音')).toBe(true);
    await new Promise((resolve) => setTimeout(resolve, 10));
    world.latency = 0;
    await turn('触摸提示音');
  }, 120);
  expect(writesOf(phone)).toEqual([[{ id: HAPTIC, value: true }], [{ id: HAPTIC, value: false }]]);
  expect(server.world.settingValues.get(world.currentDeviceId, HAPTIC)?.value).toBe(false);
  expect([isOn('触摸提示音'), page().findOptionById(HAPTIC)?.value]).toEqual([false, false]);
});

test('a value read before a write but answered after it does not come back', async () => {
  const { world } = await openScreen('BaseSetting');
  await settle(async () => {
    world.latency = 60;
    // The read is started but not awaited, so that the write can overtake it: it is asked at 0 ms
    // with a latency of 60, the switch is turned at 5 ms with none. The late answer still holds
    // the old value and must be dropped.
    const reading = page().netUtils.getSettingValueFromNet([HAPTIC]);
    await new Promise((resolve) => setTimeout(resolve, 5));
    world.latency = 0;
    await turn('触摸提示音');
    await reading;
  }, 100);
  expect(isOn('触摸提示音')).toBe(true);
});

test('a change shows on every open page that has the setting', async () => {
  await openScreen('BaseSetting');
  await settle(() => page().pushViewController('BaseSetting'), 50);
  const [below, above] = pages();
  // The write goes through the upper page's `netUtils`, yet the option looked at belongs to the
  // page below, which has to follow without being shown or read again.
  await settle(() => above!.netUtils.setSettingIntoNet([{ id: HAPTIC, value: true }]));
  expect(below!.findOptionById(HAPTIC)).toMatchObject({ value: true, waitApply: true });
});

test('of 300 options only the changed one is drawn again', async () => {
  await openScreen('BaseSetting', { sample: 'many' });
  await wait(6000);
  // Spying starts after the long wait, so the draws that build the 300 rows are not counted.
  const draws = jest.spyOn(SwitchOptionItem.prototype, 'renderOption');
  await settle(() => turn('选项 299'));
  // A set of names, because the changed row may be drawn more than once, for instance for its new
  // value and again for its waiting state. It is filled before `mockRestore`, which also clears
  // the recorded calls.
  const drawn = new Set(draws.mock.calls.map(([{ name }]) => name));
  draws.mockRestore();
  expect([isOn('选项 299'), [...drawn]]).toEqual([true, ['选项 299']]);
});

// Turning a switch must cause no draw in the list beside it. Choosing 振动 then draws two rows, the
// one that loses its mark and the one that gets it, and leaves other choices alone.
test('a list of choices is not drawn again for a change beside it', async () => {
  await openScreen('BaseSetting');
  const draws = jest.spyOn(CheckableOptionItem.prototype, 'renderOption');
  await settle(() => turn('触摸提示音'));
  expect(draws).not.toHaveBeenCalled();
  await tap('振动');
  expect(new Set(draws.mock.calls.map(([{ name }]) => name))).toEqual(new Set(['响铃', '振动']));
  draws.mockRestore();
});

test('the first screen of a long page stands before the rest, and loses nothing when it is used', async () => {
  await openScreen('BaseSetting');
  const children = Array.from({ length: 60 }, (_, value) => CheckableOption.create({ name: `第${value}项`, value }));
  const group = CheckableGroupOption.create({ isMultiMode: true, children });
  // `act` instead of `settle`, so that the tap comes before the page has had time to finish the
  // remaining rows. The choice made then must survive their arrival: 60 children, 第1项 with value 1
  // checked, and 第59项 drawn in the end.
  await act(async () => page().reloadSettingViewData('option', group));
  await settle(() => fireEvent.press(screen.getByRole('checkbox', { name: '第1项' })), 100);
  expect((page().rootOption as CheckableGroupOption).children).toHaveLength(60);
  expect((page().rootOption as CheckableGroupOption).getCheckedChild()?.value).toBe(1);
  expect(screen.getByText('第59项')).toBeOnTheScreen();
});

test('a row that the page shows or hides comes and goes at its place', async () => {
  await openScreen('BaseSetting');
  const rows = ['一', '二', '三'].map((name) => DefOption.create({ name, visible: name !== '二' }));
  await settle(() => page().reloadSettingViewData('option', GroupOption.create({ children: rows })));
  const names = () => screen.getAllByText(/^[一二三]$/).map(({ props }) => props.children as string);
  expect(names()).toEqual(['一', '三']);
  const hidden = page().findOptionById(rows[1]!.id)!;
  hidden.visible = true;
  // Setting `visible` alone tells the page nothing; `onOptionTreeChanged` makes it look at the
  // option again. The row must return between its neighbours, not at the end.
  await settle(() => page().onOptionTreeChanged(hidden));
  expect(names()).toEqual(['一', '二', '三']);
  hidden.visible = false;
  await settle(() => page().onOptionTreeChanged(hidden));
  expect(names()).toEqual(['一', '三']);
  // A hidden option leaves the screen but not the tree, and it is still the same object, so it can
  // be found and shown later.
  expect(page().findOption(({ id }) => id === hidden.id)).toBe(hidden);
});

test('a row is there while the setting that it depends on is on, and a group with nothing in it leaves no gap', async () => {
  const { world } = await openScreen('BaseSetting');
  // The switch starts out on, so the first turn hides the row that depends on it and the second
  // brings it back.
  await settle(() => turn('日程提醒'));
  expect(screen.queryByText('提醒时长')).toBeNull();
  await settle(() => turn('日程提醒'));
  expect(screen.getByText('提醒时长')).toBeOnTheScreen();

  // The page has read nothing of this setting yet.
  const visibleWhen = whenSetting(OptionID.SysCoreBatterySleepMode, (mode) => mode === 0);
  const { rows } = page();
  await settle(() => rows.show(rows.group({}, rows.jump({ name: '关机后', visibleWhen })), rows.guide('BATTERY')));
  // Asks of each top-level child whether it takes up room. The group whose single row is hidden
  // answers false, so no gap is drawn for it; once mode 0 has been read the answers go from false,
  // true to true, true.
  const places = () => (page().rootOption as GroupOption).children!.map(takesPlace);
  expect([screen.queryByText('关机后'), places()]).toEqual([null, [false, true]]);
  world.settingValues.write(world.currentDeviceId, OptionID.SysCoreBatterySleepMode, 0);
  await settle(() => page().viewDidAppear());
  expect([screen.queryByText('关机后'), places()]).toEqual([expect.anything(), [true, true]]);
});

test('what the user has not saved yet stays when the page reads again; saving writes it and closes the page', async () => {
  const phone = await openScreen('BaseSetting');
  const { rows } = page();
  let isChanged = false;
  // Takes the place of the usual write: answering true accepts the change on the page, and nothing
  // is sent until the user saves.
  const keep = () => {
    isChanged = true;
    return true;
  };
  await settle(() => rows.show(rows.switch({ id: HAPTIC, name: '防误触', write: keep })));
  // Reads the switch when it is called, so it saves what is on screen at that moment. `isChanged`
  // is likewise handed over as a function, since it is still false here.
  const save = () => page().netUtils.setSettingIntoNet([{ id: HAPTIC, value: isOn('防误触') }]);
  await settle(() => page().showSaveButton(() => isChanged, save));
  await settle(() => turn('防误触'));
  // This reads the old value from the server again, and it must not overwrite the change that is
  // still unsaved.
  await settle(() => page().viewDidAppear());
  expect([isOn('防误触'), writesOf(phone)]).toEqual([true, []]);

  // A save that fails must leave the page open with its changes, so going back still asks and 继续
  // stays. Only the save that reaches the server closes the page, which leaves no layer.
  phone.world.isServerDown = true;
  await tap('保存');
  await tap('返回');
  await tap('继续');
  phone.world.isServerDown = false;
  await tap('保存');
  expect(writesOf(phone).at(-1)).toEqual([{ id: HAPTIC, value: true }]);
  expect(phone.phone.getScreen().layers).toHaveLength(0);
});

test('what waits for the device stops waiting by itself, however long that takes', async () => {
  const { world } = await openScreen('BaseSetting');
  const isWaiting = () => screen.queryByText('等待设备响应') !== null;
  await settle(() => turn('触摸提示音'));
  // Being unable to ask the server for a while must neither end the waiting nor bring up the
  // notice about content that did not load.
  world.isServerDown = true;
  await wait(2100);
  world.isServerDown = false;
  await wait(4100);
  expect([isWaiting(), screen.queryByText('有些内容没有加载出来')]).toEqual([true, null]);
  // From here on nothing touches the page: no tap and no `viewDidAppear`. It has to find out by
  // itself, within the next 8.1 seconds, that the device has applied the value.
  world.settingValues.apply(world.currentDeviceId);
  await wait(8100);
  expect(isWaiting()).toBe(false);
});

test('a page that opens grows downwards: no row is pushed away from under a finger', async () => {
  await openScreen('BaseSetting');
  const { rows } = page();
  // Shows three rows of which the middle one depends on a promise, and answers with the names seen
  // before and after that promise ends. `after` is how long the page is left waiting first.
  const open = async (end: 'resolve' | 'reject', after = 0) => {
    const { promise, ...ends } = Promise.withResolvers<object>();
    const facts = new PageData(page(), () => promise);
    const makeRows = () => [rows.jump({ name: '后来的' })];
    await settle(
      () => void rows.show(rows.jump({ name: '上面的' }), rows.from(facts, makeRows), rows.guide('BATTERY')),
    );
    const isShown = (name: string) => screen.queryByText(name) !== null;
    const shown = () => ['上面的', '后来的', '查看攻略'].filter(isShown);
    await wait(after);
    const before = shown();
    await settle(() => ends[end]({}));
    return [before, shown()];
  };
  // The guide below is held back until the facts have come or failed, because showing it earlier
  // would let the late row push it down. After a failure it appears without the middle row.
  expect(await open('resolve')).toEqual([['上面的'], ['上面的', '后来的', '查看攻略']]);
  expect(await open('reject')).toEqual([['上面的'], ['上面的', '查看攻略']]);
  // Nobody waits for ever for what is there.
  expect(await open('resolve', 2000)).toEqual([
    ['上面的', '查看攻略'],
    ['上面的', '后来的', '查看攻略'],
  ]);
});

test('a page that fails while it is built can be loaded again', async () => {
  const initPage = jest.spyOn(BaseSettingDemoController.prototype, 'initPage');
  // Fails once; the next call goes through to the real `initPage`, which is what the reload button
  // needs to succeed.
  initPage.mockImplementationOnce(() => Promise.reject(new Error('no luck')));
  await openScreen('BaseSetting');
  await tap('重新加载');
  expect(screen.getByText('触摸提示音')).toBeOnTheScreen();
});

test('opened offline, the page follows its next jump and loads when the network is back', async () => {
  const nextJump = JSON.stringify({ code: 'ApiTestDemo' });
  const prepare = ({ world }: { world: { isPhoneOnline: boolean } }) => {
    world.isPhoneOnline = false;
  };
  const { phone, world } = await openScreen('BaseSetting', { nextJump }, { prepare });
  // The next jump is followed although the page below could not load, so the jumped-to page is on
  // top and has to be dismissed before the reload button can be used.
  expect(page().pageName).toBe('ApiTestDemoController');
  await settle(() => page().dissmissViewController(), 50);
  await tap('重新加载');
  // One toast in all: opening offline says nothing, and the reload pressed while still offline
  // does.
  expect(phone.toasts).toEqual(['网络异常，请检查网络后重试']);
  world.isPhoneOnline = true;
  await tap('重新加载');
  expect(screen.getByText('触摸提示音')).toBeOnTheScreen();
});

test.each([
  ['without a network', 'isPhoneOnline', false],
  ['while the server was down', 'isServerDown', true],
] as const)('a page that was opened %s loads by itself when the phone is online again', async (_when, field, value) => {
  const { world, events } = await openScreen(
    'BaseSetting',
    {},
    { prepare: (simulator) => void (simulator.world[field] = value) },
  );
  expect([isOn('评测音效'), screen.queryByText('重新加载')]).toEqual([false, expect.anything()]);
  // Undoes what `prepare` did, whichever way round the flag works: `isPhoneOnline` goes from false
  // to true, `isServerDown` from true to false. The page does not notice this by itself; the
  // network event is what makes it load.
  world[field] = !value;
  await settle(() => events.emit('netInfoChange', { type: 'wifi' }));
  expect([isOn('评测音效'), screen.queryByText('重新加载')]).toEqual([true, null]);
});

test('a write that nobody could tell of shows as soon as the server can be asked', async () => {
  const simulator = await openScreen('BaseSetting');
  // Neither does the look whether it has arrived.
  loseAnswers(simulator, 1);
  await settle(() => turn('触摸提示音'));
  // The user is told of the timeout, yet the switch stays on, since the write itself had arrived.
  // Compare the write to a server that is down, where the old value comes back.
  expect([simulator.phone.toasts, isOn('触摸提示音')]).toEqual([['网络超时，请检查网络环境'], true]);
});

test('values that could not be read are not shown as empty ones, and lists can be loaded again', async () => {
  const { world, phone } = await openScreen('BaseSetting', {}, { scenario: 'server-down' });
  expect(screen.getByText('触摸提示音')).toBeOnTheScreen();
  // The rows stand with their names but without a control, because an off switch or an invitation
  // to choose would pass for a value that was read. The notice in the page stands in for a toast.
  expect([screen.queryByRole('switch'), screen.queryByText('去选择')]).toEqual([null, null]);
  expect([phone.toasts, screen.queryByText('有些内容没有加载出来')]).toEqual([[], expect.anything()]);

  const { rows } = page();
  // The choices themselves come from the server here, so with the server down there is no list
  // until the reload fetches it.
  await settle(() => rows.show(rows.choices({ id: OptionID.SysPlayerMainVolumeEffect, choices: 'SOUND_EFFECT' })));
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByRole('radio', { name: '标准' })).toBeChecked();
});

test('what failed is asked for again when the page is back, and a value written elsewhere is known in any case', async () => {
  const { world, server } = await openScreen('BaseSetting', {}, { scenario: 'server-down' });
  world.isServerDown = false;
  await settle(() => page().netUtils.setSettingIntoNet([{ id: HAPTIC, value: true }]));
  // Exactly one switch is drawn, the one whose value became known through the write. The others
  // remain unread until the page appears again and asks for what it lacks.
  expect([isOn('触摸提示音'), screen.queryAllByRole('switch')]).toEqual([true, [expect.anything()]]);

  server.requests.length = 0;
  await settle(() => page().viewDidAppear());
  expect([screen.getByText('响铃'), screen.queryByText('有些内容没有加载出来')]).toEqual([expect.anything(), null]);
});

test('a choice that is not saved yet stays when the page is shown again', async () => {
  await openScreen('BaseSetting');
  const { rows } = page();
  // Accepts the choice without sending it, so the server still holds the old mode when the page
  // reads again, and the reading must not win.
  const write = () => true;
  await settle(() => rows.show(rows.choices({ id: OptionID.SysSettingSoundCallMode, choices: 'RING_MODE', write })));
  await tap('振动');
  await settle(() => page().viewDidAppear());
  expect(screen.getByRole('radio', { name: '振动' })).toBeChecked();
});

test('leaving with unsaved changes asks; beside the question is no answer', async () => {
  const { phone } = await openScreen('BaseSetting');
  let data = { size: 1 };
  // An `initData` of 0 counts as not given, so the guard starts from a copy of what `dataGetter`
  // answers now, `{ size: 1 }`. It must therefore be registered before `data` changes; the later
  // `{ size: 2 }` then differs and leaving asks.
  const guard = page().registerCheckAndPromptChangesOnExit({ initData: 0, dataGetter: () => data });
  data = { size: 2 };
  const question = '当前操作未保存，是否放弃？';
  await tap('返回');
  await tap('继续');
  expect([screen.queryByText(question), phone.getScreen().layers]).toEqual([null, [expect.anything()]]);
  // With `{ size: 2 }` as the new starting point nothing differs any more, so the page may close
  // without a question.
  guard.updateInitData(data);
  expect(guard.checkCanDismiss()).toBe(true);
  // The data is unchanged at this point, so it is the `checker` alone that makes the page ask.
  page().registerCheckAndPromptChangesOnExit({ checker: () => true, dataGetter: () => data });
  // 返回 was tapped shortly before, and without this pause the second tap could be swallowed.
  await wait(SECOND_TAP_MS);
  await tap('返回');
  await tap('放弃');
  expect(phone.getScreen().layers).toHaveLength(0);
});

test('bottom buttons reach the page', async () => {
  await openScreen('BaseSetting');
  const pressed: string[] = [];
  const button = new SettingBottomButton<string>({
    text: '拒绝',
    textRight: '同意',
    extData: '申请',
    // Both handlers get the same `extData`, which is why 申请 ends up behind the text of either
    // button.
    onPress: (data) => pressed.push(`拒绝${data}`),
    onPressRight: (data) => pressed.push(`同意${data}`),
  });
  await settle(() => page().reloadSettingViewData('bottomButton', button));
  await tap('同意');
  await tap('拒绝');
  expect(pressed).toEqual(['同意申请', '拒绝申请']);
  // Without `text` there is no left button, and `disable` reaches the right one too.
  await settle(() =>
    page().reloadSettingViewData('bottomButton', new SettingBottomButton({ textRight: '保存', disable: true })),
  );
  expect([screen.queryByText('拒绝'), screen.getByRole('button', { name: '保存' })]).toEqual([null, expect.anything()]);
  expect(screen.getByRole('button', { name: '保存' })).toBeDisabled();
});

test('jump rows open their page; a row without one does nothing', async () => {
  const { phone, server } = await openScreen('SettingDemo');
  await tap('编辑');
  await tap('原生播放器');
  // The native player lies as a second layer over the app and is closed through the phone, whereas
  // Sumvio opens a page in the route map and is dismissed there.
  expect(phone.getScreen().layers).toHaveLength(2);
  await settle(() => phone.close());
  await tap('Sumvio');
  expect(page().getParams()).toMatchObject({ entranceId: '418' });
  await settle(() => page().dissmissViewController(), 50);

  const guide = page().netUtils.createGuideGuideJump('BATTERY');
  const rows = [JumpOption.create({ name: '哪儿也不去' }), guide];
  await settle(() => page().reloadSettingViewData('option', GroupOption.create({ children: rows })));
  await tap('哪儿也不去');
  // The guide's address has to be fetched on the tap, so with the server down nothing opens and
  // one layer remains. The row must still work afterwards, and more than once.
  server.world.isServerDown = true;
  await tap('查看攻略');
  expect(phone.getScreen().layers).toHaveLength(1);
  server.world.isServerDown = false;
  for (let time = 0; time < 2; time++) {
    await wait(SECOND_TAP_MS);
    await tap('查看攻略');
    expect(phone.getScreen().layers).toHaveLength(2);
    await settle(() => phone.close());
  }
  expect(server.requests.filter(({ path }) => path.endsWith(settingPaths.GET_SETTING_GUIDE))).toHaveLength(2);
});

test('a page refuses events, and a consumer that fails changes nothing', async () => {
  await openScreen('BaseSetting');
  // The handler catches the rejection and answers false, so the switch is put back to off instead
  // of the error reaching the page.
  const consumer = jest.fn(() => Promise.reject(new Error('no luck')));
  const option = OptionBuilder.builder(SwitchOption)
    .setField('name', '开关')
    .registerMutualConsumer(page(), consumer)
    .build();
  await settle(() => page().reloadSettingViewData('option', option));
  await settle(() => turn('开关'));
  expect([consumer.mock.calls.length, isOn('开关')]).toEqual([1, false]);
  // Answering true stops the event before it gets to the consumer, so the count stays at 1 from
  // the first turn.
  page().onInterceptOptionEvent = async () => true;
  await settle(() => turn('开关'));
  expect([consumer.mock.calls.length, isOn('开关')]).toEqual([1, false]);
});
