/*
 * Turns the syllabus of an album into rows of a day label and a description. Algorithms with a
 * fixed text use it whatever the lessons are; for others the lessons are counted.
 */
import type { Id } from '@/framework/records/Id';
/** A day of an album's lessons on an older device. */
export interface SyllabusDay {
  startDate?: string;
  /** `rep` is 1 for what is new. */
  lessons?: { uid?: Id; name?: string; rep?: number }[];
}

interface PlanDay {
  data: SyllabusDay;
  left: string;
  right: string;
}

const FIXED: Record<string, string> = {
  RestartEveryday: '每日从第1首开始播放',
  Sequence: '按顺序进行播放',
  Psych: '每日宝宝定制内容',
};

const describe = ({ lessons = [] }: SyllabusDay): string => {
  const fresh = lessons.filter(({ rep }) => rep === 1).length;
  // Five lessons, two of them with rep 1, give 2 new and 3 for review.
  const parts = [fresh > 0 && `新学${fresh}首音频`, lessons.length > fresh && `复习${lessons.length - fresh}首音频`];
  return parts.filter(Boolean).join('， ');
};

export const planDaysOf = (days: readonly SyllabusDay[], algorithm: string): PlanDay[] =>
  days.map((data, index) => ({ data, left: `第${index + 1}天`, right: FIXED[algorithm] ?? describe(data) }));
