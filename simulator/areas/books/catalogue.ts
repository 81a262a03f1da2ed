/*
 * Makes up the picture books, series and sets of the simulated maker, and holds what a family has
 * made of them. Books are derived from their index by remainders, so the same index gives the same
 * title, languages and pages; progress and repeat counts come from the current child's head start
 * and reading log. Series and sets are plain constants, tied to the books and to each other by
 * position alone, so the order of these lists matters.
 */
import { CommentType } from '@/framework/enums';
import { samplePicture, sampleVideo } from '../../media/sampleMedia';
import { findOldHands, headStartOf } from '../../world/headStart';
import { remember, rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { ratingOf } from '../common/CommentMemory';
import { BOOKS, countReadings, FIRST_BOOK, type ReadingDay, readingLogOf } from './readingLog';

const TITLES = [
  '小熊的一天',
  '恐龙睡着了',
  '月亮去哪儿了',
  '小火车出发',
  'The Little Bear',
  '唐诗里的春天',
  '小狐狸学拼读',
  '大海的悄悄话',
  '种子先生',
  '谁偷走了星星',
  'Five Little Ducks',
  '雨天真好玩',
];
const AUTHORS = ['林小鹿', '安妮·格林', '陈树', '北野真'];
const PUBLISHERS = ['小太阳出版社', '远航少儿出版社', '蓝莓童书'];
/**
 * A book takes the first 4 to 12 of these, so the longest vocabulary uses the whole list.
 */
const WORDS = [
  'bear',
  'moon',
  'train',
  'star',
  'forest',
  'honey',
  'river',
  'umbrella',
  'seed',
  'whale',
  'duck',
  'night',
];

const INTRO =
  '一个关于勇气和友谊的故事。小主人公第一次独自出门，在路上遇见了各种各样的朋友。每一页都藏着一个小小的惊喜，' +
  '等着孩子自己去发现。适合睡前共读，也适合自己一边听一边翻。书后附有亲子问答，读完可以和孩子聊一聊：如果是你，你会怎么做？' +
  '画面温暖柔和，语言简单有韵律。';

/**
 * The objects from createBook have getters for score and commentCnt. Spreading a book into a new
 * object fixes both at their values of that moment.
 */
interface StoredBook {
  uid: number;
  title: string;
  coverUrl: string;
  author: string;
  publisher: string;
  isbn: string;
  score: number;
  commentCnt: number;
  repeatCnt: number;
  lastProgress: number;
  tags: string[];
  mask: object[];
  access: string;
  applyCnt: number;
  info: string;
  videoUrl: string;
  totalPages: number;
  lang: string;
  languages: object[];
  alphabetWords: { word: string }[];
  alphabetWordCount: number;
  purchaseLink: object;
}

const tag = (content: string) => [
  { type: 'text', content, textColor: '#FFFFFF', bgColor: '#FF7040', position: 'right-top' },
];

/**
 * The remainders have different periods, so that features mix. Index 14, for example, gives uid
 * 7115, the third title with " 2" after it because the titles are in their second round, 9 words,
 * 40 pages, and a Cantonese track since 14 is divisible by 7.
 */
function createBook(world: World, index: number, repeatCnt: number, headStart?: number): StoredBook {
  const uid = FIRST_BOOK + index;
  const round = Math.floor(index / TITLES.length);
  // Indexes 1, 4, 7 and so on have neither an English track nor any alphabet words.
  const isBilingual = index % 3 !== 1;
  const words = WORDS.slice(0, 4 + (index % 9)).map((word) => ({ word }));
  return {
    uid,
    title: `${TITLES[index % TITLES.length]}${round > 0 ? ` ${round + 1}` : ''}`,
    coverUrl: samplePicture('book', TITLES[index % TITLES.length]!),
    author: AUTHORS[index % AUTHORS.length]!,
    publisher: PUBLISHERS[index % PUBLISHERS.length]!,
    isbn: `97875000${String(10_000 + index)}`,
    // A getter, so that a comment written after the book was built still counts when the score is
    // next read.
    get score() {
      return ratingOf(world, CommentType.book, uid).score;
    },
    get commentCnt() {
      return ratingOf(world, CommentType.book, uid).commentCnt;
    },
    repeatCnt,
    lastProgress: headStart === undefined ? 0 : (index * 17 + headStart) % 100,
    tags: index % 2 === 0 ? ['睡前', '3-6岁'] : ['双语', '互动'],
    mask: index % 6 === 2 ? tag('双语') : [],
    access: 'normal',
    applyCnt: 0,
    info: index % 5 === 4 ? '' : INTRO,
    videoUrl: index % 4 === 0 ? sampleVideo(1) : '',
    totalPages: 24 + (index % 4) * 8,
    lang: 'zh',
    languages: [
      { lang: 'zh', name: '中文版', trackId: uid * 10 },
      ...(isBilingual ? [{ lang: 'en', name: '英文版', trackId: uid * 10 + 1 }] : []),
      ...(index % 7 === 0
        ? [
            {
              lang: 'yue',
              name: '粤语版',
              trackId: uid * 10 + 2,
              enablePurchase: true,
              purchaseInfo: {
                title: '解锁粤语版',
                message: '开通会员后，全部粤语绘本都可以听',
                jump: { code: 'VIPContentArea', params: {} },
              },
            },
          ]
        : []),
    ],
    alphabetWords: isBilingual ? words : [],
    alphabetWordCount: isBilingual ? words.length : 0,
    purchaseLink: index % 4 === 0 ? { tag: 'AppActiveH5Home', link: 'https://shop.velko.example/books' } : {},
  };
}

/**
 * Without a current device there is no head start and the reading log is empty, so progress and
 * repeat counts are all 0. With a head start of 10, the book at index 3 stands at (3 * 17 + 10) %
 * 100 = 61.
 */
const booksOfChildren = rememberByDevice((world) => {
  const headStart = world.currentDeviceId ? headStartOf(world) : undefined;
  const readings = countReadings(readingLogOf(world));
  return Array.from({ length: BOOKS }, (_, index) =>
    createBook(world, index, readings.get(FIRST_BOOK + index) ?? 0, headStart),
  );
});

/** Every picture book that the maker has, with how far the current child is in it. */
export const booksOf = (world: World): StoredBook[] => booksOfChildren(world, world.currentDeviceId);

/**
 * The uids run without gaps from FIRST_BOOK, so the distance from it is the place in the list:
 * 7150 is at 49. The uid must lie within the catalogue, as those from the reading log do.
 */
const findBook = (world: World, uid: number): StoredBook => booksOf(world)[uid - FIRST_BOOK]!;

/** The newest first, each book once. */
export const latestRead = (world: World): StoredBook[] =>
  [...new Set(readingLogOf(world).flatMap(({ books }) => books))].map((uid) => findBook(world, uid));

/** What was read on some days, each book once, with how often. */
export const booksRead = (world: World, days: readonly ReadingDay[]): StoredBook[] =>
  [...countReadings(days)]
    .sort((a, b) => b[1] - a[1])
    .map(([uid, repeatCnt]) => ({ ...findBook(world, uid), repeatCnt }));

/** A book's sound in one of its languages; nothing for tracks that belong to no book. */
export function trackOfBook(world: World, trackId: unknown) {
  // Track ids are the book's uid times ten plus a digit for the language, so 71012 leads back to
  // book 7101. An id that isn't a number equals no uid and finds nothing.
  const book = booksOf(world).find(({ uid }) => uid === Math.floor(Number(trackId) / 10));
  return book && { uid: Number(trackId), name: book.title, coverUrl: book.coverUrl, duration: 240 };
}

export const hasBooks = (world: World): boolean => findOldHands(world).length > 0;

/**
 * The shelf runs from 7101 to 7145 and the wishes start at 7150, so at the beginning no book is in
 * both. The liked set starts empty and is changed in place by the like request.
 */
const familiesOf = rememberByDevice((world) => ({
  shelf: hasBooks(world) ? Array.from({ length: 45 }, (_, index) => FIRST_BOOK + index) : [],
  wishes: hasBooks(world) ? [7150, 7151, 7152, 7153, 7154] : [],
  /** Series that the parent likes. */
  liked: new Set<number>(),
}));

/** What the current family has made of them. */
export const bookFamilyOf = (world: World) => familiesOf(world, world.family?.uid);

/** The books that nobody had taken into the catalogue, by their ISBN. */
export const requestedOf = remember(() => new Map<string, { uid: number; cover: string; count: number }>());

/**
 * The uids follow the order of the names, and both the sets and booksOfSeries go by position.
 * Inserting or moving a name therefore changes which series a set shows, and a different number of
 * names deals the books out anew.
 */
export const series = [
  '小熊一家',
  '恐龙学校',
  '自然的秘密',
  'Read with Me',
  '节日故事',
  '勇敢的心',
  '唐诗绘本',
  '科学漫步',
  '睡吧睡吧',
].map((name, index) => ({
  uid: 7301 + index,
  name,
  coverUrl: samplePicture('book', name),
  cardUrl: samplePicture('head', name),
  desc: '八本一套，每一本都可以单独读，也可以连成一个长长的故事。',
  bookCount: 8,
  articleId: index % 2 === 0 ? 31 : 0,
  videoUrl: index % 3 === 0 ? sampleVideo(2) : '',
  shareCnt: 30 * index,
  thumbCnt: 200 + index * 13,
  enableRecommend: index % 3 === 0,
}));

/**
 * Nothing here names the series of a set: the detail reply takes three for each by position, so
 * three sets use up the nine series.
 */
export const sets = ['入园之前', '双语启蒙', '一年四季'].map((name, index) => ({
  uid: 7401 + index,
  name,
  coverUrl: samplePicture('head', name),
  bannerUrl: samplePicture('head', name),
  intro: '三个系列，二十四本书，按孩子的年龄慢慢读。',
}));

/**
 * Deals the books out in turn, so the position in the list counts and the whole catalogue must be
 * passed, not a filtered part. Series 7302 gets indexes 1, 10, 19 up to 64, which are books 7102
 * to 7165. Each of the nine series has at least ten of the 96 books to draw on, so the cut always
 * leaves the eight that bookCount promises.
 */
export const booksOfSeries = (books: readonly StoredBook[], uid: number) =>
  books.filter((_book, index) => index % series.length === (uid - 7301) % series.length).slice(0, 8);
