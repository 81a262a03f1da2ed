/*
 * Walks through the pages of a custom space on a simulated phone and server: browsing, playing on
 * the device, copying, adding, searching and deleting. Most tests start from space, which carries
 * the complete share; those that start from ofSimpleMode lack parts of it, so the pages must look
 * them up. Results are read from the last push, the recorded requests, the toasts and the route on
 * top.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { netDiskPaths } from '@/domain/netDisk/netDiskPaths';
import { DApplication } from '@/framework';
import type { Simulator } from '~simulator/createSimulator';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const account = { access_token: 'simulated-net-disk-token', uk: 5501 };
const share = {
  shortURL: 'VelkoKongjian2026abcde',
  spwd: 'key-of-the-space',
  pwd: 'kj88',
  shareid: 7304,
  shareUk: 66_003,
};
const space = { ...account, ...share, uid: 15, spaceId: 501, name: '小鹿有声馆', isCreated: true };
/**
 * Has neither shortURL nor spwd, so the files page must complete the share by its uid before the
 * device can play from it.
 */
const ofSimpleMode = { uid: 15, uk: 5501, shareid: 7304, spaceId: 501, isCreated: true };
/**
 * The same folder has two numbers, 730003 as folderId and 230003 as fsid. Tests below check which
 * of them is sent where.
 */
const rabbit = { folderId: 730_003, fsid: 230_003, dir: '/故事馆/睡前/小兔子的一天', name: '小兔子的一天' };

const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
/**
 * Gives undefined when no layer is left or when the top one isn't an entry.
 */
const topRoute = ({ phone }: Simulator) => {
  const layer = phone.getScreen().layers.at(-1);
  return layer?.kind === 'entry' ? layer.routes.at(-1)?.routeName : undefined;
};

/**
 * Puts a mock in place of the native push and returns a reader for its latest argument. Call it
 * after openScreen, which supplies the native module; until something is pushed, the reader gives
 * undefined.
 */
function watchPushes({ native }: Simulator) {
  const push = jest.fn();
  Object.assign(native.VLKNativePlugin, { pushCompilationsToDevice: push });
  return () => push.mock.lastCall?.[0] as { subChannel: { list: object[] }; ext: { playData: object } };
}

async function search(keyword: string): Promise<void> {
  const field = screen.getByPlaceholderText('搜索提取码空间');
  await userEvent.clear(field);
  await userEvent.type(field, keyword, { submitEditing: true });
  await settle();
}

test('from the categories of a space down to a file that the device plays', async () => {
  const simulator = await openScreen('BaiduSpaceCategory', space);
  const lastPush = watchPushes(simulator);
  await tap('故事馆');
  expect([isShown('小兔子的一天'), isShown('月亮上的猫')]).toEqual([true, true]);
  await tap('精选');
  expect([isShown('小兔子的一天'), isShown('月亮上的猫')]).toEqual([true, false]);
  // Another category begins with its own first tag.
  await tap('冒险');
  expect([isShown('海底两万里'), isShown('丛林日记')]).toEqual([true, true]);
  await tap('精选');
  await tap('海底两万里');
  await tap('海底第003集.mp3');
  await tap('推送设备');
  // One file was tapped, but the push carries a list of 100, together with the path of the folder
  // and the share that the device needs to reach it.
  expect(lastPush()).toMatchObject({
    subChannel: { list: { length: 100 } },
    ext: {
      type: 'playSpace',
      playData: { shortUrl: share.shortURL, spwd: share.spwd, path: '/故事馆/冒险/海底两万里' },
    },
  });
});

test('categories without tags show their folders, and a category without any says so', async () => {
  await openScreen('BaiduSpaceCategory', space);
  await tap('英语馆');
  // No 全部 is shown because an empty tag list draws no row; the folders are then asked for by the
  // category alone.
  expect([isShown('Sing with Me'), isShown('全部')]).toEqual([true, false]);
  await tap('返回');
  await tap('新书架');
  expect(isShown('呀，木有找到内容～')).toBe(true);
});

test('folders of a category that is no longer chosen do not come; what failed can be loaded again', async () => {
  const { server, world } = await openScreen('BaiduSpaceCategoryDetail', {
    ...space,
    name: '故事馆',
    parentId: 730_001,
  });
  // With a latency of 300 the answer for 冒险 is still on its way when 睡前 is pressed. Settling for
  // 2000 gives both time to arrive, so a late answer would show up in the list.
  world.latency = 300;
  await userEvent.press(screen.getByRole('tab', { name: '冒险' }));
  await userEvent.press(screen.getByRole('tab', { name: '睡前' }));
  await settle(undefined, 2000);
  expect([isShown('小兔子的一天'), isShown('海底两万里')]).toEqual([true, false]);
  world.latency = 0;
  world.isServerDown = true;
  await tap('冒险');
  // A failed load must show the error and not the text for an empty category, which would say that
  // there are no folders.
  expect([isShown('服务器异常,请稍后再试'), isShown('呀，木有找到内容～')]).toEqual([true, false]);
  world.isServerDown = false;
  await tap('重新加载');
  expect(isShown('海底两万里')).toBe(true);
  // One request for the whole test: the categories are kept through each choice, the failure and
  // the reload.
  expect(server.requests.filter(({ path }) => path.includes('categories'))).toHaveLength(1);
});

