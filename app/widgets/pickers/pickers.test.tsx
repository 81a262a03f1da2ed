/*
 * Renders the pickers and checks what their confirm button hands over: untouched, while a wheel
 * still moves, after it rests, and after a scroll. Wheels are found by their accessible names and
 * mostly turned by accessibility actions, which move one row without any gesture.
 */
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { TestInstance } from 'test-renderer';
import { wait } from '~simulator/testing/openScreen';
import { DatePicker } from './DatePicker';
import { MulPicker } from './MulPicker';
import { NumberPicker } from './NumberPicker';
import { TimeSpanPickerView } from './TimeSpanPickerView';

const wheel = (name: string) => screen.getByRole('adjustable', { name });
const turn = (name: string, actionName: 'increment' | 'decrement') =>
  fireEvent(wheel(name), 'accessibilityAction', { nativeEvent: { actionName } });
/**
 * Gives a turned wheel time to come to rest, so that the turn becomes part of the choice before
 * the test goes on.
 */
const rest = () => wait(150);

async function confirm(picker: ReactElement): Promise<void> {
  await render(picker);
  await userEvent.press(screen.getByRole('button', { name: '确定' }));
}

test('a picker that nobody turned answers the value it was given, also one that it cannot show', async () => {
  const answer = jest.fn();
  // The time 07:08:09 matters: a date put together from year, month and day alone would not equal
  // this one.
  const birthday = new Date(2019, 4, 6, 7, 8, 9);
  await confirm(<DatePicker value={birthday} onConfirmPress={answer} />);
  expect(answer).toHaveBeenLastCalledWith(birthday);

  // The column has just '10', yet the answer must be the given '63', still as a text.
  const counts = [[{ value: '10', label: '10个' }]];
  await confirm(<NumberPicker data={counts} initValue={['63']} onOk={answer} />);
  expect(answer).toHaveBeenLastCalledWith(['63']);

  // The start has no minute and is answered with minute 0; the end must come back as 23:15.
  const late = { hour: 23, minute: 15 };
  await confirm(<TimeSpanPickerView startTime={{ hour: 10 }} endTime={late} onEnterPress={answer} />);
  expect(answer).toHaveBeenLastCalledWith({ hour: 10, minute: 0 }, late);
});

test('confirming counts a wheel that still moves; the other columns follow when it rests', async () => {
  const answer = jest.fn();
  await render(<DatePicker minDate={null} value="2024-01-31" onConfirmPress={answer} />);
  // January 31 moves towards February. While the month wheel moves, the day column is not rebuilt
  // and still shows 31, but confirming already answers February 29, the last day of that month in
  // 2024.
  await turn('月', 'increment');
  expect(wheel('日')).toHaveAccessibilityValue({ text: '31日' });
  await userEvent.press(screen.getByText('确定'));
  expect(answer).toHaveBeenLastCalledWith(new Date(2024, 1, 29));

  // Once the month rests, the day column is built for February and the 31st is gone from it.
  await waitFor(() => expect(wheel('日')).toHaveAccessibilityValue({ text: '29日' }));
  expect(screen.queryByText('31日')).toBeNull();
});

test('a turned picker answers what all of its wheels show, also where the old value is not on offer', async () => {
  const answer = jest.fn();
  // 18 is not among these hours, so the wheel shows 20. Turning the minutes makes the shown hour
  // count: the answer is 20 and 1, both numbers from the items, not the texts given.
  const hours = [20, 21].map((hour) => ({ value: hour, label: `${hour}时` }));
  const minutes = [0, 1].map((minute) => ({ value: minute, label: `${minute}分` }));
  const bedtime = (
    <NumberPicker title="睡觉时间" data={[hours, minutes]} initValue={['18', '0']} onOk={(values) => answer(values)} />
  );
  await render(bedtime);
  await turn('睡觉时间第2列', 'increment');
  await rest();
  await userEvent.press(screen.getByText('确定'));
  expect(answer).toHaveBeenLastCalledWith([20, 1]);

  const late = { hour: 23, minute: 15 };
  // The start wheels don't offer hour 23 here and show 22. After the minute turns to 20 the start
  // is answered as 22:20, while the untouched end keeps 23:15.
  await render(<TimeSpanPickerView startTime={late} endTime={late} onEnterPress={answer} />);
  await turn('开始分', 'increment');
  await rest();
  await userEvent.press(screen.getByText('确定'));
  expect(answer).toHaveBeenLastCalledWith({ hour: 22, minute: 20 }, late);
});

test('a dragged wheel chooses what it passes', async () => {
  const answer = jest.fn();
  const data = [
    [
      { value: 1, label: '安徽省' },
      { value: 2, label: '北京市' },
    ],
    [
      { value: 11, label: '合肥市', parsentValue: 1 },
      { value: 21, label: '东城区', parsentValue: 2 },
    ],
  ];
  await render(<MulPicker cascade data={data} title="选择地区" onOk={answer} />);
  const scroller = wheel('选择地区第1列').children[0] as TestInstance;
  // An offset of 33 is enough to bring the second province to the middle. Its district appears
  // once the second column is rebuilt, so waiting for that text comes before confirming.
  await fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { x: 0, y: 33 } } });
  await screen.findByText('东城区');
  await userEvent.press(screen.getByText('确定'));
  expect(answer).toHaveBeenCalledWith([2, 21]);
});
