/*
 * Tests which numbers an album cell shows and that its two buttons stay apart. Each test starts
 * the simulator before it renders a cell.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { startSimulator } from '~simulator/testing/openScreen';
import { AlbumItem } from './AlbumItem';

const isShown = (text: string) => screen.queryAllByText(text).length > 0;

// 10000 is still written out, and 10001 is the first to be shortened, to 1.0万. The track has no
// likes and must show 0 for them.
test.each([
  ['an album that was heard', { trackCnt: 12, playCnt: 10_001, likeCnt: 10_000 }, false, ['12首', '1.0万', '10000']],
  ['a track', { duration: 65, playCnt: 3 }, true, ['3', '0', '01:05']],
  ['an album that nobody has heard', { trackCnt: 12 }, false, []],
])('%s tells its numbers', async (_name, album, isOneTrack, numbers) => {
  startSimulator();
  await render(<AlbumItem album={{ name: '唐诗', ...album }} isOneTrack={isOneTrack} />);
  // The second value also fails when 12首 shows though it isn't expected, as in the last row, where
  // every is true for an empty list.
  expect([isShown('唐诗'), isShown('12首'), numbers.every(isShown)]).toEqual([
    true,
    (numbers as string[]).includes('12首'),
    true,
  ]);
});

test('the button for more is not a press on the album', async () => {
  startSimulator();
  const [onPress, onPressMore] = [jest.fn(), jest.fn()];
  const album = { uid: 5, name: '唐诗' };
  await render(<AlbumItem album={album} onPress={onPress} onPressMore={onPressMore} />);
  await fireEvent.press(screen.getByRole('button', { name: '更多' }));
  // Checked before the album is pressed, so an empty list proves that the first press didn't reach
  // it.
  expect([onPress.mock.calls, onPressMore.mock.calls.length]).toEqual([[], 1]);
  await fireEvent.press(screen.getByRole('button', { name: '唐诗' }));
  expect(onPress.mock.calls).toEqual([[album]]);
});
