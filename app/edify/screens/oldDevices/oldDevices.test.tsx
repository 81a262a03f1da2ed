/*
 * Runs the edify pages of an older device against a simulated phone, server and timetable. Short
 * walks sit in the table given to `testErrands`, while longer flows have tests of their own. These
 * open a page, press what a parent would press, and then compare the timetable's cells, the
 * phone's toasts and layers or the server's writes. A second parent is played by changing the
 * timetable in `world` behind the open page, so the place of that change among the taps is what
 * such a test is about. Album ids such as 4511 belong to the simulated data, and the expected
 * results rest on them.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { toCellStart } from '@/domain/weekPlan/cellRules';
import { tellPages } from '@/framework/loading/pageNews';
import { clockOf, nameOf, timetableOf } from '~simulator/areas/edify/timetable';
import type { Simulator } from '~simulator/createSimulator';
import { CLOSED, move, pick, press, readScreen, STAY, testErrands, walk } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { travelTo } from '~simulator/testing/travelTo';
import { currentDevice } from '~simulator/world/World';
import { edifyPaths } from '../../api/paths';

/**
 * A lesson is found by its day and the exact text of its start. The start is a time of day on 1
 * January 1970 with the offset +08:00; days run from 0 for Sunday to 6 for Saturday.
 */
const MONDAY = { start: '1970-01-01T07:30:00+08:00', day: 1 };
const OLD = { scenario: 'old-device' } as const;
const OF_WEDNESDAY = { ...OLD, params: { jumpDay: 3 } };
/**
 * `day` has to follow the spread, or the Monday of `MONDAY` would win.
 */
const OF_TUESDAY = { ...OLD, params: { ...MONDAY, day: 2 } };
/**
 * For tests that need another scenario than `old-device`: options name a single scenario, so the
 * device is turned into an old one while the world is prepared. `void` keeps the assigned text
 * from being returned.
 */
const useOldDevice = ({ world }: Simulator) => void (currentDevice(world)!.codeName = 'vlkd2');

/**
 * Moves the end first and then the start. The rows that use it expect the half hour from 07:30 to
 * end up as 08:30-09:00, so the length stays the same.
 */
const AN_HOUR_LATER = ['本节时间 07:30', move('结束时'), move('开始时'), '确定'];
const SUMMER = '国学：唐诗里的夏天';
const AUTUMN = '国学：唐诗里的秋天';
/**
 * Raises the new tracks per session without saving. The rows add 保存 themselves, since one expects
 * the write with `learnNewCnt` 4 and the other a refusal that leaves the page open.
 */
const MORE_TRACKS = ['高级设置', pick('每次新学音频数', 1, '每次最多新学音频数')];
const TAKEN = '周一 周三 周五  07:30-08:00';

