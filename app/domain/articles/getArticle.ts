import { getUserApi } from '@/framework/http/addresses';
import { oldGet } from '@/framework/http/requests';
import type { QueryParams } from '@/framework/utils/queryString';
import { commonPaths } from '../shared/commonPaths';

/** An article of the maker, as HTML. */
export const getArticle = (contentKey: number | string, query?: QueryParams) =>
  oldGet<{ content?: string }>(getUserApi(commonPaths.APP_HTML, { contentKey }, query));
