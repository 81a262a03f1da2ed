import type { ControllerClass } from '../screen/ScreenProps';

/** Route name to the module that exports its controller, which bears the route's name and "Controller". */
export type RouteTable = Record<string, () => Promise<Record<string, unknown>>>;

type Routes<Name extends string> = {
  [Route in Name]: () => Promise<{ [Controller in `${Route}Controller`]: ControllerClass }>;
};

/** An area's routes. Each module is loaded when its route is first opened. */
export const defineRoutes = <Table extends RouteTable>(routes: Table & Routes<Extract<keyof Table, string>>): Table =>
  routes;

interface TakesParams<Params> {
  getParams(): Params;
}

/** What the pages of a route table take, by their route names. */
export type ParamsOfRoutes<Table extends RouteTable> = {
  [Route in Extract<keyof Table, string>]: Awaited<ReturnType<Table[Route]>>[`${Route}Controller`] extends new (
    ...args: never
  ) => TakesParams<infer Params>
    ? { [Name in keyof Params]: Params[Name] }
    : object;
};
