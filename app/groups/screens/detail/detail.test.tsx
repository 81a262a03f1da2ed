/*
 * Drives the group detail pages inside a simulated phone, world and server. First comes a table of
 * short errands, each a page, the presses on it and what must follow; then tests that tell longer
 * stories. These open a page, change the world or the server's answers, press what a parent can
 * see, and check the screen, the toasts or the layers of the phone. A switch such as isServerDown
 * has to be set before the step that should meet it, so the order of the lines carries the meaning
 * of a test.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { DApplication } from '@/framework';
import { tellPages } from '@/framework/loading/pageNews';
import { groupPaths } from '@/groups/api/paths';
import { PunchType } from '@/groups/GroupConsts';
import {
  courseOfAge,
  ENGLISH_CAMP,
  findGroup,
  GOOD_NIGHT,
  POEMS,
  READING_WEEKS,
  SCIENCE,
} from '~simulator/areas/groups/catalogue';
import { bookOf } from '~simulator/areas/groups/GroupBook';
import type { Simulator } from '~simulator/createSimulator';
import { press, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import type { World } from '~simulator/world/World';

/** The children of the world are as old as the clock says. */
const followedMonth = (world: World) => courseOfAge(bookOf(world).ageMonth - 1);

const CAMP = { params: { uid: ENGLISH_CAMP } };
const joinMonth = ({ world }: Simulator) => bookOf(world).join(findGroup(PunchType.daily, 5560)!, false);
/** The maker has something to tell. */
const showPicture = ({ server }: Simulator) =>
  server.on('GET', groupPaths.GET_ALERT_INFO, () => ({
    code: 200,
    data: { image: 'https://media.velko.example/alert.png', jump: { code: 'CoinHome' } },
  }));

// An empty list of presses checks the page as it opens. A prepare function changes the simulator
// before that, as for the rows that need the child to have joined the daily course already.
testErrands([
  ['GroupCourseDetail', ['播放视频'], { shows: '00:00' }, CAMP],
  ['GroupCourseDetail', ['难度A1'], { opens: 'CommonResourceLevelDetail', shows: '21天英语启蒙打卡营' }, CAMP],
  ['GroupCourseDetail', ['活动广告'], { opens: ['AppActiveH5Home', { title: '带上朋友一起学' }] }, CAMP],
  ['GroupCourseDetail', ['点读笔套'], { shows: '点读笔套：打卡满7天就能领取' }, CAMP],
  [
    'GroupCourseDetail',
    ['首次奖励'],
    { opens: 'GroupAwardShow', shows: '再送一份 新人礼包' },
    { params: { uid: SCIENCE } },
  ],
  ['GroupCourseDetail', ['课程大纲 查看分享图'], { opens: 'CommonImage' }, CAMP],
  ['GroupCourseDetail', [press('试听', 2)], { shows: '播放 英文儿歌：动物歌 第3集' }, CAMP],
  ['GroupCourseDetail', ['查看全部'], { opens: 'GroupOutline' }, CAMP],
  ['GroupCourseDetail', ['加入熏陶'], { opens: ['EdifyTimeAndDateHome', { album: { uid: 4510 } }] }, CAMP],

  ['GroupCourseDetail', ['国学：唐诗里的夏天 第24集'], { opens: ['PlayerCenter', { index: 1 }] }],
  ['GroupCourseDetail', [press('今天的绘本', 2)], { opens: ['CartoonbookDetail', { uid: 7105 }] }],
  ['GroupCourseDetail', ['排行榜'], { shows: '21 糖糖 已打卡12天' }],
  ['GroupCourseDetail', ['分享'], { shows: '累计打卡 12 天 完成 57 %' }],
  ['GroupCourseDetail', ['更多', '查看攻略'], { opens: ['AppActiveH5Home', { title: '打卡攻略' }] }],
  ['GroupCourseDetail', ['一键熏陶'], { opens: 'EdifyTimeAndDateHome' }, { params: { uid: GOOD_NIGHT } }],

  ['GroupPromoteDetail', [], { shows: '未完成 去完成 和宝宝聊聊今天的书' }],
  ['GroupPromoteDetail', [press('去完成', 2)], { opens: ['CartoonbookDetail', { uid: 7105 }] }],
  ['GroupPromoteDetail', ['恭喜宝宝，有1个奖励可以领取，快去看看吧'], { shows: '完成进度 3/8' }],
  ['GroupPromoteDetail', ['领取'], { to: 'activities/5401/awards/540100/claim', shows: '2天 已领取' }],

  ['GroupDayDetail', ['查看详情'], { opens: 'CoinHome' }, { prepare: showPicture }],
  ['GroupDayDetail', ['配套资源2'], { opens: ['CartoonbookDetail', { uid: 7101 }] }],
  ['GroupDayDetail', ['以后再说', '熏陶', '配套资源2'], { opens: 'CartoonbookDetail' }, { prepare: joinMonth }],
  ['GroupRankNew', [], { shows: '糖糖 已打卡0天' }, { params: { groupType: 'daily', mUid: 5560 }, prepare: joinMonth }],
  ['GroupDayDetail', ['课程调整 查看调整'], { shows: '✓ 60月' }],
]);

