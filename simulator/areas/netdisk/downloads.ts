/*
 * Keeps a list of downloaded folders for each device and works out their progress from the time
 * that has passed, without timers. The phone's side acts on the current device and sees progress
 * as of now. The server's side sees it as of the last report, so it can lag behind. Both rely on
 * the order of the files, because they load one after another.
 */
import type { DownloadTask } from '@/framework/host/contract/DeviceCalls';
import { isSupportBaiduAudio } from '@/framework/utils/baiduFiles';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { accountOf, MOTHERS_UK, netDiskOf } from './netDisk';

/**
 * The time since, with a file's place in the list, decides its state; removing a file therefore
 * moves those behind it forward.
 */
interface Download {
  uid: number;
  name: string;
  path: string;
  uk: unknown;
  /** In milliseconds. */
  since: number;
  files: { uid: number; name: string; path: string; hasFailed?: boolean }[];
}

const FILE_TAKES_MS = 2000;
/** The device reports by itself from time to time, or when it is asked to. */
const REPORTS_EVERY_MS = 15_000;

const DEVICE_IS_FULL = -2;

const downloadsOf = rememberByDevice((world) => {
  const memory = { nextId: 4001, reportedAt: Date.now(), list: [] as Download[] };
  if (!world.isEmpty) {
    // Starting at 0 puts the beginning so far back that all files of the folder count as loaded.
    const download = begin(world, memory.nextId++, '/儿歌', MOTHERS_UK, 0);
    download?.files.push({ uid: 1, name: '没有下载完的歌.mp3', path: '/儿歌/没有下载完的歌.mp3', hasFailed: true });
    const other = begin(world, memory.nextId++, '/儿歌/英文儿歌', MOTHERS_UK, 0);
    if (download && other) memory.list.push(download, other);
  }
  return memory;
});

/**
 * Takes only the audio files directly in the folder, not those in its subfolders. A path that
 * leads to no folder gives undefined.
 */
function begin(world: World, uid: number, path: string, uk: unknown, since = Date.now()): Download | undefined {
  const { tree } = netDiskOf(world).accounts.find((account) => String(account.uk) === String(uk)) ?? accountOf(world);
  const folder = tree.find(path);
  if (!folder?.entries) return undefined;
  const files = tree
    .list(path)
    .filter(({ server_filename }) => isSupportBaiduAudio(server_filename))
    .map(({ fs_id, server_filename, path: filePath }) => ({ uid: fs_id, name: server_filename, path: filePath }));
  return { uid, name: folder.name, path, uk, since, files };
}

/** The current device begins to download these folders. Answers what it says to that. */
export function addDownloads(world: World, tasks: readonly DownloadTask[]): number {
  if (netDiskOf(world).isDeviceFull) return DEVICE_IS_FULL;
  const memory = downloadsOf(world, world.currentDeviceId);
  for (const { albumId, ext } of tasks) {
    const download = begin(world, memory.nextId++, String(albumId), ext?.uk);
    if (!download) continue;
    // The same path downloaded again replaces the earlier one and starts from nothing. Each goes
    // to the front, so tasks A and B end up as B, A.
    memory.list = [download, ...memory.list.filter(({ path }) => path !== download.path)];
  }
  memory.reportedAt = Date.now();
  return 0;
}

export function removeDownloads(world: World, tasks: readonly DownloadTask[]): void {
  const memory = downloadsOf(world, world.currentDeviceId);
  memory.list = memory.list.filter(({ path }) => !tasks.some(({ albumId }) => albumId === path));
}

const WAITING = 0;
const LOADING = 1;
const FAILED = 3;

/** What the device still has to load, or couldn't, as it lists its own tasks. */
export const findDownloadTasks = (world: World) =>
  downloadsOf(world, world.currentDeviceId).list.flatMap(({ uid: folderId, since, files }) =>
    files.flatMap(({ uid, name: taskName, hasFailed }, index) => {
      // removeDownloadTasks builds the same id to find the file, so the two must change together.
      const task = { taskId: `${folderId}/${uid}`, taskName };
      if (hasFailed) return [{ ...task, taskStatus: FAILED, percent: 60 }];
      // After 5000 ms the file at index 1 has 1.5 and is left out as done, index 2 has 0.5 and
      // loads at 50 percent, and index 3 has -0.5 and waits.
      const done = (Date.now() - since) / FILE_TAKES_MS - index;
      if (done >= 1) return [];
      const percent = Math.max(0, Math.floor(done * 100));
      return [{ ...task, taskStatus: done > 0 ? LOADING : WAITING, percent }];
    }),
  );

/**
 * Only the files go; their folder stays listed, even with none left.
 */
export function removeDownloadTasks(world: World, taskIds: readonly string[]): void {
  for (const download of downloadsOf(world, world.currentDeviceId).list) {
    download.files = download.files.filter(({ uid }) => !taskIds.includes(`${download.uid}/${uid}`));
  }
}

/** The device tells the server how far it is. */
export function reportDownloads(world: World): void {
  downloadsOf(world, world.currentDeviceId).reportedAt = Date.now();
}

/** What the server knows of a device's downloads. */
export function readDownloads(world: World, deviceId: string | undefined) {
  const memory = downloadsOf(world, deviceId);
  // An overdue report is made up for when somebody reads.
  if (Date.now() - memory.reportedAt > REPORTS_EVERY_MS) memory.reportedAt = Date.now();
  return memory.list.map(({ files, since, ...folder }) => ({
    folder,
    files: files.map(({ hasFailed, ...file }, index) => {
      // Measured against the report and not the clock, so states stand still in between. With a
      // report 5000 ms after the start, files 0 and 1 are finished and file 2, due after 6000, is
      // not.
      const isDone = memory.reportedAt - since > (index + 1) * FILE_TAKES_MS;
      return {
        ...file,
        status: hasFailed ? ('FAILED' as const) : isDone ? ('FINISHED' as const) : ('EXECUTING' as const),
      };
    }),
  }));
}
