/*
 * Lists words by their source, finds textbooks and their units, and changes the notebook.
 * Textbooks are reached in steps: tags narrow the books, a book's id gives its units, and a unit's
 * id gives its words. `extra` comes last in the query, so a key in it replaces one of the same
 * name set by the call.
 */
import { get, getIfAny, post } from '@/framework/http/requests';
import type { Id } from '@/framework/records/Id';
import type { Sent } from '@/framework/records/Sent';
import type { QueryParams } from '@/framework/utils/queryString';
import type { PageRequest } from '@/widgets/lists/PagedList';
import type { TextbookEntity, TextbookTag, TextbookUnit } from '../records/TextbookEntity';
import type { WordEntity } from '../records/WordEntity';
import type { PageAnswer } from './answers';
import { englishAddress } from './englishAddress';
import { englishPaths } from './paths';

/** Paging, and whatever else a caller asks for. */
type Extra = Partial<PageRequest> & QueryParams;

/**
 * Either group may be missing or null. Ids picked from them go to `getTextbooklist`, which joins
 * them with commas into one value: 3 and 8 become "3,8".
 */
interface TextbookTags {
  gradeTags?: Sent<TextbookTag>[] | null;
  versionTags?: Sent<TextbookTag>[] | null;
}

/** The words of picture books, letters, phonemes and textbooks, and those of the notebook. */
export const wordListCalls = {
  // The book's id is part of the path here, unlike in `getEnglishUnitlist`, which sends it in the
  // query.
  getLetterByBookId: (bookId: Id, extra?: Extra) =>
    getIfAny<PageAnswer<WordEntity>>(englishAddress(englishPaths.GET_LETTER_BY_BOOKID, { bookId }, extra)),
  getRelatedFormLetter: (uid: Id, extra?: Extra) =>
    getIfAny<PageAnswer<WordEntity>>(englishAddress(englishPaths.GET_RELATED_FORM_LETTER, { uid }, extra)),
  getRelatedFormPhoneme: (uid: Id, extra?: Extra) =>
    getIfAny<PageAnswer<WordEntity>>(englishAddress(englishPaths.GET_RELATED_FORM_PHONEME, { uid }, extra)),

  getTextbookCategorys: () => get<TextbookTags>(englishAddress(englishPaths.GET_TEXTBOOK_CATEGORIES)),
  /** The tags are those of a grade and of a version. */
  getTextbooklist: (tagIds: Id[], extra?: Extra) =>
    getIfAny<PageAnswer<TextbookEntity>>(
      englishAddress(englishPaths.GET_TEXTBOOKS, {}, { tagIds: tagIds.join() }, extra),
    ),
  getEnglishUnitlist: (bookId: Id, extra?: Extra) =>
    getIfAny<PageAnswer<TextbookUnit>>(englishAddress(englishPaths.GET_TEXTBOOK_UNITLIST, {}, { bookId }, extra)),
  getWordFromUnit: (unitId: Id, extra?: Extra) =>
    get<PageAnswer<WordEntity>>(englishAddress(englishPaths.GET_WORD_FROM_UNIT, {}, { unitId }, extra)),

  // `extra` has to be given here, though all its fields are optional.
  getNotebookNewWords: (extra: Extra) =>
    getIfAny<PageAnswer<WordEntity>>(englishAddress(englishPaths.GET_NOTEBOOK_NEW_WORDS, {}, extra)),
  getNotebookWordListByType: (type: string, extra?: Extra) =>
    getIfAny<PageAnswer<WordEntity>>(englishAddress(englishPaths.GET_NEW_WORDS_BY_TYPE, { type }, extra)),
  // Adds several words in one request. The path is the one that `getNotebookNewWords` reads, so
  // the two differ only in how it is called.
  postNotebookNewWords: (uids: Id[]) => post(englishAddress(englishPaths.POST_NOTEBOOK_NEW_WORDS), { uids }),
  // Deleting is a post to a path of its own, with the same body as adding.
  deleteNotebookNewWords: (uids: Id[]) => post(englishAddress(englishPaths.POST_DELETE_NOTEBOOK_WORDS), { uids }),
};
