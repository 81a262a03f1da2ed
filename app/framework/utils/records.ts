export const isEmptyObject = (record: object | null | undefined): boolean => Object.keys(record ?? {}).length === 0;

/** A record that may have travelled as JSON text. */
export function getJSON<T>(value: T | string | null | undefined): T | null {
  if (typeof value !== 'string') return value ?? null;
  try {
    return JSON.parse(value) as T;
  } catch {
    return null;
  }
}

export const optionsMerge = <Base extends object, Overrides extends object = Partial<Base>>(
  base: Base,
  overrides?: Overrides,
): Base & Overrides => ({ ...base, ...overrides }) as Base & Overrides;

type Plain = string | number | boolean;

const isPlain = (value: unknown): value is Plain => ['string', 'number', 'boolean'].includes(typeof value);

/** The texts, numbers and flags of a record that came from outside: a page can draw each of them. */
export const plainFields = (record: unknown): Record<string, Plain> =>
  typeof record === 'object'
    ? Object.fromEntries(Object.entries(record ?? {}).filter((field): field is [string, Plain] => isPlain(field[1])))
    : {};

/** A text that may have come as a number; nothing for what can't be a text. */
export const toText = (value: unknown): string | undefined => (isPlain(value) ? String(value) : undefined);

/** How a list of numbers keeps its places: one value for each day, with gaps. */
const holdsNumbers = (list: unknown[]): boolean => list.some((entry) => typeof entry === 'number');

/** What the server signs: only as it came, with every null, does it fit the signature that stands beside it. */
const SIGNED = 'trade';

/**
 * What came from outside, with nothing in the place of every null, however deep: fields are missing and lists have
 * only real entries. Answers of the host, the server and the device pass through here before anybody reads them. What is
 * signed stays as it is: whoever reads it, and doesn't send it, passes it through here by itself.
 */
export function withoutNulls<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) {
    const entries: unknown[] = value.map((entry: unknown) => withoutNulls(entry));
    return (holdsNumbers(entries) ? entries : entries.filter((entry) => entry !== null)) as T;
  }
  const fields = Object.entries(value).filter(([, field]) => field !== null);
  const isSigned = (name: string) => name === SIGNED && 'signStr' in value;
  return Object.fromEntries(
    fields.map(([name, field]) => [name, isSigned(name) ? field : withoutNulls<unknown>(field)]),
  ) as T;
}
