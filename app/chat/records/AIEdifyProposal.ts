import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

const USUAL_NEW_ITEMS = 2;

/** In the order of their numbers, from 1. */
const DAYS = '日一二三四五六';
const RANGE = /([日一二三四五六])[至到~～〜—–－-]+周?([日一二三四五六])/g;

/** The assistant writes days as people do. */
const NAMES: readonly [RegExp, string][] = [
  [/早上|早晨|上午|中午|下午|晚上|睡前|\s/g, ''],
  [/^每[天日晚]$/, `周${DAYS}`],
  [/工作日/g, '周一至周五'],
  [/周末/g, '周六日'],
  [/每?(周|星期|礼拜)/g, '周'],
  [/周天/g, '周日'],
];

function listRange(_: string, first: string, last: string): string {
  const start = DAYS.indexOf(first);
  const week = DAYS.slice(start) + DAYS.slice(0, start);
  return week.slice(0, week.indexOf(last) + 1);
}

/** Nothing where it says more, such as how often, or when not: then the parent chooses the days. */
function readWeekdays(text: string): number[] {
  const plain = NAMES.reduce((written, [name, days]) => written.replace(name, days), text).replace(RANGE, listRange);
  if (!/^周[周日一二三四五六、，,；;/和及与]+$/.test(plain)) return [];
  return [...new Set(plain)].map((day) => DAYS.indexOf(day) + 1).filter((day) => day > 0);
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
