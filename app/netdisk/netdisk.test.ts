/*
 * Drives the pages and folder classes of the net disk against a simulated phone, server and
 * device, and checks what reaches them: pushes, requests, toasts and opened pages. The tables walk
 * through whole pages by the labels that are pressed; many other tests open a page called
 * 'Example', build a folder themselves and read what was pushed from a replaced native method.
 * Folder methods that ask the parent first are started without being awaited, since they can't end
 * before the test has pressed the button.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { netDiskPaths } from '@/domain/netDisk/netDiskPaths';
import { BaiduFileEntity } from '@/domain/netDisk/records/BaiduFileEntity';
import { DApplication } from '@/framework';
import { type Step, search, testErrands, walk } from '~simulator/testing/errands';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { switchChild } from '~simulator/testing/switchChild';
import type { Scenario } from '~simulator/world/scenarios';
import { DiskSignIn } from './flows/DiskSignIn';
import { hearDownloadReplies } from './flows/downloadReplies';
import { CircleFolder } from './folders/CircleFolder';
import { OwnFolder, RootFolder } from './folders/OwnFolder';
import { ShareFolder } from './folders/ShareFolder';
import { SpaceFolder } from './folders/SpaceFolder';
import type { TransferParams } from './params';
import { PickTarget } from './records/PickTarget';

/**
 * Has to equal what the simulated server hands out, because the sign-in tests compare their answer
 * with it.
 */
const account = { access_token: 'simulated-net-disk-token', uk: 5501 };
/**
 * The page that was opened last, looked up anew at each call because a jump changes the answer.
 * Some page must be open already.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;

type Options = Parameters<typeof openScreen>[2];

/** Some page of the app, and what it sends to the device. */
async function openPage(options?: Options) {
  const simulator = await openScreen('Example', {}, options);
  const push = jest.fn();
  // From here on a push ends in the mock and not in the simulated device, so tests that look at
  // `world.plays` can't use this helper. `lastPush` gives undefined as long as nothing was pushed.
  Object.assign(simulator.native.VLKNativePlugin, { pushCompilationsToDevice: push });
  return { ...simulator, lastPush: () => push.mock.lastCall?.[0] as Record<string, never> | undefined };
}

const share = { shortURL: 'VelkoGushi2026abcdefgh', spwd: 'key-of-stories', shareid: 7301, shareUk: 66001 };
/**
 * Without `dir` and `fsid` this is the root of the share, which goes by the `uid` 12. Tests that
 * need a folder inside it add those fields.
 */
const space = { ...share, uid: 12, isCreated: true, name: '外教老师的故事' };

/**
 * Loads the first page only and puts it in the order of the folder, on which the tests that pick a
 * file by its index rely.
 */
const load = async (folder: OwnFolder | ShareFolder | CircleFolder) =>
  folder.arrange((await folder.load({ offset: 0 })).rows);

// Each row names a page, the steps taken on it and what must follow; the fourth entry sets
// parameters of the page. The two rows that collect show how the kinds differ: a folder of the own
// disk sends its bare path, one of a custom space adds two ids to it.
testErrands([
  ['BaiduFileDetailList', ['搜索儿歌', search('搜索', '集')], { shows: '还没有内容哦' }],
  ['BaiduFileDetailList', ['收藏', '确定'], { to: 'contents/join', sends: { contents: ['/儿歌'] } }],
  [
    'BaiduSpaceCategoryFiles',
    ['收藏', '确定'],
    { to: 'contents/join', sends: { contents: ['/故事馆/睡前/小兔子的一天?customFolderId=730003&shareId=15'] } },
  ],
  ['BaiduSpaceList', ['睡前故事', '下载至设备'], { shows: '确认转存并下载睡前故事至设备吗？' }],
  [
    'BaiduSpaceList',
    ['睡前故事', '添加', '确定'],
    { sends: { sourceType: 'BAIDU_SHARE_SPACE', sourceId: 200_001 } },
    { params: { resourceType: 'addSimpleMode' } },
  ],
  ['BaiduSpaceCategory', ['删除', '确定'], { to: 'sharelink/15/delete' }],
  ['BaiduSpaceCategory', ['搜索提取码空间'], { opens: 'BaiduSpaceCategorySearch' }],
  ['BaiduSpaceCategoryDetail', ['搜索提取码空间'], { opens: 'BaiduSpaceCategorySearch' }],
  ['BaiduSpaceCategoryDetail', ['月亮上的猫'], { shows: '月亮猫第001集.mp3' }],
]);

