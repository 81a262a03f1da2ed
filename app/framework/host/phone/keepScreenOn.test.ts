/*
 * Plays a phone with two windows and checks that the screen stays on for whichever is in front.
 * The mocked calls switch the front window's flag in `mockPhone`, and the spied `AppState`
 * listener is called by hand to bring a window forward.
 */
import { AppState } from 'react-native';
import { keepScreenOn } from './keepScreenOn';

const WINDOWS = { home: false, story: false };
const mockPhone = { front: 'home' as keyof typeof WINDOWS, windows: { ...WINDOWS }, wishes: new Set<string>() };

// As an Android does it.
jest.mock('expo-keep-awake', () => ({
  async activateKeepAwakeAsync(wish: string) {
    // A wish already held switches nothing on, so a window that has come forward needs it taken
    // back and made anew.
    if (mockPhone.wishes.size === 0) mockPhone.windows[mockPhone.front] = true;
    mockPhone.wishes.add(wish);
  },
  async deactivateKeepAwake(wish: string) {
    if (mockPhone.wishes.delete(wish) && mockPhone.wishes.size === 0) mockPhone.windows[mockPhone.front] = false;
  },
}));

test('only the window in front stays on, and none once everything has ended', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const look = async () => {
    await jest.advanceTimersByTimeAsync(0);
    return mockPhone.windows;
  };
  const bringToFront = (name: keyof typeof WINDOWS) => {
    mockPhone.front = name;
    listen.mock.calls[0]?.[1]('active');
  };
  const [endSound, endUpload] = [keepScreenOn(), keepScreenOn()];
  expect(await look()).toMatchObject({ home: true });
  endSound();
  // The second call finds its wish gone, so the upload's still counts.
  endSound();
  bringToFront('story');
  expect(await look()).toMatchObject({ story: true });
  endUpload();
  expect(await look()).toMatchObject({ story: false });
  // Home is still marked as on from before: the story's end could not reach a window behind it.
  bringToFront('home');
  expect(await look()).toEqual(WINDOWS);
});
