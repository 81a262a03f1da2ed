/*
 * Answers the net disk's file listing from a fixed tree of folders. The handler reads the token,
 * the folder's path and the page from the query, findFolder walks the tree, listFolder turns the
 * entries into records, and the handler cuts the page out of them. No request changes the tree.
 */
import { netDiskSettings } from '@/domain/deviceSettings/settings';
import type { SimulatedServer } from '../../server/SimulatedServer';

type Folder = { [name: string]: Folder | 'audio' | 'video' };

const episodes = (name: string, count: number): Folder =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [`${name}第${String(index + 1).padStart(3, '0')}集.mp3`, 'audio']),
  );

/** What the parent keeps on the net disk. */
const DISK: Folder = {
  儿歌: { '两只老虎.mp3': 'audio', '小星星.mp3': 'audio', 英文儿歌: { 'ABC Song.mp3': 'audio' } },
  故事: {
    西游记: episodes('西游记', 108),
    三国演义: episodes('三国演义', 12),
    待整理: {},
  },
  '动画片（英文原版，分级整理，适合三到六岁）': { '第一集.mp4': 'video' },
  空文件夹: {},
  '生日录像.mp4': 'video',
};

const CATEGORIES = { video: 1, audio: 2 };
const OTHER = 6;
/** The user's access has ended. */
const NOT_SIGNED_IN = 110;

const partsOf = (path: string): string[] => path.split('/').filter(Boolean);

/**
 * Walks down one name at a time. An unknown name, or a file in the middle of the path, gives an
 * empty folder, so the request still succeeds with an empty list.
 */
function findFolder(path: string): Folder {
  let folder = DISK;
  for (const name of partsOf(path)) {
    const found = folder[name];
    if (typeof found !== 'object') return {};
    folder = found;
  }
  return folder;
}

function listFolder(path: string) {
  return Object.entries(findFolder(path)).map(([name, content]) => {
    const isFolder = typeof content === 'object';
    return {
      path: `/${[...partsOf(path), name].join('/')}`,
      server_filename: name,
      isdir: isFolder ? 1 : 0,
      category: isFolder ? OTHER : CATEGORIES[content],
    };
  });
}

/** The net disk's own platform: it answers without the maker's envelope. */
export function answerFiles(server: SimulatedServer): void {
  server.on('GET', new URL(netDiskSettings.baiduMultimediaAddress).pathname, ({ query }) => {
    const { access_token, parent_path = '/', start = '0', limit = '1000' } = query;
    if (!access_token) return { errno: NOT_SIGNED_IN };
    // The query brings text, so both are converted before they are added. For 西游记 with its 108
    // files, start 100 and limit 50 give end 150: the last 8 files, and has_more 0.
    const end = Number(start) + Number(limit);
    const entries = server.world.isEmpty ? [] : listFolder(parent_path);
    return { errno: 0, list: entries.slice(Number(start), end), has_more: end < entries.length ? 1 : 0 };
  });
}
