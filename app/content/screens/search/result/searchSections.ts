import { type SearchEntity, SearchStyle, SearchUtil } from '../../../records/SearchEntity';

/** Results of one kind in the overview. */
export interface SearchSection {
  title: string;
  type: string;
  /** Books stand in a grid, which is a single row of the list. */
  data: (SearchEntity | SearchEntity[])[];
}

/** The best of all kinds that were found. */
export interface SearchOverview {
  sections: SearchSection[];
  /** The kinds that there are tabs for. */
  codes: string[];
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
