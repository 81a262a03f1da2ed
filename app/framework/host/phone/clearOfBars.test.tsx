/*
 * Checks which size a page is told when the phone's measurements, the host's word and the keyboard
 * disagree. `open` draws a page in clearOfBars, and `measure` plays the phone reporting a new
 * frame and insets. The page prints its size, which `read` takes from the screen. What clearOfBars
 * remembers of the last container outlives each page, so the order of the steps counts.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Text } from 'react-native';
import type { EntryProps } from '../Host';
import { clearOfBars } from './clearOfBars';

const Root = ({ routeParams }: EntryProps) => <Text>{JSON.stringify(routeParams?.size)}</Text>;

async function open(size?: unknown) {
  const Container = clearOfBars(Root);
  const { unmount } = await render(<Container routeParams={{ size }} />);
  /** What the phone finds out as soon as the container is drawn, and when something changes. */
  const measure = async (height: number, { width = 360, top = 24, bottom = 48 } = {}) => {
    const insets = { top, bottom, left: 0, right: 0 };
    const nativeEvent = { insets, frame: { x: 0, y: 0, width, height } };
    const provider = screen.container.queryAll(({ type }) => type === 'RNCSafeAreaProvider')[0]!;
    await fireEvent(provider, 'insetsChange', { nativeEvent });
    return read();
  };
  const read = () => {
    const { width, height } = JSON.parse(String(screen.getByText(/height/).children[0])) as Record<string, number>;
    return [width, height];
  };
  return { measure, read, unmount };
}

// The 780 of the second page is remembered, so the third begins with 780 - 24 - 48 = 708 before it
// is measured. Its own 700 then gives 700 - 24 = 676.
test('without a word of the host a container is as high as it turns out to be, whatever the last one was', async () => {
  const tab = await open();
  expect(await tab.measure(700, { bottom: 0 })).toEqual([360, 676]);
  await tab.unmount();
  const page = await open();
  expect(await page.measure(780)).toEqual([360, 708]);
  await page.unmount();
  const next = await open();
  expect([next.read(), await next.measure(700, { bottom: 0 })]).toEqual([
    [360, 708],
    [360, 676],
  ]);
});

test('a keyboard makes it lower only for a while', async () => {
  const { measure } = await open();
  await measure(780);
  // While the keyboard is visible, the lower frame of 480 is ignored and the size stays at 780.
  const isVisible = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  expect(await measure(480)).toEqual([360, 708]);
  isVisible.mockRestore();
  expect(await measure(780)).toEqual([360, 708]);
});

test.each([{ width: 360, height: 700 }, '{"width":360,"height":700}'])(
  "the host's size %j counts until the phone is unfolded",
  async (size) => {
    const { measure } = await open(size);
    // The host's 700 outweighs the measured 480, and only the top inset goes off. A new width of
    // 720 ends that: 800 - 24 - 48 = 728.
    expect(await measure(480, { bottom: 0 })).toEqual([360, 676]);
    expect(await measure(800, { width: 720 })).toEqual([720, 728]);
  },
);
