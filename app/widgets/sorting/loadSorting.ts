/** Sorting by drag brings large libraries: they are loaded with the first page that sorts. */
export const loadSorting = () => import('./DragSorting');
