/*
 * Tests the book pages by walking through them in a simulator that stands for the phone, the
 * native host and the server. A table of errands comes first: a page, the steps on it and what
 * must come of them. The longer tests after it steer the simulator midway, by holding or losing
 * answers, refusing writes or changing the child, and then look at the screen, the toasts and the
 * server's records. The last tables check pure functions for figures and sentences.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { commonPaths } from '@/domain/shared/commonPaths';
import { DApplication } from '@/framework';
import { bookFamilyOf, booksOf } from '~simulator/areas/books/catalogue';
import { playerOf } from '~simulator/device/DevicePlayer';
import {
  CLOSED,
  press as pressOne,
  type Step,
  search,
  testErrands,
  tick,
  topPage,
  type,
  walk,
} from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { bookPaths } from '../../api/bookPaths';
import { compareSentence } from '../../reading/compareSentence';
import { dayTiles, formatDuration, formatDurationUnit, isEmptyDay } from '../../reading/figures';

/**
 * Typed in by some errands, and looked for on the page afterwards in the one that opens the list
 * of reviews.
 */
const REVIEW = '宝宝特别喜欢这本书。';
/**
 * The toast expected where the scenario is writes-refused.
 */
const REFUSED = '服务器正在维护，暂时不能修改';
/** The player with a video that hasn't begun. */
const VIDEO = { shows: '00:00 00:00' };
/** A schedule with the book. */
const PICKED = { shows: '添加时间段 绘本 恐龙睡着了 2' };
/** The host's page that waits for a book says which one it got. */
const tellsPicked = (): void =>
  void DApplication.addListener('BookWishListController_selectBookCallback', ({ title }: { title: string }) =>
    DApplication.showToast(title),
  );

