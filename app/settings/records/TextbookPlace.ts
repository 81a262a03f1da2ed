import { Entity } from '@/framework/records/Entity';

/** A unit, or a lesson and the unit that it is in. */
export class TextbookPlace extends Entity {
  unitId = 0;
  title = '';
  titleId = 0;
  titleName = '';
}
