/*
 * Tests the path of a sound from its address to the player, on a simulated phone with real storage
 * classes. The first group covers the download queue: sharing, reuse, failures and removed
 * listeners. The second plays sounds and records the events, often acting between `play` and
 * `settle`, since a sound is opened and started only after `play` has returned. Which of the two
 * steps a call falls between is what many of these tests are about.
 */
import { createSimulator } from '~simulator/createSimulator';
import { eraseDatabases } from '~simulator/jest/sqlite/ExpoSQLite';
import { settle } from '~simulator/testing/openScreen';
import { testServices } from '~simulator/testing/testServices';
import type { DownloadRequest, SoundPlayer, TransferClient } from '../host';
import { connectHost } from '../host/Host';
import { CommonModel } from '../storage/CommonModel';
import { DownloadStorage } from '../storage/DownloadStorage';
import { LocalCache } from '../storage/LocalCache';
import { DownloadQueue } from '../transfer/DownloadQueue';
import { MediaPlayer } from './MediaPlayer';
import { MediaPlayerEvent } from './MediaPlayerEvent';

const SONG = 'https://media.example.com/song.mp3';
let transfer: TransferClient;
let sounds: SoundPlayer;
let downloads: jest.SpyInstance<ReturnType<TransferClient['download']>, [DownloadRequest]>;

/**
 * Resolves with all arguments of the callback and never rejects: success gives `[null, path]`,
 * failure a single-element array with the error.
 */
const download = (url: string, progress?: () => void) =>
  new Promise<unknown[]>((resolve) => {
    const done = (...answer: unknown[]) => resolve(answer);
    void DownloadQueue.downloadTaskWithType(LocalCache.MUSIC, url, '.mp3', done, progress);
  });

beforeEach(async () => {
  const simulator = createSimulator({ services: testServices });
  simulator.world.latency = 0;
  // The host has to be connected before the storage classes are set up, and `transfer` and
  // `sounds` must come from this same simulator for the spies to take effect.
  connectHost(simulator.host);
  ({ transfer, sounds } = simulator.host.phone);
  for (const name of ['a', 'b']) simulator.files.write(`/music/${name}.mp3`, new Blob());
  // Without a mocked result the spy passes calls on to the simulated download, so it merely counts
  // them.
  downloads = jest.spyOn(transfer, 'download');
  // Emptied before the tables are set up, so that no test finds a download that an earlier one has
  // stored.
  eraseDatabases();
  await LocalCache.initSqlite('vlk');
  await CommonModel.initCommonDataBaseTable();
  await DownloadStorage.init();
});

afterEach(() => jest.restoreAllMocks());

describe('downloads', () => {
  test('those who ask together share one download, later ones the file, until it is gone', async () => {
    const progress = [jest.fn(), jest.fn()];
    // Both requests start before either is finished. They get the same path and both hear of
    // progress, but only one download is made.
    const [first, second] = await Promise.all(progress.map((report) => download(SONG, report)));
    expect(first).toEqual([null, expect.stringMatching(/^\/cache\/music\/[0-9a-f-]{36}\.mp3$/)]);
    expect(second).toEqual(first);
    for (const report of progress) expect(report).toHaveBeenCalled();
    expect(await download(SONG)).toEqual(first);
    expect(downloads).toHaveBeenCalledTimes(1);

    // The address is still known, but its file is gone. The stored path must not be handed out
    // then, so a second download follows with a new name.
    await LocalCache.deleteFile(String(first?.[1]));
    expect(await download(SONG)).not.toEqual(first);
    expect(downloads).toHaveBeenCalledTimes(2);
  });

  test('what failed is not kept', async () => {
    expect(await download('https://media.example.com/')).toEqual(['下载地址错误']);
    downloads.mockRejectedValueOnce('cut off');
    expect(await download(SONG)).toEqual(['cut off']);
    downloads.mockResolvedValueOnce({ status: 404 });
    expect(await download(SONG)).toEqual([404]);
    // A status of 200 isn't enough: when text comes back in place of a sound, it counts as a
    // failure and is passed on as the error.
    downloads.mockResolvedValueOnce({ status: 200, text: '{"error":"expired"}' });
    expect(await download(SONG)).toEqual([{ error: 'expired' }]);
    // The sign-in page of a hotel's Wi-Fi.
    downloads.mockResolvedValueOnce({ status: 200, text: '\uFEFF\n<!DOCTYPE html><html><title>Wi-Fi' });
    expect(await download(SONG)).toEqual([expect.stringContaining('<!DOCTYPE html>')]);
    // After four failures for this address nothing may be stored, or later calls would get a path
    // without a sound.
    expect(DownloadStorage.getValue(SONG)).toBeUndefined();
  });

  test('a removed listener hears nothing', async () => {
    const done = jest.fn();
    // This promise resolves before the download is done, which leaves time to remove the listener.
    // Its result is the key for the removal; a second removal finds nothing and gives false.
    const url = await DownloadQueue.downloadTaskWithType(LocalCache.MUSIC, SONG, '.mp3', done);
    expect(DownloadQueue.removeDownlaodListener(url ?? '', done)).toBe(true);
    expect(DownloadQueue.removeDownlaodListener(url ?? '', done)).toBe(false);
    await settle();
    expect(done).not.toHaveBeenCalled();
  });
});

