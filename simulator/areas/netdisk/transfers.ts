import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import type { Entry } from './FileTree';
import { type DiskAccount, netDiskOf } from './netDisk';

interface Copying {
  account: DiskAccount;
  entries: Entry[];
  folder: string;
}

interface Task extends Copying {
  /** How often somebody has asked how far it is. */
  questions: number;
  saved?: string[];
}

const STEPS = 2;

const tasksOf = remember(() => new Map<string, Task>());

/** The net disk copies in the background; whoever wants to know when it is done, asks. */
export function startTask(world: World, copying: Copying): string {
  const tasks = tasksOf(world);
  const id = String(5_000_001 + tasks.size);
  tasks.set(id, { ...copying, questions: 0 });
  return id;
}

export function findTask(
  world: World,
  id: unknown,
): { status: 'running' | 'done' | 'full'; saved: string[]; progress: number } {
  const task = tasksOf(world).get(String(id));
  if (!task) return { status: 'full', saved: [], progress: 0 };
  task.questions += 1;
  const progress = Math.min(100, Math.round((task.questions / STEPS) * 100));
  if (task.questions < STEPS) return { status: 'running', saved: [], progress };
  if (netDiskOf(world).isDiskFull) return { status: 'full', saved: [], progress };
  task.saved ??= task.account.tree.save(task.folder, task.entries);
  return { status: 'done', saved: task.saved, progress };
}
