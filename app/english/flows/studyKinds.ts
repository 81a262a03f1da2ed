/*
 * Gathers what differs between studying words, letters and phonemes into one table, so that a
 * screen can pick an entry by its tab code and load, read and draw cards without asking which kind
 * it has. An entry's loaders call `EnglishApi` and turn the answer into entities. Words pass
 * through `readPage` with their offset, while letters and phonemes go through `wholePage`, which
 * marks the list as finished at once.
 */
import { MODULE_CODE } from '@/framework';
import type { Sent } from '@/framework/records/Sent';
import type { Page } from '@/widgets/lists/PagedList';
import type { CodedTab } from '@/widgets/tabs/PagedTabs';

import { EnglishApi } from '../api/EnglishApi';
import { LetterEntity } from '../records/LetterEntity';
import { PhonemeEntity } from '../records/PhonemeEntity';
import { readPage, type ServerPage } from '../records/readPage';
import type { StatisticalEntity } from '../records/StatisticalEntity';
import type { StudyItem } from '../records/StudyItem';
import { CARD_WITH_SOURCE, WordEntity } from '../records/WordEntity';
import { CardStyle } from '../widgets/CardStyle';

interface DayPage {
  /** "YYYY-MM-DD" */
  date: string;
  offset: number;
}

/** Words, letters or phonemes: each is a tab, with cards and a detail page of its own. */
export interface StudyKind extends CodedTab {
  detail: 'WordDetail' | 'LetterDetail' | 'PhonemeDetail';
  /** Where its advertisement stands. */
  adSlot: string;
  todayStyle: CardStyle;
  dayStyle: CardStyle;
  /** A card as the server sends it. */
  read: (card: object) => StudyItem;
  /** What the child has studied today, and on any day. */
  loadToday: (offset: number) => Promise<ServerPage<StudyItem>>;
  /**
   * Letters and phonemes take only the date from the request; words send the offset too.
   */
  loadDay: (request: DayPage) => Promise<ServerPage<StudyItem>>;
  /**
   * The answer is passed on as the server sent it, not read into an entity.
   */
  loadStatistic: (request: DayPage) => Promise<{ data: Sent<StatisticalEntity> }>;
}

/** Letters and phonemes come in one piece. */
const wholePage = <Row>(rows: Row[]): Page<Row> => ({ rows, isOver: true });

/**
 * The order matters: `findStudyKind` falls back on the first entry.
 */
export const studyKinds: readonly StudyKind[] = [
  {
    ...MODULE_CODE.LETTER_WORD,
    detail: 'WordDetail',
    adSlot: 'letterCardWordAds',
    todayStyle: CardStyle.CardStyleWordToday,
    dayStyle: CardStyle.CardStyleWord,
    read: (card) => WordEntity.entityWithObject(card),
    // The offset is used twice: the server gets it with the request, and `readPage` gets it with
    // the answer.
    loadToday: async (offset) => readPage(WordEntity, await EnglishApi.getWordToday({ offset }), { offset }),
    // Only here is `CARD_WITH_SOURCE` handed to `readPage`; the words of today are read without
    // it.
    loadDay: async (request) =>
      readPage(WordEntity, await EnglishApi.getWordHistory(request), {
        offset: request.offset,
        extra: CARD_WITH_SOURCE,
      }),
    loadStatistic: EnglishApi.getWordStudyData,
  },
  {
    ...MODULE_CODE.LETTER_LETTER,
    detail: 'LetterDetail',
    adSlot: 'letterCardLetterAds',
    todayStyle: CardStyle.CardStyleLetter,
    dayStyle: CardStyle.CardStyleLetter,
    read: (card) => LetterEntity.entityWithObject(card),
    loadToday: async (offset) =>
      wholePage(LetterEntity.entitysWithArray((await EnglishApi.getLetterToday({ offset })).data)),
    loadDay: async ({ date }) =>
      wholePage(LetterEntity.entitysWithArray((await EnglishApi.getLetterHistory({ date })).data)),
    loadStatistic: EnglishApi.getLetterStudyData,
  },
  {
    ...MODULE_CODE.LETTER_PHONEME,
    detail: 'PhonemeDetail',
    adSlot: 'letterCardPhonemeAds',
    todayStyle: CardStyle.CardStylePhoneme,
    dayStyle: CardStyle.CardStylePhoneme,
    read: (card) => PhonemeEntity.entityWithObject(card),
    loadToday: async (offset) =>
      wholePage(PhonemeEntity.entitysWithArray((await EnglishApi.getPhonemeToday({ offset })).data)),
    loadDay: async ({ date }) =>
      wholePage(PhonemeEntity.entitysWithArray((await EnglishApi.getPhonemeHistory({ date })).data)),
    loadStatistic: EnglishApi.getPhonemeStudyData,
  },
];

/**
 * A code that no entry bears gives the words, so callers need not handle a missing kind. The `!`
 * holds as long as the table is not empty.
 */
export const findStudyKind = (moduleCode = ''): StudyKind =>
  studyKinds.find(({ code }) => code === moduleCode) ?? studyKinds[0]!;
