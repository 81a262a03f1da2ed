/*
 * Drives the pages of share circles the way a parent would: openScreen opens a page by its route
 * name, and taps and searches go by the texts on the screen. Results are read from those texts,
 * from the plays of the simulated world, from the requests its server got, or from the params of
 * the page on top. The expected names, ids and counts belong to the simulated circle 980001, so
 * they change with its data.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import type { Scenario } from '~simulator/world/scenarios';

const account = { access_token: 'simulated-net-disk-token', uk: 5501 };
/**
 * With fileType 'all' the list page tells its view that it is the root, and the view then draws no
 * action bar.
 */
const circle = { ...account, fileType: 'all', gid: '980001', name: '大班家长故事会' };
/**
 * The order matters: slice(1) below drops the download and slice(0, -1) the course, and filtering
 * keeps this order wherever the buttons stand.
 */
const ACTIONS = ['下载至设备', '收藏', '推送播放', '转存', '加入熏听'];

/**
 * queryAllByText gives an empty list where getAllByText would throw, so this can also tell that a
 * text is absent.
 */
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const topPage = () => [...DApplication.getRouteMap().values()].at(-1)!;

async function search(hint: string, keyword: string): Promise<void> {
  const field = screen.getByPlaceholderText(hint);
  // Tests search several times in the same field; without clearing, 'abc' and then '故事' would be
  // sent as 'abc故事'.
  await userEvent.clear(field);
  await userEvent.type(field, keyword, { submitEditing: true });
  await settle();
}

test('a circle shows its tags and all that was posted, and the device plays from the file that is pressed', async () => {
  const { world } = await openScreen('BaiduGroupFileList', circle);
  expect(screen.getAllByText(/^(英语磨耳朵|儿歌|亲子共读|开场白|早安歌|活动安排)/).length).toBe(5);
  expect(ACTIONS.filter(isShown)).toEqual([]);
  await tap('收玩具歌.mp3');
  expect(isShown('是否推送至设备，并且从当前开始播放？')).toBe(true);
  await tap('推送设备');
  expect(world.plays[0]?.track.name).toBe('收玩具歌.mp3');
});

test.each<[Scenario, string[]]>([
  ['normal', ACTIONS],
  ['max-device', ACTIONS.slice(1)],
  ['h1-device', ACTIONS.slice(1)],
])('what can be done with a tag and with a folder: %s', async (scenario, actions) => {
  await openScreen('BaiduGroupFileList', circle, { scenario });
  await tap('儿歌');
  // The list page offers the course only with an fs_id, which a tag lacks: 'normal' leaves four of
  // the five actions here, the other devices three.
  expect(ACTIONS.filter(isShown)).toEqual(actions.slice(0, -1));
  await tap('返回');
  await tap('亲子共读');
  expect(ACTIONS.filter(isShown)).toEqual(actions);
});

test('a tag is copied as a whole, a folder by its message', async () => {
  await openScreen('BaiduGroupFileList', circle);
  const copy = async (action: string) => {
    await tap(action);
    await tap('确定');
    // The params are read before the page is dismissed; after that the list is on top again, ready
    // for the next action.
    const { groupShare, ...params } = topPage().getParams() as { groupShare: Record<string, string> };
    await settle(() => topPage().dissmissViewController());
    return [params, groupShare];
  };
  await tap('儿歌');
  const tag = { transferType: 'batchtransfer', pathName: '儿歌' };
  // Collecting a tag names its messages and leaves tag_ids an empty list. Both are JSON text,
  // since groupShare holds only strings.
  expect(await copy('收藏')).toMatchObject([
    { ...tag, operateType: 'collect' },
    { msg_ids: '["m4"]', tag_ids: '[]' },
  ]);
  // Copying the same tag to the disk names the tag itself, 't2'.
  expect(await copy('转存')).toMatchObject([{ ...tag, operateType: 'dump' }, { tag_ids: '["t2"]' }]);
  await tap('返回');
  await tap('亲子共读');
  // The folder's own id comes from the simulated data, so only its form is checked: a list of one
  // number.
  expect(await copy('下载至设备')).toMatchObject([
    { transferType: 'groupShare', operateType: 'down', pathName: '亲子共读' },
    { gid: '980001', msg_id: 'm1', from_uk: '67001', fs_ids: expect.stringMatching(/^\[\d+\]$/) },
  ]);
});

test('a tag under which only folders were posted is downloaded, too', async () => {
  await openScreen('BaiduGroupFileList', circle);
  await tap('英语磨耳朵');
  await tap('下载至设备');
  expect(isShown('确认转存并下载英语磨耳朵至设备吗？')).toBe(true);
});

test('all files of a folder begin a course', async () => {
  const { server } = await openScreen('BaiduGroupFileList', circle);
  await tap('亲子共读');
  await tap('加入熏听');
  expect(isShown(/^确认将当前目录下的150首音频添加至日程吗/)).toBe(true);
  await tap('确定');
  // Takes the last request of this kind; its body alone must hold all 150 files.
  const added = server.requests.findLast(({ path }) => path.endsWith('contents/add'))?.body as { datas: object[] };
  expect([added.datas.length, topPage().pageName]).toEqual([150, 'EdifyAdjustPlanNewController']);
});

test('circles are found by name, and files in one, however deep they lie', async () => {
  const { world } = await openScreen('BaiduGroupSearch', {
    ...account,
    groupRecords: [{ gid: '980001', name: '大班家长故事会' }, { gid: '980002', name: 'ABC' }, { gid: '980003' }],
  });
  // Case counts: 'abc' doesn't find the circle 'ABC'.
  await search('搜索网盘群', 'abc');
  expect(isShown('没有搜索到相关内容哦')).toBe(true);
  await search('搜索网盘群', '故事');
  await tap('大班家长故事会');
  await tap('搜索网盘文件');
  await search('搜索群文件', '没有这样的文件');
  expect(isShown('没有搜索到任何内容')).toBe(true);
  await search('搜索群文件', 'W1');
  await tap('W1 第002集.mp3');
  await tap('推送设备');
  expect(world.plays[0]?.track.name).toBe('W1 第002集.mp3');
  await search('搜索群文件', 'Week');
  await tap('Week 1');
  expect(isShown('W1 第001集.mp3')).toBe(true);
});