test('a group that could not be read can be left or read again, and is never shown as an empty one', async () => {
  const { world } = await openScreen('GroupCourseDetail', { uid: POEMS }, { scenario: 'server-down' });
  // A failed read must not pass for a group that nobody has joined, so the line that counts the
  // children has to be missing altogether.
  expect(screen.queryByText('名宝宝已加入', { exact: false })).toBeNull();
  // The server has to be back before the button is pressed, or the second read would fail like the
  // first.
  world.isServerDown = false;
  await tap('重新加载');
  expect(screen.getByText('剩余8个课程待解锁')).toBeOnTheScreen();
});

test.each([
  [POEMS, 'GroupCourseDetail'],
  [5560, 'GroupDayDetail'],
  [READING_WEEKS, 'GroupPromoteDetail'],
])('a group whose kind nobody has said, %s, opens on %s, and going back leaves it', async (uid, route) => {
  // Only the uid is given, and the first read fails, so the page can learn the kind of the group
  // no sooner than on the second try.
  const { phone, backButton, world } = await openScreen('GroupDetail', { uid }, { scenario: 'server-down' });
  world.isServerDown = false;
  await tap('重新加载');
  // A layer that is not an entry becomes false here instead of being dropped, so an unexpected
  // native page would fail the comparisons too.
  const names = () =>
    phone.getScreen().layers.map((layer) => layer.kind === 'entry' && layer.routes.map(({ routeName }) => routeName));
  // One entry with one route: the page of the right kind has taken the place of GroupDetail and
  // does not lie on top of it. Otherwise going back would end on the page that only looks up the
  // kind.
  expect(names()).toEqual([[route]]);
  await settle(() => backButton.press());
  expect(names()).toEqual([]);
});

test.each([
  ['CommonMessageList', {}, '小鹿老师 点评了糖糖的作业', 'GroupCourseDetail'],
  ['AccountMineNfc', { type: 'punchCourse' }, '寒假读书月', 'GroupPromoteDetail'],
])('%s leads to the group', async (route, params, row, groupRoute) => {
  const { phone } = await openScreen(route, params);
  // The same text may stand in more than one row, and the first will do.
  await settle(() => fireEvent.press(screen.getAllByText(row)[0]!));
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ routes: [{ routeName: groupRoute }] });
});

