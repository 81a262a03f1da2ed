import { EVERY_DAY } from '@/domain/weekPlan/weekdays';

/** How a course goes through its tracks. */
export const LEARNING_TYPE = {
  SUPER_EBBINGHAUS: 'SUPER_EBBINGHAUS',
  RESTART_EVERYDAY: 'RESTART_EVERYDAY',
  SEQUENCE: 'SEQUENCE',
  PSYCH: 'PSYCH',
  SUBSCRIBE: 'SUBSCRIBE',
} as const;

const NAMES: Record<string, string> = {
  [LEARNING_TYPE.RESTART_EVERYDAY]: '每天重头播放',
  [LEARNING_TYPE.PSYCH]: '儿童成长播放',
  [LEARNING_TYPE.SEQUENCE]: '顺序播放',
};

const USUAL_NAME = '艾宾浩斯曲线播放';

export const learningNameOf = (mode: string): string => NAMES[mode] ?? USUAL_NAME;

/** How long a lesson is: as long as its time, or until so many tracks have been played. */
export const LessonMode = { DURATION: 'DURATION', NEW_LEARN_NUM: 'NEW_LEARN_NUM' } as const;

export const lessonModeNameOf = (mode: string): string => (mode === LessonMode.DURATION ? '时长' : '音频数');

/** These play what the server chooses: parents can neither order nor change it. */
export const isChosenByServer = (mode: string): boolean =>
  mode === LEARNING_TYPE.PSYCH || mode === LEARNING_TYPE.SUBSCRIBE;

/** The days that bring new tracks: all, unless some were chosen. */
export const learnWeekdaysOf = (chosen: number[]): number[] => (chosen.length > 0 ? chosen : EVERY_DAY);

/** The days on which something plays. */
export const lessonDaysOf = (slots: readonly { weekdays: number[] }[]): number[] => [
  ...new Set(slots.flatMap(({ weekdays }) => weekdays)),
];

/**
 * New tracks need a lesson. Where none of the chosen days has one any more, as after a move to the weekend, they come on
 * all days that do.
 */
export const keepLearning = (chosen: number[], lessonDays: number[]): number[] =>
  chosen.length === 0 || lessonDays.length === 0 || chosen.some((day) => lessonDays.includes(day))
    ? chosen
    : [...new Set(lessonDays)];

/** What a course was made from. */
export const SourceType = {
  ALBUM: 'ALBUM',
  EDIFY_ALBUM: 'EDIFY_ALBUM',
  EDIFY_PLAN: 'EDIFY_PLAN',
  BAIDU_PAN: 'BAIDU_PAN',
  BAIDU_PAN_SHARE: 'BAIDU_PAN_SHARE',
} as const;

export const isNetDisk = (sourceType: string): boolean =>
  sourceType === SourceType.BAIDU_PAN || sourceType === SourceType.BAIDU_PAN_SHARE;

export const isOfficial = (sourceType: string): boolean =>
  sourceType === SourceType.EDIFY_ALBUM || sourceType === SourceType.EDIFY_PLAN;
