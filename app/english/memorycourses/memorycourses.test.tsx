/*
 * Plays a parent's visits to the course pages against a simulated server, phone and device. A test
 * opens a page, taps what is visible, and then checks three kinds of evidence: the texts on the
 * screen, the bodies of the requests the server has recorded, and the phone's toasts. Faults are
 * brought in by a scenario at the opening or by holding, losing or refusing answers later, so the
 * order of those calls and the taps is part of each test.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { courses } from '~simulator/areas/memoro/catalogue';
import { ledgerOf } from '~simulator/areas/store/CoinLedger';
import type { Simulator } from '~simulator/createSimulator';
import { refuse } from '~simulator/server/answers';
import { CLOSED, later, press as pressOne, testErrands, tick } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { memoryCoursePaths as paths } from './api/paths';
import { MemoryCourseEntity } from './records/MemoryCourseEntity';
import { describeState } from './widgets/MemoryCourseCell';

/**
 * The tests rely on these names and on how the courses stand at first: this one is added freely,
 * the next is bought with coins, the third on the web.
 */
const PHRASES = courses.find(({ name }) => name === '英语一年级上册短语（人教版）')!;
const SENTENCES = courses.find(({ name }) => name === '英语三年级上册句型（人教版）')!;
const WEB_WORDS = courses.find(({ name }) => name === '英语三年级上册单词（人教版）')!;

/**
 * Gives the bodies in the order of sending. The method has to match as well, because some
 * addresses serve both for reading and writing, such as the question types of a course. The path
 * is compared by its end, so what stands before the template does not matter.
 */
const sent = ({ server }: Simulator, method: string, template: string, courseId: number | string = '') =>
  server.requests
    .filter(
      (request) => request.method === method && request.path.endsWith(template.replace('{courseId}', `${courseId}`)),
    )
    .map(({ body }) => body);

/**
 * For controls whose text alone would not do: `getByRole` throws when none or several match, so a
 * wrong press cannot pass unnoticed.
 */
const press = (role: string, name: string | RegExp) => settle(() => fireEvent.press(screen.getByRole(role, { name })));

/** The card of a course, or a part of it. */
const card = (name: string) => screen.queryByRole('button', { name: new RegExp(name) });

/**
 * Sees only what is told after this call, so it has to come before the step that is to notify the
 * device.
 */
const notices = ({ native }: Simulator) => jest.spyOn(native.VLKNativePlugin, 'pushCourseUpdateInformation');

/** Which of the cards in front bears the name. */
const courseOrder = (name: string) => screen.getAllByText(/年级.*版/).findIndex(({ children }) => children[0] === name);

/** The names of the courses in a tab. */
async function findIn(tab: string): Promise<string[]> {
  // The query for the names allows for none, so an empty tab gives an empty list instead of an
  // error.
  await tap(tab);
  return screen.queryAllByText(/年级/).flatMap(({ children }) => children.map(String));
}

// A row names the page, the presses in order, and what must come of them. The 6000 ms before 删除
// outlast the countdown of 5 seconds, during which that button does not act. In the last row, 删除
// gives `decreased: false`; the answer 不删除, used further down, gives true.
testErrands([
  [
    'MemoryCourseList',
    ['语文', '二年级'],
    { shows: '语文二年级上册词语（人教版） 二年级/上册/词语 24个知识点，1992人正在学习' },
  ],
  ['MemoryCourseList', ['搜索', '取消', '返回'], { opens: CLOSED }],
  [
    'MemoryCourseList',
    ['我的Mirelo学'],
    { shows: '已新学35% 语文二年级下册词语（人教版） 二年级/下册/词语 已学21个/60个' },
  ],
  ['MemoryCourseList', ['我的Mirelo学', '设置'], { opens: 'SettingMemory' }],
  [
    'MemoryCourseList',
    ['我的Mirelo学', '暂停新学', pressOne('删除课程', 2), later(6000), '删除'],
    { sends: { courseId: 31_021, stopReview: true } },
  ],
  ['MemoryCourseMine', ['设置'], { opens: 'MemoryCourseSetting' }, { scenario: 'old-reading-device' }],
  ['MemoryCourseMine', ['语文二年级下册词语（人教版）', '查看全部已新学知识'], { shows: '已学知识(21个) 月' }],
  ['MemoryCourseInfo', [], { shows: '市场价：¥399 单价：399Vel币 购买课程' }, { params: { uid: SENTENCES.uid } }],
  [
    'MemoryScreenCourse',
    [tick('选择释义'), '保存修改', later(6000), '删除'],
    { sends: { questionType: ['listen', 'dictate'], decreased: false } },
  ],
]);

