/*
 * Describes the data of a month report and holds no logic. Apart from the text of a word, the
 * fields declared here are optional, so readers give the nested objects defaults before taking
 * figures from them; such a default steps in for undefined but not for null.
 */
import type { BookRecord } from '@/widgets/books/BookRecord';

interface TopBooks {
  titlePicUrl?: string;
  books?: BookRecord[];
}

/**
 * Beside this month and the previous one for the child, this holds both months for its generation;
 * the books and words below have no previous figure for the generation.
 */
interface DayCompareData {
  totalDayCnt?: number;
  previousTotalDayCnt?: number;
  generationTotalDayCnt?: number;
  generationPreviousTotalDayCnt?: number;
}

interface BookCompareData {
  totalBookCnt?: number;
  previousTotalBookCnt?: number;
  generationTotalBookCnt?: number;
}

interface WordCompareData {
  totalWordCnt?: number;
  previousTotalWordCnt?: number;
  generationTotalWordCnt?: number;
}

/** A month of reading, as the server reports it; any part may be missing. */
export interface MonthReport {
  bgColor?: string;
  headPicUrl?: string;
  levelIcon?: string;
  levelRemark?: string;
  statistic?: { totalBookCnt?: number; totalBookDuration?: number; totalBookBout?: number; totalDayCnt?: number };
  readCalendar?: { year?: number; month?: number; days?: number[] };
  dayCompareInfo?: { titlePicUrl?: string; dayCompareData?: DayCompareData };
  bookCompareInfo?: { titlePicUrl?: string; bookCompareData?: BookCompareData };
  wordCompareInfo?: { titlePicUrl?: string; wordCompareData?: WordCompareData };
  readTopInfo?: TopBooks;
  interactTopInfo?: TopBooks;
  /**
   * The list may be missing, but an entry in it has to carry its word.
   */
  wordTopInfo?: { titlePicUrl?: string; words?: { word: string }[] };
  qrCodeLink?: string;
}
