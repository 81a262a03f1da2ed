/*
 * Lists the guide's steps in three groups, the last of which holds two steps. The positions are
 * computed from the screen size and fixed offsets; the calendar's measured height is the one value
 * taken from the page, so it has to be known before this is called.
 */
import type { GuideStep } from '@/framework/host/HostModules';
import type { BlockHeights } from './BookStudyMonthView';

/** The figures, the calendar, then the comparisons and the way to share all of it. */
export function monthGuideSteps({ calendarH }: BlockHeights): GuideStep[][] {
  // The frame leaves 15 free on either side, and the picture is centred on the screen on its own:
  // at a screen width of 360 the frame is 330 wide, and a picture of 340 gets a left inset of 10.
  const step = (
    imageName: string,
    y: number,
    height: number,
    pictureWidth: number,
    closePosition: GuideStep['closePosition'] = 'top',
  ): GuideStep => ({
    frame: { x: 15, y, width: G_WIN_WIDTH - 30, height },
    imageName,
    imagePosition: 'top',
    imageInset: { left: (G_WIN_WIDTH - pictureWidth) / 2 },
    isOval: false,
    clickPosition: 'image',
    closePosition,
  });
  // Counted from the bottom of the screen. At a height of 800 with a bottom margin of 34 and
  // unscaled units this is 701, so the frame of 60 ends at 761, 5 above the margin.
  const buttonTop = G_WIN_HEIGHT - G_PD_WIDTH(65) - G_IOS_IPHONEX_MARGIN_BOTTOM;
  return [
    [step('guide_book_month_2', G_PD_WIDTH(280), G_PD_WIDTH(200), 340, 'bottom')],
    [step('guide_book_month_3', G_PD_WIDTH(235), calendarH, 340)],
    [
      step('guide_book_month_4', G_PD_WIDTH(280), G_PD_WIDTH(300), 343),
      step('guide_book_month_5', buttonTop, G_PD_WIDTH(60), 340),
    ],
  ];
}
