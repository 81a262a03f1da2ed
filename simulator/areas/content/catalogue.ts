import { samplePicture } from '@/widgets/books/samplePictures';
import { tracks } from '../../world/plays';
import { ALBUMS } from '../guard/albums';

interface CatalogueAlbum {
  uid: number;
  name: string;
  coverUrl: string;
  trackCnt: number;
  playCnt: number;
  likeCnt: number;
  /** In milliseconds. */
  created: number;
  isFree: boolean;
  /** The category's label that it belongs to. */
  label: number;
}

export interface CatalogueTrack {
  uid: number;
  name: string;
  coverUrl: string;
  duration: number;
  playCnt: number;
  likeCnt: number;
  state?: string;
  albumId: number;
  albumName: string;
}

const DAY_MS = 24 * 3600 * 1000;
const HEROES = ['小熊', '恐龙', '月亮', '小火车', '海豚', '小狐狸', '风', '种子'];
const THEMES = ['睡前故事', '英文儿歌', '唐诗', '科学问答', '成语故事', '自然拼读', '历史故事', '音乐启蒙'];

const created: Omit<CatalogueAlbum, 'created' | 'isFree' | 'label'>[] = Array.from({ length: 96 }, (_, index) => ({
  uid: 4501 + index,
  name: `${HEROES[index % HEROES.length]}的${THEMES[(index + Math.floor(index / 8)) % THEMES.length]}`,
  coverUrl: samplePicture(index + 1, 200, 200),
  trackCnt: 4 + ((index * 5) % 30),
  playCnt: (index * 4871) % 90_000,
  likeCnt: (index * 211) % 4_000,
}));

export const LABELS_IN_ALL = 18;

/** All albums that the maker has, the newest first. */
export const catalogue: readonly CatalogueAlbum[] = [...ALBUMS.favorites!.slice(0, 4), ...created].map(
  (album, index) => ({
    ...album,
    created: Date.now() - index * 2.3 * DAY_MS,
    isFree: index % 3 !== 1,
    label: index % LABELS_IN_ALL,
  }),
);

const everyAlbum = () => [...catalogue, ...Object.values(ALBUMS).flat()];

export const findAlbum = (uid: unknown) => everyAlbum().find((album) => album.uid === Number(uid));

/** The device knows some of them by heart, the others are made up. */
export function tracksOf(albumId: number): CatalogueTrack[] {
  const album = findAlbum(albumId);
  if (!album) return [];
  const { name: albumName, coverUrl, trackCnt } = album;
  const known = tracks.filter((track) => track.album.albumId === albumId);
  return Array.from({ length: trackCnt }, (_, index) => ({
    uid: known[index]?.uid ?? albumId * 1000 + index,
    name: known[index]?.name ?? `${albumName} 第${index + 1}集`,
    coverUrl,
    duration: known[index]?.duration ?? 120 + ((index * 37) % 300),
    playCnt: ((albumId + index) * 97) % 20_000,
    likeCnt: ((albumId + index) * 13) % 800,
    state: index > 8 && albumId % 5 === 0 ? 'NO_RIGHTS' : undefined,
    albumId,
    albumName,
  }));
}
