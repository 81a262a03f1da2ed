import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Asked from the engine itself, version by version. `TypedArray` stands for what all lists of numbers have in common. */
export const BUILT_INS = new Set(readFileSync(join(import.meta.dirname, 'builtins.txt'), 'utf8').split('\n'));

/** Every function has these, and every prototype its constructor. */
const COMMON = new Set(['length', 'name', 'prototype', 'constructor', 'arguments', 'caller']);
/** The console is the phone's own, and Node writes no stack without this limit. */
const KEPT = new Set(['globalThis', 'console', 'Error.stackTraceLimit']);

interface BuiltIn {
  /** Such as `Array.prototype`; empty for a global name. */
  path: string;
  name: string;
  owner: object;
}

const isObject = (value: unknown): value is object => /object|function/.test(typeof value) && value !== null;

/** What Node's engine has and the phones' engine hasn't, in a world without Node's own modules. */
export function findMissing(world: Record<string, unknown>): BuiltIn[] {
  const missing: BuiltIn[] = [];
  const look = (owner: object, path: string): void => {
    for (const name of Object.getOwnPropertyNames(owner)) {
      const fullName = path ? `${path}.${name}` : name;
      if (COMMON.has(name) || KEPT.has(fullName)) continue;
      if (!BUILT_INS.has(fullName)) missing.push({ path, name, owner });
      else if (!path || path === 'Intl') lookInto(Reflect.get(owner, name), fullName);
    }
  };
  const lookInto = (value: unknown, path: string): void => {
    if (!isObject(value)) return;
    look(value, path);
    const prototype: unknown = Reflect.get(value, 'prototype');
    if (isObject(prototype)) look(prototype, `${path}.prototype`);
  };
  look(world, '');
  lookInto(Object.getPrototypeOf(world.Int8Array), 'TypedArray');
  return missing;
}