test.each<[page: string, steps: Step[], name: string, scenario: Scenario]>([
  ['BaiduNetHome', ['生日录像.mp4'], '生日录像.mp4', 'normal'],
  ['BaiduFileDetailList', ['小星星.mp3'], '小星星.mp3', 'max-device'],
  ['BaiduGroupFileList', ['收玩具歌.mp3'], '收玩具歌.mp3', 'max-device'],
  ['BaiduGroupFileList', ['亲子共读', '推送播放', '推送设备'], '共读第001集.mp3', 'max-device'],
  ['BaiduSpaceList', ['欢迎.mp3'], '欢迎.mp3', 'max-device'],
  ['BaiduSpaceCategoryFiles', ['小兔子第003集.mp3'], '小兔子第003集.mp3', 'normal'],
])('%s: the device begins with what was pressed: %j', async (page, steps, name, scenario) => {
  // All rows end with the same press that confirms the push, so it is added here and left out of
  // the table.
  const { world } = await walk(page, [...steps, '推送设备'], { scenario });
  expect(world.plays[0]?.track.name).toBe(name);
});

test('a parent who has not let the app into the net disk is led there, and comes back', async () => {
  const { phone } = await openPage({ scenario: 'disk-not-authorised' });
  const signIn = new DiskSignIn(page(), { returnTo: () => ({ code: 'Example', params: { uid: 3 } }) });
  // Not awaited, because the sign-in leads away to another page instead of answering here.
  void signIn.get();
  await wait(600);
  expect(phone.getScreen().layers).toMatchObject([{ kind: 'native', code: 'AppActiveH5Home' }]);
  await tap('授权并继续');
  expect(phone.getScreen().layers).toMatchObject([{ kind: 'entry', props: { routeName: 'Example' } }]);
  // A new instance asks after the permission was given, and now gets the account without leaving
  // the page.
  const again = new DiskSignIn(page(), { returnTo: () => ({ code: 'Example' }) });
  expect(await again.get()).toEqual(account);
});

test('a sign-in that has failed is tried again when somebody asks again', async () => {
  const { world } = await openPage({ scenario: 'server-down' });
  const signIn = new DiskSignIn(page(), { returnTo: () => ({ code: 'Example' }) });
  await expect(signIn.get()).rejects.toBeDefined();
  // The same instance is asked again on purpose: a rejected attempt must not be kept as its
  // lasting answer.
  world.isServerDown = false;
  expect(await signIn.get()).toEqual(account);
});

test('a server that answers nothing is not taken for one that wants the parent to sign in', async () => {
  const { phone, server } = await openPage();
  // The answer reports success but holds no data. If that were taken for a missing permission, a
  // second layer would open, which the count at the end rules out.
  server.on('GET', netDiskPaths.GET_BAIDU_TOKEN, () => ({ code: 200 }));
  const signIn = new DiskSignIn(page(), { returnTo: () => ({ code: 'Example' }) });
  await expect(signIn.get()).rejects.toBeDefined();
  expect(phone.getScreen().layers).toHaveLength(1);
});

test('a file of the own disk is played first, and the others follow it', async () => {
  const { lastPush } = await openPage();
  const folder = new OwnFolder(account, { path: '/故事/西游记', name: '西游记' });
  const files = await load(folder);
  // Index 49 is episode 50. The 100 files pushed run from there to the end of the folder and go on
  // from episode 1 to 41, so the first and last names prove both the turn and the limit.
  void folder.play(page(), files, files[49]!);
  await settle();
  await tap('推送设备');
  const { list, ...more } = (lastPush() as { subChannel?: { list: { name: string }[] } }).subChannel!;
  expect(list).toHaveLength(100);
  expect([list[0], list[99]].map((item) => item?.name)).toEqual(['西游记第050集', '西游记第041集']);
  // The config holds nothing but the token, so no subtitles went along for this folder.
  expect(more).toEqual({ index: 0, config: { token: account.access_token } });
  expect(lastPush()).toMatchObject({ channel: 'cloud', ext: { type: 'playPath', playData: { path: '/故事/西游记' } } });
});

test('subtitles go along, and a device of the Max class only gets the command', async () => {
  const play = async (options?: Options) => {
    const { lastPush } = await openPage(options);
    const folder = new OwnFolder(account, { path: '/儿歌/英文儿歌', name: '英文儿歌' });
    const files = await load(folder);
    // `load` starts the subtitle query without waiting for it. Without this pause the push could
    // find no subtitles yet.
    await settle();
    void folder.playAll(page(), files);
    await settle();
    await tap('推送设备');
    return lastPush();
  };
  // The title is the file name without its extension, while the path keeps it.
  const subtitles = [expect.objectContaining({ title: 'ABC Song', path: '/儿歌/英文儿歌/ABC Song.lrc' })];
  expect(await play()).toMatchObject({ subChannel: { config: { subtitles } } });
  // The two keys leave no room for `subChannel`, which carries the list and the config for other
  // devices.
  expect(Object.keys((await play({ scenario: 'max-device' })) ?? {})).toEqual(['packageName', 'data']);
});