// A row holds a page, the presses in their order, what must follow and the options to open it
// with. Where `shows` and `hides` stand together, the row proves both that the new state has
// arrived and that the old one has gone.
testErrands([
  ['EdifyHistory', ['睡前故事：小熊的晚安'], { opens: ['AlbumDetail', { uid: 4517 }] }, OLD],
  ['EdifyTable', ['19:00 睡前故事：小熊的晚安'], { opens: ['EdifyPlanDetail', { deviceEdifyId: 62 }] }, OLD],

  ['EdifyTable', ['返回'], { opens: CLOSED }, OLD],

  ['EdifyAddList', ['故事'], { shows: '睡前故事一百夜', hides: '古诗陪伴计划' }, OLD],
  ['EdifyAddList', ['古诗陪伴计划'], { opens: ['EdifyCourseDetail', { uid: 29 }] }, OLD],
  ['EdifyAddList', ['专辑'], { shows: '自然拼读：短元音 每天听一点 天数:18 音频数:24' }, OLD],
  ['EdifyAddList', ['专辑', '自然拼读：短元音'], { opens: ['EdifyPlanDetail', { uid: 4511 }] }, OLD],
  ['EdifyAddList', ['我的收藏', '唐诗三十首'], { opens: ['AlbumDetail', { uid: '4103' }] }, OLD],
  ['EdifyPackageList', ['古诗陪伴计划'], { opens: ['EdifyCourseDetail', { uid: 29 }] }, OLD],
  ['EdifyCourseDetail', ['音频', SUMMER, AUTUMN], { shows: `${AUTUMN} 9首 预计课程天数38天` }, OLD],
  ['EdifyCourseDetail', ['音频', SUMMER, AUTUMN, `${AUTUMN} 第2集`], { shows: `播放 ${AUTUMN} 第2集` }, OLD],

  [
    'EdifyAddPlan',
    [
      press('调整', 2),
      '高级设置',
      pick('专辑循环播放次数', 3, '设置专辑循环遍数'),
      ...STAY,
      '确定',
      ...STAY,
      '确定',
      '确定',
    ],
    { sends: { newPlayPlan: [{}, { uid: 4513, cycle: 5 }] } },
    OLD,
  ],
  [
    'EdifyAddPlan',
    [press('调整', 2), '更多', '删除该专辑', '确定'],
    { shows: '每周3节课 调整 确定', hides: '56 天' },
    OLD,
  ],
  [
    'EdifyAddPlan',
    [press('调整'), TAKEN, press('删除', 2)],
    { shows: '自然拼读：短元音 周一 07:30 - 08:00', hides: '周三' },
    OLD,
  ],
  // Nothing is in the way any longer.
  ['EdifyAddPlan', [press('调整'), TAKEN, '删除全部', '确定', TAKEN], { opens: 'EdifyTimeAndDateHome' }, OLD],
  ['EdifyAdjustPlan', ['添加时间'], { opens: 'EdifyTimeAndDateHome' }, OLD],
  ['EdifyConflict', ['修改时间'], { opens: 'EdifyTimeAndDateHome' }, OLD],

  ['EdifyPlanList', ['周课表'], { opens: 'EdifyTable' }, OLD],
  ['EdifyPlanList', ['返回'], { opens: CLOSED }, OLD],
  ['EdifyPlanList', ['周六', '自然拼读：字母的声音', '继续熏陶'], { shows: '10:00 自然拼读：字母的声音 已学0天' }, OLD],
  [
    'EdifyPlanList',
    ['添加课程'],
    { toasts: ['最多只能同时开启10个课程哦'] },
    { scenario: 'courses-full', prepare: useOldDevice },
  ],

  ['EdifyLesson', ['试听'], { shows: '播放 自然拼读：短元音' }, OF_TUESDAY],
  [
    'EdifyLesson',
    [pick('每次新学音频数', 1, '每次最多新学音频数')],
    { sends: { learnNewCnt: 4 }, shows: '07:30 预计播放30分钟' },
    OF_TUESDAY,
  ],
  ['EdifyLesson', [...AN_HOUR_LATER, '调整这一天', '查看课程详情'], { shows: '周二 08:30-09:00' }, OF_TUESDAY],
  ['EdifyLesson', [...AN_HOUR_LATER, '调整所有', '查看课程详情'], { shows: '周一至周五 08:30-09:00' }, OF_TUESDAY],

  ['EdifyAlbumDetail', ['第3天'], { shows: '课程安排 自然拼读：短元音 第7集' }, OLD],
  ['EdifyAlbumDetail', ['自然拼读：短元音 第2集'], { opens: ['PlayerCenter', { index: 1 }] }, OLD],
  ['EdifyAlbumDetail', [...MORE_TRACKS, ...STAY, '保存'], { sends: { learnNewCnt: 4 }, toasts: ['修改成功!'] }, OLD],
  [
    'EdifyAlbumDetail',
    [...MORE_TRACKS, '保存'],
    { toasts: ['服务器正在维护，暂时不能修改'], shows: '保存' },
    { scenario: 'writes-refused', prepare: useOldDevice },
  ],
  ['EdifyPlanList', ['睡前故事：小熊的晚安'], { shows: '本节时间 19:00' }, OF_WEDNESDAY],
  [
    'EdifyPlanList',
    ['自然拼读：短元音', '查看课程详情', '更多', '删除该课程', '确定'],
    { shows: '19:00 睡前故事：小熊的晚安', hides: '自然拼读：短元音' },
    OF_WEDNESDAY,
  ],
]);

// The first two rows name no day, so those pages must come up with today by themselves. The third
// needs `weekday: 4` for a Wednesday, one more than the day number 3 used elsewhere.
test.each([
  ['EdifyHome', '熏陶本节，睡前故事：小熊的晚安', '睡前故事：小熊的晚安 第1集', OLD],
  ['EdifyPlanList', '熏陶本节，睡前故事：小熊的晚安', '睡前故事：小熊的晚安 第1集', OLD],
  ['EdifyLessonNew', '熏陶本节', '自然拼读：短元音 第16集', { params: { weekday: 4 } }],
])('%s: the device plays a lesson of today at once', async (page, button, track, options) => {
  // Months count from 0, so this is 6 January 2027, a Wednesday. The clock has to be set before
  // the page opens, because the page decides then whether a lesson belongs to today.
  jest.setSystemTime(new Date(2027, 0, 6, 10, 30));
  const { world } = await walk(page, [button], options);
  expect(world.plays[0]?.track.name).toBe(track);
});

// The counterpart on the same Wednesday: `jumpDay: 4` and `weekday: 5` both mean Thursday, as the
// two parameters count one apart.
test.each([
  ['EdifyPlanList', { ...OLD, params: { jumpDay: 4 } }],
  ['EdifyLessonNew', { params: { weekday: 5 } }],
])('%s: a lesson of another day can’t be played now', async (page, options) => {
  jest.setSystemTime(new Date(2027, 0, 6, 10, 30));
  await walk(page, [], options);
  expect(readScreen()).not.toContain('熏陶本节');
});

// Course 31 brings 4505 on Monday, Wednesday and Friday at a time that 4511 held on all workdays.
// 4511 must lose just those three days and keep 2 and 4.
test('an official course takes the place of what it collides with, and of nothing else', async () => {
  const { world } = await openScreen('EdifyCourseDetail', { uid: 31 }, OLD);
  // The last 确定 answers the question whether earlier lessons may be covered, which comes up only
  // because the course collides with some.
  for (const button of ['免费加入', '确定', '确定']) await tap(button);
  const days = Object.groupBy(timetableOf(world, world.currentDeviceId).cells, ({ uid }) => String(uid));
  // Keys that look like whole numbers are listed in ascending order, so the expected rows go by
  // uid. `sort()` compares as text, which is right here because each day is a single digit.
  expect(Object.entries(days).map(([uid, cells]) => [uid, cells?.map(({ day }) => day).sort()])).toEqual([
    ['4501', [0, 6]],
    ['4503', [6]],
    ['4505', [1, 3, 5]],
    // It had the other three of the workdays, too.
    ['4511', [2, 4]],
    ['4513', [0, 1, 2, 3, 4, 5, 6]],
    ['4517', [1, 2, 3, 4, 5]],
  ]);
});

