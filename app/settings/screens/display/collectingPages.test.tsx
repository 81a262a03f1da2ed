/*
 * Runs the settings pages against a simulated phone, server and device to check how collected
 * changes are saved. Each test opens a page, taps by visible text or label, then looks at the
 * PATCH bodies the server got, at the toasts, or at the layers still open. One layer means the
 * page stayed, none that it closed after the save. The server's state can be changed between steps
 * through `world`, so a test can let another parent write while the page is open.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { settingPaths } from '../../api/settingPaths';

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * Gives one entry for each PATCH, holding what its body has under `data`. An empty list therefore
 * proves that nothing was sent.
 */
const writes = ({ server }: Simulator) =>
  server.requests.filter(({ method }) => method === 'PATCH').map(({ body }) => (body as { data: unknown }).data);

test('changes wait for 保存, also when the page is left for a choice and shown again', async () => {
  const simulator = await openScreen('SettingDisplayBrightness');
  await tap('防误触');
  await tap('亮屏时间');
  await tap('1.5分钟');
  await tap('亮度增大');
  expect([screen.getByText('1.5分钟'), writes(simulator)]).toEqual([expect.anything(), []]);
  expect(screen.getByRole('switch', { name: '防误触' })).toBeChecked();

  // A refused save must keep the page and its draft. 返回 then asks about the unsaved changes, and
  // 继续 stays on the page, so the next save sends the same values.
  simulator.world.areWritesRefused = true;
  await tap('保存');
  expect(simulator.phone.getScreen().layers).toHaveLength(1);
  await tap('返回');
  await tap('继续');
  simulator.world.areWritesRefused = false;
  await tap('保存');
  expect(simulator.phone.getScreen().layers).toHaveLength(0);
  // Only the last PATCH is compared, as an earlier save was refused. The whole draft goes out in
  // the order of its fields: 触摸亮屏 is in it though nobody tapped it, and 1.5分钟 arrives as 90
  // seconds.
  expect(writes(simulator).at(-1)).toEqual([
    { id: OptionID.SysSettingScreenSettingDuration, value: 90 },
    { id: OptionID.SysSettingScreenSettingLightness, value: 61 },
    { id: OptionID.SysSettingScreenTouchGuard, value: true },
    { id: OptionID.SysSettingScreenTouchLight, value: true },
  ]);
});

test('a device with a light sensor can follow the light', async () => {
  // The code name has to be set before the page opens, because the page asks for the device only
  // once, while it builds its draft.
  const prepare = ({ world }: Simulator) => void (world.devices[0]!.codeName = 'vlkk2');
  const simulator = await openScreen('SettingDisplayBrightness', {}, { prepare });
  await tap('自动调节亮度');
  await tap('保存');
  expect(writes(simulator)).toEqual([
    expect.arrayContaining([{ id: OptionID.SysSettingScreenSettingAuto, value: true }]),
  ]);
});

test('a page stays open when its changes never arrived, whatever the device has taken over meanwhile', async () => {
  const simulator = await openScreen('SettingDisplayBrightness');
  const { world, server, phone } = simulator;
  // Leaves a change of another setting pending, which the device takes over during the failing
  // save below.
  world.settingValues.write(world.currentDeviceId, OptionID.SysSettingScreenTouchLight, true);
  await tap('防误触');
  // Bound, since the method is replaced on the same object and still has to run with the server as
  // its `this`.
  const request = server.request.bind(server);
  server.request = async (method, ...others) => {
    if (method !== 'PATCH') return request(method, ...others);
    // The device takes over the pending 触摸亮屏 while the PATCH with 防误触 fails with 408. That
    // progress must not be mistaken for the arrival of this page's own change.
    world.settingValues.apply(world.currentDeviceId);
    return { error: 408 };
  };
  await tap('保存');
  expect([phone.getScreen().layers.length, phone.toasts]).toEqual([1, ['网络超时，请检查网络环境']]);
  expect(screen.getByRole('switch', { name: '防误触' })).toBeChecked();
});

test('what could not be read is not saved over; it can be loaded again', async () => {
  const simulator = await openScreen('SettingControlCenter', {}, { scenario: 'server-down' });
  // Without loaded values there is no save button, so a failed read cannot overwrite what the
  // server holds.
  expect(screen.queryByText('保存')).toBeNull();
  simulator.world.isServerDown = false;
  await tap('重新加载');
  expect([screen.getByText('无线网络'), writes(simulator)]).toEqual([expect.anything(), []]);
});

