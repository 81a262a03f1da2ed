/*
 * Simulates the storage of the device: the space in use, the albums stored and the downloads still
 * running. The device commands work on one remembered state per device and answer twice, with a
 * direct reply and, where a page waits for data, with a report. Opening the page reports spaces
 * and tasks, and each heartbeat then moves one download forward. The server answers at the end
 * supply only catalogue data and don't touch that state.
 */
import { guardPaths } from '@/domain/parentRules/guardPaths';
import { GuardApi } from '@/guard/api/GuardApi';
import type { DeviceReply, SimulatedDevice } from '../../device/SimulatedDevice';
import { samplePicture } from '../../media/sampleMedia';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { catalogue, tracksOf } from '../content/catalogue';
import { findDownloadTasks, removeDownloadTasks } from '../netdisk/downloads';

const TOTAL_GB = 16;

/** Their albums are those of the collections that a schedule plays. */
const COLLECTIONS = [
  { type: 'official', collectionId: 71, name: '睡前陪伴', coverUrl: samplePicture('album', '睡前陪伴') },
  { type: 'official', collectionId: 72, name: '英语启蒙', coverUrl: samplePicture('album', '英语启蒙') },
  { type: 'baiduDisk', collectionId: 73, name: '百度网盘', coverUrl: samplePicture('album', '百度网盘') },
];
/**
 * The first eight albums of the catalogue count as belonging to collections. WHOLE and PARTIAL, at
 * places 0 and 1, are among them; OTHER and LAST, at 20 and 21, aren't, so only those two can come
 * back from the query for albums outside.
 */
const IN_COLLECTIONS = 8;

/**
 * The places are read while the module loads, so the catalogue needs at least 22 albums; a shorter
 * one fails right there.
 */
const albumAt = (place: number): number => catalogue[place]!.uid;
/** Stored whole, stored in part, and two that belong to no collection. */
const [WHOLE, PARTIAL, OTHER, LAST] = [albumAt(0), albumAt(1), albumAt(20), albumAt(21)] as const;

const trackIds = (albumId: number, from = 0, to?: number): number[] =>
  tracksOf(albumId)
    .slice(from, to)
    .map(({ uid }) => uid);

/** What the device has stored, and what it is downloading, beside the files of the net disk. */
const storageOf = rememberByDevice((world) => ({
  spaces: {
    rereadResource: 820,
    myResource: 1530,
    bdCloudResource: 2140,
    systemAndOther: 4300,
    temporaryResource: 260,
  } as Record<string, number>,
  stored: new Map<number, number[]>(
    world.isEmpty
      ? []
      : [
          [WHOLE, trackIds(WHOLE)],
          [PARTIAL, trackIds(PARTIAL, 0, 2)],
          [OTHER, trackIds(OTHER, 0, 3)],
          [LAST, trackIds(LAST, 0, 2)],
        ],
  ),
  failed: new Set(trackIds(PARTIAL, 2, 4)),
  tasks: world.isEmpty
    ? []
    : [
        { taskId: 't1', taskName: '恐龙百科 第3集', taskStatus: 1, percent: 35 },
        { taskId: 't2', taskName: '我的录音 生日歌', taskStatus: 0, percent: 0 },
      ],
}));

const STEP = 20;
/** The share of what is stored that nobody needs. */
const REDUNDANT = 0.4;

/** As a device tells it. What was rounded is what adds up. */
const inTenths = (megabytes: number): number => Math.round((megabytes / 1024) * 10);
/**
 * Takes whole tenths, so that sums are made before the text. The first spaces give 8 + 15 + 21 +
 * 42 + 3 = 89 tenths: 8.9GB used, 7.1GB free, 16.0GB in total. Adding megabytes and rounding
 * afterwards could differ from the parts shown.
 */
const inGigabytes = (tenths: number): string => `${(tenths / 10).toFixed(1)}GB`;

