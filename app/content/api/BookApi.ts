/*
 * Gathers the requests about picture books in one stateless object, from the catalogue and series
 * to single books and the family's own lists. An entry fills a path from bookPaths and hands the
 * address to one of the request functions; the function chosen and the type given with it settle
 * what a caller gets back. The entries of readingCalls are spread in last, so one with a name used
 * above would replace it.
 */
import { getCommonIds, getUserApi } from '@/framework/http/addresses';
import { get, getIfAny, oldGet, post, postQuestion, remove } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PageRequest } from '@/widgets/lists/PagedList';
import type { BookDetail } from '../records/BookDetail';
import { bookPaths } from './bookPaths';
import { readingCalls } from './readingCalls';

/**
 * Both fields are optional: a missing list and a missing count have to be handled by the caller.
 */
export interface BookPage {
  datas?: object[];
  count?: number;
}

/** Series, and sets of them, are shared alike. */
export type BookListKind = 'bookList' | 'bookListGroup';

/**
 * Shared by the calls that differ only in their path. The id goes into the path, everything else
 * into the query.
 */
const bookListPage = (path: string, bookListId: Id, query: QueryParams) =>
  getIfAny<BookPage>(getUserApi(path, { bookListId }, query));

/** Picture books: the catalogue, the family's shelf and wishes, and what the child has read. */
export const BookApi = {
  getBookHomeInfo: (query: PageRequest) =>
    oldGet<{ cards?: object[] }>(getUserApi(bookPaths.BOOK_HOME_INFO, {}, query)),
  // The card's id picks the card and the query picks the page within it.
  getBookHomeMore: (pageCardId: Id, query: PageRequest) =>
    oldGet<{ total?: number; lists?: object[] }>(getUserApi(bookPaths.BOOK_HOME_MORE, { pageCardId }, query)),

  // ---- Cards and categories ----
  getBookCardGroup: () => getIfAny<object[]>(getUserApi(bookPaths.BOOK_CARD_GROUP)),
  getBookCardClassify: (groupUid: Id) =>
    getIfAny<object[]>(getUserApi(bookPaths.BOOK_CARD_GROUP_CLASSIFY, { groupUid })),
  // Both ids belong to the path: the group and the category within it.
  getBookCardData: (groupUid: Id, categoryUid: Id, query: QueryParams) =>
    getIfAny<BookPage>(getUserApi(bookPaths.BOOK_CARD_CLASSIFY_DATA, { groupUid, categoryUid }, query)),
  getBookClassifyNew: () => getIfAny<object[]>(getUserApi(bookPaths.BOOK_CLASSIFY_NEW)),
  getBooksWithClassify: (categoryId: Id, query: QueryParams) =>
    oldGet(getUserApi(bookPaths.BOOK_DATA_WITH_CLASSIFY, { categoryId }, query)),
  // Takes the same arguments as getBooksWithClassify but uses another path and another request
  // function, so the two answers can't be swapped without checking their callers.
  getBooksWithClassifyNew: (categoryId: Id, query: QueryParams) =>
    getIfAny<BookPage>(getUserApi(bookPaths.BOOK_DATA_WITH_CLASSIFY_NEW, { categoryId }, query)),
  getLatestBooksFilters: () => getIfAny<object[]>(getUserApi(bookPaths.BOOK_LATEST_FILTERS)),
  // Typed as a plain list, unlike the neighbouring calls that answer with a BookPage.
  getLatestBooks: (query: QueryParams) => getIfAny<object[]>(getUserApi(bookPaths.BOOK_LATEST, {}, query)),

  // ---- Series ----
  getBookSeriesDetail: (categoryId: Id, query: QueryParams) =>
    oldGet(getUserApi(bookPaths.BOOK_SERIES_DETAIL, { categoryId }, query)),
  getBookDetailRecommend: (categoryId: Id, query: QueryParams) =>
    oldGet(getUserApi(bookPaths.BOOK_RECOMMEND_DETAIL, { categoryId }, query)),
  getGroupDetailInfo: (groupId: Id, query: QueryParams) =>
    oldGet(getUserApi(bookPaths.GROUP_DETAIL_INFO, { groupId }, query)),
  // The only entry here that awaits something before asking: the ids are part of the path. A
  // missing id becomes 0, and a failure to get them rejects the call before any request is made.
  getAlbumList: async (query: QueryParams) => {
    const { userId = 0, deviceId = 0 } = await getCommonIds();
    return oldGet(getUserApi(bookPaths.GROUP_ALBUMS, { userId, deviceId }, query));
  },
  getBooksWithSeries: (seriesUid: Id, query: QueryParams) =>
    getIfAny(getUserApi(bookPaths.BOOK_DATA_WITH_SERIES, { seriesUid }, query)),
  getBooksWithSeriesNew: (bookListId: Id, query: QueryParams) =>
    bookListPage(bookPaths.GET_BOOKS_WITH_SERIES, bookListId, query),
  getSeriesChildList: (bookListId: Id, query: QueryParams) =>
    bookListPage(bookPaths.GET_SERIES_CHILD_LIST, bookListId, query),
  getSeriesBookList: (bookListId: Id, query: QueryParams) =>
    bookListPage(bookPaths.GET_GROUP_CHILD_BOOK_LIST, bookListId, query),
  // The query is spread after the keyword, so a keyword inside the query would replace the
  // argument.
  getRecommendFromSearch: (bookListId: Id, keyword: string, query: QueryParams) =>
    bookListPage(bookPaths.GET_SEARCH_RECOMMEND_BOOK, bookListId, { keyword, ...query }),
  getBookSeriesDetailRealNew: (bookListId: Id) =>
    get<object>(getUserApi(bookPaths.BOOK_SERIESREAL_DETAIL_NEW, { bookListId })),
  getBookSeriesSetsNew: (bookListId: Id) => get<object>(getUserApi(bookPaths.BOOK_SERIES_SETS_NEW, { bookListId })),
  // The kind goes into the query, so one path serves both a series and a set of them.
  getShareInfoWithSeries: (bookListId: Id, type: BookListKind) =>
    get<{ name?: string; desc?: string; shareUrl?: string }>(
      getUserApi(bookPaths.GET_SHARE_WITH_SERIES, { bookListId }, { type }),
    ),
  postDoShareWithSeries: (bookListId: Id, type: BookListKind) =>
    post(getUserApi(bookPaths.POST_BOOKSERIES_DOSHARE, { bookListId }, { type })),
  // Sends no body; the id in the path is all that it passes on.
  postBookSeriesDoThumb: (bookListId: Id) => post(getUserApi(bookPaths.POST_BOOKSERIES_DOTHUMB, { bookListId })),

  // ---- One book ----
  getBookDetail: (bookId: Id) => get<BookDetail>(getUserApi(bookPaths.BOOK_DETAIL, { bookId })),
  getBookDetailShare: (bookId: Id) =>
    get<{ qrCodeLink?: string; shareText?: string }>(getUserApi(bookPaths.BOOK_DETAIL_SHARE, { bookId })),
  postBookLanguage: (bookId: Id, body: { lang: string }) =>
    post(getUserApi(bookPaths.BOOK_LANGUAGE_CHANGE, { bookId }), body),

  // ---- The family's books ----
  getBookGrindEarList: (query: QueryParams) => getIfAny<BookPage>(getUserApi(bookPaths.BOOK_GRIND_EAR, {}, query)),
  // The ids are expected as one string, so the caller joins them beforehand.
  getTrackListByIds: (query: { ids: string }) =>
    oldGet<{ tracks?: object[] }>(getUserApi(bookPaths.BOOK_TRACKS, {}, query)),
  getBookShelfData: (query: QueryParams) => getIfAny<BookPage>(getUserApi(bookPaths.BOOK_SHELF, {}, query)),
  getBookWishList: (query: QueryParams) => getIfAny<BookPage>(getUserApi(bookPaths.BOOK_WISHES, {}, query)),
  postBookAddWish: (bookId: Id) => post(getUserApi(bookPaths.POST_BOOK_WISH, { bookId })),
  // Uses the same path as getBookWishList with another request function. The ids travel in the
  // query as one value: [3, 5] becomes '3,5'. An empty list is not stopped here and gives an empty
  // value.
  deleteBookWish: (uids: readonly Id[]) => remove(getUserApi(bookPaths.BOOK_WISHES, {}, { uids: uids.join(',') })),
  // A question sent as a post: the type and name go into the body, the remaining values into the
  // query, and the answer is typed as a page of books.
  postCollectionBookList: (body: { type: string; name?: string }, query: QueryParams) =>
    postQuestion<BookPage>(getUserApi(bookPaths.POST_COLLECTION_BOOK_LIST, {}, query), body),
  // Paging and search values are merged into one query. The search is spread last, so it wins
  // where both have the same field: an offset of 20 in the paging and 0 in the search sends 0.
  getLatelyBookSearch: (query: PageRequest, search: QueryParams) =>
    getIfAny<{ resources?: object[]; total?: number }>(
      getUserApi(bookPaths.SEARCH_LATELY_BOOK, {}, { ...query, ...search }),
    ),

  ...readingCalls,
};
