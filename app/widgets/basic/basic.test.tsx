/*
 * Presses and reads the basic widgets as a user or a screen reader would, and checks which
 * callbacks run and what is announced. Buttons are tried for repeated taps, disabled states and
 * values set through a ref; rows for how they share presses with a switch or a button inside them;
 * the progress bar for odd fractions. Callbacks are mocks, and nothing feeds their answers back
 * into the props, so a row keeps showing the value it was given.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from './Button';
import { ImageView } from './ImageView';
import { NButton } from './NButton';
import { ProgressBar } from './ProgressBar';
import { Row } from './Row';

// Gives `Date.now` back, or later tests would live at the last faked time.
afterEach(() => jest.restoreAllMocks());

test('a second tap within 400 ms of the last accepted one does nothing', async () => {
  const clock = jest.spyOn(Date, 'now');
  // Returns the faked time of the tap, so the list of results shows which taps were accepted and
  // not just how many.
  const onPress = jest.fn(() => clock.getMockImplementation()?.());
  await render(<Button aria-label="播放" onPress={onPress} />);
  const touch = screen.getByRole('button');
  // The tap at 10,300 comes 300 ms after the accepted one and is dropped. The one at 10,500 comes
  // only 200 ms after the dropped tap but 500 ms after the accepted one, so it counts: dropped
  // taps don't prolong the wait.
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
  // Of the two heights the later one wins, and the corners are half of it: 30 / 2 = 15. Taking the
  // first would give 24.
  await render(<NButton text="保存" onPress={onPress} style={[{ height: 48 }, { height: 30 }]} {...state} />);
  await userEvent.press(screen.getByText('保存'));
  expect(onPress).toHaveBeenCalledTimes(taps);
  expect(StyleSheet.flatten(screen.getByText('保存').parent?.props.style as object)).toMatchObject({
    borderRadius: 15,
  });
});

test('what a screen sets on a button or picture itself lasts until the screen draws it anew', async () => {
  const button = createRef<Button>();
  const picture = createRef<ImageView>();
  // Builds new elements on each call; React may skip a redraw when it is handed the very same
  // element again.
  const draw = () => (
    <>
      <Button ref={button} disabled={false} aria-label="播放" />
      <ImageView ref={picture} source={{ uri: 'a.png' }} style={{ flex: 1 }} />
    </>
  );
  const { rerender } = await render(draw());
  // The setters are called from outside any event, so `act` is needed to have the redraw done
  // before the checks.
  await act(async () => {
    button.current?.setDisabled(true);
    picture.current?.setSource({ uri: 'b.png' });
  });
  expect(screen.getByRole('button')).toBeDisabled();
  expect(picture.current?.state.source).toEqual({ uri: 'b.png' });
  // The props are the same as at first, yet they win over what was set through the refs.
  await rerender(draw());
  expect(screen.getByRole('button')).toBeEnabled();
  expect(picture.current?.state.source).toEqual({ uri: 'a.png' });
});

test.each([
  ['off', { isOn: false }, [true]],
  ['not known', { isOn: undefined }, []],
  ['not to be changed', { isOn: true, disabled: true }, []],
])('a press on a row turns its switch: %s', async (_title, state, answers) => {
  const onSwitch = jest.fn();
  await render(<Row title="童锁功能" onSwitch={onSwitch} {...state} />);
  await userEvent.press(screen.getByText('童锁功能'));
  // Flattening leaves the arguments alone: `[true]` is one call that asked for on, `[]` no call at
  // all.
  expect(onSwitch.mock.calls.flat()).toEqual(answers);
  expect(screen.queryByText('未获取到') !== null).toBe(state.isOn === undefined);
});

test('a row that opens something leaves its switch to itself', async () => {
  const [onPress, onSwitch] = [jest.fn(), jest.fn()];
  await render(<Row title="08:00-11:30" isOn onSwitch={onSwitch} onPress={onPress} />);
  await userEvent.press(screen.getByRole('switch', { name: '08:00-11:30' }));
  await userEvent.press(screen.getByText('08:00-11:30'));
  // One call with the single argument `false`, and one press: neither touch may reach both
  // handlers.
  expect([onSwitch.mock.calls, onPress.mock.calls.length]).toEqual([[[false]], 1]);
});

test('a row has room for a button beside its switch', async () => {
  const [onPress, onSwitch] = [jest.fn(), jest.fn()];
  await render(<Row title="早读" isOn onSwitch={onSwitch} right={<NButton isSmall text="试听" onPress={onPress} />} />);
  await userEvent.press(screen.getByRole('button', { name: '试听' }));
  expect([onPress.mock.calls.length, onSwitch.mock.calls]).toEqual([1, []]);
  await userEvent.press(screen.getByText('早读'));
  await userEvent.press(screen.getByRole('switch', { name: '早读' }));
  // Both presses ask for `false`, because `isOn` stays true throughout. The button's count is
  // still one, so neither of them reached it.
  expect([onPress.mock.calls.length, onSwitch.mock.calls]).toEqual([1, [[false], [false]]]);
});

test('a row tells a screen reader what is set', async () => {
  await render(<Row title="亮度" lines="晚上自动变暗" value="80%" isWaiting onPress={() => {}} />);
  // The parts are joined in a fixed order: the lines, the value, then the waiting.
  expect(screen.getByRole('button', { name: '亮度' })).toHaveAccessibilityValue({
    text: '晚上自动变暗，80%，等待设备响应',
  });
});

// Values outside 0 to 1 are held at the ends, so 7 / 5 gives 100 and not 140. Division by zero is
// a case of its own: 0 / 0 is NaN and 3 / 0 is Infinity, and both have to read as 0, though
// Infinity held at the upper end would give 100.
test.each([
  ['a third', 1 / 3, 33],
  ['more than all', 7 / 5, 100],
  ['less than nothing', -1, 0],
  ['of none in all', 0 / 0, 0],
  ['some of none in all', 3 / 0, 0],
])('the progress bar, %s', async (_title, progress, now) => {
  await render(<ProgressBar progress={progress} label="打卡进度" />);
  expect(screen.getByRole('progressbar', { name: '打卡进度', value: { now } })).toBeOnTheScreen();
});
