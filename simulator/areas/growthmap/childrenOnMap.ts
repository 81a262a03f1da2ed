import type { OralResultRecord } from '@/growthmap/records/OralResultRecord';
import { headStartOf } from '../../world/headStart';
import { remember } from '../../world/remember';
import type { World } from '../../world/World';
import { ENGLISH_MAP } from './englishMap';
import { findExercise } from './exercises';

interface PracticeRun {
  uuid: string;
  themeId: number;
  /** By the ids of the sentences; a new attempt takes the place of the one before. */
  attempts: Map<number, OralResultRecord>;
}

export interface ChildOnMap {
  positionId: number;
  /** The same on the picture-book map. */
  bookPositionId: number;
  /** Levels that were practised well and articles that were read. */
  finished: Set<number>;
  /** The best practice of each theme. */
  best: Map<number, number>;
  /** The newest first. */
  runs: PracticeRun[];
}

const LEVELS = ENGLISH_MAP.map(({ uid }) => Number(uid)).filter(Boolean);
const FINISHED_AT_FIRST = 2;
const BEST_AT_FIRST: [themeId: number, score: number][] = [
  [9101, 97],
  [9102, 78],
];
const SCORES_AT_FIRST = [92, 66, 85, 48];

const firstRuns = (headStart: number): PracticeRun[] =>
  Array.from({ length: 24 }, (_, run) => {
    const themeId = 9101 + ((run + headStart) % 5);
    const attempts = findExercise(themeId).sentences.map(([text], index): [number, OralResultRecord] => {
      const overall = SCORES_AT_FIRST[(run + index + headStart) % SCORES_AT_FIRST.length]!;
      const record = index === 2 ? '' : `https://media.velko.example/oral/${run}-${themeId}-${index}.mp3?seconds=3`;
      const uuid = `run-${run}`;
      return [index, { uuid, themeId, sectionId: index, rank: 100, overall, volume: 50, recordId: text, record }];
    });
    return { uuid: `run-${run}`, themeId, attempts: new Map(attempts) };
  });

const childrenOf = remember(() => new Map<string, ChildOnMap>());

/** Each child has a way of its own. */
export function childOf(world: World, babyId = ''): ChildOnMap {
  const children = childrenOf(world);
  const headStart = headStartOf(world, babyId);
  const done = headStart === undefined ? 0 : FINISHED_AT_FIRST + headStart;
  const known = children.get(babyId) ?? {
    positionId: LEVELS[done]!,
    bookPositionId: 0,
    finished: new Set(LEVELS.slice(0, done)),
    best: new Map(headStart === undefined ? [] : BEST_AT_FIRST),
    runs: headStart === undefined ? [] : firstRuns(headStart),
  };
  children.set(babyId, known);
  return known;
}

const PASSED = 60;

/** Keeps an attempt. With the last sentence the practice counts, and a good one opens the next level. */
export function keepAttempt(child: ChildOnMap, attempt: OralResultRecord): void {
  const themeId = Number(attempt.themeId);
  const known = child.runs.find(({ uuid }) => uuid === attempt.uuid);
  const run = known ?? { uuid: attempt.uuid, themeId, attempts: new Map<number, OralResultRecord>() };
  if (!known) child.runs.unshift(run);
  run.attempts.set(Number(attempt.sectionId), attempt);

  const sentences = findExercise(themeId).sentences.length;
  if (run.attempts.size < sentences) return;
  const sum = [...run.attempts.values()].reduce((total, { overall }) => total + overall, 0);
  const average = Math.round(sum / sentences);
  child.best.set(themeId, Math.max(average, child.best.get(themeId) ?? 0));
  const level = ENGLISH_MAP.find(({ evaluationThemeId }) => evaluationThemeId === themeId);
  if (average >= PASSED && level) child.finished.add(Number(level.uid));
}
