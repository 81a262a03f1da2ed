/*
 * Checks the pages around a child's progress in the simulator: the punch record, the share card
 * and the change to another month. The clock is set before each test, because the dates in the
 * expected texts count from it. Short visits stand in the errand table. The other tests hold back
 * answers, replace them on the server, or change the child's groups before the page opens.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { groupPaths } from '@/groups/api/paths';
import { PunchType } from '@/groups/GroupConsts';
import { courseOfAge, dailyCourses, POEMS, READING_WEEKS } from '~simulator/areas/groups/catalogue';
import { bookOf } from '~simulator/areas/groups/GroupBook';
import type { Simulator } from '~simulator/createSimulator';
import { move, readScreen, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';
import type { World } from '~simulator/world/World';

// Months count from 0 in Date, so this is 6 January 2027.
beforeEach(() => jest.setSystemTime(new Date(2027, 0, 6, 10, 30)));

const POEMS_GROUP = { groupType: PunchType.course, mUid: POEMS, scheduleId: POEMS + 3000 };

/** The child has punched more often than for the awards. */
const countMore = ({ server }: Simulator) =>
  server.on('GET', groupPaths.GET_GROUP_COURSE_CALENDAR, () => ({ code: 200, data: { days: 9, totalDays: 12 } }));

// In the first row the picker moves from the 6th back to the 4th and then to the 3rd. The child
// joined on 23 December, which counts as day 1: nine days up to the 31st and three in January make
// 3 January the 12th day.
testErrands([
  [
    'GroupRecord',
    ['选择日期，2027年01月06日', move('日', -2), '确定', '选择日期，2027年01月04日', move('日', -1), '确定'],
    { shows: '2027年01月03日 01月03日 已打卡 第12天' },
  ],
  ['GroupRecord', [], { shows: '每天一首古诗 打卡内容 2027年01月06日 呀，木有找到内容～ 加入时间 2026年12月23日' }],
  ['GroupRecord', [], { shows: '9天 加入后累计打卡天数 12天' }, { prepare: countMore }],
  ['GroupRecord', ['收起日历'], { shows: '查看日历' }],
  ['GroupCommonShare', ['朋友圈'], { opens: ['WeChatShare', { scene: 1 }] }],
]);

test('the record shows the tasks of the chosen day, whichever answer comes last', async () => {
  // This replaces the clock of beforeEach with 20 May 2027. The 7th and the 19th then lie in the
  // month shown and in the past, and the 7th is the child's second day.
  const simulator = await openScreen('GroupRecord', POEMS_GROUP, {
    prepare: () => jest.setSystemTime(new Date(2027, 4, 20, 9)),
  });
  // From here on the answers for a day's tasks wait until `end`, so the requests for the 7th and
  // the 19th are both open at once.
  const days = holdAnswers(simulator, groupPaths.GET_TASK_ONEDAY);
  // The child has begun on the 6th.
  expect(screen.getByText('7').parent).toHaveStyle({ backgroundColor: '#FFF1CD' });
  await tap('7日');
  await tap('19日');
  expect(screen.queryByText(/^第2天/)).toBeNull();
  await days.end();
  // The chosen day stands twice on the page: in the title and in the row of its tasks.
  expect(screen.getAllByText('2027年05月19日')).toHaveLength(2);
  // The answer for the 7th has arrived by now too, but it must not appear under the 19th.
  expect(screen.queryByText(/^第2天/)).toBeNull();
  // Shows that the 7th does have tasks to display, without which the two checks for null would
  // prove nothing.
  await tap('7日');
  expect(screen.getByText(/^第2天/)).toBeOnTheScreen();
  simulator.server.on('GET', groupPaths.GET_TASK_ONEDAY, () => ({ code: 500, message: '' }));
  await tap('8日');
  // A failed load must not leave the tasks of the 7th standing under the 8th.
  expect(screen.queryByText(/^第2天/)).toBeNull();
  expect(screen.getByText('当天的打卡内容加载失败')).toBeOnTheScreen();
});

// An activity names its count with 参与 instead of 打卡 and has no row for the tasks of a day.
test('an activity has no days to look at', async () => {
  await openScreen('GroupRecord', { groupType: PunchType.activity, mUid: READING_WEEKS });
  expect(screen.getByText('奖励期内完成的参与天数')).toBeOnTheScreen();
  expect(screen.queryByText('打卡内容')).toBeNull();
});

/** Leaves the family without open awards, or with some. */
const openMonths = (uid: (world: World) => number, change: (world: World) => void = () => {}) =>
  openScreen(
    'GroupAdjustSchedule',
    {},
    {
      prepare: ({ world, phone }) => {
        change(world);
        // The id of the course depends on the world, which isn't there yet when the parameters are
        // written. openEntry is therefore wrapped to add mUid as the page opens, after `change`
        // has run. `bind` keeps the phone as `this` of the wrapped method.
        const open = phone.openEntry.bind(phone);
        phone.openEntry = (entry, route, params) => open(entry, route, { ...params, mUid: uid(world) });
      },
    },
  );

