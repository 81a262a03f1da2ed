/*
 * Builds a catalogue of textbooks from subjects, grades, publishers and terms, and keeps each
 * child's place in it. Units and lessons are computed from a book's number when asked for. The
 * progress record holds numbers alone, and the names are found again through the same functions,
 * so the way of numbering must not change between writing and reading.
 */
import { SettingApi } from '@/settings/api/SettingApi';
import { settingPaths } from '@/settings/api/settingPaths';
import { samplePicture } from '../../../media/sampleMedia';
import { answer, answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { childRecord } from './childRecord';

export const CHINESE = 1;
export const ENGLISH = 3;
/**
 * The keys are the `categoryId` that the app sends. `Object.entries` gives them back as strings,
 * hence the `Number(category)` below.
 */
const SUBJECTS: Record<number, string> = { [CHINESE]: '语文', 2: '数学', [ENGLISH]: '英语' };
export const GRADES = ['一年级', '二年级', '三年级'].map((tagName, index) => ({ tagId: 61 + index, tagName }));
export const PUBLISHERS = [
  { uid: 71, name: '人教版' },
  { uid: 72, name: '北师大版' },
  { uid: 73, name: '苏教版', disable: true },
];
const TERMS = ['上册', '下册'];
const LESSONS = ['秋天', '小小的船', '江南', '四季'];

/**
 * Each part has its own digit in the number: 3112 is English (3), second grade (1), second
 * publisher (1), second term (2). More than ten grades or publishers would make numbers collide.
 * The lists give 54 books in all.
 */
export const textbooks = Object.entries(SUBJECTS).flatMap(([category, subject]) =>
  GRADES.flatMap(({ tagId, tagName }, gradeIndex) =>
    PUBLISHERS.flatMap(({ uid, name }, place) =>
      TERMS.map((term, termIndex) => ({
        textBookId: Number(category) * 1000 + gradeIndex * 100 + place * 10 + termIndex + 1,
        categoryId: Number(category),
        tagId,
        tagName,
        publisherId: uid,
        isChinese: Number(category) === CHINESE,
        name: `${subject}${tagName}${term}（${name}）`,
        coverUrl: samplePicture('textbook', subject + tagName + term),
      })),
    ),
  ),
);

/**
 * Adds one digit to the book's number: 1001 has the units 10010 to 10013. Whether the book exists
 * isn't checked here.
 */
export const unitsOf = (textbookId: unknown) =>
  ['第一单元', '第二单元', '第三单元', '第四单元'].map((title, index) => ({
    title,
    unitId: Number(textbookId) * 10 + index,
  }));

/**
 * Lessons are counted through the whole book, not anew in each unit: the third lesson of the
 * second unit of book 1001 is '7 江南', with the number 100112.
 */
export const lessonsOf = (textbookId: unknown) =>
  unitsOf(textbookId).flatMap(({ unitId }, index) =>
    LESSONS.map((name, place) => ({
      titleName: `${index * LESSONS.length + place + 1} ${name}`,
      unitId,
      titleId: unitId * 10 + place,
    })),
  );

/** Where the child is, in the textbook of each subject. */
export const progressOf = childRecord('textbook', { textBookId: 0, unitId: 0, titleId: 0 });

/**
 * `categoryId` is text in a query and is converted for the tags, while the body of the book list
 * brings numbers that are compared directly. Without a `publisherId` the books of all publishers
 * are listed.
 */
function answerCatalogue(server: SimulatedServer): void {
  server
    .on(
      'GET',
      settingPaths.GET_TEXTBOOK_TAGS,
      answerTo(SettingApi.getTextBookTags, ({ query: { categoryId } }) =>
        GRADES.map((grade) => ({ ...grade, categoryId: Number(categoryId) })),
      ),
    )
    .on(
      'GET',
      settingPaths.GET_TEXTBOOK_PUBLISHER_LIST,
      answerTo(SettingApi.getPublisherList, () => PUBLISHERS),
    )
    .on<{ categoryId: number; tagId: number; publisherId?: number }>(
      'POST',
      settingPaths.GET_TEXTBOOK_BOOK_LIST,
      answerTo(SettingApi.postTextBookList, ({ body: { categoryId, tagId, publisherId } }) => ({
        datas: textbooks.filter(
          (book) =>
            book.categoryId === categoryId &&
            book.tagId === tagId &&
            (!publisherId || book.publisherId === publisherId),
        ),
      })),
      { changes: false },
    )
    .on(
      'GET',
      settingPaths.GET_TEXTBOOK_UNIT_LIST,
      answerTo(SettingApi.getTextBookUnitList, ({ query: { textbookId } }) => unitsOf(textbookId)),
    )
    .on(
      'GET',
      settingPaths.GET_TEXTBOOK_TITLE_LIST,
      answerTo(SettingApi.getTextBookTitleList, ({ query: { textbookId } }) => lessonsOf(textbookId)),
    );
}

function answerProgress(server: SimulatedServer): void {
  server
    .on(
      'GET',
      settingPaths.GET_TEXTBOOK_LEARNING_PROGRESS,
      answerTo(SettingApi.getTextBookLearningProgress, (call) => {
        // Reads the record of the subject in the query. Saving uses the `categoryId` of the book
        // instead, which as text gives the same name.
        const { textBookId, unitId, titleId, syncFields } = progressOf(call, call.query.categoryId).read();
        const book = textbooks.find((each) => each.textBookId === textBookId);
        // Before a book is chosen the record holds 0, which no book has, and the app gets just
        // this 0.
        if (!book) return { textBookId: 0 };
        const { tagName, name, coverUrl } = book;
        return {
          ...{ textBookId, tagName, title: name, coverUrl, mask: [] },
          unitName: unitsOf(textBookId).find((unit) => unit.unitId === unitId)?.title ?? '',
          titleName: lessonsOf(textBookId).find((lesson) => lesson.titleId === titleId)?.titleName ?? '',
          isConfirmed: syncFields.length === 0,
        };
      }),
    )
    .on<{ textBookId: number; unitId: number; titleId?: number }>(
      'POST',
      settingPaths.POST_TEXTBOOK_PROGRESS_REPORTING,
      answer((call) => {
        // The app doesn't send the subject, so it is taken from the book. The lookup also keeps
        // unknown numbers out of the record.
        const book = textbooks.find(({ textBookId }) => textBookId === call.body.textBookId);
        if (!book) throw new Refusal('没有找到该教材', 404);
        // The 0 stands first, so that a `titleId` in the body replaces it. If none is sent, the
        // lesson is reset; otherwise one from the former unit would remain beside the new unit.
        progressOf(call, String(book.categoryId)).write({ titleId: 0, ...call.body });
      }),
    );
}

export const textbookAnswers = [answerCatalogue, answerProgress];
