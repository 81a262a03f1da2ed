/*
 * Drives the pages for listening courses as a parent would, against a simulated server and phone.
 * The table of errands covers short paths: open a page, tap labels, compare what is shown, opened
 * or sent. The tests after it need more control, so they change the server's world directly, lose
 * or hold back its answers, or take the server down between two taps. They then compare that
 * world, the count of writes, the toasts and the open layers. Many play the second parent: the
 * page is opened first and the world is changed behind its back, so the order of these steps is
 * what is being tested.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { commonPaths } from '@/domain/shared/commonPaths';
import { announcePlan } from '@/domain/weekPlan/announcePlan';
import { tellPages } from '@/framework/loading/pageNews';
import { tracksOf } from '~simulator/areas/content/catalogue';
import { addCourse, coursesOf, endCourse, setStatus, setTimes, timesOf } from '~simulator/areas/edify/courses';
import type { Simulator } from '~simulator/createSimulator';
import { CLOSED, readScreen, STAY, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { edifyPaths } from './api/paths';

const ALBUM = { sourceType: 'ALBUM', sourceId: 4524, resourceId: 4524, name: '音乐启蒙：四季的声音' };

/**
 * The three confirmations close the start time, the length and the whole entry. The start has to
 * come before the day, because a day is refused without one. Nothing is turned in the pickers, so
 * their presets count.
 */
const ON_MONDAY = ['+ 添加时间', '开始时间', '确定', '播放时长', '确定', '周一', '确定'];
const SCIENCE = '科学百科：天为什么会黑';
const REFUSAL = '服务器正在维护，暂时不能修改';
const JOINED = { params: { courseId: 61 } };

