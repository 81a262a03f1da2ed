/*
 * Plays a parent's errands with shared and saved spaces on a simulated phone, server and net disk.
 * Most steps are taps and typed texts; in between, a test may change the simulated world, hold
 * answers back or lose them. The outcome is read from the texts on screen, the open routes, the
 * toasts, the requests sent and what the world has stored. The constants and small helpers at the
 * top serve the tests below them.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { netDiskPaths, platformPaths } from '@/domain/netDisk/netDiskPaths';
import { DApplication } from '@/framework';
import { accountOf, netDiskOf } from '~simulator/areas/netdisk/netDisk';
import type { Simulator } from '~simulator/createSimulator';
import { move, testErrands, walk } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { closeDeleted } from '../../flows/deleteSpace';

const account = { access_token: 'simulated-net-disk-token', uk: 5501 };
/**
 * shortURL is the last part of LINK without its leading 1.
 */
const share = {
  shortURL: 'VelkoGushi2026abcdefgh',
  spwd: 'key-of-stories',
  pwd: 'ab12',
  shareid: 7301,
  shareUk: 66001,
};
/**
 * Opens the root of a saved space. Tests that start in a folder add dir and fsid.
 */
const stories = { ...account, ...share, uid: 12, name: '外教老师的故事', isCreated: true };
/**
 * Carries no code, so each test adds the one it needs: ab12 opens the share, ab99 is refused.
 */
const LINK = 'https://pan.baidu.com/s/1VelkoGushi2026abcdefgh';
const WEEK_LINK = 'https://pan.baidu.com/s/1VelkoJiaqi2026abcdefgh?pwd=jq77';
/**
 * Parts of the token, the code, the short link and the key. One hit is enough to fail the check
 * that uses it.
 */
const SECRETS = /simulated-net-disk-token|ab12|VelkoGushi|key-of/;

/**
 * The query answers an empty list where a getBy query would throw, and a text that stands there
 * twice counts as shown. A string has to match the whole text, so 删除 isn't found in 删除成功.
 */
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
/**
 * Layers of another kind add nothing, so an empty result means that no page of the app is open any
 * more.
 */
const routesOf = ({ phone }: Simulator) =>
  phone.getScreen().layers.flatMap((layer) => (layer.kind === 'entry' ? layer.routes : []));
const namesOf = (simulator: Simulator) => routesOf(simulator).map(({ routeName }) => routeName);
const lastTo = ({ server }: Simulator, path: string) =>
  server.requests.findLast((request) => request.path.includes(path));

/**
 * Clearing first lets a test use the same field several times. Submitting is part of it, since a
 * search has to be sent off.
 */
async function type(placeholder: string, text: string): Promise<void> {
  const field = screen.getByPlaceholderText(placeholder);
  await userEvent.clear(field);
  await userEvent.type(field, text, { submitEditing: true });
  await settle();
}

/** What stands in the empty field as an example is a share of the simulated world. */
const readExample = (): string => String(screen.getByLabelText('粘贴百度网盘分享链接').props.placeholder);

async function paste(text: string): Promise<void> {
  await userEvent.paste(screen.getByLabelText('粘贴百度网盘分享链接'), text);
  await tap('生成提取码空间');
}

