import { type BaseController, DJumpManager } from '@/framework';
import type { WordEntity } from '../../records/WordEntity';

/** The words that can be studied: those written in letters. */
export const findStudyWords = (words: readonly WordEntity[]): WordEntity[] =>
  words.filter(({ alphabetWord }) => alphabetWord === true);

/** Lets the parent choose from the words of a lesson. */
export const openWordChoice = (page: BaseController, words: readonly WordEntity[]): Promise<void> =>
  DJumpManager.doJump({ code: 'EditWordList', params: { data: findStudyWords(words) } }, page);
