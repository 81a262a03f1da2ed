/*
 * Checks the rules of the study records: heights of cards and blocks, titles and descriptions,
 * defaults for missing values, and the tab and colours of a calendar day. Words, letters and
 * phonemes are built through the static readers, since their heights are only worked out in
 * `complete`.
 */
import { CalendarEntity } from './CalendarEntity';
import { EvaluationEntity } from './EvaluationEntity';
import { HistoryListEntity } from './HistoryListEntity';
import { LetterEntity } from './LetterEntity';
import { PhonemeEntity } from './PhonemeEntity';
import { StatisticalEntity } from './StatisticalEntity';
import { WordEntity } from './WordEntity';

// Each pair is the height of the card and of its row, which is 15 more. The last card would be 134
// high, but without a source it loses that line: 134 - 24 = 110, and 125 for the row.
test.each([
  ['a usual card', {}, undefined, [106, 121]],
  ['a list with lower cards', {}, { pureCellHeight: 100 }, [100, 115]],
  ['a card that tells its source', { source: '绘本' }, { pureCellHeight: 134, autoHeight: true }, [134, 149]],
  ['one that would, but has none', { source: null }, { pureCellHeight: 134, autoHeight: true }, [110, 125]],
])('a word has the height of %s', (_title, word, extra, heights) => {
  const [entity] = WordEntity.entitysWithArray([word], extra);
  expect([entity?.pureCellHeight, entity?.cellHeight]).toEqual(heights);
});

test('cards say what they are about and how it was studied', () => {
  const study = { studyBout: 2, studyBoutUnit: '次', studyScore: 90, studyScoreUnit: '分', defaultStudyStr: '未学习' };
  // `studyBout: 0` has to follow the spread to replace its 2; the description then falls back to
  // `defaultStudyStr`.
  const word = WordEntity.entityWithObject({ word: 'cat', phonetic: 'kæt', ...study, studyBout: 0 });
  // The 50 has no effect: a letter takes the fixed 106, and only words adapt their height.
  const letter = LetterEntity.entityWithObject({ upper: 'A', lower: 'a', pureCellHeight: 50, ...study });
  const phoneme = PhonemeEntity.entityWithObject({ word: 'oo', phonetics: ['uː', 'ʊ'], ...study });
  expect([word, letter, phoneme].map((card) => [card.getTitle(), card.getDescription(), card.pureCellHeight])).toEqual([
    ['cat  /kæt/', '未学习', 106],
    ['A  a', '学习：2次    成绩：90分', 106],
    ['oo  /uː/  /ʊ/', '学习：2次   成绩：90分', 106],
  ]);
});

test('what was never studied counts nothing; an evaluation without a status has a score', () => {
  const figure = { detail: '0', unit: '', trend: 0 };
  expect(new StatisticalEntity().getStudyData()).toEqual(
    ['学习', '成绩', '时长'].map((title) => ({ title, ...figure })),
  );
  // A null from outside leaves the field's default, `scored`, in place.
  expect(EvaluationEntity.entityWithObject({ evaluationStatus: null }).evaluationStatus).toBe(2);
});

test('a day of words is as high as they are', () => {
  const words = [{}, {}, {}];
  const heights = [true, false].map((hasMore) =>
    HistoryListEntity.historyListWithObject({ words, hasMore }).getHCellHeight(),
  );
  // Three cards take 3 × 106 + 45 + 15 = 378, and 43 more if the day has further words. Without a
  // list of words the height stays 0.
  expect([...heights, HistoryListEntity.historyListWithObject({}).getHCellHeight()]).toEqual([421, 378, 0]);
});

test('a day opens the tab that has something', () => {
  // Day 3 has nothing in tab 0, so tab 2 opens, the first with a count. Day 5 has letters, so tab
  // 1 stays although words come before it.
  const days = CalendarEntity.entitysWithArray([
    { day: 3, phonemeCnt: 2 },
    { day: 5, wordCnt: 1, letterCnt: 4 },
  ]);
  const onDay = (date: string) => CalendarEntity.getCalendarEntityInDate(days, date);
  expect([
    onDay('2024-05-03')?.getHasDataIndex(0),
    onDay('2024-05-05')?.getHasDataIndex(1),
    onDay('2024-05-04'),
  ]).toEqual([2, 1, undefined]);
  expect(CalendarEntity.getAnnotationsWithDay(days, 5)).toEqual(['#74D95F', '#59C1FF']);
});
