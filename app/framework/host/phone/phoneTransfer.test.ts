/*
 * Checks what `phoneTransfer` hands to the upload and download tasks of expo-file-system and what
 * it makes of their answers. The methods that would use the network are replaced on the
 * prototypes, so the tasks themselves are real.
 */
import { DownloadTask, File, Paths, UploadTask } from 'expo-file-system';
import { phoneTransfer } from './phoneTransfer';

type Task = { _url: string; _options: object };

afterEach(() => void jest.restoreAllMocks());

test('a file goes up from the disk, with the texts of its form; an answer may be a refusal', async () => {
  // A 401 resolves like any other answer, with its status and text left to the caller.
  const send = jest
    .spyOn(UploadTask.prototype, 'uploadAsync')
    .mockResolvedValue({ status: 401, body: '{"error":"bad token"}', headers: {} });
  const file = { uri: 'file:///a.mp4', type: 'video/mp4' };
  const answer = await phoneTransfer.upload({ url: 'https://up.example', form: { token: 't', file, key: 'k' } });
  expect(answer).toEqual({ status: 401, text: '{"error":"bad token"}' });
  // `mock.contexts` holds the `this` of each call, here the task with the options it was made
  // with.
  expect((send.mock.contexts[0] as unknown as Task)._options).toMatchObject({
    fieldName: 'file',
    mimeType: 'video/mp4',
    parameters: { token: 't', key: 'k' },
    sessionType: 'foreground',
  });
});

test('a download tells how its file begins, whatever signs its address has', async () => {
  const stored = new File(Paths.cache, 'a.mp3');
  stored.writeSync('<html>'.padEnd(5000, ' '));
  const load = jest.spyOn(DownloadTask.prototype, 'downloadAsync').mockResolvedValue(stored);
  const url = 'https://a.example/儿 歌%20[1].mp3?sign=a%2Bb';
  const { text } = await phoneTransfer.download({ method: 'GET', url, path: stored.uri });
  expect([text?.trim(), text?.length]).toEqual(['<html>', 2000]);
  // What is already escaped stays as it is: `%20` does not become `%2520`, while the space and the
  // brackets are escaped.
  expect((load.mock.contexts[0] as unknown as Task)._url).toBe(
    'https://a.example/%E5%84%BF%20%E6%AD%8C%20%5B1%5D.mp3?sign=a%2Bb',
  );
});
