/*
 * Drives the schedule pages on a simulated phone and server, and compares both what the screen
 * shows and what the simulated world has stored. The table of errands covers plain walks through
 * the pages. Many of the tests behind it open a page, change the stored plan behind its back or
 * lose an answer, and then press on, to see that neither parent's change is lost or made twice. A
 * few build ScheduleDraft, ScheduleItem or findSlotRefusal directly, without a screen.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { ScheduleItem } from '@/domain/weekPlan/ScheduleItem';
import { schedulePaths } from '@/domain/weekPlan/schedulePaths';
import { familySettingsOf } from '~simulator/areas/account/familySettings';
import { coursesOf, setStatus } from '~simulator/areas/edify/courses';
import { planOf, removeSchedule, scheduleOfDay } from '~simulator/areas/schedule/schedules';
import { changeAlarm, removeAlarm } from '~simulator/areas/settings/alarms/alarms';
import type { Simulator } from '~simulator/createSimulator';
import { pageOf } from '~simulator/server/answers';
import { answer } from '~simulator/server/Refusal';
import { CLOSED, move, readScreen, STAY, search, testErrands, turn, type, walk } from '~simulator/testing/errands';
import { loseAnswers } from '~simulator/testing/loseAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { currentDevice } from '~simulator/world/World';
import { findSlotRefusal } from './rules/findSlotRefusal';
import { ScheduleDraft } from './rules/ScheduleDraft';

/**
 * Weekdays are counted from 1 for Sunday, so 3 is Tuesday.
 */
const OF_TUESDAY = { params: { weekday: 3 } };

// Each entry names a page, what is pressed on it and what has to come of that; an optional last
// part gives the parameters or the scenario it is opened with.
testErrands([
  [
    'ScheduleType',
    [
      '复读',
      '英语口语',
      '自然拼读：短元音',
      '添加时间段',
      '开始时间',
      '确定',
      '周二',
      '周五',
      ...STAY,
      '确定',
      ...STAY,
      '完成',
    ],
    { sends: { remindType: 'reread', content: { albumId: '4511' }, weeks: [{ weekdays: [3, 6] }] } },
  ],
  ['ScheduleType', ['我收藏的', '专辑', '唐诗三十首'], { shows: '专辑 唐诗三十首' }],
  ['ScheduleType', ['应用', '去看看'], { opens: 'DeviceAppManage' }],
  ['ScheduleType', ['绘本'], { opens: ['BookrackSeriesHome', { isAddSchedule: true }] }],
  ['ScheduleType', ['打卡课程'], { opens: ['GroupList', { isAddSchedule: true }] }],
  ['ScheduleType', ['复读', '搜索', search('搜索', '早安'), '英文儿歌：早安歌'], { shows: '专辑 英文儿歌：早安歌' }],
  ['ScheduleAlbumSearchList', ['取消'], { opens: CLOSED }],
  ['ScheduleCollectionList', [], { shows: '睡前故事 专辑数量：15 英文儿歌 专辑数量：8' }],
  [
    'ScheduleCollectionList',
    ['英文儿歌', '英文儿歌·第1辑'],
    { opens: ['AlbumDetail', { uid: 4203, isAddSchedule: true }] },
  ],
  [
    'ScheduleDetails',
    ['专辑', '英语口语', '自然拼读：短元音'],
    { shows: '专辑 自然拼读：短元音' },
    { params: { type: 'reread' } },
  ],
  [
    'ScheduleDetails',
    ['打卡课程'],
    { opens: ['GroupList', { isAddSchedule: true }] },
    { params: { type: '打卡课程' } },
  ],
  ['ScheduleDetails', ['提醒铃声', '刺猬先生搬家'], { shows: '提醒铃声 刺猬先生搬家' }],
  [
    'SchedulePlanList',
    ['08:00 森林里的小故事', '18:30', '删除', '完成'],
    { sends: { weeks: [{ hour: 8 }] } },
    { params: { weekday: 4 } },
  ],

  [
    'SchedulePlanList',
    [],
    { shows: '08:00 森林里的小故事 备注：上学路上听 重复：周一至周五' },
    { params: { weekday: 4 } },
  ],
  ['SchedulePlanList', ['返回'], { opens: CLOSED }],

  // What follows a finished course.
  ['SchedulePlanList', ['17:30 古诗三十首', '查看详情'], { shows: '课程名称 古诗三十首' }, OF_TUESDAY],
  ['SchedulePlanList', ['17:30 古诗三十首', '结束熏陶'], { shows: '16:30', hides: '17:30' }, OF_TUESDAY],

  [
    'ScheduleAlarm',
    [turn('09:00')],
    { sends: { uid: 602, enabled: false }, toasts: ['已关闭'], shows: '07:05 周一至周五 ✓ 09:00 周末 18:30' },
  ],
  [
    'ScheduleAlarm',
    ['09:00', move('时'), '标签', type('输入标签', '晚点起'), '确定', '铃声', '刺猬先生搬家', ...STAY, '确定'],
    { sends: { uid: 602, hour: 10, track: { name: '刺猬先生搬家' } }, shows: '10:00 周末 晚点起' },
  ],
  [
    'ScheduleAlarm',
    ['09:00', '删除', '删除'],
    { toasts: ['服务器正在维护，暂时不能修改'], shows: '周期 周末' },
    { scenario: 'writes-refused' },
  ],
  [
    'ScheduleAlarm',
    ['添加', '周期', '周二', '周五', '确定', '确定'],
    { sends: { daysOfWeek: [3, 6] }, shows: '周二 周五' },
  ],
]);

