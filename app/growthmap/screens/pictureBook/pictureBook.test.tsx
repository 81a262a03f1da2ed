/*
 * Checks the picture-book map twice over: the grouping and slots as plain data, and the journey on
 * a simulated phone and server. The screen tests fly between groups by tapping the book, open
 * items of different types, and look at the opened page or the last request.
 */
import { screen } from '@testing-library/react-native';
import { tellPages } from '@/framework/loading/pageNews';
import { PICTURE_BOOK_SUBJECT } from '~simulator/areas/growthmap/answerMaps';
import { readScreen, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { GrowthMapData } from '../../records/GrowthMapData';
import { formatContentData } from './pictureBookGroups';

const mapOf = (contents: object[], positionId = 0) =>
  formatContentData(GrowthMapData.entityWithObject({ contents, positionId }));

test('contents float in groups, each in a slot of its own', () => {
  // One more than the 14 slots, so the last book has to wrap round.
  const books = Array.from({ length: 15 }, (_, uid) => ({ uid, categoryId: 7, mapType: 'tasks' }));
  const more = [
    { uid: 20, categoryId: 8, mapType: 'essay' },
    { uid: 21, categoryId: 8, mapType: 'essay' },
  ];
  // Content 21 is in the second category, which makes the group position 1.
  const { title, groups, groupPosition } = mapOf([...books, ...more], 21);
  expect([title, groups.map((group) => group.length), groupPosition]).toEqual(['开启绘本学习之旅', [15, 2], 1]);
  const [first = []] = groups;
  expect(new Set(first.map(({ node }) => JSON.stringify(node))).size).toBe(14);
  expect(first[14]!.node).toEqual(first[0]!.node);
  // Articles share one fixed slot, even two in the same group.
  expect(groups[1]![0]!.node).toEqual(groups[1]![1]!.node);
  // A child that is nowhere yet begins with the first group.
  expect([mapOf(books).groupPosition, mapOf([]).groups]).toEqual([0, []]);
});

testErrands([['SubjectPictureBook', ['关闭'], { opens: ['', {}] }]]);

test('the child flies from group to group, and opens what floats there', async () => {
  const { phone, server } = await openScreen('SubjectPictureBook', { subjectId: PICTURE_BOOK_SUBJECT });
  // The fourth name is the first again, which proves the round trip. The loop still taps after it,
  // so it ends in the second group, where the items below float.
  for (const name of ['走进森林', '走进海洋', '走进太空', '走进森林']) {
    expect(screen.getByText(name)).toBeTruthy();
    await tap('换一组');
  }
  await tap('海洋动画');
  expect(readScreen()).toMatch(/^第一集：出发.* 海洋动画$/);
  await tap('返回');
  await tap('小海龟回家');
  expect(readScreen()).toMatch(/^小海龟回家.* 课程学习/);
  await tap('返回');
  await tap('走进海洋');
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ code: 'AppActiveH5Home', params: { uid: 712 } });
  // The article is already open by now; this is the report that follows it.
  expect(server.requests.at(-1)?.path).toContain('/nodes/3521');
});

test('who comes back from a book finds the world where it floats', async () => {
  const { server } = await openScreen('SubjectPictureBook', { subjectId: PICTURE_BOOK_SUBJECT });
  await tap('换一组');
  await tap('小海龟回家');
  // There something was changed, and the child is in that world now.
  await settle(() => tellPages('doubt'));
  await tap('返回');
  expect(server.requests.at(-1)?.path).toContain(`/${PICTURE_BOOK_SUBJECT}`);
  // Guards the kept start: the child began at group 0 and flew once, so group 1 stays. Adding that
  // flight to the new position 1 would show group 2 instead.
  expect(screen.getByText('小海龟回家')).toBeTruthy();
});
