import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import type { Entry } from './FileTree';
import { type DiskAccount, netDiskOf } from './netDisk';

interface Copying {
  account: DiskAccount;
  entries: Entry[];
  folder: string;
}

interface Task {
  /** In milliseconds. */
  since: number;
  /** Where the copies lie, once they are made. */
  saved?: string[];
}

const TAKES_MS = 1500;

const tasksOf = remember(() => new Map<string, Task>());

/** The net disk copies in the background, whether or not somebody asks how far it is. */
export function startTask(world: World, { account, entries, folder }: Copying): string {
  const tasks = tasksOf(world);
  const id = String(5_000_001 + tasks.size);
  const task: Task = { since: Date.now() };
  tasks.set(id, task);
  setTimeout(() => {
    if (!netDiskOf(world).isDiskFull) task.saved = account.tree.save(folder, entries);
  }, TAKES_MS);
  return id;
}

export function findTask(
  world: World,
  id: unknown,
): { status: 'running' | 'done' | 'full'; saved: string[]; progress: number } {
  const { since, saved } = tasksOf(world).get(String(id)) ?? { since: 0 };
  const progress = Math.min(100, Math.round(((Date.now() - since) / TAKES_MS) * 100));
  if (saved) return { status: 'done', saved, progress };
  return { status: progress < 100 ? 'running' : 'full', saved: [], progress };
}
