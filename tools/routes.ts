// Prints how many of the app's screens are built, and which are not.
import { globSync, readFileSync } from 'node:fs';
import { unbuiltRoutes } from '../app/unbuilt/unbuiltRoutes.ts';

/**
 * A fixed total, not counted from the tables.
 */
const ALL = 441;
/**
 * Matches only names indented by exactly two spaces whose function takes no parameters, so the
 * tables' formatting matters.
 */
const ROUTE = /^ {2}(\w+): (?:async )?\(\) =>/gm;

const tables = globSync('app/**/{routes,*Routes}.ts').map((file) => readFileSync(file, 'utf8'));
/**
 * Being a set, it counts a name found in two tables once.
 */
const built = new Set(tables.flatMap((table) => [...table.matchAll(ROUTE)].map(([, routeName]) => routeName)));
for (const [entryName, routeNames] of Object.entries(unbuiltRoutes)) {
  const missing = routeNames.filter((routeName) => !built.has(routeName));
  if (missing.length > 0) console.log(`${entryName}: ${missing.join(', ')}\n`);
}
console.log(`${built.size} of ${ALL} screens are built.`);
