/*
 * Reads the reports, calendar and words of the Memoro studies, and posts feedback and shares. Days
 * and months travel in the query of a read but in the body of a post. The answers are typed with
 * optional and nullable parts, so a caller has to allow for each part being absent.
 */
import { get, getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { MemoryQAEntity } from '../records/MemoryQAEntity';
import type { MemoryUnitEntity } from '../records/MemoryUnitEntity';
import type { WordEntity } from '../records/WordEntity';

import { englishAddress } from './englishAddress';
import { englishPaths } from './paths';

/**
 * A missing unit can come as null, and the answers below may also leave it out altogether.
 */
type Unit = Sent<MemoryUnitEntity> | null;

export interface MemoReportAnswer {
  daily?: Unit;
  overall?: Unit;
  latestDurations?: Unit;
  latestKnowledges?: Unit;
  details?: Sent<MemoryUnitEntity>[] | null;
}

export interface MemoDayAnswer {
  report?: Unit;
  details?: Sent<MemoryQAEntity>[] | null;
}

/** What the child has studied with the Memoro device. Days are "YYYY-MM-DD", months "YYYY-MM". */
export const memoCalls = {
  getMemoCourseReport: (date: string) =>
    get<MemoReportAnswer>(englishAddress(englishPaths.GET_MEMO_COURSE_REPORT, {}, { date })),
  // The month has a hyphen here, unlike the "YYYYMM" of the letter card calendar, so the two can't
  // share a string. A day without `learning` counts as unset, not as true.
  getMemoCourseCalendar: (month: string) =>
    getIfAny<{ calendars?: { day: number; learning?: boolean }[] | null }>(
      englishAddress(englishPaths.GET_MEMO_COURSE_CALENDAR, {}, { month }),
    ),
  /** Nothing for a day without the device. */
  getMemoCourseDetail: (date: string) =>
    getIfAny<MemoDayAnswer>(englishAddress(englishPaths.GET_MEMO_COURSE_DETAIL, {}, { date })),
  // A bare array, without the count of a page.
  getMemoCourseDetailWords: (date: string) =>
    getIfAny<Sent<WordEntity[]>>(englishAddress(englishPaths.GET_MEMO_COURSE_REPORT_WRODS, {}, { date })),

  /** What can be wrong with a question. */
  getMemoFeedback: () => getIfAny<string[]>(englishAddress(englishPaths.GET_MEMO_FEEDBACK)),
  // The point's id goes in the body, together with the text.
  postKnowledge: (body: { knowledgePointId: Id; content: string }) =>
    post(englishAddress(englishPaths.POST_KNOWLEDGE_FEEDBACK), body),
  postMemoShareAction: (date: string) => post(englishAddress(englishPaths.POST_MEMO_SHARE), { date }),
};