test('who leaves the plan after joining on an iPhone doesn’t come back to the way there', async () => {
  const params = { uid: 33, scheduleType: 'scheduleEdify' };
  const { phone, backButton } = await openScreen('EdifyCourseDetail', params, { ...OLD, platform: 'ios' });
  for (const button of ['免费加入', '确定', '确定']) await tap(button);
  expect(screen.getByText('日程表')).toBeTruthy();
  await settle(() => backButton.press());
  // No layer may be left: one press of back leaves the whole way that led to the plan, not just
  // its last page.
  expect(phone.getScreen().layers).toEqual([]);
});

test('the timetable takes the place of the form that a course has joined with', async () => {
  const { phone, backButton } = await openScreen('EdifyCourseDetail', { uid: 33 }, OLD);
  for (const button of ['免费加入', '确定', '确定']) await tap(button);
  expect([phone.toasts, screen.queryByText('熏陶课表') !== null]).toEqual([['添加成功'], true]);
  await settle(() => backButton.press());
  // One layer remains, and the form 课程计划 isn't it. Had the timetable been laid on top of the form,
  // back would have shown the form again.
  expect([screen.queryByText('课程计划'), phone.getScreen().layers.length]).toEqual([null, 1]);
});

test('who joins a course while the timetable is paused is asked first whether it goes on', async () => {
  // `timetable-paused` takes the place of the scenario with the old device, so `useOldDevice` has
  // to set the device.
  const options = { scenario: 'timetable-paused', prepare: useOldDevice } as const;
  const { world, phone } = await openScreen('EdifyCourseDetail', { uid: 33 }, options);
  // The first round declines, and the pause has to survive it: in the second round the question
  // must come again, or 立即恢复 would not be there to tap. Just one toast shows that declining did
  // nothing.
  for (const answer of ['取消', '立即恢复']) {
    await tap('免费加入');
    await wait(1000);
    await tap(answer);
  }
  // An empty `pauseAt` stands for a timetable that runs.
  expect([timetableOf(world, world.currentDeviceId).pauseAt, phone.toasts]).toEqual(['', ['课表已恢复']]);
});

test('a paused timetable without lessons goes on, and takes its first ones', async () => {
  // Without cells there is nothing to collide with. That is why one 确定 is enough below, where
  // joining into a filled week takes two.
  const prepare = (simulator: Simulator) => {
    useOldDevice(simulator);
    timetableOf(simulator.world, simulator.world.currentDeviceId).cells = [];
  };
  const { phone } = await openScreen('EdifyCourseDetail', { uid: 33 }, { scenario: 'timetable-paused', prepare });
  for (const button of ['免费加入', '立即恢复', '确定']) await tap(button);
  // The order counts: the timetable goes on first, and only then is the course added.
  expect(phone.toasts).toEqual(['课表已恢复', '添加成功']);
});

test('only what is not saved yet is new on the host’s page of a time', async () => {
  const { phone, world } = await openScreen('EdifyAlbumDetail', { uid: 61 }, OLD);
  await tap('07:30-08:00');
  // The type of a layer doesn't tell the params of this page, hence the cast by way of `unknown`.
  const layer = phone.getScreen().layers.at(-1) as unknown as { params: { tableCells: { isLocal: boolean }[] } };
  const { tableCells } = layer.params;
  // The host's page gets the whole week, as many cells as the timetable has, and none of them
  // marked as local, since nothing was changed before the tap.
  expect([tableCells.length, tableCells.filter(({ isLocal }) => isLocal)]).toEqual([
    timetableOf(world, world.currentDeviceId).cells.length,
    [],
  ]);
});

test('a time that is chosen reaches its album, also when the host has shown another one meanwhile', async () => {
  const { phone } = await openScreen('EdifyAlbumDetail', { uid: 61 }, OLD);
  // Lays the page of album 62 over that of 61 and closes it again. The time chosen afterwards must
  // still arrive at 61, although 62 was the last to open.
  await settle(() => phone.openEntry('edify', 'EdifyAlbumDetail', { uid: 62 }));
  await settle(() => phone.close());
  await tap('07:30-08:00');
  await tap('12:00，30分钟');
  expect(screen.getByText('12:00-12:30')).toBeOnTheScreen();
});

test('nothing of a paused timetable changes until it goes on', async () => {
  const { world, server } = await openScreen('EdifyLesson', MONDAY, {
    ...OLD,
    // The parameter is renamed because `world` is also what this test takes from `openScreen`. Any
    // date in `pauseAt` makes the timetable a paused one.
    prepare: ({ world: prepared }) => {
      timetableOf(prepared, prepared.currentDeviceId).pauseAt = '2026-12-24';
    },
  });
  await tap('每次新学音频数');
  expect(screen.getByText('课表已暂停，是否立即恢复')).toBeTruthy();
  await tap('立即恢复');
  expect(timetableOf(world, world.currentDeviceId).pauseAt).toBe('');
  // Exactly one PATCH may have gone out over the question and its answer. A second would be a
  // change that the parent has not made.
  expect(server.requests.filter(({ method }) => method === 'PATCH')).toHaveLength(1);
});

