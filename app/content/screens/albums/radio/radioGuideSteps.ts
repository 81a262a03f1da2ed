import type { GuideStep } from '@/framework/host/HostModules';

/** The guide points at the categories, the radios, and what can be done with one. */
export function radioGuideSteps(): GuideStep[] {
  const buttonsTop = G_PD_WIDTH(385) + 16;
  const middle = G_WIN_WIDTH / 2;
  const common = {
    imagePosition: 'bottom',
    clickPosition: 'image',
    closePosition: 'top',
    imageInset: { left: 0, right: 0 },
  } as const;
  return [
    {
      ...common,
      frame: { x: 0, y: G_STATUS_HEIGHT, width: G_WIN_WIDTH, height: 50 },
      imageName: 'guide_radio_1',
      closePosition: 'bottom',
    },
    {
      ...common,
      frame: { x: 0, y: G_PD_WIDTH(244) - 14, width: G_WIN_WIDTH, height: G_PD_WIDTH(141) },
      imageName: 'guide_radio_2',
    },
    {
      ...common,
      frame: { x: middle - 120, y: buttonsTop, width: 120, height: 45 },
      imageName: 'guide_radio_3',
      imageLayout: 'wrap',
    },
    {
      ...common,
      frame: { x: middle, y: buttonsTop, width: 120, height: 45 },
      imageName: 'guide_radio_4',
      imageLayout: 'wrap',
    },
  ];
}
