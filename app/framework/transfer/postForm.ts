import { getHost, type TransferProgress, type UploadRequest } from '../host';
import { stayAwake } from '../screen/StayAwake';

/** What the object storage answers after an upload. */
export interface StorageAnswer {
  key?: string;
  err?: number | string;
  msg?: string;
  [field: string]: unknown;
}

export const UPLOAD_TIMED_OUT = -10001;
const LONGEST_SILENCE = 60_000;

/**
 * Sends a form to the object storage. Rejects with the transport's error, with the HTTP status of a refusal, or with
 * `UPLOAD_TIMED_OUT` when nothing has got through for a while, which also ends the transfer.
 */
export async function postForm(request: Omit<UploadRequest, 'signal'>): Promise<StorageAnswer> {
  const transfer = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waitOn = () => {};
  const timeout = new Promise<never>((_, reject) => {
    waitOn = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        reject(UPLOAD_TIMED_OUT);
        transfer.abort();
      }, LONGEST_SILENCE);
    };
  });
  waitOn();
  const onProgress: TransferProgress = (sent, total) => {
    waitOn();
    request.onProgress?.(sent, total);
  };
  const letSleep = stayAwake();
  try {
    const upload = getHost().phone.transfer.upload({ ...request, onProgress, signal: transfer.signal });
    const { status, text } = await Promise.race([upload, timeout]);
    return status === 200 ? (JSON.parse(text) as StorageAnswer) : await Promise.reject(status);
  } finally {
    letSleep();
    clearTimeout(timer);
  }
}
