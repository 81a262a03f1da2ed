/*
 * Fakes the measured frame and emits keyboard events by hand, then reads the margin and the
 * children of the view around the bar.
 */
import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, StyleSheet, Text, View } from 'react-native';
import { HomeLineRoom, KeyboardArea } from './KeyboardArea';

const keyboard = (event: string, screenY?: number) =>
  act(() => void DeviceEventEmitter.emit(event, { endCoordinates: { screenY } }));

test('a bar at the bottom lies on the keyboard while it is up, without the room for the home line', async () => {
  const { measure } = (View as unknown as { prototype: Record<string, jest.Mock> }).prototype;
  // The frame ends at 100 + 700 = 800 from the top, so a keyboard at 500 covers 300.
  measure?.mockImplementation((callback: (...frame: number[]) => void) => callback(0, 0, 375, 700, 0, 100));
  await render(
    <KeyboardArea>
      <Text>bar</Text>
      <HomeLineRoom />
    </KeyboardArea>,
  );
  const look = () => {
    const free = screen.getByText('bar').parent;
    // HomeLineRoom renders nothing above a keyboard, which leaves the text as the one child.
    return [StyleSheet.flatten(free?.props.style as object), free?.children.length];
  };
  await keyboard('keyboardWillShow', 500);
  expect(look()).toMatchObject([{ marginBottom: 300 }, 1]);
  await keyboard('keyboardWillHide');
  expect(look()).toMatchObject([{ marginBottom: 0 }, 2]);
});
