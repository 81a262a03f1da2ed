/*
 * Checks that facts put into the simulated world in one form reach pages that learn of them in
 * another, and that late or failing answers behave as their scenarios promise. The first tests
 * prepare the world, open a page and look for a text. The others ask through the app's own APIs or
 * press a switch, and compare what arrives before and after a wait.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { EdifyApi } from '@/edify/api/EdifyApi';
import { GuardApi } from '@/guard/api/GuardApi';
import { familySettingsOf } from '../areas/account/familySettings';
import { nameOf, timetableOf } from '../areas/edify/timetable';
import { rulesOf } from '../areas/guard/rules';
import { addAlarm } from '../areas/settings/alarms/alarms';
import type { Simulator } from '../createSimulator';
import { openScreen, settle, startSimulator, wait } from '../testing/openScreen';

const HOUR = 3600;
const DEVICE = 701;

describe('the pages of every age know the same rules of the device', () => {
  // Returns a function, as the world exists only when the page is being opened.
  const write = (id: string, value: unknown) => (simulator: Simulator) =>
    simulator.world.settingValues.write(DEVICE, id, value);

  // The stored values are seconds: 2700 must show as 45 minutes, 82800 as 23:00.
  test.each([
    ['AccountAntiFatigue', /每次使用时间：45分钟/, write(OptionID.SysCoreTimeEyeProtectionUseSec, 45 * 60)],
    ['ParentGuardSetting', '3小时0分钟', write(OptionID.SysCoreTimeGlobalWorkdaySec, 3 * HOUR)],
    ['AccountParentsSleepMode', '23:00', write(OptionID.SysCoreBatterySleepStart, 23 * HOUR)],
    [
      'SettingPeriodUseTime',
      '06:00-09:00',
      ({ world }: Simulator) => {
        rulesOf(world, DEVICE).workdayUseSetting.useSections = [[6 * HOUR, 9 * HOUR]];
      },
    ],
    [
      'SettingEyeProtection',
      '20分钟',
      ({ world }: Simulator) => {
        // Here the same kind of rule is kept in minutes, not seconds.
        familySettingsOf(world, DEVICE).useTime = { duration: 20, lockDuration: 15 };
      },
    ],
  ])('%s shows %s', async (page, text, prepare) => {
    // Months count from 0: this is Monday, 4 January 2027, a workday like the limits above.
    jest.setSystemTime(new Date(2027, 0, 4, 10));
    await openScreen(page, {}, { prepare });
    expect(screen.getByText(text)).toBeTruthy();
  });
});

test.each([
  ['SchedulePlanList', 'what joins the older timetable', nameOf(4520)],
  ['AccountDeviceHome', 'what rings in the morning', '06:40'],
])('%s shows %s', async (page, _what, text) => {
  const today = new Date().getDay();
  await openScreen(
    page,
    {},
    {
      prepare: ({ world }) => {
        const table = timetableOf(world, DEVICE);
        // The day is counted from 0 for Sunday here, while the alarm below counts from 1, hence
        // `today + 1`. The lessons already there are kept.
        table.cells = [...table.cells, { uid: 4520, day: today, start: '1970-01-01T09:30:00+08:00', duration: 900 }];
        addAlarm(world, String(DEVICE), { hour: 6, minutes: 40, daysOfWeek: [today + 1], enabled: true });
      },
    },
  );
  expect(screen.getByText(text)).toBeTruthy();
});

test('every second answer is overtaken by the next one, and tells what was true when it was asked for', async () => {
  startSimulator({ scenario: 'late-answers' });
  const answers: unknown[] = [];
  // Collects answers in the order in which they arrive, not in which they were asked for.
  const read = () => void GuardApi.getParentGuardConfig().then(({ data }) => answers.push(data?.lockTip));
  await settle(read);
  await settle(read);
  await settle(() => GuardApi.postParentGuardConfig({ lockTip: true }));
  await settle(read);
  // The second answer is still on its way; the third, asked for after the change, has overtaken
  // it.
  expect(answers).toEqual([false, true]);
  await wait(1500);
  // The late one still says false, since it was asked for before the change.
  expect(answers).toEqual([false, true, false]);
});

test('after a change each address fails once', async () => {
  startSimulator({ scenario: 'reads-fail-after-writes' });
  // Turns a failure into a value, so that both outcomes can be compared in one list.
  const read = () =>
    settle(() =>
      EdifyApi.getEdifyCourseSchedues().then(
        ({ data }) => data?.length,
        () => 'failed',
      ),
    );
  const known = await read();
  // Changes something other than what is read, as a change makes every address fail once.
  await settle(() => GuardApi.postParentGuardConfig({ lockTip: true }));
  // The reads run one after the other, so the first takes the failure and the second gets through.
  expect([await read(), await read()]).toEqual(['failed', known]);
});

test('a period that was switched off stays off when an older answer comes after it', async () => {
  const { events, world } = await openScreen('DisableTime', {}, { scenario: 'late-answers' });
  // Looked up anew each time, to see the switch as it is now.
  const getSwitch = () => screen.getByRole('switch', { name: /21:00/ });
  // Comes before the press, so that an answer from when the period was still on can arrive after
  // it.
  await settle(() => events.emit('NOTIFY_DEVICE_SETTING_WEEKS', {}));
  await settle(() => fireEvent.press(getSwitch()));
  expect([getSwitch().props.accessibilityState, familySettingsOf(world, DEVICE).weeks[0]?.enable]).toEqual([
    expect.objectContaining({ checked: false }),
    false,
  ]);
  // Long enough for the late answer to come in; checking only before it would prove nothing.
  await wait(1600);
  expect(getSwitch().props.accessibilityState).toMatchObject({ checked: false });
});
