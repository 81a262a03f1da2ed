type Leaf = string | number;

/**
 * Some of the server's ids have more digits than a number can hold. The simulated world counts such things from here on,
 * as 900000001, and the app gets and sends their ids in full.
 */
const FIRST = 900_000_000;
const AHEAD = '1234567890';

export const longId = (id: number): number => FIRST + id;

const inFull = (digits: string | number): string => AHEAD + digits;

const isLong = (id: unknown): id is number => Number.isInteger(id) && Math.floor((id as number) / 100_000) === 9000;

/** What reaches the app. A text may be an id, several, or a record with some. */
export function toApp(leaf: Leaf): Leaf {
  if (typeof leaf === 'number') return isLong(leaf) ? inFull(leaf) : leaf;
  if (!leaf.includes('9000')) return leaf;
  const isRecord = leaf.startsWith('{') || leaf.startsWith('[');
  if (!isRecord) return leaf.replace(/(?<!\d)9000\d{5}(?!\d)/g, inFull);
  const change = (_: string, value: unknown) =>
    typeof value === 'string' || typeof value === 'number' ? toApp(value) : value;
  try {
    return JSON.stringify(JSON.parse(leaf, change));
  } catch {
    return leaf;
  }
}

export const paramsForApp = (params: Record<string, unknown>): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [
      name,
      typeof value === 'string' || typeof value === 'number' ? toApp(value) : value,
    ]),
  );

const WHOLE = new RegExp(`^${AHEAD}(9000\\d{5})$`);
const INSIDE = new RegExp(`\\\\*"${AHEAD}(9000\\d{5})\\\\*"|${AHEAD}(9000\\d{5})`, 'g');

/** What comes from the app. */
export function fromApp(leaf: Leaf): Leaf {
  if (typeof leaf === 'number' || !leaf.includes(AHEAD)) return leaf;
  const [, digits] = WHOLE.exec(leaf) ?? [];
  return digits ? Number(digits) : leaf.replace(INSIDE, (_, quoted?: string, bare?: string) => quoted ?? bare ?? '');
}
