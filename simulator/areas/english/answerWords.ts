/*
 * Answers requests for textbooks and their units, for the words related to a letter, phoneme or
 * book, and for the notebook of collected words. The word lists are worked out from the vocabulary
 * and passed to pageOf along with the query. The notebook is the state that requests change here:
 * its record is remembered for the current child, and the two POST answers put a new list into it.
 * Adding words also reaches the child's knowledge library.
 */
import { EnglishApi } from '@/english/api/EnglishApi';
import { englishPaths } from '@/english/api/paths';
import { pageOf } from '../../server/answers';
import { answer, answerTo, Refusal } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { headStartOf } from '../../world/headStart';
import { rememberByDevice } from '../../world/remember';
import type { World } from '../../world/World';
import { booksOf } from '../books/catalogue';
import { libraryOf } from '../memoro/KnowledgeLibrary';
import { ENGLISH, GRADES, PUBLISHERS, textbooks, unitsOf } from '../settings/learning/textbooks';
import { letters, phonemes, pickWords, relatedWords, type StoredWord, vocabulary } from './vocabulary';

const MANY_WORDS = 65;

/** The first unit of a textbook is long. */
const wordsOfUnit = (unitId: number): StoredWord[] =>
  pickWords(unitId, unitId % 10 === 0 ? MANY_WORDS : 18 + (unitId % 5));

/**
 * The words of a unit follow from its id alone, so this count matches the list that
 * GET_WORD_FROM_UNIT answers. An id that ends in 0 gets 65 words, the others 18 to 22: 30_011 gets
 * 18 + 1 = 19.
 */
const describeUnits = (textbookId: unknown) =>
  unitsOf(textbookId).map(({ title, unitId }) => ({ title, unitId, wordCnt: wordsOfUnit(unitId).length }));

function answerTextbooks(server: SimulatedServer): void {
  server
    .on(
      'GET',
      englishPaths.GET_TEXTBOOK_CATEGORIES,
      answerTo(EnglishApi.getTextbookCategorys, () => ({
        gradeTags: GRADES.map(({ tagId, tagName }) => ({ tagId, tagName })),
        versionTags: PUBLISHERS.map(({ uid, name }) => ({ tagId: uid, tagName: name })),
      })),
    )
    .on(
      'GET',
      englishPaths.GET_TEXTBOOKS,
      answerTo(EnglishApi.getTextbooklist, ({ query }) => {
        // The order of the tags matters: "12,7" means grade 12 and publisher 7. With no tags the
        // split leaves one empty string, so the grade becomes 0 and the publisher undefined.
        const [grade, publisher] = (query.tagIds ?? '').split(',').map(Number);
        // A publisher that is absent or 0 doesn't narrow the search, but the grade must match.
        const found = textbooks.filter(
          ({ categoryId, tagId, publisherId }) =>
            categoryId === ENGLISH && tagId === grade && (!publisher || publisherId === publisher),
        );
        const rows = found.map(({ textBookId: bookId, name, coverUrl }) => {
          const units = describeUnits(bookId);
          // A sum over units, so a word picked for two units counts twice.
          const wordCnt = units.reduce((sum, unit) => sum + unit.wordCnt, 0);
          return { bookId, name, coverUrl, mask: [], unitCnt: units.length, wordCnt };
        });
        return pageOf(rows, query);
      }),
    )
    .on(
      'GET',
      englishPaths.GET_TEXTBOOK_UNITLIST,
      answerTo(EnglishApi.getEnglishUnitlist, ({ query }) => pageOf(describeUnits(query.bookId), query)),
    )
    .on(
      'GET',
      englishPaths.GET_WORD_FROM_UNIT,
      answerTo(EnglishApi.getWordFromUnit, ({ query }) => pageOf(wordsOfUnit(Number(query.unitId)), query)),
    );
}

