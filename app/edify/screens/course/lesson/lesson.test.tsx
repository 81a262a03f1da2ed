import { fireEvent, screen } from '@testing-library/react-native';
import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { coursesOf, setTimes, timesOf } from '~simulator/areas/edify/courses';
import type { Simulator } from '~simulator/createSimulator';
import { openScreen, settle, tap } from '~simulator/testing/openScreen';

const PARAMS = { courseId: 61, alarmID: 8102, weekday: 2, time: '16:30', hour: 16, minutes: 30 };
const ALWAYS = [1, 2, 3, 4, 5, 6, 7];

/** Of the course that the lesson belongs to. */
const times = ({ world }: Simulator) => {
  const deviceId = String(world.currentDeviceId);
  const course = coursesOf(world, deviceId).list.find(({ uid }) => uid === PARAMS.courseId)!;
  return {
    read: () => timesOf(world, deviceId, course).map(({ startTime, weekdays }) => [startTime, weekdays]),
    write: (slots: CourseSlot[]) => setTimes(world, deviceId, course, slots),
  };
};

const slot = (startTime: string, duration = 1800, weekdays = ALWAYS): CourseSlot => ({ startTime, duration, weekdays });

const open = (slots: CourseSlot[]) =>
  openScreen('EdifyLessonNew', PARAMS, { prepare: (simulator) => times(simulator).write(slots) });

/** Turns the wheels of the hours by so many steps. */
const pickHours = async (steps: number): Promise<void> => {
  await tap('本节时间 16:30');
  const nativeEvent = { actionName: steps < 0 ? 'decrement' : 'increment' };
  for (let step = 0; step < Math.abs(steps); step++) {
    for (const wheel of ['结束时', '开始时']) {
      await settle(() => fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent }));
    }
  }
  await tap('确定');
};

test('a lesson whose move was refused can be moved again', async () => {
  const simulator = await open([slot('16:30')]);
  for (const isServerDown of [true, false]) {
    simulator.world.isServerDown = isServerDown;
    await pickHours(1);
    await tap('调整这一天');
  }
  expect(screen.getByText('17:30')).toBeOnTheScreen();
  expect(times(simulator).read()).toEqual([
    ['16:30', [1, 3, 4, 5, 6, 7]],
    ['17:30', [2]],
  ]);
});

test('a short lesson that stays as it was is not refused', async () => {
  const { phone } = await open([slot('16:30', 600)]);
  await pickHours(0);
  expect([phone.toasts, screen.queryAllByLabelText('开始时').length]).toEqual([[], 0]);
});

test('a lesson can’t be moved onto another one of its course', async () => {
  const simulator = await open([slot('16:30'), slot('18:30', 1800, [2])]);
  await pickHours(2);
  await tap('调整这一天');
  expect(simulator.phone.toasts).toEqual(['当前选择时间段与熏陶课表有冲突，请修改']);
  expect(times(simulator).read()).toEqual([
    ['16:30', ALWAYS],
    ['18:30', [2]],
  ]);
});
