import { samplePicture } from '@/widgets/books/samplePictures';

export const COLLECTIONS = -1;

const LEVELS = ['启蒙', '进阶', '挑战'];
const TYPES: [name: string, themes: string[]][] = [
  ['识字', ['生活常识', '动物朋友', '大自然']],
  ['英语单词', ['食物', '交通工具']],
  ['古诗', ['春天', '家乡']],
];

const picturesOf = (first: number) =>
  [0, 1, 2].map((offset) => ({ clockId: first * 10 + offset, coverUrl: samplePicture(first + offset, 200, 200) }));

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

const findContent = (dialId: unknown) => contents.find(({ uid }) => uid === Number(dialId));

export const listContentTypes = () => [
  ...contents.map(({ uid, name }, index) => ({ uid, name, contents: picturesOf(index * 2) })),
  { uid: COLLECTIONS, name: '我的收藏', contents: picturesOf(5) },
];

export const listThemes = (dialId: unknown) =>
  findContent(dialId)?.themes.map(({ uid, name }, index) => ({ tagId: uid, name, contents: picturesOf(index * 3) }));

export const describeTagTree = (dialId: unknown) => ({
  dialId: Number(dialId),
  tags: findContent(dialId)?.themes ?? [],
  pushOrder: { code: 'IN_ORDER', name: '按顺序' },
  min: 1,
  max: 10,
});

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
  [501, 502, 503, 504].map((clockId, index) => ({ clockId, coverUrl: samplePicture(index + 2, 300, 300) }));
