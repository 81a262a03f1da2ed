// The app as a phone loads it, and a list of its pages.
import '../../../index';
import { getKnownRoutes } from '@/framework/entry/knownRoutes';

Object.assign(globalThis, {
  findRoutes: () => [...getKnownRoutes()],
});
