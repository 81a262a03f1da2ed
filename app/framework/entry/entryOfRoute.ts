const entryOfRoute = new Map<string, string>();

export function rememberRoutes(entryName: string, routeNames: string[]): void {
  for (const routeName of routeNames) entryOfRoute.set(routeName, entryName);
}

/** The entry whose table holds a route; nothing for the host's native pages. */
export const findEntry = (routeName: string): string | undefined => entryOfRoute.get(routeName);
