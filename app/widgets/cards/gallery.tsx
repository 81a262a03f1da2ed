/*
 * Supplies the widget gallery with one sample for each card style and variant, plus one for
 * NCardView. A sample is a label and the few card fields that matter to it; `toCard` fills in the
 * rest from shared defaults when the sample is rendered. Presses do nothing here.
 */
import { StyleSheet, View } from 'react-native';
import { sampleIcon, samplePicture } from '../books/samplePictures';
import type { WidgetSample } from '../gallery';
import type { CardItem, CardRecord } from './CardRecord';
import { CardView } from './CardView';
import { NCardView } from './NCardView';

const doNothing = () => {};

const names = [
  '森林阅读树：和松鼠一家学英语',
  '晚安故事',
  '唐诗三百首',
  '十万个为什么：海洋里的动物朋友们都在做什么',
  '英文儿歌',
];

/**
 * Several of the inner arrays are shorter than the list, so later items lack those fields: the
 * third has no `count`, which a category tile shows as 0, and the fourth and fifth have no `name`
 * or `tag`. The first item's empty `bgColor` makes CourseSlide use its default colour. Only the
 * second item has a mask.
 */
const items: CardItem[] = names.map((title, index) => ({
  title,
  name: ['绘本大奖', '英文绘本', '科普绘本'][index],
  text: ['课程', '专辑', '课表', '我的', '搜索'][index],
  desc: '每天二十分钟，在游戏和吃饭时轻松听，慢慢磨出孩子的英语耳朵',
  subtitle: '共48节 · 已有3.2万人在听',
  userName: '小鹿老师',
  avatar: samplePicture(index + 1, 80, 80),
  tags: [['英语启蒙', '3-6岁', '分级阅读', '故事'], ['睡前'], [], ['科普', '自然'], ['儿歌']][index],
  tag: ['每周上新', '原版引进', '小小科学家'][index],
  count: [1280, 356][index],
  bgColor: ['', '#5AA9E0', '#6DB98A', '#8F7AD8', '#E98A9F'][index],
  image: samplePicture(index, 300, 300),
  longImage: samplePicture(index, 590, 250),
  icon: sampleIcon(index),
  mask:
    index === 1
      ? [{ type: 'text', position: 'right-top', content: '会员', bgColor: '#FFB604', textColor: '#fff' }]
      : [],
  jump: { code: 'AlbumDetail', params: { id: index } },
}));

/**
 * Cut to three because CategoryTilesCard draws nothing for any other number.
 */
const categories = items.slice(0, 3).map((item, index) => ({ ...item, image: samplePicture(5 + index, 360, 300) }));

const lessons: CardItem[] = [
  { status: 'finished', start: '2024-05-01 07:30:00', duration: 900, name: '早安英文儿歌' },
  { start: '2024-05-01 00:00:00', duration: 1500, name: '森林树分级阅读 第一阶段', info: '第3节/共24节' },
];

/**
 * A sample without `ceil` gets all five items; those that set it need fewer, or none.
 */
const samples: [string, CardRecord][] = [
  ['横幅', { type: 'cardStyle_1' }],
  ['图标', { type: 'cardStyle_2' }],
  ['单图', { type: 'cardStyle_3' }],
  ['图片，两列', { type: 'cardStyle_5', ceil: items.slice(0, 4) }],
  ['图片，三列', { type: 'cardStyle_5', sourceDisplay: '3MultiLines' }],
  ['图片，一行', { type: 'cardStyle_5', sourceDisplay: 'singleLine' }],
  ['推荐', { type: 'cardStyle_6' }],
  ['系列', { type: 'cardStyle_14' }],
  ['绘本，一行', { type: 'cardStyle_17' }],
  ['绘本，三列', { type: 'cardStyle_17', sourceDisplay: '3MultiLines' }],
  ['绘本，两列', { type: 'cardStyle_17', sourceDisplay: '2MultiLines', ceil: items.slice(0, 2) }],
  ['今日课程', { type: 'cardStyle_18', ceil: lessons }],
  ['今日课程，已暂停', { type: 'cardStyle_18', ceil: lessons, pauseAt: ['2024-05-01'] }],
  ['今日课程，今天没有', { type: 'cardStyle_18', ceil: [] }],
  ['今日课程，没有课表', { type: 'cardStyle_18', ceil: [], isEmpty: true }],
  ['课程，一行', { type: 'cardStyle_20', sourceDisplay: 'singleLine' }],
  ['课程，两列', { type: 'cardStyle_20', sourceDisplay: '2MultiLines', ceil: items.slice(0, 4) }],
  ['课程，每行一个', { type: 'cardStyle_20', ceil: items.slice(0, 3) }],
  ['分类', { type: 'cardStyle_21', ceil: categories }],
  ['方图', { type: 'cardStyle_22' }],
];

/**
 * The sample's fields are spread last so that they win over the defaults: `ceil: []` stays empty
 * instead of becoming the five items.
 */
const toCard = ([title, card]: [string, CardRecord]): CardRecord => ({
  title,
  allButton: { text: '更多' },
  ceil: items,
  ...card,
});

/**
 * The style's code leads the title, as in "cardStyle_1：横幅".
 */
export const gallery: WidgetSample[] = [
  ...samples.map(
    (sample): WidgetSample => ({
      title: `${sample[1].type ?? ''}：${sample[0]}`,
      render: () => (
        <View style={styles.page}>
          <CardView card={toCard(sample)} onPressItem={doNothing} onPressMore={doNothing} />
        </View>
      ),
    }),
  ),
  {
    title: 'NCardView',
    // The card has no `height`, so NCardView draws it in the app and needs no native view.
    render: () => (
      <View style={styles.page}>
        <NCardView data={toCard(['手机自己画的卡片', { type: 'cardStyle_6' }])} onPress={doNothing} />
      </View>
    ),
  },
];

const styles = StyleSheet.create({
  page: { backgroundColor: '#F8F9FA' },
});