// The pause is set two pages up, in the settings. The plan beneath was loaded before it, so it has
// to learn of the change without being opened anew.
test('a timetable that was paused in its settings rests when the parent is back', async () => {
  const { backButton } = await openScreen('EdifyPlanList', {}, OLD);
  await tap('设置');
  await tap('日程暂停');
  await tap('确定');
  await settle(() => backButton.press());
  expect(screen.getByText('今日课程已暂停')).toBeOnTheScreen();
});

test('an answer from before doesn’t bring a pause back that was lifted', async () => {
  const simulator = await openScreen('EdifyPlanList', {}, { scenario: 'timetable-paused', prepare: useOldDevice });
  // Has to come before the tap on 周六, whose read is the one to hold back. That read is asked for
  // while the pause stands and arrives after it was lifted; the page must have dropped it by then,
  // which is what `pauseCall.forget()` in the controller is for.
  const reads = holdAnswers(simulator, edifyPaths.GET_EDIFY_ARRANGEMENTS);
  await tap('周六');
  await tap('立即恢复');
  await reads.arrive();
  expect(screen.queryByText('今日课程已暂停')).toBeNull();
});

test('a table that can’t be read gives way to the device’s own, which is only looked at', async () => {
  // The text breaks off in the middle of an object, so parsing it as JSON throws.
  await openScreen('EdifyTable', { tableCells: '[{"day":' }, OLD);
  expect(screen.getAllByText(nameOf(4511)).length).toBeGreaterThan(0);
  // The name is on the page but no button carries it with its hour: the lessons are shown and
  // can't be pressed.
  expect(screen.queryByRole('button', { name: `07:30 ${nameOf(4511)}` })).toBeNull();
});

test('a new course covers no lesson that the parent was not asked about', async () => {
  const { world, phone } = await openScreen('EdifyCourseDetail', { uid: 33 }, OLD);
  // This is the timetable of the world itself, so what is assigned to `table.cells` below is what
  // the server answers with from then on.
  const table = timetableOf(world, world.currentDeviceId);
  for (const button of ['免费加入', '确定']) await tap(button);
  expect(screen.getByText('是否要覆盖原先的课程？')).toBeOnTheScreen();
  // 19.75 hours are 71100 seconds, which makes 19:45; with 900 seconds the lesson lasts until
  // 20:00.
  const added = { uid: 4503, day: 1, start: toCellStart(19.75 * 3600), duration: 900 };
  // Falls between the question and its answer. The parent has agreed to cover the lessons known at
  // that moment, and this one isn't among them, so joining must stop and ask for a new
  // confirmation.
  table.cells = [...table.cells, added];
  await tap('确定');
  expect(phone.toasts).toEqual(['课表刚刚有变化，请重新确认']);
  expect(table.cells).toContainEqual(expect.objectContaining(added));
});

test('a lesson that is deleted leaves the other days of its album, and these bring new tracks', async () => {
  const { world } = await openScreen('EdifyLesson', MONDAY, {
    ...OLD,
    // Only Monday brings new tracks here, and Monday is the lesson that gets deleted. Without a
    // correction the album would go on with no day for new tracks, so the four days that are left
    // must take this over.
    prepare: ({ world: prepared }) =>
      timetableOf(prepared, prepared.currentDeviceId).adjust(4511, { learnNewDays: [1] }),
  });
  // A function, as the week has to be read after the taps. The hour leaves out cells of the same
  // album at other times.
  const days = () =>
    timetableOf(world, world.currentDeviceId)
      .cells.filter(({ uid, start }) => uid === 4511 && clockOf(start) === '07:30')
      .map(({ day }) => day);
  await tap('删除');
  await tap('确定');
  expect(days()).toEqual([2, 3, 4, 5]);
  expect(timetableOf(world, world.currentDeviceId).planOf(4511).learnNewDays).toEqual([2, 3, 4, 5]);
});

test('a timetable that can’t be read is never overwritten', async () => {
  // Saturday is the day on which 4503 stands as finished, so a tap on it leads to the question
  // with 退出课程 instead of to the lesson.
  const { world } = await openScreen('EdifyPlanList', { jumpDay: 6 }, OLD);
  const cells = timetableOf(world, world.currentDeviceId).cells.length;
  await tap(nameOf(4503));
  // The server must go down only now. The tap before reads the day once more, and without an
  // answer the question would not come up at all.
  world.isServerDown = true;
  await tap('退出课程');
  expect(timetableOf(world, world.currentDeviceId).cells).toHaveLength(cells);
});

test('a course that goes takes nothing back that other pages have changed', async () => {
  const { world } = await openScreen(
    'EdifyPlanList',
    { jumpDay: 6 },
    {
      ...OLD,
      // A second finished course, so that two can be left one after the other from the same open
      // page.
      prepare: ({ world: prepared }) => void timetableOf(prepared, prepared.currentDeviceId).finish(4501),
    },
  );
  const table = timetableOf(world, world.currentDeviceId);
  await tap(nameOf(4503));
  await tap('退出课程');
  // Another page takes 4517 out between the two removals. A page that wrote back the week as it
  // first knew it would bring 4517 back with the second one.
  table.cells = table.cells.filter(({ uid }) => uid !== 4517);
  await tap(nameOf(4501));
  await tap('退出课程');
  expect(new Set(table.cells.map(({ uid }) => uid))).toEqual(new Set([4511]));
});

