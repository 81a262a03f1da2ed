/*
 * Builds the lint rules for code that runs on phones. The built-ins that `findMissing` reports are
 * split into globals and properties, each for the linter rule that can recognize them, and
 * selectors add what is there but behaves otherwise on a phone. The sample lines at the end let
 * `findSilentRules` prove that these rules fire.
 */
import vm from 'node:vm';
import { BUILT_INS, findMissing } from '../phone/engine/missingBuiltIns.ts';

const message = "The phones' JavaScript engine doesn't have it.";

/**
 * An empty context has the language's own globals without those that Node adds, such as `process`.
 */
const missing = findMissing(vm.runInContext('globalThis', vm.createContext({})) as Record<string, unknown>);

/**
 * Only what follows the last dot: a missing method that shares its name with one in `BUILT_INS`
 * can't be told apart at a call.
 */
const methods = new Set([...BUILT_INS].map((name) => name.split('.').at(-1)));

/** Whose method is called can't be seen. Single words, such as `resize` and `link`, are also names of our own. */
const isUnmistakable = (method: string) => !methods.has(method) && /[a-z][A-Z]/.test(method);

const missingGlobals = missing.filter(({ path }) => path === '').map(({ name }) => ({ name, message }));
const missingProperties = missing
  .filter(({ path }) => path !== '')
  .flatMap(({ path: object, name: property }) => {
    // A static one is named with its object, as `fromAsync` of `Array`. A method of a prototype is
    // banned on whatever object it is called, so its name must be unmistakable: `toSorted` has a
    // capital inside and can pass that test, a single lowercase word can't.
    if (!object.endsWith('.prototype')) return { object, property, message };
    return isUnmistakable(property) ? { property, message } : [];
  });

/**
 * The slash is written as an escape, because a bare one would end the regular expression inside
 * the selector. Template texts count too, so `${year}/1/1` is found although the year is unknown.
 */
const SLASH = ':matches(Literal[value=/\\u002F/], TemplateElement[value.raw=/\\u002F/])';

const restrictedSyntax = [
  {
    selector: `NewExpression[callee.name="Date"] ${SLASH}, CallExpression[callee.object.name="Date"] ${SLASH}`,
    message: 'The phones read no date that is written with slashes: use `parseDate`.',
  },
  {
    selector:
      'NewExpression[callee.name="Date"][arguments.length=0], CallExpression[callee.name="dayjs"][arguments.length=0]',
    message:
      'Whose day is it? Take `deviceTime` for the child, `serverTime` for the server or `phoneTime` for the parent.',
  },
  {
    selector: 'Literal[regex.flags=/v/], [callee.name="RegExp"][arguments.1.value=/v/]',
    message: "The phones' regular expressions don't know the flag v.",
  },
  {
    selector: 'MemberExpression[property.name="state"] > .object[property.name="viewPage"]',
    message: 'React updates what a view holds later: a controller keeps its own.',
  },
];

/** What runs on a phone. */
export const phoneRules = {
  files: ['index.ts', 'app/**'],
  excludeFiles: ['**/*.test.ts', '**/*.test.tsx', '**/*.web.ts', '**/*.web.tsx'],
  rules: {
    'no-restricted-globals': ['error' as const, ...missingGlobals],
    'no-restricted-properties': ['error' as const, ...missingProperties],
    'app/no-restricted-syntax': ['error' as const, ...restrictedSyntax],
  },
};

/**
 * Each line becomes a file of its own in `findSilentRules`, so each must break a rule by itself.
 * Add one with every new selector.
 */
export const LINES_NOT_FOR_PHONES = [
  'export const sorted = [2, 1].toSorted();',
  'export const all = Array.fromAsync([]);',
  "export const rules = new Intl.PluralRules('zh');",
  'export const shared = new SharedArrayBuffer(1);',
  "export const day = new Date('2027/01/01');",
  'export const monthOf = (year: number) => Date.parse(`${year}/1/1`);',
  'export const today = new Date().getDay();',
  "export const today = dayjs().format('YYYY-MM-DD');",
  'export const letter = /[\\p{L}--[a-z]]/v;',
  "export const letter = new RegExp('a', 'v');",
  'export function read(this: { viewPage?: { state: object } }) { return this.viewPage?.state; }',
];
