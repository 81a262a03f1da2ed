import { SmallBabyEntity } from '@/domain/babies/SmallBabyEntity';
import { Entity } from '@/framework/records/Entity';

/** A child of the family, with one small baby for each of its devices. */
export class BigBabyEntity extends Entity {
  uniformBabyId = 0;
  name = '';
  avatarUrl = '';
  birthday: string | number = '';
  sex: string | number = '';
  hidden = false;
  babies: SmallBabyEntity[] = [];

  protected override complete(): void {
    this.babies = SmallBabyEntity.entitysWithArray(this.babies);
  }
}
