import { screen, userEvent } from '@testing-library/react-native';
import { OptionID } from '@/domain/deviceSettings/OptionID';
import { AlarmItem } from '@/domain/weekPlan/AlarmItem';
import { schedulePaths } from '@/domain/weekPlan/schedulePaths';
import { tellPages } from '@/framework/loading/pageNews';
import { listAlarms, removeAlarm } from '~simulator/areas/settings/alarms/alarms';
import { holdAnswers } from '~simulator/testing/holdAnswers';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { describePause } from './schedule/SettingScheduleController';

type Simulator = Awaited<ReturnType<typeof openScreen>>;

const sentTo = ({ server }: Simulator, path: string) => {
  const [before = '', after = ''] = path.split('{uid}');
  return server.requests
    .filter((request) => request.path.includes(before) && request.path.endsWith(after))
    .map(({ body }) => body);
};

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
  const getSwitch = () => screen.getByRole('switch', { name: '7:05' });
  simulator.world.areWritesRefused = true;
  await userEvent.press(getSwitch());
  await settle();
  expect(simulator.phone.toasts).toHaveLength(1);
  expect(getSwitch()).toBeChecked();

  simulator.world.areWritesRefused = false;
  await wait(410);
  await userEvent.press(getSwitch());
  await settle();
  expect(getSwitch()).not.toBeChecked();
  expect(sentTo(simulator, schedulePaths.POST_SCHEDULE_ALARM_EDIT).at(-1)).toEqual(
    expect.objectContaining({ uid: 601, hour: 7, daysOfWeek: [2, 3, 4, 5, 6], enabled: false }),
  );
});

test('alarms that the other parent has deleted are not shown any longer', async () => {
  const { world } = await openScreen('SettingAlarm');
  const deviceId = String(world.currentDeviceId);
  for (const { uid } of listAlarms(world, deviceId)) removeAlarm(world, deviceId, uid);
  await settle(() => tellPages('doubt'));
  expect(screen.getByText('还没有设置闹钟哦！')).toBeTruthy();
});

test('the switch of an alarm keeps what was saved a moment ago', async () => {
  const simulator = await openScreen('SettingAlarm');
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
  const hours = (count: number) => Math.floor(Date.now() / 1000) + count * 3600;
  expect([undefined, 0, -1, hours(36), hours(-36)].map(describePause)).toEqual(['', '', '无限期', '2天', '']);
});