test('a parent pastes a share link, saves it as a space, copies a folder to the own disk and finds it there', async () => {
  // Keeps what is logged out of the test output and collects it for the search at the end.
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  const simulator = await openScreen('BaiduNetHome', { initialPage: '3' });
  const reported: string[] = [];
  // Records the routes at each change the phone reports, so a secret that stood in the params for
  // a moment is caught as well.
  simulator.phone.subscribe(() => reported.push(JSON.stringify(routesOf(simulator))));

  await tap('生成提取码空间');
  // Link and code stand apart here, with other words behind them, as in a forwarded message.
  await paste(`链接：${LINK}\n提取码：ab12 复制这段内容后打开手机App`);
  await tap('生成提取码空间');
  // The blanks inside and around the name are gone once it is saved.
  await type('请输入名称', ' 小熊 的 故事 ');
  await tap('保存');
  expect([namesOf(simulator), isShown('小熊的故事')]).toEqual([['BaiduNetHome'], true]);
  // The code is stored beside the link, not in it.
  expect(accountOf(simulator.world).spaces.at(-1)).toMatchObject({ code: 'ab12', shareId: 7301, link: LINK });

  await tap('小熊的故事');
  await tap('睡前故事');
  await tap('转存');
  await tap('确定');
  await tap('故事');
  await tap('待整理');
  expect(isShown('还没有内容哦')).toBe(true);
  await tap('保存到此');
  // The transfer page waits 1000 ms before each question to the net disk, so 2500 ms leaves room
  // for two of them.
  await wait(2500);
  // Both transfer pages, 故事 and 待整理, have closed together, down to the folder from which the copy
  // was started.
  expect(namesOf(simulator)).toEqual(['BaiduNetHome', 'BaiduSpaceList', 'BaiduSpaceList']);
  await tap('返回');
  await tap('返回');
  await tap('文件');
  for (const folder of ['故事', '待整理', '睡前故事']) await tap(folder);
  expect([simulator.phone.toasts, isShown('月亮船.mp3')]).toEqual([['转存成功'], true]);

  // Shows that the record did catch the transfer pages. Without this the next check could pass on
  // an empty record.
  expect(reported.join()).toMatch('BaiduTransferPath');
  expect(reported.join()).not.toMatch(SECRETS);
  expect(JSON.stringify(log.mock.calls)).not.toMatch(SECRETS);
  log.mockRestore();
});

// An undefined scenario leaves the simulated world as it normally is.
test.each([
  ['把故事发给你', undefined, '请检查粘贴的链接'],
  [`${LINK}?pwd=ab99`, undefined, '提取码错误'],
  [`${LINK}?pwd=ab12`, 'disk-not-a-member' as const, '该功能是属于百度网盘极速vip专属功能'],
  [`${LINK}?pwd=ab12`, 'server-down' as const, '服务器异常,请稍后再试'],
])('a pasted text that opens nothing says why: %s, %s', async (pasteText, scenario, reason) => {
  await openScreen('BaiduSpaceList', { ...account, pasteText }, { scenario });
  // The reason has to stand alone: the text for an empty folder would mislead, and a share that
  // didn't open can't be saved as a space.
  expect([isShown(reason), isShown('该文件夹内无可播文件'), isShown('生成提取码空间')]).toEqual([true, false, false]);
});

// The first text is turned down on the page itself. The second opens BaiduSpaceList, which closes
// again with a toast, so both end on the same page.
test('a text without a link stays where it can be mended; a share that has ended closes', async () => {
  const simulator = await openScreen('GenerateShareSpace', account, { scenario: 'share-expired' });
  await paste('故事');
  await paste(`${LINK}?pwd=ab12`);
  expect(simulator.phone.toasts).toEqual(['请检查粘贴的链接', '当前分享链接已过期']);
  expect(namesOf(simulator)).toEqual(['GenerateShareSpace']);
});

test('a share that turns out to have ended after the parent has left is not told of', async () => {
  const simulator = await openScreen('GenerateShareSpace', account, { scenario: 'share-expired' });
  // The answer about the share is held until the parent has gone back, then let through. A page
  // that is closed must not show a toast for it.
  const answers = holdAnswers(simulator, platformPaths.SHARE_INFO);
  await paste(`${LINK}?pwd=ab12`);
  await tap('返回');
  await answers.end();
  expect([simulator.phone.toasts, namesOf(simulator)]).toEqual([[], ['GenerateShareSpace']]);
});

test('who becomes a member meanwhile sees the share on return', async () => {
  const { phone, world } = await openScreen(
    'BaiduSpaceList',
    { ...account, pasteText: `${LINK}?pwd=ab12` },
    { scenario: 'disk-not-a-member' },
  );
  await tap('立即激活');
  // Membership changes in the world while the activation page is open; closing that page has to
  // make the share load again.
  accountOf(world).isMember = true;
  await settle(() => phone.close());
  expect(isShown('睡前故事')).toBe(true);
});

