/*
 * Runs the screens of the user's own disk against the simulator: browsing a folder, picking files
 * for a course or a folder for the simple mode, and searching. Each test opens a screen by its
 * route name, taps what is visible, and then checks the texts, the toasts, the top route, the last
 * request or what the device plays.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const account = { access_token: 'simulated-net-disk-token', uk: 5501 };
const songs = { ...account, parent_path: '/儿歌', name: '儿歌', fs_id: 88_001 };
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
/**
 * Undefined unless the topmost layer is an entry with routes.
 */
const topRoute = ({ phone }: Simulator) => {
  const layer = phone.getScreen().layers.at(-1);
  return layer?.kind === 'entry' ? layer.routes.at(-1) : undefined;
};
const chosen = () =>
  screen.queryAllByRole('checkbox', { checked: true }).map(({ props }) => props.accessibilityLabel as string);

async function search(keyword: string): Promise<void> {
  const field = screen.getByPlaceholderText('搜索网盘文件');
  // A test may search twice: without this the second keyword would be typed behind the first.
  await userEvent.clear(field);
  await userEvent.type(field, keyword, { submitEditing: true });
  await settle();
}

test('files of a folder begin a new course: all of them or some, and in the folders below, too', async () => {
  const simulator = await openScreen('BaiduFileDetailList', songs);
  await tap('加入熏听');
  // The first tap begins the picking; this one tries to finish it with nothing ticked and so
  // brings the toast.
  await tap('加入熏听');
  expect(simulator.phone.toasts).toEqual(['请选择熏陶的音频']);
  await tap('全选');
  expect(chosen()).toEqual(['两只老虎.mp3', '小星星.mp3']);
  await tap('小星星.mp3');
  expect(chosen()).toEqual(['两只老虎.mp3']);
  await tap('英文儿歌');
  // The folder below still shows boxes to tick, but what was ticked in its parent does not go
  // along.
  expect([screen.getAllByRole('checkbox').length, chosen()]).toEqual([2, []]);
  await tap('返回');
  await tap('加入熏听');
  await tap('确定');
  expect(topRoute(simulator)).toMatchObject({ routeName: 'EdifyAdjustPlanNew' });
});

test('a folder is picked for the simple mode as a whole', async () => {
  const simulator = await openScreen('BaiduFileDetailList', { ...songs, resourceType: 'addSimpleMode' });
  await tap('添加');
  await tap('确定');
  expect(simulator.phone.toasts).toEqual(['添加成功']);
  expect(simulator.server.requests.at(-1)?.body).toMatchObject({
    sourceType: 'BAIDU_PAN',
    sourceId: 88_001,
    attr: { path: '/儿歌', uk: 5501 },
  });
});

test('a folder without an id joins no course, and one that was collected is not collected again', async () => {
  await openScreen('BaiduFileDetailList', { ...account, parent_path: '/儿歌', name: '儿歌', isCollect: true });
  // 收藏 is missing because of isCollect, 加入熏听 because no fs_id was given.
  expect(['下载至设备', '收藏', '推送播放', '加入熏听'].filter(isShown)).toEqual(['下载至设备', '推送播放']);
});

test('a search finds what lies below the folder, and the device plays the found files from there', async () => {
  const { world } = await openScreen('BaiduFileDetailSearch', { ...account, parent_path: '/故事/三国演义' });
  await search('第01');
  // 第01 matches 第010集 but not 第009集. The file of 西游记 would match too, but lies outside the folder
  // searched.
  expect(['三国演义第009集.mp3', '三国演义第010集.mp3', '西游记第010集.mp3'].map(isShown)).toEqual([
    false,
    true,
    false,
  ]);
  await tap('三国演义第011集.mp3');
  await tap('推送设备');
  // The track goes by the file's name without its ending.
  expect(world.plays[0]?.track.name).toBe('三国演义第011集');
});

test('what the parent picks for goes along to a folder that was found', async () => {
  const flags = { sessionId: 9001, resourceId: 55, endCourseId: 3, isSchedule: true };
  await openScreen('BaiduFileSearch', { ...account, ...flags });
  await search('没有这样的文件');
  expect(isShown('还没有内容哦')).toBe(true);
  await search('西游');
  await tap('西游记');
  // A Map keeps the order of insertion, so the last value is the screen that was added last.
  const folder = [...DApplication.getRouteMap().values()].at(-1)!;
  expect(folder.getParams()).toMatchObject({ parent_path: '/故事/西游记', ...flags });
});
