const entryOfRoute = new Map<string, string>();

export function rememberRoutes(entryName: string, routeNames: string[]): void {
  for (const routeName of routeNames) entryOfRoute.set(routeName, entryName);
}

/** Every route of the app with its entry. */
export const getKnownRoutes = (): ReadonlyMap<string, string> => entryOfRoute;

/** The entry whose table holds a route; nothing for the host's native pages. */
export const findEntry = (routeName: string): string | undefined => entryOfRoute.get(routeName);
