/*
 * Answers the pages around picture books: home, categories, latest books, word cards, details,
 * shelf, wishes and book lists. The handlers read the catalogue and the family's data of the
 * server's world at each request. Shelf and wishes hold just uids, which find turns into books,
 * and pageOf cuts the lists into pages. Changes to a book's language or to the wishes are written
 * straight into that data, where later requests read them.
 */
import { BookApi } from '@/content/api/BookApi';
import { bookPaths } from '@/content/api/bookPaths';
import { commonPaths } from '@/domain/shared/commonPaths';
import { samplePicture } from '../../media/sampleMedia';
import { pageOf } from '../../server/answers';
import { answer, answerTo, oldAnswerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { bookFamilyOf, booksOf, hasBooks, latestRead, series, sets, trackOfBook } from './catalogue';

/**
 * Each category has a range of 20 uids for its subcategories: the third one of the third category
 * gets 7600 + 2 * 20 + 2 = 7642. The lengths must stay within the 12 names, of which each category
 * takes the first ones.
 */
const CATEGORIES = ['故事', '认知', '双语', '科普'].map((name, index) => ({
  uid: 7501 + index,
  name,
  iconUrl: samplePicture('sign', name),
  subCategories: Array.from({ length: [12, 3, 8, 5][index]! }, (_, place) => ({
    uid: 7600 + index * 20 + place,
    name: ['友谊', '勇气', '家庭', '动物', '自然', '交通', '节日', '情绪', '幼儿园', '睡前', '幽默', '冒险'][place]!,
  })),
}));

const BOXES = [
  { uid: 7701, name: '认字卡·第一盒', owned: true },
  { uid: 7702, name: '英语自然拼读卡', owned: true },
  { uid: 7703, name: '唐诗卡', owned: false },
].map((box) => ({
  ...box,
  coverUrl: samplePicture('book', box.name),
  cardCnt: 60,
  publisher: '小太阳出版社',
  info: '把卡片放到设备上，就能听到读音、例句和小故事。',
}));

const CHARACTERS = '日月水火山石田土木禾人口手足耳目';

/**
 * Starts over after the sixteenth character, so an index may be as large as it likes: 17 gives the
 * second one again.
 */
const describeCharacter = (index: number) => {
  const title = CHARACTERS[index % CHARACTERS.length]!;
  return { title, coverUrl: samplePicture('letter', title) };
};

const LATEST = 18;

/**
 * The remainder of a book's uid divided by 3 that stands for each kind, as the latest books use
 * it.
 */
const KINDS: Record<string, number> = { audio: 0, touch: 1, interact: 2 };

export function answerBooks(server: SimulatedServer): void {
  const { world } = server;
  // Functions rather than constants, so that handlers see the current state. The wishes in
  // particular are replaced by a new array when some are removed.
  const books = () => booksOf(world);
  const family = () => bookFamilyOf(world);
  // Returns a copy, so the mark for a wish never gets into the catalogue's own book.
  const withWish = <Book extends { uid: number }>(book: Book) => ({
    ...book,
    isFavorite: family().wishes.includes(book.uid),
  });
  // Path parameters are text, hence the conversion. The result is the catalogue's book itself,
  // which the change of language relies on.
  const find = (uid: unknown) => {
    const book = books().find((each) => each.uid === Number(uid));
    if (!book) throw new Refusal('绘本已下架', 404);
    return book;
  };
  // One uid without a book refuses the whole list, because find throws.
  const byUids = (uids: readonly number[]) => uids.map(find);
  const toItem = (book: { uid: number; title: string; coverUrl: string; mask: object[] }) => ({
    image: book.coverUrl,
    title: book.title,
    mask: book.mask,
    jump: { code: 'CartoonbookDetail', params: { uid: book.uid } },
  });

  // The home page has one page of cards: an offset other than '0' gets an empty list, which ends
  // the scrolling. The row of books read lately is left out when there are none.
  server
    .on(
      'GET',
      bookPaths.BOOK_HOME_INFO,
      oldAnswerTo(BookApi.getBookHomeInfo, ({ query }) => ({
        cards:
          query.offset === '0'
            ? [
                {
                  type: 'cardStyle_2',
                  ceil: [
                    ['书架', 'BookrackHome'],
                    ['分类', 'BookClassify'],
                    ['最新', 'BookLatest'],
                    ['报告', 'BookStudyDay'],
                    ['心愿单', 'BookWishList'],
                  ].map(([text = '', code]) => ({ text, icon: samplePicture('sign', text), jump: { code } })),
                },
                {
                  type: 'cardStyle_17',
                  title: '今晚读什么',
                  allButton: {
                    text: '查看更多',
                    jump: { code: 'BookSeriesList', params: { uid: 1, title: '今晚读什么' } },
                  },
                  ceil: books().slice(0, 6).map(toItem),
                },
                {
                  type: 'cardStyle_14',
                  title: '好看的系列',
                  allButton: { text: '我的系列', jump: { code: 'BookrackSeriesHome' } },
                  ceil: series.slice(0, 4).map(({ uid, name, coverUrl, cardUrl }) => ({
                    title: name,
                    image: coverUrl,
                    longImage: cardUrl,
                    jump: { code: 'BookSeriesReal', params: { uid } },
                  })),
                },
                ...(latestRead(world).length > 0
                  ? [
                      {
                        type: 'cardStyle_17',
                        title: '最近读过',
                        allButton: {
                          text: '查看更多',
                          jump: { code: 'ReadBookList', params: { title: '最近读过', isLatestRead: true } },
                        },
                        ceil: latestRead(world).slice(0, 6).map(toItem),
                      },
                    ]
                  : []),
              ]
            : [],
      })),
    )
    .on(
      'GET',
      bookPaths.BOOK_HOME_MORE,
      oldAnswerTo(BookApi.getBookHomeMore, ({ query }) => {
        // This page expects the names lists and total instead of datas and count.
        const { datas: lists, count: total } = pageOf(books(), query);
        return { lists, total };
      }),
    )
    .on(
      'GET',
      commonPaths.GET_LATEST_READ_BOOK,
      answer(() => latestRead(world).slice(0, LATEST)),
    )
    .on(
      'GET',
      bookPaths.BOOK_CLASSIFY_NEW,
      answer(() => CATEGORIES),
    )
    .on(
      'GET',
      bookPaths.BOOK_DATA_WITH_CLASSIFY_NEW,
      answerTo(BookApi.getBooksWithClassifyNew, ({ params, query }) => {
        // Books belong to a category by remainder, so that any id finds a stable share of them:
        // 7643 % 5 is 3, which picks the books whose uid leaves 3 and the fourth series.
        const kind = Number(params.categoryId) % 5;
        // filter makes a new array, so sorting or reversing it below doesn't disturb the
        // catalogue.
        const found = books().filter(({ uid }) => uid % 5 === kind);
        if (query.order === 'play') found.sort((a, b) => b.commentCnt - a.commentCnt);
        if (query.order === 'updated') found.reverse();
        const { datas, ...place } = pageOf(found, query);
        // The series heads the first page on top of the books. It is added after paging, so
        // neither the count nor the offsets of the books include it.
        const own = query.offset === '0' ? [{ type: 0, series: series[kind] }] : [];
        // The type tells the two sorts of rows apart: 0 holds a series, 1 a book.
        return { ...place, datas: [...own, ...datas.map((book) => ({ type: 1, book }))] };
      }),
    )
    .on(
      'GET',
      bookPaths.BOOK_LATEST_FILTERS,
      answer(() => [
        {
          name: '年龄',
          field: 'age',
          options: ['全部年龄', '0-3岁', '4-6岁', '7岁以上'].map((name, index) => ({ name, value: String(index) })),
        },
        {
          name: '语言',
          field: 'lang',
          options: ['全部语言', '中文', '英文'].map((name, index) => ({ name, value: String(index) })),
        },
      ]),
    )
    .on(
      'GET',
      bookPaths.BOOK_LATEST,
      answer(({ query }) => {
        // 0 is the option for all ages, and a missing filter means the same.
        const age = Number(query['filter:age'] ?? 0);
        // Kind and age are both read from the uid. A uid of 13 leaves 1 when divided by 3 and 1
        // when divided by 4, so it shows under touch, for all ages and for age 1. A type that
        // KINDS doesn't know matches no book.
        const found = books().filter(
          ({ uid }) => uid % 3 === KINDS[query.type ?? 'touch'] && (age === 0 || uid % 4 === age),
        );
        return pageOf(found, query).datas;
      }),
    )
    .on(
      'GET',
      bookPaths.BOOK_CARD_GROUP,
      answer(() =>
        hasBooks(world)
          ? [
              { title: '我的字卡', owned: true, groups: BOXES.filter(({ owned }) => owned) },
              { title: '更多字卡', owned: false, groups: BOXES.filter(({ owned }) => !owned) },
            ]
          : [],
      ),
    )
    .on(
      'GET',
      bookPaths.BOOK_CARD_GROUP_CLASSIFY,
      answer(() => ['自然', '动物', '家', '食物'].map((name, index) => ({ uid: index + 1, name }))),
    )
    .on(
      'GET',
      bookPaths.BOOK_CARD_CLASSIFY_DATA,
      answerTo(BookApi.getBookCardData, ({ params, query }) => {
        // The numbers follow from the index, so the same request gets the same cards again. Every
        // third card, from the first on, is unread and has no readings or evaluations. Card 7 is
        // read 7 times, with 7 % 5 + 1 = 3 evaluations. Group and category shift the characters:
        // 7701 and 1 make the first card start at 7702 % 16 = 6, the seventh character.
        const cards = Array.from({ length: 35 }, (_, index) => ({
          uid: index,
          ...describeCharacter(index + Number(params.groupUid) + Number(params.categoryUid)),
          subtitle: '读一读，写一写',
          readed: index % 3 !== 0,
          readCnt: index % 3 === 0 ? 0 : index,
          evaluationCnt: index % 3 === 0 ? 0 : (index % 5) + 1,
          successCnt: index % 4,
          maturityDegree: (index * 13) % 100,
        }));
        // 0 shows all cards, 1 those that were read, and any other number the unread ones.
        // Filtering comes before paging, so the count fits the chosen model.
        const model = Number(query.model ?? 0);
        return pageOf(
          cards.filter(({ readed }) => model === 0 || readed === (model === 1)),
          query,
        );
      }),
    )
    .on(
      'GET',
      bookPaths.BOOK_DETAIL,
      answerTo(BookApi.getBookDetail, ({ params }) => {
        // Looked up before the answer is built, so a book that isn't there is refused instead of
        // shown empty.
        const book = find(params.bookId);
        return {
          book: withWish(book),
          canPush: true,
          similarBooks: { title: '相似绘本', books: books().slice(10, 18) },
          recommend: { title: '读过的孩子还喜欢', books: books().slice(20, 28) },
        };
      }),
    )
    .on(
      'GET',
      bookPaths.BOOK_DETAIL_SHARE,
      answerTo(BookApi.getBookDetailShare, ({ params }) => ({
        qrCodeLink: `https://m.velko.example/books/${params.bookId}`,
        shareText: '我们今晚读了这一本，推荐给你家的小朋友',
      })),
    )
    .on<{ lang: string }>(
      'POST',
      bookPaths.BOOK_LANGUAGE_CHANGE,
      answer(({ params, body: { lang } }) => {
        // Writes to the book in the catalogue, not to a copy.
        find(params.bookId).lang = lang;
      }),
    )
    .on(
      'GET',
      bookPaths.BOOK_GRIND_EAR,
      answerTo(BookApi.getBookGrindEarList, ({ query }) => pageOf(byUids(family().shelf), query)),
    )
    .on(
      'GET',
      bookPaths.BOOK_TRACKS,
      oldAnswerTo(BookApi.getTrackListByIds, ({ query }) => ({
        tracks: (query.ids ?? '').split(',').flatMap((id) => trackOfBook(world, id) ?? []),
      })),
    )
    .on(
      'GET',
      bookPaths.BOOK_SHELF,
      answerTo(BookApi.getBookShelfData, ({ query }) => pageOf(byUids(family().shelf), query)),
    )
    .on(
      'GET',
      bookPaths.BOOK_WISHES,
      answerTo(BookApi.getBookWishList, ({ query }) => pageOf(byUids(family().wishes), query)),
    )
    .on(
      'POST',
      bookPaths.POST_BOOK_WISH,
      answer(({ params }) => {
        // An unknown book is refused before anything changes. The uid is taken from the book
        // because it is a number there: the text from the path would never equal an entry of the
        // wishes.
        const { uid } = find(params.bookId);
        // The newest wish goes first. Wishing for a book again leaves it in its place.
        if (!family().wishes.includes(uid)) family().wishes.unshift(uid);
      }),
    )
    .on(
      'DELETE',
      bookPaths.BOOK_WISHES,
      answer(({ query }) => {
        // The uids arrive as text with commas between them and must become numbers to match the
        // wishes. Those that aren't on the list have no effect.
        const removed = new Set((query.uids ?? '').split(',').map(Number));
        family().wishes = family().wishes.filter((uid) => !removed.has(uid));
      }),
    )
    .on<{ type: string; name?: string }>(
      'POST',
      bookPaths.POST_COLLECTION_BOOK_LIST,
      answerTo(BookApi.postCollectionBookList, ({ body: { type, name = '' }, query }) => {
        // A world without books has no lists either. Any type but BOOK_LIST_GROUP gets the series.
        // An empty name matches all lists, and the request only reads, although it is a POST.
        const lists = hasBooks(world) ? (type === 'BOOK_LIST_GROUP' ? sets : series) : [];
        return pageOf(
          lists.filter((list) => list.name.includes(name)),
          query,
        );
      }),
      { changes: false },
    );
}
