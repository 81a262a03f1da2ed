type Answering = (...answer: never) => unknown;

/** Those of a page's parameters with which its opener hears from it. */
export type CallbackName<Params> = {
  [Name in keyof Params]-?: NonNullable<Params[Name]> extends Answering ? Name : never;
}[keyof Params] &
  string;

/** What the opener is told. */
export type AnswerOf<Callback> = NonNullable<Callback> extends (...answer: infer Answer) => unknown ? Answer : never;

/** Of a page that changes what its opener shows: the opener reads it anew, and there is nothing more to tell. */
export interface RefreshesOpener {
  refreshCallback?: (nothing: Record<string, never>) => unknown;
}
