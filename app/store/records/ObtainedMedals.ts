import { Entity } from '@/framework/records/Entity';
import type { DateValue } from '@/framework/utils/dates';

export class ObtainedMedal extends Entity {
  name = '';
  info = '';
  coverUrl = '';
  finishedAt: DateValue = '';
}

/** The medals that the child has. */
export class ObtainedMedals extends Entity {
  medals: ObtainedMedal[] = [];
  specialMedals: ObtainedMedal[] = [];
  /** How many medals there are in all. */
  totalCnt = 0;

  protected override complete(): void {
    this.medals = ObtainedMedal.entitysWithArray(this.medals);
    this.specialMedals = ObtainedMedal.entitysWithArray(this.specialMedals);
  }

  get count(): number {
    return this.medals.length + this.specialMedals.length;
  }
}
