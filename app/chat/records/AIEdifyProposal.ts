import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

const USUAL_NEW_ITEMS = 2;

/** In the order of their numbers, from 1. */
const DAYS = '日一二三四五六';

const WORKDAYS = [2, 3, 4, 5, 6];
const WEEKEND = [7, 1];

/** Tells nothing about the days. */
const TIME_OF_DAY = /早上|上午|中午|下午|晚上|睡前|\s/g;

/** One piece of the text after the other: some days by one name, a day or a range of them, or what stands between. */
const PIECE = /(工作日)|(周末)|(周?)([日一二三四五六])(?:[至到~～〜—–－-]+周?([日一二三四五六]))?|[、，,；;和及与]/y;

/**
 * The assistant writes days as people do. Where a part of it isn't understood, nothing is: half a plan would go unnoticed,
 * and without any the parent chooses.
 */
function readWeekdays(text: string): number[] {
  const plain = text
    .replace(TIME_OF_DAY, '')
    .replace(/星期|礼拜|每周/g, '周')
    .replaceAll('周天', '周日');
  if (/^每[天日]$/.test(plain)) return [1, 2, 3, 4, 5, 6, 7];
  const days = new Set<number>();
  // "一、三" are days only after "周".
  let isNamed = false;
  PIECE.lastIndex = 0;
  while (PIECE.lastIndex < plain.length) {
    const [piece, workdays, weekend, week, from, to = from] = PIECE.exec(plain) ?? [];
    isNamed ||= Boolean(week);
    if (!piece || (from && !isNamed)) return [];
    const first = from ? DAYS.indexOf(from) : 0;
    const length = from ? ((DAYS.indexOf(to!) - first + 7) % 7) + 1 : 0;
    const range = Array.from({ length }, (_, index) => ((first + index) % 7) + 1);
    for (const day of [...range, ...(workdays ? WORKDAYS : []), ...(weekend ? WEEKEND : [])]) days.add(day);
  }
  return [...days];
}

/** What the assistant proposes that the child listens to. */
export class AIEdifyProposal extends Entity {
  name = '';
  startTime = '';
  weekdays = '';
  /** Each day. */
  newLearningNum = USUAL_NEW_ITEMS;
  tracks: object[] = [];
  fsId: Id = '';

  /** When the course plays, as far as the plan says it. */
  get schedules(): CourseSlot[] {
    const [, hour = '', minute] = /^(\d{1,2}):(\d{2})/.exec(this.startTime) ?? [];
    const weekdays = readWeekdays(this.weekdays);
    if (!minute || weekdays.length === 0) return [];
    const startTime = `${hour.padStart(2, '0')}:${minute}`;
    return [{ startTime, showTime: startTime, duration: 0, volume: 0, weekdays }];
  }
}

/** The host sends it as JSON text. What isn't one is an error. */
export const readProposal = (text: string): AIEdifyProposal =>
  AIEdifyProposal.entityWithObject(JSON.parse(text) as object);
