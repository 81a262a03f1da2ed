/*
 * Fetches totals, daily lists, histories and details of the words, letters and phonemes that were
 * studied. Each call builds its address with `englishAddress`, which adds the version to the
 * query, and hands the resulting promise straight to the request function. Values in the second
 * argument fill placeholders in the path, while those in the third go into the query. The three
 * kinds run in parallel but differ in the shape of some answers and in what they ask for.
 */
import { get, getIfAny } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { CalendarEntity } from '../records/CalendarEntity';
import type { EvaluationEntity } from '../records/EvaluationEntity';
import type { LetterEntity } from '../records/LetterEntity';
import type { PhonemeEntity } from '../records/PhonemeEntity';
import type { StatisticalEntity } from '../records/StatisticalEntity';
import type { WordEntity } from '../records/WordEntity';
import type { PageAnswer } from './answers';
import { englishAddress } from './englishAddress';
import { englishPaths } from './paths';

/**
 * Where a list starts. No page size is sent along with it.
 */
interface Offset {
  offset: number;
}

interface DayQuery {
  /** "YYYY-MM-DD" */
  date: string;
}

/**
 * Takes the path first and returns the finished call, so the three kinds share one query and one
 * answer type. Both the offset and the day are required.
 */
const getStudyData = (path: string) => (query: Offset & DayQuery) =>
  get<Sent<StatisticalEntity>>(englishAddress(path, {}, query));

/** What the child has studied with the reading device. */
export const letterCardCalls = {
  getWholeStudyData: () => get<Sent<StatisticalEntity>>(englishAddress(englishPaths.GET_STUDY_TOTALS)),

  // Words come wrapped in a page, with the rows in `datas`, while today's letters and phonemes
  // come as bare arrays. A caller can't read the three alike.
  getWordToday: (query: Offset) =>
    getIfAny<PageAnswer<WordEntity>>(englishAddress(englishPaths.GET_WORDS_TODAY, {}, query)),
  getLetterToday: (query: Offset) =>
    getIfAny<Sent<LetterEntity[]>>(englishAddress(englishPaths.GET_LETTERS_TODAY, {}, query)),
  getPhonemeToday: (query: Offset) =>
    getIfAny<Sent<PhonemeEntity[]>>(englishAddress(englishPaths.GET_PHONEMES_TODAY, {}, query)),

  /** The month is "YYYYMM". */
  getLetterCardCalendar: (query: { month: string }) =>
    getIfAny<Sent<CalendarEntity[]>>(englishAddress(englishPaths.GET_LETTER_CARD_CALENDAR, {}, query)),
  // Pages through the words of one day. The letters and phonemes of a day are asked for by date
  // alone.
  getWordHistory: (query: Offset & DayQuery) =>
    getIfAny<PageAnswer<WordEntity>>(englishAddress(englishPaths.GET_WORD_HISTORY, {}, query)),
  getLetterHistory: (query: DayQuery) =>
    getIfAny<Sent<LetterEntity[]>>(englishAddress(englishPaths.GET_LETTER_HISTORY, {}, query)),
  getPhonemeHistory: (query: DayQuery) =>
    getIfAny<Sent<PhonemeEntity[]>>(englishAddress(englishPaths.GET_PHONEME_HISTORY, {}, query)),
  getWordStudyData: getStudyData(englishPaths.GET_WORD_STUDY_DATA),
  getLetterStudyData: getStudyData(englishPaths.GET_LETTER_STUDY_DATA),
  getPhonemeStudyData: getStudyData(englishPaths.GET_PHONEME_STUDY_DATA),

  // The `uid` fills the `{uid}` in the path. It isn't part of the query.
  getWordDetail: (uid: Id) => get<Sent<WordEntity>>(englishAddress(englishPaths.GET_WORD_DETAIL, { uid })),
  getLetterDetail: (uid: Id) => get<Sent<LetterEntity>>(englishAddress(englishPaths.GET_LETTER_DETAIL, { uid })),
  getPhonemeDetail: (uid: Id) => get<Sent<PhonemeEntity>>(englishAddress(englishPaths.GET_PHONEME_DETAIL, { uid })),
  // The history pages hold evaluations rather than words. Without `extra` only the version is
  // sent, as `Object.assign` skips an undefined source.
  getWordDetailHistory: (uid: Id, extra?: Offset) =>
    getIfAny<PageAnswer<EvaluationEntity>>(englishAddress(englishPaths.GET_WORD_DETAIL_HISTORY, { uid }, extra)),
  getLetterDetailHistory: (uid: Id, extra?: Offset) =>
    getIfAny<PageAnswer<EvaluationEntity>>(englishAddress(englishPaths.GET_LETTER_DETAIL_HISTORY, { uid }, extra)),
  getPhonemeDetailHistory: (uid: Id, extra?: Offset) =>
    getIfAny<PageAnswer<EvaluationEntity>>(englishAddress(englishPaths.GET_PHONEME_DETAIL_HISTORY, { uid }, extra)),

  /** What stands on a shared picture beside the cards. */
  getShareData: () =>
    get<{ qrCodeLink?: string | null; qrCodeText?: string | null }>(englishAddress(englishPaths.GET_LETTER_SHARE_DATA)),
};
