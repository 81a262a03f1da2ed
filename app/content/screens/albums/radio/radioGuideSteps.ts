/*
 * Builds the ordered steps of a novice guide as screen rectangles, worked out from the window size
 * and the shared layout constants, with a picture for each. With NFC there are four steps,
 * otherwise three.
 */
import type { GuideStep } from '@/framework/host/HostModules';
import { BAR_HEIGHT, BUTTON_WIDTH, BUTTONS_HEIGHT, BUTTONS_TOP, CAROUSEL_SIDE, CAROUSEL_TOP } from './radioPlaces';

/** The guide points at the categories, the radios, and what can be done with one. */
export function radioGuideSteps(canBindNfc: boolean): GuideStep[] {
  const middle = G_WIN_WIDTH / 2;
  const common = {
    imagePosition: 'bottom',
    clickPosition: 'image',
    closePosition: 'top',
    imageInset: { left: 0, right: 0 },
  } as const;
  const pointAtButton = (x: number, imageName: string): GuideStep => ({
    ...common,
    frame: { x, y: BUTTONS_TOP, width: BUTTON_WIDTH, height: BUTTONS_HEIGHT },
    imageName,
    imageLayout: 'wrap',
  });
  // On a window 400 wide the two buttons start at 80 and 200 and meet in the middle; without NFC
  // the single one starts at 140, centred.
  return [
    {
      ...common,
      frame: { x: 0, y: G_STATUS_HEIGHT, width: G_WIN_WIDTH, height: BAR_HEIGHT },
      imageName: 'guide_radio_1',
      closePosition: 'bottom',
    },
    {
      ...common,
      frame: { x: 0, y: CAROUSEL_TOP, width: G_WIN_WIDTH, height: CAROUSEL_SIDE },
      imageName: 'guide_radio_2',
    },
    ...(canBindNfc ? [pointAtButton(middle - BUTTON_WIDTH, 'guide_radio_3')] : []),
    pointAtButton(canBindNfc ? middle : middle - BUTTON_WIDTH / 2, 'guide_radio_4'),
  ];
}
