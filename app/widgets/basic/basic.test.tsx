import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Button } from './Button';
import { NButton } from './NButton';

afterEach(() => jest.restoreAllMocks());

test('a second tap within 400 ms of the last accepted one does nothing', async () => {
  const clock = jest.spyOn(Date, 'now');
  const onPress = jest.fn(() => clock.getMockImplementation()?.());
  await render(<Button aria-label="播放" onPress={onPress} />);
  const touch = screen.getByRole('button');
  for (const time of [10_000, 10_300, 10_500]) {
    clock.mockImplementation(() => time);
    await fireEvent.press(touch);
  }
  expect(onPress.mock.results.map(({ value }) => value)).toEqual([10_000, 10_500]);
});

test.each([
  ['enabled', {}, 1],
  ['disabled', { disabled: true }, 0],
  ['disabled, but with something to say', { disabled: true, disabledCanClick: true }, 1],
])('the main button, %s', async (_title, state, taps) => {
  const onPress = jest.fn();
  await render(<NButton text="保存" onPress={onPress} style={[{ height: 48 }, { height: 30 }]} {...state} />);
  await userEvent.press(screen.getByText('保存'));
  expect(onPress).toHaveBeenCalledTimes(taps);
  expect(StyleSheet.flatten(screen.getByText('保存').parent?.props.style as object)).toMatchObject({
    borderRadius: 15,
  });
});
