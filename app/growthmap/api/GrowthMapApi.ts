import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, oldGet, oldPost, oldPostQuestion } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { PageRequest } from '@/widgets/lists/PagedList';
import type { CloudSpaceChange } from '../records/CloudSpaceChange';
import type { GrowthMapData } from '../records/GrowthMapData';
import type { GrowthMapNodeInfo } from '../records/GrowthMapNodeInfo';
import type { OralResultRecord } from '../records/OralResultRecord';
import type { OralTheme } from '../records/OralTheme';
import { growthMapPaths } from './paths';

/** Growth maps, the oral practice of their levels, and what has changed the cloud space. */
export const GrowthMapApi = {
  getGameAllNode: (subjectId: Id, query: { offset: number }) =>
    oldGet<Sent<GrowthMapData>>(getUserApi(growthMapPaths.GET_GAME_ALL_NODE, { subjectId }, query)),

  /** One content of a map. The server takes it that the child is there now, and has read it if it is an article. */
  getGameNodeInfo: (uid: Id) =>
    oldGet<Sent<GrowthMapNodeInfo>>(getUserApi(growthMapPaths.GET_GAGE_NODE_INFO, { subjectId: uid })),

  /** Where the exercise of a theme can be fetched; no address when there is none. */
  getOralPackage: async (query: { themeId: Id }) =>
    oldGet<{ zipQiNiuKeyUrl?: string | null }>(getUserApi(growthMapPaths.GET_ORAL_PACKAGE, {}, query)),

  postOralResult: async (result: OralResultRecord) => oldPost(getUserApi(growthMapPaths.POST_ORAL_RESULT), result),

  /** The id of a new practice run. */
  getOralUUID: () => oldPostQuestion<{ uuid?: string }>(getUserApi(growthMapPaths.GET_ORAL_UUID)),

  getOralRecord: async (query: PageRequest) =>
    oldGet<{ evaluationLogs?: Sent<OralTheme>[] | null }>(getUserApi(growthMapPaths.GET_ORAL_RECORD, {}, query)),

  getCloudSpaceDetail: (query: PageRequest) =>
    getIfAny<{ count?: number; offset?: number; datas?: Sent<CloudSpaceChange>[] | null }>(
      getUserApi(growthMapPaths.GET_CLOUD_SPACE_DETAIL_NEW, {}, query),
    ),
};
