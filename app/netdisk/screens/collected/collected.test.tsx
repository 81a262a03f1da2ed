/*
 * Drives the pages for collected folders on a simulated phone and server: taking items out,
 * leaving without saving, searching and opening. The tests look at toasts, visible text, the
 * bodies of POST requests and the page on top, so they prove what was sent and opened as well as
 * what is drawn.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { CollectedItem } from '@/domain/netDisk/CollectedItem';
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { DApplication } from '@/framework';
import { FileTree } from '~simulator/areas/netdisk/FileTree';
import { accountOf } from '~simulator/areas/netdisk/netDisk';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const account = { access_token: 'simulated-net-disk-token', uk: 5501 };

const isShown = (text: string) => screen.queryAllByText(text).length > 0;
/**
 * Takes the contents of every POST, whatever its path, so an empty result means that nothing at
 * all was written.
 */
const writesOf = ({ server }: Simulator) =>
  server.requests
    .filter(({ method }) => method === 'POST')
    .map(({ body }) => (body as { contents: string[] }).contents);
const topPage = () => [...DApplication.getRouteMap().values()].at(-1)!;

async function search(keyword: string): Promise<void> {
  const field = screen.getByPlaceholderText('搜索收藏');
  // One test searches several times on the same page, and typing would add to the keyword that is
  // still in the field.
  await userEvent.clear(field);
  await userEvent.type(field, keyword, { submitEditing: true });
  await settle();
}

test('what was taken out is saved and gone from the home page, too', async () => {
  const simulator = await openScreen('BaiduNetHome', { initialPage: 1 });
  await tap('管理');
  await tap('编辑');
  await tap('移除儿歌');
  // Taking an item out changes only the page. The one write comes with 完成, and it carries the list
  // that remains and not the item that went.
  expect(writesOf(simulator)).toEqual([]);
  await tap('完成');
  expect([simulator.phone.toasts, writesOf(simulator)]).toEqual([['保存成功'], [['/故事/西游记']]]);
  await tap('返回');
  expect([isShown('管理'), isShown('西游记'), isShown('儿歌')]).toEqual([true, true, false]);
});

test('without the device nothing is edited, and a list that could not be read is never written', async () => {
  const simulator = await openScreen('BaiduCollectSort', {}, { scenario: 'device-offline' });
  await tap('编辑');
  expect([simulator.phone.toasts, isShown('完成')]).toEqual([['设备不在线，请联网后再试'], false]);
  // The read is answered with code 500. The page then offers to load again and has no edit button,
  // so there is no way to save an empty list over the stored one.
  const refuse = ({ server }: Simulator) =>
    server.on('GET', guardPaths.GET_ENTRANCE_CONTENT_LIST, () => ({ code: 500 }));
  await openScreen('BaiduCollectSort', {}, { prepare: refuse });
  expect([isShown('编辑'), isShown('重新加载')]).toEqual([false, true]);
});

test('what is not saved stays to be saved, or is given up knowingly', async () => {
  const { phone } = await openScreen('BaiduCollectSort', {}, { scenario: 'writes-refused' });
  await tap('编辑');
  await tap('移除儿歌');
  await tap('完成');
  expect([phone.toasts, isShown('完成')]).toEqual([['服务器正在维护，暂时不能修改'], true]);
  await tap('返回');
  expect(isShown('确认取消编辑收藏吗?')).toBe(true);
  await tap('取消');
  // Cancelling the question leaves the page as the one layer; confirming it the second time closes
  // that one, too.
  expect(phone.getScreen().layers).toHaveLength(1);
  await tap('返回');
  await tap('确定');
  expect(phone.getScreen().layers).toEqual([]);
});

test.each([
  ['however many are called alike', '/故事', 'BaiduFileDetailListController', []],
  ['unless its space was deleted', '/睡前故事?shareId=99', 'BaiduCollectSearchController', ['该文件夹已不存在']],
])('a collected folder opens, %s', async (_when, item, pageName, toasts) => {
  // 故事0 to 故事599 lie in 待整理 beside the real /故事, so whatever looks the folder up by name has 600
  // near matches to get past.
  const alike = Object.fromEntries(Array.from({ length: 600 }, (_, index) => [`故事${index}`, {}]));
  const tree = new FileTree({ 待整理: alike, 故事: { '月亮船.mp3': null } }, 400_000);
  const { phone } = await openScreen(
    'BaiduCollectSearch',
    { ...account, collectList: [item] },
    { prepare: ({ world }) => Object.assign(accountOf(world), { tree }) },
  );
  await search('故事');
  await tap(new CollectedItem(item).title);
  expect([topPage().pageName, phone.toasts]).toEqual([pageName, toasts]);
});

test('a search looks at the whole item as written, and opens folders of the disk and of spaces', async () => {
  const collectList = [
    '/儿歌',
    '/stories/Bedtime',
    '/睡前故事?shareId=12',
    '/故事馆/睡前/小兔子的一天?customFolderId=730003&shareId=15',
  ];
  const pick = { resourceType: 'addSimpleMode', isSchedule: false };
  const { phone } = await openScreen('BaiduCollectSearch', { ...account, collectList, ...pick });
  // Matching respects case: bedtime doesn't occur in /stories/Bedtime, while Bedtime does.
  await search('bedtime');
  expect(isShown('没有搜索到相关内容哦')).toBe(true);
  await search('Bedtime');
  await tap('Bedtime');
  // The item is in the collected list, but no such folder is found on the disk, so opening it ends
  // with a toast.
  expect(phone.toasts).toEqual(['该文件夹已不存在']);
  const opened: unknown[] = [];
  // Two of these keywords stand behind the question mark, where no title shows them. The slash
  // matches all four items, shareId two of them and customFolderId one.
  for (const [keyword, name] of [
    ['/', '儿歌'],
    ['shareId', '睡前故事'],
    ['customFolderId', '小兔子的一天'],
  ] as const) {
    await search(keyword);
    await tap(name);
    opened.push([topPage().pageName, topPage().getParams()]);
    // The opened page is closed so that the next round types into the search page again.
    await settle(() => topPage().dissmissViewController());
  }
  // An item without a query opens as a folder of the disk, one with shareId as a space, and one
  // that also has customFolderId as a folder of a category. On the way shareId becomes a number,
  // 12, while folderId stays text.
  expect(opened).toMatchObject([
    ['BaiduFileDetailListController', { ...pick, parent_path: '/儿歌', fs_id: 88_001 }],
    ['BaiduSpaceListController', { ...pick, uid: 12, dir: '/睡前故事', isFromCollect: true }],
    ['BaiduSpaceCategoryFilesController', { ...pick, uid: 15, folderId: '730003', dir: '/故事馆/睡前/小兔子的一天' }],
  ]);
});
