/*
 * Checks that a value can't change the shape of the path it is put into.
 */
import { fillTemplate } from './fillTemplate';

test('a value stays in its own place of the path', () => {
  expect(fillTemplate('/books/{bookId}/words', { bookId: '5/6?a=1#b' })).toBe('/books/5%2F6%3Fa%3D1%23b/words');
  expect(fillTemplate('/users/{userId}', { userId: 0 })).toBe('/users/0');
});

// Such a value leaves its placeholder unfilled, so the error names it.
test.each(['', '.', '..', '../7', '7/..', '7\\..'])('%j names no member of the family', (memberId) =>
  expect(() => fillTemplate('/families/{familyId}/members/{memberId}', { familyId: 5, memberId })).toThrow('memberId'),
);
