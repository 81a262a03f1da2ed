import { type BaseController, type Loaded, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';

import { SyncBookReportEntity } from '../../records/SyncBookReportEntity';

/** The child hasn't begun with the lesson. */
export const NO_REPORT = '还没有学习报告哦';

/** What all reports of a lesson are opened with. */
export interface LessonReportParams {
  uid?: Id;
  title?: string;
}

interface ReportPage extends BaseController<LessonReportParams> {
  viewPage: (BaseController['viewPage'] & { reloadData(loaded: Loaded<SyncBookReportEntity>): void }) | undefined;
}

/** The report that a page is about, in one of the ways that the server tells it. */
export const lessonReport = (
  page: ReportPage,
  request: (uid: Id) => Promise<{ data?: Sent<SyncBookReportEntity> }>,
): LoadedValue<SyncBookReportEntity> =>
  new LoadedValue<SyncBookReportEntity>(page, {
    load: async () => SyncBookReportEntity.entityWithObject((await request(page.getParams().uid ?? 0)).data),
    show: (loaded) => page.viewPage?.reloadData(loaded),
  });
