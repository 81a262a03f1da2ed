/*
 * Walks through the pages of simple mode and of the simple launcher on a simulated phone, server
 * and device. The table holds short errands: a screen, the steps on it and what must come of them.
 * The two suites follow longer paths, such as refused writes, changes made by another page and a
 * device that is offline. They compare what the screen shows with what reached the server.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { SimpleModeResource } from '@/domain/deviceSettings/SimpleModeResource';
import { netDiskPaths } from '@/domain/netDisk/netDiskPaths';
import { DApplication } from '@/framework';
import type { Simulator } from '~simulator/createSimulator';
import { move, press, readScreen, testErrands, turn, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { minimalModePaths } from '../../api/minimalModePaths';
import { settingPaths } from '../../api/settingPaths';
import { sourceOf } from './home/resourceSources';

// The home errands turn the mode on first, because content and links are not on the page before
// that.
testErrands([
  ['SimpleModeResourceType', ['我的收藏'], { opens: 'EdifyMyCollection', shows: '全部收藏夹(5)' }],
  ['SimpleModeResourceType', ['我的云盘'], { opens: 'EdifyMyCollection', shows: '云盘文件夹(5)' }],
  ['SimpleModeResourceType', ['百度网盘'], { opens: 'BaiduEdify' }],
  ['SimpleModeResourceType', ['提取码空间'], { opens: 'BaiduSpaceEdify' }],
  ['SimpleModeHome', [turn('极简模式'), '英文儿歌'], { opens: ['AlbumDetail', { uid: 9102 }] }],
  ['SimpleModeHome', [turn('极简模式'), '角色管控'], { opens: ['SettingAiRoles', { type: 'simpleMode' }] }],
  ['SimpleModeHome', [turn('极简模式'), '应用列表'], { opens: 'SimpleModeAPPList' }],
  [
    'SimpleModeHome',
    [turn('极简模式'), press('删除', 2)],
    { shows: '睡前故事 我的收藏 删除 古诗三百首', toasts: ['删除成功'] },
  ],
  ['SettingSimpleMode', [press('编辑', 2)], { opens: ['AlbumSheetDetailHome', { uid: 72 }] }],
  ['SettingSimpleMode', ['播放器'], { opens: 'SettingPlayer' }],
  ['SettingSimpleMode', ['自动缓存'], { sends: { data: [{ id: OptionID.SysLauncherViewSimpleCache, value: false }] } }],
]);

const MODE = OptionID.SysLauncherMainviewMode;

/**
 * Gives the bodies in the order of the requests. Reads count too, so an empty array means that the
 * path was not called at all.
 */
const sentTo = ({ server }: Simulator, path: string) =>
  server.requests.filter((request) => request.path.endsWith(path)).map(({ body }) => body);
const topLayer = ({ phone }: Simulator) => phone.getScreen().layers.at(-1);
/**
 * Sets the mode in the simulated world before the screen opens, so a test can start with simple
 * mode on without pressing the switch.
 */
const inSimpleMode = ({ world }: Simulator) => world.settingValues.write(world.currentDeviceId, MODE, 1);
const isShown = (text: string) => screen.queryByText(text) !== null;
const turnSimple = () => settle(() => fireEvent.press(screen.getByRole('switch', { name: '极简模式' })));
const isOn = () => screen.queryByRole('switch', { name: '极简模式', checked: true }) !== null;

