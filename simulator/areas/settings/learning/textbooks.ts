import { SettingApi } from '@/domain/deviceSettings/api/SettingApi';
import { settingPaths } from '@/domain/deviceSettings/api/settingPaths';
import { samplePicture } from '@/widgets/books/samplePictures';
import { answer, answerTo, Refusal } from '../../../server/Refusal';
import type { SimulatedServer } from '../../../server/SimulatedServer';
import { childRecord } from './childRecord';

const CHINESE = 1;
const SUBJECTS: Record<number, string> = { [CHINESE]: '语文', 2: '数学', 3: '英语' };
const GRADES = ['一年级', '二年级', '三年级'];
const PUBLISHERS = [
  { uid: 71, name: '人教版' },
  { uid: 72, name: '北师大版' },
  { uid: 73, name: '苏教版', disable: true },
];
const TERMS = ['上册', '下册'];
const LESSONS = ['秋天', '小小的船', '江南', '四季'];

const books = Object.entries(SUBJECTS).flatMap(([category, subject]) =>
  GRADES.flatMap((grade, gradeIndex) =>
    PUBLISHERS.flatMap(({ uid, name }, place) =>
      TERMS.map((term, termIndex) => ({
        textBookId: Number(category) * 1000 + gradeIndex * 100 + place * 10 + termIndex + 1,
        categoryId: Number(category),
        tagId: 61 + gradeIndex,
        tagName: grade,
        publisherId: uid,
        isChinese: Number(category) === CHINESE,
        name: `${subject}${grade}${term}（${name}）`,
        coverUrl: samplePicture(gradeIndex + place + termIndex, 300, 400),
      })),
    ),
  ),
);

const unitsOf = (textbookId: unknown) =>
  ['第一单元', '第二单元', '第三单元', '第四单元'].map((title, index) => ({
    title,
    unitId: Number(textbookId) * 10 + index,
  }));

const lessonsOf = (textbookId: unknown) =>
  unitsOf(textbookId).flatMap(({ unitId }, index) =>
    LESSONS.map((name, place) => ({
      titleName: `${index * LESSONS.length + place + 1} ${name}`,
      unitId,
      titleId: unitId * 10 + place,
    })),
  );

/** Where the child is, in the textbook of each subject. */
const progressOf = childRecord('textbook', { textBookId: 0, unitId: 0, titleId: 0 });

function answerCatalogue(server: SimulatedServer): void {
  server
    .on(
      'GET',
      settingPaths.GET_TEXTBOOK_TAGS,
      answer(({ query: { categoryId } }) =>
        GRADES.map((tagName, index) => ({ tagId: 61 + index, tagName, categoryId: Number(categoryId) })),
      ),
    )
    .on(
      'GET',
      settingPaths.GET_TEXTBOOK_PUBLISHER_LIST,
      answer(() => PUBLISHERS),
    )
    .on<{ categoryId: number; tagId: number; publisherId?: number }>(
      'POST',
      settingPaths.GET_TEXTBOOK_BOOK_LIST,
      answerTo(SettingApi.postTextBookList, ({ body: { categoryId, tagId, publisherId } }) => ({
        datas: books.filter(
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
      answer(({ query: { textbookId } }) => unitsOf(textbookId)),
    )
    .on(
      'GET',
      settingPaths.GET_TEXTBOOK_TITLE_LIST,
      answer(({ query: { textbookId } }) => lessonsOf(textbookId)),
    );
}

function answerProgress(server: SimulatedServer): void {
  server
    .on(
      'GET',
      settingPaths.GET_TEXTBOOK_LEARNING_PROGRESS,
      answer((call) => {
        const { textBookId, unitId, titleId, syncFields } = progressOf(call, call.query.categoryId).read();
        const book = books.find((each) => each.textBookId === textBookId);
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
        const book = books.find(({ textBookId }) => textBookId === call.body.textBookId);
        if (!book) throw new Refusal('没有找到该教材', 404);
        progressOf(call, String(book.categoryId)).write({ titleId: 0, ...call.body });
      }),
    );
}

export const textbookAnswers = [answerCatalogue, answerProgress];