test('how long a share lasts is told before its files, and saved with it', async () => {
  const simulator = await openScreen('BaiduSpaceList', { ...account, pasteText: WEEK_LINK });
  expect(isShown('当前百度网盘分享链接有效期为：7天，请及时转存或建议让分享者改为永久有效。')).toBe(true);
  await tap('确定');
  await tap('生成提取码空间');
  await type('请输入名称', '假期');
  await tap('保存');
  // ctime counts seconds: seven days add 604800, and the factor 1000 turns the sum into the
  // milliseconds of a Date.
  const end = (netDiskOf(simulator.world).shares[1]!.ctime + 7 * 24 * 3600) * 1000;
  expect(new Date(accountOf(simulator.world).spaces.at(-1)!.expiredAt!).getTime()).toBe(end);
  // There is no home page below.
  expect(namesOf(simulator)).toEqual(['BaiduSpaceList', 'BaiduNetHome']);
  expect(await screen.findByText('我的提取码空间')).toBeOnTheScreen();
});

test('a share that lasts for ever by now is saved again under its name', async () => {
  const { world } = await openScreen(
    'BaiduSpaceList',
    { ...account, pasteText: WEEK_LINK },
    { prepare: (simulator) => Object.assign(netDiskOf(simulator.world).shares[1]!, { period: 0 }) },
  );
  await tap('生成提取码空间');
  await type('请输入名称', '假期故事');
  await tap('保存');
  // The world already has a space of this name with an end. The new one is added behind it without
  // an end, hence true, then false.
  const saved = accountOf(world).spaces.filter(({ name }) => name === '假期故事');
  expect(saved.map(({ expiredAt }) => Boolean(expiredAt))).toEqual([true, false]);
});

test('who lets the app into the disk on the way comes back to the same space', async () => {
  const { uid, name, isCreated } = stories;
  // Neither account nor share keys are given, so the page has to get them itself once access is
  // granted.
  const params = { uid, name, isCreated, fsid: 200_001, dir: '/睡前故事' };
  await openScreen('BaiduSpaceList', params, { scenario: 'disk-not-authorised' });
  await wait(600);
  await tap('授权并继续');
  expect([isShown('月亮船.mp3'), isShown('转存')]).toEqual([true, true]);
});

// The last column counts how many of the five actions are offered; it doesn't say which of them a
// device lacks.
test.each([
  ['/睡前故事', 'normal' as const, 5],
  ['/睡前故事', 'max-device' as const, 4],
  ['/睡前故事', 'h1-device' as const, 3],
  ['', 'normal' as const, 0],
])('what can be done with a folder is offered: "%s", %s', async (dir, scenario, count) => {
  // An empty dir spreads nothing, so the root is opened without a folder's fsid.
  await openScreen('BaiduSpaceList', { ...stories, dir, ...(dir && { fsid: 200_001 }) }, { scenario });
  expect(['下载至设备', '收藏', '推送播放', '转存', '加入熏听'].filter(isShown)).toHaveLength(count);
  // 删除 belongs to the root of a space, while the search is there in folders too.
  expect([isShown('删除'), isShown('搜索提取码空间')]).toEqual([!dir, true]);
});

test.each([
  ['a folder', { fsid: 200_001, dir: '/睡前故事' }, ['/睡前故事?shareId=12']],
  // The root has no name that the device could show.
  ['the root', { fsid: 12, dir: '' }, ['/睡前故事?shareId=12', '/英语启蒙?shareId=12']],
])('who opens %s from the simple mode can collect it', async (_place, place, contents) => {
  const space = { uid: 12, uk: 5501, isCreated: true, name: '外教老师的故事' };
  const simulator = await openScreen('BaiduSpaceList', { ...space, ...place }, { scenario: 'h1-device' });
  await tap('收藏');
  await tap('确定');
  // A folder is collected as one path. For the root each of its folders is sent instead, and
  // shareId is the uid of the space.
  expect(simulator.server.written.at(-1)?.body).toEqual({ contents });
});

