/*
 * Generates the learning contents for knowledge dials as a tree of types, themes and levels,
 * together with sample pictures. The tree is built once from `TYPES` and `LEVELS`, and the
 * exported functions look a type up in it and shape the result for their callers. Ids are derived
 * from places in those lists, so reordering the lists changes the ids.
 */
import { samplePicture } from '../../../media/sampleMedia';

/**
 * Lies outside the ids of the tree, so `listThemes` gives undefined for it and `describeTagTree`
 * gives no tags.
 */
export const COLLECTIONS = -1;

const LEVELS = ['启蒙', '进阶', '挑战'];
/**
 * Every type and theme named here needs an entry in `SHOWN`, or `picturesOf` throws. Ids grow by a
 * digit per level: type 32, its second theme 321, that theme's third level 3212.
 */
const TYPES: [name: string, themes: string[]][] = [
  ['识字', ['生活常识', '动物朋友', '大自然']],
  ['英语单词', ['食物', '交通工具']],
  ['古诗', ['春天', '家乡']],
];

/** What some of the dials show, by their type or theme. */
const SHOWN: Record<string, [kind: string, ...names: string[]]> = {
  识字: ['letter', '日', '月', '水'],
  英语单词: ['word', 'apple', 'bear', 'car'],
  古诗: ['album', '唐诗里的春天', '唐诗里的夏天', '唐诗里的秋天'],
  我的收藏: ['word', 'moon', 'cat', 'rainbow'],
  生活常识: ['word', 'cup', 'clock', 'shoe'],
  动物朋友: ['word', 'panda', 'rabbit', 'elephant'],
  大自然: ['word', 'sun', 'tree', 'mountain'],
  食物: ['word', 'bread', 'milk', 'egg'],
  交通工具: ['word', 'bus', 'train', 'plane'],
  春天: ['word', 'spring', 'flower', 'kite'],
  家乡: ['word', 'village', 'river', 'moon'],
};

const picturesOf = (shown: string, first: number) => {
  const [kind, ...names] = SHOWN[shown]!;
  // Leaves room for ten pictures per `first`: the types use 0, 2 and 4, giving ids from 0, 20 and
  // 40, and the collections use 5, giving 50 to 52.
  return names.map((name, index) => ({ clockId: first * 10 + index, coverUrl: samplePicture(kind, name) }));
};

/** What the child can learn on a dial, by its types, themes and levels. */
const contents = TYPES.map(([name, themes], index) => ({
  uid: 31 + index,
  name,
  themes: themes.map((theme, place) => ({
    uid: (31 + index) * 10 + place,
    name: theme,
    items: LEVELS.map((level, depth) => ({ uid: (31 + index) * 100 + place * 10 + depth, name: level })),
  })),
}));

/**
 * Accepts '32' as well as 32. A missing id becomes NaN, which equals nothing, so the result is
 * undefined.
 */
const findContent = (dialId: unknown) => contents.find(({ uid }) => uid === Number(dialId));

export const listContentTypes = () => [
  ...contents.map(({ uid, name }, index) => ({ uid, name, contents: picturesOf(name, index * 2) })),
  { uid: COLLECTIONS, name: '我的收藏', contents: picturesOf('我的收藏', 5) },
];

export const listThemes = (dialId: unknown) =>
  findContent(dialId)?.themes.map(({ uid, name }, index) => ({
    tagId: uid,
    name,
    contents: picturesOf(name, index * 3),
  }));

export const describeTagTree = (dialId: unknown) => ({
  dialId: Number(dialId),
  tags: findContent(dialId)?.themes ?? [],
  pushOrder: { code: 'IN_ORDER', name: '按顺序' },
  min: 1,
  max: 10,
});

/**
 * Preselects the first theme and its first level: 31 gives the `tagIds` 310 and 3100. An unknown
 * id gives undefined, which `createDial` filters out.
 */
export function createContentSetting(dialId: unknown) {
  const content = findContent(dialId);
  const theme = content?.themes[0];
  const level = theme?.items[0];
  if (!content || !theme || !level) return undefined;
  return {
    babyDialId: 0,
    dialId: content.uid,
    dialName: content.name,
    isOpen: true,
    tagIds: [theme.uid, level.uid],
    tags: [theme, level].map(({ uid, name }) => ({ uid, name })),
    pushOrder: { code: 'IN_ORDER', name: '按顺序' },
    count: 3,
  };
}

export const listCollections = () =>
  ['moon', 'cat', 'rainbow', 'whale'].map((word, index) => ({
    clockId: 501 + index,
    coverUrl: samplePicture('word', word),
  }));
