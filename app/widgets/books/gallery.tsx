/*
 * Lists samples of the book widgets for a gallery, each with a title and a `render` function that
 * builds the widget in a certain state. Most samples share the six books made here, changed on the
 * spot where a case needs it. Widgets that are filled by method calls get their data in a ref
 * callback, as soon as they are mounted.
 */
import { StyleSheet, View } from 'react-native';
import type { BaseController } from '@/framework';
import { OpenerButtons } from '../facade/OpenerButtons';
import type { WidgetSample } from '../gallery';
import { UIKit } from '../UIKit';
import { AudioLanguageSelect } from './AudioLanguageSelect';
import { BookArrange } from './BookArrange';
import { BookCardCell } from './BookCardCell';
import { BookDetailHeader } from './BookDetailHeader';
import { BookFullCell } from './BookFullCell';
import { BookImage } from './BookImage';
import { BookItem } from './BookItem';
import type { BookRecord, MaskEntry } from './BookRecord';
import { BookRelatedView } from './BookRelatedView';
import { BookWaterfall } from './BookWaterfall';
import { BookWrapView } from './BookWrapView';
import { samplePicture } from './samplePictures';

const doNothing = () => {};

/**
 * Sample labels are white unless told otherwise, whereas `Mask` itself falls back to a dark grey.
 */
const tag = (position: string, content: string, bgColor: string, textColor = '#fff'): MaskEntry => ({
  type: 'text',
  position,
  content,
  bgColor,
  textColor,
});

const titles = ['月亮的味道', '好饿的小青虫和它的一整个星期', '晚安，月亮', '大卫，不可以', '逃家小兔', 'Brown Bear'];

/**
 * The lists inside are matched to `titles` by index, so a new title needs an entry in each to have
 * that value. The second book, for example, gets `uid` 2, no finished reading, 35 percent and a
 * tag at the top right. `tags` has four entries, so the last two books have none.
 */
const books: BookRecord[] = titles.map((title, index) => ({
  uid: index + 1,
  title,
  coverUrl: samplePicture(index),
  repeatCnt: [3, 0, 0, 12, 0, 1][index],
  lastProgress: [100, 35, '', 0, 80, 0][index],
  mask: [
    [tag('left-top', '会员', '#E6FFB604')],
    [tag('right-top', '新', '#FF7040')],
    [],
    [tag('right-bottom', '英文', '#B326323F')],
    [],
    [tag('center', '录入中', '#B326323F')],
  ][index],
  tags: [['科普', '3-6岁'], ['自然认知', '亲子共读', '英文原版', '大奖绘本', '睡前故事'], [], ['情绪']][index],
  commentCnt: 128,
  score: 4.8,
}));

/**
 * The six books repeat, but the new `uid` has to come after the spread to replace the copied one:
 * entry 6 is the first book again with `uid` 7. With equal ids, `BookWaterfall` would tick all
 * copies at once.
 */
const manyBooks = Array.from({ length: 300 }, (_, index) => ({ ...books[index % books.length], uid: index + 1 }));

/**
 * The cast promises the compiler four books, which holds as long as `titles` has at least four
 * entries.
 */
const [first, second, third, fourth] = books as [BookRecord, BookRecord, BookRecord, BookRecord];

const SAMPLE_VIDEO = require('../media/sample.mp4') as number;

/**
 * One video is bundled with the app and the other has an address that is meant to fail, to show
 * the player's error state.
 */
const videos: Record<string, (controller: BaseController) => void> = {
  绘本视频: (page) => UIKit.showVideoPlayer(page, { source: SAMPLE_VIDEO }),
  '绘本视频，打不开': (page) => UIKit.showVideoPlayer(page, { uri: 'https://media.velko.example/none.mp4' }),
};

