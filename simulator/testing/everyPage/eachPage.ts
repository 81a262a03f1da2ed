import { entries } from '@/entries';
import { Visitor } from './Visitor';

const { SHARD = '0/1' } = process.env;

const routeNames = (): string[] => {
  const [shard, shards] = SHARD.split('/').map(Number) as [number, number];
  return Object.values(entries)
    .flatMap((routeTable) => Object.keys(routeTable))
    .filter((_, index) => index % shards === shard);
};

/** One test for each page, which lists what goes wrong there. */
export function eachPage(find: (visitor: Visitor) => Promise<string[]>): void {
  test.each(routeNames())(
    '%s',
    async (routeName) => {
      expect(await find(new Visitor(routeName))).toEqual([]);
    },
    120_000,
  );
}
