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

/** Room for the picture over the second tasks. */
const ROOM_ABOVE = 160;

const SETS: { scrollTo?: { sectionIndex: number; viewOffset?: number }; steps: TargetStep[] }[] = [
  {
    steps: [
      step('balance', 1, below(216)),
      step('recharge', 2, below(194)),
      step('records', 3, { ...below(328), isOval: true }),
      step('signIn', 4, { imageInset: centredInset(308), closePosition: 'top' }),
      step('mall', 5, above(240)),
    ],
  },
  {
    scrollTo: { sectionIndex: 0 },
    // They stand at the top of the page by then.
    steps: [step('section0', 6, { ...below(314), closePosition: 'top', mostHeight: 194 })],
  },
  {
    scrollTo: { sectionIndex: 1, viewOffset: ROOM_ABOVE },
    steps: [
      step('section1', 7, above(167)),
      step('badge1', 8, {
        imagePosition: 'top',
        closePosition: 'top',
        isOval: true,
        imageInset: ({ y }) => ({ left: 1, right: 1, bottom: G_WIN_HEIGHT - y + 20 }),
      }),
    ],
  },
];

/**
 * Shows a new user the coins, what brings more, and where they are spent. Parts that aren't there are left out. `ask`
 * answers nothing once the user has left the guide.
 */
export async function guideThroughCoins(
  view: CoinHomeView,
  first: Guide,
  ask: () => Promise<Guide | undefined>,
): Promise<void> {
  let guide = first;
  for (const { scrollTo, steps } of SETS) {
    if (scrollTo) {
      view.scrollToLocation({ ...scrollTo, animated: true });
      const next = await ask();
      if (!next) return;
      guide = next;
    }
    await view.targets.show(guide, steps);
  }
  GuideManager.showCompleteGuideView(guide);
}
