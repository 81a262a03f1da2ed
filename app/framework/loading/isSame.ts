/** Whether two values of the server say the same, apart from some fields anywhere in them. */
export function isSame(one: unknown, other: unknown, except: readonly string[] = []): boolean {
  const withoutThem = (name: string, value: unknown) => (except.includes(name) ? undefined : value);
  return JSON.stringify(one, withoutThem) === JSON.stringify(other, withoutThem);
}
