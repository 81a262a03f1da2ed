/*
 * Drives the sheet that copies shared files into the parent's own disk against the simulator, and
 * checks toasts, requests and what the account holds afterwards. openOver lays the sheet over a
 * page that stays beneath it, so a single remaining route means that the sheet has closed. The
 * press on 保存到此 starts the copying, so lost answers and replaced handlers have to be set up before
 * it.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { BaiduApi } from '@/domain/netDisk/BaiduApi';
import { platformPaths } from '@/domain/netDisk/netDiskPaths';
import { DApplication, DJumpManager } from '@/framework';
import { accountOf } from '~simulator/areas/netdisk/netDisk';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import type { Scenario } from '~simulator/world/scenarios';
import type { TransferParams } from '../../params';

const account = { access_token: 'simulated-net-disk-token', uk: 5501 };
const sLinkParam = { short_url: 'VelkoGushi2026abcdefgh', spwd: 'key-of-stories', fsid_list: '[200001]' };
/**
 * ondup and async stand here because a circle message is posted as it is, with only the path
 * added. For a link, begin adds both itself.
 */
const message = {
  type: '2',
  gid: '980001',
  msg_id: 'm1',
  from_uk: '67001',
  ondup: 'newcopy',
  async: '2',
  fs_ids: '[301001]',
};
const tag = { tag_ids: '["t2"]', type: '2', gid: '980001' };

const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const routesOf = ({ phone }: Simulator) =>
  phone.getScreen().layers.flatMap((layer) => (layer.kind === 'entry' ? layer.routes : []));

/**
 * The route map gives its pages in the order they were added, so the last is taken as the top one.
 * At least one page must be open.
 */
const topPage = () => [...DApplication.getRouteMap().values()].at(-1)!;

/** As the pages do that others' files are on. */
async function openOver(copied: object, scenario?: Scenario) {
  const simulator = await openScreen('GenerateShareSpace', account, { scenario });
  const params = { ...account, path: '/', ...copied } as TransferParams;
  await settle(() => DJumpManager.doJump({ code: 'BaiduTransferPath', params: { ...params } }, topPage()));
  return simulator;
}

// Folder 儿歌 is opened before saving, so each path starts with /儿歌. The tag's copy is sought as the
// folder plus pathName, which gives /儿歌/儿歌.
test.each([
  [{ operateType: 'collect', sLinkParam }, '/儿歌/睡前故事', ['转存成功', '收藏成功']],
  [
    { operateType: 'collect', transferType: 'groupShare', groupShare: message },
    '/儿歌/亲子共读',
    ['转存成功', '收藏成功'],
  ],
  [
    { operateType: 'collect', transferType: 'batchtransfer', groupShare: tag, pathName: '儿歌' },
    '/儿歌/儿歌',
    ['转存成功', '收藏成功'],
  ],
])('what was copied is collected where it lies, from each kind of share: %#', async (params, path, toasts) => {
  const simulator = await openOver(params);
  await tap('儿歌');
  await tap('保存到此');
  await wait(3000);
  expect([simulator.phone.toasts, routesOf(simulator).length]).toEqual([toasts, 1]);
  expect((await BaiduApi.getEntranceContentList('BAIDUDISK')).data).toContain(path);
});

test('what was copied for the device is downloaded by it', async () => {
  const { phone } = await openOver({ operateType: 'down', sLinkParam });
  await tap('儿歌');
  await tap('保存到此');
  await wait(3000);
  expect(phone.toasts).toEqual(['转存成功', '正在下载，请到下载列表查看']);
  const { data } = await BaiduApi.postBaiduDownFolderList({ uk: 5501, offset: 0, limit: 1000 });
  expect(data?.datas?.[0]?.path).toBe('/儿歌/睡前故事');
});

// The copy goes to the root, where /儿歌 already lies. The folder '/' becomes '' in the search,
// which then looks for additions starting with /儿歌. The old folder was listed before and drops
// out, so /儿歌(1) is left.
test('a tag is collected under the name that its copy got where its own was taken', async () => {
  await openOver({ operateType: 'collect', transferType: 'batchtransfer', groupShare: tag, pathName: '儿歌' });
  await tap('保存到此');
  await wait(3000);
  expect((await BaiduApi.getEntranceContentList('BAIDUDISK')).data?.at(-1)).toBe('/儿歌(1)');
});

// The link's reason is the fixed text for the status 'fail', while a message and a tag have theirs
// looked up by a code. The last case asks for the id 1 and must get its own reason, although the
// disk is full there too.
test.each([
  [{ sLinkParam }, '转存出错'],
  [{ transferType: 'groupShare', groupShare: message }, '百度网盘剩余空间不足'],
  [{ transferType: 'batchtransfer', groupShare: tag, pathName: '儿歌' }, '空间容量已满'],
  [{ sLinkParam: { ...sLinkParam, fsid_list: '[1]' } }, '文件不存在或提取码错误'],
])('what could not be copied is told, and the parent can choose another folder: %#', async (params, reason) => {
  const { phone } = await openOver({ operateType: 'dump', ...params }, 'disk-full');
  await tap('保存到此');
  await wait(3000);
  expect([phone.toasts, phone.getScreen().wait, isShown('保存到此')]).toEqual([[reason], null, true]);
});