test.each(['SettingControlCenter', 'SettingSubScreen', 'SettingVision'])(
  'pictures come with the rest: %s',
  async (page) => {
    const { world, server } = await openScreen(page, {}, { scenario: 'server-down' });
    world.isServerDown = false;
    // Empties the log in place, so that only requests made by the reload are counted.
    server.requests.length = 0;
    await tap('重新加载');
    expect(server.requests.filter(({ path }) => path.endsWith(settingPaths.GET_SETTING_IMAGES))).toHaveLength(1);
  },
);

test('the control centre shows at least four items, in the order in which they were added', async () => {
  const simulator = await openScreen('SettingControlCenter');
  const press = async (name: string) => {
    await wait(410);
    await tap(name);
  };
  await press('无线网络');
  await press('音量');
  await press('保存');
  // Fewer than four items are left after the two presses, so the save is refused with a toast and
  // no PATCH goes out.
  expect([simulator.phone.toasts, writes(simulator)]).toEqual([['最少设置4个显示项'], []]);
  await press('无线网络');
  await press('保存');
  expect(simulator.phone.toasts.at(-1)).toBe('保存成功');
  // Putting 无线网络 back makes four again. It returns at the end, as 1, and not to its former place.
  expect(writes(simulator)).toEqual([[{ id: OptionID.SysCoreUiSettingMenu, value: [4, 2, 5, 1] }]]);
});

test('moves are made on what the other parent has arranged by then; what the server no longer lists goes', async () => {
  const arrange = ({ world }: Simulator, ...shown: string[]) =>
    world.settingValues.write(world.currentDeviceId, OptionID.AppLauncherViewSubPortal, shown);
  const simulator = await openScreen(
    'SettingSubScreenQuickPortal',
    {},
    { prepare: (phone) => arrange(phone, 'gone', 'entry-1', 'entry-3') },
  );
  // Nothing was changed by hand, so this save sends nothing and the page stays. That the server no
  // longer lists `gone` does not count as a change.
  await tap('保存');
  expect(simulator.phone.getScreen().layers).toHaveLength(1);
  await tap('搜索');
  await tap('返回');
  await tap('继续');
  arrange(simulator, 'entry-3', 'gone', 'entry-1', 'entry-2');
  await tap('保存');
  // Tapping 搜索 hid entry-1. Applied to the newer order entry-3, gone, entry-1, entry-2, that
  // leaves entry-3 and entry-2, because `gone` is dropped as well.
  expect(writes(simulator)).toEqual([[{ id: OptionID.AppLauncherViewSubPortal, value: ['entry-3', 'entry-2'] }]]);
});

test('what the other parent has chosen of a list meanwhile stays in it', async () => {
  const simulator = await openScreen('SettingSkipHead');
  const { settingValues, currentDeviceId } = simulator.world;
  // Written after the page has read its values. Tapping 片头 takes out 0 alone, so the 2 survives
  // the save.
  settingValues.write(currentDeviceId, OptionID.SysPlayerMainSkipType, [0, 2]);
  await tap('片头');
  await tap('保存');
  expect(writes(simulator)).toEqual([[{ id: OptionID.SysPlayerMainSkipType, value: [2] }]]);
});

test('a screen reader sorts by the handles, and a row that keeps its place is not passed', async () => {
  const simulator = await openScreen('SettingSearchResultSetting');
  // Reads the names in the order in which they are rendered, which is the order of the rows.
  const names = () =>
    screen.getAllByText(/^(分级阅读|同步学|网易云音乐)$/).map(({ props }) => props.children as string);
  const lift = (name: string) =>
    settle(() =>
      fireEvent(screen.getByLabelText(`${name} 排序`), 'accessibilityAction', {
        nativeEvent: { actionName: 'decrement' },
      }),
    );
  // 分级阅读 has no handle and so keeps its place.
  expect([names(), screen.queryByLabelText('分级阅读 排序')]).toEqual([['分级阅读', '同步学', '网易云音乐'], null]);
  await lift('网易云音乐');
  // The first lift passes 同步学; the second would pass the fixed 分级阅读 and therefore changes nothing.
  await lift('网易云音乐');
  expect(names()).toEqual(['分级阅读', '网易云音乐', '同步学']);
  await tap('保存');
  expect(simulator.phone.getScreen().layers).toEqual([]);
});
