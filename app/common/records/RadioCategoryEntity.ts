/*
 * Holds a category's id and name, with defaults for both.
 */
import { Entity } from './Entity';

export class RadioCategoryEntity extends Entity {
  uid = 0;
  name = '';
}
