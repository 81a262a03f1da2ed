/*
 * Runs the word pages against a simulated server and phone, and checks what a user sees, what is
 * sent and which toasts appear. A table covers the short paths from page to page; the longer tests
 * follow limits, refused writes, changes of version, double presses and a change of child. Several
 * go through more than one page, since the pages hand words and callbacks to each other.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { tellPages } from '@/framework/loading/pageNews';
import type { Simulator } from '~simulator/createSimulator';
import { answer } from '~simulator/server/Refusal';
import { CLOSED, testErrands, tick } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { englishPaths } from '../../api/paths';

/**
 * Gives the queries in the order they were sent, so a test can check both their number and their
 * sequence.
 */
const queries = ({ server }: Simulator, path: string) =>
  server.requests.filter((request) => request.path.endsWith(path)).map(({ query }) => query);
const bodies = ({ server }: Simulator, path: string) =>
  server.requests
    .filter(({ method, path: asked }) => method === 'POST' && asked.endsWith(path))
    .map(({ body }) => body);
const choose = (name: string) => settle(() => fireEvent.press(screen.getByRole('checkbox', { name })));

/**
 * The uid counts from 1 and the wordId from 900, so the two can't be mixed up unnoticed: word3 has
 * uid 3 and wordId 902.
 */
const makeWords = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ uid: index + 1, wordId: 900 + index, word: `word${index + 1}` }));

// Each row names a page, what is pressed on it in turn, and the outcome: a page opened, a text
// shown or a body sent.
testErrands([
  ['ETClassify', ['英语一年级下册（人教版）'], { opens: ['ETUnitList', { uid: 3002 }], shows: '第三单元 共20个词汇' }],
  ['ETUnitList', ['第三单元'], { shows: 'rabbit /ˈræbɪt/ 兔子' }],
  ['WordList', ['开始学习'], { shows: '全部词汇(30) elephant' }],
  ['NewWords', ['编辑', '关闭', '返回'], { opens: CLOSED }],
  ['SelectWordList', [tick('window 窗户'), tick('snow 雪'), '确定添加'], { sends: { uids: [81_163, 81_135] } }],
]);

test('a reading device takes eighty words at once', async () => {
  const simulator = await openScreen('EditWordList', { data: makeWords(100) }, { scenario: 'reading-device' });
  expect([screen.getByText('全部词汇(100)'), screen.getByText('已选10个词汇')]).toHaveLength(2);
  // Selecting all stops at 80 of the 100 words, and the button already offers to undo the
  // selection.
  await tap('全选');
  expect([screen.getByText('已选80个词汇'), screen.getByText('取消选中')]).toHaveLength(2);
  // The first press takes word1 out, leaving 79, and the second brings it back to 80. Reaching the
  // limit exactly must not raise the toast.
  await choose('word1 ');
  await choose('word1 ');
  expect(simulator.phone.toasts).toEqual([]);
  // Scrolls near the end, as a long list draws its last rows when they come close: 10,500 plus the
  // 600 in view is 11,100 of 11,500.
  await settle(async () => {
    const list = screen.container.queryAll(({ type }) => type === 'RCTScrollView').at(-1)!;
    await fireEvent(list, 'contentSizeChange', 375, 11_500);
    const layoutMeasurement = { width: 375, height: 600 };
    const contentSize = { width: 375, height: 11_500 };
    const nativeEvent = { contentOffset: { x: 0, y: 10_500 }, contentSize, layoutMeasurement };
    await fireEvent.scroll(list, { nativeEvent });
  }, 200);
  // This would be the 81st word, so it is refused with the toast.
  await choose('word99 ');
  expect(simulator.phone.toasts).toEqual(['每次最多选择80个单词学习']);
});