/**
 * Named by number, so that “早安歌 1” is exactly one row: the one on which the end of the list is
 * reported.
 */
const ALBUMS = Array.from({ length: 60 }, (_, index) => ({ uid: index + 1, name: `早安歌 ${index + 1}` }));

// Each row gives a page, the path it reads its albums from, and the steps needed before rows
// appear. Only the search page needs one, as it has to be given a word first.
test.each([
  ['ScheduleAlbumList', schedulePaths.GET_COLLECTION_ALBUM_LIST],
  ['ScheduleRepeatAlbumList', schedulePaths.GET_SCHEDULE_REPEAT_ALBUM_LIST],
  ['ScheduleAlbumSearchList', schedulePaths.GET_SEARCH_REPEAT_ALBUM, search('搜索', '早安')],
])('%s goes on behind its first rows', async (page, path, ...steps) => {
  // The answer is put in place before the page opens, so that its first request already gets these
  // albums.
  const prepare = ({ server }: Simulator) =>
    void server.on(
      'GET',
      path,
      answer(({ query }) => pageOf(ALBUMS, query)),
    );
  const { server } = await walk(page, steps, { prepare });
  // The event climbs from the text to the list around it, which has the handler for it.
  await settle(() => fireEvent(screen.getByText('早安歌 1'), 'endReached'));
  // An offset of 0 would mean that the first rows were read again. The exact number is left open,
  // since it depends on how many rows a page asks for.
  expect(Number(server.requests.at(-1)?.query.offset)).toBeGreaterThan(0);
});

test('a favourite album is planned for two days, and one of them is taken out again', async () => {
  const { world, phone } = await openScreen('ScheduleDetails', { type: '我收藏的' });
  await tap('完成');
  expect(phone.getScreen().toast?.text).toBe('您还没有设置开始时间哦！');
  await tap('添加时间段');
  // A day pressed before there is a time is refused and not kept. Had it been kept, pressing 周一
  // again below would have taken it out, and 2 would be missing from the result.
  await tap('周一');
  expect(phone.getScreen().toast?.text).toBe('要先设置开始时间哦！');
  await tap('开始时间');
  await tap('确定');
  await tap('周一');
  await tap('周三');
  await tap('确定');
  await tap('专辑');
  await tap('森林里的小故事');
  await tap('完成');
  // A new schedule is put at the end of the stored list.
  const saved = planOf(world, world.currentDeviceId).list.at(-1)!;
  expect(saved).toMatchObject({ remindType: 'my_collect_album', content: { albumName: '森林里的小故事' } });
  // Monday and Wednesday, counted from 1 for Sunday.
  expect(saved.weeks?.[0]?.weekdays).toEqual([2, 4]);
});