test.each([
  ['GroupCourseDetail', groupPaths.GET_GROUP_COURSE_DETAILS],
  ['GroupGetAward', groupPaths.GET_AWARD_DETAIL_COURSE],
])('%s: an answer without the group is a failure', async (route, path) => {
  // One set of params serves both routes: the course page is opened by uid, the award page by
  // groupType, mUid and scheduleId.
  const params = { uid: POEMS, groupType: PunchType.course, mUid: POEMS, scheduleId: POEMS + 3000 };
  // The code says success while the data is null, so a check of the code alone would let the page
  // draw a group that isn't there.
  const prepare = ({ server }: Simulator) => void server.on('GET', path, () => ({ code: 200, data: null }));
  await openScreen(route, params, { prepare });
  expect(screen.getByText('重新加载')).toBeOnTheScreen();
});

test('what a group offers is read as a whole; comments are texts, and missing parts leave no tabs', async () => {
  const { server } = await openScreen('GroupCourseDetail', { uid: ENGLISH_CAMP });
  for (const title of ['打卡奖励', '课程介绍', '课程大纲', '一键熏陶', '话题评论']) {
    expect(screen.getByText(title)).toBeOnTheScreen();
  }
  // The handler is replaced after the first read, so only the read that follows the refresh event
  // gets the failure. The comments then vanish with their title, while the outline, which still
  // gets its answer, stays.
  server.on('GET', groupPaths.GET_GROUP_COMMENT, () => ({ code: 500, message: '' }));
  await settle(() => DApplication.emit('PunchRefreshEvent'));
  expect(screen.getByText('课程大纲')).toBeOnTheScreen();
  expect(screen.queryByText('话题评论')).toBeNull();
});

test('many hundreds of comments are drawn as the page is scrolled', async () => {
  // 45 is no multiple of 20, so the last batch is a short one: 20, 40, 45.
  const datas = Array.from({ length: 45 }, (_, ideaId) => ({ ideaId, nickname: `家长${ideaId}` }));
  const prepare = ({ server }: Simulator) =>
    void server.on('GET', groupPaths.GET_GROUP_COMMENT, () => ({ code: 200, data: { datas } }));
  await openScreen('GroupCourseDetail', { uid: ENGLISH_CAMP }, { prepare });
  const countComments = () => screen.getAllByText(/^家长/).length;
  // Tells the page how far it is scrolled, how tall its content is and that 700 of it can be seen.
  // The end is reached when y + 700 equals the height, as with 4300 of 5000 or 6300 of 7000.
  const scrollTo = (y: number, height: number) => {
    const [page] = screen.container.queryAll(({ type }) => type === 'RCTScrollView');
    const nativeEvent = { contentOffset: { y }, contentSize: { height }, layoutMeasurement: { height: 700 } };
    return settle(() => fireEvent.scroll(page!, { nativeEvent }));
  };
  // 100 + 700 is far from 5000, so the first 20 comments have to be enough.
  await scrollTo(100, 5000);
  expect(countComments()).toBe(20);
  await scrollTo(4300, 5000);
  // A second event at the end, before the content has grown, must not count as another arrival. If
  // it did, all 45 comments would be drawn here instead of 40.
  await scrollTo(4310, 5000);
  expect(countComments()).toBe(40);
  await scrollTo(6300, 7000);
  expect(countComments()).toBe(45);
});

test.each([
  ['GroupCourseDetail', POEMS, ['打卡记录', '排行榜', '0001200461', '分享']],
  ['GroupPromoteDetail', READING_WEEKS, ['打卡记录', '排行榜', '分享']],
])('%s has the tools of its kind', async (route, uid, tools) => {
  await openScreen(route, { uid });
  for (const tool of tools) expect(screen.getByRole('button', { name: tool })).toBeOnTheScreen();
  // Neither of these two pages may offer to bind a card.
  expect(screen.queryByRole('button', { name: '绑定NFC卡' })).toBeNull();
});

