/*
 * Draws two sets of pictures from one table: small covers for the courses and wide banners for the
 * heads of their pages. Both look up the same row, so a change to a ground or motif shows in both
 * sets. A third set makes one cover for each year of age, pairing ages and grounds by position.
 */
import { banner } from './banners.ts';
import { cover } from './cover.ts';
import type { GroundName } from './grounds.ts';
import { drawEach, type Samples, sample } from './Sample.ts';

/**
 * The things are motif names parted by single spaces: cover gets them split, so 'scroll goose'
 * becomes two motifs.
 */
const GROUPS: Record<string, [ground: GroundName, things: string]> = {
  每天一首古诗: ['paper', 'scroll goose'],
  '21天英语启蒙打卡营': ['letters', 'parrot :Hi'],
  晚安故事接力: ['night', 'owl crescent-moon'],
  十万个为什么: ['space', 'light-bulb test-tube'],
  自然拼读: ['letters', ':bl cat-face'],
  成语故事: ['bamboo', 'panda tiger'],
  睡前十分钟: ['night', 'alarm-clock zzz'],
  小小科学家: ['space', 'robot telescope'],
  三字经: ['paper', 'scroll paintbrush'],
  英文儿歌: ['party', 'duck musical-notes'],
  历史小剧场: ['wall', 'performing-arts two-hump-camel'],
  音乐启蒙: ['stage', 'drum flute'],
  每月日课: ['meadow', 'hatching-chick seedling'],
  寒假读书月: ['snow', 'books snowman'],
  新年故事大接龙: ['wall', 'dragon firecracker'],
};

/** The courses and activities in which families punch in. */
export const groups: Samples = drawEach(GROUPS, (title, [ground, things]) =>
  sample(things, 100, 125, () => cover(100, 125, title, things.split(' '), ground)),
);

/** The heads of their pages. */
export const groupHeads: Samples = drawEach(GROUPS, (title, [ground, things]) =>
  sample(things, 375, 220, () => banner(375, 220, [ground, things, title], 50)),
);

/**
 * Whole-number keys come out of Object.entries in rising order, however they are written here.
 */
const AGES = { 2: 'hatching-chick', 3: 'rabbit-face', 4: 'fox', 5: 'lion', 6: 'panda', 7: 'unicorn' };

/**
 * Matched to AGES by index: 2 gets dawn, 7 gets letters. Another age needs another ground here.
 */
const GROUNDS: GroundName[] = ['dawn', 'meadow', 'sea', 'party', 'forest', 'letters'];

/** The years of a child's life. Each month of them has a course. */
export const ages: Samples = Object.fromEntries(
  Object.entries(AGES).map(([age, thing], index) => [
    `${age}岁`,
    sample(thing, 100, 122, () => cover(100, 122, `${age}岁`, [thing], GROUNDS[index]!)),
  ]),
);
