import { isSameId } from '@/framework/records/Id';
import type { AlbumCategory } from '../../../api/catalogueCalls';

export interface TopCategory extends AlbumCategory {
  children: AlbumCategory[];
  selectedChildIndex: number;
}

/** The top categories; one with others below it can also be seen as a whole. */
export function classifiyCategory(categories: readonly AlbumCategory[]): TopCategory[] {
  return categories
    .filter(({ groupId }) => groupId === undefined)
    .map((top) => {
      const below = categories.filter(({ groupId }) => groupId && isSameId(groupId, top.uid));
      const { uid, disable, color } = top;
      const children = below.length > 0 ? [{ uid, name: '全部', disable, color }, ...below] : [];
      const selected = children.findIndex((child: AlbumCategory) => child.selected);
      return { ...top, children, selectedChildIndex: Math.max(0, selected) };
    });
}

/** What to begin with: what the server has chosen, else the first that has something. */
export function findFirstCategory(tops: readonly TopCategory[]): AlbumCategory | undefined {
  const all = tops.flatMap((top) => [...top.children, top]);
  return all.find(({ selected }) => selected) ?? all.find(({ disable }) => !disable) ?? all[0];
}
