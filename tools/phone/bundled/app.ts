// The app as a phone loads it, and a list of its pages.
import '../../../index';
import { getKnownRoutes } from '@/framework/entry/knownRoutes';
import { unbuilt } from '@/unbuilt/withUnbuilt';

Object.assign(globalThis, {
  findBuiltRoutes: () => [...getKnownRoutes()].filter(([routeName]) => !unbuilt.has(routeName)),
});
