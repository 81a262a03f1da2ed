import { Entity } from '@/framework/records/Entity';

export class Warranty extends Entity {
  /** When the device was activated, in milliseconds; 0: it wasn't. */
  firstBound = 0;
  expireFreeQualityDate: string | number = '';
  /** The end of an extended warranty. */
  expireSuperDate: string | number = '';
  /** A protection plan can be bought. */
  isCanBuy = false;
  carefreeForThreeText = '';
  /** How the plan stands that replaces a broken device. */
  official = '';
  careSwapText = '';
}
