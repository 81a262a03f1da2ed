/*
 * Reads and changes the library of difficult points, the Memoro list and the points practised by
 * ear and aloud. The calls use `getUserApi` directly, so the version that `englishAddress` adds
 * isn't put in here. Tags serve to build a filter, which narrows the lists, and the uids of listed
 * points are what the reports and removals take.
 */
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, post, postQuestion, remove } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { PageAnswer } from '../../api/answers';
import type { HearReadReport } from '../records/HearReadEvaluationEntity';
import type { PracticeReport } from '../records/HearReadRecordEntity';
import type { KnowledgeCategory, KnowledgePointEntity } from '../records/KnowledgePointEntity';
import type { KnowledgeTagGroup, TagFilter } from '../records/KnowledgeTagGroup';
import { difficultyPaths as paths } from './paths';

/**
 * These lists are wrapped in `items`, while points come in a page with `datas`.
 */
type Items<Item> = Sent<{ items: Item[] }>;

/**
 * The body for adding or removing several points at once.
 */
interface Points {
  uids: Id[];
}

/** The identifiers of a point that was searched for. */
type FoundPoint = Pick<KnowledgePointEntity, 'uid' | 'knowledgeId' | 'libraryId' | 'explainId' | 'libraryType'>;

/** What the child finds hard, and how it practises that. */
export const KnowledgeApi = {
  getKnowledgeInfo: () => getIfAny<Items<KnowledgeCategory>>(getUserApi(paths.GET_KNOWLEDGE_INFO)),
  getKnowledgeTag: () => getIfAny<Items<KnowledgeTagGroup>>(getUserApi(paths.GET_KNOWLEDGE_TAG)),

  // Paging goes into the query and the filter into the body. `getKnowledgeList` puts both into the
  // query instead, with the filter last, so a filter key named `offset` or `limit` would replace
  // the paging.
  postKnowledgeMemoryList: (offset: number, limit: number, filter: TagFilter) =>
    postQuestion<PageAnswer<KnowledgePointEntity>>(
      getUserApi(paths.POST_KNOWLEDGE_MEMORY_LIST, {}, { offset, limit }),
      filter,
    ),
  /** The name is searched for. */
  getKnowledgeList: (offset: number, limit: number, filter: TagFilter | { name: string }) =>
    getIfAny<PageAnswer<KnowledgePointEntity>>(getUserApi(paths.GET_KNOWLEDGE_LIST, {}, { offset, limit, ...filter })),

  getSearchList: (query: { s: string }) =>
    getIfAny<PageAnswer<KnowledgePointEntity>>(getUserApi(paths.GET_KNOWLEDGE_SEARCH, {}, query)),
  // Picks the five identifiers out one by one, because a caller may pass a whole point and its
  // other fields would otherwise be sent too.
  addKnowledgeToLib: ({ uid, knowledgeId, libraryId, explainId, libraryType }: FoundPoint) =>
    post(getUserApi(paths.POST_ADD_KNOWLEDGE), { uid, knowledgeId, libraryId, explainId, libraryType }),
  addCustomMadeKnowledgeToLib: (body: { text: string; translate: string }) =>
    post(getUserApi(paths.POST_ADD_CUSTOM_KNOWLEDGE), body),

  // Shares its path with adding and listing points, so the request function alone tells them
  // apart.
  deleteKnowledgeLibList: (body: Points) => remove(getUserApi(paths.DELETE_KNOWLEDGE_LIB), body),
  // Adding and removing are both posts here, each with its own path.
  addMireloKnowledgeLibList: (body: Points) => post(getUserApi(paths.POST_MIRELO_ADD), body),
  removeMireloKnowledgeLibList: (body: Points) => post(getUserApi(paths.POST_MIRELO_REMOVE), body),

  /** Nothing for a point that the child hasn't practised yet. */
  getMemoryEvaluate: (uid: Id) => getIfAny<Sent<PracticeReport>>(getUserApi(paths.GET_MEMORY_EVALUATE, { uid })),

  getHearReadEvaluate: (uid: Id) => get<Sent<HearReadReport>>(getUserApi(paths.GET_HEAR_READ_EVALUATE, { uid })),
  // Takes the sort order as well, and the type allows just one value. The tags for this filter
  // come from `getKnowledgeHearReadTag`, not from those of the library.
  postKnowledgeHearReadList: (offset: number, limit: number, sort: '-created', filter: TagFilter) =>
    postQuestion<PageAnswer<KnowledgePointEntity>>(
      getUserApi(paths.POST_HEAR_READ_LIST, {}, { offset, limit, sort }),
      filter,
    ),
  getKnowledgeHearReadTag: () => getIfAny<Items<KnowledgeTagGroup>>(getUserApi(paths.GET_HEAR_READ_TAG)),
  deleteHearReadLibList: (body: Points) => remove(getUserApi(paths.DELETE_HEAR_READ), body),
};