describe('the simple mode', () => {
  test('is switched with the time of the change, and then says what the child finds', async () => {
    const simulator = await openScreen('SimpleModeHome');
    // While the mode is off, the content is not only hidden but not even asked for.
    expect([isShown('内容'), sentTo(simulator, deviceSettingPaths.GET_SIMPLE_MODE_RESOURCES)]).toEqual([false, []]);
    // A refused write must leave the switch off and show one toast; the same press then works once
    // writes are accepted.
    simulator.world.areWritesRefused = true;
    await turnSimple();
    expect([isOn(), simulator.phone.toasts.length]).toEqual([false, 1]);
    simulator.world.areWritesRefused = false;
    await turnSimple();
    const { requests } = simulator.server;
    // The last PATCH is the one of the second press.
    const write = requests.findLast(({ method }) => method === 'PATCH');
    // ts comes from the clock, so only its type can be checked.
    expect(write?.body).toEqual({ data: [{ id: MODE, value: 1, ts: expect.any(Number) }] });
    // One text from each of the five parts below the switch; if a part is absent, the filter
    // returns fewer than five.
    expect(['睡前故事', '今日日程', '最近播放', '角色管控', '应用列表'].filter(isShown)).toHaveLength(5);
  });

  // The mode is compared strictly with the number 1: 2 is another number and '1' is a string, so
  // neither turns the page on.
  test.each([2, '1'])('is off for a device with mode %p', async (mode) => {
    await openScreen(
      'SimpleModeHome',
      {},
      { prepare: ({ world }) => world.settingValues.write(world.currentDeviceId, MODE, mode) },
    );
    expect([isOn(), isShown('日程')]).toEqual([false, false]);
  });

  test('content can be added to an empty list, is there when another page has added it, and can be deleted', async () => {
    const simulator = await openScreen('SimpleModeHome', {}, { scenario: 'empty', prepare: inSimpleMode });
    expect([isShown('还没有添加内容'), isShown('快捷入口')]).toEqual([true, false]);
    await tap('添加内容');
    expect(isShown('选择类型')).toBe(true);
    await tap('返回');

    // From here on the list is no longer empty. The uid 7 comes twice, so one deletion has to take
    // two rows away.
    simulator.server.on('GET', deviceSettingPaths.GET_SIMPLE_MODE_RESOURCES, () => ({
      code: 200,
      data: [7, 7, 8].map((uid) => ({ uid, name: `内容${uid}`, sourceType: 'MY_CLOUD' })),
    }));
    // The event alone must make the open page read again; nobody leaves or reopens it.
    await settle(() => DApplication.emit('onSimpleModeCustomDataChange'));
    expect(screen.getAllByText('我的云盘')).toHaveLength(3);
    // The first button belongs to uid 7. The server would still answer 7, 7, 8, so the rows can
    // only vanish because the page filters its own list.
    await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '删除' })[0]!));
    expect([simulator.phone.toasts, isShown('内容7'), isShown('内容8')]).toEqual([['删除成功'], false, true]);
  });

  test('the schedule of today and quick entries are shown or hidden', async () => {
    const simulator = await openScreen('SimpleModeHome', {}, { prepare: inSimpleMode });
    // Index 1 is the second of SHOWN_CHOICES, which hides the row.
    await pickRow('今日日程', 1);
    await pickRow('打电话', 1);
    const { requests } = simulator.server;
    // Unlike the write of the mode, this one carries no ts.
    expect(requests.findLast(({ method }) => method === 'PATCH')?.body).toEqual({
      data: [{ id: OptionID.SystemLauncherSimpleScheduleToday, value: false }],
    });
    // A quick entry is sent to a path of its own, with its code, and not as a device setting.
    expect(sentTo(simulator, minimalModePaths.UPDATE_QUICK_ENTRY)).toEqual([{ code: 'CALL', enable: false }]);
    // Only the picked entry changes: the one before it stays shown.
    expect(readScreen()).toContain('最近播放 显示 打电话 隐藏 录音 隐藏');
  });

  // Each case gives the kind, its label, the code of the page and the parameters. OFFICIAL has no
  // label but can be opened, while LATER_KIND has neither label nor page.
  test.each([
    ['OFFICIAL', undefined, 'AlbumDetail', { uid: 5 }],
    ['BAIDU_PAN', '百度网盘', 'BaiduFileDetailList', { parent_path: '/a', name: 'n', fs_id: 5 }],
    [
      'BAIDU_SHARE_SPACE',
      '提取码空间',
      'BaiduSpaceList',
      { uid: 3, fsid: 5, uk: 4, dir: '/a', isCreated: true, name: 'n' },
    ],
    [
      'BAIDU_SHARE_SPACE_CUSTOM',
      '提取码空间',
      'BaiduSpaceCategoryFiles',
      { shareid: 3, uid: 3, fsid: 5, uk: 4, dir: '/a', isCreated: true, name: 'n', folderId: 5, spaceId: 6 },
    ],
    ['LATER_KIND', undefined, undefined, undefined],
  ])('content of kind %s leads to where it lies', (sourceType, label, code, params) => {
    // The numbers differ, so the expected parameters tell which field they came from: 3 is
    // shareUid, 4 is uk, 5 is sourceId and 6 is spaceId.
    const attr = { path: '/a', uk: 4, shareUid: 3, spaceId: 6 };
    const resource = SimpleModeResource.entityWithObject({ sourceType, name: 'n', sourceId: 5, attr });
    const source = sourceOf(resource);
    // For the unknown kind both sides are undefined: open isn't there to be called, and code is
    // undefined as well.
    expect([source.label, source.open?.(resource)]).toEqual([label, code && { code, params }]);
  });

  test('an app is hidden from the child, and is shown so though the list can not be read again', async () => {
    const simulator = await openScreen('SimpleModeAPPList');
    // Set after the first load: a later read fails, so the new state can only come from the rows
    // already on the page.
    simulator.server.on('GET', minimalModePaths.APPS, () => ({ code: 500 }));
    await pickRow('看图识字', 1);
    expect(sentTo(simulator, minimalModePaths.UPDATE_APP)).toEqual([{ entranceId: '201', simpleShow: false }]);
    expect(screen.getAllByText('隐藏')).toHaveLength(2);
  });
});

