import type { JumpRecord } from '../host';

/**
 * What each page of the app takes, by its route name. The framework knows no area: `app/entries.ts` fills this in from
 * the areas' route tables, which read it from their controllers.
 */
// oxlint-disable-next-line typescript/no-empty-interface, typescript/no-empty-object-type -- filled in from outside
export interface AppRoutes {}

/** What the page with this code takes; anything for the host's own pages and for codes that only the server knows. */
type ParamsOf<Code extends string> = (Code extends keyof AppRoutes ? AppRoutes[Code] : object) &
  Record<string, unknown>;

type NeedsNothing<Code extends string> = Record<string, never> extends ParamsOf<Code> ? true : false;

/** The parameters as arguments; they may be left out when the page needs none. */
export type RouteArgs<Code extends string> =
  NeedsNothing<Code> extends true ? [params?: ParamsOf<Code>] : [params: ParamsOf<Code>];

/** A jump whose parameters suit its page. */
export type Jump<Code extends string> = Omit<JumpRecord, 'code' | 'params'> & {
  code: Code;
} & (NeedsNothing<Code> extends true ? { params?: ParamsOf<Code> } : { params: ParamsOf<Code> });
