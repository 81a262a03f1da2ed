/** The server sends ids as numbers or as texts, and not always the same way for one record. */
export type Id = number | string;

/** What is missing is the same as nothing, not even as another missing id. */
export const isSameId = (a: Id | null | undefined, b: Id | null | undefined): boolean =>
  (a ?? null) !== null && (b ?? null) !== null && String(a) === String(b);