test('a course is added, its types change, it is paused and goes on, and every list agrees', async () => {
  const { name, uid } = PHRASES;
  const simulator = await openScreen('MemoryCourseList');
  const told = notices(simulator);
  await tap(name);
  await tap('添加课程');
  await press('checkbox', '看图选词');
  await tap('保存');
  expect(told.mock.calls).toEqual([[uid, 'addNewMireloCourse']]);
  expect([screen.queryByText('添加课程'), screen.getByText('已新学0%')]).toEqual([null, expect.anything()]);

  // The device has it by then, and the child begins.
  await wait(2000);
  await press('button', new RegExp(name));
  await tap('筛选课程包题型');
  expect(screen.getByRole('checkbox', { name: '看图选词' })).not.toBeChecked();
  await settle(() => fireEvent.press(screen.getAllByRole('checkbox', { name: '听音选词' })[0]!));
  await tap('保存修改');
  await tap('不删除');
  // 听音选词 stands on the page twice, hence `listen` twice in the first body, from which only
  // `picture` was taken. One press on the first of the two boxes takes both away: five entries
  // become three. 不删除 makes `decreased` true, so that `listen` is still reviewed.
  expect(sent(simulator, 'POST', paths.BABY_COURSE_QROUP_NAME, uid)).toEqual([
    { questionType: ['listen', 'meaning', 'write', 'dictate', 'listen'], decreased: false },
    { questionType: ['meaning', 'write', 'dictate'], decreased: true },
  ]);
  expect(told.mock.calls.at(-1)).toEqual([uid, 'modifyMireloCourseQuestionType']);
  await tap('返回');
  await tap('返回');
  expect(screen.getByText('已新学20%')).toBeTruthy();

  await tap('我的Mirelo学');
  expect(await findIn('正在学')).toContain(name);
  await tap(name);
  await tap('暂停新学');
  await tap('确定');
  // A paused course leaves one tab and turns up in two: 不在学 also holds the paused ones.
  expect(await findIn('正在学')).not.toContain(name);
  expect(await findIn('不在学')).toContain(name);
  expect(await findIn('暂停新学')).toContain(name);
  // The buttons do not bear the name of their course, so the right one is found by the place of
  // its card. This needs the tab 暂停新学 in front, where the step before has left it, and one such
  // button on each card.
  await settle(() => fireEvent.press(screen.getAllByText('恢复新学')[courseOrder(name)]!));
  expect(await findIn('暂停新学')).not.toContain(name);
  expect(await findIn('正在学')).toContain(name);
});

test('a paused course that is added again without a type of questions keeps what the child has learned', async () => {
  await openScreen('MemoryCourseList', { initialPage: '1', initTabIndex: '1' });
  const { children } = screen.getAllByText(/年级.*版/)[0]!;
  await tap(String(children[0]));
  // Returns the whole heading with its count, so that comparing it before and after shows whether
  // learned knowledge was lost.
  const learned = async () => {
    await tap('知识');
    return screen.getByText(/^已新学知识/).children;
  };
  const before = await learned();
  await tap('添加课程');
  await settle(() => fireEvent.press(screen.getAllByRole('checkbox')[0]!));
  await tap('保存');
  // This button shows that the course is being learned again; without it, an equal count could
  // also mean that nothing was added.
  expect(screen.getByText('暂停新学')).toBeTruthy();
  expect(await learned()).toEqual(before);
});

test('what could not be read is not written: a failed load of the question types offers nothing to save', async () => {
  const simulator = await openScreen('MemoryScreenCourse', { uid: PHRASES.uid }, { scenario: 'server-down' });
  // Saving after a failed load could replace the stored types with an empty choice, so only the
  // reload button may be there.
  expect([screen.queryByText('保存修改'), screen.getByText('重新加载')]).toEqual([null, expect.anything()]);
  simulator.world.isServerDown = false;
  await tap('重新加载');
  await tap('保存修改');
  // Nothing was switched, so the body repeats what was loaded: all six entries, with `listen`
  // twice.
  expect(sent(simulator, 'POST', paths.BABY_COURSE_QROUP_NAME, PHRASES.uid)).toEqual([
    { questionType: ['picture', 'listen', 'meaning', 'write', 'dictate', 'listen'], decreased: false },
  ]);
});

