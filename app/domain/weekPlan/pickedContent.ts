import type { BaseController } from '@/framework';
import type { Id } from '@/framework/records/Id';
import type { BookRecord } from '@/widgets/books/BookRecord';

/** The pages that offer books and albums say so when one was picked for a schedule. */
export const CONTENT_PICKED = 'IS_SELECT_BOOK';

export interface PickedBook {
  type: 'book';
  item: BookRecord;
  /** The book was picked from a series, or from a set of them. */
  bookParentName?: string;
  bookListType?: string;
  bookSeriesId?: Id;
  bookSetSeriesId?: Id;
}

export interface PickedAlbum {
  type: 'reread';
  uid: Id;
  name: string;
}

type PickedContent = PickedBook | PickedAlbum;

/** Until the next one of the page's pickers opens, only this kind of content is taken. */
export const awaitContent = <Type extends PickedContent['type']>(
  page: BaseController,
  type: Type,
  onPick: (content: Extract<PickedContent, { type: Type }>) => void,
): void => {
  page.removeEventListener(CONTENT_PICKED);
  page.addEventListener<PickedContent>(CONTENT_PICKED, (content) => {
    // What is picked in a way that the host has opened over the page is meant for another one.
    if (content.type !== type || !page.isOnTopOfWay) return;
    page.removeEventListener(CONTENT_PICKED);
    onPick(content as Extract<PickedContent, { type: Type }>);
  });
};