test('the home page looks for the device when the parent has agreed', async () => {
  const { lastPush, phone } = await openPage({ scenario: 'device-offline' });
  const folder = new RootFolder(account);
  const files = await load(folder);
  // Folders may stand before the files, so the first real file is searched for and not taken by
  // index.
  void folder.play(page(), files, files.find(({ isFolder }) => !isFolder)!);
  await settle();
  await tap('推送设备');
  // The question could be confirmed although the device is offline, which shows that the device is
  // looked for afterwards. Then nothing is pushed, and the parent sees a single message.
  expect([lastPush(), phone.toasts]).toEqual([undefined, ['设备不在线，请联网后再试']]);
});

test.each([
  ['normal' as const, '正在下载，请到下载列表查看', '三国演义'],
  ['device-full' as const, '设备空间不足，请清理设备后再下载', '儿歌'],
])('the device downloads a folder and says so once: %s', async (scenario, text, first) => {
  const { phone } = await openPage({ scenario });
  // Has to listen before the download is asked for, so that no reply of the device is missed.
  hearDownloadReplies();
  const folder = new OwnFolder(account, { path: '/故事/三国演义', name: '三国演义' });
  const files = await load(folder);
  void folder.download(page(), files);
  await settle();
  await tap('确定');
  await settle();
  // Comparing the whole list also catches a message that is shown twice.
  expect(phone.toasts).toEqual([text]);
  const { data } = await BaiduApi.postBaiduDownFolderList({ uk: 5501, offset: 0, limit: 1000 });
  // After a success the new folder heads the download list; when the device is full, another one
  // is still at its head.
  expect(data?.datas?.[0]?.name).toBe(first);
});

test('what lies at the root of a space is copied by its own ids, and is then on the own disk', async () => {
  await openPage();
  const folder = new ShareFolder(account, space);
  const files = await load(folder);
  // oxlint-disable-next-line typescript/dot-notation -- the page that copies gets it as its parameters
  const { sLinkParam } = folder['transferOf'](files) as TransferParams;
  const query = { access_token: account.access_token };
  const { data } = await BaiduApi.postBaiduShareTransfer(query, { ...sLinkParam, to_path: '/儿歌' });
  const ask = () => BaiduApi.getBaiduShareTransferTaskQuery({ ...query, task_id: data?.task_id });
  // The server copies in a task of its own: the request returns while it is still running, so the
  // own disk may be read only after the task reports success.
  expect((await ask()).data?.status).toBe('running');
  await wait(2000);
  expect((await ask()).data?.status).toBe('success');
  const names = (await load(new OwnFolder(account, { path: '/儿歌' }))).map((file) => file.server_filename);
  // The target folder may hold other files as well, so only the copied names are asked for.
  expect(names).toEqual(expect.arrayContaining(['睡前故事', '欢迎.mp3']));
});

test('a large share comes at once, and one that has ended says why', async () => {
  const { world } = await openPage();
  const folder = new ShareFolder(account, { ...space, dir: '/英语启蒙' });
  // 131 rows can't come from one page of 100, so a single call must have read on by itself until a
  // page wasn't full.
  expect(await folder.load({ offset: 0 })).toMatchObject({ isOver: true, rows: { length: 131 } });
  const ended = await openPage({ scenario: 'share-expired' });
  expect(ended.world).not.toBe(world);
  // The folder is still the one made before the second opening, but its request now meets the
  // server of the new scenario.
  await expect(folder.load({ offset: 0 })).rejects.toMatchObject({ code: 13_002, msg: '分享已取消' });
});

test('files of several messages each name their own', async () => {
  const { lastPush } = await openPage();
  const folder = new CircleFolder(account, { fileType: 'all', gid: '980001' });
  const files = await load(folder);
  // Only two of the files have a tag, although four are pushed below; the tag therefore can't tell
  // which message each file belongs to.
  expect(files.flatMap((file) => folder.findTag(file)?.name ?? [])).toEqual(['英语磨耳朵', '儿歌']);
  void folder.playAll(page(), files);
  await settle();
  await tap('推送设备');
  const { list } = (lastPush() as { subChannel?: { list: { extraData: string }[] } }).subChannel!;
  expect(list.map(({ extraData }) => (JSON.parse(extraData) as { msgId: string }).msgId)).toEqual([
    'm1',
    'm2',
    'm2',
    'm2',
  ]);
});

