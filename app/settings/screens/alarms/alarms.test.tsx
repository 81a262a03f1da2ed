/*
 * Opens the alarm and schedule pages in a simulator and checks both what they show and what they
 * send. The table of errands covers paths that are a row of taps with one outcome; the tests after
 * it change the simulated world or delay its answers in the middle of a visit. `sentTo` reads the
 * server's log of requests, which is how a test sees what was written. Two tests open no page and
 * check the texts of an alarm and of a pause directly.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { schedulePaths } from '@/domain/weekPlan/schedulePaths';
import { tellPages } from '@/framework/loading/pageNews';
import { listAlarms, removeAlarm } from '~simulator/areas/settings/alarms/alarms';
import { move, pick, sendsSetting, testErrands } from '~simulator/testing/errands';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { describePause } from './schedule/SettingScheduleController';

type Simulator = Awaited<ReturnType<typeof openScreen>>;

/**
 * The path is cut at `{uid}`, so a request matches whatever uid stands between the two parts. The
 * bodies keep the order of the log, and `at(-1)` is therefore the latest.
 */
const sentTo = ({ server }: Simulator, path: string) => {
  const [before = '', after = ''] = path.split('{uid}');
  return server.requests
    .filter((request) => request.path.includes(before) && request.path.endsWith(after))
    .map(({ body }) => body);
};

// An errand is a page, the taps on it and what must follow. Wheels move by steps from where they
// stand: 18:30 and two steps of minutes give 18:32, and a new alarm, which starts at 7:00, comes
// to 9:20 after two hours and twenty minutes. In that 18:32 errand the user also tries to leave,
// is asked about the change and goes on, so the draft has to outlive the question.
testErrands([
  [
    'SettingScheduleAlarm',
    ['日程', '日程结束后自动关机'],
    sendsSetting(OptionID.SysScheduleSettingEdifyShutdown, false),
  ],
  ['SettingScheduleAlarm', ['闹钟', '9:00'], { opens: ['SettingAlarmAdd', { item: { uid: 602 } }] }],
  ['SettingSchedule', ['日程提醒'], sendsSetting(OptionID.SysScheduleSettingRemindEnable, false)],
  [
    'SettingSchedule',
    [pick('暂停日程', 2, '暂停天数'), '恢复日程'],
    { ...sendsSetting(OptionID.SysScheduleSettingPauseDeadline, 0), hides: '恢复日程' },
  ],
  ['SettingScheduleFailList', [], { shows: '自然拼读启蒙课 昨天 19:30 第12课 失败原因： 设备当时处于关机状态' }],
  ['SettingAlarm', ['添加闹钟', move('时', 2), move('分', 20), '保存'], { shows: '9:20 单次' }],
  [
    'SettingAlarm',
    ['18:30', move('分', 2), '返回', '继续', '保存'],
    { to: '603', sends: { hour: 18, minutes: 32 }, shows: '18:32' },
  ],
  ['SettingAlarm', ['9:00', '删除', '删除'], { shows: '7:05', hides: '9:00' }],
]);

// Days are numbered from Sunday as 1, so 2 to 6 are Monday to Friday, and 7 with 1 is the weekend;
// a lone 0 means that the alarm rings once. Minutes are padded to two digits and hours are not, as
// in 7:05.
test.each([
  [7, 5, [2, 3, 4, 5, 6], '7:05 周一至周五'],
  [18, 30, [7, 1], '18:30 周末'],
  [0, 0, [0], '0:00 单次'],
  [9, 0, [2, 4], '9:00 周一 周三'],
  [9, 0, [2, 3, 4, 5, 6, 7, 1], '9:00 每天'],
])('an alarm at %i, %i on %j reads %s', (hour, minutes, daysOfWeek, text) => {
  const { time, repetition } = AlarmItem.entityWithObject({ hour, minutes, daysOfWeek });
  expect(`${time} ${repetition}`).toBe(text);
});

