/*
 * Answers for the child's learning reports without storing any record: the questions of a day are
 * worked out from how long ago it was and from the world's head start. Reports, calendar, details
 * and word lists all draw on that one function, so they agree with each other about a day. The
 * report looks at three spans, namely the chosen day, the seven days that end with it, and
 * everything up to it. Feedback and shares are accepted and have no effect on the reports.
 */
import { EnglishApi } from '@/english/api/EnglishApi';
import { englishPaths } from '@/english/api/paths';
import { sampleSound } from '../../media/sampleMedia';
import { answer, answerTo } from '../../server/Refusal';
import type { SimulatedServer } from '../../server/SimulatedServer';
import { serverTime } from '../../world/clocks';
import { headStartOf } from '../../world/headStart';
import type { World } from '../../world/World';
import { pickWords, vocabulary } from './vocabulary';

/**
 * How far back there is something to show, before the head start is added.
 */
const DAYS = 200;
const MOST_QUESTIONS = 24;

const POEMS = [
  ['静夜思', '床前明月光，疑是地上霜。'],
  ['春晓', '春眠不觉晓，处处闻啼鸟。'],
  ['咏鹅', '鹅，鹅，鹅，曲项向天歌。'],
] as const;

interface Question {
  uid: number;
  title: string;
  info: string;
  qaType: string;
  qaTypeName: string;
  learningType: '新学' | '复习';
  alphabetWord: boolean;
  phonetic?: string;
  audioUrl?: string;
  imageUrl?: string;
  correct?: boolean;
  answer?: string;
  score?: number;
}

/** What was asked about a word: each kind of question has another result. */
const WORD_QUESTIONS: ((index: number) => Partial<Question> & Pick<Question, 'qaType' | 'qaTypeName'>)[] = [
  (index) => ({ qaType: 'listen', qaTypeName: '听音选图', correct: index % 4 !== 1 }),
  (index) => ({ qaType: 'read', qaTypeName: '跟读', score: index % 11 }),
  () => ({ qaType: 'spell', qaTypeName: '拼写', answer: '熟练' }),
];

function askAboutWord(seed: number, index: number): Question {
  // Takes the last of index + 1 picked words, so pickWords must give at least one.
  const { wordId, word, phonetic, translate, imageUrl } = pickWords(seed, index + 1).at(-1)!;
  // The kind turns with the index, and so does learningType: the listening questions, at every
  // third index, are the new ones. Index 9 is such a question and is answered wrong, as 9 % 4 is
  // 1; index 4 is read aloud with score 4.
  return {
    ...{ uid: wordId, title: word, info: translate, phonetic, imageUrl, alphabetWord: true },
    learningType: index % 3 === 0 ? '新学' : '复习',
    audioUrl: sampleSound(wordId % 50, 2),
    ...WORD_QUESTIONS[index % WORD_QUESTIONS.length]!(index),
  };
}

function askAboutPoem(index: number): Question {
  const [title, info] = POEMS[index % POEMS.length]!;
  // Three poems in turn, with uids 6001 to 6003. Scores stay between 5 and 10: index 7 gives uid
  // 6002 and score 6.
  return {
    ...{ uid: 6001 + (index % POEMS.length), title, info, qaType: 'poem', qaTypeName: '古诗背诵', alphabetWord: false },
    learningType: index % 2 === 0 ? '新学' : '复习',
    audioUrl: sampleSound(index % 50, 6),
    score: 5 + (index % 6),
  };
}

/** What the child met on a day; nothing on some, and nothing before it had the device. */
function questionsOf(world: World, date = ''): Question[] {
  const day = serverTime(date);
  // Both sides are cut to the start of the day, so the hour doesn't matter: today is 0, yesterday
  // 1, and a day to come is negative.
  const ago = serverTime().startOf('day').diff(day.startOf('day'), 'day');
  const headStart = headStartOf(world);
  // Every fifth day is free, beginning four days ago. An invalid date gives an empty list too, not
  // an error.
  if (headStart === undefined || !day.isValid() || ago < 0 || ago > DAYS + headStart || ago % 5 === 4) return [];
  const seed = ago + headStart;
  // Between 9 and 24 questions. Three days ago with a head start of 2 the seed is 5, 25 % 16 is 9,
  // and 15 questions remain.
  const count = MOST_QUESTIONS - ((seed * 5) % 16);
  // Every fourth question, beginning with index 3, is about a poem.
  return Array.from({ length: count }, (_, index) =>
    index % 4 === 3 ? askAboutPoem(index) : askAboutWord(seed, index),
  );
}

const figure = (name: string, value: number, unit: string) => ({ name, value, unit });

/** Seconds that a question takes. */
const A_QUESTION = 25;
/**
 * 15 questions take 375 seconds, which is rounded to 6 minutes.
 */
const minutesOf = (questions: readonly Question[]): number => Math.round((questions.length * A_QUESTION) / 60);

