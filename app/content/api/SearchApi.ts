import { getUserApi } from '@/framework/http/addresses';
import { getIfAny } from '@/framework/http/requests';
import type { QueryParams } from '@/framework/utils/queryString';
import { contentPaths } from './contentPaths';

export interface SearchAnswer {
  resources?: object[];
  /** The kinds that there are tabs for. */
  tabs?: string[];
  total?: number;
  /** Goes along to where the results lead. */
  traceId?: string;
}

export const SearchApi = {
  getSearchSource: (params: QueryParams) =>
    getIfAny<SearchAnswer>(getUserApi(contentPaths.GET_SEARCH_SOURCE, {}, { ...params, v: 1 })),
};
