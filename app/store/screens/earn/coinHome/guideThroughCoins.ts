import type { BaseController } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import { centredInset } from '@/widgets/flows/centredInset';
import type { TargetStep } from '@/widgets/flows/GuideTargets';
import type { CoinHomeView } from './CoinHomeView';

/** The picture stands over what it explains. */
const above = (width: number) => ({
  imagePosition: 'top' as const,
  closePosition: 'top' as const,
  imageInset: ({ y }: GuideStep['frame']) => ({ ...centredInset(width), bottom: G_WIN_HEIGHT - y + 20 }),
});

const step = (target: string, picture: number, place: Partial<TargetStep>): TargetStep => ({
  target,
  imageName: `guide_coin_home_${picture}`,
  clickPosition: 'image',
  ...place,
});

const below = (width: number) => ({ imagePosition: 'bottom' as const, imageInset: centredInset(width) });

/** Shows a new user the coins, what brings more, and where they are spent. Parts that aren't there are left out. */
export async function guideThroughCoins(page: BaseController, view: CoinHomeView, guide: Guide): Promise<void> {
  const { targets } = view;
  const sets: [section: number, steps: TargetStep[]][] = [
    [
      -1,
      [
        step('balance', 1, below(216)),
        step('recharge', 2, below(194)),
        step('records', 3, { ...below(328), isOval: true }),
        step('signIn', 4, { imageInset: centredInset(308), closePosition: 'top' }),
        step('mall', 5, above(240)),
      ],
    ],
    [0, [step('section0', 6, above(314))]],
    [
      1,
      [
        step('section1', 7, above(167)),
        step('badge1', 8, {
          imagePosition: 'top',
          closePosition: 'top',
          isOval: true,
          imageInset: ({ y }) => ({ left: 1, right: 1, bottom: G_WIN_HEIGHT - y + 20 }),
        }),
      ],
    ],
  ];
  for (const [sectionIndex, steps] of sets) {
    if (!page.controllerIsActive) return;
    if (sectionIndex >= 0) view.scrollToLocation({ sectionIndex, animated: true });
    await targets.show(guide, steps);
  }
  GuideManager.showCompleteGuideView(guide);
}