test('deleting one day of a schedule leaves the others', async () => {
  const { world } = await openScreen('SchedulePlanList', { weekday: 4 });
  // The uid is noted before the deletion, so that the same schedule is looked up afterwards and
  // not another one with an album.
  const { uid } = planOf(world, world.currentDeviceId).list.find(
    ({ remindType }) => remindType === 'my_collect_album',
  )!;
  await tap('08:00 森林里的小故事');
  await tap('删除');
  await tap('确定');
  const left = planOf(world, world.currentDeviceId).list.find((schedule) => schedule.uid === uid);
  // The plan was opened on 4, Wednesday, so of Monday to Friday, [2, 3, 4, 5, 6], just the 4 is
  // gone.
  expect(left?.weeks?.[0]?.weekdays).toEqual([2, 3, 5, 6]);
});

test('a day that both parents take out doesn’t take the last other one with it', async () => {
  const weeks = [{ hour: 8, minutes: 0, weekdays: [2, 3] }];
  // Two days are the smallest case that can go wrong: once the other parent has taken out Monday,
  // Tuesday is the only day left, and deleting the whole schedule would take it along.
  const prepare = (simulator: Simulator) => void (planned(simulator, 8104)!.weeks = weeks);
  const simulator = await openScreen('SchedulePlanList', { weekday: 2 }, { prepare });
  await tap('08:00 森林里的小故事');
  // Happens while the details are open, so the page still believes in [2, 3] when its own deletion
  // is confirmed.
  removeSchedule(simulator.world, String(simulator.world.currentDeviceId), 8104, 2);
  for (const button of ['删除', '确定']) await tap(button);
  expect(planned(simulator, 8104)?.weeks).toMatchObject([{ weekdays: [3] }]);
});

test('a paused plan says so until it is resumed', async () => {
  await openScreen('SchedulePlanList', {}, { scenario: 'schedules-paused' });
  expect(screen.getByText('日程已暂停')).toBeTruthy();
  await tap('立即恢复');
  await tap('确定');
  // queryByText gives null for a missing text, where getByText would throw.
  expect(screen.queryByText('日程已暂停')).toBeNull();
});

test('the plan below its settings is empty after all schedules were cleared there', async () => {
  const { backButton } = await openScreen('SchedulePlanList');
  // A pattern, because it also finds the title inside a longer text.
  const book = /月亮去哪儿了/;
  expect(screen.getByText(book)).toBeTruthy();
  for (const button of ['设置', '日程清空', '确定']) await tap(button);
  // Goes back from the settings to the plan that was open below them, which has to notice that its
  // schedules are gone.
  await settle(() => backButton.press());
  expect(screen.queryByText(book)).toBeNull();
});

test('a device without a parents’ password can go on with its plan', async () => {
  await openScreen(
    'SchedulePlanList',
    {},
    {
      scenario: 'schedules-paused',
      // The device and its family settings are changed before the page opens, so that it starts
      // out with them.
      prepare: ({ world }) => {
        Object.assign(currentDevice(world)!, { codeName: 'vlky1', swVer: '4.0.7.1' });
        familySettingsOf(world, world.currentDeviceId).unlockPwd = '';
      },
    },
  );
  await tap('立即恢复');
  await tap('确定');
  expect(screen.queryByText('日程已暂停')).toBeNull();
});

test('what follows a finished course is up to the parent, and official courses can take its place', async () => {
  const { world, backButton } = await openScreen('SchedulePlanList', { weekday: 3 });
  await tap('17:30 古诗三十首');
  // The back button is pressed while the choices are shown. The next press finds 替换内容 only if they
  // have stayed.
  await settle(() => backButton.press());
  for (const button of ['替换内容', '推荐课程', '音乐启蒙', '免费加入', '确定']) await tap(button);
  const courses = coursesOf(world, world.currentDeviceId).list;
  // Numbers and sources are compared in the order of the list, so a course too many or too few
  // fails just like a wrong source.
  expect(courses.map(({ uid, sourceId }) => [uid, sourceId])).toEqual([
    [61, 4511],
    [63, 4508],
    [64, 4206],
  ]);
});

