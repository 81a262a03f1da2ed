/*
 * Works out the frames that a guide points at on the result screen, from the place of one tab and
 * the sizes of the window and status bar.
 */
import type { GuideStep } from '@/framework/host/HostModules';
import type { TabFrame } from '@/widgets/tabs/tabFrames';

/**
 * Both repeat heights set elsewhere; 22 is the line height in SearchTotal. With a status bar of
 * 20, the tabs start at 70 and the first row at 142.
 */
const BAR_HEIGHT = 50;
const TOTAL_HEIGHT = 22;

/** The guide points at the tabs and at the one of the albums, then at the first album. */
export function searchGuideSteps({ left, width }: TabFrame): { tabs: GuideStep[]; firstRow: GuideStep } {
  const tabsTop = G_STATUS_HEIGHT + BAR_HEIGHT;
  const common = { clickPosition: 'image', closePosition: 'bottom' } as const;
  const imageInset = { left: 100, right: 10 };
  return {
    tabs: [
      {
        ...common,
        frame: { x: 0, y: tabsTop, width: G_WIN_WIDTH, height: BAR_HEIGHT },
        imageName: 'guide_search_menu',
      },
      {
        ...common,
        frame: { x: left, y: tabsTop, width, height: BAR_HEIGHT },
        imageName: 'guide_search_type',
        imageInset,
      },
    ],
    firstRow: {
      ...common,
      frame: { x: 10, y: tabsTop + BAR_HEIGHT + TOTAL_HEIGHT, width: G_WIN_WIDTH - 20, height: 88 },
      imageName: 'guide_search_content',
      imageInset,
    },
  };
}
