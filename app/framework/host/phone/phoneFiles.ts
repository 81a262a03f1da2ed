import { Directory, File, Paths } from 'expo-file-system';
import type { FileStore } from '../PhoneServices';

export const phoneFiles: FileStore = {
  cacheDirectory: Paths.cache.uri,
  async makeDirectory(path) {
    new Directory(path).create({ intermediates: true, idempotent: true });
  },
  async exists(path) {
    return new File(path).exists;
  },
  async remove(path) {
    const file = new File(path);
    if (file.exists) file.delete();
  },
  readText: (path) => new File(path).text(),
  async list(path) {
    const directory = new Directory(path);
    const files = directory.exists ? directory.list().filter((entry) => entry instanceof File) : [];
    return files.map((file) => {
      const { size = 0, modificationTime = 0 } = file.info();
      return { path: file.uri, bytes: size, changedAt: modificationTime };
    });
  },
};