test('a space is deleted where it is shown; when its share has ended, also from a folder in it', async () => {
  const simulator = await openScreen('BaiduNetHome', { initialPage: '3' });
  await tap('外教老师的故事');
  await tap('删除');
  await tap('确定');
  expect([namesOf(simulator), isShown('外教老师的故事')]).toEqual([['BaiduNetHome'], false]);

  await tap('假期故事');
  // The shares end after the root has loaded, so it is the next folder that meets the failure and
  // offers to delete the space.
  for (const each of netDiskOf(simulator.world).shares) each.isCancelled = true;
  await tap('假期听的故事');
  expect(isShown('分享状态异常，分享过期或分享被取消，是否删除？')).toBe(true);
  await tap('确定');
  expect([namesOf(simulator), isShown('假期故事')]).toEqual([['BaiduNetHome'], false]);
  expect(simulator.phone.toasts).toEqual(['删除成功', '删除成功']);
});

test('a space that the host has opened closes once when it is deleted deep in its folders', async () => {
  const simulator = await openScreen('BaiduSpaceList', stories);
  await tap('睡前故事');
  // The route map keeps the order in which pages were added, so its last value is the controller
  // of the folder just opened.
  const folder = [...DApplication.getRouteMap().values()].at(-1)!;
  for (const each of netDiskOf(simulator.world).shares) each.isCancelled = true;
  const params = { ...stories, dir: '/睡前故事', refreshCallback: () => closeDeleted(folder) };
  await settle(() => folder.openPage('BaiduSpaceList', params));
  await tap('确定');
  // With no home page below, closing the space leaves no route at all, and one toast shows that it
  // was deleted once.
  expect([namesOf(simulator), simulator.phone.toasts]).toEqual([[], ['删除成功']]);
});

test('a space is deleted once, from the deepest folder as from its root after looking into one', async () => {
  const simulator = await openScreen('BaiduNetHome', { initialPage: 3 });
  // Counts the requests that follow the confirmation. Were each page on the way to delete or
  // reload for itself, the number would grow beyond the limit of 10.
  const countReads = async () => {
    const before = simulator.server.requests.length;
    await tap('确定');
    return simulator.server.requests.length - before;
  };
  await tap('假期故事');
  await tap('假期听的故事');
  await tap('返回');
  await tap('删除');
  expect(await countReads()).toBeLessThan(10);
  await tap('外教老师的故事');
  await tap('睡前故事');
  for (const each of netDiskOf(simulator.world).shares) each.isCancelled = true;
  await tap('小熊系列');
  expect(await countReads()).toBeLessThan(10);
  expect([namesOf(simulator), isShown('外教老师的故事')]).toEqual([['BaiduNetHome'], false]);
});

test('a space that is deleted in a folder which a search has opened leaves no page of it behind', async () => {
  const simulator = await openScreen('BaiduNetHome', { initialPage: 3 });
  await tap('外教老师的故事');
  await tap('搜索提取码空间');
  await type('搜索提取码空间', '睡前');
  for (const each of netDiskOf(simulator.world).shares) each.isCancelled = true;
  await tap('睡前故事');
  await tap('确定');
  // The search page and the space's root lie between the folder and the home page, and they have
  // to close as well.
  expect([namesOf(simulator), isShown('外教老师的故事')]).toEqual([['BaiduNetHome'], false]);
});

test('a space is saved once and deleted at once, also when the answers get lost', async () => {
  const simulator = await openScreen('BaiduNetHome', { initialPage: 3 });
  const spacesOf = () => accountOf(simulator.world).spaces.filter(({ name }) => name === '小熊').length;
  await tap('生成提取码空间');
  await paste(readExample());
  // Neither does what asks whether it was saved come through.
  loseAnswers(simulator, 1);
  // In the first round the space reaches the world but the answer is lost, so the page stays open.
  // The second press must recognise what is already saved: the pages close and the count is still
  // 1.
  for (const page of [['BaiduNetHome', 'GenerateShareSpace', 'BaiduSpaceList'], ['BaiduNetHome']]) {
    await tap('生成提取码空间');
    await type('请输入名称', '小熊');
    await tap('保存');
    expect([namesOf(simulator), spacesOf()]).toEqual([page, 1]);
  }
  await tap('小熊');
  loseAnswers(simulator);
  await tap('删除');
  await tap('确定');
  // Here the answer to the deletion is lost, yet it has taken effect and is reported as a success,
  // not as a timeout.
  expect([namesOf(simulator), isShown('小熊'), spacesOf()]).toEqual([['BaiduNetHome'], false, 0]);
  expect(simulator.phone.toasts).toEqual(['网络超时，请检查网络环境', '删除成功']);
});