test('what a course would cover is asked about, also when the week could not be read at first', async () => {
  const { world } = await openScreen('EdifyCourseDetail', { uid: 31 }, OLD);
  const { length } = timetableOf(world, world.currentDeviceId).cells;
  // The week can't be read when joining begins, so the page has no lessons to compare the course
  // with. It must not take that for an empty week: once the server answers again, 确定 has to lead
  // to the question.
  world.isServerDown = true;
  await tap('免费加入');
  await settle();
  world.isServerDown = false;
  await tap('确定');
  expect(screen.getByText('是否要覆盖原先的课程？')).toBeTruthy();
  // As many cells as before: nothing is covered while the question is open.
  expect(timetableOf(world, world.currentDeviceId).cells).toHaveLength(length);
});

test('days for new lessons that another parent has taken out stay out', async () => {
  const { world, server } = await openScreen('EdifyLesson', MONDAY, OLD);
  await tap('每周新课时间');
  await tap('确定');
  // Confirming the days as they were sends nothing.
  expect(server.writes).toBe(0);
  // The other parent takes Friday out after the page has loaded. The choice must start from this
  // state: taking out Monday then leaves 2, 3 and 4, whereas the days loaded at first would bring
  // 5 back.
  timetableOf(world, world.currentDeviceId).adjust(4511, { learnNewDays: [1, 2, 3, 4] });
  await tap('每周新课时间');
  await tap('周一');
  await tap('确定');
  expect(server.written.at(-1)?.body).toEqual({ learnNewDays: [2, 3, 4] });
});

test('lessons stay when the week only arrives while a new course is adjusted', async () => {
  const simulator = await openScreen('EdifyCourseDetail', { uid: 33 }, OLD);
  const table = timetableOf(simulator.world, simulator.world.currentDeviceId);
  const { length } = table.cells;
  // Holds the read of the week but no write to the same path. The form for adjusting thus opens
  // before the page knows any lesson.
  const reads = holdAnswers(simulator, edifyPaths.GET_EDIFY_CALENDAR, 'GET');
  for (const button of ['免费加入', '调整']) await tap(button);
  // The week arrives here, with the form already open. The collision must still be found, and the
  // table stays as it was until the question is answered.
  await reads.end();
  for (const button of ['确定', '确定']) await tap(button);
  expect(screen.getByText('是否要覆盖原先的课程？')).toBeOnTheScreen();
  expect(table.cells).toHaveLength(length);
});

test('room that was made for another course, which never joined, takes no lesson out of the week', async () => {
  const { world, phone } = await openScreen('EdifyCourseDetail', { uid: 33 }, OLD);
  // Shadows the imported `press`. Pages lying on top of each other have buttons of the same name,
  // so a button is picked by its place among them, with -1 for the last one.
  const press = (name: string, place: number) =>
    settle(() => fireEvent.press(screen.getAllByRole('button', { name }).at(place)!), 500);
  const adjust = async () => {
    await press('免费加入', -1);
    await press('调整', 0);
  };
  await adjust();
  // Course 31 opens above the unfinished form of course 33. The 07:30 lessons of Monday, Wednesday
  // and Friday are deleted in its form, and then it is closed without joining.
  await settle(() => phone.openEntry('edify', 'EdifyCourseDetail', { uid: 31 }));
  await adjust();
  await press('周一 周三 周五  07:30-08:00', 0);
  await press('删除', -1);
  await settle(() => phone.close());
  for (const button of ['确定', '确定', '确定']) await tap(button);
  const { cells } = timetableOf(world, world.currentDeviceId);
  // 4508 has come with course 33, and 4511 still has all five workdays. Had the room made for
  // course 31 outlived its page, 4511 would be left with two.
  expect([cells.some(({ uid }) => uid === 4508), cells.filter(({ uid }) => uid === 4511).length]).toEqual([true, 5]);
});

type Measure = (callback: (...frame: number[]) => void) => void;
/**
 * The mock that native components share in tests. Its type is narrowed to the one function whose
 * answer the guide needs.
 */
const { measureInWindow } = jest.requireActual<{ default: { measureInWindow: jest.Mock<void, Parameters<Measure>> } }>(
  '@react-native/jest-preset/jest/MockNativeMethods',
).default;

/**
 * Image names in the order in which the guide shows them. They are grouped by page, as one guide
 * leads across several pages.
 */
const SETTINGS = ['guide_adjust_newday', 'guide_all_video', 'guide_study_count', 'guide_all_video2'];
const LESSON = ['guide_lesson_audio', 'guide_selection', 'guide_lesson_content', 'guide_course_detail'];
const COURSE = ['guide_select_course', 'guide_course_intro', 'guide_album2', 'guide_edify_detail_join'];
const TIMES = ['guide_addplan3', 'guide_time2', 'guide_add_time2', 'guide_save2', 'guide_join_table'];

