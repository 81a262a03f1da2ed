import type { PageQuery } from '@/domain/shared/ApiUtils';
import { getUserApi } from '@/framework/http/addresses';
import { getIfAny, oldGet, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import { BookApi } from './BookApi';
import { bookPaths } from './bookPaths';

/** Finding a book that the device can't read yet, and asking for it. */
export const BookEntryApi = {
  getLatelyBookSearch: BookApi.getLatelyBookSearch,
  getISBNBookSearch: (isbnId: Id, query: PageQuery) =>
    getIfAny<object[]>(getUserApi(bookPaths.GET_ISBN_BOOK, { isbnId }, { ...query })),
  getISBNBookInfo: (isbnCode: Id) =>
    oldGet<{ book?: { pic?: string } }>(getUserApi(bookPaths.GET_ISBN_BOOK_INFO, { isbnCode })),
  /** A new book by its ISBN and cover, or a word in favour of one that is being recorded. */
  postBookInputApply: (body: { isbn: string; cover: string } | { bookId: Id }) =>
    post<object>(getUserApi(bookPaths.POST_BOOK_INPUT_APPLY), body),
  getBookErrdataTags: () => getIfAny<object[]>(getUserApi(bookPaths.BOOK_ERRATA_TAGS)),
};
