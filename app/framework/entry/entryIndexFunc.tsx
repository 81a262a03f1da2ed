import { getHost } from '../host';
import type { RouteTable } from '../screen/ScreenProps';
import { EntryRoot } from './EntryRoot';
import { rememberRoutes } from './entryOfRoute';

/** Takes an entry's routes; the function it answers registers them with the host under the entry's name. */
export const entryIndexFunc =
  (routeTable: RouteTable) =>
  (entryName: string): void => {
    rememberRoutes(entryName, Object.keys(routeTable));
    getHost().registerEntry(entryName, (props) => <EntryRoot {...props} routeTable={routeTable} />);
  };
