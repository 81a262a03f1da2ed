/*
 * Keeps files by their addresses through expo-file-system, with a new `File` or `Directory` for
 * each call and no state between calls. A missing file is no error for `exists` and `remove`, and
 * a missing directory lists as empty.
 */
import { Directory, File, Paths } from 'expo-file-system';
import type { FileStore } from '../PhoneServices';

export const phoneFiles: FileStore = {
  cacheDirectory: Paths.cache.uri,
  documentDirectory: Paths.document.uri,
  async makeDirectory(address) {
    // Missing parents are made too, and a directory that is there already is no error.
    new Directory(address).create({ intermediates: true, idempotent: true });
  },
  async exists(address) {
    return new File(address).exists;
  },
  async remove(address) {
    const file = new File(address);
    if (file.exists) file.delete();
  },
  readText: (address) => new File(address).text(),
  async list(address) {
    const directory = new Directory(address);
    const files = directory.exists ? directory.list().filter((entry) => entry instanceof File) : [];
    return files.map((file) => {
      const { size = 0, modificationTime = 0 } = file.info();
      return { path: file.uri, bytes: size, changedAt: modificationTime };
    });
  },
};