/**
 * The child follows the course for one month below its age. At an age of 15 months, `joined` is
 * the course for 14 and `fitting` the one for 15, so the two differ and the button has a title for
 * each.
 */
const followedAge = (world: World) => bookOf(world).ageMonth - 1;
const joined = (world: World) => courseOfAge(followedAge(world)).uid;
const fitting = (world: World) => courseOfAge(bookOf(world).ageMonth).uid;

test('the child’s own month can’t be chosen again', async () => {
  const { world } = await openMonths(joined);
  expect(screen.getByRole('button', { name: '当前是您为宝宝选的课程' })).toBeDisabled();
  await tap(`${followedAge(world) + 1}月`);
  expect(screen.getByRole('button', { name: '加入宝宝的适龄课程' })).toBeEnabled();
});

test('each year has its months', async () => {
  await openScreen('GroupAdjustSchedule', { mUid: 5560 });
  await tap('72到83月');
  // The carousel is found by its snapToOffsets, as it has no text or role of its own to search for
  // here.
  const [years] = screen.container.queryAll(({ props }) => props.snapToOffsets !== undefined);
  // Four item widths put the carousel on index 4, the fifth year. The scroll event is fired by
  // hand to report that position, and the first month of 72 to 83 must then be selected.
  const contentOffset = { x: 4 * G_PD_WIDTH(155), y: 0 };
  await settle(() => fireEvent.scroll(years!, { nativeEvent: { contentOffset } }), 500);
  expect(screen.getByRole('tab', { name: '72月', selected: true })).toBeOnTheScreen();
});

// In both cases no course counts as joined, and the list of years still loads, so the button stays
// enabled.
test.each([
  ['fails', { code: 500 }],
  ['has none', { code: 200 }],
])('each month can be chosen where the server’s word on the child’s own %s', async (_what, answer) => {
  const prepare = ({ server }: Simulator) => void server.on('GET', groupPaths.GET_CHANGE_MONTH_STATUS, () => answer);
  await openScreen('GroupAdjustSchedule', { mUid: 5560 }, { prepare });
  expect(screen.getByRole('button', { name: '切换至该月份课程' })).toBeEnabled();
});

// The number is how many punches the child keeps: splice(8) cuts off all from index 8 on. With 8
// left and the claims cleared, awards wait, and the page of awards shows 8/30. With 2 left the
// claims stay as they are, and the parent is asked about the unfinished course.
test.each([
  ['awards wait', 8, '当前课程有未领取奖励，请领取完毕再切换进度', '取消', '领取奖励', '奖励期打卡天数 8/30天'],
  ['days are missing', 2, '课程未完全学习完', '继续学习', '确认放弃', '免费加入'],
])('while %s the parent is asked before the child changes to another month', async (_what, punches, ...texts) => {
  const [question, decline, agree, result] = texts;
  await openMonths(fitting, (world) => {
    bookOf(world).find(PunchType.daily, joined(world))!.punches.splice(punches);
    if (punches > 2) bookOf(world).find(PunchType.daily, joined(world))!.claimed.clear();
  });
  await tap('加入宝宝的适龄课程');
  expect(screen.getByText(question)).toBeOnTheScreen();
  // Declining must leave the page as it was, so the same button can be pressed again.
  await tap(decline);
  await tap('加入宝宝的适龄课程');
  await tap(agree);
  expect(readScreen()).toContain(result);
});

test('a child without a course changes at once, and the page of that month opens', async () => {
  // The child leaves all groups, yet `joined` still gives an id, as it is worked out from the age
  // and not from the groups. The second tap must lead to the page directly, with no question
  // between.
  const { world } = await openMonths(joined, (changed) => bookOf(changed).leave(() => true));
  await tap(`${bookOf(world).ageMonth}月`);
  await tap('加入宝宝的适龄课程');
  const name = dailyCourses.find(({ uid }) => uid === fitting(world))!.name;
  // The name may stand on the page more than once, so one match or more will do.
  expect(screen.getAllByText(name).length).toBeGreaterThan(0);
  expect(screen.getByText('免费加入')).toBeOnTheScreen();
});

test('share data without a code makes a card without one', async () => {
  const prepare = ({ server }: Simulator) =>
    void server.on('GET', groupPaths.GET_GROUP_SHARE_COURSE, () => ({ code: 200, data: { name: '糖糖' } }));
  await openScreen('GroupCommonShare', POEMS_GROUP, { prepare });
  expect(screen.getByText('糖糖')).toBeOnTheScreen();
});

test('a share card is saved and sent as a picture', async () => {
  const { phone } = await openScreen('GroupCommonShare', POEMS_GROUP);
  expect(screen.getByText('#每天一首古诗#')).toBeOnTheScreen();
  await settle(() => fireEvent.press(screen.getByRole('button', { name: '保存到相册' })));
  // The whole list of toasts is compared, so saving must give exactly one.
  expect(phone.toasts).toEqual([expect.stringContaining('成功')]);
});
