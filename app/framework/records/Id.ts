/** The server sends ids as numbers or as texts, and not always the same way for one record. */
export type Id = number | string;

/** What is missing is the same as nothing, not even as another missing id. */
export const isSameId = (a: Id | null | undefined, b: Id | null | undefined): boolean =>
  (a ?? null) !== null && (b ?? null) !== null && String(a) === String(b);

/** An id in one form, whichever way it has come. One of more than 16 digits stays a text: a number loses the last ones. */
export function readId(id: Id): Id {
  const whole = Math.floor(Number(id));
  return Number.isSafeInteger(whole) ? whole : id;
}

/** For sorting: the server gives out ever higher ones. */
export function compareIds(one: Id, other: Id): number {
  const [digits, others] = [String(one), String(other)];
  return digits.length - others.length || Number(digits > others) - Number(digits < others);
}
