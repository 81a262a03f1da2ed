/*
 * Drives the video views through a simulated phone player: the tests emit its status events by
 * hand and look at the screen or at `playing`. They cover failure and retry, a pause from outside,
 * and silence while the page is hidden or the app is in the background. The same cases run for the
 * page, book and dialog players where they apply.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createVideoPlayer, type VideoPlayer as PhonePlayer } from 'expo-video';
import { PageShownContext } from '@/framework/screen/PageShown';
import { changeAppState, followAppState } from '~simulator/testing/appState';
import { BookVideoView } from '../books/BookVideoView';
import { VideoDialogPlayer } from '../dialogs/VideoDialogPlayer';
import { VideoPlayer } from './VideoPlayer';

/**
 * The spy sits on the prototype, so it sees `play` on players that the components create
 * themselves.
 */
const play = jest.spyOn(Object.getPrototypeOf(createVideoPlayer(null)) as PhonePlayer, 'play');

/**
 * The player that was started last, which after a retry is the new one.
 */
const phonePlayer = () => play.mock.contexts.at(-1) as PhonePlayer;

test('a video that fails to load says so, and can be tried again or left', async () => {
  const onBackPress = jest.fn();
  await render(<VideoPlayer url="https://m.velko.example/1.mp4" onBackPress={onBackPress} />);
  expect(screen.getByText('努力加载视频中...')).toBeTruthy();
  // Two back buttons exist while the video loads, one in the controls and one above the cover; the
  // last is the one on top.
  await fireEvent.press(screen.getAllByLabelText('返回').at(-1)!);
  const failed = phonePlayer();
  expect(onBackPress).toHaveBeenCalledTimes(1);
  await act(() => failed.emit('statusChange', { status: 'error' }));
  expect(screen.getAllByLabelText('返回')).toHaveLength(2);

  await fireEvent.press(screen.getByText('重新加载'));
  const next = phonePlayer();
  expect(next).not.toBe(failed);
  // The duration has to be there before the player reports that it is ready, since the view reads
  // it then: 65 seconds show as 01:05.
  Object.assign(next, { duration: 65 });
  await act(() => next.emit('statusChange', { status: 'readyToPlay' }));
  expect(screen.queryByText('努力加载视频中...')).toBeNull();
  expect(screen.getByText('01:05')).toBeTruthy();

  // Headphones were unplugged.
  await act(async () => {
    next.pause();
    await jest.advanceTimersByTimeAsync(500);
  });
  expect(screen.getByLabelText('播放')).toBeTruthy();
});

test.each([
  ['on a page', VideoPlayer],
  ['of a book', BookVideoView],
  ['in a dialog', VideoDialogPlayer],
])('a video %s is silent while nobody sees it, and goes on', async (_where, Player) => {
  followAppState();
  const draw = (isShown: boolean) => (
    <PageShownContext value={isShown}>
      <Player url="https://m.velko.example/1.mp4" uri="https://m.velko.example/1.mp4" />
    </PageShownContext>
  );
  // Both `url` and `uri` are passed because the players differ in the name of that prop.
  const { rerender } = await render(draw(true));
  const player = phonePlayer();
  const seen = [player.playing];
  for (const isShown of [false, true]) {
    await rerender(draw(isShown));
    seen.push(player.playing);
  }
  for (const state of ['background', 'active'] as const) {
    // A video that becomes ready in the background must not start to sound there.
    await act(() => changeAppState(state));
    // It has loaded only now.
    await act(() => player.emit('statusChange', { status: 'readyToPlay' }));
    seen.push(player.playing);
  }
  // In order: first drawn, page hidden, page shown, app in the background, app active again.
  expect(seen).toEqual([true, false, true, false, true]);
});

test.each([
  ['of a book', BookVideoView],
  ['in a dialog', VideoDialogPlayer],
])('a video %s that fails to load can be tried again', async (_where, Player) => {
  await render(<Player uri="https://m.velko.example/1.mp4" />);
  const failed = phonePlayer();
  await act(() => failed.emit('statusChange', { status: 'error' }));
  await fireEvent.press(screen.getByText('重新加载'));
  expect(screen.queryByText('视频加载失败')).toBeNull();
  // Trying again has to make a new player, not reuse the one that failed.
  expect(phonePlayer()).not.toBe(failed);
});
