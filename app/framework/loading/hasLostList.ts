/** A list had entries and has none, here or deeper inside. */
export function hasLostList(before: unknown, now: unknown): boolean {
  if (typeof before !== 'object' || before === null) return false;
  if (!Array.isArray(before)) {
    const fields = (now ?? {}) as Record<string, unknown>;
    return Object.entries(before).some(([name, field]) => hasLostList(field, fields[name]));
  }
  if (!Array.isArray(now) || now.length === 0) return before.length > 0;
  return now.length === before.length && before.some((row, index) => hasLostList(row, now[index]));
}
