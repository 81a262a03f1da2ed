/*
 * Shows an explanatory text in a dialog and keeps the fixed texts for it; callers may also pass
 * their own.
 */
import type { BaseController } from '@/framework';
import { UIKit } from '@/widgets/UIKit';

/** What a setting means. */
export const explain = (page: BaseController, text: string, title = '说明'): void =>
  UIKit.showConfirmDialog(page, title, text);

/**
 * The keys differ from AlgorithmKey in places: learnNewDays is explained by newDays.
 */
export const EXPLANATIONS = {
  repeat: '每首音频连续播放的次数，重复播放有助于加强宝宝对音频的熟悉度。',
  cycle: '整张专辑从头到尾播放的次数，播完这些遍数后课程结束。',
  newDays: '选择一周的某几天，会按照设定日期播放新知识',
  newCount: '可以设置每次新学的音频数量，请根据宝宝的学习能力进行调整，不建议设置过大，否则后续复习音频数会比较多。',
  progress: '可以回到已经学过的某一天，从这一天继续熏陶。',
  speed: '音频播放的倍速，加快或放慢会导致课程提前完成或推后结束。',
  contents: '课程里的全部音频，可以调整排序、添加或删除。',
  playCount: '每节课播放的音频数量，播完后本节课结束。',
  skip: '自动跳过音频已标注的片头和片尾，提升学习效率。',
  volume: '可以设置熏陶起来时的音量大小，建议早晨和夜晚音量设置小一点。',
} as const;