test('the net disk is asked again only when it has answered, and no more once the sheet is closed', async () => {
  const simulator = await openOver({ operateType: 'down', sLinkParam });
  const { server, world, phone } = simulator;
  // For a link, 'running' is neither 'fail' nor 'success', so only closing the sheet can end the
  // asking here.
  server.on('GET', new URL(platformPaths.SHARE_TASK, 'https://x/').pathname, () => ({
    errno: 0,
    data: { status: 'running' },
  }));
  const questions = () => server.requests.filter(({ path }) => path.endsWith(platformPaths.SHARE_TASK)).length;
  // Answers now take 4 seconds, so 15.5 seconds have room for fewer than four of them one after
  // another.
  world.latency = 4000;
  await userEvent.press(screen.getByText('保存到此'));
  await wait(15_500);
  expect([questions(), phone.getScreen().wait]).toEqual([3, '正在查询转存']);
  await settle(() => topPage().dissmissViewController());
  await wait(15_000);
  expect([questions(), phone.getScreen().wait, phone.toasts]).toEqual([3, null, []]);
});

/** The net disk does what it is asked for, but its first answer never arrives. */
function loseAnswer({ server }: Simulator, path: string): void {
  // Kept before it is replaced below, and bound because it is then called without its server.
  const request = server.request.bind(server);
  let isLost = false;
  // The real request runs first, so the simulated disk has already changed when the caller gets
  // the 408. Other paths, and later calls to this one, get their true answers.
  server.request = async (method, url, body) => {
    const answer = await request(method, url, body);
    if (isLost || !url.includes(path)) return answer;
    isLost = true;
    return { error: 408 };
  };
}

test('a copied file is found, too, and not copied again', async () => {
  const simulator = await openOver({ operateType: 'dump', sLinkParam: { ...sLinkParam, fsid_list: '[200003]' } });
  loseAnswer(simulator, platformPaths.SHARE_TRANSFER);
  await tap('保存到此');
  await wait(15_000);
  expect(simulator.phone.toasts).toEqual(['转存成功']);
});

test('a copy is found that the net disk has made without an answer', async () => {
  const simulator = await openOver({ operateType: 'collect', sLinkParam });
  loseAnswer(simulator, platformPaths.SHARE_TRANSFER);
  await tap('保存到此');
  await wait(3000);
  expect(simulator.phone.toasts).toEqual(['转存成功', '收藏成功']);
  expect((await BaiduApi.getEntranceContentList('BAIDUDISK')).data?.at(-1)).toBe('/睡前故事');
});

test('a copy is not made again when only the question how far it is got lost', async () => {
  const simulator = await openOver({ operateType: 'dump', sLinkParam });
  const { phone, world } = simulator;
  loseAnswer(simulator, platformPaths.SHARE_TASK);
  await tap('保存到此');
  await wait(2000);
  await tap('保存到此');
  await wait(2000);
  expect(phone.toasts).toEqual(['网络超时，请检查网络环境', '转存成功']);
  // A second copy would have got this name, so its absence shows that the second press went on
  // with the first copy.
  expect(accountOf(world).tree.find('/睡前故事(1)')).toBeUndefined();
});

// The page below, the root, 故事 and 西游记 make four routes. Back leaves three, and 关闭 takes all the
// folder pages away at once.
test('back leads one folder up, and closing the third one to the page below all', async () => {
  const simulator = await openOver({ operateType: 'dump', sLinkParam });
  for (const folder of ['故事', '西游记']) await tap(folder);
  expect(routesOf(simulator)).toHaveLength(4);
  await tap('返回');
  expect([routesOf(simulator).length, isShown('三国演义')]).toEqual([3, true]);
  await tap('西游记');
  await tap('关闭');
  expect(routesOf(simulator)).toMatchObject([{ routeName: 'GenerateShareSpace' }]);
});

test('copies are not made again when only collecting them has failed', async () => {
  const { server, phone, world } = await openOver({ operateType: 'collect', sLinkParam });
  const isCopy = ({ path }: { path: string }) => path.endsWith(platformPaths.SHARE_TRANSFER);
  // This refuses the collecting but not the copying, so 转存成功 still comes first. The second press
  // then adds only 收藏成功.
  world.areWritesRefused = true;
  await tap('保存到此');
  await wait(3000);
  world.areWritesRefused = false;
  await tap('保存到此');
  expect(phone.toasts).toEqual(['转存成功', '服务器正在维护，暂时不能修改', '收藏成功']);
  expect(server.requests.filter(isCopy)).toHaveLength(1);
});
