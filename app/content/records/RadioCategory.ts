import { RadioCategoryEntity } from '@/domain/albums/RadioCategoryEntity';
import { RadioEntity } from '@/domain/albums/RadioEntity';
import { type Id, isSameId } from '@/framework/records/Id';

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

/** 0 is none. */
const isSame = (uid: Id, wanted: Id | undefined): boolean => Boolean(wanted) && isSameId(uid, wanted);

/** Where the screen opens: with the radio, if it is in the category that was asked for. */
export function findRadio(categories: readonly RadioCategory[], categoryId?: Id, radioId?: Id): RadioPlace {
  const placeIn = ({ radios }: RadioCategory) => radios.findIndex(({ uid }) => isSame(uid, radioId));
  const found = categories.findIndex((category) =>
    Number(categoryId) ? isSame(category.uid, categoryId) : placeIn(category) >= 0,
  );
  if (found < 0) return { categoryPosition: 0, radioPosition: 0 };
  return { categoryPosition: found, radioPosition: Math.max(0, placeIn(categories[found]!)) };
}
