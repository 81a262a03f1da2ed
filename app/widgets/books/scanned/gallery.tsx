/*
 * Supplies sample screens for the scanned-book widgets. One shared array of four made-up books
 * feeds the samples, and it satisfies both the found-book and the rack-book type, so the same
 * records fit all the widgets shown.
 */
import { StyleSheet, View } from 'react-native';
import type { WidgetSample } from '../../gallery';
import { samplePicture } from '../samplePictures';
import type { RackBook } from './BookEntity';
import type { FoundBook } from './CoverSquare';
import { IsbnResultCells } from './IsbnResultCells';

const { BookItem, BookSerial, BooksView, MyBookrackView, RecommendBookView } = IsbnResultCells;

const doNothing = () => {};

/**
 * The index varies the states. Book 0 shows "第3遍", and the others show 20%, 40% and 60%. Books 1
 * and 2 have an access other than "normal" and so get the request strip; book 3 reads past the end
 * of the access array, gets undefined and shows none. Only book 2 carries a tag.
 */
const books: (FoundBook & RackBook)[] = ['月亮的味道', '好饿的小青虫和它的一整个星期', '晚安，月亮', 'Brown Bear'].map(
  (title, index) => ({
    uid: index + 1,
    title,
    name: title,
    coverUrl: samplePicture(index, 300, 300),
    publisher: '小太阳出版社',
    info: '每天晚上，小动物们都望着月亮。它们总是在想，月亮是什么味道呢？是甜的还是咸的？',
    access: ['normal', 'internal', 'applied'][index],
    repeatCnt: index === 0 ? 3 : 0,
    lastProgress: index * 20,
    isFavorite: index === 1,
    mask:
      index === 2
        ? [{ type: 'text', position: 'right-top', content: '双语', textColor: '#fff', bgColor: '#FF7040' }]
        : [],
  }),
);

export const gallery: WidgetSample[] = [
  {
    title: 'BookItem：读过的遍数、可加急、标签',
    render: () => (
      <View style={styles.row}>
        {books.map((book, index) => (
          <BookItem key={book.uid} book={book} index={index} onPress={doNothing} />
        ))}
      </View>
    ),
  },
  {
    title: 'BookSerial',
    render: () => (
      <View style={styles.row}>
        {books.slice(0, 2).map((series) => (
          <BookSerial key={series.uid} series={series} />
        ))}
      </View>
    ),
  },
  {
    title: 'MyBookrackView',
    isPage: true,
    // The load-more callback is left out, so the list is told that there is no further data.
    render: () => (
      <MyBookrackView books={books} onBookPress={doNothing} onLikePress={doNothing} onMorePress={doNothing} />
    ),
  },
  {
    title: 'RecommendBookView',
    isPage: true,
    render: () => <RecommendBookView sections={[{ title: '最新更新', books }]} />,
  },
  { title: 'BooksView', isPage: true, render: () => <BooksView books={books} /> },
  { title: 'BooksView：没有绘本', isPage: true, render: () => <BooksView books={[]} /> },
];

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
