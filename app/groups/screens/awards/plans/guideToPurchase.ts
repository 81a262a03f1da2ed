import type { BaseController } from '@/framework';
import type { GuideTargets, TargetStep } from '@/widgets/flows/GuideTargets';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { PAYING_GUIDE } from '../../../rules/payingGuide';

/** What the guide points at: the awards for those who pay. */
export const PAY_AWARDS = 'payAwards';

const BAR_HEIGHT = G_PD_WIDTH(70) + G_IOS_IPHONEX_MARGIN_BOTTOM;

const LOOK = { clickPosition: 'image', closePosition: 'hidden', imagePosition: 'top' } as const;

const STEPS: readonly TargetStep[] = [
  { ...LOOK, target: PAY_AWARDS, imageName: 'guide_punch_day_2' },
  {
    ...LOOK,
    frame: { x: 10, y: G_WIN_HEIGHT - BAR_HEIGHT, width: G_WIN_WIDTH - 20, height: G_PD_WIDTH(70) },
    imageName: 'guide_punch_day_3',
  },
];

interface GuidedPage {
  targets: GuideTargets;
  showAwards: () => void;
}

/** Shows a new user what a paid join brings, and then the button that leads on. */
export function guideToPurchase(page: BaseController, { targets, showAwards }: GuidedPage, onDone: () => void): void {
  startNoviceGuide(page, 'GroupAwardShow', (guide) => {
    if (Number(guide.guide.uid) !== PAYING_GUIDE) return;
    showAwards();
    void targets.show(guide, STEPS).then(page.safeCallback(onDone));
  });
}