// A row holds the page, the steps in order, the expected outcome and, where needed, how to start:
// params, a scenario or a change to the world. Track ids are the book's id times ten plus the
// version, so 71010 and 71011 are two versions of book 7101. A star counts two points: "2星" sends
// a score of 4 and shows as "4分". The rows with isAddSchedule walk the same shelves, but a tap on
// a book there leads to a schedule and not to the book's page.
testErrands([
  ['CartoonbookDetail', ['试听英文版'], { opens: ['PlayerCenter', { tracks: [{ uid: 71011 }] }] }],
  ['CartoonbookDetail', ['绘本语言选择 收藏音频'], { opens: ['CollectToAlbum', { trackIds: [71010, 71011] }] }],
  ['CartoonbookDetail', ['绘本重点词汇 加入难点收藏'], { shows: '全部词汇(4) bear' }],
  ['CartoonbookDetail', [pressOne('小熊的一天')], VIDEO],
  ['CartoonbookDetail', ['恐龙睡着了 2'], { shows: '恐龙睡着了 2 作者' }],
  ['CartoonbookDetail', ['购买'], { opens: ['AppActiveH5Home', { linkUrl: 'https://shop.velko.example/books' }] }],
  ['CartoonbookDetail', [pressOne(/^点赞/, 2)], { to: '710102/like' }],
  ['CartoonbookDetail', ['回复3'], { opens: ['CommentDetail', { uid: '710102' }] }],
  ['CartoonbookDetail', [pressOne('图片2')], { opens: ['CommonPhotoView', { index: 1 }] }],
  ['CartoonbookDetail', ['分享', '晒绘本', '朋友圈'], { opens: ['WeChatShare', { scene: 1 }] }],
  [
    'CartoonbookDetail',
    ['2星', type('评价内容', REVIEW), '发表', '查看全部评价'],
    { sends: { score: 4 }, toasts: ['发表成功!'], opens: ['BookCommentList', { uid: 7101 }], shows: REVIEW },
  ],
  [
    'CartoonbookDetail',
    ['加入计划'],
    { opens: 'ScheduleDetails', shows: '绘本 小熊的一天' },
    { prepare: ({ world }) => void Object.assign(world.devices[0]!, { codeName: 'vlkd1s' }) },
  ],

  ['BookSeriesReal', ['播放视频'], VIDEO],
  ['BookSeriesReal', ['谁偷走了星星'], { shows: '谁偷走了星星 作者' }],
  ['BookSeriesReal', [pressOne('查看书评', 2)], { opens: ['BookCommentList', { uid: 7110 }] }],
  [
    'BookSeriesReal',
    [pressOne('加入心愿单', 2)],
    { to: 'wishes/7110', shows: '小米粒的妈妈 孩子要求读了一个星期，每晚都笑得停不下来。 查看书评 移除心愿单' },
  ],
  ['BookSeriesReal', ['200人赞过', '评论', '2星'], { to: '7301/thumb', toasts: ['点赞成功!'], shows: '4分,差' }],
  [
    'BookSeriesReal',
    ['更多', '朋友圈'],
    { opens: ['WeChatShare', { scene: 1, content: { url: 'https://m.velko.example/bookList/7301' } }] },
  ],
  [
    'BookSeriesReal',
    ['推荐一本', search('搜索', '小火车'), '小火车出发 2', '小火车出发 3', '5星', type('评价内容', REVIEW), '发表'],
    { to: 'book-lists/7301', toasts: ['推荐成功!'], opens: 'BookSeriesReal' },
  ],
  ['BookSeriesSets', ['恐龙学校', '恐龙睡着了', '返回', '返回', '返回'], { opens: CLOSED }],
  ['BookSeriesSets', ['2星'], { opens: ['MakeComment', { uid: 7401, type: 'booklistgroup' }], shows: '4分,差' }],
  [
    'BookSeriesSets',
    ['更多', '微信好友'],
    { opens: ['WeChatShare', { scene: 0, content: { url: 'https://m.velko.example/bookListGroup/7401' } }] },
  ],

  ['BookDetailShare', [], { shows: '推荐给你家的小朋友 扫码下载' }],
  ['BookrackHome', [], { shows: '✓ 字卡 我的字卡' }, { params: { initialPage: 1 } }],
  ['BookrackHome', ['恐龙睡着了'], { shows: '恐龙睡着了 作者' }],
  ['BookrackHome', ['字卡', '英语自然拼读卡', '动物', '未读'], { shows: '全部 已读 ✓ 未读 木 读一读，写一写 口' }],
  ['BookrackSeriesHome', ['恐龙睡着了'], { shows: '恐龙睡着了 作者' }],
  ['BookrackSeriesHome', ['套系绘本', '双语启蒙'], { opens: ['BookSeriesSets', { uid: 7402 }] }],
  ['BookrackSeriesHome', ['系列绘本', '恐龙学校'], { opens: ['BookSeriesReal', { uid: 7302 }] }],
  ['BookrackSeriesHome', ['恐龙睡着了 2'], PICKED, { params: { isAddSchedule: true } }],
  [
    'BookrackSeriesHome',
    ['系列绘本', '节日故事', '恐龙睡着了 2'],
    { ...PICKED, opens: ['ScheduleDetails', { bookSeriesId: 7305 }] },
    { params: { isAddSchedule: true } },
  ],
  [
    'BookrackSeriesHome',
    ['套系绘本', '双语启蒙', '节日故事', '恐龙睡着了 2'],
    { opens: ['ScheduleDetails', { bookSeriesId: 7305, bookSetSeriesId: 7402 }] },
    { params: { isAddSchedule: true } },
  ],
  [
    'BookrackSeriesHome',
    ['搜索', search('搜索', '学校'), '系列绘本'],
    { shows: '✓ 系列绘本 恐龙学校 已经到底啦' },
    { params: { isAddSchedule: true } },
  ],
  [
    'BookrackSeriesHome',
    ['搜索', search('搜索', '学校'), '系列绘本', type('搜索', '')],
    { shows: '✓ 系列绘本 小熊一家 恐龙学校' },
    { params: { isAddSchedule: true } },
  ],
  [
    'BookWishList',
    ['恐龙睡着了 2'],
    { toasts: ['恐龙睡着了 2'], opens: CLOSED },
    { params: { isSelectBook: true }, prepare: tellsPicked },
  ],
  [
    'ScheduleDetails',
    ['绘本', '搜索', search('搜索', '恐龙'), '恐龙睡着了 5'],
    { shows: '绘本 恐龙睡着了 5' },
    { params: { type: 'book' } },
  ],
  [
    'ScheduleDetails',
    ['绘本', '套系绘本', '双语启蒙', '节日故事', '恐龙睡着了 2'],
    PICKED,
    { params: { type: 'book' } },
  ],
  [
    'BookGrindEar',
    ['收藏', tick('选择小熊的一天'), tick('选择月亮去哪儿了'), '收藏'],
    { opens: ['CollectToAlbum', { trackIds: [71010, 71011, 71030, 71031] }] },
  ],
  [
    'BookGrindEar',
    ['推送', '关闭', '切换月亮去哪儿了的语言', '英文版', '确定', '返回'],
    { to: '7103/language', sends: { lang: 'en' }, toasts: [REFUSED], opens: CLOSED },
    { scenario: 'writes-refused' },
  ],
]);

