/*
 * Drives `VoiceRecorder` on a simulated phone whose native recorder is replaced by stubs.
 * `openPhone` collects the paths that recording is started with, counts the stops and gathers each
 * answer of `record`. The stubs send nothing by themselves, so a test plays the host by emitting
 * finished, progress, volume and error events, then checks answers, toasts and `isBusy`. The
 * permission test opens the screen directly, without the stubs.
 */
import { screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { DApplication } from '@/framework';
import { openScreen, settle, tap, wait } from '~simulator/testing/openScreen';
import { VoiceRecorder } from './VoiceRecorder';

/**
 * A map keeps the order of insertion, so this is the page added last. A screen must have been
 * opened before.
 */
const page = () => [...DApplication.getRouteMap().values()].at(-1)!;

/** A recorder that says only what the test lets it say. */
async function openPhone(options: Partial<ConstructorParameters<typeof VoiceRecorder>[1]> = {}) {
  const simulator = await openScreen('Example');
  const paths: string[] = [];
  const stop = jest.fn();
  // Only these two methods are replaced; the rest of the simulated plugin stays.
  Object.assign(simulator.native.AudioRecordSpeexPlugin!, {
    startRecordingWithPath: (path: string) => void paths.push(path),
    stopAllRecord: stop,
  });
  const recorder = new VoiceRecorder(page(), { microphone: 'message', ...options });
  const answers: unknown[] = [];
  // The answer isn't awaited here: it comes only when the recording ends, which the test itself
  // brings about later.
  const record = () => settle(() => void recorder.record().then((recording) => answers.push(recording)));
  // The default path is read at each call, so `finish` answers the latest recording. Another path
  // plays a late message of an earlier one.
  const finish = (length: number, path = paths.at(-1)!) =>
    settle(() => simulator.events.emit('speexRecordFinished', { path, length }));
  return { ...simulator, recorder, record, finish, paths, stop, answers };
}

test('what was said until the release is handed over, once, whatever earlier recordings still say', async () => {
  const { recorder, record, finish, paths, stop, answers } = await openPhone();
  await record();
  await record();
  // The second call found the recorder busy: it started nothing and was answered with undefined.
  expect(paths).toHaveLength(1);
  await finish(9, '/cache/music/earlier.spx');
  await settle(() => recorder.stop());
  // The foreign path ended nothing, so the only answer is that of the refused call. The recorder
  // stays busy after the stop until its file is reported.
  expect([stop.mock.calls.length, recorder.isBusy, answers]).toEqual([1, true, [undefined]]);
  await finish(3.2);
  expect([recorder.isBusy, answers.at(-1)]).toEqual([false, { path: paths[0], length: 3.2 }]);
  await record();
  // Each recording gets a path of its own, which is what lets late messages be told apart.
  expect(new Set(paths).size).toBe(2);
});

test('a release before the recorder runs ends it all the same', async () => {
  const { events, recorder, record, finish, paths, stop, answers } = await openPhone();
  // Both calls are made in one go, so the stop comes before the native recorder has been started:
  // no path is ever asked for.
  await settle(() => {
    void recorder.record().then((recording) => answers.push(recording));
    recorder.stop();
  });
  expect([paths, answers]).toEqual([[], [undefined]]);

  // The host has lost the stop and records on.
  await record();
  await settle(() => recorder.stop());
  await settle(() => events.emit('speexRecordVolume', { value: 5 }));
  // A volume message after the stop shows that the host still records, so the stop is sent a
  // second time.
  expect(stop).toHaveBeenCalledTimes(2);
  await finish(0.4);
  expect(answers.at(-1)).toMatchObject({ length: 0.4 });
});

test('it ends by itself at the longest time, also when the host has skipped that second', async () => {
  const onProgress = jest.fn();
  const { events, record, finish, stop } = await openPhone({ longest: 60, onProgress });
  await record();
  await settle(() => events.emit('speexRecordProgress', { time: 59.9 }));
  expect(stop).not.toHaveBeenCalled();
  // No message comes at exactly 60, so the limit must be compared as reached or passed, not as
  // equal.
  await settle(() => events.emit('speexRecordProgress', { time: 60.4 }));
  expect([stop.mock.calls.length, onProgress.mock.lastCall]).toEqual([1, [60.4]]);
  await finish(60.4);
});

test('a failed recorder is told and leaves nothing behind; the next recording counts', async () => {
  const { phone, events, record, recorder, finish, answers } = await openPhone();
  await record();
  await settle(() => events.emit('speexRecordError', { error: '麦克风被占用' }));
  // The error has already answered the call, so this late file must not add a second answer.
  await finish(4);
  expect([phone.toasts, answers]).toEqual([['麦克风被占用'], [undefined]]);
  await record();
  await settle(() => recorder.stop());
  await finish(2);
  expect(answers.at(-1)).toMatchObject({ length: 2 });

  // A full phone says so only when the file is to be written. Who has read that may try again at once.
  await record();
  await settle(() => recorder.stop());
  await settle(() => events.emit('speexRecordError', { error: '录音失败，请重试' }));
  // The error after the stop frees the recorder at once, without a finished message.
  expect([phone.toasts.length, recorder.isBusy]).toEqual([2, false]);
});

test('a microphone that cannot be opened is told, too', async () => {
  const { phone, native, record, recorder, answers } = await openPhone();
  native.AudioRecordSpeexPlugin!.startRecordingWithPath = () => {
    throw new Error('busy');
  };
  // Keeps one expected console error out of the test's output.
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  await record();
  expect([phone.toasts, answers, recorder.isBusy]).toEqual([['录音失败，请重试'], [undefined], false]);
});

// The file arrives in both cases; `keepsInterrupted` decides whether the caller gets it or
// undefined.
test.each([
  [false, undefined],
  [true, expect.objectContaining({ length: 7 })],
])('another app comes over the page; kept: %s', async (keepsInterrupted, expected) => {
  // Set before the recorder exists, so that its listener is caught. `lastCall[1]` below is that
  // listener, called by hand as the system would.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { events, record, finish, stop, answers } = await openPhone({ keepsInterrupted });
  await record();
  // An iPhone asks for the microphone when it is first opened.
  await settle(() => listen.mock.lastCall?.[1]('inactive'));
  expect(stop).not.toHaveBeenCalled();
  // The first progress message proves that recording runs. From then on `inactive` counts as an
  // interruption and stops it.
  await settle(() => events.emit('speexRecordProgress', { time: 1 }));
  await settle(() => listen.mock.lastCall?.[1]('inactive'));
  expect(stop).toHaveBeenCalledTimes(1);
  await finish(7);
  expect(answers).toEqual([expected]);
});

test('the page may close between the release and the file', async () => {
  const { recorder, record, finish, answers } = await openPhone();
  await record();
  await settle(() => recorder.stop());
  await settle(() => page().dissmissViewController());
  await finish(5);
  // The caller still gets its file although the page is gone.
  expect(answers).toEqual([expect.objectContaining({ length: 5 })]);
});

test.each(['refusedForGood', 'unasked'] as const)(
  'a microphone that is %s: the user learns why nothing is recorded',
  async (grant) => {
    const simulator = await openScreen('Example');
    simulator.world.phone.permissions.microphone = grant;
    const recorder = new VoiceRecorder(page(), { microphone: 'take' });
    // A value that no answer has, so that undefined at the end proves that the promise has
    // settled.
    let recording: unknown = 'none yet';
    await settle(() => void recorder.record().then((answer) => (recording = answer)));
    // An iPhone asks only as the microphone opens.
    if (grant === 'unasked') await tap('不允许');
    expect(screen.getByText('您未开通麦克风权限，前往设置开启权限，以便正常使用功能')).toBeOnTheScreen();
    await tap('去设置');
    expect(simulator.phone.getScreen().otherApp).toBe('手机设置');
    // Leaves time for a late error: the dialog has told the reason, so no toast may follow.
    await wait(5000);
    expect([recording, simulator.phone.toasts]).toEqual([undefined, []]);
  },
);
