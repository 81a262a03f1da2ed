import type { RouteTable } from './defineRoutes';

interface KnownRoute {
  entryName: string;
  load: RouteTable[string];
}

const routes = new Map<string, KnownRoute>();

export function rememberRoutes(entryName: string, routeTable: RouteTable): void {
  for (const [routeName, load] of Object.entries(routeTable)) routes.set(routeName, { entryName, load });
}

/** Every route of the app with the name of its entry. */
export const getKnownRoutes = (): Map<string, string> =>
  new Map([...routes].map(([routeName, { entryName }]) => [routeName, entryName]));

/** The entry whose table holds a route; nothing for the host's native pages. */
export const findEntry = (routeName: string): string | undefined => routes.get(routeName)?.entryName;

/** What loads the controller of a route. */
export function getScreenLoader(routeName: string): RouteTable[string] {
  const route = routes.get(routeName);
  if (!route) throw new Error(`There is no route ${routeName}.`);
  return route.load;
}
