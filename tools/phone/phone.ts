// Opens every built page of the Android and the iOS bundle in Node and presses its buttons, behind faked native modules
// and a bridge as strict as a phone's, with what the phones' JavaScript engine has: the nearest thing to a phone that a
// machine without one has. It fails on a thrown error, a warning, a page that can't be opened or loaded, a blank one and
// a wait without end.
//
//   npm run phone                    every page
//   npm run phone -- CommonTip       only these
//   npm run phone -- --layout        presses no buttons: what is cut, covered or out of reach is named in a minute
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import { exportBundle } from './exportBundle.ts';
import type { Visit, VisitorData } from './visitor.ts';

const PLATFORMS = ['android', 'ios'] as const;
const MOST_PHONES = 4;
const MISSING_MODULE = /getEnforcing.*could not be found/;

const LAYOUT_ONLY = '--layout';
const routeNames = process.argv.slice(2).filter((argument) => argument !== LAYOUT_ONLY);
const isLayoutOnly = process.argv.includes(LAYOUT_ONLY);
const simulatorCode = exportBundle('simulator', 'web');
const phones = Math.min(
  MOST_PHONES,
  Math.ceil(availableParallelism() / PLATFORMS.length),
  routeNames.length || MOST_PHONES,
);

/** Each phone opens its share of the pages. */
const visitShare = (workerData: VisitorData) =>
  new Promise<Visit[]>((resolve, reject) => {
    const visitor = new Worker(new URL('visitor.ts', import.meta.url), { workerData });
    visitor.once('message', resolve).once('error', reject);
    visitor.once('exit', () => reject(new Error('A phone has ended before it was done.')));
  });

async function visitPages(platform: (typeof PLATFORMS)[number]): Promise<Visit[]> {
  const code = { appCode: await exportBundle('app', platform), simulatorCode: await simulatorCode };
  const shares = Array.from({ length: phones }, (_, share) =>
    visitShare({ ...code, platform, routeNames, isLayoutOnly, share, shares: phones }),
  );
  return (await Promise.all(shares)).flat();
}

const visits = (await Promise.all(PLATFORMS.map(visitPages))).flat();
const failed = visits.filter(({ problems }) => problems.length > 0);
for (const { platform, routeName, problems } of failed)
  console.log(`${routeName} (${platform})\n  ${problems.join('\n').replaceAll('\n', '\n  ')}\n`);
if (failed.some(({ problems }) => MISSING_MODULE.test(problems.join()))) {
  console.log('A library that is new to the app needs its native module in tools/phone/native/coreModules.ts.\n');
}
const presses = visits.reduce((sum, visit) => sum + visit.presses, 0);
console.log(`${visits.length - failed.length} passed, ${failed.length} failed, ${presses} buttons pressed`);
process.exit(failed.length > 0 || visits.length === 0 ? 1 : 0);