export const gallery: WidgetSample[] = [
  {
    title: 'BookItem：读过的遍数、进度、没读过、封面加载失败',
    // The four books follow the title: read three times, read to 35 percent, not read, and a cover
    // whose data is no usable picture. The index can be the key because the list never changes
    // order.
    render: () => (
      <View style={styles.row}>
        {[first, second, third, { ...fourth, coverUrl: 'data:image/png;base64,AA', mask: [] }].map((book, index) => (
          <BookItem key={index} data={book} imageWidth={72} imageHeight={96} onPress={doNothing} />
        ))}
      </View>
    ),
  },
  {
    title: 'BookImage：系列、选择、没有书页边、没有封面',
    render: () => (
      <View style={styles.row}>
        <BookImage img={G_URI_IMAGE(first.coverUrl)} imageWidth={72} imageHeight={96} isSerial isSerialFont={7} />
        <BookImage img={G_URI_IMAGE(second.coverUrl)} imageWidth={72} imageHeight={96} isEdit onPress={doNothing} />
        <BookImage
          img={G_URI_IMAGE(third.coverUrl)}
          imageWidth={72}
          imageHeight={96}
          pageShadow={false}
          describe="24张"
        />
        <BookImage img={G_URI_IMAGE('')} imageWidth={72} imageHeight={96} />
      </View>
    ),
  },
  {
    title: 'Mask：四角、居中、图片',
    // The first cover carries all five positions at once. On the second, the pictures give no
    // size, so `Mask` draws them at 40 by 20; they are made at 80 by 40, the same shape, and lose
    // nothing to cropping. The long label runs into the limit of 92% of the width.
    render: () => (
      <View style={styles.row}>
        <BookImage
          img={G_URI_IMAGE(fourth.coverUrl)}
          imageWidth={150}
          imageHeight={200}
          mask={[
            tag('left-top', '左上', '#E6FFB604'),
            tag('right-top', '右上', '#FF7040'),
            tag('left-bottom', '左下', '#E659C1FF'),
            tag('right-bottom', '右下', '#B326323F'),
            tag('center', '居中', '#B326323F'),
          ]}
        />
        <BookImage
          img={G_URI_IMAGE(third.coverUrl)}
          imageWidth={150}
          imageHeight={200}
          mask={[
            { type: 'image', position: 'right-top', content: samplePicture(4, 80, 40) },
            { type: 'image', position: 'center', content: samplePicture(3, 80, 40) },
            tag('left-bottom', '特别特别长的标签也不会超出封面的边缘', '#E659C1FF'),
          ]}
        />
      </View>
    ),
  },
  { title: 'BookWrapView', render: () => <BookWrapView initialData={books} onPress={doNothing} /> },
  {
    title: 'BookWrapView：没有绘本',
    // An empty `initialData` would draw nothing, so the empty view has to be asked for through
    // `reloadData`. React calls the ref with null when it detaches it, hence the `?.`.
    render: () => <BookWrapView ref={(view) => view?.reloadData([])} emptyText="还没有绘本呢" />,
  },
  {
    title: 'BookFullCell：标签、长标题、已推荐',
    // The second book has a title too long for a short line, and the third has an empty list of
    // tags and can't be recommended.
    render: () => (
      <View style={styles.cells}>
        <BookFullCell data={first} onPress={doNothing} />
        <BookFullCell
          data={{ ...second, title: '好饿的小青虫和它的一整个星期：从星期一的一个苹果到星期日的一片绿叶子' }}
          onPress={doNothing}
        />
        <BookFullCell data={third} canRecommend={false} onPress={doNothing} />
      </View>
    ),
  },
  {
    title: 'BookCardCell：读过、没读过',
    // The second card leaves out `readed` and all the counts, to show a card that was never read.
    render: () => (
      <View>
        <BookCardCell
          data={{
            coverUrl: samplePicture(1),
            title: '山',
            subtitle: 'shān · 第3组',
            readed: true,
            readCnt: 12,
            evaluationCnt: 4,
            successCnt: 3,
            maturityDegree: 75,
          }}
        />
        <BookCardCell data={{ coverUrl: samplePicture(2), title: '水', subtitle: 'shuǐ · 第3组' }} />
      </View>
    ),
  },
  {
    title: 'BookArrange',
    // Twelve entries are cut to ten, so the first four books appear twice, with the same `uid`.
    render: () => (
      <BookArrange
        data={[...books, ...books].slice(0, 10)}
        itemHeight={146}
        renderItem={({ item }) => <BookItem data={item} imageWidth={95} imageHeight={116} onPress={doNothing} />}
      />
    ),
  },
  {
    title: 'BookDetailHeader：视频、标签',
    // The second book's own tag is removed, and the names are wrapped into objects because this
    // header takes its tags in that form.
    render: () => (
      <BookDetailHeader
        showMask
        isSerial
        dataSource={{ ...second, mask: [], author: '艾瑞·卡尔', publisher: '明天出版社', videoUrl: 'https://video' }}
        tags={['自然认知', '亲子共读', '英文原版', '大奖绘本'].map((name) => ({ name }))}
        onPressPlayVideo={doNothing}
        onPressTag={doNothing}
      />
    ),
  },
  {
    title: 'BookDetailHeader：没有作者、出版社和视频',
    // A handler for the video is passed although the book has no `videoUrl`, so the sample shows
    // what the header does with the handler alone.
    render: () => <BookDetailHeader dataSource={third} onPressPlayVideo={doNothing} />,
  },
  {
    title: 'BookRelatedView',
    // The data is handed over by the ref callback; until then the view has no books and draws
    // nothing.
    render: () => (
      <BookRelatedView ref={(view) => view?.reloadData({ title: '相似绘本', books })} onPress={doNothing} />
    ),
  },
  {
    title: 'AudioLanguageSelect',
    // The sheet opens with the second language ticked, and the third label is long on purpose, to
    // show how a row copes with it.
    render: () => (
      <AudioLanguageSelect
        index={1}
        bottomTitle="立即播放"
        buttons={[{ name: '中文' }, { name: '英文' }, { name: '中英双语（先中文，后英文，每页各读一遍）' }]}
      />
    ),
  },
  {
    title: 'BookWaterfall',
    isPage: true,
    // React attaches the refs of children before those of their parents, so the inner list is
    // already there when `reloadData` passes the 300 books on to it.
    render: () => <BookWaterfall ref={(list) => list?.reloadData(manyBooks)} onPress={doNothing} />,
  },
  {
    title: 'BookWaterfall：选择',
    isPage: true,
    // The same books in selection mode, enough of them to scroll ticked ones out of sight and
    // back.
    render: () => <BookWaterfall isEdit ref={(list) => list?.reloadData(manyBooks)} />,
  },
  {
    title: 'BookWaterfall：没有绘本',
    isPage: true,
    render: () => <BookWaterfall ref={(list) => list?.reloadData([])} />,
  },
  {
    title: 'BookWaterfall：加载失败',
    isPage: true,
    // The error state is set without any books loaded before, and its reload button has a handler
    // that does nothing.
    render: () => <BookWaterfall ref={(list) => list?.showError()} onPressReload={doNothing} />,
  },
  {
    title: 'BookVideoView',
    // The one sample that needs the controller, since the player is opened on a page and not drawn
    // in place.
    render: (controller) => <OpenerButtons controller={controller} openers={videos} />,
  },
];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', paddingVertical: 16, backgroundColor: '#fff' },
  cells: { gap: 16, paddingVertical: 16, backgroundColor: '#fff' },
});