// A row holds the page, the labels to tap in order, what must come of it, and optionally the
// scenario or the page's parameters. The numbers of the lessons follow from three new tracks a
// day: seven days take 21, so day 8 begins with track 22, and day 3 begins with track 7. A reset
// sends the days that are done, so choosing day 3 sends 2.
testErrands([
  ['EdifyHome', ['点击添加课程'], { opens: 'EdifyAddList' }, { scenario: 'empty' }],
  ['EdifyHome', ['小小科学家'], { opens: ['EdifyCourseDetailNew', { uid: 31 }] }],
  ['EdifyHistory', ['古诗三十首'], { shows: '周二 周四 17:30-18:00' }],
  [
    'EdifyHistory',
    ['继续熏陶', ...ON_MONDAY, '取消', '继续熏陶'],
    { to: 'courses/64/restart', sends: { name: '睡前名曲', schedules: [{ weekdays: [2] }] } },
  ],
  ['EdifyTableNew', [], { shows: '16:30 17:30 自然拼读启蒙课 古诗三十首 古诗三十首' }],
  ['EdifyTableNew', ['分享', '朋友圈'], { opens: ['WeChatShare', { scene: 1 }] }],

  // Another album takes the place of a finished course.
  [
    'EdifyType',
    ['精选专辑', '自然拼读：长元音', '加入熏听', ...ON_MONDAY, '取消', '添加熏陶'],
    { to: 'courses/63/replace', sends: { sourceId: 4519, resources: [{ resourceId: 4519 }] } },
    { params: { courseId: 63 } },
  ],
  ['EdifyType', ['AI熏陶', '去看看'], { opens: 'EdifyCourseList' }, { scenario: 'old-device' }],
  ['EdifyCourseList', ['故事'], { shows: '19:30 睡前故事：月亮船 30分钟', hides: '小小科学家' }],
  ['EdifyCourseList', ['古诗陪伴计划'], { opens: ['EdifyCourseDetailNew', { uid: 29 }] }],
  ['EdifyBestAlbum', ['听故事'], { shows: '睡前故事：月亮船 每天听一点 天数:15 音频数:4', hides: '自然拼读' }],
  ['EdifyBestAlbum', ['儿歌'], { shows: '英文儿歌：动物歌', hides: '自然拼读：' }],
  ['EdifyPackageList', [], { shows: '英文磨耳朵 熏听教研组 0-3岁 英语' }],
  ['EdifyPackageList', ['古诗陪伴计划'], { opens: ['EdifyCourseDetailNew', { uid: 29 }] }],
  ['EdifyCourseDetailNew', ['课程计划', '国学：唐诗里的秋天 查看排课详情'], { shows: '第2天 播放3首音频 排课详情' }],
  [
    'EdifyCourseDetailNew',
    ['课程计划'],
    { shows: '19:30 国学：唐诗里的秋天 播放算法 每天重头播放 时长 30分钟 预计天数 38' },
  ],
  ['EdifyCourseDetailNew', [], { shows: '优惠价：680Vel币 原价：980Vel币' }, { params: { uid: 30 } }],
  ['EdifyCourseDetailNew', ['开通会员'], { opens: 'VIPContentArea' }, { params: { uid: 30 } }],
  ['EdifyCourseDetailNew', ['评价', '4星'], { opens: ['MakeComment', { uid: 29 }], shows: '8分' }],

  [
    'EdifyAlbumDetailNew',
    ['排期', '第8天 新学3首音频，复习12首音频'],
    { shows: '新学内容 自然拼读：短元音 第22集' },
    JOINED,
  ],
  ['EdifyAlbumDetailNew', ['音频', `${SCIENCE} 第2集`], { opens: ['PlayerCenter', { index: 1 }] }],
  ['EdifyAlbumDetailNew', ON_MONDAY, { sends: { schedules: [{ startTime: '16:30' }, { weekdays: [2] }] } }, JOINED],
  ['EdifyAlbumDetailNew', ['排期', '进度调整', '第3天', ...STAY, '保存'], { sends: { resetLearnDays: 2 } }, JOINED],
  ['EdifyAlbumDetailNew', ['从熏听中删除', '确定'], { to: 'scheduleAlarm/8102/delete' }, JOINED],
  ['EdifyAlbumDetailNew', ['评论', '4星'], { opens: ['MakeComment', { uid: 4505 }], shows: '8分' }],
  ['EdifyAlbumDetailNew', [`${SCIENCE} 难度`], { opens: 'CommonResourceLevelDetail' }],
  [
    'EdifyAlbumDetailNew',
    ['从熏听中删除', '确定'],
    { toasts: [REFUSAL], shows: '自然拼读启蒙课 天数:23 音频数:24' },
    { ...JOINED, scenario: 'writes-refused' },
  ],
  [
    'EdifyProgressAdjust',
    ['第3天', '保存'],
    { toasts: [REFUSAL], shows: '第5天 新学3音频复习9音频 第6天 当前' },
    { scenario: 'writes-refused' },
  ],
  ['EdifyProgressAdjust', ['第3天的内容'], { shows: '新学内容 自然拼读：短元音 第7集' }],
  ['EdifyCoursePlanDetail', ['第8天 新学3音频复习12音频'], { shows: '新学内容 自然拼读：短元音 第22集' }],
  ['EdifyPlanCourseDay', [], { shows: '1 次重复 复习内容 自然拼读：短元音 第4集' }],

  ['EdifyCourseDetailNew', ['返回'], { opens: CLOSED }],
  ['EdifyAddTime', ['周课表'], { opens: 'EdifyTableNew' }],
]);

test('an album becomes a course with a time of its own, and stands in the device’s plan', async () => {
  const { world, phone } = await openScreen('EdifyAdjustPlanNew', ALBUM);
  // The picker is confirmed without being turned, so the expected start is the present minute.
  const startTime = dayjs().format('HH:mm');
  expect(readScreen()).toContain('已添加内容29个');
  await tap('添加熏陶');
  // Without any time the tap only brings a toast, and the page stays open for the next steps.
  expect(phone.getScreen().toast?.text).toBe('请先添加熏陶时间日期');
  await tap('+ 添加时间');
  await tap('周一');
  // The refused tap on Monday must leave no mark. If it had counted, the second tap below would
  // take the day off again.
  expect(phone.getScreen().toast?.text).toBe('请先选择开始时间');
  await tap('开始时间');
  await tap('确定');
  await tap('播放时长');
  await tap('确定');
  await tap('周一');
  await tap('周三');
  expect(readScreen()).toContain('✓ 周一 周二 ✓ 周三 周四');
  await tap('确定');
  await tap('取消');
  expect(screen.getByText(/^第1天$/)).toBeTruthy();
  await tap('添加熏陶');
  // A new course goes to the end of the list, which makes this the one that has just joined.
  const course = coursesOf(world, world.currentDeviceId).list.at(-1)!;
  expect(course).toMatchObject({ name: ALBUM.name, learningMode: 'SUPER_EBBINGHAUS', newLearningNum: 3 });
  // Days count from Sunday as 1, so Monday and Wednesday are 2 and 4. The length is in seconds:
  // 900 are the preset 15 minutes.
  expect(timesOf(world, String(world.currentDeviceId), course)).toMatchObject([
    { weekdays: [2, 4], startTime, duration: 900 },
  ]);
});

