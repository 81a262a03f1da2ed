/*
 * Tests the home page through the simulator: each case opens it with parameters, a scenario or
 * changed answers, taps what a parent would see and checks texts, routes, toasts or requests. The
 * short errands stand in one table; longer cases cover signing in and out, membership, device
 * types and late or lost answers. The clock is set before each test because the expected end dates
 * depend on it.
 */
import { screen } from '@testing-library/react-native';
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { platformPaths } from '@/domain/netDisk/netDiskPaths';
import { accountOf } from '~simulator/areas/netdisk/netDisk';
import type { Simulator } from '~simulator/createSimulator';
import { CLOSED, move, search, testErrands } from '~simulator/testing/errands';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { currentDevice } from '~simulator/world/World';

/**
 * queryAllByText gives an empty list when nothing matches and accepts several matches, so the
 * helper throws neither on absent nor on repeated texts.
 */
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
/**
 * Only entry layers have routes to add; other kinds give none, and with no layers topRoute is
 * undefined.
 */
const routesOf = ({ phone }: Simulator) =>
  phone.getScreen().layers.flatMap((layer) => (layer.kind === 'entry' ? layer.routes : []));
const topRoute = (simulator: Simulator) => routesOf(simulator).at(-1);
const MEMBERSHIP = `/${platformPaths.MEMBERSHIP}`;
/**
 * The places of the tabs in HOME_TABS, counted from 0.
 */
const [FILES, COLLECTED, CIRCLES, SPACES, ACCOUNT] = [0, 1, 2, 3, 4];

// Memberships and shares end on some day.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

const ARRANGED = '故事馆 英语馆 新书架';

// A row names the page, the steps, what is then expected and, where needed, the scenario. A step
// is a text to tap unless search or move builds it.
testErrands([
  ['BaiduNetHome', ['搜索网盘文件', search('搜索', '国'), '三国演义'], { shows: '搜索三国演义 三国演义第001集.mp3' }],
  ['BaiduNetHome', ['搜索网盘文件', '取消', '返回'], { opens: CLOSED }],
  ['BaiduNetHome', ['收藏', '搜索我的收藏', search('搜索', '西'), '西游记'], { shows: '搜索西游记 西游记第001集.mp3' }],
  ['BaiduNetHome', ['网盘群', '小区绘本交换群'], { shows: '开场白.mp3', hides: '早安歌.mp3' }],
  ['BaiduNetHome', ['网盘群', '搜索网盘群', search('搜索', '绘本'), '小区绘本交换群'], { hides: '早安歌.mp3' }],
  [
    'BaiduNetHome',
    ['提取码空间'],
    { shows: '假期故事 2027-01-12 10:30:00到期 去年的广播剧 已失效 小鹿有声馆 永久有效' },
  ],
  ['BaiduNetHome', ['提取码空间', '搜索我的提取码空间', search('搜索', '小'), '小鹿有声馆'], { shows: ARRANGED }],
  [
    'BaiduNetHome',
    ['提取码空间', '排序', move('去年的广播剧 排序', -1), '完成'],
    { shows: '永久有效 去年的广播剧 已失效 假期故事' },
  ],
  ['BaiduNetHome', ['提取码空间', '粘贴网盘分享链接'], { opens: 'GenerateShareSpace' }, { scenario: 'empty' }],
  ['BaiduNetHome', ['提取码空间', '提取码'], { shows: '请在设备上输入提取码' }, { scenario: 'h1-device' }],
  ['BaiduNetHome', ['我的'], { shows: '极速会员 VelkoX百度网盘极速VIP会员 有效期至： 2028年01月06日 去续费' }],
  ['BaiduNetHome', ['我的', '去续费'], { opens: ['AppActiveH5Home', { title: '开通会员' }] }],
  ['BaiduNetHome', ['我的', '我的网盘设置', '返回', '提取码空间设置'], { opens: 'BaiduSpaceSetting' }],
  ['BaiduNetHome', ['我的', '提取码空间设置'], { opens: 'AppActiveH5Home' }, { scenario: 'disk-not-a-member' }],
]);

