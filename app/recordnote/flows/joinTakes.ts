import { AudioRecordPlugin, UUIDGenerator } from '@/framework/host';
import { LocalCache } from '@/framework/storage/LocalCache';

/** Puts takes one after the other into a new MP3. Answers its path, or nothing when the host can't. */
export async function joinTakes(takes: string[]): Promise<string | undefined> {
  const name = `${await UUIDGenerator.getRandomUUID()}.mp3`.toLowerCase();
  const path = LocalCache.getPathWithType(LocalCache.MUSIC, name);
  return new Promise((resolve) => {
    AudioRecordPlugin.AudioRecorder.convertPcmToMp3(path, takes, (error) => resolve(error ? undefined : path));
  });
}
