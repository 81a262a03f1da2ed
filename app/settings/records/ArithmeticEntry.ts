import { Entity } from '@/framework/records/Entity';

/** A grade, or something to practise in one. */
export class ArithmeticEntry extends Entity {
  uid = 0;
  grade = '';
  title = '';
}