test('a course of which the device has heard is added, also when the parent has gone back meanwhile', async () => {
  const simulator = await openScreen('MemoryCourseList');
  await tap(PHRASES.name);
  await tap('添加课程');
  // Only the writing of the types is held; reading them from the same address goes on. The course
  // is added after that write, and by then both pages have been left.
  const saving = holdAnswers(simulator, paths.BABY_COURSE_QROUP_NAME, 'POST');
  await tap('保存');
  await tap('返回');
  await tap('返回');
  await saving.end();
  expect(sent(simulator, 'POST', paths.POST_ADD_MEMORY_COURSE)).toEqual([{ courseIds: [PHRASES.uid] }]);
});

test('the lists follow a call whose answer was lost', async () => {
  const simulator = await openScreen('MemoryCourseMine');
  const names = () => screen.getAllByText(/年级.*版/).map(({ children }) => String(children[0]));
  const [first = '', ...others] = names();
  await tap(first);
  // From here on the server still carries out what it is asked, but the page does not hear of it.
  // It must find out by itself that the course is no longer learned.
  loseAnswers(simulator);
  await tap('暂停新学');
  await tap('确定');
  expect(screen.getByText('添加课程')).toBeTruthy();
  await tap('返回');
  // Comparing the complete rest shows that just the first course has gone and the others kept
  // their order.
  expect(names()).toEqual(others);
});

test('the types of questions on the page of a course follow its settings', async () => {
  await openScreen('MemoryCourseMine');
  await tap('语文一年级上册生字（人教版）');
  await tap('知识题型');
  expect(screen.getByText('听音选词(12个)')).toBeTruthy();
  await press('button', /语文一年级/);
  await tap('筛选课程包题型');
  await settle(() => fireEvent.press(screen.getAllByRole('checkbox', { name: '听音选词' })[0]!));
  await tap('保存修改');
  await tap('不删除');
  await wait(2000);
  await tap('返回');
  // The group with its 12 points must vanish without the page being opened anew.
  expect(screen.queryByText(/^听音选词/)).toBeNull();
});

test('a course that the server does not add can be added again', async () => {
  const simulator = await openScreen('MemoryCourseInfo', { uid: PHRASES.uid });
  const { server, phone } = simulator;
  // Only the adding is refused. The types are saved before it without trouble, so the page must
  // not take that first success for the whole.
  server.on('POST', paths.POST_ADD_MEMORY_COURSE, () => refuse(500, '课程太多了'));
  await tap('添加课程');
  await tap('保存');
  expect([phone.toasts, screen.getByText('添加课程')]).toEqual([['课程太多了'], expect.anything()]);
  expect(screen.queryByText('暂停新学')).toBeNull();
});

test('nothing is saved, and nothing asked, while the device is not there', async () => {
  const simulator = await openScreen('MemoryScreenCourse', { uid: PHRASES.uid }, { scenario: 'device-offline' });
  await press('checkbox', '看图选词');
  await tap('保存修改');
  // The toast stands alone: the question whether to delete records must not come before the device
  // is known to be there.
  expect(simulator.phone.toasts).toEqual(['当前设备不在线哦！联网再试试吧！']);
  expect(sent(simulator, 'POST', paths.BABY_COURSE_QROUP_NAME, PHRASES.uid)).toEqual([]);
  // What was switched would be lost.
  await tap('返回');
  await tap('继续');
  // 继续 keeps the parent on the page, with the box still switched off.
  expect(screen.getByRole('checkbox', { name: '看图选词' })).not.toBeChecked();
});

