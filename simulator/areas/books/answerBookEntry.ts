/*
 * Answers the search for books by title or ISBN and the requests to have a missing book recorded.
 * A request is kept in the world's map of requested books, where the next lookup of its ISBN finds
 * it. Urging the coming book sets a flag that belongs to this one call of answerBookEntry.
 */
import { BookApi } from '@/content/api/BookApi';
import { BookEntryApi } from '@/content/api/BookEntryApi';
import { bookPaths } from '@/content/api/bookPaths';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo, oldAnswerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { addressOfUpload } from '../../server/uploads';
import { booksOf, requestedOf } from './catalogue';

/** Known only to the printer: nobody has taken it into the catalogue. */
export const UNKNOWN_ISBN = '9787500099999';
/** Being recorded. */
export const COMING_ISBN = '9787500088888';

export function answerBookEntry(server: SimulatedServer): void {
  const { world } = server;
  const requested = requestedOf(world);
  const coming = { uid: 7999, title: '会飞的外婆', coverUrl: samplePicture('book', '会飞的外婆'), applyCnt: 12 };
  let isUrged = false;
  // Built anew for each answer, so that it shows the flag as it is now. Urging raises the count
  // from 12 to 13, and urging again leaves it at 13, since a flag adds at most one.
  const describeComing = () => ({
    ...coming,
    access: isUrged ? 'applied' : 'internal',
    applyCnt: coming.applyCnt + Number(isUrged),
  });
  server
    .on(
      'GET',
      bookPaths.SEARCH_LATELY_BOOK,
      answerTo(BookApi.getLatelyBookSearch, ({ query }) => {
        // A missing keyword matches each title, so the search then pages through all books.
        const { datas: resources, count: total } = pageOf(
          booksOf(world).filter(({ title }) => title.toLowerCase().includes((query.keyword ?? '').toLowerCase())),
          query,
        );
        return { resources, total };
      }),
    )
    .on(
      'GET',
      bookPaths.GET_ISBN_BOOK,
      answer(({ params: { isbnId = '' } }) => {
        // The coming book is looked for first, then the requests, then the catalogue. An ISBN
        // found in none of them gives an empty list, not a refusal.
        if (isbnId === COMING_ISBN) return [describeComing()];
        const request = requested.get(isbnId);
        if (request) {
          const { uid, cover, count } = request;
          return [{ uid, title: '已申请录入', coverUrl: cover, access: 'applied', applyCnt: count }];
        }
        return booksOf(world).filter(({ isbn }) => isbn === isbnId);
      }),
    )
    .on(
      'GET',
      bookPaths.GET_ISBN_BOOK_INFO,
      oldAnswerTo(BookEntryApi.getISBNBookInfo, ({ params }) => ({
        book: { pic: params.isbnCode === UNKNOWN_ISBN ? undefined : samplePicture('book', '新绘本') },
      })),
    )
    .on<{ isbn?: string; cover?: string; bookId?: number }>(
      'POST',
      bookPaths.POST_BOOK_INPUT_APPLY,
      answer(({ body: { isbn, cover = '', bookId } }) => {
        // With a bookId, the request urges a book that is being recorded already, and nothing goes
        // into the map.
        if (bookId) {
          isUrged = true;
          return describeComing();
        }
        // A cover that is a web address already stays as it is. Anything else is taken for an
        // upload and turned into its address.
        const coverUrl = cover.startsWith('http') ? cover : addressOfUpload(cover);
        // The size is read before the entry goes in, so with no requests yet the first one gets
        // uid 8000 and the next ISBN 8001.
        requested.set(isbn ?? '', { uid: 8000 + requested.size, cover: coverUrl, count: 1 });
        return undefined;
      }),
    )
    .on(
      'GET',
      bookPaths.BOOK_ERRATA_TAGS,
      answer(() =>
        ['识别错误', '音画不一致', '缺页', '读音错误', '音量太小', '翻页没反应'].map((name, index) => ({
          uid: index + 1,
          name,
        })),
      ),
    );
}
