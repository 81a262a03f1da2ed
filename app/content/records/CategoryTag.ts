/*
 * Holds three levels of album categories. In complete, each of the upper two levels replaces its
 * list of plain child records with entities of the level below.
 */
import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

export class CategoryLabel extends Entity {
  uid: Id = 0;
  name = '';
}

export class SecondCategory extends CategoryLabel {
  labels: CategoryLabel[] = [];

  protected override complete(): void {
    this.labels = CategoryLabel.entitysWithArray(this.labels);
  }
}

/** Albums are sorted in three levels. */
export class FirstCategory extends CategoryLabel {
  childTags: SecondCategory[] = [];

  protected override complete(): void {
    this.childTags = SecondCategory.entitysWithArray(this.childTags);
  }
}
