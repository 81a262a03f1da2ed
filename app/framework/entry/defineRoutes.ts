import type { ControllerClass } from '../screen/ScreenProps';

/** Route name to the module that exports its controller, which bears the route's name and "Controller". */
export type RouteTable = Record<string, () => Promise<Record<string, unknown>>>;

type Routes<Name extends string> = {
  [Route in Name]: () => Promise<{ [Controller in `${Route}Controller`]: ControllerClass }>;
};

/** An area's routes. Each module is loaded when its route is first opened. */
export const defineRoutes = <Name extends string>(routes: Routes<Name>): RouteTable => routes;
