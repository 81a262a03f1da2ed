import type { PageQuery } from '@/domain/shared/ApiUtils';
import { getUserApi } from '@/framework/http/addresses';
import { HttpWrap } from '@/framework/http/HttpWrap';
import { get, post } from '@/framework/http/requests';
import type { QueryParams } from '@/framework/utils/queryString';
import { BookApi } from './BookApi';
import { bookPaths } from './bookPaths';

type Id = number | string;

const oldGet = async <T extends object = object>(path: string, values = {}, query: QueryParams = {}) =>
  HttpWrap.promiseGet<T>(await getUserApi(path, values, query));

const oldPost = async (path: string, values: Record<string, Id>, body: object) =>
  HttpWrap.promisePost(await getUserApi(path, values), body);

/** Finding a book that the device can't read yet, and asking for it. */
export const BookEntryApi = {
  getLatelyBookSearch: BookApi.getLatelyBookSearch,
  getISBNBookSearch: (isbnId: Id, query: PageQuery) =>
    get<object[] | undefined>(getUserApi(bookPaths.GET_ISBN_BOOK, { isbnId }, { ...query })),
  getISBNBookInfo: (isbnCode: Id) => oldGet<{ book?: { pic?: string } }>(bookPaths.GET_ISBN_BOOK_INFO, { isbnCode }),
  /** A new book by its ISBN and cover, or a word in favour of one that is being recorded. */
  postBookInputApply: (body: { isbn: string; cover: string } | { bookId: Id }) =>
    post<object | undefined>(getUserApi(bookPaths.POST_BOOK_INPUT_APPLY), body),
  getBookErrdataTags: () => get<object[] | undefined>(getUserApi(bookPaths.BOOK_ERRATA_TAGS)),

  getLatelyBooks: (query: QueryParams) => oldGet(bookPaths.GET_LATELY_BOOK, {}, query),
  getLatelyTimeBooks: (query: QueryParams) => oldGet(bookPaths.GET_DATE_BOOK, {}, query),
  getLatelyCountBooks: (query: QueryParams) => oldGet(bookPaths.GET_COUNT_BOOK, {}, query),
  getBookDetail: (bookId: Id) => oldGet(bookPaths.GET_BOOK_DETAIL, { bookId }),
  getUploadBookImageToken: () => oldGet(bookPaths.GET_BOOK_UOLOAD_IMAGE_TOKEN),
  getBookCategories: (query: QueryParams) => oldGet(bookPaths.GET_BOOK_CATEGORY, {}, query),
  getBooksWithCategeory: (categoryId: Id, query: QueryParams) =>
    oldGet(bookPaths.GET_BOOKS_WITH_CATEGORY, { categoryId }, query),
  postBookError: (body: object) => oldPost(bookPaths.POST_BOOK_ERROR, {}, body),
  postBookLanguage: (bookId: Id, body: object) => oldPost(bookPaths.POST_BOOK_LANGUAGE, { bookId }, body),
};
