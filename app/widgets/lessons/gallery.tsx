/*
 * Lists samples of this folder's widgets, each a title with a function that draws it. The samples
 * share the lessons and words below, and a handler that does nothing where a widget looks
 * different once it can be tapped.
 */
import { StyleSheet, View } from 'react-native';
import type { WidgetSample } from '../gallery';
import { EdifyLessonCell } from './EdifyLessonCell';
import { EdifyTag } from './EdifyTag';
import { LessonTrack } from './LessonTrack';
import { Words } from './Words';

const doNothing = () => {};

/**
 * Words of unequal length, enough of them to make the row wrap.
 */
const WORDS = ['apple', 'elephant', 'moon', 'umbrella', 'strawberries', 'garden', 'Sunday', 'leaf'];

/**
 * The start serves as the key in the samples, so no two lessons may share one. Without a day the
 * row takes today, and only the clock counts: 00:00 is never still to come, while 23:59 is until
 * the day's last minute.
 */
const lessons = [
  { status: 'finished', start: '2024-05-01 07:30:00', duration: 900, name: '早安英文儿歌' },
  {
    status: 'executing',
    start: '2024-05-01 00:00:00',
    duration: 1500,
    name: '森林树分级阅读 第一阶段',
    info: '第3节/共24节',
  },
  {
    status: 'waiting',
    start: '2024-05-01 23:59:00',
    duration: 3600,
    name: '睡前故事：小熊和它的好朋友们一起去森林里寻找会唱歌的星星',
    info: '第12节/共120节，上次听到一半',
  },
];

export const gallery: WidgetSample[] = [
  {
    title: 'EdifyLessonCell：已结束、进行中、未开始（长标题）',
    render: () => (
      <View style={styles.card}>
        {lessons.map((lesson) => (
          <EdifyLessonCell key={lesson.start} data={lesson} onPressBtn={doNothing} onPressCell={doNothing} />
        ))}
      </View>
    ),
  },
  {
    title: 'EdifyLessonCell：没有按钮时显示箭头',
    // Leaving out onPressBtn is what changes the row here; the row itself can still be tapped.
    render: () => (
      <View style={styles.card}>
        {lessons.map((lesson) => (
          <EdifyLessonCell key={lesson.start} data={lesson} onPressCell={doNothing} />
        ))}
      </View>
    ),
  },
  {
    title: 'EdifyTag：普通、可点、自定颜色、过长',
    render: () => (
      <View style={styles.tags}>
        <EdifyTag text="英文启蒙" />
        <EdifyTag text="3-6岁" onPress={doNothing} />
        <EdifyTag text="会员" style={styles.warmTag} textStyle={styles.warmText} />
        <EdifyTag text="这个标签的名字特别长，长到一行也放不下，所以在屏幕边上会被省略号截断" />
      </View>
    ),
  },
  {
    title: 'Words：换行',
    // The widget takes records and not bare strings, hence the mapping.
    render: () => <Words words={WORDS.map((word) => ({ word }))} />,
  },
  {
    title: 'LessonTrack：横向',
    render: () => (
      <View style={styles.tags}>
        <LessonTrack horizontal length={240} />
      </View>
    ),
  },
];

const styles = StyleSheet.create({
  card: { marginHorizontal: G_PD_WIDTH(15), paddingVertical: 8, borderRadius: 14, backgroundColor: '#fff' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 16, backgroundColor: '#fff' },
  warmTag: { backgroundColor: '#FFF8E6' },
  warmText: { color: '#FFB604' },
});
