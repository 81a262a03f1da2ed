interface Sortable {
  server_filename: string;
  isdir: number;
  /** In seconds. */
  server_mtime?: number;
  server_ctime?: number;
  size?: number;
}

/** Characters in the order in which names begin with them. */
const [DIGIT, LATIN, OTHER, CHINESE, BLANK] = [0, 1, 2, 3, 4];

let collator: Intl.Collator | undefined;

function classOf(name: string): number {
  const first = name.trim().charAt(0);
  if (!first) return BLANK;
  if (/\d/.test(first)) return DIGIT;
  if (/[a-z]/i.test(first)) return LATIN;
  return /[\u4E00-\u9FFF]/.test(first) ? CHINESE : OTHER;
}

/** Names without a number at their beginning come after all others. */
const numberOf = (name: string): number => Number(/^\d+/.exec(name)?.[0] ?? Number.MAX_SAFE_INTEGER);

/** Episodes by their numbers, and then as Chinese readers look names up. What is compared is worked out once a name. */
function sortByName<Entry extends Sortable>(list: readonly Entry[]): Entry[] {
  collator ??= new Intl.Collator('zh-CN');
  const { compare } = collator;
  const keyed = list.map((entry) => {
    const name = entry.server_filename;
    return { entry, name, number: numberOf(name), kind: classOf(name) };
  });
  keyed.sort((a, b) => a.number - b.number || a.kind - b.kind || compare(a.name, b.name));
  return keyed.map(({ entry }) => entry);
}

const sortBy = <Entry>(list: readonly Entry[], valueOf: (entry: Entry) => number, order?: 0 | 1): Entry[] =>
  [...list].sort((a, b) => (order === 0 ? valueOf(a) - valueOf(b) : valueOf(b) - valueOf(a)));

function sort<Entry extends Sortable>(list: readonly Entry[], key: string, order?: 0 | 1): Entry[] {
  if (key === 'time') return sortBy(list, (entry) => entry.server_mtime || entry.server_ctime || 0, order);
  if (key === 'size') return sortBy(list, ({ size = 0 }) => size, order);
  if (key !== 'name') return [...list];
  const sorted = sortByName(list);
  return order === 1 ? sorted.reverse() : sorted;
}

/**
 * Entries of a folder as the pages show them, folders first. Order 0 is upwards, 1 downwards; without one names go
 * upwards, times and sizes downwards.
 */
export function sortFile<List extends readonly Sortable[] | null | undefined>(
  list: List,
  key: 'name' | 'time' | 'size',
  order?: 0 | 1,
): List {
  if (!list?.length) return list;
  const sorted = sort(list, key, order);
  const isFolder = ({ isdir }: Sortable) => isdir === 1;
  return [...sorted.filter(isFolder), ...sorted.filter((entry) => !isFolder(entry))] as unknown as List;
}
