/*
 * Gets upload tokens from the app's server and sends files with them to the object storage. A
 * picture takes both steps: `getQiniuToken` asks at the path of the media kind, and the key and
 * token it brings go into a form. Forms pass through `qiniuUploadFile` and `upload` to `postForm`,
 * whose promise `upload` turns back into a callback.
 */
import { type FormFile, VLKNativePlugin } from '../host';
import { serverRequests } from '../http/serverRequests';
import { formatQueryString } from '../utils/queryString';
import { postForm, type StorageAnswer, UPLOAD_TIMED_OUT } from './postForm';
import { QINIU_UPLOAD_URL } from './uploadAddresses';
import { uploadPaths } from './uploadPaths';

const IMAGE = 1;
const AUDIO = 2;
const VIDEO = 3;
type MediaKind = typeof IMAGE | typeof AUDIO | typeof VIDEO;

export interface QiniuToken {
  key: string;
  uptoken: string;
}

/** Sounds and videos get their token as the first of a list. */
type TokenAnswer<Kind extends MediaKind> = Kind extends typeof IMAGE ? QiniuToken : { videoTokens: QiniuToken[] };

type UploadCallback = (error: unknown, answer: StorageAnswer | null) => void;
type UploadForm = Record<string, string | FormFile> & { file: FormFile };

interface ImageToUpload {
  image: { path: string; size: number };
}

interface UploadedImage {
  qiniu: QiniuToken;
}

const TOKEN_PATHS = {
  [IMAGE]: uploadPaths.IMAGE_TOKEN,
  [AUDIO]: uploadPaths.AUDIO_TOKEN,
  [VIDEO]: uploadPaths.VIDEO_TOKEN,
};

/**
 * The error when `httpPost` calls back with neither an error nor an answer, so that no caller
 * reads a token from nothing.
 */
const NO_ANSWER = 'NO_ANSWER';

async function getQiniuToken<Kind extends MediaKind>(kind: Kind, body: unknown): Promise<TokenAnswer<Kind>> {
  const userId = await VLKNativePlugin.getUserId();
  const deviceId = await VLKNativePlugin.getCurrentDeviceId();
  return new Promise((resolve, reject) => {
    const onAnswer = (error: unknown, answer?: StorageAnswer) => {
      // An answer can be a refusal too: with `err` 31 the promise rejects with `{ err: 31 }`,
      // while 0 or no `err` counts as success.
      const err = error || (answer ? answer.err : NO_ANSWER);
      if (err) reject({ err });
      else resolve(answer as unknown as TokenAnswer<Kind>);
    };
    serverRequests.httpPost(formatQueryString(TOKEN_PATHS[kind], { userId, deviceId }), body, onAnswer);
  });
}

/**
 * A timeout is the one failure that brings an answer object beside the error; after the others the
 * second argument is null.
 */
function upload(url: string, headers: Record<string, string>, form: UploadForm, callback: UploadCallback): void {
  postForm({ url, headers, form }).then(
    (answer) => callback(null, answer),
    (error: unknown) => callback(error, error === UPLOAD_TIMED_OUT ? { err: error, msg: '上传超时' } : null),
  );
}

/** The phone declares how long the form is: the callers know only the file's size, or how long it sounds. */
function qiniuUploadFile(_length: number, form: UploadForm, callback: UploadCallback): void {
  // Spread last into the file below, it replaces a type that the caller has set there.
  const type = 'application/octet-stream';
  const headers = { Accept: type, 'Content-Type': 'multipart/form-data' };
  upload(QINIU_UPLOAD_URL, headers, { ...form, file: { ...form.file, type } }, callback);
}

function uploadImageToQiniu(
  key: string,
  token: string,
  file: { path: string; size: number },
  callback: UploadCallback,
): void {
  qiniuUploadFile(file.size, { key, token, file: { uri: file.path } }, callback);
}

/** Without a key the storage names the file. */
function uploadSoundToQiniu(
  key: string | null | undefined,
  token: string,
  { path, length }: { path: string; length: number },
  callback: UploadCallback,
): void {
  // The last step of the path is the name: '/voice/a.spx' is sent as 'a.spx'.
  const file = { uri: path, name: path.split('/').pop() };
  qiniuUploadFile(length, { ...(key && { key }), token, file }, callback);
}

async function uploadWithToken({ image }: ImageToUpload): Promise<UploadedImage> {
  // Takes the error out of its `{ err }` wrapper, so that a failed token request rejects with the
  // bare value, as a failed upload does.
  const qiniu = await getQiniuToken(IMAGE, { filed: 'image' }).catch(({ err }: { err: unknown }) =>
    Promise.reject(err),
  );
  return new Promise((resolve, reject) => {
    // The error goes first: after a timeout both arguments are set, and the caller gets the
    // number, not the text. Without an error the answer may still hold an `err`.
    uploadImageToQiniu(qiniu.key, qiniu.uptoken, image, (error, answer) => {
      if (error) reject(error);
      else if (answer?.err) reject(answer.msg ?? answer.err);
      else resolve({ qiniu });
    });
  });
}

/** One picture after the other; the first failure ends it. */
async function uploadManyImageToQiniu(
  images: ImageToUpload[],
  done: (error: unknown, results?: UploadedImage[]) => void,
  each?: (error: null, result: UploadedImage, index: number) => void,
): Promise<void> {
  const results: UploadedImage[] = [];
  for (const [index, image] of images.entries()) {
    let result: UploadedImage;
    try {
      // Only this step is inside the `try`. An `each` that throws therefore rejects the returned
      // promise and isn't reported to `done` as a failed upload.
      result = await uploadWithToken(image);
    } catch (error) {
      // The results so far aren't handed over here; a caller that needs them has to collect them
      // through `each`.
      done(error);
      return;
    }
    results.push(result);
    each?.(null, result, index);
  }
  // An empty list ends here as well, with an empty array and without a request.
  done(null, results);
}

/** Uploads to the object storage, for callers that take callbacks. */
export const qiniuUpload = {
  IMAGE,
  AUDIO,
  VIDEO,
  getQiniuToken,
  uploadManyImageToQiniu,
  uploadImageToQiniu,
  uploadSoundToQiniu,
  qiniuUploadFile,
  upload,
} as const;
