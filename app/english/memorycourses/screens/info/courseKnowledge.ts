import type { Id } from '@/framework/records/Id';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import type { CodedTab } from '@/widgets/tabs/PagedTabs';
import { readPage } from '../../../records/readPage';
import { MemoryCourseApi } from '../../api/MemoryCourseApi';
import { KnowledgePoint, MemoryCourseGroupEntity } from '../../records/KnowledgePoint';

/** A part of a course's knowledge: what the child has learned, or all of it. */
export interface KnowledgeSection {
  name: string;
  isSeeLearned: boolean;
  /** There can be more than the points at hand. */
  count: number;
  points: KnowledgePoint[];
}

/** What a tab of the course shows: sections, or titles with the points under them. */
export type KnowledgeRow = { section: KnowledgeSection } | { title: string } | { point: KnowledgePoint };

export const KNOWLEDGE: CodedTab = { code: '1', name: '知识' };
export const QUESTION_TYPES: CodedTab = { code: '2', name: '知识题型' };

async function loadSections(courseId: Id, request: PageRequest): Promise<Page<KnowledgeRow>> {
  const [learned, all] = await Promise.all([
    MemoryCourseApi.getMemoryCourseDoneWordList(courseId, request),
    MemoryCourseApi.getMemoryCourseWordList(courseId, request),
  ]);
  const toSection = (name: string, isSeeLearned: boolean, answer: typeof all): KnowledgeSection => {
    const { rows: points, total: count = points.length } = readPage(KnowledgePoint, answer);
    return { name, isSeeLearned, count, points };
  };
  const sections = [toSection('已新学知识', true, learned), toSection('课程内所有知识', false, all)];
  return { rows: sections.filter(({ count }) => count > 0).map((section) => ({ section })), isOver: true };
}

async function loadGroups(courseId: Id, request: PageRequest): Promise<Page<KnowledgeRow>> {
  const { rows: groups, total } = readPage(
    MemoryCourseGroupEntity,
    await MemoryCourseApi.getMemoryCourseInfo(courseId, request),
  );
  const rows = groups.flatMap(({ type, num, dtos }) => [
    { title: `${type}(${num}个)` },
    ...dtos.map((point) => ({ point })),
  ]);
  // Groups are counted, not what they hold.
  return { rows, isOver: groups.length === 0 || request.offset + request.limit >= (total ?? Infinity) };
}

export const loadKnowledge = (courseId: Id, { code }: CodedTab, request: PageRequest): Promise<Page<KnowledgeRow>> =>
  (code === KNOWLEDGE.code ? loadSections : loadGroups)(courseId, request);
