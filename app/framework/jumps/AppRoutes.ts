import type { JumpRecord } from '../host';
import type { HostPages } from './HostPages';

/**
 * What each page of the app takes, by its route name. The framework knows no area: `app/entries.ts` fills this in from
 * the areas' route tables, which read it from their controllers.
 */
// oxlint-disable-next-line typescript/no-empty-interface, typescript/no-empty-object-type -- filled in from outside
export interface AppRoutes {}

type Pages = AppRoutes & HostPages;

/** The name of a page of the app or of the host. */
export type PageCode = keyof Pages;

type ParamsOf<Code extends PageCode> = Pages[Code];

type NeedsNothing<Code extends PageCode> = Record<string, never> extends ParamsOf<Code> ? true : false;

type KeysOf<Params> = Params extends unknown ? keyof Params : never;

/** What the page takes and nothing else, even where it was put together before. */
type Suiting<Given, Code extends PageCode> = ParamsOf<Code> & {
  [Name in keyof Given]?: Name extends KeysOf<ParamsOf<Code>> ? unknown : 'The page takes no such parameter';
};

/** The parameters as arguments; they may be left out when the page needs none. */
export type RouteArgs<Code extends PageCode, Given = unknown> =
  NeedsNothing<Code> extends true ? [params?: Suiting<Given, Code>] : [params: Suiting<Given, Code>];

/** A jump whose parameters suit its page. One that the server or the host has put together is taken as it is. */
export type Jump<Code extends string, Given = unknown> = { code: Code } & (string extends Code
  ? JumpRecord
  : Code extends PageCode
    ? Pick<JumpRecord, 'isNewControl'> &
        (NeedsNothing<Code> extends true ? { params?: Suiting<Given, Code> } : { params: Suiting<Given, Code> })
    : { mistake: 'There is no such page'; params?: unknown; isNewControl?: unknown });

/** A jump to one of the app's or the host's pages, for tables of them. */
export type PageJump = { [Code in PageCode]: Jump<Code> }[PageCode];