test('what follows a finished course is also asked where an alarm of the day has its number', async () => {
  const prepare = ({ world }: Simulator) => {
    const deviceId = String(world.currentDeviceId);
    // An alarm is told from other schedules by its empty remindType, the value that ScheduleDraft
    // gives to 闹钟, too.
    const { uid: alarmId } = scheduleOfDay(world, deviceId, 3).find(({ remindType }) => remindType === '')!;
    // From here on the course's schedule and an alarm of the same day have one number, so looking
    // up by uid alone could find the wrong one.
    planOf(world, deviceId).list.find(({ uid }) => uid === 8105)!.uid = alarmId;
    // The course has to follow to the new number, or it would no longer belong to its schedule.
    coursesOf(world, deviceId).list.find(({ uid }) => uid === 63)!.alarmId = alarmId;
  };
  await openScreen('SchedulePlanList', { weekday: 3 }, { prepare });
  await tap('17:30 古诗三十首');
  expect(screen.getByText('重新熏陶')).toBeOnTheScreen();
});

test('a finished course that another parent has let begin again isn’t set back', async () => {
  const { world, phone } = await openScreen('SchedulePlanList', { weekday: 3 });
  const deviceId = String(world.currentDeviceId);
  const course = coursesOf(world, deviceId).list.find(({ uid }) => uid === 63)!;
  // The change is made in the stored world only; the open plan still has the course as finished.
  setStatus(world, deviceId, course);
  await tap('17:30 古诗三十首');
  expect([phone.toasts, screen.queryByText('重新熏陶')]).toEqual([['该内容已被修改或删除'], null]);
  // The first press ended with the notice and without the choices. The second one goes by the
  // course as it is now and opens its details.
  await tap('17:30 古诗三十首');
  expect(screen.getByText('本节详情')).toBeOnTheScreen();
});

test('a course that begins again plays today on the page below, too', async () => {
  // Months count from 0, so this is 5 January 2027, a Tuesday, the day on which the plan has this
  // course. Ten o'clock lies before its 17:30.
  jest.setSystemTime(new Date(2027, 0, 5, 10));
  const { backButton } = await openScreen('EdifyHome');
  for (const button of ['全部日程', '17:30 古诗三十首', '重新熏陶']) await tap(button);
  await settle(() => backButton.press());
  expect(screen.getByText('古诗三十首')).toBeOnTheScreen();
});

// The schedule is handed over as JSON text here and as an object in the test of an alarm's note;
// the page takes both.
test('a schedule that the server refuses stays as it was made', async () => {
  const { server, phone } = await openScreen('ScheduleDetails', {
    isEdit: true,
    scheduleItem: JSON.stringify({
      uid: 8103,
      remindType: 'book',
      hour: 0,
      minutes: 5,
      daysOfWeek: [0],
      content: { uid: 1, name: 'A' },
    }),
  });
  await tap('添加时间段');
  // The 0 in daysOfWeek makes it a single time, and such a schedule has no room for a second one.
  expect(phone.getScreen().toast?.text).toBe('您已设置了单次日程，无法添加新时间段了哦！');
  // Set only after opening, so that nothing but the save meets the refusal.
  server.on('POST', schedulePaths.POST_SCHEDULEALARM_EDIT, () => ({ code: 500, message: '服务器繁忙' }));
  await tap('完成');
  expect(phone.getScreen().toast?.text).toBe('服务器繁忙');
  // The page is still open with its time. The hour 0 also shows that midnight isn't taken for a
  // missing hour.
  expect(screen.getByText('00:05')).toBeTruthy();
});

test('of two times at the same hour each day tells its own', () => {
  const weeks = [
    { hour: 8, minutes: 0, weekdays: [2, 3] },
    { hour: 8, minutes: 0, weekdays: [7, 1] },
  ];
  const item = ScheduleItem.entityWithObject({ hour: 8, minutes: 0, weeks });
  // Both times are at 8:00, so the hour can't tell them apart: day 3 has to lead to [2, 3] and day
  // 7 to [7, 1].
  expect([item.daysOf(3), item.daysOf(7)]).toEqual([weeks[0]!.weekdays, weeks[1]!.weekdays]);
});

