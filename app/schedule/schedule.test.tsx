import { screen } from '@testing-library/react-native';
import { ScheduleItem } from '@/domain/weekPlan/ScheduleItem';
import { schedulePaths } from '@/domain/weekPlan/schedulePaths';
import { familySettingsOf } from '~simulator/areas/account/familySettings';
import { coursesOf } from '~simulator/areas/edify/courses';
import { planOf } from '~simulator/areas/schedule/schedules';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import { currentDevice } from '~simulator/world/World';
import { ScheduleDraft } from './rules/ScheduleDraft';
import { findSlotRefusal } from './screens/plan/timeEdit/findSlotRefusal';

test('a favourite album is planned for two days, and one of them is taken out again', async () => {
  const { world, phone } = await openScreen('ScheduleDetails', { type: '我收藏的' });
  await tap('完成');
  expect(phone.getScreen().toast?.text).toBe('您还没有设置开始时间哦！');
  await tap('添加时间段');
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
  const saved = planOf(world, world.currentDeviceId).list.at(-1)!;
  expect(saved).toMatchObject({ remindType: 'my_collect_album', content: { albumName: '森林里的小故事' } });
  expect(saved.weeks?.[0]?.weekdays).toEqual([2, 4]);
});

test('deleting one day of a schedule leaves the others', async () => {
  const { world } = await openScreen('SchedulePlanList', { weekday: 4 });
  const { uid } = planOf(world, world.currentDeviceId).list.find(
    ({ remindType }) => remindType === 'my_collect_album',
  )!;
  await tap('08:00 森林里的小故事');
  await tap('删除');
  await tap('确定');
  const left = planOf(world, world.currentDeviceId).list.find((schedule) => schedule.uid === uid);
  expect(left?.weeks?.[0]?.weekdays).toEqual([2, 3, 5, 6]);
});

test('a paused plan says so until it is resumed', async () => {
  await openScreen('SchedulePlanList', {}, { scenario: 'schedules-paused' });
  expect(screen.getByText('日程已暂停')).toBeTruthy();
  await tap('立即恢复');
  await tap('确定');
  expect(screen.queryByText('日程已暂停')).toBeNull();
});

test('the plan below its settings is empty after all schedules were cleared there', async () => {
  const { backButton } = await openScreen('SchedulePlanList');
  const book = /月亮去哪儿了/;
  expect(screen.getByText(book)).toBeTruthy();
  for (const button of ['设置', '日程清空', '确定']) await tap(button);
  await settle(() => backButton.press());
  expect(screen.queryByText(book)).toBeNull();
});

test('a device without a parents’ password can go on with its plan', async () => {
  await openScreen(
    'SchedulePlanList',
    {},
    {
      scenario: 'schedules-paused',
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
  await settle(() => backButton.press());
  for (const button of ['替换内容', '推荐课程', '音乐启蒙', '免费加入', '确定']) await tap(button);
  const courses = coursesOf(world, world.currentDeviceId).list;
  expect(courses.map(({ uid, sourceId }) => [uid, sourceId])).toEqual([
    [61, 4511],
    [63, 4508],
    [64, 4206],
  ]);
});

test('a course that begins again plays today on the page below, too', async () => {
  jest.setSystemTime(new Date(2027, 0, 5, 10));
  const { backButton } = await openScreen('EdifyHome');
  for (const button of ['全部日程', '17:30 古诗三十首', '重新熏陶']) await tap(button);
  await settle(() => backButton.press());
  expect(screen.getByText('古诗三十首')).toBeOnTheScreen();
});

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
  expect(phone.getScreen().toast?.text).toBe('您已设置了单次日程，无法添加新时间段了哦！');
  server.on('POST', schedulePaths.POST_SCHEDULEALARM_EDIT, () => ({ code: 500, message: '服务器繁忙' }));
  await tap('完成');
  expect(phone.getScreen().toast?.text).toBe('服务器繁忙');
  expect(screen.getByText('00:05')).toBeTruthy();
});

test('of two times at the same hour each day tells its own', () => {
  const weeks = [
    { hour: 8, minutes: 0, weekdays: [2, 3] },
    { hour: 8, minutes: 0, weekdays: [7, 1] },
  ];
  const item = ScheduleItem.entityWithObject({ hour: 8, minutes: 0, weeks });
  expect([item.daysOf(3), item.daysOf(7)]).toEqual([weeks[0]!.weekdays, weeks[1]!.weekdays]);
});

test('a book of a series stays one when only its time is changed', () => {
  const content = { uid: '5', name: '小熊一家', bookListType: 'BOOK_LIST', bookSeriesId: 9 };
  const named = { ...content, name: '小熊一家(小熊上学)' };
  const stored = ScheduleItem.entityWithObject({
    remindType: 'book',
    hour: 8,
    minutes: 0,
    daysOfWeek: [2, 3],
    content: named,
  });
  const draft = new ScheduleDraft(stored, {}, true);
  expect(draft.toBody()).toMatchObject({ hour: 8, daysOfWeek: [2, 3], content });
  draft.takeSlots([{ hour: 9, minutes: 0, weekdays: [2] }]);
  expect(draft.toBody()).toMatchObject({ weeks: [{ hour: 9 }], content });
});

test('a book picked from a series is shown by its name, and planned as the series', () => {
  const list = { bookListType: 'BOOK_LIST', bookSeriesId: 9, bookParentName: '小熊一家' };
  const draft = new ScheduleDraft(undefined, { type: 'book', uid: 5, name: '小熊上学', ...list }, false);
  expect(draft.contentName).toBe('小熊上学');
  expect(draft.toBody()).toMatchObject({ content: { uid: '5', name: '小熊一家', bookSeriesId: 9 } });
});

const MONDAY_AT_EIGHT = { hour: 8, minutes: 0, weekdays: [2] };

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