// The first text only serves the title. Whatever follows the route is gathered in `steps`, one
// list for each stage of the way.
test.each([
  [
    'the week to the settings of an album',
    'EdifyPlanList',
    ['guide_weektable', 'guide_setting', 'guide_tab'],
    LESSON,
    SETTINGS,
  ],
  ['the courses to a first one', 'EdifyAddList', COURSE, TIMES],
])('a new user is led from %s', async (_way, routeName, ...steps) => {
  // Nothing is laid out in a test, so whatever the guide wants to highlight gets the same frame:
  // 390 wide and 100 high, 180 below the top.
  measureInWindow.mockImplementation((callback) => callback(0, 180, 390, 100));
  const { phone } = await openScreen(routeName, {}, { scenario: 'novice-guides' });
  const shown: string[] = [];
  // The guide ends with a toast, and that ends the loop. A guide that gets stuck fails the test
  // instead of running on, because `findByLabelText` rejects when the label doesn't come.
  while (phone.toasts.length === 0) {
    await screen.findByLabelText('点这里继续');
    // Read before the tap, which moves on to the next step or page.
    shown.push(phone.getScreen().guide!.steps[0]!.imageName);
    await tap('点这里继续');
    await wait(1000);
  }
  expect(shown).toEqual(steps.flat());
});

test('a course that was set back is shown so on all pages below', async () => {
  const { backButton } = await openScreen('EdifyHome', {}, OLD);
  await tap('全部课程');
  await tap(nameOf(4511));
  await pickRow('每日进度调整', -2);
  // Both pages were loaded before the change, the home first. The names only tell which one each
  // press of back leads to.
  for (const _page of ['the plan', 'the home']) {
    await settle(() => backButton.press());
    expect(screen.getByText('已学3天')).toBeOnTheScreen();
  }
});

test('a lesson can be deleted while it still loads, and goes when the other parent has deleted it before', async () => {
  const { world, phone } = await openScreen('EdifyLesson', MONDAY, {
    ...OLD,
    // Slow answers keep the lesson loading when 删除 is tapped. The tap must not get lost: the
    // question comes up once the wait below has let the answers in.
    prepare: ({ world }) => void (world.latency = 600),
  });
  await tap('删除');
  await wait(3000);
  expect(screen.getByText('是否要删除本节内容？')).toBeOnTheScreen();
  const table = timetableOf(world, world.currentDeviceId);
  // Takes out all of Monday while the question is open. Confirming must then close the page and
  // say that the entry has gone, not report a deletion.
  table.cells = table.cells.filter(({ day }) => day !== 1);
  await tap('确定');
  await wait(3000);
  expect([phone.getScreen().layers, phone.toasts]).toEqual([[], ['该内容已被修改或删除']]);
});

test('a lesson that isn’t in the timetable any more says so', async () => {
  // The start fits a lesson of 4511, but on Saturday nothing stands at that hour. The page closes
  // at once.
  const { phone } = await openScreen('EdifyLesson', { ...MONDAY, day: 6 }, OLD);
  expect([phone.getScreen().layers, phone.toasts]).toEqual([[], ['该内容已被修改或删除']]);
});

test('a lesson follows when its album is moved on the album’s own page', async () => {
  const { phone } = await openScreen('EdifyLesson', MONDAY, OLD);
  for (const button of ['查看课程详情', '07:30-08:00', '12:00，30分钟', '保存']) await tap(button);
  // `expect.anything()` stands for any value but null and undefined, so the text was found. A text
  // query matches whole strings, so 12:00-12:30 on the album's page would not count.
  expect([screen.queryByText('12:00'), phone.toasts]).toEqual([expect.anything(), ['修改成功!']]);
});

test('an album that is moved to the weekend goes on bringing new tracks', async () => {
  const { server } = await openScreen(
    'EdifyAlbumDetail',
    { uid: 61 },
    {
      ...OLD,
      // New tracks come only on Monday and Tuesday, and the move to the weekend leaves neither.
      // The save must name the new days itself, 6 and 0, or nothing new would ever be played.
      prepare: ({ world }) => timetableOf(world, world.currentDeviceId).adjust(4511, { learnNewDays: [1, 2] }),
    },
  );
  for (const button of ['07:30-08:00', '周末', '12:00，30分钟', '保存']) await tap(button);
  expect(server.written[0]?.body).toMatchObject({ newPlayPlan: [{ uid: 4511, learnNewDays: [6, 0] }] });
});

/** The album plays on Mondays at these hours, and nothing else does. */
const tableWith = (hours: number[]) => (simulator: Simulator) => {
  const table = timetableOf(simulator.world, simulator.world.currentDeviceId);
  const cell = { uid: 4511, day: 1, duration: 1800 };
  // `toCellStart` takes seconds since midnight: hour 6 becomes 21600 and reads 06:00. The former
  // week is replaced as a whole.
  table.cells = hours.map((hour) => ({ ...cell, start: toCellStart(hour * 3600) }));
  // Gives back a reader, not a result, so that a test can look at the week after the save. A set,
  // because neither order nor repetition matters.
  return () => new Set(table.cells.map(({ start }) => clockOf(start)));
};

