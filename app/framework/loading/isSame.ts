/** Whether two values of the server say the same, apart from some fields anywhere in them. */
export function isSame(one: unknown, other: unknown, except: readonly string[] = []): boolean {
  const withoutThem = (name: string, value: unknown) => (except.includes(name) ? undefined : value);
  return JSON.stringify(one, withoutThem) === JSON.stringify(other, withoutThem);
}

/** The same, where a list that was emptied says as much as one that never was. */
export function hasSameEntries(one: unknown, other: unknown): boolean {
  const withoutEmpty = (_name: string, value: unknown) =>
    Array.isArray(value) && value.length === 0 ? undefined : value;
  const fill = (value: unknown): unknown => JSON.parse(JSON.stringify(value, withoutEmpty) ?? 'null');
  return isSame(fill(one), fill(other));
}