test('a folder opened from the simple mode finds its share, and joins the simple mode as a whole', async () => {
  const simulator = await openScreen('BaiduSpaceCategoryFiles', { ...ofSimpleMode, ...rabbit });
  const lastPush = watchPushes(simulator);
  await tap('推送播放');
  await tap('推送设备');
  // The route had no spwd, so its presence here proves the lookup. albumId is the folderId as
  // text.
  expect(lastPush().ext.playData).toMatchObject({ spwd: share.spwd, albumId: '730003' });

  const picking = await openScreen('BaiduSpaceCategoryFiles', { ...space, ...rabbit, resourceType: 'addSimpleMode' });
  await tap('添加');
  await tap('确定');
  expect(picking.phone.toasts).toEqual(['添加成功']);
  // The simple mode knows the folder by its folderId, 730003, and not by its fsid.
  expect(picking.server.written.at(-1)?.body).toMatchObject({
    sourceType: 'BAIDU_SHARE_SPACE_CUSTOM',
    sourceId: 730_003,
    attr: { spaceId: 501, shareUid: 15, path: rabbit.dir },
  });
});

// The three ways in bring three values for fsid: the right one, none, and the folderId in its
// place. Copying and adding must arrive at 230003 each time.
test.each([
  ['its category', { fsid: 230_003 }],
  ['what the parents have collected', { fsid: undefined, isFromCollect: true }],
  ['the simple mode', { fsid: 730_003 }],
])(
  'a folder is copied as a whole and joins a course as itself, also when it was opened from %s',
  async (_from, known) => {
    const simulator = await openScreen('BaiduSpaceCategoryFiles', { ...space, ...rabbit, ...known });
    await tap('转存');
    await tap('确定');
    const copying = [...DApplication.getRouteMap().values()].at(-1)!;
    // The ids travel as JSON text, so a single folder gives the string [230003] and not an array.
    expect(copying.getParams()).toMatchObject({ sLinkParam: { fsid_list: '[230003]' } });
    await settle(() => copying.dissmissViewController());
    await tap('加入熏听');
    await tap('小兔子第001集.mp3');
    await tap('加入熏听');
    await tap('确定');
    const added = simulator.server.requests.findLast(({ path }) => path.endsWith('contents/add'))?.body;
    // The folder is named by its fsid, and resources must have exactly one entry, since array
    // lengths are compared, too.
    expect(added).toMatchObject({ resourceId: 230_003, resources: [{ uid: 230_003 }] });
  },
);

test('a search finds folders or files anywhere in the space, each keyword and tab for itself', async () => {
  const simulator = await openScreen('BaiduSpaceCategoryFiles', { ...space, ...rabbit });
  const lastPush = watchPushes(simulator);
  await tap('搜索提取码空间');
  await tap('专辑');
  const searches = () => simulator.server.requests.filter(({ path }) => path.endsWith('/search')).length;
  // Changing the tab without a keyword asks the server for nothing.
  expect(searches()).toBe(0);
  await search('海底');
  expect([isShown('海底两万里'), isShown('海底第001集.mp3')]).toEqual([true, false]);
  await tap('音频');
  expect([isShown('海底两万里'), isShown('海底第001集.mp3')]).toEqual([false, true]);
  await tap('海底第002集.mp3');
  await tap('推送设备');
  // The album is 730040, not the 730003 of the page from which the search was opened: the push
  // names the folder of the file that was found.
  const pushed = { subChannel: { list: [{ name: '海底第002集.mp3' }] }, ext: { playData: { albumId: '730040' } } };
  expect(lastPush()).toMatchObject(pushed);
  await search('没有这样的');
  expect(isShown('没有搜索到任何内容')).toBe(true);
  await search('的');
  await tap('专辑');
  await tap('月亮上的猫');
  expect([topRoute(simulator), isShown('月亮猫第001集.mp3')]).toEqual(['BaiduSpaceCategoryFiles', true]);
});

test('a search that is opened before the share is known finds files that the device can play', async () => {
  // Assigned inside the prepare callback, which TypeScript can't follow, hence the exclamation
  // mark.
  let shares!: ReturnType<typeof holdAnswers>;
  const simulator = await openScreen(
    'BaiduSpaceCategoryFiles',
    { ...ofSimpleMode, ...rabbit },
    { prepare: (opened) => void (shares = holdAnswers(opened, netDiskPaths.GET_SHARE_LINK_DETAIL)) },
  );
  const lastPush = watchPushes(simulator);
  await tap('搜索提取码空间');
  // The search page is asked for while the share is still held back. A count of 1 shows that it
  // waits for the request already under way and doesn't send a second one.
  expect(shares.count).toBe(1);
  await shares.end();
  await search('海底');
  await tap('海底第001集.mp3');
  await tap('推送设备');
  expect(lastPush().ext.playData).toMatchObject({ spwd: share.spwd, albumId: '730040' });
});

test('a space that fails to be deleted stays, and says why', async () => {
  const simulator = await openScreen('BaiduSpaceCategory', space, {
    // Set up before the page opens, so that the deletion meets the refusal; its msg is the text
    // that the toast must repeat.
    prepare: ({ server }) =>
      server.on('POST', netDiskPaths.POST_BAIDU_DELETE_SHARE_LINKS, () => ({ code: 500, msg: '没有权限' })),
  });
  await tap('删除');
  await tap('确定');
  // The space is still the top route, so a refused deletion doesn't close the page.
  expect([simulator.phone.toasts, topRoute(simulator)]).toEqual([['没有权限'], 'BaiduSpaceCategory']);
});
