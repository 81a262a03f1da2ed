import { RadioCategoryEntity } from '@/domain/albums/RadioCategoryEntity';
import { RadioEntity } from '@/domain/albums/RadioEntity';
import type { Id } from '@/framework/records/Id';

/** Radios of one kind. */
export class RadioCategory extends RadioCategoryEntity {
  coverUrl = '';
  radios: RadioEntity[] = [];

  protected override complete(): void {
    this.radios = RadioEntity.entitysWithArray(this.radios);
  }
}

export interface RadioPlace {
  categoryPosition: number;
  radioPosition: number;
}

/** Ids that come from outside the entry are texts. 0 is none. */
const isSame = (uid: Id, wanted: Id | undefined): boolean => Boolean(wanted) && String(uid) === String(wanted);

/** Where the screen opens: with the radio, if it is in the category that was asked for. */
export function findRadio(categories: readonly RadioCategory[], categoryId?: Id, radioId?: Id): RadioPlace {
  const placeIn = ({ radios }: RadioCategory) => radios.findIndex(({ uid }) => isSame(uid, radioId));
  const found = categories.findIndex((category) =>
    Number(categoryId) ? isSame(category.uid, categoryId) : placeIn(category) >= 0,
  );
  if (found < 0) return { categoryPosition: 0, radioPosition: 0 };
  return { categoryPosition: found, radioPosition: Math.max(0, placeIn(categories[found]!)) };
}
