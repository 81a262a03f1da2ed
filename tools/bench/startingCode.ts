import { exportBundle } from '../phone/exportBundle.ts';
import { startApp } from '../phone/startApp.ts';
import { type Comparison, medianRound, type Round } from './Comparison.ts';

interface Ran {
  modules: number;
  size: number;
}

/** Counts the modules that run: the bundle defines each with a function, which is called when it is first needed. */
const COUNTER = `
  globalThis.ran = { modules: 0, size: 0 };
  globalThis.__d = ((define) => (factory, ...rest) =>
    define(function (...args) {
      ran.modules++;
      ran.size += factory.toString().length;
      return factory.apply(this, args);
    }, ...rest))(globalThis.__d);
`;

const ROUNDS = 11;

/** Runs a bundle up to its first page. The code is put before its first module. */
function run(bundle: string, code = ''): Record<string, unknown> {
  const firstModule = bundle.indexOf('\n__d(');
  const began = '\nglobalThis.began = nativePerformanceNow();';
  const ended = '\nglobalThis.took = nativePerformanceNow() - began;';
  return startApp(bundle.slice(0, firstModule) + code + began + bundle.slice(firstModule) + ended, {
    findHostModule: (name) => (name === 'VLKNativePlugin' ? {} : undefined),
    onProblem: (problem) => console.log(problem),
  }).globals;
}

/** What a phone runs before the first page: all entries are registered by then, and no page's code is loaded. */
export async function compareStartingCode(): Promise<Comparison[]> {
  const app = await exportBundle('app', 'android');
  const bare = await exportBundle('bare', 'android');
  const ours = run(app, COUNTER).ran as Ran;
  const theirs = run(bare, COUNTER).ran as Ran;
  const rounds: Round[] = [];
  for (let round = 0; round < ROUNDS; round++)
    rounds.push({ ours: run(app).took as number, theirs: run(bare).took as number });
  const time = medianRound(rounds);
  const toKilobytes = ({ size }: Ran) => Math.round(size / 1024);
  const what = 'a bare app of one page';
  return [
    {
      what: 'Code that runs before the first page',
      ours: toKilobytes(ours),
      against: { what, theirs: toKilobytes(theirs) },
      unit: 'KB',
      aim: 1.1,
      notes: [`${ours.modules} modules against ${theirs.modules}`],
    },
    { what: 'Time that it takes', ours: time.ours, against: { what, theirs: time.theirs }, unit: 'ms', aim: 1.2 },
  ];
}
