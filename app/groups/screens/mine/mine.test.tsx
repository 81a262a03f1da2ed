/*
 * Checks the list of the child's courses and the courses of a card against a simulated server and
 * phone. The errand table covers single visits: a page, the steps on it and what must show or
 * open. The longer tests follow a course through several pages, and the last table skips the
 * screen and asks the records directly. Helpers given as `prepare` put the child into a group
 * before the page opens, so its first load already has the group.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { GroupListCellEnum, PunchType } from '@/groups/GroupConsts';
import { GroupListEntity } from '@/groups/records/GroupListEntity';
import { ENGLISH_CAMP, findGroup, POEMS, SCIENCE } from '~simulator/areas/groups/catalogue';
import { bookOf } from '~simulator/areas/groups/GroupBook';
import { punchIn } from '~simulator/areas/groups/punchIn';
import type { Simulator } from '~simulator/createSimulator';
import { press, readScreen, testErrands } from '~simulator/testing/errands';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const CAMP = '21天英语启蒙打卡营';
/**
 * The `!` relies on the catalogue having this course; a missing one would break the test inside
 * `join`.
 */
const joinCamp = ({ world }: Simulator) => bookOf(world).join(findGroup(PunchType.course, ENGLISH_CAMP)!, true);
const joinScience = ({ world }: Simulator) => bookOf(world).join(findGroup(PunchType.course, SCIENCE)!, false);

testErrands([
  ['GroupList', [], { shows: '第13天 小鹿姐姐 13/21 ID' }, { prepare: ({ world }) => void punchIn(world) }],
  ['GroupList', [press('去打卡')], { opens: ['GroupCourseDetail', { uid: POEMS }] }, { prepare: joinScience }],
  ['GroupList', ['去绑卡'], { opens: ['QrcodeScanHome', { uid: SCIENCE + 3000 }] }, { prepare: joinScience }],
  [
    'GroupList',
    ['更多打卡课程'],
    { opens: ['DynamicCardHome', { pageCode: 'coursePage' }] },
    { params: { isAddSchedule: true } },
  ],
  ['GroupCardMore', [], { shows: '2张券 21天英语启蒙打卡营 小鹿姐姐 英语 21天' }],
]);

test('each tab has its groups, and one whose awards were claimed on its own page leaves its tab', async () => {
  const { server } = await openScreen('GroupList');
  expect(screen.getByRole('button', { name: '去打卡' })).toBeOnTheScreen();
  await tap('待领奖');
  await tap('去领奖');
  // The buttons are looked up anew in each round, so the second press doesn't use an element from
  // before the first claim.
  for (let award = 0; award < 2; award++) {
    await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '领取' })[0]!), 500);
  }
  // Coming back must be enough to drop the group from its tab; nothing here pulls to refresh.
  await tap('返回');
  expect(screen.queryByText('晚安故事接力')).toBeNull();
  await tap('已结束');
  // With the log emptied, requests[0] is the request caused by reaching the end of the list. Its
  // offset of 20 follows from the list's limit: rows 0 to 19 are there already.
  server.requests.length = 0;
  await settle(() => fireEvent(screen.getByText('成语故事2期'), 'endReached'));
  expect(server.requests[0]?.query).toMatchObject({ status: 'end', offset: '20' });
});

test('the page that makes a schedule gets the course that was picked', async () => {
  // ScheduleDetails is the opener here, so the pick has to close the list and show the course's
  // name on that page.
  await openScreen('ScheduleDetails', { type: 'punch_course' }, { prepare: joinCamp });
  await tap('打卡课程');
  await tap(CAMP);
  expect(screen.getByText('添加日程')).toBeOnTheScreen();
  expect(screen.getByText(CAMP)).toBeOnTheScreen();
});

test('without such a page the schedule of a course is made from the list; others need none', async () => {
  const { phone } = await openScreen('GroupList', { isAddSchedule: true }, { prepare: joinCamp });
  expect(screen.queryByText('待领奖')).toBeNull();
  await tap('每天一首古诗');
  // The toast leaves the list open, which is why the next tap can still pick another course.
  expect(phone.toasts).toEqual(['该课程已经添加到日程了哦~']);
  await tap(CAMP);
  expect(screen.getByText('添加日程')).toBeOnTheScreen();
});

test('the courses of a card load by pages and open', async () => {
  const { server } = await openScreen('GroupCardMore', { uid: 88, title: '打卡课程' });
  await settle(() => fireEvent(screen.getByText(CAMP), 'endReached'));
  // The whole log is compared, so exactly two requests may be made: the first page, then the one
  // that starts after 30 rows.
  expect(server.requests.map(({ query }) => query.offset)).toEqual(['0', '30']);
  await tap(CAMP);
  expect(readScreen()).toMatch(/3594名宝宝已加入 .* 付费加入 \(2张打卡券\)/);
});

const CARD = { nfcId: '0001', nfcIcon: 'card' };

// The rows also fix which condition wins. A needed schedule beats the tab, as 'end' still gives
// ButtonBindSchedule, while a card in the same tab gives ButtonCheck. In 'underway' a card gives
// ButtonPunch until isPunch turns it into ShowNfc.
test.each([
  [{ needBindSchedule: true, scheduleInfo: { uid: 7 } }, 'underway', 'ShowScheduleInfo'],
  [{ needBindSchedule: true, scheduleInfo: {} }, 'end', 'ButtonBindSchedule'],
  [{ nfcInfo: CARD }, 'award', 'ButtonAward'],
  [{ nfcInfo: CARD }, 'end', 'ButtonCheck'],
  [{ nfcInfo: CARD, isPunch: true }, 'underway', 'ShowNfc'],
  [{ nfcInfo: CARD }, 'underway', 'ButtonPunch'],
  [{ needBindNfc: true, nfcInfo: { nfcId: '' } }, 'underway', 'ButtonBind'],
  [{}, 'underway', 'ButtonCheck'],
])('%j in the tab %s: %s', (fields, code, type) => {
  const [group] = GroupListEntity.entitysWithArray([fields], { code });
  // Looking the type up in the enum gives its member name, so the table and a failed test can be
  // read without knowing the numbers.
  expect(GroupListCellEnum[group!.getRightViewInfo().type]).toBe(type);
});
