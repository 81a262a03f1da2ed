import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

/** A textbook, one of its units, or a lesson of a unit. */
export class SyncTextBookEntity extends Entity {
  uid: Id = 0;
  title = '';
  coverUrl = '';
  labels: string[] = [];
  /** Where the child is. */
  unitId: Id = 0;
  unitName = '';
  titleId: Id = 0;
  titleName = '';
}
