import { fireEvent, screen } from '@testing-library/react-native';
import { commonPaths } from '@/domain/shared/commonPaths';
import { bookFamilyOf, booksOf } from '~simulator/areas/books/catalogue';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { bookPaths } from '../../api/bookPaths';
import { compareSentence } from '../../reading/compareSentence';
import { dayTiles, formatDuration, formatDurationUnit, isEmptyDay } from '../../reading/figures';

const press = (name: string | RegExp) => settle(() => fireEvent.press(screen.getAllByRole('button', { name })[0]!));

test('the player stays closed when the parent has left the book before its track was found', async () => {
  const simulator = await openScreen('CartoonbookDetail', { bookId: 7101 });
  const tracks = holdAnswers(simulator, commonPaths.GET_TRACK_DETAIL_NEW, 'GET');
  await tap('试听中文版');
  await settle(() => simulator.backButton.press());
  await tracks.end();
  expect(simulator.phone.getScreen().layers).toEqual([]);
});

test('a book goes on the wish list, and the list knows it', async () => {
  const { world, phone, reports } = await openScreen('CartoonbookDetail', { bookId: 7101 });
  await tap('加入心愿');
  expect(reports.filter(({ name }) => name === 'trackClick').map(({ args }) => args[3])).toEqual([
    'onPressWish',
    'addBookToWishList',
  ]);
  expect(phone.getScreen().toast?.text).toBe('加入成功!');
  expect(bookFamilyOf(world).wishes).toContain(7101);
  expect(screen.getByRole('button', { name: '移除心愿' })).toBeTruthy();
});

test('the reviews of a book come with it after an outage', async () => {
  const { world } = await openScreen('CartoonbookDetail', { bookId: 7101 }, { scenario: 'server-down' });
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByText('轻点评价')).toBeTruthy();
});

test('a review that was liked shows it, also when nothing can be read after that', async () => {
  await openScreen('CartoonbookDetail', { bookId: 7101 }, { scenario: 'reads-fail-after-writes' });
  await tap('点赞0');
  expect(screen.getByRole('button', { name: '已点赞1' })).toBeOnTheScreen();
});

test('what was liked is told so, also when the server’s answer was lost', async () => {
  const { phone, server } = await openScreen('CartoonbookDetail', { bookId: 7101 }, { prepare: loseAnswers });
  await tap('点赞0');
  expect([phone.toasts, server.writes]).toEqual([['点赞成功'], 1]);
});

test('only who has signed in can wish for a book', async () => {
  const { phone, server } = await openScreen('BookSeriesReal', { uid: 7301 }, { scenario: 'signed-out' });
  await press('加入心愿单');
  expect([server.writes, phone.getScreen().layers.at(-1)]).toMatchObject([0, { code: 'LoginHome' }]);
});

test('books that could not be taken off the wish list stay ticked', async () => {
  const { world } = await openScreen('BookWishList');
  const { title } = booksOf(world).find(({ uid }) => uid === bookFamilyOf(world).wishes[0])!;
  await tap('编辑');
  await press(title);
  world.areWritesRefused = true;
  await tap('移出心愿单');
  world.areWritesRefused = false;
  await tap('移出心愿单');
  expect(screen.queryByRole('button', { name: title })).toBeNull();
});

test('while the photo of a request is on the way nobody is asked whether to give it up', async () => {
  const { server, world, backButton } = await openScreen('BookApplyInput', { isbnCode: '9787500099999' });
  await press('添加绘本封面');
  await wait(400);
  world.latency = 1000;
  await tap('申请绘本录入');
  await settle(() => backButton.press());
  expect(screen.queryByText('放弃')).toBeNull();
  await wait(5000);
  expect(server.requests.filter(({ path }) => path.endsWith(bookPaths.POST_BOOK_INPUT_APPLY))).toHaveLength(1);
});

test('a ticked book leaves the wish list, the others stay', async () => {
  const { world, phone } = await openScreen('BookWishList');
  const [first, ...others] = bookFamilyOf(world).wishes;
  await tap('编辑');
  await tap('移出心愿单');
  expect(phone.getScreen().toast?.text).toBe('请选择要移除心愿单的绘本!');
  await press(booksOf(world).find(({ uid }) => uid === first)!.title);
  await wait(400);
  await tap('移出心愿单');
  expect(bookFamilyOf(world).wishes).toEqual(others);
});

test('books that were ticked for one child are not taken off the list of another one', async () => {
  const { world, phone, server } = await openScreen('BookWishList');
  const { title } = booksOf(world).find(({ uid }) => uid === bookFamilyOf(world).wishes[0])!;
  await tap('编辑');
  await press(title);
  await settle(() => phone.openNative({ code: 'LoginHome' }));
  world.currentDeviceId = 702;
  await settle(() => phone.close());
  await tap('编辑');
  expect(screen.queryByRole('button', { selected: true })).toBeNull();
  await tap('移出心愿单');
  expect([phone.toasts.at(-1), server.writes]).toEqual(['请选择要移除心愿单的绘本!', 0]);
});

test('an unknown book is asked for with a photo of its cover, and found as requested then', async () => {
  const { phone, server } = await openScreen('BookApplyInput', { isbnCode: '9787500099999' });
  await tap('申请绘本录入');
  expect(phone.getScreen().toast?.text).toBe('请添加绘本封面');
  await press('添加绘本封面');
  await wait(400);
  await tap('申请绘本录入');
  const sent = server.requests.filter(({ path }) => path.endsWith(bookPaths.POST_BOOK_INPUT_APPLY));
  expect(sent).toHaveLength(1);
  expect(sent[0]?.body).toMatchObject({ isbn: '9787500099999' });
});

test('today leads to the totals, and a day of another month comes back from there', async () => {
  await openScreen('BookStudyDay');
  expect(screen.getByText('今日阅读总览')).toBeTruthy();
  await tap('总累计');
  await press(/^查看.*的更多绘本$/);
  await press(/^查看.*的全部绘本$/);
  expect(screen.getByRole('button', { name: '总累计' })).toBeTruthy();
});

test.each([
  [undefined, undefined, '分钟'],
  [599, 599, '分钟'],
  [600, 10, '小时'],
  [601, 10.1, '小时'],
  [659, 11, '小时'],
])('%s minutes are shown as %s %s', (minutes, count, unit) => {
  expect([formatDuration(minutes), formatDurationUnit(minutes)]).toEqual([count, unit]);
});

test.each([
  [{ bookCnt: 2, interactBout: 0, interactDuration: 3, wordCnt: 4 }, 3, false],
  [{ bookCnt: 2, interactBout: 1, interactDuration: 3, wordCnt: 4 }, 6, false],
  [{ bookCnt: 0 }, 3, true],
])('the day %j has %i tiles, empty: %s', (statistic, count, isEmpty) => {
  expect([dayTiles(statistic).length, isEmptyDay(statistic)]).toEqual([count, isEmpty]);
});

test.each([
  ['books', [4, 6, 2], '比上月少阅读了2本，比同龄小朋友多2本，偶尔放松一下，本月目标：超越自己！'],
  ['words', [5, 5, 3], '本月和上月相比没有变化，比同龄小朋友多2个。状态不错哦！继续保持，争取这个月超越自己。'],
  ['days', [10, 10, 12], '本月和上月相比没有变化，但比同龄小朋友要少2天。学如逆水行舟，不进则退。'],
] as const)('%s %j: %s', (kind, counts, sentence) => {
  expect(
    compareSentence(kind, ...counts)
      .map(({ text }) => text)
      .join(''),
  ).toBe(sentence);
});