test('a time that is changed takes no other’s place when the other parent has taken one out before it', async () => {
  const prepare = (simulator: Simulator) => void tableWith([6, 8, 10])(simulator);
  const simulator = await openScreen('EdifyAlbumDetail', { uid: 61 }, { ...OLD, prepare });
  // The page still lists 06:00, 08:00 and 10:00, with 08:00 in second place. In the week it now
  // stands first, so a save that went by places would move 10:00 and leave 08:00 alone.
  const times = tableWith([8, 10])(simulator);
  for (const button of ['08:00-08:30', '12:00，30分钟', '保存']) await tap(button);
  expect(times()).toEqual(new Set(['10:00', '12:00']));
});

test('a time that is changed takes no other’s place when the host’s page answers after the week was read anew', async () => {
  const prepare = (simulator: Simulator) => void tableWith([6, 8, 10])(simulator);
  const simulator = await openScreen('EdifyAlbumDetail', { uid: 61 }, { ...OLD, prepare });
  await tap('08:00-08:30');
  const times = tableWith([8, 10])(simulator);
  // Makes the pages read the week anew while the host's page is still open for the time in second
  // place.
  await settle(() => tellPages('doubt'));
  await settle(() => simulator.phone.close());
  const data = [{ week: [1], start: toCellStart(12 * 3600), duration: 1800 }];
  // Index 1 was 08:00 when the host's page opened; in the week read since then it is 10:00. The
  // answer has to be taken for the time that was tapped.
  await settle(() => simulator.events.emit('edifyTimeModify', { index: 1, data }));
  await tap('保存');
  expect(times()).toEqual(new Set(['10:00', '12:00']));
});

test('times that the other parent adds or takes out while an album’s are changed stay so, also after a lost answer', async () => {
  const prepare = (simulator: Simulator) => void tableWith([6, 8, 10])(simulator);
  const simulator = await openScreen('EdifyAlbumDetail', { uid: 61 }, { ...OLD, prepare });
  for (const button of ['08:00-08:30', '12:00，30分钟']) await tap(button);
  // The answer to the first save is lost, so the page can't tell whether 12:00 has been stored.
  loseAnswers(simulator, 1);
  await tap('保存');
  // The other parent has dropped 06:00 and added 14:00, and 12:00 from the first save is there.
  // Moving 12:00 to 16:00 must take that one out, although no answer confirmed it, and leave both
  // changes of the other parent alone.
  const times = tableWith([10, 12, 14])(simulator);
  for (const button of ['12:00-12:30', '16:00，30分钟', '保存']) await tap(button);
  expect(times()).toEqual(new Set(['10:00', '14:00', '16:00']));
});

test('an album stays in the week when each parent takes out one of its two times', async () => {
  const prepare = (simulator: Simulator) => void tableWith([6, 8])(simulator);
  const simulator = await openScreen('EdifyAlbumDetail', { uid: 61 }, { ...OLD, prepare });
  await tap('06:00-06:30');
  await settle(() => simulator.phone.close());
  // An empty list from the host's page means that the time is taken out.
  await settle(() => simulator.events.emit('edifyTimeModify', { index: 0, data: [] }));
  // The other parent has removed 08:00 and this page 06:00. Together that would leave the album
  // without a time, so the save is refused and 06:00 stays.
  const times = tableWith([6])(simulator);
  await tap('保存');
  expect([times(), simulator.phone.toasts]).toEqual([new Set(['06:00']), ['请先添加熏陶时间日期']]);
});

test('a time that both parents move stays where the first has put it, and the page says so', async () => {
  const prepare = (simulator: Simulator) => void tableWith([8, 10])(simulator);
  const simulator = await openScreen('EdifyAlbumDetail', { uid: 61 }, { ...OLD, prepare });
  for (const button of ['08:00-08:30', '12:00，30分钟']) await tap(button);
  // The other parent has moved 08:00 to 09:00 before this page saves its move to 12:00. Neither a
  // second lesson at 12:00 nor a return of 08:00 may come of it.
  const times = tableWith([9, 10])(simulator);
  await tap('保存');
  expect([times(), simulator.phone.toasts]).toEqual([new Set(['09:00', '10:00']), ['该内容已被修改或删除']]);
  expect(screen.getByText('09:00-09:30')).toBeOnTheScreen();
});

test.each([
  'America/New_York',
  // On its clock, which is that of UTC, an hour has the same form as one that was once written in UTC.
  'Atlantic/Reykjavik',
])('a lesson of which only the days are changed keeps its hour in %s', async (zone) => {
  // Set before the page opens, so that its times are formed in this zone from the start.
  travelTo(zone);
  const { phone, events, world } = await openScreen('EdifyAlbumDetail', { uid: 61 }, OLD);
  await tap('07:30-08:00');
  const { params } = phone.getScreen().layers.at(-1) as unknown as { params: { start: string } };
  await settle(() => phone.close());
  // The host goes by the phone's clock.
  const data = [{ week: [2], start: dayjs(params.start).format(), duration: 1800 }];
  await settle(() => events.emit('edifyTimeModify', { index: 0, data }));
  await tap('保存');
  const cells = timetableOf(world, world.currentDeviceId).cells.filter(({ uid }) => uid === 4511);
  // Lists have to be of equal length to match: of five workdays just Tuesday is left. Its start
  // must be the same text as before, offset included, and not the hour shifted by the zone.
  expect(cells).toMatchObject([{ day: 2, start: MONDAY.start }]);
});

