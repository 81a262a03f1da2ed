import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createVideoPlayer, type VideoPlayer as PhonePlayer } from 'expo-video';
import { BookVideoView } from '../books/BookVideoView';
import { VideoDialogPlayer } from '../dialogs/VideoDialogPlayer';
import { VideoPlayer } from './VideoPlayer';

const play = jest.spyOn(Object.getPrototypeOf(createVideoPlayer(null)) as PhonePlayer, 'play');

const phonePlayer = () => play.mock.contexts.at(-1) as PhonePlayer;

test('a video that fails to load says so, and can be tried again or left', async () => {
  const onBackPress = jest.fn();
  await render(<VideoPlayer url="https://m.velko.example/1.mp4" onBackPress={onBackPress} />);
  expect(screen.getByText('努力加载视频中...')).toBeTruthy();
  await fireEvent.press(screen.getAllByLabelText('返回').at(-1)!);
  const failed = phonePlayer();
  expect(onBackPress).toHaveBeenCalledTimes(1);
  await act(() => failed.emit('statusChange', { status: 'error' }));
  expect(screen.getAllByLabelText('返回')).toHaveLength(2);

  await fireEvent.press(screen.getByText('重新加载'));
  const next = phonePlayer();
  expect(next).not.toBe(failed);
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
  ['of a book', BookVideoView],
  ['in a dialog', VideoDialogPlayer],
])('a video %s that fails to load can be tried again', async (_where, Player) => {
  await render(<Player uri="https://m.velko.example/1.mp4" />);
  const failed = phonePlayer();
  await act(() => failed.emit('statusChange', { status: 'error' }));
  await fireEvent.press(screen.getByText('重新加载'));
  expect(screen.queryByText('视频加载失败')).toBeNull();
  expect(phonePlayer()).not.toBe(failed);
});
