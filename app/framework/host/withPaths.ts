import type { FileStore, FormFile, PhoneServices, TransferClient } from './PhoneServices';

/** "file:///data/a.mp3" as "/data/a.mp3". */
export const toPath = (file: string): string =>
  file.startsWith('file://') ? decodeURIComponent(file.slice('file://'.length)) : file;

/** "/data/a.mp3" as "file:///data/a.mp3". What isn't a path stays as it is. */
export const toAddress = (file: string): string =>
  file.startsWith('/') ? `file://${encodeURI(file).replace(/[?#]/g, encodeURIComponent)}` : file;

const toDirectory = (address: string): string => toPath(address).replace(/\/$/, '');

const filesWithPaths = (files: FileStore): FileStore => ({
  cacheDirectory: toDirectory(files.cacheDirectory),
  documentDirectory: toDirectory(files.documentDirectory),
  makeDirectory: (path) => files.makeDirectory(toAddress(path)),
  exists: async (path) => path !== '' && files.exists(toAddress(path)),
  remove: (path) => files.remove(toAddress(path)),
  readText: (path) => files.readText(toAddress(path)),
  async list(directory) {
    const entries = await files.list(toAddress(directory));
    // An iPhone calls the directory itself by another name here.
    return entries.map((entry) => ({
      ...entry,
      path: `${toPath(directory)}/${toPath(entry.path).split('/').pop() ?? ''}`,
    }));
  },
});

const toFormPart = (part: string | FormFile): string | FormFile =>
  typeof part === 'string' ? part : { ...part, uri: toAddress(part.uri) };

const transferWithPaths = (transfer: TransferClient): TransferClient => ({
  async download({ path, ...request }) {
    if (path === undefined) return transfer.download(request);
    return { ...(await transfer.download({ ...request, path: toAddress(path) })), path };
  },
  upload({ form, ...request }) {
    const parts = Object.entries(form).map(([name, part]) => [name, toFormPart(part)]);
    return transfer.upload({ ...request, form: Object.fromEntries(parts) as typeof form });
  },
});

/**
 * The host's modules know a file by its path and find nothing under an address; the phone's own services want an
 * address, and an Android finds nothing without. The app has paths, and may hand either to these services.
 */
export const withPaths = (phone: PhoneServices): PhoneServices =>
  Object.create(phone, {
    files: { get: () => filesWithPaths(phone.files) },
    transfer: { get: () => transferWithPaths(phone.transfer) },
    sounds: {
      get: (): PhoneServices['sounds'] => ({
        createSound: (source, onLoaded) => phone.sounds.createSound(toAddress(source), onLoaded),
      }),
    },
    photoAlbum: {
      get: (): PhoneServices['photoAlbum'] => ({
        requestAccess: () => phone.photoAlbum.requestAccess(),
        save: (uri) => phone.photoAlbum.save(toAddress(uri)),
      }),
    },
  }) as PhoneServices;