test('tabs are read when they are first shown, and once', async () => {
  const { server } = await openScreen('GroupCourseDetail', { uid: POEMS });
  // Counts what the server was really asked for, since the screen would look the same if the
  // topics were read twice.
  const countTopics = () => server.requests.filter(({ path }) => path.endsWith('/topics')).length;
  expect(countTopics()).toBe(0);
  await tap('互动话题');
  expect(screen.getByText(/打卡要不要给奖励/)).toBeOnTheScreen();
  await tap('任务列表');
  await tap('互动话题');
  // Coming back to the tab shows what was read before and sends no second request.
  expect(countTopics()).toBe(1);
});

test('a tab that could not be read is tried again when the parent goes to another one', async () => {
  const simulator = await openScreen('GroupCourseDetail', { uid: POEMS });
  const { world } = simulator;
  // Both tabs are opened while the server is down, so there are failed reads to recover from.
  world.isServerDown = true;
  await tap('互动话题');
  await tap('课程介绍');
  expect(screen.getAllByText('重新加载').length).toBeGreaterThan(0);
  world.isServerDown = false;
  // Nobody presses 重新加载 in this test. Going to another tab with the server back is all that
  // happens, and the failed tabs have to recover from that.
  await tap('任务列表');
  await tap('互动话题');
  expect(screen.getByText(/打卡要不要给奖励/)).toBeOnTheScreen();
  await tap('课程介绍');
  // The second failed tab must have recovered as well, not only the one that was looked at first.
  expect(screen.queryByText('重新加载')).toBeNull();
});

test('an award is claimed once; a refusal is said and leaves it to be claimed', async () => {
  const { world, phone } = await openScreen('GroupCourseDetail', { uid: GOOD_NIGHT }, { scenario: 'writes-refused' });
  // Presses the first of the open awards; how many buttons are left then tells whether the claim
  // has counted.
  const claim = () => settle(() => fireEvent.press(screen.getAllByRole('button', { name: '领取' })[0]!), 500);
  await claim();
  expect(phone.toasts).toEqual(['服务器正在维护，暂时不能修改']);
  // Both awards are still open, so the refusal has not been drawn as a claim.
  expect(screen.getAllByRole('button', { name: '领取' })).toHaveLength(2);
  world.areWritesRefused = false;
  await claim();
  expect(phone.toasts.at(-1)).toBe('领奖成功!');
  // Just one of the two is gone: the claim closes its own award and leaves the other.
  expect(screen.getAllByRole('button', { name: '领取' })).toHaveLength(1);
});

test('an award whose answer was lost is there all the same', async () => {
  const { server, phone } = await openScreen('GroupCourseDetail', { uid: GOOD_NIGHT });
  // Bound to the server, because the method is about to be replaced and the replacement still has
  // to call the real one.
  const request = server.request.bind(server);
  server.request = async (method, url, body) => {
    // The server carries out the claim before its answer is swapped for a timeout. The award is
    // therefore given, though the page is told of an error.
    const answer = await request(method, url, body);
    return url.includes('/claim') ? { error: 408 } : answer;
  };
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '领取' })[0]!), 500);
  expect(phone.toasts).toEqual(['网络超时，请检查网络环境']);
  // The error is shown, and still the button is gone: after a timeout the page has to go by what
  // the server says now, not by the failed answer.
  expect(screen.getAllByRole('button', { name: '领取' })).toHaveLength(1);
});

test.each([
  ['GroupCourseDetail', { uid: GOOD_NIGHT }],
  ['GroupGetAward', { groupType: PunchType.course, mUid: GOOD_NIGHT, scheduleId: GOOD_NIGHT + 3000 }],
])('%s offers a claimed award no more, though nothing could be read afterwards', async (route, params) => {
  const { world, server } = await openScreen(route, params);
  const request = server.request.bind(server);
  server.request = async (method, url, body) => {
    const answer = await request(method, url, body);
    // The claim itself succeeds and everything after it fails. The page can't learn from a fresh
    // read that the award is taken, so it has to remember the claim by itself.
    if (url.includes('/claim')) world.isServerDown = true;
    return answer;
  };
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '领取' })[0]!), 500);
  expect(screen.getAllByRole('button', { name: '领取' })).toHaveLength(1);
});

