import { commonPaths } from '@/domain/shared/commonPaths';
import { getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';
import type { QueryParams } from '@/framework/utils/queryString';

/** Pages that the server composes of cards. The test calls are for developers. */
export const PageCardApi = {
  testPaging: async (pageNum: number, query: QueryParams) =>
    HttpWrap.promiseNewGet(await getUserApi(commonPaths.GET_TEST_PAGING, { pageNum }, query)),

  testDetail: async (query: QueryParams) =>
    HttpWrap.promiseNewGet(await getUserApi(commonPaths.GET_TEST_DETAIL, {}, query)),

  testError: async (query: QueryParams) =>
    HttpWrap.promiseNewGet(await getUserApi(commonPaths.GET_TEST_ERROR, {}, query)),

  testCustError: async (query: QueryParams) =>
    HttpWrap.promiseNewGet(await getUserApi(commonPaths.GET_TEST_CUST_ERROR, {}, query)),

  /** The cards are opaque: the host's card view reads them. */
  getPageCards: async (pageCode: string, query: QueryParams) =>
    HttpWrap.promiseNewGet<{ datas?: object[] | null } | null>(
      await getUserApi(commonPaths.GET_PAGECARD_NEW, { pageCode }, query),
    ),

  getPageCardsRefresh: async (cardId: number | string, page: number) =>
    HttpWrap.promiseNewGet<object | null>(await getUserApi(commonPaths.GET_PAGECARD_REFRESH, { cardId }, { page })),

  getPageCardsSwitchTab: async (cardId: number | string, tabId: number | string) =>
    HttpWrap.promiseNewGet<object | null>(await getUserApi(commonPaths.GET_PAGECARD_SWITCHTAB, { cardId }, { tabId })),
};