describe('player', () => {
  function createPlayer() {
    const events: unknown[][] = [];
    const player = MediaPlayer.createSound();
    player.setEventListener({
      // Records the name of the event, looked up in the enum, and adds the data only where there
      // is some, so plain events are one-element arrays.
      onEvent: (event, data) =>
        events.push(data === undefined ? [MediaPlayerEvent[event]] : [MediaPlayerEvent[event], data]),
    });
    return { player, events };
  }

  test('tells how a sound goes, and does nothing without one', async () => {
    const { player, events } = createPlayer();
    player.start();
    player.pause();
    player.stop();
    player.seekTo(3);
    await player.play('');
    expect([player.getDuration(), player.isPlaying(), events]).toEqual([0, false, []]);

    // Set before the first `play`, so `results[0]` is the sound for a and `results[1]` the one for
    // b.
    const created = jest.spyOn(sounds, 'createSound');
    await player.play('/music/a.mp3');
    await settle();
    expect(events).toEqual([['Prepared'], ['Playing']]);
    await player.play('/music/b.mp3');
    expect(events.at(-1)).toEqual(['PlayStop']);
    const sound = created.mock.results[1]?.value as ReturnType<SoundPlayer['createSound']>;
    // Has to happen after `play` has created the sound and before `settle` starts it. Ending with
    // false means that playing failed, which is reported as a stop and then as 'Complete' with a
    // message.
    jest.spyOn(sound, 'play').mockImplementationOnce((onEnd) => onEnd(false));
    await settle();
    expect(events.slice(3)).toEqual([['Prepared'], ['Playing'], ['PlayStop'], ['Complete', '播放异常']]);
    player.release();
  });

  test('plays only what was asked for last, and nothing once it is released', async () => {
    const created = jest.spyOn(sounds, 'createSound');
    const { player } = createPlayer();
    void player.play(SONG);
    // The first address is still being downloaded when b is asked for. Its file arrives later but
    // must not become a sound, so b is the only one created.
    await player.play('/music/b.mp3');
    await settle();
    expect(created.mock.calls.map(([source]) => source)).toEqual(['file:///music/b.mp3']);
    void player.play('https://media.example.com/late.mp3');
    // Released during the download: the count below stays at 1, since the finished file is no
    // longer opened.
    player.release();
    await settle();
    expect(created).toHaveBeenCalledTimes(1);
  });

  test.each(['pause', 'stop'] as const)(
    '%s while a sound is on its way keeps it silent until it is started',
    async (end) => {
      const { player, events } = createPlayer();
      await player.play('/music/a.mp3');
      await settle();
      // While it downloads.
      events.length = 0;
      void player.play(SONG);
      player[end]();
      await settle();
      // 'PlayStop' belongs to the sound that was playing before. The new one gets as far as
      // 'Prepared' but waits for `start`.
      expect(events).toEqual([['PlayStop'], ['Prepared']]);
      player.start();
      expect(events.at(-1)).toEqual(['Playing']);

      // While the phone opens the file.
      await player.play('/music/b.mp3');
      // Asks to start and takes it back before the file is open. The last wish counts, so only
      // 'Prepared' follows.
      player.start();
      player[end]();
      events.length = 0;
      await settle();
      expect([events, player.isPlaying()]).toEqual([[['Prepared']], false]);
      player.release();
    },
  );

  test('a sound is stored as what it is, since iPhones go by the name', async () => {
    const created = jest.spyOn(sounds, 'createSound');
    const { player } = createPlayer();
    // The ending comes from the address without its query and in lower case: 'a.M4A?sign=1'
    // becomes .m4a. Where there is none, as with 'c', .mp3 is used.
    for (const name of ['a.M4A?sign=1', 'b.wav', 'c', 'd.mp3']) await player.play(`https://media.example.com/${name}`);
    const endings = created.mock.calls.map(([source]) => source.slice(source.lastIndexOf('.')));
    expect(endings).toEqual(['.m4a', '.wav', '.mp3', '.mp3']);
    player.release();
  });

  test('streams an address that could not be downloaded', async () => {
    const created = jest.spyOn(sounds, 'createSound');
    // Fails each download in this test and not just the next one; `afterEach` puts the real method
    // back.
    downloads.mockRejectedValue('offline');
    const { player } = createPlayer();
    const address = 'https://media.example.com/live.mp3';
    await player.setSource(address);
    expect(created).toHaveBeenCalledWith(address, expect.any(Function));
    player.release();
  });
});
