import { guardPaths } from '@/guard/api/paths';
import { samplePicture } from '@/widgets/books/samplePictures';
import type { DeviceReply, SimulatedDevice } from '../../device/SimulatedDevice';
import { answer } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';

const TOTAL_MB = 16_384;

const ALBUMS = ['晚安故事', '自然拼读', '恐龙百科', '古诗里的四季', '小熊的森林', '英文儿歌'].map((name, index) => ({
  uid: 4001 + index,
  name,
  coverUrl: samplePicture(index, 120, 120),
  /** The last ones belong to no collection. */
  collectionId: index < 4 ? 1 + (index % 2) : undefined,
  tracks: Array.from({ length: 8 + index }, (_, track) => ({
    uid: (4001 + index) * 100 + track,
    name: `${name} 第${track + 1}集`,
  })),
}));

const COLLECTIONS = [
  { type: 'official', collectionId: 1, name: '睡前陪伴', coverUrl: samplePicture(1, 120, 120) },
  { type: 'official', collectionId: 2, name: '英语启蒙', coverUrl: samplePicture(2, 120, 120) },
  { type: 'baiduDisk', collectionId: 3, name: '百度网盘', coverUrl: samplePicture(3, 120, 120) },
];

const trackIds = (albumId: number, from: number, to: number): number[] =>
  ALBUMS.find(({ uid }) => uid === albumId)
    ?.tracks.slice(from, to)
    .map(({ uid }) => uid) ?? [];

/** What the device has stored, and what it is downloading. */
const storageOf = rememberByDevice((world) => ({
  isFull: !world.isEmpty,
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
          [4001, trackIds(4001, 0, 8)],
          [4002, trackIds(4002, 0, 5)],
        ],
  ),
  failed: new Set(trackIds(4002, 5, 7)),
  tasks: world.isEmpty
    ? []
    : [
        { taskId: 't1', taskName: '恐龙百科 第3集', taskStatus: 1, percent: 35 },
        { taskId: 't2', taskName: '我的录音 生日歌', taskStatus: 0, percent: 0 },
        { taskId: 't3', taskName: '网盘：外婆讲故事.mp3', taskStatus: 3, percent: 60 },
      ],
}));

const STEP = 20;
/** The share of what is stored that nobody needs. */
const REDUNDANT = 0.4;

const inGigabytes = (megabytes: number): string => `${(megabytes / 1024).toFixed(1)}GB`;

export function addStorageCommands(device: SimulatedDevice, world: World): void {
  const storage = () => storageOf(world, world.currentDeviceId);

  function reportSpaces(): void {
    const { spaces } = storage();
    const used = Object.values(spaces).reduce((sum, space) => sum + space, 0);
    const texts = Object.fromEntries(Object.entries(spaces).map(([name, space]) => [name, inGigabytes(space)]));
    const sums = {
      usedSpace: inGigabytes(used),
      freeSpace: inGigabytes(TOTAL_MB - used),
      totalSpace: inGigabytes(TOTAL_MB),
    };
    device.report('storageSpaceResult', JSON.stringify({ ...texts, ...sums }));
  }

  function reportTasks(): void {
    const list = storage().tasks.map(({ percent, ...task }) => ({
      ...task,
      progressText: percent > 0 ? `${percent}%` : '',
    }));
    device.report('downloadListResult', JSON.stringify({ list }));
  }

  /** Downloads go on while somebody looks. */
  function goOn(): void {
    const { tasks } = storage();
    const running =
      tasks.find(({ taskStatus }) => taskStatus === 1) ?? tasks.find(({ taskStatus }) => taskStatus === 0);
    if (running) {
      running.taskStatus = 1;
      running.percent += STEP;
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
      goOn();
      reportTasks();
      return done;
    })
    .on('exitCacheManage', () => done)
    .on('deleteDownloadTask', ({ taskIds }) => {
      const known = storage();
      known.tasks = known.tasks.filter(({ taskId }) => !(taskIds as string[]).includes(taskId));
      setTimeout(reportTasks, world.latency);
      return done;
    })
    .on('cleanUsedSpace', ({ type }) => {
      const { spaces } = storage();
      spaces[String(type)] = (spaces[String(type)] ?? 0) * (1 - REDUNDANT);
      setTimeout(reportSpaces, world.latency * 2);
      return done;
    })
    .on('vlkAlbumListQuery', () => {
      const { stored } = storage();
      const newList = ALBUMS.filter(({ uid }) => stored.has(uid)).map(({ uid, tracks }) => ({
        id: uid,
        cacheCount: stored.get(uid)!.length,
        total: tracks.length,
      }));
      device.report('replyvlkAlbumListQuery', {
        code: 200,
        ext: JSON.stringify({ list: [...stored.keys()], newList }),
      });
      return done;
    })
    .on('cleanVLKAlbumCache', (albumIds) => {
      for (const uid of albumIds as unknown as number[]) storage().stored.delete(uid);
      device.report('replycleanVLKAlbumCache', { code: 200, msg: '删除成功' });
      return done;
    })
    .on('vlkAlbumDetailTrick', ({ albumId }) => {
      const { stored, failed } = storage();
      const listCacheErrorId = trackIds(Number(albumId), 0, 100).filter((uid) => failed.has(uid));
      return { ...done, ext: { listCacheSuccessId: stored.get(Number(albumId)) ?? [], listCacheErrorId } };
    })
    .on('vlkAlbumReloadTrick', ({ albumId, trickId }) => {
      const { stored, failed } = storage();
      failed.delete(Number(trickId));
      stored.set(Number(albumId), [...(stored.get(Number(albumId)) ?? []), Number(trickId)]);
      return done;
    });
}

export function answerStorage(server: SimulatedServer): void {
  const withoutTracks = ({ uid, name, coverUrl }: (typeof ALBUMS)[number]) => ({ uid, name, coverUrl });
  server
    .on(
      'GET',
      guardPaths.GET_CACHE_COLLECTION,
      answer(() => COLLECTIONS),
    )
    .on<{ albumIds: number[] }>(
      'POST',
      guardPaths.POST_NOTEXIT_COLLECTIONALBUMIDS,
      answer(({ body: { albumIds } }) =>
        ALBUMS.filter(({ uid, collectionId }) => !collectionId && albumIds.includes(uid)).map(withoutTracks),
      ),
    )
    .on(
      'GET',
      guardPaths.GET_COLLECTION_ALBUM_LIST,
      answer(({ params: { uid } }) => ({
        datas: ALBUMS.filter(({ collectionId }) => String(collectionId) === uid).map(withoutTracks),
      })),
    )
    .on(
      'GET',
      guardPaths.GROUP_ALBUM_TRACKS_NEW,
      answer(({ params: { albumId } }) => {
        const datas = ALBUMS.find(({ uid }) => String(uid) === albumId)?.tracks ?? [];
        return { datas, count: datas.length };
      }),
    );
}
