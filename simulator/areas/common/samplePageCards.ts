import type { CardItem, CardRecord } from '@/widgets/cards/CardRecord';
import { samplePicture } from '../../media/sampleMedia';

/** The titles, with what their pictures are called. */
const TITLES = [
  ['牛津阅读树：和比普一家一起学英语', '英语启蒙'],
  ['晚安故事', '晚安故事'],
  ['唐诗三百首', '古诗三百首'],
  ['十万个为什么：海洋里的动物朋友们', '海豚和朋友们'],
  ['英文儿歌', '英文儿歌'],
  ['成语里的大智慧', '成语故事'],
] as const;
const ENTRIES = ['课程', '专辑', '课表', '我的', '搜索'];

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

const STYLES: [type: string, title: string, count: number][] = [
  ['cardStyle_1', '', 3],
  ['cardStyle_2', '', 5],
  ['cardStyle_22', '最近更新', 6],
  ['cardStyle_5', '大家都在听', 4],
  ['cardStyle_14', '系列', 4],
  ['cardStyle_17', '绘本', 6],
];

/** The home page, as the server composes it. */
export const SAMPLE_CARDS: (CardRecord & { uid: number })[] = STYLES.map(([type, title, count], index) => ({
  uid: index + 1,
  type,
  title,
  allButton: title ? { text: '更多', jump: { code: 'AlbumList', params: { title } } } : undefined,
  ceil: ITEMS.slice(0, count).map((item) => (type === 'cardStyle_1' ? { ...item, image: item.longImage } : item)),
}));
