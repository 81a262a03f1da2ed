type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

const sameClass = (record: object): Fields => Object.create(Object.getPrototypeOf(record) as object) as Fields;

/** The value itself where it can be changed; only its read-only parts are copied. */
export function toMutable<T>(value: T): T {
  if (!isRecord(value)) return value;
  const isReadOnly = Object.isFrozen(value);
  const result: Fields = !isReadOnly ? value : Array.isArray(value) ? ([] as unknown as Fields) : sameClass(value);
  for (const [name, field] of Object.entries(value)) {
    const mutable = toMutable(field);
    if (isReadOnly || mutable !== field) result[name] = mutable;
  }
  return result as T;
}

/** Equal field by field, whatever the classes. */
export function deepEqual(a: unknown, b: unknown): boolean {
  if (!isRecord(a) || !isRecord(b)) return a === b;
  if (Array.isArray(a) && Array.isArray(b) && a.length !== b.length) return false;
  const names = Object.keys(a);
  return names.length === Object.keys(b).length && names.every((name) => deepEqual(a[name], b[name]));
}

type Replacer = (record: object, name: string, copy: unknown) => unknown;

/** A copy all the way down, each record of its own class; functions are shared. `replacer` sees the top record's fields. */
export function deepClone<T>(value: T, replacer?: Replacer): T {
  if (Array.isArray(value)) return value.map((element) => deepClone<unknown>(element)) as T;
  if (!isRecord(value)) return value;
  const copy = sameClass(value);
  for (const [name, field] of Object.entries(value)) {
    const fieldCopy = deepClone(field);
    copy[name] = replacer ? replacer(value, name, fieldCopy) : fieldCopy;
  }
  return copy as T;
}

/** Puts into another version of a record those fields in which `changed` differs from `base`. */
export function applyChanges<T extends object>(target: T, base: T, changed: T): T {
  for (const [name, value] of Object.entries(changed)) {
    if (!deepEqual(value, base[name as keyof T])) Object.assign(target, { [name]: deepClone<unknown>(value) });
  }
  return target;
}
