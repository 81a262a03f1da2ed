import type { RouteTable } from '@/framework/entry/defineRoutes';
import { unbuiltRoutes } from './unbuiltRoutes';

/** The routes that no area has built yet. */
export const unbuilt = new Set<string>();

/** An entry's whole table: what its areas have built, and for the rest a page that says so. */
export function withUnbuilt(entryName: string, ...areaTables: RouteTable[]): RouteTable {
  const routeTable: RouteTable = Object.assign({}, ...areaTables);
  for (const routeName of unbuiltRoutes[entryName] ?? []) {
    if (routeName in routeTable) continue;
    unbuilt.add(routeName);
    routeTable[routeName] = async () => ({
      [`${routeName}Controller`]: (await import('./UnbuiltController')).UnbuiltController,
    });
  }
  return routeTable;
}
