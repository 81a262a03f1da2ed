import type { ImageName } from '@/resources/images';

export interface AwardPlanLook {
  title: string;
  icon: ImageName;
  /** Of the header, from left to right. */
  gradient: readonly [string, string];
  titleColor: string;
  /** Behind the awards. */
  band: string;
}

/** The awards for those who join free and for those who pay. */
export const AWARD_PLANS: Record<'free' | 'pay', AwardPlanLook> = {
  free: {
    title: '免费奖励',
    icon: 'award_free.png',
    gradient: ['#A5DEFF', '#74CCFF'],
    titleColor: '#fff',
    band: '#DBF2FF',
  },
  pay: {
    title: '付费奖励',
    icon: 'award_pay.png',
    gradient: ['#FFC830', '#FFE699'],
    titleColor: '#9c6e1d',
    band: '#FFF2CF',
  },
};
