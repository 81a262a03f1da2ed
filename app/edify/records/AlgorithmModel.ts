import { EdifyUtil } from '@/domain/weekPlan/EdifyUtil';
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';
import { keepLearning } from './learning';

const EBBINGHAUS =
  '艾宾浩斯曲线算法：为加强熏陶的记忆效果，该算法类型的课程音频按照艾宾浩斯记忆曲线的规律排布，每个音频都在记忆的遗忘点（1,2,4,7,15天）进行复习。';
const PSYCH =
  '儿童成长算法：该熏陶算法按照您宝宝的年龄来计算敏感期，系统会根据宝宝的敏感期和评测结果，通过智能算法推荐音频，同时还会依据宝宝的收听记录来动态优化推荐，推送的内容将在最新的云端音频资源库里不断动态变化，保证每天都给孩子不一样的内容。';
const SEQUENCE =
  '顺序播放算法：该算法生成的课程，天数=音频总时长 × 重复次数 ÷ 30分钟（最小时间片）。此类课程没有复习机制，对音频时长也没有要求，依据所选取音频形成播放列表，按顺序播放，每天内容不一样。当天的音频可重复播放，通过选择“重复次数”这个参数进行设置。例如“重复次数”设定为3，那当天播放的音频都会重复3遍（最小时间片内)';

const NAMES: Record<string, string> = {
  Psych: '儿童成长算法播放',
  Sequence: '顺序播放',
  RestartEveryday: '每天从头播放',
  Group: '打卡课程播放',
};

const TIPS: Record<string, string> = {
  SuperEbbinghaus: EBBINGHAUS,
  Ebbinghaus: EBBINGHAUS,
  Psych: PSYCH,
  Sequence: SEQUENCE,
};

/** What can be set of an album besides its times. */
export type AlgorithmKey = 'learnNewDays' | 'learnNewCnt' | 'progress' | 'repeat' | 'cycle';

const EBBINGHAUS_CODES = ['SuperEbbinghaus', 'Ebbinghaus'];
const REPEATING_CODES = ['Sequence', 'RestartEveryday'];

/** How an older device goes through an album. */
export class AlgorithmModel extends Entity {
  uid: Id = 0;
  algorithm = '';
  learnNewCnt: number | string = '';
  /** 0 is Sunday. */
  learnNewDays: number[] = [];
  /** The day that the album has come to; the second field counts when the first has nothing. */
  progress = 0;
  edifyProgress = 0;
  repeat = 0;
  cycle = 0;

  get isEbbinghaus(): boolean {
    return EBBINGHAUS_CODES.includes(this.algorithm);
  }

  getName(): string {
    return NAMES[this.algorithm] ?? '艾宾浩斯曲线播放';
  }

  getTipsWithAlgorithm(): string {
    return TIPS[this.algorithm] ?? '';
  }

  getHighSetParams(): [key: AlgorithmKey, value: string | number][] {
    if (REPEATING_CODES.includes(this.algorithm)) {
      return [
        ['repeat', this.repeat],
        ['cycle', this.cycle],
      ];
    }
    if (!this.isEbbinghaus) return [];
    return [
      ['learnNewDays', EdifyUtil.handleDayArray(this.learnNewDays)],
      ['learnNewCnt', this.learnNewCnt],
      ['progress', this.progress || this.edifyProgress],
    ];
  }

  /** As the server takes it beside the album's cells, which play on these days. */
  toPlayPlan(lessonDays: number[]): object {
    const { uid, algorithm, repeat, cycle, learnNewCnt } = this;
    const learnNewDays = keepLearning(this.learnNewDays, lessonDays);
    const settings = REPEATING_CODES.includes(algorithm) ? { repeat, cycle } : { learnNewCnt, learnNewDays };
    return { uid, algorithm, ...settings };
  }
}
