/*
 * Plays sounds on a simulated `expo-audio` with fake timers and checks when `PhoneSound` reports
 * an end, an interruption or nothing. `open` loads a sound and starts it; the tests then let time
 * pass, or disturb the player behind the sound's back.
 */
import { Platform } from 'react-native';
import { phoneAudio } from '~simulator/jest/PhoneAudio';
import { phoneSounds } from './phoneSounds';

jest.mock('expo-audio', () => jest.requireActual('~simulator/jest/PhoneAudio'));

const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
const { OS } = Platform;

beforeEach(() => {
  jest.useFakeTimers();
  phoneAudio.players.length = 0;
});
afterEach(() => {
  Platform.OS = OS;
  jest.useRealTimers();
});

async function open(system: typeof Platform.OS) {
  Platform.OS = system;
  const [onLoaded, onEnd, onInterrupted] = [jest.fn(), jest.fn(), jest.fn()];
  const sound = phoneSounds.createSound('file:///a.mp3', onLoaded);
  // Taken before `play`, which on an iPhone may create a further player to keep the session on.
  const player = phoneAudio.players.at(-1)!;
  await wait(0);
  expect(onLoaded).toHaveBeenCalledWith(undefined);
  sound.play(onEnd, onInterrupted);
  return { sound, player, onEnd, onInterrupted, play: () => sound.play(onEnd, onInterrupted) };
}

test("an iPhone's host can record after a sound, whatever became of its player or of the first sound", async () => {
  phoneAudio.isInCall = true;
  const { sound, play } = await open('ios');
  await wait(3500);
  phoneAudio.isInCall = false;
  // The call has made the session's player lose its wish, so `play` has to state it again and not
  // just when that player is created.
  play();
  await wait(3500);
  expect(phoneAudio.isSessionOn).toBe(true);
  sound.release();
  await wait(500);
  expect(phoneAudio.isSessionOn).toBe(true);
});

describe.each(['ios', 'android'] as const)('a sound on %s', (system) => {
  test('ends once, is silent wherever it is sent then, and can be heard again from its start', async () => {
    const { sound, player, onEnd, onInterrupted, play } = await open(system);
    await wait(3000);
    expect([onEnd.mock.calls, player.playing]).toEqual([[[true]], false]);
    // This also clears `hasEnded`, so the next `play` goes on from second 1 and reaches the second
    // end within 2000 ms.
    sound.setCurrentTime(1);
    await wait(1000);
    expect(player.playing).toBe(false);
    play();
    await wait(2000);
    // Now the sound has ended without being sent anywhere, so `play` first seeks back to 0.
    play();
    await wait(10);
    expect([onEnd.mock.calls.length, player.playing, player.currentTime]).toEqual([2, true, 0]);
    sound.release();
    await wait(5000);
    expect([player.playing, onEnd.mock.calls.length, onInterrupted]).toEqual([false, 2, expect.any(Function)]);
    expect(onInterrupted).not.toHaveBeenCalled();
  });

  test('tells that something else has silenced it, and goes on only when it is asked to', async () => {
    const { player, onEnd, onInterrupted, play } = await open(system);
    // A jump, or an empty buffer.
    player.interrupt();
    // Shorter than `LONGEST_HITCH_MS`: when the check comes after 500 ms, the player is playing
    // again and nothing is reported.
    await wait(100);
    player.resume();
    await wait(1000);
    expect(onInterrupted).not.toHaveBeenCalled();
    player.interrupt();
    await wait(1000);
    expect(onInterrupted).toHaveBeenCalledTimes(1);
    // After the report the sound is no longer wanted, so a player that starts by itself is paused
    // at once.
    player.resume();
    expect(player.playing).toBe(false);
    play();
    await wait(3000);
    expect(onEnd).toHaveBeenCalledWith(true);
  });
});
