/**
 * Runs React's work in pieces on Node's `setImmediate`. A piece has 8 ms until
 * `unstable_shouldYield` asks it to stop; if it then returns a function, that is the rest of the
 * work and is queued again.
 */
type Work = (didTimeout: boolean) => unknown;

interface Task {
  work: Work | null;
}

const FRAME_MS = 8;

/**
 * Shared by all tasks, which works because only one piece runs at a time.
 */
let frameEnd = 0;

function run(task: Task): void {
  frameEnd = Date.now() + FRAME_MS;
  const rest = task.work?.(false);
  // Kept on the task, so `unstable_cancelCallback` can also stop work that is half done: `run`
  // then finds null and does nothing.
  task.work = typeof rest === 'function' ? (rest as Work) : null;
  if (task.work) setImmediate(run, task);
}

/** React does its work in pieces, so that timers, answers and taps come in between. */
export const runtimeScheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_now: () => Date.now(),
  unstable_shouldYield: () => Date.now() > frameEnd,
  unstable_requestPaint: () => {},
  // The priority has no effect; tasks run in the order in which they come.
  unstable_scheduleCallback(_priority: number, work: Work): Task {
    const task = { work };
    setImmediate(run, task);
    return task;
  },
  unstable_cancelCallback(task: Task): void {
    task.work = null;
  },
};
