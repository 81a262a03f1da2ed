/*
 * Runs uploads against a simulated phone and server, from the token request to what the caller
 * hears. The server set up before each test numbers the keys of pictures and videos and refuses a
 * token for sounds. Where a test needs a certain answer from the storage, or none, it replaces the
 * result of `transfer.upload`. Timeouts are reached by moving Jest's clock.
 */
import { createSimulator, type Simulator } from '~simulator/createSimulator';
import { testServices } from '~simulator/testing/testServices';
import { FileStatusType } from '../enums/FileStatusType';
import { FileType } from '../enums/FileType';
import type { TransferClient } from '../host';
import { connectHost } from '../host/Host';
import { HttpUpload } from './HttpUpload';
import { qiniuUpload } from './qiniuUpload';
import { uploadPaths } from './uploadPaths';

let simulator: Simulator;
let transfer: TransferClient;

beforeEach(() => {
  simulator = createSimulator({ services: testServices, platform: 'android' });
  simulator.world.latency = 0;
  connectHost(simulator.host);
  transfer = simulator.host.phone.transfer;
  // Pictures and videos share this count, which starts anew for each test, so a key tells how many
  // tokens had been given out by then.
  let count = 0;
  const nextToken = () => ({ key: `key-${++count}`, uptoken: 'token' });
  simulator.server
    .on('POST', uploadPaths.IMAGE_TOKEN, nextToken)
    .on('POST', uploadPaths.AUDIO_TOKEN, () => ({ err: 31 }))
    .on('POST', uploadPaths.VIDEO_TOKEN, () => ({ videoTokens: [nextToken()] }));
});

test('pictures go up one after the other, each under its own key', async () => {
  const each = jest.fn();
  const images = ['/a.jpg', '/b.jpg'].map((path) => ({ image: { path, size: 5 } }));
  const results = await new Promise((resolve) => {
    // Resolves with the error, too, so that a failure shows in the comparison below and doesn't
    // leave the test waiting.
    void qiniuUpload.uploadManyImageToQiniu(images, (error, done) => resolve(error ?? done), each);
  });
  expect(results).toEqual(['key-1', 'key-2'].map((key) => ({ qiniu: { key, uptoken: 'token' } })));
  expect(each).toHaveBeenCalledTimes(2);
  expect(simulator.server.requests[0]).toMatchObject({
    query: { userId: '1001', deviceId: '701' },
    body: { filed: 'image' },
  });

  // Now the first token request fails already: `done` is called once, with the bare number and no
  // results, and the second picture isn't tried.
  simulator.world.isServerDown = true;
  const done = jest.fn();
  await qiniuUpload.uploadManyImageToQiniu(images, done);
  expect(done.mock.calls).toEqual([[409]]);
});

test('a sound is named by its path; a refusal and a missing token reach the caller', async () => {
  const upload = jest.spyOn(transfer, 'upload');
  const send = () =>
    new Promise((resolve) => {
      const file = { path: '/voice/a.spx', length: 9 };
      qiniuUpload.uploadSoundToQiniu(null, 'token', file, (error, answer) => resolve([error, answer]));
    });
  // No key was given, so the name in this answer comes from the simulated storage.
  expect(await send()).toEqual([null, expect.objectContaining({ key: expect.any(String) })]);
  expect(upload.mock.calls[0]?.[0].form).toEqual({
    token: 'token',
    file: { uri: 'file:///voice/a.spx', name: 'a.spx', type: 'application/octet-stream' },
  });
  // Any status but 200 becomes the error itself, and the body isn't read.
  upload.mockResolvedValueOnce({ status: 401, text: '{}' });
  expect(await send()).toEqual([401, null]);
  await expect(qiniuUpload.getQiniuToken(qiniuUpload.AUDIO, {})).rejects.toEqual({ err: 31 });
});

test('an upload without an answer ends after a minute, once', async () => {
  let answer: (value: { status: number; text: string }) => void = () => {};
  // Both uploads below wait for this same promise, which stays open until `answer` is called.
  const upload = jest.spyOn(transfer, 'upload').mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const callback = jest.fn();
  qiniuUpload.uploadImageToQiniu('key', 'token', { path: '/a.jpg', size: 1 }, callback);
  // The expectation is attached before the clock moves; otherwise the promise would reject while
  // nobody handles it.
  const single = expect(HttpUpload.uploadSingleFile({ path: '/a.jpg' }, 'token')).rejects.toBe('error');
  await jest.advanceTimersByTimeAsync(60_000);
  await single;
  // The storage answers after both uploads have given up. The race is settled by then, so the
  // callback must not be called a second time.
  answer({ status: 200, text: '{}' });
  await jest.advanceTimersByTimeAsync(0);
  expect(callback.mock.calls).toEqual([[-10001, { err: -10001, msg: '上传超时' }]]);
  expect(upload.mock.calls[1]?.[0].signal?.aborted).toBe(true);
  // One message for two timeouts: `uploadSingleFile` shows it, while the callback way leaves that
  // to its caller.
  expect(simulator.phone.toasts).toEqual(['上传超时...']);
});

test('a long film may take its time while it goes on', async () => {
  const upload = jest.spyOn(transfer, 'upload').mockReturnValue(new Promise(() => {}));
  const ended = jest.fn();
  const onProgress = jest.fn();
  HttpUpload.uploadSingleFile({ path: '/a.mp4' }, 'token', onProgress).catch(ended);
  // Three waits of 50 seconds make 150, far more than the 60 allowed, but each report of progress
  // starts the wait anew.
  for (let sent = 1; sent <= 3; sent++) {
    await jest.advanceTimersByTimeAsync(50_000);
    upload.mock.lastCall?.[0].onProgress?.(sent, 10);
  }
  expect(onProgress).toHaveBeenLastCalledWith({ path: '/a.mp4' }, 0.3);
  // 59 seconds after the last report the upload still runs; the one second more below fills the
  // minute and ends it.
  await jest.advanceTimersByTimeAsync(59_000);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(ended).toHaveBeenCalledWith('error');
});

test('a file that fails is marked and the next one goes up', async () => {
  // The status is fine but the body is no JSON, so parsing throws and the first file fails. The
  // second upload gets the simulator's own answer.
  jest.spyOn(transfer, 'upload').mockResolvedValueOnce({ status: 200, text: 'no record' });
  const [onChange, onProgress] = [jest.fn(), jest.fn()];
  const files = [{ path: '/a.mp4' }, { sourceURL: '/b.mp4' }];
  const result = await HttpUpload.uploadFiles(files, FileType.video, onChange, onProgress);
  // The failed file has used up 'key-1', as a new token is fetched for each file.
  expect(result).toEqual([
    { path: '/a.mp4', status: FileStatusType.error, key: undefined },
    { sourceURL: '/b.mp4', status: FileStatusType.success, key: 'key-2' },
  ]);
  expect(onChange).toHaveBeenCalledTimes(2);
  expect(onProgress).toHaveBeenLastCalledWith(files[1], 1);
  expect(await HttpUpload.uploadFiles([], FileType.image)).toBeUndefined();
  await expect(HttpUpload.getQiniuKey(9 as FileType)).rejects.toThrow('getQiniuKey 未知媒体类型：9');
});
