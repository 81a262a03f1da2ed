import type { RouteTable } from '@/framework/screen/ScreenProps';

/** The common screens of the main entry. */
export const commonRoutes: RouteTable = {
  Example: () =>
    (require('./screens/example/ExampleController') as typeof import('./screens/example/ExampleController'))
      .ExampleController,
};