test('who claims an award on its own page comes back to the tab that was open', async () => {
  await openScreen('GroupCourseDetail', { uid: POEMS }, { scenario: 'award-waits' });
  // Leaves the tab the page opened with, so that the last check can tell a kept tab from one that
  // was reset.
  await tap('互动话题');
  await tap('查看更多');
  await tap('领取');
  await tap('返回');
  expect(screen.queryByRole('button', { name: '领取' })).toBeNull();
  // The claim changes the group underneath, and its page must take in that change without going
  // back to its first tab.
  expect(screen.getByRole('tab', { name: '互动话题', selected: true })).toBeOnTheScreen();
});

test('a course that has ended is joined again, and the awards of its first run stay to be claimed', async () => {
  const { phone } = await openScreen('GroupCourseDetail', { uid: GOOD_NIGHT });
  await tap('再次加入');
  // The first press chooses the free way on the course page, the second one confirms it on the
  // page for joining.
  await tap('免费加入');
  await tap('免费加入');
  // The notes can be confirmed only after a countdown, which is part of the button's name; after
  // this wait it reads (0).
  await wait(4000);
  await tap('我已确认 (0)');
  expect(phone.toasts).toEqual(['购买成功!']);
  await tap('以后再说');
  expect(screen.getByText('剩余20个课程待解锁')).toBeOnTheScreen();
  await tap('返回');
  // Back on the page of the first run, both awards are still there; joining again has neither
  // claimed nor dropped them.
  expect(screen.getAllByRole('button', { name: '领取' })).toHaveLength(2);
});

test('a course that was offered for one device is not joined again for another', async () => {
  const { phone } = await openScreen('GroupCourseDetail', { uid: GOOD_NIGHT, fd: '702' });
  await tap('再次加入');
  await tap('免费加入');
  // One press is enough to get here, where the test above needed a second one on the page for
  // joining: a native page with the notes on buying has opened instead.
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ kind: 'native', params: { title: '购买说明' } });
});

test.each([
  ['GroupCourseDetail', PunchType.course, ENGLISH_CAMP],
  ['GroupDayDetail', PunchType.daily, 5560],
])(
  '%s: a parent who wants to bind later is not asked again for what the page reads by itself',
  async (route, kind, uid) => {
    // The child is in before the page opens, so the question about binding comes up without any
    // joining on the page itself.
    const prepare = ({ world }: Simulator) => void bookOf(world).join(findGroup(kind, uid)!, true, uid + 3000);
    await openScreen(route, { uid }, { prepare });
    await tap('以后再说');
    // Makes the open page doubt what it shows and read it again without the parent doing anything.
    // The group is still not bound, so the answer alone would be a reason to ask once more.
    await settle(() => tellPages('doubt'));
    expect(screen.queryByText('以后再说')).toBeNull();
  },
);

test('only a course without open awards can be left, after a question', async () => {
  const finished = 5212;
  const { world, phone } = await openScreen('GroupCourseDetail', { uid: finished });
  await tap('更多');
  await tap('退出课程');
  await tap('确定');
  expect(phone.toasts).toEqual(['退出成功!']);
  // The toast alone would not prove it: the child must also be out of the book that the simulated
  // server answers from.
  expect(bookOf(world).find(PunchType.course, finished)).toBeUndefined();
  expect(screen.getByText('免费加入')).toBeOnTheScreen();

  // The first page is closed before the other group opens, so the texts below can't come from the
  // course that was left.
  await settle(() => phone.close());
  await settle(() => phone.openEntry('group', 'GroupCourseDetail', { uid: POEMS }));
  await tap('更多');
  // Shows that the menu is open. Without this line the next check would also pass if the menu had
  // never appeared.
  expect(screen.getByText('查看攻略')).toBeOnTheScreen();
  expect(screen.queryByText('退出课程')).toBeNull();
});

