/*
 * Writes a file by its encoded address, as the host would, then finds, reads, lists and removes it
 * by its plain path through `withPaths`.
 */
import { File } from 'expo-file-system';
import type { PhoneServices } from '../PhoneServices';
import { withPaths } from '../withPaths';
import { phoneFiles } from './phoneFiles';

test('what the host has written to a path is found there', async () => {
  const { files } = withPaths({ files: phoneFiles } as PhoneServices);
  const directory = `${files.documentDirectory}/recordings`;
  const path = `${directory}/第1句 100%#.spx`;
  await files.makeDirectory(directory);
  // Unencoded, the `#` would begin a fragment and the `%` an escape, and the address would name
  // another file.
  new File(`file://${directory}/${encodeURIComponent('第1句 100%#.spx')}`).writeSync('voice');
  expect([await files.exists(path), await files.readText(path)]).toEqual([true, 'voice']);
  expect(await files.list(directory)).toEqual([{ path, bytes: 5, changedAt: expect.any(Number) }]);
  await files.remove(path);
  expect([await files.exists(path), await files.exists(''), await files.list(`${directory}/none`)]).toEqual([
    false,
    false,
    [],
  ]);
});