test('an alarm is switched off, and goes on as it was when the server refuses', async () => {
  const simulator = await openScreen('SettingAlarm');
  const getSwitch = () => screen.getByRole('switch', { name: '9:00' });
  simulator.world.areWritesRefused = true;
  await userEvent.press(getSwitch());
  await settle();
  expect(simulator.phone.toasts).toHaveLength(1);
  // The switch has to show what the server holds, so a refused write leaves it on.
  expect(getSwitch()).toBeChecked();

  simulator.world.areWritesRefused = false;
  await wait(410);
  await userEvent.press(getSwitch());
  await settle();
  expect(getSwitch()).not.toBeChecked();
  // The edit carries the hour and the days too, although the switch changed nothing but `enabled`.
  expect(sentTo(simulator, schedulePaths.POST_SCHEDULE_ALARM_EDIT).at(-1)).toEqual(
    expect.objectContaining({ uid: 602, hour: 9, daysOfWeek: [7, 1], enabled: false }),
  );
});

test('alarms that the other parent has deleted are not shown any longer', async () => {
  const { world } = await openScreen('SettingAlarm');
  const deviceId = String(world.currentDeviceId);
  // The alarms vanish from the simulated world without a tap in the app. The open page learns of
  // it when the news of doubt makes it read again.
  for (const { uid } of listAlarms(world, deviceId)) removeAlarm(world, deviceId, uid);
  await settle(() => tellPages('doubt'));
  expect(screen.getByText('还没有设置闹钟哦！')).toBeTruthy();
});

test('the switch of an alarm keeps what was saved a moment ago', async () => {
  const simulator = await openScreen('SettingAlarm');
  // From here on the answers with the list of alarms are held back, so the switch can be pressed
  // while the page still waits for a fresh list.
  const reads = holdAnswers(simulator, schedulePaths.GET_SCHEDULE_ALARM_LIST);
  await tap('7:05');
  await tap('重复');
  await tap('周日');
  await tap('确定');
  await tap('保存');
  // The editor's own reading; that of the page below is still under way.
  await reads.arrive();
  await userEvent.press(screen.getByRole('switch', { name: '7:05' }));
  await reads.end();
  // Sunday, which is 1, must be in both requests. Had the switch built its edit on the list from
  // before the save, the second request would have taken Sunday away again.
  expect(sentTo(simulator, schedulePaths.POST_SCHEDULE_ALARM_EDIT)).toMatchObject([
    { enabled: true, daysOfWeek: [2, 3, 4, 5, 6, 1] },
    { enabled: false, daysOfWeek: [2, 3, 4, 5, 6, 1] },
  ]);
});

test('the first alarm repeats on chosen days and rings with a sound of its own', async () => {
  const simulator = await openScreen('SettingAlarm', {}, { scenario: 'empty' });
  await tap('添加闹钟');
  await tap('重复');
  await tap('周三');
  await tap('周一');
  await tap('确定');
  expect(screen.getByText('周一 周三')).toBeOnTheScreen();

  await tap('铃声');
  await tap('官方铃声');
  await tap('森林木琴');
  expect(screen.getByText('森林木琴')).toBeOnTheScreen();
  await tap('保存');
  // Wednesday was tapped before Monday, yet the days go out as [2, 4], in the order of the week.
  // The time was never touched and is sent as the 7:00 that a new alarm starts with.
  expect(sentTo(simulator, schedulePaths.POST_SCHEDULE_ALARM_ADD)).toEqual([
    expect.objectContaining({
      hour: 7,
      minutes: 0,
      daysOfWeek: [2, 4],
      track: { uid: '森林木琴-2', name: '森林木琴' },
    }),
  ]);
  // The ring of calls is another one.
  expect(simulator.world.settingValues.get(simulator.world.currentDeviceId, OptionID.SysSettingSoundRingtoneCall)).toBe(
    undefined,
  );
  expect(screen.getByText('7:00')).toBeOnTheScreen();
});

test('a pause that is over is none', () => {
  // Deadlines are Unix times in seconds. A day and a half ahead reads as two days, while a
  // deadline that has passed reads like no pause at all; -1 stands for a pause without end.
  const hours = (count: number) => Math.floor(Date.now() / 1000) + count * 3600;
  expect([undefined, 0, -1, hours(36), hours(-36)].map(describePause)).toEqual(['', '', '无限期', '2天', '']);
});
