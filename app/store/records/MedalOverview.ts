import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

export class MedalSummary extends Entity {
  uid: Id = 0;
  name = '';
  coverUrl = '';
  /** From 0 to 1, which means that the child has the medal. */
  finishedPercent = 0;
}

export class MedalCategory extends Entity {
  categoryName = '';
  /** How many of its medals the child has. */
  finishedCnt = 0;
  medals: MedalSummary[] = [];
  /** The parent has unfolded it on the page. */
  isExpanded = false;

  protected override complete(): void {
    this.medals = MedalSummary.entitysWithArray(this.medals);
  }
}

/** All medals that there are, with what the child has reached of each. */
export class MedalOverview extends Entity {
  finishedCnt = 0;
  totalCnt = 0;
  upgradedMedals: MedalCategory[] = [];
  specialMedals: MedalCategory[] = [];

  protected override complete(): void {
    this.upgradedMedals = MedalCategory.entitysWithArray(this.upgradedMedals);
    this.specialMedals = MedalCategory.entitysWithArray(this.specialMedals);
  }

  /** What was unfolded before stays so when the medals are read again. */
  foldedAs(shown: MedalOverview | undefined): this {
    for (const list of ['upgradedMedals', 'specialMedals'] as const) {
      for (const category of this[list]) {
        const before = shown?.[list].find(({ categoryName }) => categoryName === category.categoryName);
        category.isExpanded = before?.isExpanded ?? false;
      }
    }
    return this;
  }
}
