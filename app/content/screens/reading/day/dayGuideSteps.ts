import type { TargetStep } from '@/widgets/flows/GuideTargets';

const step = (target: string, imageName: string, pictureWidth: number, place: 'top' | 'bottom'): TargetStep => ({
  target,
  imageName,
  imagePosition: place,
  imageInset: { left: (G_WIN_WIDTH - pictureWidth) / 2 },
  isOval: false,
  clickPosition: 'image',
  closePosition: place,
});

/** First the way to the month's report and the day's figures, then the way to share them. */
export const dayGuideSteps: [first: TargetStep[], second: TargetStep[]] = [
  [step('month', 'guide_book_daily_1', 257, 'bottom'), step('report', 'guide_book_daily_2', 326, 'top')],
  [step('share', 'guide_book_daily_3', 279, 'top')],
];
