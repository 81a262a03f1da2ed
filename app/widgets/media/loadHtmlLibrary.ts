/** The library that reads HTML is large: it is loaded with the first text that needs it. */
export const loadHtmlLibrary = () => import('./htmlLibrary');