test('a course that is bought with coins is added after that; one bought on the web can be', async () => {
  const { world } = await openScreen('MemoryCourseInfo', { uid: SENTENCES.uid });
  await tap('购买课程');
  await tap('确认支付  339Vel币');
  await wait(9000);
  // Pages below stay in the tree, so the last web view is the one in front. Its message `bottom`
  // has to arrive before the second press on 确认支付.
  const agreement = screen.container.queryAll(({ type }) => type === 'RNCWebView').at(-1)!;
  const nativeEvent = { data: 'bottom', url: 'https://m.velko.example/fh5/article/20867' };
  await settle(() => fireEvent(agreement, 'message', { nativeEvent }));
  await tap('确认支付');
  expect(ledgerOf(world).owns('course', SENTENCES.uid)).toBe(true);
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '返回' }).at(-1)!), 500);
  // No press on 添加课程 comes before this: after the purchase the types are offered for saving
  // straight away.
  await tap('保存');
  expect(screen.getByText('暂停新学')).toBeTruthy();

  await openScreen('MemoryCourseList');
  await tap('三年级');
  // Counted with 三年级 chosen, as the list will be on return, so that buying one course must lower
  // it by exactly one.
  const toBeBought = screen.getAllByText('付费').length;
  await tap(WEB_WORDS.name);
  await tap('购买课程');
  await tap(`购买${WEB_WORDS.name}`);
  expect([screen.queryByText('购买课程'), screen.getByText('添加课程')]).toEqual([null, expect.anything()]);
  await tap('返回');
  expect(screen.getAllByText('付费')).toHaveLength(toBeBought - 1);
});

test('the records of a course are deleted after a while to think, on both pages of the child alike', async () => {
  const simulator = await openScreen('MemoryCourseMine', { type: 'giveup' });
  const before = screen.getAllByText('删除课程').length;
  await settle(() => fireEvent.press(screen.getAllByText('删除课程')[0]!));
  // Pressed too early on purpose: the countdown is still running, so no request may go out.
  await tap('删除');
  expect(sent(simulator, 'POST', paths.POST_MEMORY_COURSE_STOP_REVIEW)).toEqual([]);
  await wait(6000);
  await tap('删除');
  const count = () => [screen.queryAllByText('删除课程').length, screen.queryAllByText('已删除').length];
  // In this tab a deleted course keeps its card and only changes its mark, so one button fewer is
  // left and no card is dropped.
  expect(count()).toEqual([before - 1, 2]);
  await settle(() => simulator.events.emit('NotifyReplaceNfc', {}));
  expect(count()).toEqual([before - 1, 2]);
  await settle(() =>
    simulator.phone.openEntry('memoryCourse', 'MemoryCourseList', { initialPage: '1', initTabIndex: '3' }),
  );
  // The second page lies over the first and both are counted, so each number doubles: with 3
  // buttons before, [2, 2] becomes [4, 4].
  expect(count()).toEqual([before - 1, 2].map((of) => 2 * of));
});

test('the tags that are highlighted are those that are asked for', async () => {
  const simulator = await openScreen('MemoryCourseList');
  for (const tag of ['一年级', '下册', '四年级', '二年级', '语文']) await tap(tag);
  const bodies = sent(simulator, 'POST', paths.POST_MEMORY_COURSE_LIST) as { tagIds: number[] }[];
  // The id of a tag is followed by those of its own rows: 61, then 80, then 70 of the next row.
  // The choice 82 under 61 is not carried over to 62, which begins with 80 again. Under 60 nothing
  // further is chosen, so two ids remain.
  expect(bodies.map(({ tagIds }) => tagIds)).toEqual([
    [60, 70],
    [61, 80, 70],
    [61, 82, 70],
    [62, 80, 70],
    [60, 70],
  ]);
});

test('the tags stay chosen when a course that they led to was added', async () => {
  await openScreen('MemoryCourseList');
  await tap('二年级');
  await tap('英语二年级上册单词（人教版）');
  await tap('添加课程');
  await tap('保存');
  await tap('返回');
  // The added course still comes first, and a course of the first grade is absent. Had the tags
  // been reset, it could show up again.
  expect([courseOrder('英语二年级上册单词（人教版）'), card(PHRASES.name)]).toEqual([0, null]);
});

