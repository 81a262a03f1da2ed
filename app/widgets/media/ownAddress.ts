/** Nothing may stand between the maker's domain and the path, or the host would be another. */
const OWN_ORIGIN = /^https:\/\/(?:[a-z0-9-]+\.)*velko\.example(?=[/?#]|$)/i;

/** The page is the maker's own, and nobody on the way can have changed it. */
export const isOwnAddress = (address: string): boolean => OWN_ORIGIN.test(address);

/** What a browser calls the page's `location.origin`; empty for any other maker's page. */
export const getOwnOrigin = (address: string): string => OWN_ORIGIN.exec(address)?.[0].toLowerCase() ?? '';