export function addStorageCommands(device: SimulatedDevice, world: World): void {
  // Looked up at each call, because the current device can change after the commands are
  // registered.
  const storage = () => storageOf(world, world.currentDeviceId);

  function reportSpaces(): void {
    const spaces = Object.entries(storage().spaces).map(([name, space]) => [name, inTenths(space)] as const);
    const used = spaces.reduce((sum, [, space]) => sum + space, 0);
    const texts = Object.fromEntries(spaces.map(([name, space]) => [name, inGigabytes(space)]));
    const sums = {
      usedSpace: inGigabytes(used),
      freeSpace: inGigabytes(10 * TOTAL_GB - used),
      totalSpace: inGigabytes(10 * TOTAL_GB),
    };
    device.report('storageSpaceResult', { ...texts, ...sums });
  }

  function reportTasks(): void {
    // The number percent is replaced by a text, which stays empty until a download has begun.
    // Tasks of the net disk are kept elsewhere and join the list only here.
    const list = [...storage().tasks, ...findDownloadTasks(world)].map(({ percent, ...task }) => ({
      ...task,
      progressText: percent > 0 ? `${percent}%` : '',
    }));
    device.report('downloadListResult', { list });
  }

  /** Downloads go on while somebody looks. */
  function goOn(): void {
    const { tasks } = storage();
    // A download under way goes first; only when there is none does the first waiting one start.
    const running =
      tasks.find(({ taskStatus }) => taskStatus === 1) ?? tasks.find(({ taskStatus }) => taskStatus === 0);
    if (running) {
      running.taskStatus = 1;
      running.percent += STEP;
      // A finished task leaves the list. From 35, t1 goes to 55, 75, 95 and 115, so the fourth
      // heartbeat removes it and the fifth starts t2.
      if (running.percent >= 100) tasks.splice(tasks.indexOf(running), 1);
    }
  }

  const done: DeviceReply = { code: 200 };
  device
    .on('enterCacheManage', () => {
      reportSpaces();
      reportTasks();
      return done;
    })
    .on('cacheManageHeart', () => {
      // Before the report, so that the page sees the progress of this very heartbeat.
      goOn();
      reportTasks();
      return done;
    })
    .on('exitCacheManage', () => done)
    .on('deleteDownloadTask', ({ taskIds }) => {
      const known = storage();
      known.tasks = known.tasks.filter(({ taskId }) => !(taskIds as string[]).includes(taskId));
      // The ids may belong to either source, so both are asked to drop them.
      removeDownloadTasks(world, taskIds as string[]);
      // Reported from a timer, so the command has returned its reply before the new list is made.
      setTimeout(reportTasks, world.latency);
      return done;
    })
    .on('cleanUsedSpace', ({ type }) => {
      const { spaces } = storage();
      // Cleaning keeps 60%: temporaryResource falls from 260 to 156, which is reported as 0.2GB
      // instead of 0.3GB. Doing it again takes 40% of the rest.
      spaces[String(type)] = (spaces[String(type)] ?? 0) * (1 - REDUNDANT);
      setTimeout(reportSpaces, world.latency * 2);
      return done;
    })
    .on('vlkAlbumListQuery', () => {
      const { stored } = storage();
      // The page can tell a partly stored album by comparing cacheCount with total; PARTIAL starts
      // with 2 stored tracks.
      const newList = [...stored].map(([id, held]) => ({
        id,
        cacheCount: held.length,
        total: trackIds(id).length,
      }));
      // Here ext is JSON text, while the album detail below returns it as an object.
      device.report('replyvlkAlbumListQuery', {
        code: 200,
        ext: JSON.stringify({ list: [...stored.keys()], newList }),
      });
      return done;
    })
    .on('cleanVLKAlbumCache', (albumIds) => {
      // The data of this command is the bare list of ids, not an object with fields. Ids that
      // aren't stored are passed over.
      for (const uid of albumIds as unknown as number[]) storage().stored.delete(uid);
      device.report('replycleanVLKAlbumCache', { code: 200, msg: '删除成功' });
      return done;
    })
    .on('vlkAlbumDetailTrick', ({ albumId }) => {
      const { stored, failed } = storage();
      // The failed tracks of all albums share one set, so they are narrowed to this album. At
      // first they are the third and fourth track of PARTIAL, right after the two that are stored.
      const listCacheErrorId = trackIds(Number(albumId)).filter((uid) => failed.has(uid));
      return { ...done, ext: { listCacheSuccessId: stored.get(Number(albumId)) ?? [], listCacheErrorId } };
    })
    .on('vlkAlbumReloadTrick', ({ albumId, trickId }) => {
      const { stored, failed } = storage();
      // A retry always succeeds: the track leaves the failed set and goes to the end of the stored
      // list, whatever its place in the album.
      failed.delete(Number(trickId));
      stored.set(Number(albumId), [...(stored.get(Number(albumId)) ?? []), Number(trickId)]);
      return done;
    });
}

export function answerStorage(server: SimulatedServer): void {
  server
    .on(
      'GET',
      guardPaths.GET_CACHE_COLLECTION,
      answer(() => COLLECTIONS),
    )
    .on<{ albumIds: number[] }>(
      'POST',
      guardPaths.POST_NOTEXIT_COLLECTIONALBUMIDS,
      answer(({ body: { albumIds } }) => catalogue.slice(IN_COLLECTIONS).filter(({ uid }) => albumIds.includes(uid))),
      { changes: false },
    )
    .on(
      'GET',
      guardPaths.GROUP_ALBUM_TRACKS_NEW,
      answerTo(GuardApi.getNewAlbumTracks, ({ params: { albumId } }) => {
        const datas = tracksOf(Number(albumId));
        return { datas, count: datas.length };
      }),
    );
}