test('picked files join what they were picked for, or begin a new course', async () => {
  const { server } = await openPage();
  // `fsid` 4 differs from both `folderId` 9 and the `uid` 12 of the space, so it is taken as the
  // folder's own number without a search, and is expected as `resourceId`.
  const folder = new SpaceFolder(account, { ...space, fsid: 4, folderId: 9 });
  // With two dots in the name, the expected 'a.b' proves that only the last extension is cut off.
  const files = BaiduFileEntity.ofCustomSpace([{ uid: 1, fsId: 77, name: 'a.b.mp3', path: '/a.b.mp3' }]);
  const add = async (pick: PickTarget) => {
    void folder.addToCourse(page(), files, pick);
    await settle();
    await tap('确定');
    // Takes the latest matching request, since the second call would otherwise read the body of
    // the first.
    return server.requests.findLast(({ path }) => path.endsWith('contents/add'))?.body;
  };
  const resources = [{ uid: 4, type: 'BAIDU_PAN_SHARE', shareInfo: { uk: 66001 } }];
  const datas = [{ contentId: 77, name: 'a.b', resourceId: 4 }];
  // With -1 for both numbers the files belong to nothing yet: a new course is begun, and its
  // number 9001 is sent along with the folder's own 4.
  const begun = await add(new PickTarget({ resourceId: -1, sessionId: -1 }));
  expect(begun).toMatchObject({ sessionId: 9001, resourceId: 4, resources, datas });
  expect(page().pageName).toBe('EdifyAdjustPlanNewController');
  // Here a target is given, so its `resourceId` 55 is kept and the folder's number 4 isn't used.
  expect(await add(new PickTarget({ sessionId: 9001, resourceId: 55 }))).toMatchObject({ resourceId: 55, datas });
});

test('the host learns which pages are open, but not what opens the net disk', async () => {
  const params = { ...account, parent_path: '/故事', link: 'https://pan', pwd: 'ab12' };
  const { phone } = await openScreen('BdNetDiskAdd', params);
  const [layer] = phone.getScreen().layers;
  const [route] = layer?.kind === 'entry' ? layer.routes : [];
  expect(route).toMatchObject({ routeName: 'BdNetDiskAdd' });
  // The whole route is searched as text, so a token, address or password nested deep in its
  // parameters would be found too.
  expect(JSON.stringify(route)).not.toMatch(/simulated-net-disk-token|https:|ab12/);
});

test.each([
  ['BaiduGroupSearch', {}, '搜索网盘群', '大班家长故事会'],
  ['BaiduDownSearch', { isFile: true }, '搜索下载文件', '儿歌'],
  ['BaiduDownSearch', { isFile: false, folderId: 4001 }, '搜索下载文件', '小星星.mp3'],
])('%s finds what the page below could not load: %p', async (route, params, hint, name) => {
  await openScreen(route, { ...account, ...params });
  await userEvent.type(screen.getByPlaceholderText(hint), name, { submitEditing: true });
  await settle();
  expect(screen.getByText(name)).toBeTruthy();
});

test('picker flags go from page to page whole', () => {
  const simple = new PickTarget({ resourceType: 'addSimpleMode', isSchedule: true, resourceId: 3 });
  // `isSchedule` was given as true but reads false in simple mode, both on the object and in what
  // is handed on.
  expect([simple.isSimpleMode, simple.isSchedule, simple.forPicking.isSchedule]).toEqual([true, false, false]);
  const course = new PickTarget({ courseId: '5', endCourseId: 2, resourceType: '' });
  // Outside simple mode `isSchedule` is true without having been given. The ids keep their types:
  // '5' stays a string and 2 a number.
  expect(course.forPicking).toEqual({ courseId: '5', endCourseId: 2, isSchedule: true });
  expect(course.isContinueAdd).toBe(true);
});

test('for another child the folders of the first one close, and the home page shows what that child has', async () => {
  const simulator = await openScreen('BaiduNetHome');
  await tap('故事');
  await tap('西游记');
  await switchChild(simulator, 304);
  await settle();
  expect(page().pageName).toBe('BaiduNetHomeController');
  // Both checks are needed: '戏曲' shows that the new child's content has come, and the missing '故事'
  // that the first child's has gone.
  expect([screen.queryByText('戏曲') !== null, screen.queryByText('故事')]).toEqual([true, null]);
  // Earlier requests rightly carried the first child's token, so only those from the last token
  // request onwards are looked at. Requests without a token are skipped; one that still used the
  // old token would add a second value to the set.
  const since = simulator.server.requests.findLastIndex(({ path }) => path.includes('token'));
  const tokens = simulator.server.requests.slice(since).flatMap(({ query }) => query.access_token ?? []);
  expect(new Set(tokens)).toEqual(new Set(['net-disk-token-of-another-family']));
});
