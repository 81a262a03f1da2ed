import type { CourseSlot } from '@/domain/weekPlan/CourseSlot';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

const USUAL_NEW_ITEMS = 2;

/** In the order of their numbers, from 1. */
const DAYS = '日一二三四五六';

/** The assistant writes days as people do. What isn't understood is left to the parent. */
function readWeekdays(text: string): number[] {
  if (text.includes('每天')) return [1, 2, 3, 4, 5, 6, 7];
  if (text.includes('周末')) return [7, 1];
  const days = [...text.matchAll(/(?:周|星期)([日天一二三四五六])/g)].map(([, day = '']) =>
    day === '天' ? 1 : DAYS.indexOf(day) + 1,
  );
  const [first = 0, last = 0] = days;
  if (days.length !== 2 || !/[至到~-]/.test(text)) return days;
  const length = ((last - first + 7) % 7) + 1;
  return Array.from({ length }, (_, index) => ((first - 1 + index) % 7) + 1);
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
