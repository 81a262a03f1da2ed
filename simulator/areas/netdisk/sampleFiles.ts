/*
 * Holds the sample contents from which the file trees of accounts, shares and circles are built. A
 * sketch maps each name to null for a file or to another sketch for a folder, and the helpers
 * create such maps, which are then nested or spread into one another. As names are keys, two equal
 * names in one folder would become a single entry.
 */
import type { Sketch } from './FileTree';

/**
 * Numbers count from 001, and the padding to three digits keeps them in order as text up to 999.
 * The 1004 recordings of 旧录音 go past that: as text, 1000 sorts before 101.
 */
const episodes = (name: string, count: number, extension = 'mp3'): Sketch =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [
      `${name}第${String(index + 1).padStart(3, '0')}集.${extension}`,
      null,
    ]),
  );

const files = (...names: string[]): Sketch => Object.fromEntries(names.map((name) => [name, null]));

const SUBJECTS = ['恐龙', '星空', '火车', '大海', '森林', '古堡', '雪山', '蚂蚁'];
const OPENINGS = ['奇妙的', '安静的', '勇敢的', '远方的', '爷爷的', '第一次看见', 'Little ', ''];

/** More than the net disk lists at once, named as people name files. */
const collection = (): Sketch =>
  files(
    ...Array.from({ length: 1280 }, (_, index) => {
      // The subject changes with each file, the opening after 8 and the number after 64, so
      // numbers run from 1 to 20 and no name comes twice. Index 0 gives 1.奇妙的恐龙.mp3, index 8
      // 安静的恐龙1.mp3 and index 64 奇妙的恐龙2.mp3.
      const subject = SUBJECTS[index % SUBJECTS.length]!;
      const opening = OPENINGS[Math.floor(index / SUBJECTS.length) % OPENINGS.length]!;
      const number = Math.floor(index / 64) + 1;
      return index % 3 === 0 ? `${number}.${opening}${subject}.mp3` : `${opening}${subject}${number}.mp3`;
    }),
  );

export const OWN_FILES: Sketch = {
  儿歌: { ...files('两只老虎.mp3', '小星星.mp3'), 英文儿歌: files('ABC Song.mp3', 'ABC Song.lrc', 'Hello.mp3') },
  故事: {
    西游记: episodes('西游记', 108),
    三国演义: episodes('三国演义', 12),
    待整理: {},
  },
  有声书合集: collection(),
  '动画片（英文原版，分级整理，适合三到六岁）': files('第一集.mp4', '第一集.srt', '第二集.mp4', '片头.swf'),
  '为什么?100%答案': files('天为什么是蓝的?.mp3', '彩虹=光&水.mp3'),
  老唱片: { ...episodes('旧录音', 1004, 'dsf'), ...files('外婆讲故事.mp3') },
  空文件夹: {},
  ...files('生日录像.mp4', '晚安曲.mp3', '使用说明.pdf'),
};

/** What the father keeps there, in an account of his own. */
export const OTHER_FILES: Sketch = { 爸爸的收藏: files('钢琴曲.mp3', '海浪声.mp3'), ...files('出发.mp3') };

export const GRANDMOTHERS_FILES: Sketch = { 戏曲: files('天仙配.mp3', '女驸马.mp3'), 儿歌: files('小白兔.mp3') };

export const SHARED_FILES: Sketch = {
  睡前故事: { 小熊系列: episodes('小熊', 24), ...files('月亮船.mp3', '封面.jpg', '月亮船.lrc') },
  英语启蒙: { ...episodes('Unit ', 130), 说明: files('读我.txt') },
  ...files('播放顺序.txt', '欢迎.mp3'),
};

/**
 * Two shares use this sketch, each with a FileTree and a starting number of its own.
 */
export const WEEK_FILES: Sketch = { 假期听的故事: episodes('假期', 7) };

/** Three levels of categories and folders, as the maker arranges a custom space. */
export const ARRANGED_FILES: Sketch = {
  故事馆: {
    睡前: { 小兔子的一天: episodes('小兔子', 18), 月亮上的猫: episodes('月亮猫', 6), 云朵面包店: episodes('云朵', 9) },
    冒险: { 海底两万里: episodes('海底', 130), 丛林日记: { ...episodes('丛林', 4), ...episodes('丛林', 2, 'mp4') } },
  },
  英语馆: { 儿歌: { 'Sing with Me': episodes('Song ', 12) } },
  新书架: {},
};

/**
 * "satisfies" checks the values but keeps the three keys known to the compiler, so createCircles
 * can take them out by name.
 */
export const CIRCLE_FILES = {
  stories: { 亲子共读: episodes('共读', 150), ...files('开场白.mp3', '活动安排.docx', '合影.jpg') },
  songs: files('早安歌.mp3', '收玩具歌.mp3', '洗手歌.mp4'),
  english: { 'Level 1': episodes('L1 ', 20), 'Level 2': { 'Week 1': episodes('W1 ', 5) } },
} satisfies Record<string, Sketch>;
