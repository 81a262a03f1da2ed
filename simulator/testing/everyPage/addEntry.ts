const LATER_S = 600;

/** The same for another time of the day. */
function shift(value: unknown): unknown {
  if (typeof value === 'number') return value + LATER_S;
  if (typeof value === 'string') return value.replace(/\d(?=:\d\d$)/, (digit) => String((Number(digit) + 1) % 6));
  if (Array.isArray(value)) return value.map(shift);
  if (!value || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, Array.isArray(field) ? field : shift(field)]),
  );
}

/** Adds an entry like the last one to the list of entries in a request. Answers whether there is such a list. */
export function addEntry(body: unknown): boolean {
  if (!body || typeof body !== 'object') return false;
  for (const value of Object.values(body) as unknown[]) {
    // Settings that are written by their ids are no such list.
    const isList = Array.isArray(value) && typeof value[0] === 'object' && !('value' in value[0]);
    if (isList) value.push(shift(value.at(-1)));
    if (isList || addEntry(value)) return true;
  }
  return false;
}
