/*
 * Reads pages made of cards, and developers' test answers, from the user API with GET requests.
 * The values that belong in the path, such as a page or card id, are handed over apart from the
 * query. A page is first read whole by its code; later calls name one card by its id, so the rest
 * of the page needn't be asked for.
 */
import { commonPaths } from '@/domain/shared/commonPaths';
import { getUserApi } from '@/framework/http/addresses';
import { get, getIfAny } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';

/** Pages that the server composes of cards. The test calls are for developers. */
export const PageCardApi = {
  testPaging: (pageNum: number, query: QueryParams) => get(getUserApi(commonPaths.GET_TEST_PAGING, { pageNum }, query)),

  testDetail: (query: QueryParams) => get(getUserApi(commonPaths.GET_TEST_DETAIL, {}, query)),

  testError: (query: QueryParams) => get(getUserApi(commonPaths.GET_TEST_ERROR, {}, query)),

  testCustError: (query: QueryParams) => get(getUserApi(commonPaths.GET_TEST_CUST_ERROR, {}, query)),

  /** The cards are opaque: the host's card view reads them. */
  getPageCards: (pageCode: string, query: QueryParams) =>
    getIfAny<{ datas?: object[] | null }>(getUserApi(commonPaths.GET_PAGECARD_NEW, { pageCode }, query)),

  // The page number goes into the query, while the card's id is a path value.
  getPageCardsRefresh: (cardId: Id, page: number) =>
    get<object>(getUserApi(commonPaths.GET_PAGECARD_REFRESH, { cardId }, { page })),

  getPageCardsSwitchTab: (cardId: Id, tabId: Id) =>
    get<object>(getUserApi(commonPaths.GET_PAGECARD_SWITCHTAB, { cardId }, { tabId })),
};
