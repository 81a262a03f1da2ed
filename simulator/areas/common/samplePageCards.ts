/*
 * Builds the sample cards of a home page from fixed lists. Albums and books first become card
 * items, each with a picture and a jump to its page. STYLES then groups slices of them under a
 * card type and a title, and SAMPLE_CARDS turns each group into a numbered record.
 */
import type { CardItem, CardRecord } from '@/widgets/cards/CardRecord';
import { samplePicture } from '../../media/sampleMedia';

/** The titles, with what their pictures are called. */
const TITLES = [
  ['森林阅读树：和松鼠一家学英语', '英语启蒙'],
  ['晚安故事', '晚安故事'],
  ['唐诗三百首', '古诗三百首'],
  ['十万个为什么：海洋里的动物朋友们', '海豚和朋友们'],
  ['英文儿歌', '英文儿歌'],
  ['成语里的大智慧', '成语故事'],
] as const;
const ENTRIES = ['课程', '专辑', '课表', '我的', '搜索'];

/**
 * There are six titles but five entries, so the sixth item has no text and its icon falls back to
 * '专辑'. The uids run from 4501 to 4506.
 */
const ITEMS: CardItem[] = TITLES.map(([title, picture], index) => ({
  title,
  text: ENTRIES[index],
  desc: '每天二十分钟，在游戏和吃饭时轻松听',
  subtitle: '共48节 · 已有3.2万人在听',
  image: samplePicture('album', picture),
  longImage: samplePicture('head', picture),
  icon: samplePicture('sign', ENTRIES[index] ?? '专辑'),
  jump: { code: 'AlbumDetail', params: { uid: 4501 + index } },
}));

const BOOKS: CardItem[] = ['小熊的一天', '恐龙睡着了', '月亮去哪儿了', '小火车出发'].map((title, index) => ({
  title,
  image: samplePicture('book', title),
  jump: { code: 'CartoonbookDetail', params: { uid: 7101 + index } },
}));

const STYLES: [type: string, title: string, items: CardItem[]][] = [
  ['cardStyle_1', '', ITEMS.slice(0, 3).map((item) => ({ ...item, image: item.longImage }))],
  ['cardStyle_2', '', ITEMS.slice(0, 5)],
  ['cardStyle_22', '最近更新', ITEMS],
  ['cardStyle_5', '大家都在听', ITEMS.slice(0, 4)],
  ['cardStyle_14', '系列', ITEMS.slice(0, 4)],
  ['cardStyle_17', '绘本', BOOKS],
];

/** The home page, as the server composes it. */
export const SAMPLE_CARDS: (CardRecord & { uid: number })[] = STYLES.map(([type, title, ceil], index) => ({
  uid: index + 1,
  type,
  title,
  allButton: title ? { text: '更多', jump: { code: 'AlbumList', params: { title } } } : undefined,
  ceil,
}));
