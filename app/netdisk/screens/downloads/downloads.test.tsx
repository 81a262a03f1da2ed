/*
 * Runs the list of the device's downloads and its search against the simulator: pushing files,
 * removing a folder and asking the device for a report. openList puts a mock in place of the
 * native push function, so the tests can check which files, channel and starting index would reach
 * the device. Other effects show in the toasts, the texts and the open layers.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { netDiskPaths } from '@/domain/netDisk/netDiskPaths';
import { testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import type { Scenario } from '~simulator/world/scenarios';

const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

async function openList(scenario?: Scenario) {
  const simulator = await openScreen('BaiduDownList', {}, { scenario });
  const push = jest.fn();
  Object.assign(simulator.native.VLKNativePlugin, { pushCompilationsToDevice: push });
  const lastNames = () => {
    // Flattens the last push into one object with the names of its files. Something must have been
    // pushed before, or mock.lastCall is undefined and this throws.
    const { subChannel, ...more } = push.mock.lastCall![0] as { subChannel: { list: { name: string }[] } };
    const { list, ...rest } = subChannel;
    return { ...more, ...rest, names: list.map(({ name }) => name) };
  };
  return { ...simulator, push, lastNames };
}

async function search(keyword: string): Promise<void> {
  await tap('搜索下载文件');
  const field = screen.getByPlaceholderText('搜索下载文件');
  await userEvent.type(field, keyword, { submitEditing: true });
  await settle();
}

const DONE = ['两只老虎.mp3', '小星星.mp3'];
/**
 * The third file failed to download: it is listed, but is not among those that are done.
 */
const ALL = [...DONE, '没有下载完的歌.mp3'];

testErrands([['BaiduDownList', ['儿歌'], { shows: '小星星.mp3 已下载 没有下载完的歌.mp3 下载失败' }]]);

test('the device plays what it has, from any file on, and nothing that it has not', async () => {
  const { push, lastNames } = await openList();
  await tap('儿歌');
  await tap('没有下载完的歌.mp3');
  expect(isShown('下载失败的音频不支持推送，请选择已下载完成的音频推送播放。')).toBe(true);
  await tap('知道了');
  await tap('推送播放');
  // One call in all: the tap on the failed file pushed nothing. A push of the whole folder carries
  // no index.
  expect([push.mock.calls.length, lastNames()]).toEqual([1, { channel: 'cloud', names: DONE }]);
  await tap('小星星.mp3');
  await tap('推送设备');
  // 小星星.mp3 is second among the finished files, hence index 1, and stands at the end once more.
  expect(lastNames()).toEqual({ channel: 'cloud', index: 1, names: [...DONE, '小星星.mp3'] });
});

test('a file in a state that this version does not know is played like one that is there', async () => {
  const { server, lastNames } = await openList();
  const datas = [
    { uid: 1, name: 'a.mp3', status: 'FINISHED' },
    { uid: 2, name: 'b.mp3', status: 'VERIFIED' },
  ];
  server.on('POST', netDiskPaths.POST_BAIDU_DOWN_FILES, () => ({ code: 200, data: { datas } }), { changes: false });
  await tap('儿歌');
  await tap('b.mp3');
  await tap('推送设备');
  // b.mp3 does not count as finished, so the list is a.mp3 with the tapped b.mp3 put behind it,
  // and index 1 points to that last entry.
  expect(lastNames()).toEqual({ channel: 'cloud', index: 1, names: ['a.mp3', 'b.mp3'] });
});

test('a search finds what is listed and plays the folder from there', async () => {
  const { lastNames } = await openList();
  await tap('儿歌');
  await search('星');
  expect([isShown('小星星.mp3'), isShown('两只老虎.mp3')]).toEqual([true, false]);
  await tap('小星星.mp3');
  await tap('推送设备');
  // The search does not sort out files by their state, so all three come before the repeated one.
  expect(lastNames()).toEqual({ channel: 'cloud', index: 1, names: [...ALL, '小星星.mp3'] });
  await tap('推送播放');
  await tap('推送设备');
  expect(lastNames()).toEqual({ channel: 'cloud', names: ALL });
});

test('a folder that was found and removed is gone from the list, and the search has closed', async () => {
  const { phone } = await openList();
  await search('儿');
  await tap('英文儿歌');
  await tap('远程删除');
  await tap('确定删除');
  await settle();
  // One layer with one route is left: the folder's page and the search have both closed.
  expect(phone.getScreen().layers).toMatchObject([{ routes: [{ routeName: 'BaiduDownList' }] }]);
  // The toast comes from the device's report, which has also ended the waiting.
  expect([phone.toasts, phone.getScreen().wait]).toEqual([['更新成功'], null]);
  expect([isShown('儿歌'), isShown('英文儿歌')]).toEqual([true, false]);
});

test('a device that is offline is not asked to play or to remove anything', async () => {
  const { phone, push } = await openList('device-offline');
  await tap('儿歌');
  await tap('推送播放');
  await tap('远程删除');
  // The device is checked before the question is put, so 确定删除 does not even appear.
  expect([push.mock.calls.length, isShown('确定删除')]).toEqual([0, false]);
  expect(phone.toasts).toEqual(['设备不在线，请联网后再试', '设备不在线，请联网后再试']);
});

test('the device reports its downloads when it is asked to', async () => {
  const { phone } = await openList();
  await tap('同步');
  await settle();
  expect([phone.toasts, isShown('儿歌')]).toEqual([['正在同步', '更新成功'], true]);
});
