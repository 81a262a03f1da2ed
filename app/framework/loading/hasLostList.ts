const rowsOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** A list has lost all its entries at once, here or deeper inside. The server may only have left it out for a moment. */
export function hasLostList(before: unknown, now: unknown): boolean {
  if (typeof before !== 'object' || before === null) return false;
  if (!Array.isArray(before)) {
    const fields = (now ?? {}) as Record<string, unknown>;
    return Object.entries(before).some(([name, field]) => hasLostList(field, fields[name]));
  }
  const rows = rowsOf(now);
  if (before.length === 0 || before.some((row) => typeof row !== 'object' && rows.includes(row))) return false;
  if (rows.length === 0 || before.every((row) => typeof row !== 'object')) return true;
  return rows.length === before.length && before.some((row, index) => hasLostList(row, rows[index]));
}
