/*
 * Works out a frame over the free and the paid button in a bar at the bottom of the window and
 * hands both to guideThrough as steps, free first. When the guide is done, the caller gets the
 * paid action.
 */
import type { BaseController } from '@/framework';
import type { GuideStep } from '@/framework/host/HostModules';
import { guideThrough } from '@/widgets/flows/guideThrough';
import type { JoinAction } from '../../../records/GroupDetailEntity';
import { PAYING_GUIDE } from '../../../rules/payingGuide';

const GAP = G_PD_WIDTH(15);
const BAR_HEIGHT = G_PD_WIDTH(70);

/** Points at the two ways to join, and then goes the one that is paid. */
export function guideToPaying(
  page: BaseController,
  actions: readonly JoinAction[],
  onDone: (action: JoinAction) => void,
): void {
  const pay = actions.find(({ type }) => type === 'PAY');
  const free = actions.find(({ type }) => type === 'FREE');
  // With only one way to join there is nothing to compare: no guide is shown and onDone isn't
  // called.
  if (!pay || !free) return;
  // With two actions, a window of 375 and a gap of 15 this gives (375 - 45) / 2 = 165.
  const width = (G_WIN_WIDTH - (actions.length + 1) * GAP) / actions.length;
  const pointAt = (action: JoinAction, imageName: string): GuideStep => ({
    frame: {
      x: GAP + actions.indexOf(action) * (GAP + width) - 10,
      y: G_WIN_HEIGHT - BAR_HEIGHT - G_IOS_IPHONEX_MARGIN_BOTTOM,
      width: width + 20,
      height: BAR_HEIGHT,
    },
    imageName,
    clickPosition: 'image',
    closePosition: 'hidden',
    imagePosition: 'top',
  });
  guideThrough(page, 'GroupDayDetail', {
    uid: PAYING_GUIDE,
    steps: () => [pointAt(free, 'guide_punch_day_1_2'), pointAt(pay, 'guide_punch_day_1')],
    onDone: () => onDone(pay),
  });
}
