import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { TestInstance } from 'test-renderer';
import { DatePicker } from './DatePicker';
import { MulPicker } from './MulPicker';
import { NumberPicker } from './NumberPicker';
import { TimeSpanPickerView } from './TimeSpanPickerView';

const wheel = (name: string) => screen.getByRole('slider', { name });
const turn = (name: string, actionName: 'increment' | 'decrement') =>
  fireEvent(wheel(name), 'accessibilityAction', { nativeEvent: { actionName } });

async function confirm(picker: ReactElement): Promise<void> {
  await render(picker);
  await userEvent.press(screen.getByRole('button', { name: '确定' }));
}

test('a picker that nobody turned answers the value it was given, also one that it cannot show', async () => {
  const answer = jest.fn();
  const birthday = new Date(2019, 4, 6, 7, 8, 9);
  await confirm(<DatePicker value={birthday} onConfirmPress={answer} />);
  expect(answer).toHaveBeenLastCalledWith(birthday);

  const counts = [[{ value: '10', label: '10个' }]];
  await confirm(<NumberPicker data={counts} initValue={['63']} onOk={answer} />);
  expect(answer).toHaveBeenLastCalledWith(['63']);

  const late = { hour: 23, minute: 15 };
  await confirm(<TimeSpanPickerView startTime={{ hour: 10 }} endTime={late} onEnterPress={answer} />);
  expect(answer).toHaveBeenLastCalledWith({ hour: 10, minute: 0 }, late);
});

test('confirming counts a wheel that still moves; the other columns follow when it rests', async () => {
  const answer = jest.fn();
  await render(<DatePicker minDate={null} value="2024-01-31" onConfirmPress={answer} />);
  await turn('月', 'increment');
  expect(wheel('日')).toHaveAccessibilityValue({ text: '31日' });
  await userEvent.press(screen.getByText('确定'));
  expect(answer).toHaveBeenLastCalledWith(new Date(2024, 1, 29));

  await waitFor(() => expect(wheel('日')).toHaveAccessibilityValue({ text: '29日' }));
  expect(screen.queryByText('31日')).toBeNull();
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
  await fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { x: 0, y: 33 } } });
  await screen.findByText('东城区');
  await userEvent.press(screen.getByText('确定'));
  expect(answer).toHaveBeenCalledWith([2, 21]);
});
