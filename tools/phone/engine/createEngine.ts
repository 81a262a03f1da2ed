import vm from 'node:vm';
import { findMissing } from './missingBuiltIns.ts';

/** The phones read no date in any other form: none with slashes, nor one in words without its weekday. */
const READABLE_DATE =
  /^([+-]?\d+(-\d+){0,2}([T ]\d+:\d+(:\d+(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?)?|(Sun|Mon|Tue|Wed|Thu|Fri|Sat),? .+)$/;

const read = (value: unknown): unknown =>
  typeof value === 'string' && !READABLE_DATE.test(value) ? Number.NaN : value;

/** A world of its own, with what the JavaScript engine of the phones has and nothing else. */
export function createEngine(): vm.Context {
  const context = vm.createContext({});
  const world = vm.runInContext('globalThis', context) as typeof globalThis & Record<string, unknown>;

  // Some of JavaScript's own symbols can't be deleted: they stay with the old `Symbol`.
  const { Symbol: everySymbol, Date: everyDate, RegExp: everyRegExp, SyntaxError: AppSyntaxError } = world;
  const symbols = Object.getOwnPropertyDescriptors(everySymbol) as PropertyDescriptorMap;
  for (const { owner, name } of findMissing(world)) if (!Reflect.deleteProperty(owner, name)) delete symbols[name];
  world.Symbol = Object.defineProperties((text?: string) => everySymbol(text), symbols) as SymbolConstructor;

  const { parse } = everyDate;
  everyDate.now = () => Date.now();
  everyDate.parse = (text) => parse(read(text) as string);
  everyDate.prototype.constructor = world.Date = new Proxy(everyDate, {
    construct: (target, parts, newTarget) =>
      Reflect.construct(target, parts.length > 0 ? parts.map(read) : [Date.now()], newTarget) as Date,
    apply: (target) => new target(Date.now()).toString(),
  });

  const refuseNewFlag = (flags: unknown) => {
    if (String(flags).includes('v')) throw new AppSyntaxError('Invalid RegExp: Invalid flags');
  };
  world.RegExp = new Proxy(everyRegExp, {
    construct(target, parts, newTarget) {
      refuseNewFlag(parts[1]);
      return Reflect.construct(target, parts, newTarget) as RegExp;
    },
    apply(target, _this, parts: [string, string?]) {
      refuseNewFlag(parts[1]);
      return target(...parts);
    },
  });
  return context;
}
