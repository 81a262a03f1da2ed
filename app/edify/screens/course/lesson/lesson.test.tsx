/*
 * Drives the lesson page through a simulated phone and server: it prepares a timetable, presses
 * what a parent would press, and then checks the screen, the toasts and the stored courses. The
 * shared helpers read and write the timetable of the opened course and turn the hour wheels. Much
 * of it concerns moves that clash with other lessons, and timetables that change while the page is
 * open.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { tracksOf } from '~simulator/areas/content/catalogue';
import { addCourse, coursesOf, setTimes, timesOf } from '~simulator/areas/edify/courses';
import type { Simulator } from '~simulator/createSimulator';
import { pick, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';

/**
 * Weekdays count from Sunday as 1, so weekday 2 is Monday. The lesson opened is the one at 16:30
 * on that day, and a prepared timetable has to contain it for the time cell to appear.
 */
const PARAMS = { courseId: 61, alarmID: 8102, weekday: 2, time: '16:30', hour: 16, minutes: 30 };
const ALWAYS = [1, 2, 3, 4, 5, 6, 7];

/** Of the course that the lesson belongs to. */
const times = ({ world }: Simulator) => {
  const deviceId = String(world.currentDeviceId);
  const course = coursesOf(world, deviceId).list.find(({ uid }) => uid === PARAMS.courseId)!;
  return {
    // Reduces each slot to its start and weekdays, so comparisons with read() say nothing about
    // durations.
    read: () => timesOf(world, deviceId, course).map(({ startTime, weekdays }) => [startTime, weekdays]),
    write: (slots: CourseSlot[]) => setTimes(world, deviceId, course, slots),
  };
};

/**
 * Durations are in seconds: the default of 1800 is half an hour, which makes a 16:30 lesson end at
 * 17:00.
 */
const slot = (startTime: string, duration = 1800, weekdays = ALWAYS): CourseSlot => ({ startTime, duration, weekdays });

/**
 * Writes the slots before the page opens, so they are what it loads first.
 */
const open = (slots: CourseSlot[]) =>
  openScreen('EdifyLessonNew', PARAMS, { prepare: (simulator) => times(simulator).write(slots) });

/** Turns the wheels of the hours by so many steps. */
const pickHours = async (start: number, end = start): Promise<void> => {
  // The label includes the time, so this helper works only while the page still shows the lesson
  // at 16:30.
  await tap('本节时间 16:30');
  const turn = async (wheel: string, steps: number) => {
    const nativeEvent = { actionName: steps < 0 ? 'decrement' : 'increment' };
    for (let step = 0; step < Math.abs(steps); step++) {
      await settle(() => fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent }));
    }
  };
  // The end is turned first, so a later start doesn't overtake it on the way: with one step each,
  // 16:30–17:00 becomes 16:30–18:00 and then 17:30–18:00. Leaving out end moves both alike and
  // keeps the length.
  await turn('结束时', end);
  await turn('开始时', start);
  await tap('确定');
};

// Each row names a page, the presses made on it and the expected result. In the first, pressing
// Tuesday and Thursday takes 3 and 5 out of the days sent. Choosing day 3 of the progress sends 2,
// because the stored count starts at zero.
testErrands([
  ['EdifyLessonNew', ['每周新课时间', '周二', '周四', '确定'], { sends: { newLearningWeekdays: [2, 4, 6, 7, 1] } }],
  [
    'EdifyLessonNew',
    [pick('每次新学音频数', 1, '每次最多新学音频数')],
    { sends: { newLearningNum: 4 }, shows: '每次新学音频数 4 每日进度调整 第6天' },
  ],
  ['EdifyLessonNew', [pick('片头片尾', -1, '设置片头片尾')], { sends: { skipHeadAndTail: true } }],
  ['EdifyLessonNew', [pick('倍速', 1, '设置专辑播放倍数')], { sends: { speedTimes: 1.1 } }],
  ['EdifyLessonNew', ['每日进度调整', '第3天', '保存'], { sends: { resetLearnDays: 2 } }],
  ['EdifyLessonNew', ['内容管理'], { shows: '全部音频（24）' }],
  ['EdifyLessonNew', ['试听'], { shows: '播放 自然拼读：短元音 第16集' }],
  ['EdifyLessonNew', ['倍速说明'], { shows: '音频播放的倍速' }],
  ['EdifyLessonNew', ['删除', '删除整个'], { to: 'scheduleAlarm/8102/delete' }],
]);