test('a search leaves blanks out, keeps what it has found, and shows what was added since', async () => {
  const simulator = await openScreen('MemoryCourseSearch');
  const search = async (text: string) => {
    await userEvent.type(screen.getByLabelText('搜索'), text, { submitEditing: true });
    await settle();
  };
  await search('  ');
  expect([simulator.phone.toasts, card('上册短语')]).toEqual([['还没有搜索内容哦！'], null]);
  // The blanks inside are dropped too, which leaves the exact name and thus one hit.
  await search('英语 一年级上册 短语（人教版）');
  expect(screen.getAllByText(/年级.*版/)).toHaveLength(1);
  await tap(PHRASES.name);
  await tap('添加课程');
  // Holds the search that is repeated on return. Until it is answered the old hit must stay
  // visible; afterwards the same card has to show the progress.
  const answers = holdAnswers(simulator, paths.POST_SEARCH_COURSE);
  await tap('保存');
  await tap('返回');
  expect(card(PHRASES.name)).toBeTruthy();
  await answers.end();
  expect(screen.getByText(/^已新学/)).toBeTruthy();
});

test('the learning model is written as a whole, and the forecast follows the answer', async () => {
  const { uid } = courses[0]!;
  const simulator = await openScreen('MemoryCourseLearningModel', { uid });
  expect(screen.getByText('预计3天后新学完成')).toBeTruthy();
  await pickRow('每日新学量', -1);
  expect(screen.getByText('预计5天后新学完成')).toBeTruthy();
  await pickRow('学习强度', 1);
  // Each body carries both values though one was changed. The second still has the 5 from the
  // first change, so a later write does not undo an earlier one.
  expect(sent(simulator, 'POST', paths.POST_MEMORY_COURSE_SET)).toEqual([
    { dailyLeaningCnt: 5, modeId: 2, courseId: uid },
    { dailyLeaningCnt: 5, modeId: 3, courseId: uid },
  ]);
});

test('a type of question is switched in all subjects that have it, or nowhere', async () => {
  const { world, phone } = await openScreen('MemoryCourseFilterSubject');
  // Looked up anew at each call, since the state is to be read after the switch has been drawn
  // again.
  const rows = () => screen.getAllByRole('switch', { name: '听音选词' });
  const areOff = () => rows().forEach((row) => expect(row).not.toBeChecked());
  const toggle = () => settle(() => fireEvent.press(rows()[0]!), 500);
  await toggle();
  areOff();
  expect([rows().length, phone.toasts]).toEqual([2, ['设置成功']]);
  world.areWritesRefused = true;
  await toggle();
  // The refused switch goes back in both subjects, and the one further toast is the failure's.
  areOff();
  expect(phone.toasts.length).toBe(2);
});

test('the rules for all courses are written one by one; a refused one comes back', async () => {
  const { server, world } = await openScreen('MemoryCourseSetting');
  // Moving by 0 steps picks the value that is already set and sends nothing, which is why the list
  // below has a single `reviewLimit`.
  await pickRow('复习数限制', 0);
  await pickRow('复习数限制', 1);
  await press('switch', '课程设置禁用');
  await press('switch', '自动跳题');
  world.areWritesRefused = true;
  await press('switch', '自动读题');
  // Each body holds just the rule that was touched. The refused `autoRead` is listed as well,
  // because the server records a request before it refuses it.
  expect(server.requests.filter(({ method }) => method === 'POST').map(({ body }) => body)).toEqual([
    { reviewLimit: 60 },
    { forbidSet: true },
    { autoSkip: false },
    { autoRead: true },
  ]);
  expect(screen.getByText('60个')).toBeTruthy();
  expect(screen.getByRole('switch', { name: '课程设置禁用' })).toBeChecked();
  expect(screen.getByRole('switch', { name: '自动读题' })).not.toBeChecked();
});

// The rows fix which state wins when several apply: 付费 goes before the progress, 已暂停新学 before 付费,
// and deleted records leave no badge in the tab `giveup`. A course can count as joined by its own
// field or by the place it is shown in.
test.each([
  [{}, {}, undefined],
  [{ join: true }, {}, '已新学0%'],
  [{ completeness: 100 }, { join: true }, '已学完'],
  [{ join: true, state: 'BUY' }, {}, '付费'],
  [{ state: 'BUY' }, { code: 'giveup' }, '已暂停新学'],
  [{ stopReview: true }, { code: 'giveup', join: true }, undefined],
])('the card of %j in %j says %s', (course, place, badge) => {
  expect(describeState(MemoryCourseEntity.entityWithObject(course), place)?.text).toBe(badge);
});
