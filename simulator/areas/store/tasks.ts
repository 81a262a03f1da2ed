/*
 * Defines the tasks that earn coins, tells how far the family has got with them, and books those
 * that are done. Progress isn't stored in the tasks but in the ledger, as a count by uid and a set
 * of signed days. `describeTask` derives a status from both, and `finish` relies on that same
 * status to decide whether a commit still counts. Commits arrive from the app directly or through
 * `finishGuide`, when a guide that belongs to a task was seen.
 */
import { coinPaths } from '@/domain/coins/coinPaths';
import { commonPaths } from '@/domain/shared/commonPaths';
import { CoinApi, type TaskCommit } from '@/store/api/CoinApi';
import type { ReadingTask } from '@/store/records/ReadingTask';
import { samplePicture } from '../../media/sampleMedia';
import { oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { serverTime } from '../../world/clocks';
import type { World } from '../../world/World';
import { type CoinLedger, ledgerOf } from './CoinLedger';

/**
 * Adds what the server needs to keep its books; `category` and `opensAfter` are taken off again
 * before a task is described to the app.
 */
interface StoredTask extends ReadingTask {
  uid: number;
  name: string;
  points: number;
  /** Under which heading the page of all tasks has it. */
  category: string;
  /** The task that has to be done before. */
  opensAfter?: number;
}

/** The share counts by itself: whoever reads the poster brings the coins. */
export const SHARE_TASK = 1;

/**
 * The order of the spread matters: `more` may replace the default `publicizeId` and cover, while
 * uid, category, name, info and points come after it and can't be overridden.
 */
const task = (
  uid: number,
  sign: string,
  category: string,
  name: string,
  info: string,
  points: number,
  more: ReadingTask & Pick<StoredTask, 'opensAfter'>,
): StoredTask => ({
  publicizeId: 0,
  coverUrl: samplePicture('sign', sign),
  ...more,
  uid,
  category,
  name,
  info,
  points,
});

/**
 * Spread into a task's `more`, so fields written after it there win, as with the plan task that
 * sets `publicizedId` back to 0.
 */
const article = (publicizeId: number): ReadingTask => ({
  publicizeId,
  publicizedId: publicizeId,
  publicizeDuration: 15,
  eventCode: 'ReadArticle',
});

/** The growth tasks that are open from the first day; the others follow the last of them. */
const FIRST_WEEKS = 4;

/** All tasks, by their kind. */
export const TASKS: Record<string, { name: string; tasks: StoredTask[] }> = {
  daily: {
    name: '每日任务',
    tasks: [
      task(SHARE_TASK, '分享', '分享', '分享', '把优质内容分享给好友', 3, {
        eventCode: 'CommonFriendRecommend',
        codeId: -1,
        jump: { code: 'CommonFriendRecommend', params: { codeId: -1, uid: SHARE_TASK } },
      }),
      task(12, '读文章', '阅读', '读一篇育儿文章', '每天三篇，每篇15秒', 2, { ...article(4101), repeatCnt: 3 }),
      task(13, '陪伴', '陪伴', '陪孩子读一本绘本', '打开绘本，和孩子一起读', 3, { jump: { code: 'BookCategory' } }),
    ],
  },
  newbie: {
    name: '新手任务',
    tasks: [
      task(21, 'Vel币', '认识Velko', '认识Vel币', '看看Vel币能做什么', 10, {
        guideId: 106,
        guideJump: { code: 'CoinHome' },
      }),
      task(23, '熏听', '认识Velko', '了解熏听', '为什么每天听一点就有用', 8, article(4102)),
      task(24, '邀请家人', '第一次', '邀请家人', '和家人一起陪伴孩子', 20, {
        guideId: 152,
        guideJump: { code: 'AccountFamilyInvite' },
      }),
      task(25, '熏听计划', '第一次', '制定第一个熏听计划', '选一门课程，排进一周', 15, {
        ...article(4104),
        publicizedId: 0,
        jump: { code: 'EdifyPlanList' },
      }),
      task(
        26,
        '录声音',
        '第一次',
        '给孩子录一段声音，讲一个只有你们知道的睡前小故事',
        '孩子最喜欢听的，是爸爸妈妈的声音',
        15,
        {
          ...article(4103),
          status: 'locked',
        },
      ),
    ],
  },
  growth: {
    name: '成长任务',
    tasks: Array.from({ length: 14 }, (_, index) =>
      task(
        41 + index,
        '成长',
        index < 7 ? '听故事' : '学英语',
        `连续陪伴第${index + 1}周`,
        '每周至少五天',
        20 + index,
        {
          ...article(4110 + index),
          isLast: index === FIRST_WEEKS - 1,
          ...(index >= FIRST_WEEKS && { opensAfter: 40 + FIRST_WEEKS }),
        },
      ),
    ),
  },
};

/**
 * Applies to the overview of tasks only; `finish` searches the whole lists, so tasks beyond the
 * third can be done too.
 */
const SHOWN_TASKS = 3;

/** A task as the server tells it, with what the family has done of it today. */
export function describeTask(
  ledger: CoinLedger,
  { category: _category, opensAfter, ...stored }: StoredTask,
): ReadingTask {
  // A task that was never done has no entry and counts as 0.
  const finishedCnt = ledger.doneTasks.get(stored.uid) ?? 0;
  // Growth tasks 45 to 54 wait for task 44, and having done that one once opens them all.
  const isLocked = opensAfter !== undefined && !ledger.doneTasks.has(opensAfter);
  const status = isLocked ? 'locked' : (stored.status ?? 'normal');
  // Enough repetitions outrank any other status. The article task with `repeatCnt` 3 stays
  // `normal` after two readings and is `finished` after the third; without a `repeatCnt` one is
  // enough.
  return { ...stored, finishedCnt, status: finishedCnt >= (stored.repeatCnt ?? 1) ? 'finished' : status };
}

/**
 * Seven days with today in the middle. A signed day is `finished`; otherwise past days are
 * `unfinished`, today is `normal` and days to come are `locked`. The day of the month serves as
 * uid, which can't repeat within seven days.
 */
function describeWeek(ledger: CoinLedger) {
  const today = serverTime();
  return [-3, -2, -1, 0, 1, 2, 3].map((distance) => {
    const day = today.add(distance, 'day');
    const isSigned = ledger.signedDays.has(day.format('YYYY-MM-DD'));
    const isOpen = distance === 0 ? 'normal' : distance > 0 ? 'locked' : 'unfinished';
    return { uid: day.date(), day: day.format('YYYY-MM-DD'), status: isSigned ? 'finished' : isOpen, points: 5 };
  });
}

/**
 * Tasks are looked up here by uid alone, so a uid has to be unique across the kinds, not just
 * within its own.
 */
const ALL_TASKS = Object.values(TASKS).flatMap(({ tasks }) => tasks);

/**
 * Returns whether the commit brought anything. Signing in counts once a day and needs no task;
 * anything else is found by its uid, and `taskType` isn't compared with the kind of the task.
 */
function finish(ledger: CoinLedger, { taskType, taskId }: TaskCommit): boolean {
  if (taskType === 'signIn') {
    if (ledger.hasSignedToday) return false;
    ledger.signIn();
    return true;
  }
  // A commit without a task id, or with 0, is taken for the share.
  const stored = ALL_TASKS.find(({ uid }) => uid === Number(taskId || SHARE_TASK));
  if (!stored) throw new Refusal('没有找到这个任务', 404);
  // Locked and finished tasks both stop here, before the count or the coins change, and the caller
  // answers `repeated`.
  if (describeTask(ledger, stored).status !== 'normal') return false;
  ledger.doneTasks.set(stored.uid, (ledger.doneTasks.get(stored.uid) ?? 0) + 1);
  // The share goes to the ledger by its own method, since its coins depend on somebody reading the
  // poster.
  if (stored.uid === SHARE_TASK) ledger.share(stored.points);
  else ledger.earn(stored.points, stored.name);
  return true;
}

/** A guide that was seen to its end may have been a task. Answers which. */
export function finishGuide(world: World, guideId: number | string): TaskCommit | undefined {
  // Guide 106 finds task 21. For a guide that belongs to no task the empty object leaves `uid`
  // undefined, and the result is undefined.
  const { uid } = ALL_TASKS.find((known) => known.guideId === guideId) ?? {};
  const commit = { taskType: 'newbie', taskId: uid };
  // Also undefined when the task was already done, so a commit is returned only if this call
  // earned the coins.
  return uid && finish(ledgerOf(world), commit) ? commit : undefined;
}

const SOON_DAYS = 30;

export function answerTasks(server: SimulatedServer): void {
  const { world } = server;
  server
    .on(
      'GET',
      coinPaths.GET_MY_TASK,
      oldAnswerTo(CoinApi.getMyTask, () => {
        const ledger = ledgerOf(world);
        // Takes the first gift as the next to expire, which requires the ledger to keep gifts in
        // order of expiry. Without gifts it is undefined, and `invalidSoon` stays empty.
        const [soonest] = ledger.gifts;
        // The difference is in whole days, so a gift with 29 days left is soon and one with 30
        // isn't.
        const isSoon = soonest && serverTime(soonest.expireDate).diff(serverTime(), 'day') < SOON_DAYS;
        return {
          points: ledger.balance,
          invalidSoon: isSoon ? { points: soonest.points, expireDate: soonest.expireDate } : {},
          signInTask: { continuousDays: ledger.continuousDays, nextDayPoints: 5, tasks: describeWeek(ledger) },
          currentTasks: world.isEmpty
            ? []
            : Object.entries(TASKS).map(([type, { name, tasks }]) => ({
                type,
                name,
                tasks: tasks.slice(0, SHOWN_TASKS).map((stored) => describeTask(ledger, stored)),
              })),
        };
      }),
    )
    .on<TaskCommit>(
      'POST',
      commonPaths.POST_MISSION_COMMIT_TASK,
      oldAnswerTo(CoinApi.postFinishTask, ({ body }: { body: TaskCommit }) => ({
        data: finish(ledgerOf(world), body) ? 'done' : 'repeated',
      })),
    )
    .on(
      'GET',
      coinPaths.GET_APP_FEATURE,
      oldAnswerTo(CoinApi.getAppFeature, () => ({ data: { storeAtPoint: true } })),
    );
}