test('a book of a series stays one when only its time is changed', () => {
  const content = { uid: '5', name: '小熊一家', bookListType: 'BOOK_LIST', bookSeriesId: 9 };
  // The stored name carries the next book in brackets. The draft cuts it off again, or each save
  // would send it back as part of the list's name.
  const named = { ...content, name: '小熊一家(小熊上学)' };
  const stored = ScheduleItem.entityWithObject({
    remindType: 'book',
    hour: 8,
    minutes: 0,
    daysOfWeek: [2, 3],
    content: named,
  });
  const draft = new ScheduleDraft(stored, {}, true);
  // Without a list of weeks the draft is flat, so hour and days stand in the body itself.
  expect(draft.toBody()).toMatchObject({ hour: 8, daysOfWeek: [2, 3], content });
  // Day 2 is no single time, so takeSlots ends the flat form and the next body has weeks instead.
  // The content must come through that unchanged.
  draft.takeSlots([{ hour: 9, minutes: 0, weekdays: [2] }]);
  expect(draft.toBody()).toMatchObject({ weeks: [{ hour: 9 }], content });
});

test('an album that was planned without its name can be saved as it is', () => {
  const fields = { remindType: 'my_collect_album', hour: 8, minutes: 0, daysOfWeek: [2], content: { albumId: '7' } };
  // findRefusal accepts an albumId by itself; only a uid needs a name beside it.
  expect(new ScheduleDraft(ScheduleItem.entityWithObject(fields), {}, true).findRefusal()).toBeUndefined();
});

test('a new alarm isn’t taken for saved since another one rings at one of its times', () => {
  const draft = new ScheduleDraft(undefined, { type: '闹钟' }, false);
  // The draft has 7:00 and 8:00 on Monday, the stored alarm 7:00 alone. isLike compares the full
  // set of times, so one in common isn't enough.
  draft.takeSlots([7, 8].map((hour) => ({ hour, minutes: 0, weekdays: [2] })));
  const other = ScheduleItem.entityWithObject({ remindType: '', hour: 7, minutes: 0, daysOfWeek: [2] });
  expect(draft.isLike(other)).toBe(false);
});

test('a book picked from a series is shown by its name, and planned as the series', () => {
  // The picked book gives the name on the page, while bookParentName becomes the name in the saved
  // content. The number 5 is saved as the text '5'.
  const list = { bookListType: 'BOOK_LIST', bookSeriesId: 9, bookParentName: '小熊一家' };
  const draft = new ScheduleDraft(undefined, { type: 'book', uid: 5, name: '小熊上学', ...list }, false);
  expect(draft.contentName).toBe('小熊上学');
  expect(draft.toBody()).toMatchObject({ content: { uid: '5', name: '小熊一家', bookSeriesId: 9 } });
});

const MONDAY_AT_EIGHT = { hour: 8, minutes: 0, weekdays: [2] };

// The last rows show the order of the rules: a single time is refused only while it is new, and
// missing days are reported before times are compared. 8:01 is free beside 8:00, since the minutes
// have to match as well.
test.each([
  [{ hour: 8, minutes: 0 }, [2, 3], true, '与之前的时间段有冲突哦'],
  [{ hour: 8, minutes: 0 }, [3], true, undefined],
  [{ hour: 8, minutes: 1 }, [2], true, undefined],
  [{ hour: 9, minutes: 0 }, [0], true, '您已经设置过其他时间段了哦，不能再添加单次时间段！'],
  [{ hour: 9, minutes: 0 }, [0], false, undefined],
  [{ hour: 9, minutes: 0 }, [], true, '您还没有设置周期哦！'],
])('%j on %j beside Monday at eight (new: %s): %s', (time, weekdays, isNew, refusal) => {
  expect(findSlotRefusal({ ...time, weekdays }, weekdays, [MONDAY_AT_EIGHT], isNew)).toBe(refusal);
});

/**
 * Looks the schedule up afresh at each call, so a test sees what is stored by then. It stands
 * below its first use, which works because test bodies run after the whole module was read.
 */
const planned = ({ world }: Simulator, uid: number) =>
  planOf(world, world.currentDeviceId).list.find((schedule) => schedule.uid === uid);