test('a family that has nothing yet finds its first course on the start page', async () => {
  const { world } = await openScreen('EdifyHome', {}, { scenario: 'empty' });
  for (const button of ['课程', '古诗陪伴计划', '免费加入', '确定']) await tap(button);
  // One official plan joins as three courses here, so the whole list is counted instead of looking
  // for a single name.
  expect(coursesOf(world, world.currentDeviceId).list).toHaveLength(3);
});

test('courses whose joining nobody has confirmed are not in their own way, and join once', async () => {
  // The device has one of its two albums already.
  const simulator = await openScreen('EdifyCourseDetailNew', { uid: 28 });
  const { world, phone, server } = simulator;
  // A function, because the count has to be taken anew after each step.
  const count = () => coursesOf(world, world.currentDeviceId).list.length;
  const before = count();
  await tap('免费加入');
  // The server still carries out this one write; what gets lost is its answer. The phone can't
  // tell that from a failure.
  loseAnswers(simulator, 1);
  await tap('确定');
  const joined = count();
  await tap('确定');
  // The first tap did add courses, the second added none and wrote nothing more, and yet it
  // reports success: the page has to recognise its own courses instead of calling them a conflict.
  expect([joined > before, count(), server.writes, phone.toasts.at(-1)]).toEqual([true, joined, 1, '添加成功']);
});

test('a course that has joined without an answer doesn’t join again at another time', async () => {
  const simulator = await openScreen('EdifyCourseDetailNew', { uid: 29 });
  await tap('免费加入');
  loseAnswers(simulator, 1);
  await tap('确定');
  // There are several buttons with this name, one of which is enough; the first is taken.
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '调整' })[0]!), 600);
  await tap('16:00');
  for (const day of ['周六', '周一', '周三', '周五', '确定']) await tap(day);
  await tap('添加熏陶');
  await tap('确定');
  // The single write is the one whose answer was lost. Joining with other times would make a
  // second course, so the parent is sent to the timetable to change the first.
  expect([simulator.server.writes, simulator.phone.toasts.at(-1)]).toEqual([1, '课程已经加入，请到日程表里修改']);
});

test('a time that another course has can’t be saved', async () => {
  // Course 61 plays daily from 16:30, and 16:40 to 16:55 on a Tuesday falls into that. The
  // parameters name course 63, so the clash is with another course, not its own time.
  const { phone, server } = await openScreen('EdifyAddTime', {
    courseId: 63,
    index: 0,
    isModify: true,
    lessonMode: 'DURATION',
    datas: { startTime: '16:40', duration: 900, weekdays: [3] },
    planSchedule: { schedules: [{ startTime: '16:40', duration: 900, weekdays: [3] }] },
  });
  expect(screen.getByText('该时间已有课程，详情请查看周课表')).toBeTruthy();
  await tap('确定');
  expect(screen.getByText('当前选择时间段与熏陶课表有冲突，请修改')).toBeTruthy();
  // Not even a question is posted: the times that the page has read are enough to refuse. The
  // refusal stands on the page itself, hence no toast.
  expect(server.requests.some(({ method }) => method === 'POST')).toBe(false);
  expect(phone.getScreen().toast).toBeFalsy();
});

test('a time is compared with those of the other courses, also when these could not be read at first', async () => {
  const { world, server, phone } = await openScreen(
    'EdifyAddTime',
    { datas: { startTime: '16:40', duration: 900, weekdays: [3] }, index: 0, isModify: true },
    { scenario: 'server-down' },
  );
  await tap('确定');
  // Times that could not be read must not pass for "no conflict", so the first tap ends in the
  // network message.
  expect(phone.toasts).toEqual(['网络超时，请检查网络环境']);
  world.isServerDown = false;
  // The second tap has to read the times again; otherwise it would save, or fail as before,
  // without finding the conflict.
  await tap('确定');
  expect(screen.getByText('当前选择时间段与熏陶课表有冲突，请修改')).toBeOnTheScreen();
  expect(server.writes).toBe(0);
});

