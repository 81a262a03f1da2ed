/*
 * Fetches one page of the books behind a card, from one of two calls picked by the kind of card,
 * and brings both answers into the same shape.
 */
import { ApiUtils } from '@/domain/shared/ApiUtils';
import type { Id } from '@/framework/records/Id';
import type { BookRecord } from '@/widgets/books/BookRecord';
import type { Page, PageRequest } from '@/widgets/lists/PagedList';
import { BookApi } from '../../api/BookApi';

export interface CardBooksParams {
  /** The card. */
  uid?: Id;
  title?: string;
  /** The card is one of the newer home pages. */
  newcard?: boolean;
}

export async function loadCardBooks(
  { uid = 0, newcard }: CardBooksParams,
  request: PageRequest,
): Promise<Page<BookRecord>> {
  const page = newcard
    ? (await ApiUtils.getCardMoreNew(uid, request)).data
    : await BookApi.getBookHomeMore(uid, request);
  // An empty answer becomes no rows and an undefined total.
  return { rows: page?.lists ?? [], total: page?.total };
}