test('abroad the host’s page of a new time gets the others’ hours as ones of the phone’s own clock', async () => {
  travelTo('America/New_York');
  const { phone } = await openScreen('EdifyAlbumDetail', { uid: 61 }, OLD);
  await tap('添加时间');
  // The hour on the clock stays and the offset changes. Converted as a moment, 07:30+08:00 would
  // be 18:30 of the day before in New York.
  const oldCells = expect.arrayContaining([expect.objectContaining({ uid: 4511, start: '1970-01-01T07:30:00-05:00' })]);
  expect(phone.getScreen().layers.at(-1)).toMatchObject({ params: { oldCells } });
});

test('a course leaves the week only after a question', async () => {
  const { world, server } = await openScreen(
    'EdifyCourseDetail',
    { uid: 31 },
    {
      ...OLD,
      prepare: ({ world: prepared }) => {
        const cell = { day: 1, start: toCellStart(8 * 3600), duration: 900 };
        // The week holds nothing but the two albums of course 31, so it must be empty in the end.
        timetableOf(prepared, prepared.currentDeviceId).cells = [4505, 4513].map((uid) => ({ ...cell, uid }));
      },
    },
  );
  for (const answer of ['取消', '确定']) {
    // In the second round this shows that 取消 has sent nothing.
    expect(server.writes).toBe(0);
    for (const button of ['从课表中删除', answer]) await tap(button);
  }
  expect(timetableOf(world, world.currentDeviceId).cells).toEqual([]);
});

test('a paused timetable still rests after its last course has gone', async () => {
  await openScreen(
    'EdifyCourseDetail',
    { uid: 33 },
    {
      scenario: 'timetable-paused',
      prepare: (simulator) => {
        useOldDevice(simulator);
        timetableOf(simulator.world, simulator.world.currentDeviceId).cells = [];
        // An empty week has no cells.
        const { server } = simulator;
        // The answer names a pause and leaves the cells out altogether. The page must still notice
        // the pause and ask before it adds anything.
        server.on('GET', edifyPaths.GET_EDIFY_CALENDAR, () => ({ errCode: 0, pauseAt: '2026-12-24' }));
      },
    },
  );
  for (const button of ['免费加入', '确定']) await tap(button);
  expect(screen.getByText('课表已暂停，是否立即恢复')).toBeOnTheScreen();
});

test('a lesson that the other parent has moved meanwhile isn’t deleted', async () => {
  const { world, phone } = await openScreen('EdifyLesson', MONDAY, OLD);
  const table = timetableOf(world, world.currentDeviceId);
  const start = toCellStart(12 * 3600);
  // All lessons of the album go to noon while the page still stands for the one at 07:30. Deleting
  // must neither hit the moved lesson nor claim success.
  table.cells = table.cells.map((cell) => (cell.uid === 4511 ? { ...cell, start } : cell));
  for (const button of ['删除', '确定']) await tap(button);
  expect([table.cells.some((cell) => cell.uid === 4511), phone.toasts]).toEqual([true, ['该内容已被修改或删除']]);
});

test('a lesson that the other parent has deleted isn’t taken for the other one of its day', async () => {
  const { world, phone } = await openScreen('EdifyLesson', MONDAY, {
    ...OLD,
    prepare: ({ world: prepared }) => {
      const table = timetableOf(prepared, prepared.currentDeviceId);
      const lesson = table.cells.find(({ uid, day }) => uid === 4511 && day === 1)!;
      // A second lesson of the same album on the same Monday, at 22:00, which the page could
      // mistake for its own.
      table.cells = [...table.cells, { ...lesson, start: toCellStart(22 * 3600) }];
    },
  });
  const table = timetableOf(world, world.currentDeviceId);
  // Keeps what is on another day or starts at another time, so only the open lesson goes.
  table.cells = table.cells.filter(({ day, start }) => day !== 1 || start !== MONDAY.start);
  await settle(() => tellPages('doubt'));
  expect([phone.getScreen().layers, phone.toasts]).toEqual([[], ['该内容已被修改或删除']]);
});

test('a lesson that the other parent has deleted isn’t taken for one that was moved at the same time', async () => {
  const prepare = (simulator: Simulator) => void tableWith([7, 16])(simulator);
  const lesson = { start: toCellStart(7 * 3600), day: 1 };
  const simulator = await openScreen('EdifyLesson', lesson, { ...OLD, prepare });
  // 07:00 is deleted and 16:00 has become 18:00 in one step. A single new time could look like the
  // open lesson after a move, but it comes from the other one, so the page has to close.
  tableWith([18])(simulator);
  await settle(() => tellPages('doubt'));
  expect([simulator.phone.getScreen().layers, simulator.phone.toasts]).toEqual([[], ['该内容已被修改或删除']]);
});

test('a finished course that the other parent has let begin again isn’t set back', async () => {
  const { world, phone } = await openScreen('EdifyPlanList', { jumpDay: 6 }, OLD);
  // The open list still shows 4503 as finished. The tap reads the day again before asking, so the
  // question with 继续熏陶 never appears and the new progress is kept.
  timetableOf(world, world.currentDeviceId).restart(4503);
  await tap(nameOf(4503));
  expect([phone.toasts, screen.queryByText('继续熏陶')]).toEqual([['该内容已被修改或删除'], null]);
});
