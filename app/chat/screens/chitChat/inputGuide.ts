/*
 * Builds three guide steps whose frames are reckoned from the window's size and not measured, so
 * they have to be changed along with the bar's layout.
 */
import type { GuideStep } from '@/framework/host/HostModules';
import { centredInset } from '@/widgets/flows/centredInset';

const BUTTON = { width: 50, height: 50 };
const PICTURE_WIDTH = 288;

/** Leads over the input bar: how to write, where the phrases are, and how to speak. */
export function inputGuide(): GuideStep[] {
  // Frames count up from here: a button starting at 52 above and 50 high ends 2 above this edge,
  // as does the 66-high frame starting at 68.
  const bottom = G_WIN_HEIGHT - G_IOS_IPHONEX_MARGIN_BOTTOM;
  const look = { closePosition: 'top', imagePosition: 'top', clickPosition: 'image' } as const;
  return [
    {
      ...look,
      frame: { x: 2, y: bottom - 52, ...BUTTON },
      imageName: 'guide_chat_home_3',
      isOval: true,
      imageInset: { left: 10, right: 10 },
    },
    {
      ...look,
      frame: { x: G_WIN_WIDTH - 52, y: bottom - 52, ...BUTTON },
      imageName: 'guide_chat_home_4',
      isOval: true,
      imageInset: { left: 10, right: 10 },
    },
    {
      ...look,
      frame: { x: 44, y: bottom - 68, width: G_WIN_WIDTH - 88, height: 66 },
      imageName: 'guide_chat_home_5',
      isOval: false,
      imageInset: centredInset(PICTURE_WIDTH),
    },
  ];
}
