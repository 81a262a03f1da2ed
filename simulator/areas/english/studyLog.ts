import type { StudyItemKind } from '@/framework/host/contract/ContentCalls';
import { momentOf, serverTime } from '../../world/clocks';
import { headStartOf } from '../../world/headStart';
import { remember } from '../../world/remember';
import { currentDevice, type World } from '../../world/World';
import { letters, phonemes, pickWords } from './vocabulary';

/** The child has studied something once with the reading device. */
export interface Study {
  kind: StudyItemKind;
  uid: number;
  at: number;
  /** Out of 100; none when nobody listened to what the child said. */
  score?: number;
  seconds: number;
}

const DAYS = 60;
const MANY_WORDS = 65;
/** The device opens the cards, and the child begins. */
const STUDIES_AFTER_MS = 2000;

/** How much the child studied on each day of a week, the last of which was today. */
const WEEK: Record<StudyItemKind, number>[] = [
  { word: 25, letter: 3, phoneme: 2 },
  { word: MANY_WORDS, letter: 5, phoneme: 0 },
  { word: 0, letter: 0, phoneme: 4 },
  { word: 0, letter: 0, phoneme: 0 },
  { word: 12, letter: 0, phoneme: 3 },
  { word: 8, letter: 6, phoneme: 3 },
  { word: 0, letter: 2, phoneme: 0 },
];

function createStudy(kind: StudyItemKind, uid: number, at: number): Study {
  const mark = (uid * 7 + Math.floor(at / 86_400_000) * 13) % 41;
  return { kind, uid, at, score: mark === 0 ? undefined : 60 + mark, seconds: 20 + mark };
}

function studyDay(ago: number, headStart: number): Study[] {
  // Early enough that today's have been by now, whatever the time is.
  const at = ago === 0 ? Date.now() - 1000 : momentOf(serverTime().subtract(ago, 'day').hour(19));
  const day = ago + headStart;
  const counts = WEEK[day % WEEK.length]!;
  return [
    ...pickWords(day, counts.word).map(({ uid }) => createStudy('word', uid, at)),
    ...letters.slice(day % 20, (day % 20) + counts.letter).map(({ uid }) => createStudy('letter', uid, at)),
    ...phonemes.slice(day % 8, (day % 8) + counts.phoneme).map(({ uid }) => createStudy('phoneme', uid, at)),
  ];
}

/** Each child has a log of its own. */
const logsOf = remember(() => new Map<string, Study[]>());

function logOf(world: World, babyId: string | number = ''): Study[] {
  const logs = logsOf(world);
  const known = logs.get(String(babyId));
  if (known) return known;
  const headStart = headStartOf(world, babyId);
  const days = headStart === undefined ? 0 : DAYS + headStart;
  const log = Array.from({ length: days }, (_, ago) => studyDay(ago, headStart!)).flat();
  logs.set(String(babyId), log);
  return log;
}

/** What the child has studied by now, the latest first. */
export const studiesOf = (world: World, babyId?: string): Study[] =>
  logOf(world, babyId)
    .filter(({ at }) => at <= Date.now())
    .sort((a, b) => b.at - a.at);

export const isOnDay = (date: string) => {
  const day = serverTime(date);
  return ({ at }: Study): boolean => day.isSame(serverTime(at), 'day');
};

/** The parent has sent cards to the device: the child studies them a moment later. */
export function studyPushed(world: World, uids: readonly (string | number)[], kind: StudyItemKind): void {
  if (!currentDevice(world)?.isOnline) return;
  const at = Date.now() + STUDIES_AFTER_MS;
  logOf(world, world.currentBabyId).push(...uids.map((uid) => createStudy(kind, Number(uid), at)));
}