/**
 * Course 61 has the alarm 8102 in the device's plan. Weekday 2 is Monday, and hour and minutes
 * repeat what time says.
 */
const LESSON = { courseId: 61, alarmID: 8102, weekday: 2, time: '16:30', hour: 16, minutes: 30 };

test('what the server refuses stays as it was: the speed of a lesson, and the lesson itself', async () => {
  const { world, phone } = await openScreen('EdifyLessonNew', LESSON, { scenario: 'writes-refused' });
  await pickRow('倍速', 1, '设置专辑播放倍数');
  expect(readScreen()).toContain('倍速 1 课程音频');
  for (const button of ['删除', '删除本节']) await tap(button);
  const [course] = coursesOf(world, world.currentDeviceId).list;
  // Deleting one lesson takes one weekday out of its time, so seven days left mean that nothing
  // has gone.
  expect(timesOf(world, String(world.currentDeviceId), course!)[0]?.weekdays).toHaveLength(7);
  // Two refused writes give two toasts, and the lesson's page must still be open.
  expect([phone.toasts, screen.queryByText('本节详情')]).toEqual([[REFUSAL, REFUSAL], expect.anything()]);
});

// Changing or deleting one lesson is a change of the course, while deleting the whole goes by the
// alarm, so the messages differ.
test.each([
  ['该内容已被修改或删除', '每周新课时间', '确定'],
  ['该内容已被修改或删除', '删除', '删除本节'],
  ['没有找到该闹钟', '删除', '删除整个'],
])('a lesson whose course the other parent has deleted goes, which reads %s after %s', async (text, ...buttons) => {
  const { world, phone } = await openScreen('EdifyLessonNew', LESSON);
  const deviceId = String(world.currentDeviceId);
  // The course ends after the page has been opened, so the page still offers buttons for something
  // that is gone.
  endCourse(world, deviceId, coursesOf(world, deviceId).list[0]!);
  for (const button of buttons) await tap(button);
  // No layers left means that the page has closed itself after its one message.
  expect([phone.getScreen().layers, phone.toasts]).toEqual([[], [text]]);
});

test('a lesson that goes leaves the times that were added on the page above it', async () => {
  const { world, backButton } = await openScreen('EdifyLessonNew', LESSON);
  const deviceId = String(world.currentDeviceId);
  const course = coursesOf(world, deviceId).list[0]!;
  const times = () => timesOf(world, deviceId, course);
  await tap('课程详情');
  await settle(() => {
    // setTimes replaces the whole list, so the present times have to be passed along with the new
    // one.
    setTimes(world, deviceId, course, [...times(), { weekdays: [7], startTime: '08:00', duration: 900 }]);
    announcePlan();
  });
  await settle(() => backButton.press());
  await tap('删除');
  await tap('删除本节');
  // The time at 16:30 loses one of its seven days. The one at 08:00 survives only if the page
  // below writes back the present times, not those it was opened with.
  expect(times().map(({ startTime, weekdays }) => [startTime, weekdays.length])).toEqual([
    ['16:30', 6],
    ['08:00', 1],
  ]);
});

// The course stands at day 6 in both rows. Opened as day 6, choosing day 6 means starting it over,
// which sends 5 finished days. Opened as day 5, the same choice has come true by itself, so
// nothing is written.
test.each([
  ['begins the day anew that it has come to', 6, [{ resetLearnDays: 5 }]],
  ['is left alone on a day that it has come to meanwhile', 5, []],
])('a course %s', async (_what, day, bodies) => {
  const { server, phone } = await openScreen('EdifyProgressAdjust', { courseId: LESSON.courseId, day });
  for (const button of ['第6天', '保存']) await tap(button);
  expect([server.written.map(({ body }) => body), phone.getScreen().layers]).toEqual([bodies, []]);
});