test('a parent lets the app into the disk, plays a folder on the device, keeps it there and finds it in the list', async () => {
  const { phone, world } = await openScreen('BaiduNetHome', {}, { scenario: 'disk-not-authorised' });
  await wait(600);
  await tap('授权并继续');
  await tap('故事');
  await tap('三国演义');
  await tap('推送播放');
  await tap('推送设备');
  expect(world.plays[0]?.track.name).toBe('三国演义第001集');
  await tap('下载至设备');
  await tap('确定');
  await settle();
  expect(phone.toasts).toEqual(['推送成功', '正在下载，请到下载列表查看']);
  await tap('返回');
  await tap('返回');
  await tap('下载列表');
  await tap('三国演义');
  expect([isShown('三国演义第001集.mp3'), isShown('下载中')]).toEqual([true, true]);
});

test('files can be seen before the net disk has named the account, and are played once it has', async () => {
  const user = { uk: 5501, baidu_name: '糖糖妈妈的网盘' };
  // The answer that names the account is held back until the test resolves it, so the list is seen
  // while the uk is unknown.
  const answers = Promise.withResolvers<object>();
  const { native } = await openScreen(
    'BaiduNetHome',
    {},
    { prepare: ({ server }) => server.on('GET', `/${platformPaths.USER}`, () => answers.promise) },
  );
  const push = jest.fn();
  Object.assign(native.VLKNativePlugin, { pushCompilationsToDevice: push });
  await tap('晚安曲.mp3');
  // The press waits in withAccount, as there is no uk yet; resolving the answer lets the same
  // press go on.
  expect(isShown('推送设备')).toBe(false);
  await settle(() => answers.resolve({ errno: 0, ...user }));
  await tap('推送设备');
  expect(push.mock.calls).toMatchObject([[{ ext: { playData: { userUK: 5501 } } }]]);
});

// One press in each tab proves which contents it opened with. A file plays without leaving the
// page, so its route stays BaiduNetHome; the others lead to pages of their own, and the two spaces
// to different ones.
test.each([
  [FILES, '晚安曲.mp3', 'BaiduNetHome'],
  [COLLECTED, '西游记', 'BaiduFileDetailList'],
  [CIRCLES, '小区绘本交换群', 'BaiduGroupFileList'],
  [SPACES, '外教老师的故事', 'BaiduSpaceList'],
  [SPACES, '小鹿有声馆', 'BaiduSpaceCategory'],
  [ACCOUNT, '网盘群设置', 'BaiduGroupSetting'],
])('tab %i opens with its own contents: %s leads to %s', async (initialPage, name, routeName) => {
  const simulator = await openScreen('BaiduNetHome', { initialPage: String(initialPage) });
  await tap(name);
  expect(topRoute(simulator)).toMatchObject({ routeName });
  expect(isShown('推送设备')).toBe(initialPage === FILES);
});

test('circles are for members; who becomes one meanwhile sees them on return', async () => {
  const { phone, world } = await openScreen('BaiduNetHome', {}, { scenario: 'disk-not-a-member' });
  await tap('网盘群');
  expect(isShown('搜索网盘群')).toBe(false);
  await tap('立即激活');
  // The membership changes in the simulated world while its page is open; closing that page sets
  // off the refresh bound to the return.
  accountOf(world).isMember = true;
  await settle(() => phone.close());
  expect([isShown('搜索网盘群'), isShown('大班家长故事会')]).toEqual([true, true]);
});

test('who looks through the tabs of a slow server waits for the membership only once', async () => {
  const { server } = await openScreen('BaiduNetHome', {}, { prepare: ({ world }) => (world.latency = 3000) });
  for (const tab of ['收藏', '提取码空间', '我的']) await tap(tab);
  await wait(12_000);
  // A new request on each tab change would raise this count above 1.
  expect([isShown('极速会员'), server.requests.filter(({ path }) => path === MEMBERSHIP).length]).toEqual([true, 1]);
});

