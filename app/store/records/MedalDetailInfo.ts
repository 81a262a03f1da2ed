import { Entity } from '@/framework/records/Entity';
import type { DateValue } from '@/framework/utils/dates';

export class MedalDetailInfo extends Entity {
  name = '';
  coverUrl = '';
  info = '';
  /** From 0 to 1, which means that the child has the medal. */
  finishedPercent = 0;
  /** The coins that it brings. */
  points = 0;
  /** How many people have it. */
  finishedCnt = 0;
  finishedAt: DateValue = '';
  shareText = '';

  get isObtained(): boolean {
    return this.finishedPercent >= 1;
  }
}