function answerRelated(server: SimulatedServer): void {
  // Letters and phonemes share the one relatedWords map. Looking the id up in items first keeps a
  // phoneme's id from being answered as a letter: 83_001 among the letters gives an empty list.
  const wordsOf = (items: readonly { uid: number }[], id?: string) =>
    items.filter(({ uid }) => uid === Number(id)).flatMap(({ uid }) => relatedWords.get(uid) ?? []);
  server
    .on(
      'GET',
      englishPaths.GET_RELATED_FORM_LETTER,
      answerTo(EnglishApi.getRelatedFormLetter, ({ params, query }) => pageOf(wordsOf(letters, params.uid), query)),
    )
    .on(
      'GET',
      englishPaths.GET_RELATED_FORM_PHONEME,
      answerTo(EnglishApi.getRelatedFormPhoneme, ({ params, query }) => pageOf(wordsOf(phonemes, params.uid), query)),
    )
    .on(
      'GET',
      englishPaths.GET_LETTER_BY_BOOKID,
      answerTo(EnglishApi.getLetterByBookId, ({ params, query, world }) => {
        const book = booksOf(world).find(({ uid }) => uid === Number(params.bookId));
        const words = book?.alphabetWords.map(({ word }) => word) ?? [];
        // The result follows the order of the vocabulary, not of the book, and words that the
        // vocabulary lacks drop out. An unknown book gives an empty list.
        return pageOf(
          vocabulary.filter(({ word }) => words.includes(word)),
          query,
        );
      }),
    );
}

const FIRST_WORDS = 70;
const READ_WORDS = 40;

/** Some of the words that the child has met since before the world began. */
const wordsMet = (world: World, seed: number, count: number): StoredWord[] => {
  const headStart = headStartOf(world);
  // The head start shifts the seed, so children with different head starts can get different
  // words. The check is against undefined because a head start of 0 still counts as one.
  return headStart === undefined ? [] : pickWords(seed + headStart, count);
};

/**
 * The list sits inside an object so that the answers below can replace it and the remembered
 * record keeps the change.
 */
const notebooksOf = rememberByDevice((world) => ({ words: wordsMet(world, 3, FIRST_WORDS) }));

/** The words that the parents have collected for the child, the newest first. */
const notebookOf = (world: World) => notebooksOf(world, world.currentBabyId);

function answerNotebook(server: SimulatedServer): void {
  // Takes either id of a word, as their ranges don't overlap: uids start at 81_001 and wordIds at
  // 5001. The comparison is strict, so ids must arrive as numbers.
  const find = (id: unknown): StoredWord => {
    const found = vocabulary.find(({ uid, wordId }) => uid === id || wordId === id);
    if (!found) throw new Refusal('没有找到单词', 404);
    return found;
  };
  server
    .on(
      'GET',
      englishPaths.GET_NOTEBOOK_NEW_WORDS,
      answerTo(EnglishApi.getNotebookNewWords, ({ query, world }) => pageOf(notebookOf(world).words, query)),
    )
    .on(
      'GET',
      englishPaths.GET_NEW_WORDS_BY_TYPE,
      answerTo(EnglishApi.getNotebookWordListByType, ({ query, world }) =>
        pageOf(wordsMet(world, 8, READ_WORDS), query),
      ),
    )
    .on<{ uids: number[] }>(
      'POST',
      englishPaths.POST_NOTEBOOK_NEW_WORDS,
      answer(({ body: { uids }, world }) => {
        const notebook = notebookOf(world);
        // All ids are looked up before anything changes, so one unknown id refuses the whole
        // request and leaves the notebook as it was.
        const added = uids.map(find);
        // The Set compares objects, which works because find and pickWords both hand out the
        // vocabulary's own entries. It keeps the first occurrence, so a word added again moves to
        // the front: adding A and C to [B, A] gives [A, C, B].
        notebook.words = [...new Set([...added, ...notebook.words])];
        // The family knows both lists as "难点收藏".
        const library = libraryOf(world, world.currentBabyId);
        for (const { wordId } of added) if (!library.has(wordId)) library.addFromDictionary(wordId);
        return true;
      }),
    )
    .on<{ uids: number[] }>(
      'POST',
      englishPaths.POST_DELETE_NOTEBOOK_WORDS,
      answer(({ body: { uids }, world }) => {
        const notebook = notebookOf(world);
        const gone = new Set(uids.map(find));
        notebook.words = notebook.words.filter((word) => !gone.has(word));
        return true;
      }),
    );
}

/** Lists of words, and the notebook that some of them go to. */
export const wordAnswers = [answerTextbooks, answerRelated, answerNotebook];
