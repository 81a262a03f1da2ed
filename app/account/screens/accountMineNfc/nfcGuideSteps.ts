import { ViewProps } from '@/framework';
import type { GuideStep } from '@/framework/host/HostModules';

const TAB_COUNT = 4;
/** The tabs and the tip under them. */
const ABOVE_ROWS = 95;

/** The guide points at the tab of the device's functions, then at its first row. */
export function nfcGuideSteps(): [tab: GuideStep, row: GuideStep] {
  const top = ViewProps.NAV_HEIGHT;
  const tabWidth = G_WIN_WIDTH / TAB_COUNT;
  const common = { imageInset: { left: 0, right: 0 }, clickPosition: 'image' } as const;
  return [
    {
      ...common,
      frame: { x: G_WIN_WIDTH - tabWidth, y: top, width: tabWidth, height: 55 },
      imageName: 'guide_account_mine_nfc_1',
      imagePosition: 'left',
      imageLayout: 'wrap',
      closePosition: 'bottom',
    },
    {
      ...common,
      frame: { x: 0, y: top + ABOVE_ROWS, width: G_WIN_WIDTH, height: 105 },
      imageName: 'guide_account_mine_nfc_2',
      imagePosition: 'bottom',
      closePosition: 'top',
    },
  ];
}
