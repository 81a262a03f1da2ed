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

/** Where the object storage has the file that was uploaded under this key. */
export const addressOfUpload = (key: string): string => `https://files.velko.example/${key}`;
