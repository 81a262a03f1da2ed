/*
 * Answers the app's requests about book series and sets: details, likes, the books inside, search
 * and sharing. Each handler joins the catalogue's fixed series and sets, or its books, with what
 * the world remembers, such as the family's likes and wishes or the ratings drawn from comments.
 * The like handler writes into the same set that the detail handler reads, so a like shows in the
 * next detail reply.
 */
import { BookApi } from '@/content/api/BookApi';
import { bookPaths } from '@/content/api/bookPaths';
import { CommentType } from '@/framework/enums';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { ratingOf } from '../common/CommentMemory';
import { bookFamilyOf, booksOf, booksOfSeries, series, sets } from './catalogue';

export function answerSeries(server: SimulatedServer): void {
  const { world } = server;
  // Number() lets a uid arrive as text or as a number. An unknown one ends in a Refusal, so
  // callers can use the result without checking it.
  const findSeries = (uid: unknown) => {
    const found = series.find((each) => each.uid === Number(uid));
    if (!found) throw new Refusal('系列已下架', 404);
    return found;
  };
  // Copies each book, which reads its rating getters at that moment, and marks it by the family's
  // current wishes. The second book alone gets a recommendation; for the others the spread of
  // false adds nothing.
  const booksIn = (uid: unknown) =>
    booksOfSeries(booksOf(world), findSeries(uid).uid).map((book, index) => ({
      ...book,
      isFavorite: bookFamilyOf(world).wishes.includes(book.uid),
      ...(index === 1 && {
        recommendInfo: {
          name: '小米粒的妈妈',
          headImg: samplePicture('person', '卷发妈妈'),
          content: '孩子要求读了一个星期，每晚都笑得停不下来。',
        },
      }),
    }));
  server
    .on(
      'GET',
      bookPaths.BOOK_SERIESREAL_DETAIL_NEW,
      answer(({ params }) => {
        const found = findSeries(params.bookListId);
        const isThumb = bookFamilyOf(world).liked.has(found.uid);
        const rating = ratingOf(world, CommentType.booklist, found.uid);
        // The catalogue's count stays untouched and the family's own like is added on the way out:
        // series 7302 has 213 thumbs, and 214 once liked. Since the likes are a set, liking twice
        // still adds one.
        return { ...found, ...rating, isThumb, thumbCnt: found.thumbCnt + Number(isThumb) };
      }),
    )
    .on(
      'POST',
      bookPaths.POST_BOOKSERIES_DOTHUMB,
      answer(({ params }) => void bookFamilyOf(world).liked.add(findSeries(params.bookListId).uid)),
    )
    .on(
      'GET',
      bookPaths.GET_BOOKS_WITH_SERIES,
      answer(({ params, query }) => pageOf(booksIn(params.bookListId), query)),
    )
    .on(
      'GET',
      bookPaths.GET_SERIES_CHILD_LIST,
      answer(({ params, query }) => pageOf(booksIn(params.bookListId), query)),
    )
    .on(
      'GET',
      bookPaths.GET_GROUP_CHILD_BOOK_LIST,
      answer(({ params, query }) => pageOf(series.slice((Number(params.bookListId) - 7401) * 3).slice(0, 3), query)),
    )
    .on(
      'GET',
      bookPaths.BOOK_SERIES_SETS_NEW,
      answer(({ params }) => {
        // findIndex gives -1 for an unknown uid, which Math.max turns into the first set instead
        // of a refusal. For 7402 the index is 1, so the reply carries the series at positions 3 to
        // 5, which are 7304 to 7306.
        const index = Math.max(
          0,
          sets.findIndex(({ uid }) => uid === Number(params.bookListId)),
        );
        const rating = ratingOf(world, CommentType.booklistgroup, params.bookListId);
        return { ...sets[index], ...rating, words: series.slice(index * 3, index * 3 + 3) };
      }),
    )
    .on(
      'GET',
      bookPaths.GET_SEARCH_RECOMMEND_BOOK,
      answer(({ query }) => {
        // The match is case-sensitive. This reply calls the title "name", hence the renaming
        // below.
        const found = booksOf(world).filter(({ title }) => title.includes(query.keyword ?? ''));
        return pageOf(
          found.map(({ title: name, ...book }, index) => ({ ...book, name, canRecommend: index !== 1 })),
          query,
        );
      }),
    )
    .on(
      'GET',
      bookPaths.GET_SHARE_WITH_SERIES,
      answerTo(BookApi.getShareInfoWithSeries, ({ params, query }) => ({
        name: '一起来读这套绘本',
        desc: '每晚十分钟，陪孩子读完一整个系列',
        shareUrl: `https://m.velko.example/${query.type}/${params.bookListId}`,
      })),
    )
    .on(
      'POST',
      bookPaths.POST_BOOKSERIES_DOSHARE,
      answer(() => undefined),
    );
}
