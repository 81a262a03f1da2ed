export type QueryParams = object;

/** "name=value" pairs; parameters without a value are left out, records travel as JSON text. */
export function parseQueryString(params: QueryParams = {}): string {
  return Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => {
      const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
      return `${encodeURIComponent(name)}=${encodeURIComponent(text)}`;
    })
    .join('&');
}

export function formatQueryString(url: string, params?: QueryParams): string {
  const query = parseQueryString(params);
  return query ? `${url}?${query}` : url;
}
