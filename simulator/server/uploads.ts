import { uploadPaths } from '@/framework/transfer/uploadPaths';
import { oldOk } from './answers';
import type { SimulatedServer } from './SimulatedServer';

let nextKey = 1;

const newToken = () => ({ key: `file-${nextKey++}`, uptoken: 'simulated-upload-token' });

/** Tokens for the object storage. */
export function answerUploads(server: SimulatedServer): void {
  server.on('POST', uploadPaths.IMAGE_TOKEN, () => oldOk(newToken()));
  server.on('POST', uploadPaths.AUDIO_TOKEN, () => oldOk({ videoTokens: [newToken()] }));
  server.on('POST', uploadPaths.VIDEO_TOKEN, () => oldOk({ videoTokens: [newToken()] }));
}

/** Where the phone has the file that was uploaded under this key: the object storage needs no copy of it. */
export function findUploadedFile(server: SimulatedServer, key: string): string {
  const forms = server.requests.map(({ body }) => body as { key?: string; file?: { uri?: string } } | null);
  return forms.findLast((form) => form?.key === key)?.file?.uri ?? '';
}
