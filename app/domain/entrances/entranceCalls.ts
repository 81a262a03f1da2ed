import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, post } from '@/framework/http/requests';
import type { QueryParams } from '@/framework/utils/queryString';
import { guardPaths } from '../parentRules/guardPaths';

/** Albums' uids, or folders of the net disk, in the order in which the device shows them. */
interface Contents {
  contents: string[];
}

const write =
  (path: 'POST_ENTRANCE_JOIN' | 'POST_ENTRANCE_DELETE' | 'POST_ENTRANCE_PATCH', version?: QueryParams) =>
  (resourceCode: string, body: Contents) =>
    post<string[]>(getUserApi(guardPaths[path], { resourceCode }, version), body);

/** What the device's entrances hold. The areas ask for different versions of some calls. */
export const createEntranceCalls = (versions: { list?: QueryParams; patch?: QueryParams } = {}) => ({
  getEntranceContentList: (resourceCode: string) =>
    getIfAny<string[]>(getUserApi(guardPaths.GET_ENTRANCE_CONTENT_LIST, { resourceCode }, versions.list)),
  postEntranceJoin: write('POST_ENTRANCE_JOIN'),
  /** The whole list in its new order. */
  postEntrancePatch: write('POST_ENTRANCE_PATCH', versions.patch),
  postEntranceDelete: write('POST_ENTRANCE_DELETE'),
});

export type EntranceCalls = ReturnType<typeof createEntranceCalls>;
