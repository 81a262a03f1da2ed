/*
 * Reports how a child follows its school textbook, in Chinese and in English. The progress chosen
 * in the settings leads to a textbook, unit and lesson, and a lesson's id together with the
 * child's head start gives its figures. The reports on reciting and on tests build on the lesson's
 * report and put their own figures in front. Only followTextbooks writes anything: it sets the
 * progress that the answers read later.
 */
import { EnglishApi } from '@/english/api/EnglishApi';
import { englishPaths } from '@/english/api/paths';
import { samplePicture, sampleSound } from '../../media/sampleMedia';
import { answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { headStartOf } from '../../world/headStart';
import type { World } from '../../world/World';
import { CHINESE, ENGLISH, lessonsOf, progressOf, textbooks, unitsOf } from '../settings/learning/textbooks';
import { pickWords } from './vocabulary';

type Query = Record<string, string>;

const ENGLISH_LESSONS = ['Hello!', 'My family', 'At the farm', 'Rainy day'];

/**
 * Each line with its translation, the same shape that the test report gives to the Chinese lines.
 */
const ENGLISH_TEXT = [
  ['I like cats.', '我喜欢猫。'],
  ['My cat is small and white.', '我的猫又小又白。'],
  ['It sleeps under the tree.', '它在树下睡觉。'],
  ['When it rains, the cat runs home.', '下雨的时候，猫就跑回家。'],
] as const;

const CHINESE_TEXT = [
  '傍晚，小河边静悄悄的。',
  '一只小船慢慢地划过来，船上坐着外婆和我。',
  '外婆说，月亮也喜欢坐船，你看，它就在水里跟着我们。',
] as const;

const CHINESE_WORDS = ['傍晚', '小河', '月亮', '外婆'].map((word, index) => ({
  uid: 84_001 + index,
  wordId: 84_001 + index,
  word,
  translate: '生字词',
  alphabetWord: false,
  imageUrl: samplePicture('letter', word.slice(0, 1)),
}));

/** The ids of lessons and textbooks begin with the subject. */
const isChinese = (id: unknown): boolean => Number(String(id)[0]) === CHINESE;

/**
 * Chinese lessons keep their own names. English titles repeat after four but are numbered on:
 * place 5 is 'Lesson 6 My family'.
 */
const titleOf = (titleId: number, name: string, place: number): string =>
  isChinese(titleId) ? name : `Lesson ${place + 1} ${ENGLISH_LESSONS[place % ENGLISH_LESSONS.length]}`;

/**
 * The place runs through the whole textbook. Whoever wants one unit must filter afterwards, or its
 * lessons would be numbered from 1 again.
 */
const titlesOf = (textbookId: unknown) =>
  lessonsOf(textbookId).map(({ titleId, titleName, unitId }, place) => ({
    uid: titleId,
    unitId,
    title: titleOf(titleId, titleName, place),
  }));

/**
 * Turns short figures into items, in the order in which they are written.
 */
const unit = (title: string, figures: Record<string, [value: number, unit: string]>) => ({
  title,
  items: Object.entries(figures).map(([name, [value, of]]) => ({ name, value, unit: of })),
});

/** Nothing for a child who hasn't learned anything yet. */
function describeLesson(world: World, { id, babyId }: Query) {
  // Asks for this child's head start. 0 still gives a report, only undefined gives none.
  const headStart = headStartOf(world, babyId);
  if (headStart === undefined) return undefined;
  // Between 0 and 6, so that lessons differ but a lesson keeps its figures while the head start
  // stays the same. A seed of 5 gives 8 times, 17 minutes and 90 percent; the percentage can't
  // pass 94.
  const seed = (Number(id) + headStart) % 7;
  // The word report counts two of these as still to learn, so there must be at least two. The
  // Chinese list has four, which makes 2 and 2.
  const words = isChinese(id) ? CHINESE_WORDS : pickWords(Number(id), 12);
  // A lesson's id is that of its textbook with two more digits, so dividing by 100 finds the book:
  // 310205 belongs to 3102. A lesson that isn't in it leaves the title empty but still gets a
  // report.
  const lesson = titlesOf(Math.floor(Number(id) / 100)).find(({ uid }) => uid === Number(id));
  return {
    uid: Number(id),
    title: lesson?.title ?? '',
    content: (isChinese(id) ? CHINESE_TEXT : ENGLISH_TEXT.map(([text]) => text)).join('\n'),
    words,
    profileReport: unit('学习概况', { 学习: [3 + seed, '次'], 时长: [12 + seed, '分钟'], 掌握: [70 + seed * 4, '%'] }),
    wordReport: unit('单词学习', { 已学: [words.length - 2, '个'], 待学: [2, '个'] }),
    reciteReport: unit('课文背诵', { 背诵: [2 + seed, '次'], 得分: [80 + seed, '分'] }),
    testReport: unit('课文测试', { 测试: [1 + seed, '次'], 得分: [85 + seed, '分'] }),
  };
}

function describeRecital(world: World, query: Query) {
  const lesson = describeLesson(world, query);
  if (!lesson) return undefined;
  // One wrong word at most. For Chinese it is the third of the list; for English it is 'cat',
  // which the text uses, or none if the picked words don't have it.
  const errors = isChinese(query.id)
    ? CHINESE_WORDS.slice(2, 3)
    : pickWords(0, 1000)
        .filter(({ word }) => word === 'cat')
        .slice(0, 1);
  // The later profileReport replaces the lesson's own, so the order of the fields matters.
  return { ...lesson, profileReport: lesson.reciteReport, errorWords: errors };
}

function describeTest(world: World, query: Query) {
  const lesson = describeLesson(world, query);
  if (!lesson) return undefined;
  // The Chinese lines get an empty translation, so that both subjects can be taken apart in the
  // same way below.
  const texts = isChinese(query.id) ? CHINESE_TEXT.map((text) => [text, ''] as const) : ENGLISH_TEXT;
  // Scores fall from line to line to show good and bad results. Only a fourth line goes without
  // sound, which the English text has and the Chinese doesn't.
  const sentences = texts.map(([text, translate], index) => ({
    text,
    translate,
    score: [10, 7, 4, 1][index] ?? 0,
    audioUrl: index === 3 ? '' : sampleSound(index + 20, 4),
  }));
  return { ...lesson, profileReport: lesson.testReport, sentences };
}

/** The textbook that the parent has chosen for the child in the settings. */
function findTextbook(world: World, query: Query) {
  // Anything but 'cn' counts as English, a missing type too.
  const category = query.type === 'cn' ? CHINESE : ENGLISH;
  const progress = progressOf({ query, world }, String(category)).read();
  const textbook = textbooks.find(({ textBookId }) => textBookId === progress.textBookId);
  // No textbook chosen, or one that is no longer in the list, is answered with nothing.
  if (!textbook) return undefined;
  const units = unitsOf(textbook.textBookId);
  // A unit that the textbook doesn't have falls back to the first, so every textbook needs at
  // least one unit.
  const { title: unitName, unitId } = units.find((each) => each.unitId === progress.unitId) ?? units[0]!;
  const lessons = titlesOf(textbook.textBookId);
  // Needs the unit found above: an unknown lesson falls back to the first of that unit, which
  // therefore has to have one.
  const lesson = lessons.find(({ uid }) => uid === progress.titleId) ?? lessons.find((each) => each.unitId === unitId)!;
  return {
    uid: textbook.textBookId,
    title: textbook.name,
    coverUrl: textbook.coverUrl,
    labels: [textbook.tagName, category === CHINESE ? '语文' : '英语'],
    ...{ unitId, unitName, titleId: lesson.uid, titleName: lesson.title },
  };
}

/** The report of a textbook is that of the lesson where the child is. */
function findLesson(world: World, query: Query): Query {
  // The id may be that of a textbook or of a lesson. Both begin with the subject, which is enough
  // to find the child's textbook in it.
  const current = findTextbook(world, { ...query, type: isChinese(query.id) ? 'cn' : 'en' });
  // Only the id of the current textbook is replaced by its lesson. Any other id passes through and
  // is read as a lesson's.
  return current?.uid === Number(query.id) ? { ...query, id: String(current.titleId) } : query;
}

/** How the child learns what its class learns. */
export function answerSyncStudy(server: SimulatedServer): void {
  // Only the general report accepts a textbook's id; those on reciting and tests take the id as a
  // lesson's without going through findLesson.
  server
    .on(
      'GET',
      englishPaths.GET_TEXTBOOK_LEARNING,
      answerTo(EnglishApi.getSyncSutdyTextBook, ({ query, world }) => findTextbook(world, query)),
    )
    .on(
      'GET',
      englishPaths.GET_TEXTBOOK_LEARNING_REPORT,
      answerTo(EnglishApi.getSyncSutdyTextBookReport, ({ query, world }) =>
        describeLesson(world, findLesson(world, query)),
      ),
    )
    .on(
      'GET',
      englishPaths.GET_TEXTBOOK_LEARNING_REPORT_RECITE,
      answerTo(EnglishApi.getSyncSutdyTextBookReciteReport, ({ query, world }) => describeRecital(world, query)),
    )
    .on(
      'GET',
      englishPaths.GET_TEXTBOOK_LEARNING_REPORT_TEST,
      answerTo(EnglishApi.getSyncSutdyTextBookTestReport, ({ query, world }) => describeTest(world, query)),
    )
    .on(
      'GET',
      englishPaths.GET_TEXTBOOK_LEARNING_UNITS,
      answerTo(EnglishApi.getSyncSutdyTextBookUnits, ({ query }) =>
        unitsOf(query.id).map(({ unitId: uid, title }) => ({ uid, title })),
      ),
    )
    .on(
      'GET',
      englishPaths.GET_TEXTBOOK_LEARNING_UINITS_TITLES,
      answerTo(EnglishApi.getSyncSutdyTextBookUnitTitles, ({ query }) =>
        titlesOf(query.id).filter(({ unitId }) => unitId === Number(query.unitId)),
      ),
    );
}

/** The child follows a textbook in both subjects. */
export function followTextbooks(world: World): void {
  for (const category of [CHINESE, ENGLISH]) {
    // Each subject must have a textbook, and that textbook a unit and a lesson, or this throws.
    const textbook = textbooks.find(({ categoryId }) => categoryId === category)!;
    const [unitOfBook] = unitsOf(textbook.textBookId);
    const [lesson] = lessonsOf(textbook.textBookId);
    // Built like the query of a request, so that findTextbook later reads the same progress. The
    // current device and child must be set before, as String would turn a missing id into the text
    // 'undefined'.
    const query = { deviceId: String(world.currentDeviceId), babyId: String(world.currentBabyId) };
    // The child begins with the first unit and the first lesson of the book.
    const progress = { textBookId: textbook.textBookId, unitId: unitOfBook!.unitId, titleId: lesson!.titleId };
    progressOf({ query, world }, String(category)).write(progress);
  }
}
