import { DownloadTask, File, FileMode, UploadTask, UploadType } from 'expo-file-system';
import type { DownloadRequest, FormFile, TransferClient } from '../PhoneServices';

/** Bytes. A server's refusal is no longer, and what kind of file it is stands at its start. */
const LONGEST_REFUSAL = 2000;

/** An iPhone's other way waits for a network, for days if need be, and never says that there is none. */
const sessionType = 'foreground';

/** Android refuses an address with a blank or a bracket in it. */
const toStrictUrl = (url: string): string => encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%');

async function downloadFile({ url, headers, path, onProgress }: DownloadRequest & { path: string }) {
  const task = new DownloadTask(toStrictUrl(url), new File(path), {
    headers,
    sessionType,
    onProgress: ({ bytesWritten, totalBytes }) => onProgress?.(bytesWritten, totalBytes),
  });
  const file = await task.downloadAsync();
  if (!file) throw new Error('The download was given up.');
  return { status: 200, text: await readStart(file) };
}

async function readStart(file: File): Promise<string> {
  const handle = file.open(FileMode.ReadOnly);
  try {
    return new TextDecoder().decode(await handle.readBytes(LONGEST_REFUSAL));
  } finally {
    handle.close();
  }
}

async function downloadText({ url, method, headers, body }: DownloadRequest) {
  const answer = await fetch(url, { method, headers, body: body === undefined ? undefined : JSON.stringify(body) });
  return { status: answer.status, text: await answer.text() };
}

export const phoneTransfer: TransferClient = {
  download: (request) => {
    const { path } = request;
    return path ? downloadFile({ ...request, path }) : downloadText(request);
  },

  /** The file goes up from the disk: an iPhone's usual request would first take all of a film into memory. */
  async upload({ url, headers, form, onProgress, signal }) {
    const texts: Record<string, string> = {};
    const files: [name: string, file: FormFile][] = [];
    for (const [name, part] of Object.entries(form)) {
      if (typeof part === 'string') texts[name] = part;
      else files.push([name, part]);
    }
    const [[fieldName, { uri, type }] = ['', { uri: '' }]] = files;
    const task = new UploadTask(new File(uri), url, {
      uploadType: UploadType.MULTIPART,
      sessionType,
      headers,
      fieldName,
      mimeType: type,
      parameters: texts,
      onProgress: ({ bytesSent, totalBytes }) => onProgress?.(bytesSent, totalBytes),
      signal,
    });
    const { status, body } = await task.uploadAsync();
    return { status, text: body };
  },
};
