/*
 * Holds what the shared detail page needs to know about each kind: its title, the calls for the
 * item and its history, the entity to read it into, and the optional related list and push type.
 * The controller subclasses pick one entry each. Leaving out an optional field switches off the
 * part of the page that depends on it.
 */
import type { StudyItemKind } from '@/framework/host/contract/ContentCalls';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { PageAnswer } from '../../../api/answers';
import { EnglishApi } from '../../../api/EnglishApi';
import type { EvaluationEntity } from '../../../records/EvaluationEntity';
import { LetterEntity } from '../../../records/LetterEntity';
import { PhonemeEntity } from '../../../records/PhonemeEntity';
import type { StudyItem } from '../../../records/StudyItem';
import { WordEntity } from '../../../records/WordEntity';

/** What makes the details of a word, a letter and a phoneme different. */
export interface StudyDetail {
  title: string;
  /**
   * Called as a method of the detail, so inside the call `this` is the detail and not EnglishApi.
   */
  getDetail: (uid: Id) => Promise<{ data: Sent<object> }>;
  getHistory: (uid: Id, page: { offset: number }) => Promise<{ data?: PageAnswer<EvaluationEntity> }>;
  read: (item?: object | null) => StudyItem;
  /** The list of words that belong to it. */
  related?: 'letter' | 'phoneme';
  /** How it goes to the device; without it, it doesn't. */
  pushType?: StudyItemKind;
}

/**
 * Shared by letters and spellings, which differ in title and in whether they can be pushed. The
 * const assertion keeps 'letter' a literal; as a plain string it would not fit the type of
 * related.
 */
const letter = {
  getDetail: EnglishApi.getLetterDetail,
  getHistory: EnglishApi.getLetterDetailHistory,
  read: (item?: object | null) => LetterEntity.entityWithObject(item),
  related: 'letter',
} as const;

/**
 * satisfies checks each entry against StudyDetail but keeps the exact keys, so asking for a kind
 * that isn't here fails to compile.
 */
export const studyDetails = {
  letter: { ...letter, title: '字母详情', pushType: 'letter' },
  spelling: { ...letter, title: '拼音详情' },
  phoneme: {
    title: '音素详情',
    getDetail: EnglishApi.getPhonemeDetail,
    getHistory: EnglishApi.getPhonemeDetailHistory,
    read: (item) => PhonemeEntity.entityWithObject(item),
    related: 'phoneme',
    pushType: 'phoneme',
  },
  word: {
    title: '单词详情',
    getDetail: EnglishApi.getWordDetail,
    getHistory: EnglishApi.getWordDetailHistory,
    read: (item) => WordEntity.entityWithObject(item),
    pushType: 'word',
  },
} satisfies Record<string, StudyDetail>;
