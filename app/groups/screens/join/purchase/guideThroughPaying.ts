/*
 * Leads a new user through paying in two steps: first the pay button at the foot of the page, then
 * the confirm button in the payment dialog. Each step works out a frame for the highlight, hands
 * it to pointAt and pays when the step is done. The guide is completed after the second step, or
 * already in the first if pay answers false.
 */
import type { BaseController } from '@/framework';
import { GuideManager } from '@/framework/host';
import type { Guide, GuideStep } from '@/framework/host/HostModules';
import type { PayConfirmLayout } from '@/widgets/dialogs/PayConfirmView';
import { showGuideSteps } from '@/widgets/flows/guideThrough';
import { startNoviceGuide } from '@/widgets/flows/startNoviceGuide';
import { UIKit } from '@/widgets/UIKit';
import { PAYING_GUIDE } from '../../../rules/payingGuide';

const BAR_HEIGHT = G_PD_WIDTH(70);
/** Above the button, in the frame that its dialog reports. */
const GAP_ABOVE_BUTTON = 50;

type Step = Pick<GuideStep, 'frame' | 'imageName' | 'clickPosition'>;

function pointAt(page: BaseController, step: Step, onDone: (guide: Guide) => void): void {
  startNoviceGuide(page, 'GroupPurchase', (guide) => {
    // Any other guide is left alone: no step is shown and onDone doesn't run.
    if (Number(guide.guide.uid) !== PAYING_GUIDE) return;
    void showGuideSteps(guide, [{ ...step, closePosition: 'hidden', imagePosition: 'top' }]).then(() => onDone(guide));
  });
}

/** Points a new user at the button that pays. `pay` answers whether it could. */
export function guideToPayButton(page: BaseController, pay: () => boolean): void {
  // Measured up from the bottom edge. With a window height of 800, a bar of 70 and a margin of 34,
  // y is 696.
  const y = G_WIN_HEIGHT - BAR_HEIGHT - G_IOS_IPHONEX_MARGIN_BOTTOM;
  const frame = { x: 10, y, width: G_WIN_WIDTH - 20, height: BAR_HEIGHT };
  pointAt(page, { frame, imageName: 'guide_punch_day_4', clickPosition: 'image' }, (guide) => {
    if (pay()) return;
    UIKit.showConfirmDialog(page, '温馨提示', '无法支付,引导中断');
    GuideManager.showCompleteGuideView(guide);
  });
}

/** Points at the button that confirms the payment. */
export function guideToConfirmation(
  page: BaseController,
  { container, payButton }: PayConfirmLayout,
  pay: () => void,
): void {
  // The button's position is relative to its container, so the two are added. The gap moves the
  // top down and comes off the height, so the bottom edge stays put: container y 300, button y 200
  // and height 100 give y 550 and height 50, still ending at 600.
  const frame = {
    x: container.x + payButton.x,
    y: container.y + payButton.y + GAP_ABOVE_BUTTON,
    width: payButton.width,
    height: payButton.height - GAP_ABOVE_BUTTON,
  };
  pointAt(page, { frame, imageName: 'guide_punch_day_5', clickPosition: 'highLight' }, (guide) => {
    void page.removeModalTaggle();
    pay();
    GuideManager.showCompleteGuideView(guide);
  });
}