test('only the ticked tracks of an album become a course, also when it has more than was loaded', async () => {
  const { world, server } = await openScreen('EdifyCollectionAlbumDetail', { albumId: 4505 });
  const [first] = coursesOf(world, world.currentDeviceId).list;
  expect(first).toBeDefined();
  // The second track is ticked, so that taking simply the first one would not pass.
  const { name } = tracksOf(4505)[1]!;
  await tap(name);
  await tap('加入熏听');
  await settle();
  // The choice reaches the server as a removal of the other tracks, not as a list of the wanted
  // ones.
  const removal = server.requests.find(({ path }) => path.endsWith(edifyPaths.POST_EDIFY_CONTENTS_REMOVE));
  const { datas } = removal!.body as { datas: object[] };
  // A map keeps the order of insertion, so the last value is the newest session.
  const kept = [...coursesOf(world, world.currentDeviceId).sessions.values()].at(-1);
  expect(datas.length).toBeGreaterThan(0);
  expect(kept?.contents.map((track) => track.name)).toEqual([name]);
});

test('contents of a course are sorted by hand and saved, and deleting asks what was heard', async () => {
  const { world } = await openScreen('EdifyVoiceManager', { courseId: 61, editable: true });
  // Read from the server's world each time, so the comparisons below show what was saved, not what
  // the page displays.
  const names = () => coursesOf(world, world.currentDeviceId).list[0]!.contents.map(({ name }) => name);
  const [one, two] = names();
  await tap('排序');
  await tap('手动排序');
  const handle = screen.getByLabelText(`${one} 排序`);
  // Moves the row down by one place, as a screen reader would, which spares the test a drag. The
  // property is called directly, so the page needs the settling that follows.
  handle.props.onAccessibilityAction({ nativeEvent: { actionName: 'increment' } });
  await settle();
  await tap('保存');
  await tap('跳过已听');
  // Only the first two have changed places. Deleting the new first one must then bring the old
  // first one back to the top.
  expect(names().slice(0, 2)).toEqual([two, one]);
  await tap('多选删除');
  await tap(two!);
  await tap('删除');
  await tap('确认');
  await tap('从头熏陶');
  expect(names()[0]).toBe(one);
});

/**
 * Taken from the fourth parameter of setTimes, so it follows the simulator when that changes.
 */
type Slots = Parameters<typeof setTimes>[3];

/** The times of the lesson's course, as the server has them. */
function timesOfCourse({ world }: Simulator) {
  const deviceId = String(world.currentDeviceId);
  const course = coursesOf(world, deviceId).list.find(({ uid }) => uid === LESSON.courseId)!;
  // Changes made through these reach the server's world only; a page that is already open hears
  // nothing of them unless a test announces it.
  return {
    set: (slots: Slots) => setTimes(world, deviceId, course, slots),
    add: (slot: Slots[number]) => setTimes(world, deviceId, course, [...timesOf(world, deviceId, course), slot]),
    read: () => timesOf(world, deviceId, course).map(({ startTime }) => startTime),
  };
}

/**
 * The page gets the whole list and the time that is edited, as the phone knew them on opening.
 * Tests set the server's times separately to make the two differ.
 */
const openTime = (schedules: Slots, index = 0) =>
  openScreen('EdifyAddTime', {
    courseId: LESSON.courseId,
    index,
    isModify: true,
    lessonMode: 'DURATION',
    datas: schedules[index],
    planSchedule: { schedules },
  });

// The other course plays from 20:00 for 1800 seconds and so ends at 20:30, exactly where this time
// begins. That counts as a conflict for a new time, but an existing one may keep its place when
// just its volume changes.
test.each([
  ['that begins as another course ends can get another volume', 0, 1],
  ['that is new can’t begin as another course ends', -1, 0],
])('a time %s', async (_what, index, writes) => {
  const datas = { startTime: '20:30', duration: 1800, weekdays: [2], volume: 0 };
  // An index of -1 stands for a time that is not in the list yet, so the list is empty then.
  const schedules = index < 0 ? [] : [datas];
  const params = { courseId: LESSON.courseId, index, datas, planSchedule: { schedules } };
  const prepare = ({ world }: Simulator) => {
    const deviceId = String(world.currentDeviceId);
    setTimes(world, deviceId, coursesOf(world, deviceId).list[0]!, schedules);
    setTimes(world, deviceId, addCourse(world, deviceId, 4505), [{ ...datas, startTime: '20:00' }]);
  };
  const { server } = await openScreen('EdifyAddTime', params, { prepare });
  await pickRow('熏陶音量', 5, '音量等级');
  await tap('确定');
  const refusals = screen.queryAllByText('当前选择时间段与熏陶课表有冲突，请修改');
  // Exactly one of the two must happen, a write or a refusal, which is why the second is 1 minus
  // the first.
  expect([server.writes, refusals.length]).toEqual([writes, 1 - writes]);
});

