import { DownloadTask, File, FileMode } from 'expo-file-system';
import type { DownloadRequest, FormFile, TransferClient, UploadRequest } from '../PhoneServices';

/** Bytes. A server's refusal is no longer, and what kind of file it is stands at its start. */
const LONGEST_REFUSAL = 2000;

interface WebAnswer {
  status: number;
  text: string;
}

/** The phone's own request reports the progress of an upload, which `fetch` does not. */
function send(
  method: string,
  { url, headers = {}, onProgress, signal }: Omit<UploadRequest, 'form'>,
  body: FormData | string | undefined,
): Promise<WebAnswer> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    if (onProgress) {
      request.upload.onprogress = ({ loaded, total }: { loaded: number; total: number }) => onProgress(loaded, total);
    }
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    request.onerror = () => reject(new Error('The request got no answer.'));
    request.onabort = () => reject(new Error('The request was given up.'));
    signal?.addEventListener('abort', () => request.abort());
    request.send(body);
  });
}

async function downloadFile({ url, headers, path, onProgress }: DownloadRequest & { path: string }) {
  const task = new DownloadTask(url, new File(path), {
    headers,
    onProgress: ({ bytesWritten, totalBytes }) => onProgress?.(bytesWritten, totalBytes),
  });
  const file = await task.downloadAsync();
  if (!file) throw new Error('The download was given up.');
  return { status: 200, path: file.uri, text: await readStart(file) };
}

async function readStart(file: File): Promise<string> {
  const handle = file.open(FileMode.ReadOnly);
  try {
    return new TextDecoder().decode(await handle.readBytes(LONGEST_REFUSAL));
  } finally {
    handle.close();
  }
}

/** Servers take a part for a file only when it has a file name. */
const toPart = (value: string | FormFile): unknown =>
  typeof value === 'string' ? value : { ...value, name: value.name ?? value.uri.split('/').pop() };

export const phoneTransfer: TransferClient = {
  download(request) {
    const { path, method, body, ...rest } = request;
    if (path) return downloadFile({ ...request, path });
    return send(method, rest, body === undefined ? undefined : JSON.stringify(body));
  },
  upload({ form, ...request }) {
    const body = new FormData();
    for (const [name, value] of Object.entries(form)) body.append(name, toPart(value) as string);
    return send('POST', request, body);
  },
};
