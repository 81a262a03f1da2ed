import { tryWalk, tryWay, type Way } from './randomWalk';

/*
 * Somebody wanders through the app, from any page into what opens, while other things happen: another child is chosen,
 * answers come late or never, the night passes, the host opens a page over all others. A few walks run with all pages.
 *
 *     WALKS=1000 npx jest                                          as many, on all pages
 *     WALKS=1 SEED=17 npx jest                                     the 17th once more
 *     WAY='DisableTime > 立即禁用 > (another child)' npx jest        these steps, as a failure names them
 */

const { WALKS = '30', SEED = '1', WAY } = process.env;
const LONGEST_MS = 600_000;

if (WAY) {
  test(WAY, async () => expect(await tryWay(WAY.split(' > ') as Way)).toBeUndefined(), LONGEST_MS);
} else {
  test.each(Array.from({ length: Number(WALKS) }, (_, index) => Number(SEED) + index))(
    'walk %i',
    async (seed) => expect(await tryWalk(seed)).toBeUndefined(),
    LONGEST_MS,
  );
}