describe('a time that was just added to a course stays', () => {
  const ADDED = { weekdays: [7], startTime: '06:10', duration: 900 };

  test('when a lesson is deleted', async () => {
    const simulator = await openScreen('EdifyLessonNew', LESSON);
    // With the reads of the course held back, the page can't learn of the added time before the
    // lesson is deleted.
    const reads = holdAnswers(simulator, edifyPaths.GET_EDIFY_COURSE_DETAIL, 'GET');
    const times = timesOfCourse(simulator);
    times.add(ADDED);
    await settle(() => announcePlan());
    // Covering the page and coming back to it is another occasion on which it might read the
    // course.
    await settle(() => simulator.phone.openNative({ code: 'LoginHome' }));
    await settle(() => simulator.phone.close());
    await tap('删除');
    await tap('删除本节');
    await reads.end();
    expect(times.read()).toEqual(['16:30', ADDED.startTime]);
  });

  test('as the last one', async () => {
    const slots = [ADDED, { ...ADDED, startTime: '07:10' }];
    const simulator = await openTime(slots, 1);
    const times = timesOfCourse(simulator);
    // The page was opened with two times, but the server has only 07:10 left. Judged by the old
    // list, removing it would leave one; in truth it would leave none.
    times.set(slots.slice(1));
    await tap('移除');
    expect([simulator.phone.toasts, times.read()]).toEqual([['课程至少要有一个时间'], ['07:10']]);
  });

  test('when another one is changed', async () => {
    const simulator = await openTime([{ weekdays: [1, 2, 3, 4, 5, 6, 7], startTime: '16:30', duration: 1800 }]);
    const times = timesOfCourse(simulator);
    times.add(ADDED);
    // Monday was chosen, so this tap takes it off. Saving must change that one time within the
    // server's list instead of sending back the list of one that the page was given.
    await tap('周一');
    await tap('确定');
    expect(times.read()).toEqual(['16:30', ADDED.startTime]);
  });
});

test.each([
  ['that another parent has moved stays where it is by now', false, ['18:30'], '该内容已被修改或删除'],
  ['whose saving was not answered doesn’t collide with itself', true, ['16:30'], undefined],
])('a time %s', async (_case, isAnswerLost, expected, toast) => {
  const slot = { weekdays: [1, 2, 3], startTime: '16:30', duration: 1800 };
  const simulator = await openTime([slot]);
  const { phone, server } = simulator;
  const times = timesOfCourse(simulator);
  // In the first row the time moves to 18:30 after the page has opened with 16:30. In the second
  // it stays, and the lost answer makes the difference.
  times.set([{ ...slot, startTime: isAnswerLost ? slot.startTime : '18:30' }]);
  await tap('周一');
  if (isAnswerLost) {
    loseAnswers(simulator, 1);
    await tap('确定');
    // The write has taken place, so at the next tap the server already has the new days at 16:30,
    // which must not be taken for somebody else's.
    expect([phone.toasts, server.writes]).toEqual([['网络超时，请检查网络环境'], 1]);
  }
  await tap('确定');
  expect(times.read()).toEqual(expected);
  // With a lost answer the first toast is the network message, so the result of the last tap would
  // be at index 1; undefined means there was no second toast. In both cases the page closes.
  expect([phone.toasts[isAnswerLost ? 1 : 0], phone.getScreen().layers]).toEqual([toast, []]);
});

test.each([
  ['goes on', { courseId: 64 }, '继续熏陶', '课程已经加入，请到日程表里修改'],
  ['is replaced', { ...ALBUM, endCourseId: 63 }, '添加熏陶', '该内容已被修改或删除'],
])('what another parent has done before stays when a course %s here', async (_what, params, button, toast) => {
  const { world, phone } = await openScreen('EdifyAdjustPlanNew', params);
  const deviceId = String(world.currentDeviceId);
  const [, finished, ended] = coursesOf(world, deviceId).list;
  const choose = ['+ 添加时间', '开始时间', '确定', '播放时长', '确定', '周一', '确定', '取消'];
  for (const step of choose) await tap(step);
  // From here on the page is out of date: both courses change after the times were chosen and
  // before the button is tapped.
  setStatus(world, deviceId, finished!);
  setTimes(world, deviceId, ended!, [{ startTime: '06:00', duration: 900, weekdays: [3] }]);
  await tap(button);
  // The name shows that no other album has taken the course's place, and the start at 06:00 below
  // that its times were not overwritten.
  expect([phone.toasts, finished!.name]).toEqual([[toast], '古诗三十首']);
  expect(timesOf(world, deviceId, ended!)).toMatchObject([{ startTime: '06:00' }]);
});

