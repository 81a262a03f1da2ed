/*
 * Uploads phone files to the storage in three steps: find the size, fetch a token for the kind of
 * file, send the file with both. Outcomes come through `onResult` and not through the promise of
 * `upload`, which doesn't wait for the transfer. `multiUpload` takes the same way for several
 * files and counts their answers.
 */
import { UploadType } from '@/framework/enums';
import { getHost } from '@/framework/host';
import { postQuestion } from '@/framework/http/requests';
import type { StorageAnswer } from '@/framework/transfer/postForm';
import { qiniuUpload } from '@/framework/transfer/qiniuUpload';
import { recordNotePaths } from '../api/paths';

interface UploadCallbacks {
  /** The storage's answer has the file's name in it as `key`. */
  onResult?: (error: unknown, answer: StorageAnswer | null) => void;
}

interface ManyUploadsCallbacks {
  /** `done` counts the files that have an answer by now. */
  onFileCallback?: (index: number, done: number, error: unknown, answer: unknown) => void;
  onComplete?: () => void;
}

interface FileToUpload {
  path: string;
  type: UploadType;
}

/**
 * Given for what is thrown in `upload`, such as when the folder doesn't list the file. A failed
 * question for the token ends as `NO_TOKEN` instead, because `getQiniuToken` catches it.
 */
const NO_FILE = -1;
const NO_TOKEN = -2;

/** The server answers with a field for each kind of file. */
const TOKEN_FIELDS = {
  [UploadType.Img]: 'imgToken',
  [UploadType.Lyric]: 'lyricToken',
  [UploadType.PhotoAblum]: 'photoToken',
  [UploadType.Track]: 'trackToken',
  [UploadType.UserVoices]: 'userVoiceToken',
  [UploadType.Voice]: 'voiceToken',
} as const;

export type UploadTokens = { [Field in (typeof TOKEN_FIELDS)[UploadType]]?: string };

async function readSize(path: string): Promise<number> {
  // For `/a/b/c.mp3` this lists `/a/b`; the entry must then have exactly the same path.
  const files = await getHost().phone.files.list(path.slice(0, path.lastIndexOf('/')));
  const file = files.find((other) => other.path === path);
  if (!file) throw new Error(`There is no file ${path}.`);
  return file.bytes;
}

/** Puts files of the phone into the object storage. */
export const UploadHelper = {
  async upload(path: string, type: UploadType, callbacks?: UploadCallbacks): Promise<void> {
    try {
      const size = await readSize(path);
      const { token } = (await UploadHelper.getQiniuToken(type)) ?? {};
      if (token) UploadHelper.qiniuUpload(token, path, size, callbacks);
      else callbacks?.onResult?.(NO_TOKEN, { msg: '获取token失败' });
    } catch (error) {
      callbacks?.onResult?.(NO_FILE, { msg: String(error) });
    }
  },

  async getQiniuToken(type: UploadType): Promise<{ token: string } | undefined> {
    try {
      const { data } = await postQuestion<UploadTokens>(recordNotePaths.QINIU_UPLOAD_TOKEN, {
        types: [type],
      });
      // A missing field gives an empty token, which `upload` treats like no token at all.
      return { token: data?.[TOKEN_FIELDS[type]] ?? '' };
    } catch (error) {
      Logger.info('There was no upload token.', error);
      return undefined;
    }
  },

  /** The storage names the file. */
  qiniuUpload(token: string, path: string, length: number, callbacks?: UploadCallbacks): void {
    qiniuUpload.uploadSoundToQiniu(null, token, { path, length }, (error, answer) =>
      callbacks?.onResult?.(error, answer),
    );
  },

  /** All at once. */
  multiUpload(files: readonly FileToUpload[], callbacks?: ManyUploadsCallbacks): void {
    let done = 0;
    for (const [index, { path, type }] of files.entries()) {
      const onResult: UploadCallbacks['onResult'] = (error, answer) => {
        // Answers with an error count too. `index` follows the list and `done` the order of
        // answers: if the last of three files answers first, it gets index 2 and done 1. An empty
        // list has no answers and so no `onComplete`.
        done += 1;
        callbacks?.onFileCallback?.(index, done, error, answer);
        if (done === files.length) callbacks?.onComplete?.();
      };
      void UploadHelper.upload(path, type, { onResult });
    }
  },
};