test('on a Memoro device chosen words go to its notebook', async () => {
  const simulator = await openScreen('EditWordList', { bookId: 7101 });
  // Unlike on a reading device, no words are chosen at the start.
  expect(screen.getByText('已选0个词汇')).toBeTruthy();
  await tap('全选');
  // All were selected, so this press takes star out and leaves three.
  await choose('star 星星');
  simulator.world.areWritesRefused = true;
  await tap('加入难点收藏');
  // The refused write gives one toast and keeps the three words chosen, which lets the next press
  // send them again.
  expect([simulator.phone.toasts.length, screen.getByText('已选3个词汇')]).toEqual([1, expect.anything()]);
  simulator.world.areWritesRefused = false;
  await tap('加入难点收藏');
  expect(simulator.phone.toasts.at(-1)).toBe('添加成功');
  expect(screen.getByText(/^全部单词 \(7\d\)$/)).toBeTruthy();
  // The dictionary's numbers of bear, moon and train.
  expect(simulator.server.written.at(-1)?.body).toEqual({ uids: [5006, 5089, 5152] });
  await tap('编辑');
  await choose('bear 熊');
  await tap('删除');
  await tap('确定');
  // Deleting sends the uid of the notebook's entry, 81006 for bear, where adding sent its wordId,
  // 5006.
  expect(simulator.server.written.at(-1)?.body).toEqual({ uids: [81_006] });
  // The word is gone from the list beneath because the callback made it load again.
  expect([simulator.phone.toasts.at(-1), screen.queryByText(/^bear/)]).toEqual(['已删除', null]);
});

test('another version of textbooks counts for all grades', async () => {
  const simulator = await openScreen('ETClassify');
  await tap('二年级');
  await tap('北师大版');
  await tap('一年级');
  // Grade 61 is asked for twice: its first list was in version 71, so going back to it after the
  // change to 72 has to load it anew.
  expect(
    queries(simulator, englishPaths.GET_TEXTBOOKS).map(({ tagIds, offset, limit }) => [tagIds, offset, limit]),
  ).toEqual(['61,71', '62,71', '62,72', '61,72'].map((tagIds) => [tagIds, '0', '20']));
  expect(screen.getByText('英语一年级上册（北师大版）')).toBeTruthy();
  // The version that was chosen stays when the page reads again by itself.
  await settle(() => tellPages('doubt'));
  expect(screen.getByText('英语一年级上册（北师大版）')).toBeTruthy();
});

test('textbooks without versions are shown by grade; a list that failed can be loaded again', async () => {
  // The tags fail first, so the button loads them again and the tabs follow from there.
  const { world } = await openScreen('ETClassify', {}, { scenario: 'server-down' });
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByText('英语一年级上册（人教版）')).toBeTruthy();
  expect(screen.getAllByText('4个单元，共125个词汇').length).toBeGreaterThan(1);

  // The answer has no versionTags at all, so the request must carry the grade's tag alone.
  const noVersions = answer(() => ({ gradeTags: [{ tagId: 61, tagName: '一年级' }] }));
  const prepare = ({ server }: Simulator) => server.on('GET', englishPaths.GET_TEXTBOOK_CATEGORIES, noVersions);
  const simulator = await openScreen('ETClassify', {}, { prepare });
  expect(queries(simulator, englishPaths.GET_TEXTBOOKS)[0]?.tagIds).toBe('61');
});

test('words to add are chosen from where they were read, and added once', async () => {
  const simulator = await openScreen('NewWords', { type: 'book', title: '书里的单词' });
  expect(screen.getByText('书里的单词')).toBeTruthy();
  await tap('加入难点收藏');
  // NewWords and SelectWordList each read the source once, which shows that the type was passed
  // on.
  expect(queries(simulator, '/sources/book/words')).toHaveLength(2);
  await tap('全选');
  // Keeps the first request under way while the second press comes; the wait of 3000 below lets it
  // finish.
  simulator.world.latency = 1000;
  const button = screen.getByText('确定添加');
  await fireEvent.press(button);
  await fireEvent.press(button);
  await settle(undefined, 3000);
  // A single body for two presses: the second one sent nothing.
  expect(bodies(simulator, englishPaths.POST_NOTEBOOK_NEW_WORDS)).toEqual([{ uids: expect.any(Array) }]);
  expect([simulator.phone.toasts, screen.getByText('Mirelo课程生词本')]).toEqual([['已添加'], expect.anything()]);
});

test('words that were chosen for one child stay in the notebook of another', async () => {
  // The chosen words come as text here, the other form that selectWords allows.
  const simulator = await openScreen('SelectWordList', { isDelete: true, selectWords: '[81112]' });
  expect(screen.getByText('已选1个单词')).toBeTruthy();
  await tap('全选');
  await tap('删除');
  // The child changes while the question is still open, after the words were chosen but before
  // anything is sent.
  simulator.world.currentBabyId = 302;
  await tap('确定');
  // Confirming then sends no deletion, and a toast tells that the change was not saved.
  expect([bodies(simulator, englishPaths.POST_DELETE_NOTEBOOK_WORDS), simulator.phone.toasts]).toEqual([
    [],
    ['当前设备或宝宝已切换，刚才的修改没有保存'],
  ]);
});
