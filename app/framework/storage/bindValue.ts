/** Values of a statement by the names of its placeholders ("@name" takes `name`). */
export type SqlParams = Record<string, unknown>;
export type SqlValue = string | number | null;

/** Flags are stored as "true" and "false", records and lists as JSON text. */
export function bindValue(value: unknown): SqlValue {
  if (value === undefined || value === null) return null;
  if (typeof value === 'string' || typeof value === 'number') return value;
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

export function bindParams(params: SqlParams): Record<string, SqlValue> {
  return Object.fromEntries(Object.entries(params).map(([name, value]) => [`@${name}`, bindValue(value)]));
}
