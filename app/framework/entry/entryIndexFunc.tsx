import { getHost } from '../host';
import type { RouteTable } from './defineRoutes';
import { EntryRoot } from './EntryRoot';
import { rememberRoutes } from './knownRoutes';

/** Takes an entry's routes; the function it answers registers them with the host under the entry's name. */
export const entryIndexFunc =
  (routeTable: RouteTable) =>
  (entryName: string): void => {
    rememberRoutes(entryName, routeTable);
    getHost().registerEntry(entryName, (props) => <EntryRoot {...props} routeTable={routeTable} />);
  };
