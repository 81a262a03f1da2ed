import { uploadPaths } from '@/framework/transfer/uploadPaths';
import { oldOk } from './answers';
import type { SimulatedServer } from './SimulatedServer';

/** Tokens for the object storage. */
export function answerUploads(server: SimulatedServer): void {
  const newToken = () => ({ key: `file-${++server.lastUpload}`, uptoken: 'simulated-upload-token' });
  server.on('POST', uploadPaths.IMAGE_TOKEN, () => oldOk(newToken()));
  server.on('POST', uploadPaths.AUDIO_TOKEN, () => oldOk({ videoTokens: [newToken()] }));
  server.on('POST', uploadPaths.VIDEO_TOKEN, () => oldOk({ videoTokens: [newToken()] }));
}

/** Where the object storage has the file that was uploaded under this key. */
export const addressOfUpload = (key: string): string => `https://files.velko.example/${key}`;
