import type { Simulator } from '../../createSimulator';
import type { Visitor } from './Visitor';

/** How servers and the net disk say that a page isn't the last one. */
const MORE_FOLLOWS: Record<string, unknown> = { isOver: false, hasMore: true, has_more: 1 };
const COUNTS = ['count', 'total'];
const MOST_PAGES = 30;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Pages of lists have no rows, and promise more all the same. */
function emptyPages(value: unknown): unknown {
  if (!isRecord(value)) return value;
  const isPage = [...Object.keys(MORE_FOLLOWS), ...COUNTS].some((name) => name in value);
  const fields = Object.entries(value).map(([name, field]) => {
    if (isPage && (Array.isArray(field) || COUNTS.includes(name))) return [name, Array.isArray(field) ? [] : undefined];
    return [name, MORE_FOLLOWS[name] ?? emptyPages(field)];
  });
  return Object.fromEntries(fields);
}

/** Who has nothing may be told that more follows: no list goes on asking for it. */
export async function endWithoutRows(visitor: Visitor): Promise<string[]> {
  const problems = new Set<string>();
  visitor.prepare = ({ server }: Simulator) => {
    const request = server.request.bind(server);
    const counts = new Map<string, number>();
    server.request = async (method, url, body) => {
      const path = url.split('?')[0]!;
      const count = (counts.get(path) ?? 0) + 1;
      counts.set(path, count);
      if (count > MOST_PAGES) problems.add(path);
      // Else the page would never come to rest.
      if (count > MOST_PAGES) return { error: 500 };
      const reply = await request(method, url, body);
      return { ...reply, answer: emptyPages(reply.answer) };
    };
  };
  await visitor.open();
  for (const { name, role } of visitor.buttons) if (role === 'tab') await visitor.press(name);
  return [...problems];
}
