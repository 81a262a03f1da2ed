import { isSameId } from '@/framework/records/Id';

/** One row of a sheet that asks for a choice. */
export interface Choice {
  id: number | string;
  title: string;
  isSelected?: boolean;
}

/** Numbers and their texts name the same row. */
export const hasId = (ids: readonly (number | string)[], { id }: Choice): boolean =>
  ids.some((other) => isSameId(other, id));

/** Fresh rows; those that `ids` names start selected, and so do those that came selected. */
export const selectChoices = <Item extends Choice>(items: readonly Item[], ids: readonly (number | string)[]): Item[] =>
  items.map((item) => (hasId(ids, item) ? { ...item, isSelected: true } : { ...item }));

export const selectedChoices = <Item extends Choice>(items: readonly Item[]): Item[] =>
  items.filter(({ isSelected }) => isSelected);

const WEEKDAY_TITLES = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'];

/** The weekdays from Monday to Sunday under the numbers that the caller's server gives them. */
export const weekdayChoices = (ids: readonly number[]): (Choice & { id: number })[] =>
  ids.map((id, index) => ({ id, title: WEEKDAY_TITLES[index]!, isSelected: false }));