test('a lesson whose move was refused can be moved again', async () => {
  const simulator = await open([slot('16:30')]);
  // The first round is refused by the server and the second goes through. The helper taps the
  // 16:30 label again in round two, so the refused move must have left the old time on screen.
  for (const isServerDown of [true, false]) {
    simulator.world.isServerDown = isServerDown;
    await pickHours(1);
    await tap('调整这一天');
  }
  expect(screen.getByText('17:30')).toBeOnTheScreen();
  // Moving only this day splits the slot: Monday leaves the everyday one and gets its own at
  // 17:30.
  expect(times(simulator).read()).toEqual([
    ['16:30', [1, 3, 4, 5, 6, 7]],
    ['17:30', [2]],
  ]);
});

// The lesson lasts 600 seconds, or ten minutes. Confirming without turning a wheel must close the
// picker with no toast, even though the lesson is so short.
test('a short lesson that stays as it was is not refused', async () => {
  const { phone } = await open([slot('16:30', 600)]);
  await pickHours(0);
  expect([phone.toasts, screen.queryAllByLabelText('开始时').length]).toEqual([[], 0]);
});

test('what a lesson plays can be changed while the device is offline, but not how often each track comes', async () => {
  const { world, phone } = await openScreen('EdifyLessonNew', PARAMS, {
    scenario: 'device-offline',
    // These modes make the rows pressed below visible: the repeat and cycle counts need a mode
    // such as SEQUENCE, and the tracks per lesson also need NEW_LEARN_NUM.
    prepare: ({ world: prepared }) => {
      const [course] = coursesOf(prepared, prepared.currentDeviceId).list;
      Object.assign(course!, { learningMode: 'SEQUENCE', lessonMode: 'NEW_LEARN_NUM', repeatNum: 2, cycleNum: 2 });
    },
  });
  await tap('每首音频重复数');
  await pickRow('专辑循环播放次数', 1, '设置专辑循环遍数');
  await pickRow('每节播放音频数', 1);
  const [course] = coursesOf(world, world.currentDeviceId).list;
  // The repeat count stays at 2 and accounts for the single toast, while the cycle count goes from
  // 2 to 3 and the tracks per lesson are saved too.
  expect([course, phone.toasts]).toMatchObject([
    { repeatNum: 2, cycleNum: 3, newLearningNum: 4 },
    ['请在设备联网后再试试吧！'],
  ]);
});

test('a course from the net disk brings new tracks every day unless days were chosen, and none to the phone', async () => {
  const { phone } = await openScreen('EdifyLessonNew', PARAMS, {
    prepare: ({ world }) => {
      const [course] = coursesOf(world, world.currentDeviceId).list;
      Object.assign(course!, { sourceType: 'BAIDU_PAN', newLearningWeekdays: [] });
    },
  });
  // An empty list of new-lesson days is shown as every day, not as none.
  expect(screen.getByText('每天')).toBeOnTheScreen();
  for (const button of ['课程详情', '音频', tracksOf(4511)[0]!.name]) await tap(button);
  expect([phone.toasts, phone.getScreen().layers.length]).toEqual([['该音频为第三方资源，暂时无法播放'], 1]);
});

test('a lesson can’t be moved onto another one of its course', async () => {
  const simulator = await open([slot('16:30'), slot('18:30', 1800, [2])]);
  // Two hours on from 16:30 is 18:30, where the course already has a Monday slot. The refusal must
  // leave both slots as they were.
  await pickHours(2);
  await tap('调整这一天');
  expect(simulator.phone.toasts).toEqual(['当前选择时间段与熏陶课表有冲突，请修改']);
  expect(times(simulator).read()).toEqual([
    ['16:30', ALWAYS],
    ['18:30', [2]],
  ]);
});

test('a lesson follows when its course is moved on the course’s own page', async () => {
  const { phone, backButton } = await open([slot('07:30'), slot('16:30')]);
  for (const button of ['课程详情', '每天 16:30-17:00']) await tap(button);
  await pickRow('开始时间', -1);
  await tap('确定');
  await settle(() => backButton.press());
  // The page was opened with 16:30 as its time, yet after the return it has to show 15:30 without
  // taking the lesson for a lost one.
  expect([screen.queryByText('15:30'), phone.toasts]).toEqual([expect.anything(), []]);
});

