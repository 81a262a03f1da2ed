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
