import { fireEvent, screen } from '@testing-library/react-native';
import { GroupListCellEnum, PunchType } from '@/groups/GroupConsts';
import { GroupListEntity } from '@/groups/records/GroupListEntity';
import { ENGLISH_CAMP, findGroup } from '~simulator/areas/groups/catalogue';
import { bookOf } from '~simulator/areas/groups/GroupBook';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const CAMP = '21天英语启蒙打卡营';
const joinCamp = ({ world }: Simulator) => bookOf(world).join(findGroup(PunchType.course, ENGLISH_CAMP)!, true);

test('each tab has its groups, and one whose awards were claimed on its own page leaves its tab', async () => {
  await openScreen('GroupList');
  expect(screen.getByRole('button', { name: '去打卡' })).toBeOnTheScreen();
  await tap('待领奖');
  await tap('去领奖');
  for (let award = 0; award < 2; award++) {
    await settle(() => fireEvent.press(screen.getAllByRole('button', { name: '领取' })[0]!), 500);
  }
  await tap('返回');
  expect(screen.queryByText('晚安故事接力')).toBeNull();
});

test('the page that makes a schedule gets the course that was picked', async () => {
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
  expect(phone.toasts).toEqual(['该课程已经添加到日程了哦~']);
  await tap(CAMP);
  expect(screen.getByText('添加日程')).toBeOnTheScreen();
});

test('the courses of a card load by pages and open', async () => {
  const { server } = await openScreen('GroupCardMore', { uid: 88, title: '打卡课程' });
  expect(server.requests.at(-1)?.query).toMatchObject({ offset: '0', limit: '30' });
  await tap(CAMP);
  expect(screen.getByText('付费加入')).toBeOnTheScreen();
});

const CARD = { nfcId: '0001', nfcIcon: 'card' };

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
  expect(GroupListCellEnum[group!.getRightViewInfo().type]).toBe(type);
});
