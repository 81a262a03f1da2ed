/*
 * Checks the order that `sortFile` gives to names, times and sizes, with folders ahead of files.
 * Entries come from a helper that makes plain files, and results are compared by name.
 */
import { sortFile } from './sortFile';

const file = (server_filename: string, more: object = {}) => ({ server_filename, isdir: 0, ...more });
const names = (list: readonly { server_filename: string }[]) => list.map(({ server_filename }) => server_filename);

// The blank in ' 3.mp3' hides its number, so it follows '10.mp3', but its kind is still that of a
// digit, so it precedes 'a.mp3'. The long number is read as 9007199254740992, one more than names
// without a number get, and so comes last.
test.each([
  ['kinds of names', ['  ', '_a.mp3', '阿.mp3', 'b.mp3', '1.mp3'], ['1.mp3', 'b.mp3', '_a.mp3', '阿.mp3', '  ']],
  ['episodes by their number', ['10.mp3', 'a.mp3', '2.mp3', ' 3.mp3'], ['2.mp3', '10.mp3', ' 3.mp3', 'a.mp3']],
  ['Chinese names as readers look them up', ['中.mp3', '爱.mp3', '李.mp3'], ['爱.mp3', '李.mp3', '中.mp3']],
  ['numbers too long to be one', ['9007199254740993.mp3', '一.mp3'], ['一.mp3', '9007199254740993.mp3']],
])('%s', (_title, given, sorted) => {
  expect(
    names(
      sortFile(
        given.map((name) => file(name)),
        'name',
        0,
      ),
    ),
  ).toEqual(sorted);
});

test('folders come first in every order, and the given list stays as it was', () => {
  const list = [
    file('old', { server_mtime: 1, size: 9 }),
    file('touched', { server_mtime: 0, server_ctime: 5, size: 1 }),
    file('folder', { isdir: 1, server_mtime: 3 }),
  ];
  const before = [...list];
  // 'touched' has a modification time of 0, so its creation time 5 counts, which is later than the
  // 1 of 'old'.
  expect(names(sortFile(list, 'time'))).toEqual(['folder', 'touched', 'old']);
  expect(names(sortFile(list, 'time', 0))).toEqual(['folder', 'old', 'touched']);
  expect(names(sortFile(list, 'size'))).toEqual(['folder', 'old', 'touched']);
  expect(names(sortFile(list, 'name', 1))).toEqual(['folder', 'touched', 'old']);
  expect(list).toEqual(before);
  expect(sortFile(undefined, 'name', 0)).toBeUndefined();
});
