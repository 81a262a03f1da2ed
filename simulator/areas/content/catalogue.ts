/*
 * Makes up the albums and tracks that the other content modules draw on. Four favourites with a
 * theme added are followed by 96 generated albums, and the position in that joined list then sets
 * each one's date, age group and whether it is free. The numbers are computed from positions and
 * not drawn at random, so uids and counts stay the same from run to run, while the dates count
 * back from the moment of loading. Tracks aren't stored but built on each call of tracksOf.
 */
import { samplePicture } from '../../media/sampleMedia';
import { tracks } from '../../world/plays';
import { ALBUMS } from '../guard/albums';

export interface CatalogueAlbum {
  uid: number;
  name: string;
  coverUrl: string;
  trackCnt: number;
  playCnt: number;
  likeCnt: number;
  /** In milliseconds. */
  created: number;
  isFree: boolean;
  theme: Theme;
  /** For the youngest, the middle ones or the oldest: 0 to 2. */
  age: number;
}

export interface CatalogueTrack {
  uid: number;
  name: string;
  coverUrl: string;
  /**
   * In seconds.
   */
  duration: number;
  playCnt: number;
  likeCnt: number;
  state?: string;
  albumId: number;
  albumName: string;
}

const DAY_MS = 24 * 3600 * 1000;

/** What the maker's albums are about, with a dozen of each. */
const TITLES = {
  睡前故事:
    '月亮船 云朵枕头 小熊的晚安 萤火虫送信 星星数到一百 外婆的摇椅 会打哈欠的森林 恐龙睡着了 雪夜里的小屋 小火车回家 海浪摇篮 猫头鹰的秘密',
  英文儿歌: '早安歌 动物歌 颜色歌 数字歌 农场歌 天气歌 洗澡歌 水果歌 身体歌 恐龙歌 生日歌 晚安歌',
  自然拼读: '字母的声音 短元音 长元音 辅音组合 押韵游戏 拼读小故事 字母y的变化 安静的e 双字母 常见词 读句子 总复习',
  国学: '唐诗里的春天 唐诗里的夏天 唐诗里的秋天 唐诗里的冬天 宋词里的月亮 三字经 弟子规 千字文 声律启蒙 论语小故事 二十四节气 诗经里的花草',
  科学百科:
    '天为什么会黑 恐龙大世界 海豚和朋友们 身体的秘密 去太空旅行 昆虫观察家 火山和地震 天气预报员 小小发明家 种子醒来了 机器人来了 厨房里的实验',
  成语故事:
    '守株待兔 狐假虎威 画蛇添足 井底之蛙 亡羊补牢 叶公好龙 掩耳盗铃 愚公移山 刻舟求剑 拔苗助长 对牛弹琴 杯弓蛇影',
  历史故事:
    '大禹治水 万里长城 丝绸之路 三国英雄 大唐长安 郑和下西洋 造纸和印刷 指南针 孔子和学生 都江堰 敦煌的画 紫禁城',
  音乐启蒙:
    '听懂节奏 认识乐器 四季的声音 钢琴小时光 鼓点游戏 民歌地图 合唱真好玩 笛子和二胡 森林音乐会 摇篮曲 恐龙跳舞 写一首歌',
} as const;

export type Theme = keyof typeof TITLES;

/**
 * The order is that of TITLES, and numbers depend on it: the category uids are built from a
 * theme's index, and so is the sequence of the generated albums. A theme put in the middle shifts
 * those after it.
 */
export const THEMES = Object.keys(TITLES) as Theme[];

/** How the themes are sorted wherever somebody looks for an album. */
export const SUBJECTS = {
  听故事: ['睡前故事', '成语故事', '历史故事'],
  学英语: ['英文儿歌', '自然拼读'],
  国学: ['国学'],
  长知识: ['科学百科', '音乐启蒙'],
} satisfies Record<string, Theme[]>;

/**
 * Paired by position with the first four favourites, so that list needs at least as many entries
 * as this one.
 */
const HEARD_THEMES: Theme[] = ['睡前故事', '英文儿歌', '国学', '科学百科'];

/**
 * Eight themes with twelve titles each give 96. The theme changes with each album and the title
 * after each round of eight: index 10 is the theme at 2 and the title at 1, so 自然拼读：短元音 with uid
 * 4511 and 4 + 50 % 30 = 24 tracks.
 */
const created = Array.from({ length: 96 }, (_, index) => {
  const theme = THEMES[index % THEMES.length]!;
  const title = TITLES[theme].split(' ')[Math.floor(index / THEMES.length)]!;
  return {
    uid: 4501 + index,
    name: `${theme}：${title}`,
    theme,
    coverUrl: samplePicture('album', title),
    trackCnt: 4 + ((index * 5) % 30),
    playCnt: (index * 4871) % 90_000,
    likeCnt: (index * 211) % 4_000,
  };
});

/** All albums that the maker has, the newest first. */
export const catalogue: readonly CatalogueAlbum[] = [
  ...HEARD_THEMES.map((theme, index) => ({ ...ALBUMS.favorites![index]!, theme })),
  ...created,
].map((album, index) => ({
  ...album,
  created: Date.now() - index * 2.3 * DAY_MS,
  isFree: index % 3 !== 1,
  age: index % 3,
}));

/**
 * The catalogue comes first, so for a favourite that is in both places the search returns the
 * entry with theme, age and isFree.
 */
const everyAlbum = () => [...catalogue, ...Object.values(ALBUMS).flat()];

export const findAlbum = (uid: unknown) => everyAlbum().find((album) => album.uid === Number(uid));

/** The device knows some of them by heart, the others are made up. */
export function tracksOf(albumId: number): CatalogueTrack[] {
  const album = findAlbum(albumId);
  if (!album) return [];
  const { name: albumName, coverUrl, trackCnt } = album;
  // Known tracks fill the first places and made-up values the rest, up to trackCnt. Without a
  // known track, index 2 of album 4501 gets uid 4501002 and 120 + 74 = 194 seconds. Where the
  // album's uid divides by 5, as 4505 does, the tracks from the tenth on are marked NO_RIGHTS.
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