// The columns are the other course's start and duration, the hours by which start and end are
// turned, and the length shown afterwards. In the first row 17:30–18:00 runs into 17:15–17:45. In
// the third the other course ends at 16:30, so stretching the lesson to 18:00 gives 90 minutes. In
// the last, 15:15 plus 4500 seconds also ends at 16:30, but a start at 15:30 falls inside it.
test.each([
  ['can’t be moved onto another course', '17:15', 1800, [1, 1], '30分钟'],
  ['can’t begin with one that ends with its tracks', '17:30', 0, [1, 1], '30分钟'],
  ['that begins as another course ends can be made longer', '16:00', 1800, [0, 1], '90分钟'],
  ['that begins as another course ends can’t begin earlier', '15:15', 4500, [-1, 0], '30分钟'],
])('a lesson %s', async (_what, startTime, duration, [start, end], length) => {
  const { world, phone } = await open([slot('16:30', 1800, [2])]);
  const deviceId = String(world.currentDeviceId);
  setTimes(world, deviceId, addCourse(world, deviceId, 4505), [slot(startTime, duration, [2])]);
  await pickHours(start!, end);
  await tap('调整所有');
  // The start reads 16:30 in every row, because a refused move changes nothing and the accepted
  // one only moves the end. A length of 30分钟 therefore marks a refusal, which must come with the
  // toast.
  expect([screen.queryByText('16:30'), screen.queryByText(length)]).toEqual([expect.anything(), expect.anything()]);
  expect(phone.toasts).toEqual(length === '30分钟' ? ['当前选择时间段与熏陶课表有冲突，请修改'] : []);
});

test('a course that is moved to the weekend goes on bringing new tracks', async () => {
  const simulator = await open([slot('16:30', 1800, [2, 7])]);
  const [course] = coursesOf(simulator.world, simulator.world.currentDeviceId).list;
  // Set after the page has opened. Once Monday is dropped the course runs only on Saturday, and
  // none of 2, 3 and 4 is left among its days, so new tracks have to move to 7.
  course!.newLearningWeekdays = [2, 3, 4];
  for (const button of ['课程详情', '周一 周六  16:30-17:00', '周一', '确定']) await tap(button);
  expect(course!.newLearningWeekdays).toEqual([7]);
});

test('a lesson that the other parent has moved meanwhile stays there, and its page closes', async () => {
  const simulator = await open([slot('16:30', 1800, [2])]);
  // Written behind the open page, which still holds 16:30. The move must then neither overwrite
  // 13:30 nor add a second slot.
  times(simulator).write([slot('13:30', 1800, [2])]);
  await pickHours(-1);
  await tap('调整所有');
  expect([times(simulator).read(), simulator.phone.toasts]).toEqual([[['13:30', [2]]], ['该内容已被修改或删除']]);
  expect(simulator.phone.getScreen().layers).toEqual([]);
});

test('a lesson that the other parent has moved is shown there after a setting was changed', async () => {
  const simulator = await open([slot('16:30', 1800, [2])]);
  times(simulator).write([slot('13:30', 1800, [2])]);
  // Changing an unrelated setting is enough for the page to pick up the new time; unlike an
  // attempt to move the lesson, it brings no toast.
  await pickRow('倍速', 1, '设置专辑播放倍数');
  expect([screen.queryByText('13:30'), simulator.phone.toasts]).toEqual([expect.anything(), []]);
});

// Each entry of changes is a whole timetable, applied in turn. Either 16:30 vanishes and 19:00 is
// added afterwards, or 16:30 vanishes while 07:30 becomes 19:00 in one step. In both, a Monday
// lesson remains that could be mistaken for the deleted one.
test.each([
  ['is added later', [['07:30'], ['07:30', '19:00']]],
  ['was moved at the same time', [['19:00']]],
])('a lesson that the other parent has deleted isn’t taken for one of its day that %s', async (_what, changes) => {
  const simulator = await open([slot('07:30', 1800, [2]), slot('16:30', 1800, [2])]);
  for (const starts of changes) {
    times(simulator).write(starts.map((start) => slot(start, 1800, [2])));
    // The event follows every write, so the page meets the timetables one by one and not just the
    // last.
    await settle(() => simulator.events.emit('EdifyStatusChangedNotify', {}));
  }
  for (const button of ['删除', '删除本节']) await tap(button);
  const left = times(simulator).read();
  // Deleting must leave the final timetable whole and report that the lesson is gone.
  expect([left.map(([start]) => start), simulator.phone.toasts]).toEqual([changes.at(-1), ['该内容已被修改或删除']]);
});