test('a search in a folder finds by name, whatever the case, and plays from the file on', async () => {
  const simulator = await openScreen('BaiduSpaceList', { ...stories, dir: '/英语启蒙', fsid: 200_030 });
  const push = jest.fn();
  // Stands in for the native call, so that the list meant for the device can be read from its
  // arguments.
  Object.assign(simulator.native.VLKNativePlugin, { pushCompilationsToDevice: push });
  await tap('搜索提取码空间');
  await type('搜索提取码空间', 'uNIT 第01');
  await tap('Unit 第012集.mp3');
  await tap('推送设备');
  const { subChannel } = push.mock.lastCall![0] as { subChannel: { list: { name: string }[]; index: number } };
  expect(subChannel).toMatchObject({ token: account.access_token });
  // The index must point at the file that was tapped, whatever its place among the ten.
  expect([subChannel.list.length, subChannel.list[subChannel.index]?.name]).toEqual([10, 'Unit 第012集.mp3']);
});

test('saved spaces are found by name, also when the opener had none yet, and an expired one is deleted', async () => {
  // No shareSpaceList is passed, so the first search has to load the spaces.
  const simulator = await openScreen('BaiduSpaceSearch', account);
  await type('搜索我的提取码', '没有');
  expect(isShown('没有搜索到相关内容哦')).toBe(true);
  await type('搜索我的提取码', '故事');
  expect([isShown('外教老师的故事'), isShown('假期故事'), isShown('删除')]).toEqual([true, true, false]);
  await type('搜索我的提取码', '去年');
  await tap('删除');
  expect(simulator.phone.toasts).toEqual(['删除成功']);
  // 14 was the expired one; the others keep their order.
  expect(accountOf(simulator.world).spaces.map(({ uid }) => uid)).toEqual([12, 13, 15]);
});

test('what is picked for goes along from a space that was found', async () => {
  // These travel through the params of the search, the space and its file list, and have to arrive
  // in the request that adds the file.
  const flags = { sessionId: 9001, resourceId: 55, isSchedule: true };
  const simulator = await openScreen('BaiduSpaceSearch', { ...account, ...flags });
  await type('搜索我的提取码', '外教');
  await tap('外教老师的故事');
  await tap('欢迎.mp3');
  await tap('加入熏听');
  await tap('确定');
  expect(lastTo(simulator, 'content')?.body).toMatchObject({ sessionId: 9001, resourceId: 55 });
});

test('spaces are saved in a new order, also when the opener had not loaded them; a failure keeps the page', async () => {
  // The loaded order is 12, 13, 14, 15. Moving 14 up by two gives 14, 12, 13, 15. Space 40 then
  // appears at the front in the world, but the dragged order doesn't know it, so it is saved at
  // the end. The first 完成 meets a server that is down, and the second still sends the dragged
  // order.
  const simulator = await walk('BaiduSpaceManager', [move('去年的广播剧 排序', -2)], { params: { list: [] } });
  accountOf(simulator.world).spaces.unshift({ uid: 40, name: '另一位家长的' });
  simulator.world.isServerDown = true;
  await tap('完成');
  simulator.world.isServerDown = false;
  await tap('完成');
  expect(simulator.phone.toasts).toEqual(['网络超时，请检查网络环境', '保存成功']);
  expect(lastTo(simulator, netDiskPaths.POST_SHARE_LINK_SORT)?.body).toEqual({ uids: [14, 12, 13, 15, 40] });
});

test('a new order is not lost without a question', async () => {
  // The first 返回 asks, and 继续 stays. The second move restores the loaded order, so the next 返回
  // closes without a question.
  const steps = [move('去年的广播剧 排序', -1), '返回', '继续', move('去年的广播剧 排序'), '返回'];
  expect(namesOf(await walk('BaiduSpaceManager', steps))).toEqual([]);
});

// A refusal is not a lost answer, so the controller's own text is shown and the page stays open.
// Nothing was moved, yet 完成 still sends the order.
testErrands([
  ['BaiduSpaceManager', ['完成'], { opens: 'BaiduSpaceManager', toasts: ['保存失败'] }, { scenario: 'writes-refused' }],
]);
