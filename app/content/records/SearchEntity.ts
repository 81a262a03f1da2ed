/*
 * Names the kinds of search results and turns found records into entities with defaults for what a
 * record leaves out.
 */
import type { JumpRecord } from '@/framework/host';
import type { MaskEntry } from '@/widgets/books/BookRecord';

/** The kinds of contents that the search finds. */
export const SearchStyle = {
  STYLE_ALL: 'all',
  STYLE_ALBUM: 'album',
  STYLE_BOOK: 'book',
  STYLE_AUDIO: 'track',
  STYLE_GROUP: 'course',
  STYLE_EDIFYALBUM: 'edify',
  STYLE_EDIFYPACKAGE: 'edifyPlan',
  STYLE_ANCHOR: 'announcer',
  STYLE_STAR: 'favorite',
  STYLE_CLOUDDISK: 'cloud',
} as const;

const TITLES: Record<string, string> = {
  all: '综合',
  album: '专辑',
  book: '绘本',
  track: '音频',
  course: '打卡',
  edify: '熏陶专辑',
  edifyPlan: '熏陶课程',
  announcer: '主播',
  favorite: '我的收藏',
  cloud: '我的云盘',
};

export const SearchUtil = {
  // Asks for an own key, so that a type such as 'toString' doesn't reach what objects inherit. An
  // unknown type gives an empty text.
  getNameFromType: (type: string): string => (Object.hasOwn(TITLES, type) ? TITLES[type]! : ''),
};

/** One result of the search. It keeps all that the server sends. */
export class SearchEntity {
  resourceType = 'album';
  jump: JumpRecord | null = null;
  uid = 0;
  name = '';
  coverUrl = '';
  likeCnt = 0;
  playCnt = 0;
  duration = 0;
  age = 0;
  dayCnt = 0;
  trackCnt = 0;
  info: string | null = null;
  tags: string[] = [];
  mask: MaskEntry[] = [];
  original: object = {};

  getDayCntText(): string {
    return `天数:${this.dayCnt}天`;
  }

  getTrackCntText(): string {
    return `音频数:${this.trackCnt}首`;
  }

  getPlayCntText(): number {
    return this.playCnt;
  }

  static searchEntityWithObject(record: object): SearchEntity {
    // The record comes last, so its fields win over the defaults, a null among them, and even over
    // original if it has a field of that name.
    return Object.assign(new SearchEntity(), { original: record }, record);
  }

  static searchEntitysWithArray(list?: readonly object[] | null): SearchEntity[] {
    return (list ?? []).map((record) => SearchEntity.searchEntityWithObject(record));
  }

  static copy(source: Partial<SearchEntity>): SearchEntity {
    // The copy is shallow: tags, mask and original are the same objects as in the source, so
    // replace them rather than change them in place.
    return Object.assign(new SearchEntity(), source);
  }
}
