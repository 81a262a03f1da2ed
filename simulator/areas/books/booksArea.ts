/*
 * Gathers what the books area gives the simulator: its answer functions, a scenario, example
 * parameters for its pages, a native page and guides. The example uids have to fit the catalogue,
 * where books start at 7101, series at 7301 and sets at 7401; renumbering there means changing
 * them here too.
 */
import { serverTime } from '../../world/clocks';
import type { World } from '../../world/World';
import type { SimulatedArea } from '../SimulatedArea';
import { answerBookEntry } from './answerBookEntry';
import { answerBooks } from './answerBooks';
import { answerReading } from './answerReading';
import { answerSeries } from './answerSeries';
import { BookScanner } from './BookScanner';

/**
 * Worked out once, when the module loads. In January it gives December of the year before.
 */
const lastMonth = serverTime().subtract(1, 'month').format('YYYYMM');

/**
 * "satisfies" checks the object against SimulatedArea but keeps its own narrower type, so the
 * exact keys of the scenarios and example parameters stay known to importers.
 */
export const booksArea = {
  answers: [answerBooks, answerSeries, answerBookEntry, answerReading],
  scenarios: {
    /** Together with `host=android`. */
    'comments-hidden': ({ phone }: World) => {
      phone.forbidsComments = true;
    },
  },
  exampleParams: {
    BookCardClassify: { categoryId: 7701, title: '认字卡·第一盒', owned: true },
    BookClassifyDetail: {
      name: '故事',
      subCategories: [
        { uid: 7600, name: '友谊' },
        { uid: 7601, name: '勇气' },
      ],
    },
    CartoonbookDetail: { bookId: 7101 },
    BookDetailShare: { bookId: 7101, bookData: { title: '小熊的一天', author: '林小鹿' } },
    BookCorrect: { bookId: 7101, title: '小熊的一天', totalPages: 24 },
    BookSeriesList: { uid: 1, title: '今晚读什么' },
    BookSeriesReal: { uid: 7301 },
    BookSeriesSets: { uid: 7401 },
    BookRecommend: { uid: 7301 },
    BookrackIsbnResult: { isbnCode: '9787500088888' },
    BookApplyInput: { isbnCode: '9787500099999' },
    BookCollectionDetails: { uid: 7401, title: '入园之前' },
    BookSeriesDetails: { uid: 7301, title: '小熊一家' },
    ReadBookList: { title: '最近读过', isLatestRead: true },
    BookStudyDailyDetail: { date: serverTime().format('YYYYMMDD') },
    BookStudyShare: { date: serverTime().format('YYYYMMDD') },
    BookStudyMonth: { date: lastMonth },
  },
  nativePages: { QrcodeScanHome: { title: '扫一扫', Content: BookScanner } },
  guides: { BookStudyDay: 161, BookStudyMonth: 162 },
} satisfies SimulatedArea;
