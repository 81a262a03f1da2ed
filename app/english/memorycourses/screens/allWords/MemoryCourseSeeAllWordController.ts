/*
 * Loads the knowledge points of one course with a single request and hands them, with their total,
 * to the view. The parameter isSeeLearned picks the request here and the titles there. Mounting
 * creates the page before it starts the load, since results are shown through viewPage.
 */
import { BaseController, LoadedValue } from '@/framework';
import type { Id } from '@/framework/records/Id';
import { readPage } from '../../../records/readPage';
import { MemoryCourseApi } from '../../api/MemoryCourseApi';
import { KnowledgePoint } from '../../records/KnowledgePoint';
import { MemoryCourseSeeAllWordView } from './MemoryCourseSeeAllWordView';

interface MemoryCourseSeeAllWordParams {
  courseId?: Id;
  /** Only what the child has learned. */
  isSeeLearned?: boolean;
}

/**
 * The count can exceed the points: a total of 1200 comes with at most the 1000 rows that are asked
 * for.
 */
export interface Knowledge {
  points: KnowledgePoint[];
  count: number;
}

/** Nobody reads more of them. */
const ALL = { offset: 0, limit: 1000 };

/** What a course teaches, or what the child has learned of it. */
export class MemoryCourseSeeAllWordController extends BaseController<
  MemoryCourseSeeAllWordParams,
  MemoryCourseSeeAllWordView
> {
  private readonly knowledge = new LoadedValue<Knowledge>(this, {
    load: async () => {
      const { courseId = 0, isSeeLearned } = this.getParams();
      // Both are called detached from MemoryCourseApi, so they must not rely on `this`.
      const { getMemoryCourseDoneWordList, getMemoryCourseWordList } = MemoryCourseApi;
      const load = isSeeLearned ? getMemoryCourseDoneWordList : getMemoryCourseWordList;
      // An answer without a total counts its own rows: 37 rows give 37.
      const { rows: points, total: count = points.length } = readPage(KnowledgePoint, await load(courseId, ALL));
      return { points, count };
    },
    show: ({ value, status }) => this.viewPage?.reloadData({ value, status }),
  });

  override async controllerMount({ isSeeLearned = false }: MemoryCourseSeeAllWordParams): Promise<void> {
    const page = await this.initPageView(MemoryCourseSeeAllWordView, { isSeeLearned });
    page.on('onReloadPress', this.knowledge.reload);
    this.knowledge.load();
  }
}