test('what another parent has changed of a schedule stays when its note is changed', async () => {
  const simulator = await openScreen('SchedulePlanList', { weekday: 4 });
  await tap('08:00 森林里的小故事');
  const schedule = planned(simulator, 8104)!;
  const [, weekend] = schedule.weeks!;
  // The other parent moves the first time to 9:00 on Wednesday alone. Only the note is changed on
  // this page, so its old 8:00 must not be sent over that.
  schedule.weeks = [{ hour: 9, minutes: 0, weekdays: [4] }, weekend!];
  await tap('备注');
  await settle(() => fireEvent.changeText(screen.getByPlaceholderText('设置备注'), '早点起'));
  for (const button of ['确定', '完成']) await tap(button);
  expect(planned(simulator, 8104)).toMatchObject({ label: '早点起', weeks: [{ hour: 9 }, { hour: 18 }] });
});

test('who only looks at a note keeps it', async () => {
  const simulator = await openScreen('SchedulePlanList', { weekday: 4 });
  // The note is confirmed without typing, so the field has to start with the stored text; an empty
  // start would wipe it.
  for (const button of ['08:00 森林里的小故事', '备注', '确定']) await tap(button);
  expect(readScreen()).toContain('备注 上学路上听');
  await tap('完成');
  expect(planned(simulator, 8104)?.label).toBe('上学路上听');
});

test.each([
  ['删除', '删除所有', '确定'],
  ['备注', '确定', '完成'],
])('a schedule that another parent has deleted closes after %s', async (...buttons) => {
  const { world, phone } = await openScreen('SchedulePlanList', { weekday: 4 });
  await tap('08:00 森林里的小故事');
  // The first button is pressed while the schedule still exists; the deletion comes between it and
  // the confirmation.
  await tap(buttons[0]);
  removeSchedule(world, String(world.currentDeviceId), 8104);
  for (const button of buttons.slice(1)) await tap(button);
  expect([screen.queryByText('备注'), phone.toasts]).toEqual([null, ['该内容已被修改或删除']]);
});

test.each([
  ['ScheduleAlarmDetail', ['确定'], ['该内容已被修改或删除']],
  ['ScheduleAlarmDetail', ['删除', '删除'], []],
  ['SettingAlarmAdd', ['保存'], ['该内容已被修改或删除']],
  ['SettingAlarmAdd', ['删除', '删除'], []],
])('%s closes with an alarm that another parent has deleted: %j', async (page, buttons, toasts) => {
  // No alarm has the number 999, which stands for one that is gone. Saving it has to tell the
  // user, while deleting it has reached its aim and closes without a word.
  const item = { uid: 999, hour: 7, minutes: 5, daysOfWeek: [2] };
  const { phone } = await openScreen(page, { isEdit: true, item });
  for (const button of buttons) await tap(button);
  expect([phone.getScreen().layers, phone.toasts]).toEqual([[], toasts]);
});

test('a time that another parent has moved isn’t there twice when it is moved here, too', async () => {
  const simulator = await openScreen('SchedulePlanList', { weekday: 4 });
  await tap('08:00 森林里的小故事');
  const schedule = planned(simulator, 8104)!;
  const [own, weekend] = schedule.weeks!;
  // Pressing a chosen day takes it out, so [2, 3, 4, 5, 6] becomes [2, 3, 4] on this page, still
  // at 8:00.
  for (const button of ['08:00', '周四', '周五', '确定']) await tap(button);
  // Now both sides have changed the times. ScheduleDraft.changeIn finds stored times it neither
  // opened nor sent, takes them over and throws ENTRY_GONE, so nothing is saved and the page shows
  // 09:00.
  schedule.weeks = [{ ...own!, hour: 9 }, weekend!];
  await tap('完成');
  expect(simulator.phone.toasts).toEqual(['该内容已被修改或删除']);
  expect(screen.getByText('09:00')).toBeOnTheScreen();
  expect(planned(simulator, 8104)!.weeks).toMatchObject([{ hour: 9 }, { hour: 18 }]);
  // The same days are taken out again, this time from the 9:00 that the page has taken over, and
  // the save goes through.
  for (const button of ['09:00', '周四', '周五', '确定', '完成']) await tap(button);
  expect(planned(simulator, 8104)!.weeks).toMatchObject([{ hour: 9, weekdays: [2, 3, 4] }, { hour: 18 }]);
});

