/*
 * A record of an id and a name, with defaults.
 */
import { Entity } from '@/framework/records/Entity';

export class RadioCategoryEntity extends Entity {
  uid = 0;
  name = '';
}
