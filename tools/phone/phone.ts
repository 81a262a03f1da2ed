// Opens every built page of the Android bundle in Node, behind faked native modules and a bridge as strict as a phone's:
// the nearest thing to a phone that a machine without one has. It fails on a thrown error, a warning, a page that can't
// be opened, a blank one and a wait without end.
//
//   npm run phone                    every page
//   npm run phone -- CommonTip       only these
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import { exportBundle } from './exportBundle.ts';
import type { Visit, VisitorData } from './visitor.ts';

const MOST_PHONES = 4;
const MISSING_MODULE = /getEnforcing.*could not be found/;

const routeNames = process.argv.slice(2);
const [appCode, simulatorCode] = await Promise.all([exportBundle('app', 'android'), exportBundle('simulator', 'web')]);
const phones = Math.min(MOST_PHONES, availableParallelism(), routeNames.length || MOST_PHONES);

/** Each phone opens its share of the pages. */
const visitShare = (share: number) =>
  new Promise<Visit[]>((resolve, reject) => {
    const workerData: VisitorData = { appCode, simulatorCode, routeNames, share, shares: phones };
    const visitor = new Worker(new URL('visitor.ts', import.meta.url), { workerData });
    visitor.once('message', resolve).once('error', reject);
  });

const visits = (await Promise.all(Array.from({ length: phones }, (_, share) => visitShare(share)))).flat();
const failed = visits.filter(({ problems }) => problems.length > 0);
for (const { routeName, problems } of failed)
  console.log(`${routeName}\n  ${problems.join('\n').replaceAll('\n', '\n  ')}\n`);
if (failed.some(({ problems }) => MISSING_MODULE.test(problems.join()))) {
  console.log('A library that is new to the app needs its native module in tools/phone/native/coreModules.ts.\n');
}
console.log(`${visits.length - failed.length} passed, ${failed.length} failed`);
process.exit(failed.length > 0 || visits.length === 0 ? 1 : 0);