describe('the simple launcher', () => {
  const pushes = ({ server }: Simulator) => server.requests.filter(({ path }) => path.endsWith('baidu-app/token'));

  test('its content is played on the device, or opened', async () => {
    const simulator = await openScreen('SettingSimpleMode');
    // The index counts the play buttons of the whole page from 0, not those of one group.
    const play = (index: number) =>
      settle(() => fireEvent.press(screen.getAllByRole('button', { name: '播放' })[index]!));
    await play(0);
    await tap('推送设备');
    // The first entrance is pushed after the parent has chosen the device, and no token is asked
    // for on the way.
    expect([simulator.phone.toasts, pushes(simulator)]).toEqual([['推送成功'], []]);

    // The answer holds an address, so playing the fifth entrance must open that page on the phone.
    simulator.server.on('GET', netDiskPaths.GET_BAIDU_TOKEN, () => ({ code: 200, data: { qrUrl: 'https://disk' } }));
    await play(4);
    expect(topLayer(simulator)).toMatchObject({ code: 'AppActiveH5Home', params: { linkUrl: 'https://disk' } });
  });

  test('nothing is played on a device that is away', async () => {
    const simulator = await openScreen('SettingSimpleMode', {}, { scenario: 'device-offline' });
    await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '播放' })[0]!));
    // The toast comes straight after the press; there is no choice of a device to tap first.
    expect(simulator.phone.toasts).toEqual(['当前设备不在线哦']);
  });

  test('another order is saved, waits for the device, and shows on the page below', async () => {
    // The first save is tapped without a change, and the page is then opened again. Only the
    // second visit moves a collection, three places up.
    const sort = ['修改排序', '保存', '修改排序', move('奶奶讲的故事 排序', -3)];
    const simulator = await walk('SettingSimpleMode', sort);
    // Neither the save without a change nor the drag may send anything yet.
    expect(sentTo(simulator, settingPaths.POST_SETTING_SIMPLE_MODE_SORT)).toEqual([]);
    simulator.world.areWritesRefused = true;
    await tap('保存');
    // After the refused save the draft still holds its change: going back brings up a question,
    // and the next tap stays on the page so that the order can be saved again.
    await tap('返回');
    await tap('继续');
    simulator.world.areWritesRefused = false;
    await tap('保存');
    const { requests } = simulator.server;
    const save = requests.findLast(({ path }) => path.endsWith(settingPaths.POST_SETTING_SIMPLE_MODE_SORT));
    // The moved collection, 75, comes first and the others keep their order.
    expect(save?.body).toEqual({ collectionIds: [75, 71, 72, 73] });
    // The page below has read again through refreshCallback, so its titles stand in the new order.
    expect(screen.getAllByText(/故事$/).map(({ props }) => props.children)).toEqual(['奶奶讲的故事', '睡前故事']);
    // Found by its beginning, because the title now has the note about waiting for the device
    // after it.
    expect(screen.getByText(/^修改排序/)).toHaveTextContent('修改排序(等待设备响应)');
  });
});