test('a track of today plays with the others of its day, and its cover stops it', async () => {
  const { phone } = await openScreen('GroupCourseDetail', { uid: POEMS });
  const [cover] = screen.getAllByRole('button', { name: /^播放国学/ });
  // Cuts the word for playing off the label, so 播放国学 becomes 国学. The rest names the same track
  // when its button says 暂停.
  const name = String(cover!.props.accessibilityLabel).slice('播放'.length);
  await tap(`播放${name}`);
  // The track plays within the page: no player has been laid over it, so the cover can be reached
  // to stop it.
  expect(phone.getScreen().layers).toHaveLength(1);
  await tap(`暂停${name}`);
  expect(screen.queryByRole('button', { name: `暂停${name}` })).toBeNull();
});

test('a daily course asks for a card, and another month takes its place, whichever answer comes first', async () => {
  // Filled in by prepare, because the month that fits the child depends on the clock of the
  // simulated world, which doesn't exist before openScreen.
  let uid = 0;
  const simulator = await openScreen(
    'GroupDayDetail',
    { uid: 5560 },
    { prepare: ({ world }) => (uid = followedMonth(world).uid) },
  );
  // From here on the answers with the details are held back, so both changes of course are under
  // way at the same time.
  const details = holdAnswers(simulator, groupPaths.GET_GROUP_DAY_DETAILS);
  await settle(() => DApplication.emit('PunchRefreshEvent', { courseId: 5561 }));
  // The last event names the month that has to win. An answer for 5561 that comes late must not
  // replace it.
  await settle(() => DApplication.emit('PunchRefreshEvent', { courseId: uid }));
  await details.end();
  // The uid of a daily course is 5500 plus the age in months, so 5561 would have shown itself as
  // 61月龄日课.
  expect(screen.queryByText('61月龄日课')).toBeNull();
  await tap('去绑定');
  await tap('把NFC卡贴近手机');
  // The name of a bound card is its number, three zeros and seven more digits, as in 0001200461.
  expect(screen.getByRole('button', { name: /^000\d{7}$/ })).toBeOnTheScreen();
});

test('at the end of the month the next one begins', async () => {
  let month = 0;
  const prepare = ({ world }: { world: World }) => {
    // Day 40 lies past the end of any month, and it is set before the page opens so that the first
    // read already finds the month over.
    bookOf(world).today = 40;
    month = followedMonth(world).ageMonth ?? 0;
  };
  await openScreen('GroupDayDetail', { uid: 5530 }, { prepare });
  // Moves the page from 5530 to the month the child follows, by the same sum of 5500 and the age.
  await settle(() => DApplication.emit('PunchRefreshEvent', { courseId: 5500 + month }));
  await tap('开启下月');
  expect(screen.getAllByText(`${month + 1}月龄日课`).length).toBeGreaterThan(0);
});

test.each([
  ['a task with its guide', { isGuide: true }, []],
  ['anywhere else', { showGuide: true }, [[159, 200]]],
])('a new user who comes from %s is led into joining a daily course', async (_opener, params, begun) => {
  const begin = jest.fn();
  // The native function is replaced before the page opens, since the page may call it while it
  // starts.
  const prepare = ({ native }: Simulator) => void Object.assign(native.GuideManager!, { prepareGuide: begin });
  const { phone } = await openScreen(
    'GroupDayDetail',
    { uid: 5560, ...params },
    { scenario: 'novice-guides', prepare },
  );
  await wait(600);
  const steps = [{ imageName: 'guide_punch_day_1_2' }, { imageName: 'guide_punch_day_1' }];
  // An array has to match in length as well, so the empty list proves that prepareGuide was not
  // called for a parent who comes from a task. The steps are the same in both cases: the free way
  // first, then the paid one.
  expect([begin.mock.calls, phone.getScreen().guide]).toMatchObject([begun, { steps }]);
});
