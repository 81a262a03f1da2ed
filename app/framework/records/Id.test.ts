/*
 * Checks that ids match by their text, while a missing id matches nothing, not even 'null'.
 */
import { type Id, isSameId } from './Id';

test.each<[Id | null | undefined, Id | null | undefined, boolean]>([
  [7, '7', true],
  [0, '0', true],
  [7, 70, false],
  [undefined, undefined, false],
  [null, undefined, false],
  [null, 'null', false],
])('%j and %j are the same id: %j', (a, b, isSame) => expect(isSameId(a, b)).toBe(isSame));
