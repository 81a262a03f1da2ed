import { screen } from '@testing-library/react-native';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const toastOf = ({ phone }: Simulator) => phone.getScreen().toast?.text;
const commands = ({ device }: Simulator) => device.commands.map(({ cmd }) => cmd);
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

test('the device tells how full it is until the page is left', async () => {
  const simulator = await openScreen('DeviceCacheManage');
  expect([isShown('8.9GB'), isShown('3')]).toEqual([true, true]);
  await settle(() => simulator.device.report('storageSpaceResult', '{"freeSpace":"1.0GB"}'));
  expect([isShown('8.9GB'), isShown('1.0GB')]).toEqual([true, true]);
  await tap('返回');
  expect([commands(simulator)[0], commands(simulator).at(-1)]).toEqual(['enterCacheManage', 'exitCacheManage']);
});

test('a download that was deleted is gone on both pages, and from the net disk`s own list', async () => {
  const simulator = await openScreen('DeviceCacheManage');
  await tap('下载任务');
  expect(isShown('下载失败(60%)')).toBe(true);
  await tap('下载任务 删除');
  await tap('没有下载完的歌.mp3');
  await tap('删除');
  await tap('确定');
  expect([isShown('没有下载完的歌.mp3'), commands(simulator).at(-1)]).toEqual([false, 'deleteDownloadTask']);
  await tap('返回');
  expect(isShown('2')).toBe(true);
  await settle(() => simulator.phone.openEntry('baiduNet', 'BaiduDownList'));
  await screen.findByText('儿歌');
  await tap('儿歌');
  expect([isShown('两只老虎.mp3'), isShown('没有下载完的歌.mp3')]).toEqual([true, false]);
});

test('downloads without an id are chosen one by one', async () => {
  const { device } = await openScreen('CacheTask');
  device.on('deleteDownloadTask', () => ({ code: 200 }));
  const list = ['小星星', '两只老虎'].map((taskName, index) => ({ taskName, downloadId: index + 1 }));
  await settle(() => device.report('downloadListResult', { list }));
  await tap('下载任务 删除');
  await tap('两只老虎');
  expect(screen.getByRole('checkbox', { name: '小星星' })).not.toBeChecked();
  await tap('删除');
  await tap('确定');
  expect([isShown('小星星'), isShown('两只老虎'), device.commands.at(-1)?.data]).toEqual([
    true,
    false,
    { taskIds: ['2'] },
  ]);
});

test('albums outside the collections are those that the device has; a deleted one is gone', async () => {
  const simulator = await openScreen('CacheOfficalAlbum');
  expect([isShown('睡前陪伴'), isShown('百度网盘')]).toEqual([true, false]);
  await tap('其他');
  expect(isShown(/^已缓存3\//)).toBe(true);
  await tap('删除');
  await tap('确定');
  expect([toastOf(simulator), isShown(/^已缓存/)]).toEqual(['删除成功', false]);
});

test('a track that could not be loaded is loaded again, the others do nothing', async () => {
  const simulator = await openScreen('CacheOfficalTracks', { albumID: 4102 });
  expect(isShown('下载任务(2/5)')).toBe(true);
  await tap('Five Little Ducks');
  expect(isShown('确定需要重新下载该任务吗')).toBe(false);
  await tap('The Wheels on the Bus');
  await tap('重新下载');
  expect([toastOf(simulator), isShown('下载任务(3/5)')]).toEqual(['正在下载', true]);
});

test('an album without tracks says so', async () => {
  await openScreen(
    'CacheOfficalTracks',
    { albumID: 4102 },
    { prepare: ({ server }) => server.on('GET', guardPaths.GROUP_ALBUM_TRACKS_NEW, () => ({ code: 200, data: {} })) },
  );
  expect(isShown('该专辑没有音频')).toBe(true);
});
