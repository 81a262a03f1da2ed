export { SortableRows } from './SortableRows';
export { SortScroll } from './SortScroll';
