/*
 * Drives the pickers as a user would, on a simulated phone: a test opens a page, starts a picker,
 * taps its buttons by their text and checks the answer, the toasts or the requests. Each test must
 * call openPage first, because the helpers act on the page opened last.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type BaseController, DApplication } from '@/framework';
import { post } from '@/framework/http/requests';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { UIKit } from '../UIKit';
import { pickChoice } from './pickChoice';
import { pickDuration } from './pickDuration';
import { pickNumber } from './pickNumber';
import { pickPeriod } from './pickPeriod';
import { pickTimeOfDay } from './pickTimeOfDay';
import { formatTimeOfDay } from './timeOfDay';

const HOUR = 3600;
/**
 * The route map keeps the order of insertion, so its last value is the newest page.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;
/**
 * Goes through the wheel's accessibility action, which moves it down by one row without any
 * scrolling gesture.
 */
const turn = (wheel: string) =>
  fireEvent(screen.getByRole('adjustable', { name: wheel }), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  });

async function openPage() {
  const simulator = await openScreen('Example');
  // Sheets come and go at once.
  simulator.host.phone.screen.prefersReducedMotion = () => true;
  return simulator;
}

/** Opens a picker, and answers what it answers once the user has tapped there. */
async function pick<Answer>(open: (on: BaseController) => Promise<Answer>, button = '确定'): Promise<Answer> {
  // The answer stays pending until a button is tapped, so awaiting it before the tap would hang.
  // The `void` below keeps settle from receiving the promise.
  let answer!: Promise<Answer>;
  await settle(() => void (answer = open(page())));
  await tap(button);
  return answer;
}

test('untouched pickers answer what they show', async () => {
  await openPage();
  const modes = [
    { value: false, label: '禁止开启' },
    { value: true, label: '允许开启' },
  ];
  expect(await pick((on) => pickChoice(on, { choices: modes, value: true }))).toBe(true);
  // 60 is beyond the last row, and 45 is the nearest number.
  expect(await pick((on) => pickNumber(on, { from: 15, to: 45, value: '60' }))).toBe(45);
  // The distances from 18 are 2, 3, 18 and 17, so the wheel stands on 20 although the hours are
  // not sorted.
  expect(await pick((on) => pickTimeOfDay(on, { value: 18 * HOUR, hours: [20, 21, 0, 1] }))).toBe(20 * HOUR);
  // With half hours 24:00 is not kept: the answer is the last row, 23:30. The last line of this
  // test has no step and keeps it.
  expect(await pick((on) => pickTimeOfDay(on, { value: 24 * HOUR, minuteStep: 30 }))).toBe(23.5 * HOUR);
  expect(await pick((on) => pickDuration(on, { value: 5400 }))).toBe(5400);
  // The wheels have no 24:00, but the end of the day stays while nobody turns them.
  expect(await pick((on) => pickPeriod(on, { value: [8 * HOUR, 24 * HOUR] }))).toEqual([8 * HOUR, 24 * HOUR]);
  expect(await pick((on) => pickTimeOfDay(on, { value: 24 * HOUR }))).toBe(24 * HOUR);
});

test('who leaves a picker answers nothing, and neither does one that could not open', async () => {
  await openPage();
  for (const button of ['取消', '关闭']) {
    expect(await pick((on) => pickNumber(on, { from: 1, to: 9 }), button)).toBeUndefined();
  }
  // The action sheet stays open, so the picker after it is ignored and must still resolve; no tap
  // is needed.
  await settle(() => UIKit.showActionSheet(page(), [{ title: '拍照' }]));
  expect(await pickNumber(page(), { from: 1, to: 9 })).toBeUndefined();
});

test('an answer that the screen refuses keeps the picker open; no time at all closes it', async () => {
  const { phone } = await openPage();
  const refuse = ([start, end]: readonly [number, number]) => start >= end && '开始时间不能大于结束时间';
  let period: unknown;
  // The promise outlives the first tap, so its result goes into a variable that can be checked
  // while it is still pending.
  await settle(
    () => void pickPeriod(page(), { value: [9 * HOUR, 9 * HOUR], refuse }).then((picked) => (period = picked)),
  );
  await tap('确定');
  expect([period, phone.toasts]).toEqual([undefined, ['开始时间不能大于结束时间']]);
  // One row further makes the end 09:01, which is 60 seconds after the start and passes `refuse`.
  await turn('结束分');
  // A tap so soon after the last one would count as a double tap.
  await wait(400);
  await tap('确定');
  expect(period).toEqual([9 * HOUR, 9 * HOUR + 60]);

  // Here the zero is turned down only after the sheet has closed, so the answer is undefined,
  // unlike a refusal that keeps the picker open.
  expect(await pick((on) => pickDuration(on, { refuseZero: '使用时长不能为0' }))).toBeUndefined();
  expect(phone.toasts.at(-1)).toBe('使用时长不能为0');
});

test('what a picker that stays open or is the phone’s own answers goes out in the name of its page', async () => {
  const { server } = await openPage();
  const save = () => void post('/bedtime');
  server.on('POST', '/bedtime', () => ({ code: 200 }));
  await settle(() => UIKit.showTimePicker(page(), {}, save));
  await tap('确定');
  // The picker is still up after its answer and has to be removed before the next one opens.
  await settle(() => page().removeBottomToggle());
  await settle(() => UIKit.showTimeSpanPicker(page(), {}, save));
  await tap('确定');
  await settle(() => page().removeBottomToggle());
  await settle(() => UIKit.showImageActionSheet(page(), save));
  await tap('拍照');
  // One request from each of the three callbacks.
  expect(server.writes).toBe(3);
});

test('times of day have two digits', () => {
  // 8 * 3600 + 300 seconds is 08:05, and a full day stays 24:00 instead of wrapping to 00:00.
  expect([0, 8 * HOUR + 300, 24 * HOUR].map(formatTimeOfDay)).toEqual(['00:00', '08:05', '24:00']);
});
