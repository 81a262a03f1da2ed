/*
 * Chooses the text that explains one setting of a lesson and hands it to explain, which shows it
 * on the given page. Most settings have one fixed text in EXPLANATIONS; the play mode and the
 * algorithm depend on what the course currently uses.
 */
import type { BaseController } from '@/framework';
import { EXPLANATIONS, explain } from '../../../flows/explain';
import type { EdifyCourseSettingsModel } from '../../../records/EdifyCourseSettingsModel';
import { LEARNING_TYPE, LessonMode } from '../../../records/learning';

/** What can be asked about on the page of a lesson. */
export type LessonSetting = keyof typeof EXPLANATIONS | 'algorithm' | 'playMode';

/**
 * Keyed by learning mode, with the dialog's title before its text. The Record type promises an
 * entry for any string, so a mode that isn't listed has to be caught by the caller.
 */
const ALGORITHMS: Record<string, [title: string, text: string]> = {
  [LEARNING_TYPE.SUPER_EBBINGHAUS]: [
    '艾宾浩斯算法',
    '该模式会按照艾宾浩斯记忆曲线（1、2、4、7、15）进行播放，该算法适合学习类的内容。',
  ],
  [LEARNING_TYPE.SEQUENCE]: [
    '顺序播放算法',
    '该模式会按照音频重复数和专辑播放次数组合排列后按顺序从头到尾进行播放，适合故事类的内容。',
  ],
  [LEARNING_TYPE.RESTART_EVERYDAY]: [
    '每天重头算法',
    '该模式会每次都从头开始播放熏听内容，对于国学内容需要137法则的可以选择该算法。',
  ],
  [LEARNING_TYPE.PSYCH]: [
    '儿童成长算法',
    '该算法不是固定的内容推送，而是每天根据宝宝当前的成长规律进行算法动态推送适合宝宝的内容。',
  ],
  [LEARNING_TYPE.SUBSCRIBE]: ['订阅播放算法', '该模式会按照专辑内容，跟随日期动态更新。'],
};

const BY_TIME = '按设置的时间点开始播放，播放时长结束后自动结束播放，适合学习时间有规律的宝宝。。';
const BY_COUNT = '按设置的音频数进行播放，播完指定的音频数后自动结束播放，适合没有时间规律的低龄宝宝。';

export function explainSetting(page: BaseController, setting: LessonSetting, course?: EdifyCourseSettingsModel): void {
  // Any lesson mode other than DURATION, and also a missing course, gets the text about counting
  // tracks.
  if (setting === 'playMode') explain(page, course?.lessonMode === LessonMode.DURATION ? BY_TIME : BY_COUNT);
  else if (setting !== 'algorithm') explain(page, EXPLANATIONS[setting]);
  else {
    // An unlisted mode falls back to an empty array, which leaves text undefined, so nothing opens
    // instead of an empty dialog.
    const [title, text] = ALGORITHMS[course?.learningMode ?? ''] ?? [];
    if (text) explain(page, text, title);
  }
}