// The number is the track that must be playing. 71011 is the English version of book 7101. In the
// second row everything is chosen first and the tick on 小熊的一天, book 7101, then takes that one out,
// so the device plays 71020, from book 7102.
test.each<[string, Step[], number]>([
  ['CartoonbookDetail', ['推送设备', '英文版', '立即播放', '推送设备'], 71011],
  ['BookrackHome', ['绘本磨耳朵', '推送', '全选', tick('选择小熊的一天'), '推送Velko播放', '推送设备'], 71020],
])('%s: the device plays what was chosen', async (page, steps, uid) => {
  const { world } = await walk(page, steps);
  expect(playerOf(world).track.uid).toBe(uid);
});

test.each<[string, Step[]]>([
  ['AlbumCombineDetail', []],
  ['BookSeriesReal', ['简介']],
])('%s has an article that leads into the app', async (page, steps) => {
  const simulator = await walk(page, steps);
  // The article is found by the type of its native view, as its contents aren't part of the
  // rendered tree.
  const [article] = screen.container.queryAll(({ type: kind }) => kind === 'RNCWebView');
  // The kind of message the article's page posts: the code in it names the page that must be on
  // top afterwards.
  const data = '{"type":"doJump","data":{"code":"RadioCategories"}}';
  await settle(() => fireEvent(article!, 'message', { nativeEvent: { data, url: 'https://m.velko.example' } }));
  expect(topPage(simulator)[0]).toBe('RadioCategories');
});

// The first submit comes before anything is filled in and must be turned down with a toast. Going
// back and choosing to continue then has to keep what was ticked and written.
test('a fault in a book is reported with all that was ticked and written, and a photo', async () => {
  const fault = ['缺页', '音量太小', type('其他问题描述', '第三页'), '返回', '继续', '拍照上传错误页面', '提交'];
  const { phone, reports } = await walk('CartoonbookDetail', ['我要纠错', '提交', ...fault]);
  // The written text stands before the ticks in descs, although it was entered after them. Of the
  // second argument, the photo, it is enough that it isn't empty.
  expect(reports.find(({ name }) => name === 'doTrackBookCauseEvent')?.args).toEqual([
    expect.objectContaining({ bookId: 7101, descs: '第三页,缺页,音量太小' }),
    expect.stringMatching(/./),
  ]);
  expect(phone.toasts).toEqual(['请描述错误问题', '提交成功']);
});

/**
 * Takes the first button where several share a name, as the wish buttons of the books in a series
 * do, and throws when there is none.
 */
const press = (name: string | RegExp) => settle(() => fireEvent.press(screen.getAllByRole('button', { name })[0]!));

test('the player stays closed when the parent has left the book before its track was found', async () => {
  const simulator = await openScreen('CartoonbookDetail', { bookId: 7101 });
  // Has to be in place before the tap, or the track could arrive while the page is still open and
  // the test would prove nothing.
  const tracks = holdAnswers(simulator, commonPaths.GET_TRACK_DETAIL_NEW, 'GET');
  await tap('试听中文版');
  await settle(() => simulator.backButton.press());
  // Lets the track arrive now that the page is gone; no layer with a player may open for it.
  await tracks.end();
  expect(simulator.phone.getScreen().layers).toEqual([]);
});

