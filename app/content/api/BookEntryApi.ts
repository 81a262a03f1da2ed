import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, oldGet, oldPost, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PageRequest } from '@/widgets/lists/PagedList';
import { BookApi } from './BookApi';
import { bookPaths } from './bookPaths';

/** Finding a book that the device can't read yet, and asking for it. */
export const BookEntryApi = {
  getLatelyBookSearch: BookApi.getLatelyBookSearch,
  getISBNBookSearch: (isbnId: Id, query: PageRequest) =>
    getIfAny<object[]>(getUserApi(bookPaths.GET_ISBN_BOOK, { isbnId }, query)),
  getISBNBookInfo: (isbnCode: Id) =>
    oldGet<{ book?: { pic?: string } }>(getUserApi(bookPaths.GET_ISBN_BOOK_INFO, { isbnCode })),
  /** A new book by its ISBN and cover, or a word in favour of one that is being recorded. */
  postBookInputApply: (body: { isbn: string; cover: string } | { bookId: Id }) =>
    post<object>(getUserApi(bookPaths.POST_BOOK_INPUT_APPLY), body),
  getBookErrdataTags: () => getIfAny<object[]>(getUserApi(bookPaths.BOOK_ERRATA_TAGS)),

  // The server has these, too. No page asks for them yet.
  getLatelyBooks: (query: QueryParams) => oldGet(getUserApi(bookPaths.GET_LATELY_BOOK, {}, query)),
  getLatelyTimeBooks: (query: QueryParams) => oldGet(getUserApi(bookPaths.GET_DATE_BOOK, {}, query)),
  getLatelyCountBooks: (query: QueryParams) => oldGet(getUserApi(bookPaths.GET_COUNT_BOOK, {}, query)),
  getBookDetail: (bookId: Id) => oldGet(getUserApi(bookPaths.GET_BOOK_DETAIL, { bookId })),
  getUploadBookImageToken: () => oldGet(getUserApi(bookPaths.GET_BOOK_UOLOAD_IMAGE_TOKEN)),
  getBookCategories: (query: QueryParams) => oldGet(getUserApi(bookPaths.GET_BOOK_CATEGORY, {}, query)),
  getBooksWithCategeory: (categoryId: Id, query: QueryParams) =>
    oldGet(getUserApi(bookPaths.GET_BOOKS_WITH_CATEGORY, { categoryId }, query)),
  postBookError: (body: object) => oldPost(getUserApi(bookPaths.POST_BOOK_ERROR), body),
  postBookLanguage: (bookId: Id, body: object) => oldPost(getUserApi(bookPaths.POST_BOOK_LANGUAGE, { bookId }), body),
};
