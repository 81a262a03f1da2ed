import type { GuideStep } from '@/framework/host/HostModules';
import type { SectionHeights } from './BookStudyDayView';

/** First the month's report and the day's figures, then the way to share them. */
export function dayGuideSteps({ headH, reportH }: SectionHeights): [first: GuideStep[], second: GuideStep[]] {
  const width = G_WIN_WIDTH - 30;
  const top = headH + G_STATUS_HEIGHT;
  const inset = (pictureWidth: number) => ({ left: (G_WIN_WIDTH - pictureWidth) / 2 });
  const common = { isOval: false, clickPosition: 'image' } as const;
  return [
    [
      {
        ...common,
        frame: { x: 15, y: top - G_PD_WIDTH(115), width, height: 100 },
        imageName: 'guide_book_daily_1',
        imagePosition: 'bottom',
        imageInset: inset(257),
        closePosition: 'bottom',
      },
      {
        ...common,
        frame: { x: 15, y: top + 20, width, height: reportH },
        imageName: 'guide_book_daily_2',
        imagePosition: 'top',
        imageInset: inset(326),
        closePosition: 'top',
      },
    ],
    [
      {
        ...common,
        frame: { x: 15, y: G_WIN_HEIGHT - 140 - G_IOS_IPHONEX_MARGIN_BOTTOM, width, height: 30 },
        imageName: 'guide_book_daily_3',
        imagePosition: 'top',
        imageInset: inset(279),
        closePosition: 'top',
      },
    ],
  ];
}