test('a time is free again when another parent has taken out the one that was there', async () => {
  const slots = ['08:30', '20:30'].map((startTime) => ({ weekdays: [2], startTime, duration: 900 }));
  const simulator = await openTime(slots);
  const times = timesOfCourse(simulator);
  // The page still knows 20:30 as a time of the same course, while the server has just 08:30, the
  // one being edited.
  times.set(slots.slice(0, 1));
  // Moves the start from 08:30 to 20:30. Judged by the page's old list this would be a conflict.
  await pickRow('开始时间', 12);
  await tap('确定');
  expect([simulator.phone.toasts, times.read()]).toEqual([[], ['20:30']]);
});

test('a course can join as soon as another parent has taken out what it collided with', async () => {
  const schedules = [{ startTime: '20:00', duration: 900, weekdays: [2] }];
  const { world, phone } = await openScreen('EdifyAdjustPlanNew', { ...ALBUM, schedules });
  const deviceId = String(world.currentDeviceId);
  const other = addCourse(world, deviceId, 4505);
  setTimes(world, deviceId, other, schedules);
  // This tap must find a course that was not there on opening, and the one after endCourse must
  // find it gone, so the conflicts have to be read afresh at each tap.
  await tap('添加熏陶');
  endCourse(world, deviceId, other);
  await tap('添加熏陶');
  expect([phone.toasts, screen.queryByText('日程表')]).toEqual([['日程有冲突，请先修改时间'], expect.anything()]);
});

test('a course that another parent adds takes its time from the one that is being set up', async () => {
  // A length of 0 still makes a conflict possible: the other course plays from 19:50 to 20:20, and
  // 20:00 lies within.
  const schedules = [{ startTime: '20:00', duration: 0, weekdays: [2] }];
  const { world, events } = await openScreen('EdifyAdjustPlanNew', { ...ALBUM, schedules });
  const conflict = () => screen.queryByText(/有时间冲突/);
  expect(conflict()).toBeNull();
  const deviceId = String(world.currentDeviceId);
  setTimes(world, deviceId, addCourse(world, deviceId, 4505), [{ startTime: '19:50', duration: 1800, weekdays: [2] }]);
  // The page is told by an event of the host, without a tap; the warning has to appear by itself.
  await settle(() => events.emit('EdifyStatusChangedNotify', {}));
  expect(conflict()).toBeOnTheScreen();
});

test('an album is shown before its article, and without a tab for one that is empty', async () => {
  const prepare = (simulator: Simulator) => {
    simulator.server.on('GET', commonPaths.APP_HTML, () => ({ code: 200, content: '' }));
    articles = holdAnswers(simulator, commonPaths.APP_HTML);
  };
  // Assigned inside prepare, which runs during openScreen below, so it is set by the time the
  // answers are let go.
  let articles!: ReturnType<typeof holdAnswers>;
  await openScreen('EdifyAlbumDetailNew', { uid: 4505 }, { prepare });
  // The article is still held back here, which shows that the page doesn't wait for it.
  expect(screen.getByRole('tab', { name: '简介', selected: true })).toBeTruthy();
  await articles.arrive();
  expect(screen.queryByRole('tab', { name: '简介' })).toBeNull();
  expect(screen.getByText('第1天')).toBeTruthy();
});

test.each([
  ['the days of a course', 'EdifyAlbumDetailNew', { uid: 4505 }, '排期', '第1天'],
  ['what an official course costs', 'EdifyCourseDetail', { uid: 28 }, '评价', '免费加入'],
])('%s stay when they are read again without a network', async (_, routeName, params, tab, text) => {
  const { world } = await openScreen(routeName, params);
  await tap(tab);
  expect(screen.getByText(text)).toBeOnTheScreen();
  world.isServerDown = true;
  // Makes the open pages read again while the server is down; a failed reading must not wipe out
  // what an earlier one has brought.
  await settle(() => tellPages('doubt'));
  expect(screen.getByText(text)).toBeOnTheScreen();
});
