/*
 * Drives the picture book screens of a simulated app by the labels a user would tap. A table of
 * errands covers the plain paths: a start screen, the taps in order, and what must then be shown
 * or opened. The three tests below it cover what a row doesn't say: which queries and paths reach
 * the simulated server, and how a page behaves from a special scenario or with unusual parameters.
 */
import { screen } from '@testing-library/react-native';
import { CLOSED, search, testErrands } from '~simulator/testing/errands';
import { openScreen, tap } from '~simulator/testing/openScreen';
import { bookPaths } from '../../api/bookPaths';

testErrands([
  ['BookCategory', ['搜索绘本'], { opens: 'SearchContentHome' }],
  ['BookCategory', ['扫一扫'], { opens: ['QrcodeScanHome', { type: 'bookrackReadBook' }] }],
  ['BookCategory', ['今晚读什么查看更多', '大海的悄悄话'], { shows: '大海的悄悄话 作者' }],
  ['BookCategory', ['心愿单', 'The Little Bear 5'], { shows: 'The Little Bear 5 作者' }],
  [
    'BookCategory',
    [
      ...['报告', '查看月度报告', '返回', '总累计', '每日阅读', '返回', '返回', '返回'],
      ...['心愿单', '返回', '好看的系列我的系列', '返回', '返回'],
    ],
    { opens: CLOSED },
  ],
  ['BookClassify', ['双语'], { shows: '✓ 友谊 勇气 家庭 动物 自然 交通 节日 情绪 ✓ 综合排序' }],
  [
    'BookClassify',
    ['故事的全部分类', '冒险', '最近更新'],
    { shows: '幽默 ✓ 冒险 综合排序 播放最多 ✓ 最近更新 恐龙学校 雨天真好玩 8' },
  ],
  ['BookClassifyDetail', ['谁偷走了星星'], { shows: '谁偷走了星星 作者' }],
  ['BookLatest', ['The Little Bear'], { shows: 'The Little Bear 作者' }],
  ['BookLatest', ['活动'], { opens: ['BookSeriesReal', { uid: 7305 }] }],
  ['BookLatest', ['搜索', search('搜索', '狐狸'), '小狐狸学拼读 2'], { shows: '小狐狸学拼读 2 作者' }],
]);

// The filters failed in the same outage as the books, so the reload has to fetch both again before
// 4-6岁 can be tapped.
test('new books are asked for with every filter, which an outage only delays', async () => {
  const { server, world } = await openScreen('BookLatest', {}, { scenario: 'server-down' });
  // The newest matching request counts, because opening, reloading and choosing each send their
  // own.
  const lastQuery = () => server.requests.findLast(({ path }) => path.endsWith(bookPaths.BOOK_LATEST))?.query;
  world.isServerDown = false;
  await tap('重新加载');
  await tap('4-6岁');
  // The untouched language filter goes along with its first option, 0, and the list begins again
  // at offset 0.
  expect(lastQuery()).toMatchObject({ type: 'touch', offset: '0', 'filter:age': '2', 'filter:lang': '0' });
  await tap('英文');
  expect(lastQuery()).toMatchObject({ 'filter:age': '2', 'filter:lang': '2' });
  await tap('声动翻读');
  // Choices belong to one tab: audio still asks for age 0 although the touch tab was set to 2.
  expect(lastQuery()).toMatchObject({ type: 'audio', 'filter:age': '0' });
});

test('a category opened from another area, with records as texts, begins with the chosen kind', async () => {
  const [first, chosen] = [
    { uid: 7600, name: '友谊' },
    { uid: 7601, name: '勇气' },
  ];
  // The controller maps over subCategories, so the JSON texts must be records again by the time it
  // mounts.
  const { server } = await openScreen('BookClassifyDetail', {
    subCategories: JSON.stringify([first, chosen]),
    selectItem: JSON.stringify(chosen),
  });
  // The chosen kind stands second, so 7601 in the last path proves that its tab was looked up and
  // not just the first one taken.
  expect(server.requests.at(-1)?.path).toContain('7601');
});

test('who signs in from a book can put it on the wish list', async () => {
  await openScreen('CartoonbookDetail', { bookId: 7101 }, { scenario: 'signed-out' });
  // The wish button is absent while signed out; tapping 我要纠错 leads to the choice of an account,
  // and the button must then appear on the same page.
  expect(screen.queryByText('加入心愿')).toBeNull();
  await tap('我要纠错');
  await tap('糖糖妈妈  13800001001');
  expect(screen.getByText('加入心愿')).toBeTruthy();
});
