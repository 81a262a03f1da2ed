// Prints how many of the app's screens are built, and which are not.
import { unbuiltRoutes } from '../app/unbuilt/unbuiltRoutes.ts';

const ALL = 441;

const unbuilt = Object.values(unbuiltRoutes).flat().length;
for (const [entryName, routeNames] of Object.entries(unbuiltRoutes)) {
  if (routeNames.length > 0) console.log(`${entryName}: ${routeNames.join(', ')}\n`);
}
console.log(`${ALL - unbuilt} of ${ALL} screens are built.`);