test('a book goes on the wish list, and the list knows it', async () => {
  const { world, phone, reports } = await openScreen('CartoonbookDetail', { bookId: 7101 });
  await tap('加入心愿');
  // One tap is tracked twice, first for the handler of the press and then for the method that adds
  // the book. The fourth argument carries the name.
  expect(reports.filter(({ name }) => name === 'trackClick').map(({ args }) => args[3])).toEqual([
    'onPressWish',
    'addBookToWishList',
  ]);
  expect(phone.getScreen().toast?.text).toBe('加入成功!');
  expect(bookFamilyOf(world).wishes).toContain(7101);
  await tap('移除心愿');
  expect([phone.toasts.at(-1), bookFamilyOf(world).wishes.includes(7101)]).toEqual(['移除成功!', false]);
});

test('the reviews of a book come with it after an outage', async () => {
  const { world } = await openScreen('CartoonbookDetail', { bookId: 7101 }, { scenario: 'server-down' });
  // The page was opened during the outage; from here on the server answers, and one reload has to
  // bring the reviews along with the book.
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByText('轻点评价')).toBeTruthy();
});

// Reads fail once something was written, so the new label can't come from reading the reviews
// again: the page itself has to turn 点赞0 into 已点赞1.
test('a review that was liked shows it, also when nothing can be read after that', async () => {
  await openScreen('CartoonbookDetail', { bookId: 7101 }, { scenario: 'reads-fail-after-writes' });
  await tap('点赞0');
  expect(screen.getByRole('button', { name: '已点赞1' })).toBeOnTheScreen();
});

test('what was liked is told so, also when the server’s answer was lost', async () => {
  // The like reaches the server but its answer doesn't reach the app. One write and one toast show
  // that it was neither sent twice nor reported as a failure.
  const { phone, server } = await openScreen('CartoonbookDetail', { bookId: 7101 }, { prepare: loseAnswers });
  await tap('点赞0');
  expect([phone.toasts, server.writes]).toEqual([['点赞成功'], 1]);
});

test('only who has signed in can wish for a book', async () => {
  const { phone, server } = await openScreen('BookSeriesReal', { uid: 7301 }, { scenario: 'signed-out' });
  await press('加入心愿单');
  // Nothing was written, and the host's login page lies on top.
  expect([server.writes, phone.getScreen().layers.at(-1)]).toMatchObject([0, { code: 'LoginHome' }]);
});

test('books that could not be taken off the wish list stay ticked', async () => {
  const { world } = await openScreen('BookWishList');
  const { title } = booksOf(world).find(({ uid }) => uid === bookFamilyOf(world).wishes[0])!;
  await tap('编辑');
  await press(title);
  // The first attempt is refused. The second follows without ticking the book again, so it can
  // only succeed if the tick has outlived the refusal.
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
  // Slowed down only now, after the photo was picked, so that the request is still under way when
  // the back button is pressed.
  world.latency = 1000;
  await tap('申请绘本录入');
  await settle(() => backButton.press());
  expect(screen.queryByText('放弃')).toBeNull();
  await wait(5000);
  // Once there was time for it to finish, exactly one request has gone out: the back button
  // neither stopped it nor caused another.
  expect(server.requests.filter(({ path }) => path.endsWith(bookPaths.POST_BOOK_INPUT_APPLY))).toHaveLength(1);
});