function countLearned(questions: readonly Question[]) {
  const learned = questions.filter(({ learningType }) => learningType === '新学').length;
  // Whatever isn't new counts as review, so both figures add up to the number of questions.
  return [figure('新学', learned, '个'), figure('复习', questions.length - learned, '个')];
}

const describeDay = (questions: readonly Question[]) => ({
  title: '当日学习',
  items: questions.length > 0 ? [...countLearned(questions), figure('时长', minutesOf(questions), '分钟')] : [],
});

function describeReport(world: World, date = '') {
  const today = serverTime();
  const chosen = serverTime(date);
  // Counts the last day itself and runs from new to old: 7 gives that day and the six before it.
  const daysUntil = (last: typeof today, count: number) =>
    Array.from({ length: count }, (_, ago) => last.subtract(ago, 'day').format('YYYY-MM-DD'));
  // Turned round, as the charts run from the oldest day to the chosen one.
  const week = daysUntil(chosen, 7).reverse();
  const latest = week.flatMap((day) => questionsOf(world, day));
  // One day more than the largest distance, since today counts as 0. A date in the future is held
  // at today; otherwise the span would be used up on days to come and miss the oldest ones. Days
  // from before the beginning add nothing.
  const soFar = daysUntil(chosen.isAfter(today) ? today : chosen, DAYS + (headStartOf(world) ?? 0) + 1);
  const all = soFar.flatMap((day) => questionsOf(world, day));
  // A week without any question gives no items, not seven zeros. Within a week that has some, free
  // days do show 0. slice(5) cuts off the year and its dash.
  const chart = (title: string, unit: string, valueOf: (questions: Question[]) => number) => ({
    title,
    items: latest.length > 0 ? week.map((day) => figure(day.slice(5), valueOf(questionsOf(world, day)), unit)) : [],
  });
  const type = (typeTitle: string, questions: readonly Question[]) => ({
    typeTitle,
    title: `${typeTitle}（最近7天）`,
    items: countLearned(questions),
  });
  // alphabetWord is what tells words from poems in the mixed list.
  const words = latest.filter(({ alphabetWord }) => alphabetWord);
  const poems = latest.filter(({ alphabetWord }) => !alphabetWord);
  return {
    daily: describeDay(questionsOf(world, date)),
    overall: {
      title: '累计学习',
      items: all.length > 0 ? [figure('知识点', all.length, '个'), figure('时长', minutesOf(all), '分钟')] : [],
    },
    latestDurations: chart('最近7天学习时长', '分钟', minutesOf),
    latestKnowledges: chart('最近7天知识点', '个', ({ length }) => length),
    details: latest.length > 0 ? [type('英语单词', words), type('古诗', poems), type('成语', [])] : [],
  };
}

/** What the child learns with the Memoro device. */
export function answerMemo(server: SimulatedServer): void {
  server
    .on(
      'GET',
      englishPaths.GET_MEMO_COURSE_REPORT,
      answerTo(EnglishApi.getMemoCourseReport, ({ query, world }) => describeReport(world, query.date)),
    )
    .on(
      'GET',
      englishPaths.GET_MEMO_COURSE_CALENDAR,
      answerTo(EnglishApi.getMemoCourseCalendar, ({ query: { month }, world }) => {
        // The month must come with its dash, unlike in the calendar of letter cards.
        const first = serverTime(`${month}-01`);
        return {
          calendars: Array.from({ length: first.daysInMonth() }, (_, index) => ({
            day: index + 1,
            learning: questionsOf(world, first.date(index + 1).format('YYYY-MM-DD')).length > 0,
          })),
        };
      }),
    )
    .on(
      'GET',
      englishPaths.GET_MEMO_COURSE_DETAIL,
      answerTo(EnglishApi.getMemoCourseDetail, ({ query, world }) => {
        // Fetched once and used twice, so the summary counts exactly the questions listed below
        // it.
        const details = questionsOf(world, query.date);
        return { report: describeDay(details), details };
      }),
    )
    .on(
      'GET',
      englishPaths.GET_MEMO_COURSE_REPORT_WRODS,
      answerTo(EnglishApi.getMemoCourseDetailWords, ({ query, world }) => {
        // A word asked about twice is listed once, and the words follow the order of the
        // vocabulary, not that of the questions.
        const met = new Set(questionsOf(world, query.date).map(({ uid }) => uid));
        return vocabulary.filter(({ wordId }) => met.has(wordId));
      }),
    )
    .on(
      'GET',
      englishPaths.GET_MEMO_FEEDBACK,
      answerTo(EnglishApi.getMemoFeedback, () => ['发音不正确', '有错别字', '图片不对', '没发音', '释义不准确']),
    )
    .on(
      'POST',
      englishPaths.POST_KNOWLEDGE_FEEDBACK,
      answer(() => true),
    )
    .on(
      'POST',
      englishPaths.POST_MEMO_SHARE,
      answer(() => true),
    );
}
