import { createContext } from 'react';

/**
 * Whether something stands in the tab page that is shown, or in none. An iPhone scrolls a page up after a tap on its
 * clock only if no other list says that it would do so, be it out of sight.
 */
export const IsPageShown = createContext(true);
