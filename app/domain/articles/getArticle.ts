import { getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';
import { commonPaths } from '../shared/commonPaths';

/** An article of the maker, as HTML. */
export const getArticle = async (contentKey: number | string) =>
  HttpWrap.promiseGet<{ content?: string }>(await getUserApi(commonPaths.APP_HTML, { contentKey }));
