/*
 * Runs the picking pages against the simulator, from opening a route to what the next page, the
 * device or the server receives. The cases cover the params handed on, adding to a course after
 * leaving the page, retrying a failed load, and choosing folders when an answer is lost. Each test
 * opens its own screen, and taps go by visible text or label.
 */
import { screen } from '@testing-library/react-native';
import { coursePaths } from '@/domain/weekPlan/coursePaths';
import { DApplication } from '@/framework';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';

const isShown = (text: string) => screen.queryAllByText(text).length > 0;
/**
 * A Map keeps the order of insertion, so the last value is the page opened last.
 */
const topPage = () => [...DApplication.getRouteMap().values()].at(-1)!;

const SIMPLE_MODE = { resourceType: 'addSimpleMode' };
const COURSE = { courseId: 31, endCourseId: 4 };

// The columns are route, row to tap, search hint, flags, page expected for the row, and page
// expected for the search.
test.each([
  ['BaiduEdify', '儿歌', '搜索网盘文件', COURSE, 'BaiduFileDetailList', 'BaiduFileSearch'],
  ['BaiduEdify', '儿歌', '搜索网盘文件', SIMPLE_MODE, 'BaiduFileDetailList', 'BaiduFileSearch'],
  ['BaiduCollectEdify', '西游记', '搜索网盘收藏', SIMPLE_MODE, 'BaiduFileDetailList', 'BaiduCollectSearch'],
  ['BaiduSpaceEdify', '外教老师的故事', '搜索提取码文件', COURSE, 'BaiduSpaceList', 'BaiduSpaceSearch'],
  ['BaiduSpaceEdify', '小鹿有声馆', '搜索提取码文件', SIMPLE_MODE, 'BaiduSpaceCategory', 'BaiduSpaceSearch'],
])('%s: %s and %s open for what is picked', async (route, name, hint, flags, page, searchPage) => {
  await openScreen(route, flags, { scenario: 'disk-not-authorised' });
  await wait(600);
  await tap('授权并继续');
  const opened: unknown[] = [];
  // Search first, then the row. Each opened page is noted and closed again, so the second tap
  // meets the picker and not the search page.
  for (const target of [hint, name]) {
    await tap(target);
    opened.push([topPage().pageName, topPage().getParams()]);
    await settle(() => topPage().dissmissViewController());
  }
  // isSchedule is worked out by identity, so the table has to pass COURSE itself, not an equal
  // copy.
  const handedOn = { ...flags, isSchedule: flags === COURSE, uk: 5501 };
  expect(opened).toMatchObject([
    [`${searchPage}Controller`, handedOn],
    [`${page}Controller`, { ...handedOn, name }],
  ]);
});

test('what joins a course is shown there, also when the parent has gone back before it was done', async () => {
  const contents = { sessionId: 9001, resourceId: 88_001, resourceType: 'BAIDU_PAN' };
  const simulator = await openScreen('EdifyVoiceManager', contents);
  await settle(() => simulator.phone.openEntry('baiduNet', 'BaiduEdify', contents));
  await settle();
  await tap('儿歌');
  await tap('小星星.mp3');
  // Must come before the confirming tap: the answer is held back so that the page can be closed
  // while the request is still under way.
  const adding = holdAnswers(simulator, coursePaths.POST_EDIFY_CONTENTS_ADD);
  await tap('加入熏听');
  await tap('确定');
  await settle(() => topPage().dissmissViewController());
  // The answer arrives only now, with the page gone; the list underneath has to show 小星星 all the
  // same.
  await adding.end();
  await settle(() => simulator.phone.close());
  expect(isShown('小星星')).toBe(true);
});

test('files at the root of the disk are not picked, and what could not be loaded can be tried again', async () => {
  const { world } = await openScreen('BaiduEdify', {}, { scenario: 'server-down' });
  // Set after the screen has opened, so the first load fails and 重新加载 is there to tap.
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByRole('button', { name: '晚安曲.mp3' })).toBeDisabled();
  expect(screen.getByRole('button', { name: '儿歌' })).toBeEnabled();
});

test('the device gets folders of a folder, also when the answer was lost', async () => {
  const simulator = await openScreen('BaiduFileSubordinate', {
    access_token: 'simulated-net-disk-token',
    parent_path: '/故事',
  });
  const { phone, server } = simulator;
  await tap('待整理');
  await tap('添加');
  await tap('选择三国演义');
  // Placed right before the last 添加, so the listing loads normally and the loss hits the adding.
  loseAnswers(simulator);
  await tap('添加');
  // In the order of the taps: the empty folder, 添加 with nothing chosen, and the adding that
  // succeeds despite the lost answer.
  expect(phone.toasts).toEqual(['该文件夹无内容', '请选择资源', '添加成功']);
  const added = server.requests.findLast(({ method }) => method === 'POST')?.body;
  // The server gets the full path, and the added folder is no longer shown.
  expect([added, isShown('三国演义')]).toEqual([{ contents: ['/故事/三国演义'] }, false]);
});
