import { Entity } from '@/framework/records/Entity';

/** A radio programme. */
export class RadioEntity extends Entity {
  uid = 0;
  name = '';
  intro = '';
  /** The NFC card that starts the radio; 0 when none does. */
  nfcId = 0;
  trackCnt = 0;
  coverUrl = '';
  hasNfc = false;
}
