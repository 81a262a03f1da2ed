import { Entity } from '@/framework/records/Entity';

/** A box of word cards. */
export class BookCardGroupEntity extends Entity {
  cardCnt = 0;
  coverUrl = '';
  info = '';
  name = '';
  publisher = '';
  purchaseLink = '';
  uid = 0;
}
