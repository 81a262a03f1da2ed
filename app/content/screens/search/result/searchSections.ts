import { type SearchEntity, SearchStyle, SearchUtil } from '../../../records/SearchEntity';

/** Results of one kind in the overview. */
export interface SearchSection {
  title: string;
  type: string;
  /** Books stand in a grid, which is a single row of the list. */
  data: (SearchEntity | SearchEntity[])[];
}

export const resultsOf = ({ data }: SearchSection): SearchEntity[] => data.flat();

/** Kinds stand in the order of their first result. */
export function toSections(results: readonly SearchEntity[]): SearchSection[] {
  const byType = Map.groupBy(results, ({ resourceType }) => resourceType);
  return [...byType].map(([type, data]) => ({
    title: SearchUtil.getNameFromType(type),
    type,
    data: type === SearchStyle.STYLE_BOOK ? [data] : data,
  }));
}