test('whose membership could not be read is not taken for a non-member, and it can be read again', async () => {
  const { server } = await openScreen(
    'BaiduNetHome',
    { initialPage: CIRCLES },
    { prepare: (simulator) => simulator.server.on('GET', MEMBERSHIP, () => ({ errno: 31_034 })) },
  );
  // An error is shown and not the offer to join: a failed membership leaves isVip undefined, which
  // is not false.
  expect([isShown('立即激活'), isShown('服务器异常,请稍后再试')]).toEqual([false, true]);
  await tap('我的');
  expect([isShown('糖糖妈妈的网盘'), isShown('非会员'), isShown('未获取到会员信息')]).toEqual([true, false, true]);
  // From here the server answers, and the reload button asks again for the membership only, as
  // load skips what hasn't failed.
  server.on('GET', MEMBERSHIP, () => ({ errno: 0, data: { is_svip: 1, is_iot_svip: 0 } }));
  await tap('重新加载');
  expect([isShown('非会员'), isShown('立即开通'), isShown(/^有效期至/)]).toEqual([true, true, false]);
  expect(screen.getAllByText('开通vip后可使用该功能')).toHaveLength(2);
});

test.each([
  ['normal' as const, [true, true]],
  ['h1-device' as const, [false, true]],
  ['max-device' as const, [false, false]],
])('what the device can do is offered: %s', async (scenario, offered) => {
  await openScreen('BaiduNetHome', { initialPage: FILES }, { scenario });
  const hasDownloads = screen.queryByRole('button', { name: '下载列表' }) !== null;
  await tap('提取码空间');
  // hasDownloads is read before the switch of tabs, since the spaces tab has the sort button in
  // that place. An H1 device gives false and true.
  expect([hasDownloads, isShown('排序')]).toEqual(offered);
  expect(isShown('提取码')).toBe(scenario === 'h1-device');
});

test('only a space that has ended can be deleted here', async () => {
  const { phone } = await openScreen('BaiduNetHome', { initialPage: SPACES });
  expect(screen.getAllByLabelText(/^删除/)).toHaveLength(1);
  await tap('删除去年的广播剧');
  await tap('确定');
  expect([phone.toasts, isShown('去年的广播剧'), isShown('假期故事')]).toEqual([['删除成功'], false, true]);
});

test('what was collected from a space goes with it', async () => {
  await openScreen('BaiduNetHome', { initialPage: FILES }, { scenario: 'share-expired' });
  // Collects a folder whose entry names the space it came from by shareId, here 12. Deleting that
  // space must take this entry along and leave the others.
  await settle(() => BaiduApi.postEntranceJoin('BAIDUDISK', { contents: ['/睡前故事?shareId=12'] }));
  await tap('收藏');
  await tap('睡前故事');
  await tap('确定');
  expect([isShown('睡前故事'), isShown('西游记')]).toEqual([false, true]);
});

test.each([
  ['when the server says so', () => {}],
  ['when its answer was lost', loseAnswers],
])('another account can sign in after the old one has left, %s; no page of that stays open', async (_when, prepare) => {
  const simulator = await openScreen('BaiduNetHome', { initialPage: ACCOUNT });
  const { phone } = simulator;
  // Done after opening, so that only later answers are lost, among them the one to the unbind.
  prepare(simulator);
  await tap('退出账号');
  await tap('确定');
  expect(phone.getScreen().layers).toEqual([]);
  await settle(() => phone.openEntry('baiduNet', 'BaiduNetHome'));
  await wait(600);
  await tap('授权并继续');
  expect([isShown('爸爸的收藏'), isShown('儿歌')]).toEqual([true, false]);
});

test.each([
  ['vlkd2', '3.5.9.9', true],
  ['vlky1', '3.5.9.9', false],
  ['vlkd2', '3.6', false],
])('software that is too old for the disk is told of: %s %s', async (codeName, swVer, isTold) => {
  const { phone } = await openScreen(
    'BaiduNetHome',
    {},
    { prepare: ({ world }) => Object.assign(currentDevice(world)!, { codeName, swVer }) },
  );
  expect(isShown('百度网盘，设备需要设备3.6.0以上版本哦！')).toBe(isTold);
  // Confirming closes the page, which leaves no layer; otherwise the page stays as the one layer.
  if (isTold) await tap('知道了');
  expect(phone.getScreen().layers).toHaveLength(isTold ? 0 : 1);
});
