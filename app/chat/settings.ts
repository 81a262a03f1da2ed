import type { Id } from '@/framework/records/Id';

/** A file of the share, as the net disk names it. */
interface SharedFile {
  fsid: string;
  path: string;
  server_filename: string;
}

const FOLDER = '/Velko/熏听';

/** Settings of the assistant that plans what the child hears. A build can set its own through the environment. */
export const assistantSettings = {
  avatarUrl: process.env.EXPO_PUBLIC_ASSISTANT_AVATAR || 'https://media.velko.example/pictures/assistant.png',
  /** The maker's share of the net disk that every plan takes its contents from. */
  share: {
    shortUrl: process.env.EXPO_PUBLIC_PLAN_SHARE_LINK || 'velko-shared-listening',
    spwd: process.env.EXPO_PUBLIC_PLAN_SHARE_PASSWORD || '',
    uk: Number(process.env.EXPO_PUBLIC_PLAN_SHARE_ACCOUNT || 1_000_000_001) as Id,
  },
  files: (process.env.EXPO_PUBLIC_PLAN_SHARE_FILES
    ? (JSON.parse(process.env.EXPO_PUBLIC_PLAN_SHARE_FILES) as SharedFile[])
    : [
        { fsid: '100000000000001', path: `${FOLDER}/Hello Song.mp3`, server_filename: 'Hello Song.mp3' },
        { fsid: '100000000000002', path: `${FOLDER}/Five Ducks.v2.mp3`, server_filename: 'Five Ducks.v2.mp3' },
      ]) satisfies SharedFile[],
};