test('who makes one of several times a single one is asked whether the others go', async () => {
  const simulator = await openScreen('SchedulePlanList', { weekday: 4 });
  for (const button of ['08:00 森林里的小故事', '08:00', '单次', '确定', '取消']) await tap(button);
  // Cancelling the question saves nothing and leaves the time page open with its choice, as the
  // next line checks.
  expect(planned(simulator, 8104)!.weeks).toHaveLength(2);
  expect(readScreen()).toContain('开始时间 08:00 周期设置 ✓ 单次');
  for (const button of ['确定', '确定', '完成']) await tap(button);
  // takeSlots keeps the single time alone and makes the draft flat, so 8:00 and [0] stand in the
  // schedule itself.
  expect(planned(simulator, 8104)).toMatchObject({ hour: 8, daysOfWeek: [0] });
});

test('what another parent has changed of an alarm stays when it gets a note', async () => {
  const { world, phone } = await openScreen('SchedulePlanList');
  const deviceId = String(world.currentDeviceId);
  const scheduleItem = scheduleOfDay(world, deviceId, 4).find(({ remindType }) => remindType === '')!;
  await settle(() => phone.openEntry('schedule', 'ScheduleDetails', { isEdit: true, scheduleItem, index: 4 }));
  // The hour changes after the page has taken in its copy of the alarm. Saving the note must keep
  // the 6 and not send the old hour.
  changeAlarm(world, deviceId, scheduleItem.uid, { hour: 6 });
  await tap('备注');
  await settle(() => fireEvent.changeText(screen.getByPlaceholderText('设置备注'), '早点起'));
  for (const button of ['确定', '完成']) await tap(button);
  expect(scheduleOfDay(world, deviceId, 4)[0]).toMatchObject({ uid: scheduleItem.uid, hour: 6, label: '早点起' });
});

test.each([
  ['no albums is told so', 'empty', 1],
  ['some sees them', 'normal', 0],
] as const)('a family that has collected %s', async (_what, scenario, notices) => {
  const { server } = await openScreen('ScheduleMyCollectionAlbum', {}, { scenario });
  // The second number makes sure that an empty answer is taken as an answer and doesn't lead to
  // another request.
  expect([screen.queryAllByText('呀，木有找到内容～').length, server.requests.length]).toEqual([notices, 1]);
});

test.each([
  ['ScheduleDetails', 'mirelo'],
  ['ScheduleDetails', '闹钟'],
  ['ScheduleAlarmDetail', ''],
])('%s %s: what is new comes once, also when no answer has', async (page, type) => {
  const simulator = await openScreen(page, { type });
  // Counts the schedules of Thursday, day 5, anew at each call, so before and after can be
  // compared.
  const count = () => scheduleOfDay(simulator.world, String(simulator.world.currentDeviceId), 5).length;
  const before = count();
  if (page === 'ScheduleDetails')
    for (const button of ['添加时间段', '开始时间', '确定', '周四', '确定']) await tap(button);
  else for (const button of ['周期', '周四', '确定']) await tap(button);
  // The first save is carried out but its answer is lost, so the page can't know about it. The
  // second press has to recognise what is already stored, or there would be two.
  loseAnswers(simulator, 1);
  const save = page === 'ScheduleDetails' ? '完成' : '确定';
  await tap(save);
  await tap(save);
  expect(count()).toBe(before + 1);
});

test('an alarm that is added from the plan stands in it', async () => {
  await openScreen('SchedulePlanList', { weekday: 5 });
  const time = ['添加时间段', '开始时间', '确定', '周四', '确定'];
  for (const button of ['添加日程', '闹钟', ...time, '完成', '周四']) await tap(button);
  expect(screen.getByText('闹钟')).toBeOnTheScreen();
});

