import { exportBundle } from '../phone/exportBundle.ts';
import { startApp } from '../phone/startApp.ts';
import type { Comparison } from './Comparison.ts';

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

async function measure(bundle: 'app' | 'bare'): Promise<Ran> {
  const code = await exportBundle(bundle, 'android');
  const firstModule = code.indexOf('\n__d(');
  const app = startApp(code.slice(0, firstModule) + COUNTER + code.slice(firstModule), {
    findHostModule: () => undefined,
    onProblem: (problem) => console.log(problem),
  });
  return app.globals.ran as Ran;
}

/** What a phone runs before the first page: all entries are registered by then, and no page's code is loaded. */
export async function compareStartingCode(): Promise<Comparison[]> {
  const ours = await measure('app');
  const theirs = await measure('bare');
  const toKilobytes = ({ size }: Ran) => Math.round(size / 1024);
  return [
    {
      what: 'Code that runs before the first page',
      ours: toKilobytes(ours),
      against: { what: 'a bare app of one page', theirs: toKilobytes(theirs) },
      unit: 'KB',
      aim: 1.1,
      notes: [`${ours.modules} modules against ${theirs.modules}`],
    },
  ];
}
