/*
 * Looks up the followed textbook, its units and titles, and three kinds of report on a lesson.
 * These paths have no placeholders, so the subject and the ids all go into the query, and the
 * empty object only holds the place of the path values. The reports differ in nothing but their
 * path, which `getReport` binds beforehand.
 */
import { getIfAny } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { SyncBookReportEntity } from '../records/SyncBookReportEntity';
import type { SyncTextBookEntity } from '../records/SyncTextBookEntity';

import { englishAddress } from './englishAddress';
import { englishPaths } from './paths';

/** There is none of a lesson that the child hasn't begun. */
const getReport = (path: string) => (id: Id) => getIfAny<Sent<SyncBookReportEntity>>(englishAddress(path, {}, { id }));

/** The textbook that the child follows in a subject, and how its lessons were learned. */
export const syncStudyCalls = {
  // The subject alone selects the book. The ids are needed only by the other calls.
  getSyncSutdyTextBook: (type: 'en' | 'cn') =>
    getIfAny<Sent<SyncTextBookEntity>>(englishAddress(englishPaths.GET_TEXTBOOK_LEARNING, {}, { type })),
  getSyncSutdyTextBookReport: getReport(englishPaths.GET_TEXTBOOK_LEARNING_REPORT),
  getSyncSutdyTextBookReciteReport: getReport(englishPaths.GET_TEXTBOOK_LEARNING_REPORT_RECITE),
  getSyncSutdyTextBookTestReport: getReport(englishPaths.GET_TEXTBOOK_LEARNING_REPORT_TEST),
  getSyncSutdyTextBookUnits: (id: Id) =>
    getIfAny<Sent<SyncTextBookEntity[]>>(englishAddress(englishPaths.GET_TEXTBOOK_LEARNING_UNITS, {}, { id })),
  // Needs the unit's id besides the `id` that the list of units takes.
  getSyncSutdyTextBookUnitTitles: (id: Id, unitId: Id) =>
    getIfAny<Sent<SyncTextBookEntity[]>>(
      englishAddress(englishPaths.GET_TEXTBOOK_LEARNING_UINITS_TITLES, {}, { id, unitId }),
    ),
};
