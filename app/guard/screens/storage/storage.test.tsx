/*
 * Walks through the storage pages with a simulated phone, device and server, and checks the text
 * on the screen, the commands that the device got and the toasts. Short walks stand in a table;
 * the tests after it stage replies, reports or several pages by hand.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import type { Simulator } from '~simulator/createSimulator';
import { readScreen, testErrands, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const toastOf = ({ phone }: Simulator) => phone.getScreen().toast?.text;
const commands = ({ device }: Simulator) => device.commands.map(({ cmd }) => cmd);
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

// Each entry gives a page, the steps on it and what must hold afterwards. The first walk gives up
// the cleaning and keeps 0.3GB of temporary audio, the second confirms it and sees 0.2GB.
testErrands([
  ['DeviceCacheManage', ['已使用空间', '临时音频', '放弃'], { shows: '系统及其它 4.2GB 临时音频 0.3GB' }],
  ['spaceUsed', ['临时音频', '删除'], { tells: { cmd: 'cleanUsedSpace' }, shows: '系统及其它 4.2GB 临时音频 0.2GB' }],
  [
    'DeviceCacheManage',
    ['官方专辑', '英语启蒙', '英文儿歌·第1辑'],
    { shows: '下载任务(0/20) 英文儿歌·第1辑 第1集 未缓存' },
  ],
  ['DeviceCacheManage', ['百度网盘'], { opens: 'BaiduDownList' }],
  ['CacheTask', ['刷新'], { shows: '恐龙百科 第3集 下载中(55%) 我的录音 生日歌 等待下载' }],
]);

test('an album that the device could not delete is not told as deleted', async () => {
  const prepare = ({ device }: Simulator) =>
    void device.on('cleanVLKAlbumCache', () => {
      // The command itself is accepted with 200 and the refusal comes as a report of its own, so a
      // page that went by the first answer would tell of a success.
      device.report('replycleanVLKAlbumCache', { code: 500, msg: '设备正忙' });
      return { code: 200 };
    });
  const { phone } = await walk('CacheOfficalDetail', ['删除', '确定'], { prepare });
  expect(phone.toasts).toEqual(['设备正忙']);
});

test('the device tells how full it is until the page is left', async () => {
  const simulator = await openScreen('DeviceCacheManage');
  expect(readScreen()).toContain('下载任务 3 空间管理 已使用空间 8.9GB 剩余空间 7.1GB');
  // This report names the free space alone. The 8.9GB in use must outlast it, so a report adds to
  // what is known and does not replace it.
  await settle(() => simulator.device.report('storageSpaceResult', '{"freeSpace":"1.0GB"}'));
  expect(readScreen()).toContain('已使用空间 8.9GB 剩余空间 1.0GB');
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
  // The first page showed 3 downloads in the test above; one less must be counted here without
  // opening the page anew.
  expect(isShown('2')).toBe(true);
  await settle(() => simulator.phone.openEntry('baiduNet', 'BaiduDownList'));
  await screen.findByText('儿歌');
  await tap('儿歌');
  expect([isShown('两只老虎.mp3'), isShown('没有下载完的歌.mp3')]).toEqual([true, false]);
});

test('downloads without an id are chosen one by one', async () => {
  const { device } = await openScreen('CacheTask');
  device.on('deleteDownloadTask', () => ({ code: 200 }));
  // The entries carry `downloadId` 1 to 3 and no other id. Choosing the second and the third must
  // therefore send '2' and '3', as text.
  const list = ['小星星', '两只老虎', '数鸭子'].map((taskName, index) => ({ taskName, downloadId: index + 1 }));
  await settle(() => device.report('downloadListResult', { list }));
  await tap('下载任务 删除');
  for (const name of ['两只老虎', '数鸭子']) await tap(name);
  // Rows that were taken for one and the same would all be checked by a single tap.
  expect(screen.getByRole('checkbox', { name: '小星星' })).not.toBeChecked();
  // The first round cancels. The second taps no names again, so the choice has to outlive the
  // cancelled question.
  for (const answer of ['取消', '确定']) {
    await tap('删除');
    await tap(answer);
  }
  expect([isShown('小星星'), isShown('两只老虎'), device.commands.at(-1)?.data]).toEqual([
    true,
    false,
    { taskIds: ['2', '3'] },
  ]);
});

test('albums outside the collections are those that the device has; a deleted one is gone', async () => {
  const simulator = await openScreen('CacheOfficalAlbum');
  expect([isShown('睡前陪伴'), isShown('百度网盘')]).toEqual([true, false]);
  await tap('其他');
  for (const answer of ['取消', '确定']) {
    // Both rounds press the second delete button on the page, since the cancelled one leaves the
    // rows in place.
    await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '删除' })[1]!), 500);
    await tap(answer);
  }
  // One deletion leaves 3 albums; 2 would mean that the cancelled round had deleted one too.
  expect([toastOf(simulator), isShown(/^已缓存3\//), isShown(/^已缓存2\//)]).toEqual(['删除成功', true, false]);
});

test('a track that could not be loaded is loaded again, the others do nothing', async () => {
  const simulator = await openScreen('CacheOfficalTracks', { albumID: 4102 });
  expect(readScreen()).toMatch(/下载任务\(2\/5\).* Five Little Ducks 已下载 The Wheels on the Bus 下载失败/);
  // This track is stored already, so the tap must not open the question.
  await tap('Five Little Ducks');
  expect(isShown('确定需要重新下载该任务吗')).toBe(false);
  for (const answer of ['取消', '重新下载']) {
    await tap('The Wheels on the Bus');
    await tap(answer);
  }
  // The count goes from 2/5 to 3/5 only if the page reads the states again after the reload
  // command.
  expect([toastOf(simulator), isShown('下载任务(3/5)')]).toEqual(['正在下载', true]);
});

test('an album without tracks says so', async () => {
  // The reply is a success with neither a list nor a count, which must read as an empty album and
  // not as a failed load.
  await openScreen(
    'CacheOfficalTracks',
    { albumID: 4102 },
    { prepare: ({ server }) => server.on('GET', guardPaths.GROUP_ALBUM_TRACKS_NEW, () => ({ code: 200, data: {} })) },
  );
  expect(isShown('该专辑没有音频')).toBe(true);
});
