/*
 * Opens a dialog with a prize's description; an award whose text is empty opens nothing.
 */
import type { BaseController } from '@/framework';
import { UIKit } from '@/widgets/UIKit';
import type { AwardEntity } from '../records/AwardEntity';

/** Tells what a prize is. */
export function describeAward(page: BaseController, { describe }: AwardEntity): void {
  if (describe) UIKit.showConfirmDialog(page, '奖品说明', describe);
}