test('new times whose answer was lost are saved with the next press', async () => {
  const simulator = await openScreen('SchedulePlanList', { weekday: 4 });
  await tap('08:00 森林里的小故事');
  for (const button of ['添加时间段', '开始时间', '确定', '周六', '确定']) await tap(button);
  loseAnswers(simulator);
  for (const button of ['完成', '完成']) await tap(button);
  // One notice for two presses: the second save succeeds. The times it finds stored are the ones
  // it sent itself, which the draft remembers, so they don't count as another parent's change.
  expect(simulator.phone.toasts).toEqual(['网络超时，请检查网络环境']);
});

test('a schedule that is changed on after a lost answer is saved as it is by then', async () => {
  const simulator = await openScreen('SchedulePlanList', { weekday: 4 });
  await tap('08:00 森林里的小故事');
  const changeAndSave = async (day: string, note: string) => {
    for (const button of ['添加时间段', '开始时间', '确定', day, '确定', '备注']) await tap(button);
    await settle(() => fireEvent.changeText(screen.getByPlaceholderText('设置备注'), note));
    for (const button of ['确定', '完成']) await tap(button);
  };
  const { label } = planned(simulator, 8104)!;
  loseAnswers(simulator);
  await changeAndSave('周六', '早点起');
  // The note goes back to what it was on opening. Compared with that alone it would look
  // unchanged, and the “早点起” of the unanswered save would stay; so the draft also compares with
  // what it has sent.
  await changeAndSave('周日', label!);
  // The two old times, then Saturday and Sunday, each once, although the time for Saturday was
  // part of both saves.
  const weeks = [{ hour: 8 }, { hour: 18 }, { weekdays: [7] }, { weekdays: [1] }];
  expect(planned(simulator, 8104)).toMatchObject({ label, weeks });
});

test.each<[string, string, string, number[]]>([
  ['AccountDeviceHome', '学习日程表', '月亮去哪儿了', []],
  // Without its alarm nothing is left of the day.
  ['AccountDeviceHome', '学习日程表', '月亮去哪儿了', [601]],
  ['EdifyHome', '全部日程', '自然拼读启蒙课', []],
])('what is cleared is no longer shown by %s', async (home, link, name, removedAlarms) => {
  const prepare = ({ world }: Simulator) =>
    removedAlarms.forEach((uid) => removeAlarm(world, String(world.currentDeviceId), uid));
  const { backButton } = await openScreen(home, {}, { prepare });
  const isShown = () => screen.queryAllByText(name).length > 0;
  // Makes sure that the name was there to begin with; otherwise its absence at the end would prove
  // nothing.
  expect(isShown()).toBe(true);
  for (const button of [link, '设置', '日程清空', '确定']) await tap(button);
  // One press leaves the settings, the next the plan, so the page from which it all began is on
  // top again.
  for (const _page of ['settings', 'plan']) await settle(() => backButton.press());
  expect(isShown()).toBe(false);
});

test('a book that is picked for a schedule over this one stays there', async () => {
  const { phone, backButton } = await openScreen('SchedulePlanList');
  for (const button of ['20:00 绘本：月亮去哪儿了', '绘本']) await tap(button);
  // The first page has asked for a book and got none, so it may still be waiting when the second
  // one asks.
  await settle(() => backButton.press());
  await settle(() => phone.openEntry('schedule', 'ScheduleDetails', { type: 'book' }));
  // Both pages have this button; the last one belongs to the page on top.
  await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '绘本' }).at(-1)!));
  await tap('小熊的一天');
  await settle(() => phone.close());
  expect(screen.getByText('月亮去哪儿了')).toBeOnTheScreen();
});

test('over midnight the plan goes on with the new day, and so does what is deleted from it', async () => {
  // 4 January 2027 is a Monday, one minute before midnight.
  jest.setSystemTime(new Date(2027, 0, 4, 23, 59));
  const simulator = await openScreen('SchedulePlanList');
  // Two minutes carry the clock into Tuesday, so the second tab, the day after today, has to be
  // 周三.
  await wait(120_000);
  expect(screen.getAllByRole('tab')[1]).toHaveTextContent('周三');
  for (const button of ['08:00 森林里的小故事', '删除', '确定']) await tap(button);
  // Tuesday, 3, is taken out. A page that still held on to the old day would have removed Monday,
  // 2.
  expect(planned(simulator, 8104)?.weeks?.[0]?.weekdays).toEqual([2, 4, 5, 6]);
});