test('a ticked book leaves the wish list, the others stay', async () => {
  const { world, phone } = await openScreen('BookWishList');
  const [first, second, ...others] = bookFamilyOf(world).wishes;
  await tap('编辑');
  // Pressed with nothing ticked: the page asks for a choice and the list stays as it is.
  await tap('移出心愿单');
  expect(phone.getScreen().toast?.text).toBe('请选择要移除心愿单的绘本!');
  await press(booksOf(world).find(({ uid }) => uid === second)!.title);
  await wait(400);
  await tap('移出心愿单');
  // Compares the whole list, so the order of the remaining wishes counts too.
  expect(bookFamilyOf(world).wishes).toEqual([first, ...others]);
  // An assertion without expect: getByText throws when the title with the new count isn't there.
  screen.getByText('心愿单(4本)');
});

test('books that were ticked for one child are not taken off the list of another one', async () => {
  const { world, phone, server } = await openScreen('BookWishList');
  const { title } = booksOf(world).find(({ uid }) => uid === bookFamilyOf(world).wishes[0])!;
  await tap('编辑');
  await press(title);
  // The child is changed while a page of the host covers the list, so the list learns of it when
  // that page closes and it comes back into view.
  await settle(() => phone.openNative({ code: 'LoginHome' }));
  world.currentDeviceId = 702;
  await settle(() => phone.close());
  await tap('编辑');
  expect(screen.queryByRole('button', { selected: true })).toBeNull();
  await tap('移出心愿单');
  // The prompt alone would not be enough: zero writes show that no removal was sent for the other
  // child's list.
  expect([phone.toasts.at(-1), server.writes]).toEqual(['请选择要移除心愿单的绘本!', 0]);
});

test('today leads to the totals, and a day of another month comes back from there', async () => {
  await openScreen('BookStudyDay');
  expect(screen.getByText('今日阅读总览')).toBeTruthy();
  await tap('总累计');
  await press(/^查看.*的更多绘本$/);
  await press(/^查看.*的全部绘本$/);
  expect(screen.getByRole('button', { name: '总累计' })).toBeTruthy();
});

// Below 600 minutes the figure stays in minutes. From there on it is in hours, rounded up to one
// decimal: 601 / 60 = 10.02 becomes 10.1, and 659 / 60 = 10.98 becomes 11. A missing value stays
// undefined but still gets a unit.
test.each([
  [undefined, undefined, '分钟'],
  [599, 599, '分钟'],
  [600, 10, '小时'],
  [601, 10.1, '小时'],
  [659, 11, '小时'],
])('%s minutes are shown as %s %s', (minutes, count, unit) => {
  expect([formatDuration(minutes), formatDurationUnit(minutes)]).toEqual([count, unit]);
});

// The number of talks decides about the extra tiles and not their duration: with interactBout 0
// there are 3 tiles although interactDuration is 3, with 1 there are 6. A day without books still
// has its 3 tiles but counts as empty.
test.each([
  [{ bookCnt: 2, interactBout: 0, interactDuration: 3, wordCnt: 4 }, 3, false],
  [{ bookCnt: 2, interactBout: 1, interactDuration: 3, wordCnt: 4 }, 6, false],
  [{ bookCnt: 0 }, 3, true],
])('the day %j has %i tiles, empty: %s', (statistic, count, isEmpty) => {
  expect([dayTiles(statistic).length, isEmptyDay(statistic)]).toEqual([count, isEmpty]);
});

// The counts are this month's, last month's and that of children of the same age. For books, 4
// against 6 gives 2 fewer than last month, and 4 against 2 gives 2 more than the others. Equal
// months get a wording of their own, as in the other two rows.
test.each([
  ['books', [4, 6, 2], '比上月少阅读了2本，比同龄小朋友多2本，偶尔放松一下，本月目标：超越自己！'],
  ['words', [5, 5, 3], '本月和上月相比没有变化，比同龄小朋友多2个。状态不错哦！继续保持，争取这个月超越自己。'],
  ['days', [10, 10, 12], '本月和上月相比没有变化，但比同龄小朋友要少2天。学如逆水行舟，不进则退。'],
] as const)('%s %j: %s', (kind, counts, sentence) => {
  // The sentence comes in pieces, which are joined here to compare the text as it is read.
  expect(
    compareSentence(kind, ...counts)
      .map(({ text }) => text)
      .join(''),
  ).toBe(sentence);
});
