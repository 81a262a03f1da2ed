/*
 * Plays through families whose phone, server and device are in different time zones, and checks
 * which day or hour the app takes for the child's. The clock is set to a moment at which the zones
 * disagree about the day; the zone is written into the simulated world or told to learnDeviceZone.
 * The result is read from what the app sends or stores, or from deviceTime.
 */
import { screen } from '@testing-library/react-native';
import { deviceSettingPaths } from '@/domain/deviceSettings/deviceSettingPaths';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { registerEntries } from '@/entries';
import { deviceTime } from '@/framework/utils/zones';
import { planOf } from '~simulator/areas/schedule/schedules';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, tap, wait } from '~simulator/testing/openScreen';
import { pickRow } from '~simulator/testing/pickRow';
import { travelTo } from '~simulator/testing/travelTo';
import type { World } from '~simulator/world/World';
import { learnDeviceZone } from './deviceZone';

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * Counted from Sunday as 1 to Saturday as 7.
 */
const EVERY_DAY = [1, 2, 3, 4, 5, 6, 7];

/**
 * Without a `uid` the value written is undefined: the device names no zone.
 */
const setZone = (world: World, uid: unknown) =>
  world.settingValues.write(world.currentDeviceId, OptionID.SysSettingGeneralTimeZone, uid && { uid, name: '' });

const daysOfBook = (world: World) =>
  planOf(world, String(world.currentDeviceId)).list.find(({ remindType }) => remindType === 'book')?.daysOfWeek;

/** Which weekday is gone after today's book was taken out of the plan for this day. */
async function removeToday(world: World): Promise<number[]> {
  await tap('月亮去哪儿了');
  await tap('删除');
  await tap('确定');
  // The day that was taken out is the one missing from the plan. If the book's whole entry were
  // gone, all seven would be returned and the test would fail.
  return EVERY_DAY.filter((day) => !daysOfBook(world)?.includes(day));
}

// Half past midnight on a Saturday in Shanghai is still Friday, 16:30, in London.
beforeEach(() => jest.setSystemTime(new Date('2027-01-09T00:30:00+08:00')));

// The first two rows follow the device and not the phone: Saturday is 7, Friday 6. A zone that is
// unknown or absent leads to the server's Saturday, although the phone in London has Friday.
test.each([
  ['Europe/London', 'Asia/Shanghai', 7],
  ['Asia/Shanghai', 'Europe/London', 6],
  // Then the list is the server's own today.
  ['Europe/London', 'Europe/Nowhere', 7],
  ['Europe/London', undefined, 7],
])('with the phone in %s and the device in %s, today is weekday %s', async (phone, device, weekday) => {
  travelTo(phone);
  const { world } = await openScreen('AccountDeviceHome');
  await screen.findByText('月亮去哪儿了');
  // Another parent has just chosen it.
  setZone(world, device);
  await expect(removeToday(world)).resolves.toEqual([weekday]);
});

// It is Sunday, 9:00, in Shanghai and Saturday, 20:00, in New York. A phone at home doesn't hold
// the page back, so the last request counts, not the first.
test('a phone at home learns that the device is abroad', async () => {
  jest.setSystemTime(new Date('2027-01-10T09:00:00+08:00'));
  const { server } = await openScreen(
    'SchedulePlanList',
    {},
    { prepare: ({ world }) => setZone(world, 'America/New_York') },
  );
  await wait(7000);
  expect(server.requests.findLast(({ query }) => query.weekday)?.query.weekday).toBe('7');
});

test('a phone at home learns from the device home that the device is abroad', async () => {
  jest.setSystemTime(new Date('2027-01-10T09:00:00+08:00'));
  await openScreen('AccountDeviceHome', {}, { prepare: ({ world }) => setZone(world, 'America/New_York') });
  expect(deviceTime().getDate()).toBe(9);
});

// Eleven minutes are just more than the ten for which a zone counts as known.
test.each([
  ['ten minutes later', () => jest.setSystemTime(Date.now() + 11 * 60_000)],
  ['when the app starts again', registerEntries],
])('a phone at home hears that the device is back from abroad %s', async (_when, goOn) => {
  await openScreen('ParentGuardHome');
  // Told to the app alone, not written into the world, so the next question to the server corrects
  // it. 00:30 in Shanghai is 11:30 of the day before in New York.
  learnDeviceZone('America/New_York');
  expect(deviceTime().getHours()).toBe(11);
  goOn();
  // Called for its effect: reading the time is what notices that the zone is out of date and
  // starts the question. The answer comes later, hence the wait.
  deviceTime();
  await wait(1000);
  expect(deviceTime().getHours()).toBe(0);
});

// The same moment is Saturday the 9th for a device in Shanghai and Friday the 8th for one in
// London. Just the limit for that kind of day is switched on.
test.each([
  ['Europe/London', 'Asia/Shanghai', OptionID.SysCoreTimeGlobalWeekend, '2027-01-09'],
  ['Asia/Shanghai', 'Europe/London', OptionID.SysCoreTimeGlobalWorkday, '2027-01-08'],
])('with the phone in %s and the device in %s, more time is given for its day', async (phone, device, limit, day) => {
  travelTo(phone);
  const prepare = ({ world }: Simulator) => {
    setZone(world, device);
    // Only on such days.
    for (const id of [OptionID.SysCoreTimeGlobalWorkday, OptionID.SysCoreTimeGlobalWeekend])
      world.settingValues.write(world.currentDeviceId, id, id === limit);
  };
  const { world } = await openScreen('SettingWholeUseTime', {}, { prepare });
  await screen.findByText('今日剩余时长');
  await pickRow('今日剩余时长', 1, '临时增加今日使用时长');
  const extra = world.settingValues.get(world.currentDeviceId, OptionID.SysCoreTimeTempAdd)?.value;
  expect(extra).toMatchObject({ day });
});

// Monday, 9:00, in Shanghai is Sunday, 20:00, in New York, so the workday limit isn't the one in
// force on the device.
test('a new time for workdays isn’t taken for today’s where the device still has Sunday', async () => {
  jest.setSystemTime(new Date('2027-01-11T09:00:00+08:00'));
  const prepare = ({ world }: Simulator) => setZone(world, 'America/New_York');
  const { server } = await openScreen('SettingAppTime', { entranceId: '201' }, { scenario: 'device-h1pro', prepare });
  await pickRow('周一至周五', 1, '每日使用时长');
  expect(server.written.at(-1)?.body).not.toHaveProperty('temporaryDuration');
});

test('a page abroad opens also when nobody tells which day the child has, and learns of it later', async () => {
  travelTo('Europe/London');
  let answers: ReturnType<typeof holdAnswers> | undefined;
  const hold = (simulator: Simulator) => {
    // This phone has never heard of it.
    simulator.world.currentDeviceId = 702;
    answers = holdAnswers(simulator, deviceSettingPaths.POST_SETTING_FETCH);
  };
  const { server } = await openScreen('SchedulePlanList', {}, { prepare: hold });
  const lastAsked = () => server.requests.findLast(({ query }) => query.weekday)?.query.weekday;
  // Longer than the 2000 ms for which askDeviceClock waits at most. With the answer still held
  // back, the phone's Friday is used.
  await wait(2500);
  expect(lastAsked()).toBe('6');
  // Once the zone is heard, the day changes to Saturday and the open page has to ask again.
  await answers?.end();
  await wait(500);
  expect(lastAsked()).toBe('7');
});
