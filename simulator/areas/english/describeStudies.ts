/*
 * Turns logged studies into the figures and texts that the app shows: for a card, for a statistics
 * tile and for one entry of a card's history. The tile takes its count and score from
 * describeCard, so both agree for the same studies. A study without a score is left out of
 * averages, while its history entry shows 0 with status 0 and no recording.
 */
import { samplePicture, sampleSound } from '../../media/sampleMedia';
import { serverTime } from '../../world/clocks';
import type { Study } from './studyLog';

/**
 * No values give 0; dividing by their number would give NaN.
 */
const average = (values: readonly number[]): number =>
  values.length > 0 ? Math.round(values.reduce((sum, value) => sum + value, 0) / values.length) : 0;

/**
 * Scores of 80, none and 90 become [80, 90], which average 85 rather than 57.
 */
const scoresOf = (studies: readonly Study[]): number[] => studies.flatMap(({ score }) => score ?? []);

/** The figures that stand on cards. */
export const describeCard = (studies: readonly Study[]) => ({
  studyBout: studies.length,
  studyBoutUnit: '次',
  studyScore: average(scoresOf(studies)),
  studyScoreUnit: '分',
  defaultStudyStr: '还没有学习过',
  defaultScoreStr: '暂无成绩',
});

/** The statistics tile over some studies. */
export function describeStatistic(title: string, studies: readonly Study[]) {
  const seconds = studies.reduce((sum, study) => sum + study.seconds, 0);
  const { studyBout, studyBoutUnit, studyScore, studyScoreUnit } = describeCard(studies);
  // Yields 1, 0 or -1 against a fixed figure, not against earlier studies. Without studies it
  // stays 0, where the bare comparison would show a fall.
  const growth = (value: number, before: number): number => (studyBout > 0 ? Math.sign(value - before) : 0);
  // Minutes are rounded up, so 61 seconds show as 2. The percentage runs from 50 to 94: 100
  // studies give 50 + 10 = 60.
  return {
    title,
    ...{ studyBout, studyBoutUnit, studyScore, studyScoreUnit },
    studyBoutGrowth: growth(studyBout, 20),
    studyScoreGrowth: growth(studyScore, 80),
    studyDuration: Math.ceil(seconds / 60),
    studyDurationUnit: '分钟',
    studyDurationGrowth: growth(seconds, 900),
    rankingText: studies.length > 0 ? `超过了${50 + (studies.length % 45)}%的同龄宝宝` : '今天还没有开始学习哦',
    rewardPicUrl: samplePicture('medal', `学英语${studies.length > 100 ? 500 : studies.length > 10 ? 100 : 10}`),
  };
}

/** One entry of the history of a card. */
export const describeEvaluation = ({ at, score, seconds }: Study) => ({
  dateStr: serverTime(at).format('YYYY-MM-DD HH:mm'),
  experienceLevel: Math.round((score ?? 0) / 10) / 2,
  ...(seconds < 60
    ? { studyDuration: seconds, studyDurationUnit: '秒' }
    : { studyDuration: Math.round(seconds / 60), studyDurationUnit: '分钟' }),
  studyScore: score ?? 0,
  studyScoreUnit: '分',
  evaluationStatus: score === undefined ? 0 : score < 70 ? 1 : 2,
  evaluationAudioUrl: score === undefined ? '' : sampleSound(Math.floor(at / 1000), 4),
});

/** Where a word comes from; not every one tells. */
export const describeSource = (uid: number) => ({
  source: uid % 3 === 0 ? '' : '来自：自然拼读卡片',
  maskUrl: uid % 5 === 0 ? samplePicture('sign', '心愿单') : '',
});
