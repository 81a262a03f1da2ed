/** The host's list of what was searched for, newest first. */
export function createSearchHistory() {
  let keywords: string[] = [];
  return {
    getSearchHistory: async () => keywords,
    setSearchHistory: (keyword: string) => {
      keywords = [keyword, ...keywords.filter((other) => other !== keyword)];
    },
    clearSearchHistory: () => {
      keywords = [];
    },
  };
}
