/*
 * Opens the level pages and the video list in the simulator and checks what they show and where a
 * press leads. The short cases are rows for testErrands: a page, what is pressed, and what should
 * then be shown or opened. Cases that depend on parameters or on a failing server have tests of
 * their own.
 */
import { screen } from '@testing-library/react-native';
import { press, testErrands } from '~simulator/testing/errands';
import { openScreen, tap } from '~simulator/testing/openScreen';

testErrands([
  ['SubjectEnglishNode', [], { shows: '2.家长课堂 怎样陪孩子听 3.拓展专辑' }],
  ['SubjectEnglishNode', ['2.家长课堂'], { opens: ['AppActiveH5Home', { uid: 704 }] }],
  ['SubjectEnglishNode', ['3.拓展专辑'], { opens: ['AlbumDetail', { uid: 4526 }] }],
  ['MapNode', [press(/拓展专辑/)], { opens: ['AlbumDetail', { uid: 4518 }] }],
  ['MapNode', [], { shows: '小熊不刷牙 这一站围绕“小熊不刷牙”展开' }],
  ['SubjectVideoList', ['第二集：迷路了'], { opens: 'CommonVideoPlay', shows: '第二集：迷路了 00:00' }],
]);

const HINT = '通关秘籍：把【课程学习】加入课表并完成';

// Place 3105 has the hint on the English map and not on the story map, so there the category alone
// makes the difference.
test.each([
  ['english', 3105, true],
  ['english', 3101, false],
  ['story', 3105, false],
])('on the %s map the place %i has the hint: %j', async (category, uid, hasHint) => {
  // The underscore in the name has to appear as a space.
  await openScreen('MapNode', { category, NodeData: { uid, name: '家长_课堂' } });
  expect(screen.getByText('家长 课堂')).toBeTruthy();
  expect(screen.queryByText(HINT) !== null).toBe(hasHint);
});

test('a level can be practised though its items could not be loaded', async () => {
  const { phone, world } = await openScreen(
    'SubjectEnglishNode',
    { NodeData: { uid: 3103, name: 'Food_食物' } },
    { scenario: 'server-down' },
  );
  // The server is still down, so the exercise fails as well; what counts is that the button leads
  // to it.
  await tap('口语练习');
  expect(screen.getByText('下载资源失败')).toBeTruthy();
  await tap('退出');
  world.isServerDown = false;
  await tap('重新加载');
  await tap('1.课程学习');
  const params = { uid: 28, deviceEdifyId: 0, isFromMap: true };
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'EdifyPlanDetail', params });
});
