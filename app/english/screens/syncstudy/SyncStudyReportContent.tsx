/*
 * Lays out the report of a lesson in one scroll: the textbook, the overall figures, then the
 * words, reciting and the test. It keeps no state: it reads the entity that it is given and hands
 * presses back through callbacks. Whether there is a textbook and whether the report is empty are
 * asked separately, and together decide which parts appear.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { BookImage } from '@/widgets/books/BookImage';
import type { SyncBookReportEntity } from '../../records/SyncBookReportEntity';
import type { SyncTextBookEntity } from '../../records/SyncTextBookEntity';
import { MemoryDataCell } from '../../widgets/MemoryDataCell';
import { NO_REPORT } from './lessonReport';
import { WordPills } from './WordPills';

/**
 * SyncStudyView gives a textbook and a way to the history, SyncStudyReportView gives neither, so
 * both are optional.
 */
interface SyncStudyReportContentProps {
  /** The textbook that the child follows; a report of an earlier lesson has none. */
  bookEntity?: SyncTextBookEntity;
  /**
   * Has to be an entity even before anything is loaded, as its parts are read without a check.
   * That nothing was learned is told by isEmpty.
   */
  reportEntity: SyncBookReportEntity;
  onPressHistoryDetail?: () => void;
  /**
   * Gets no words: the page that passes it sends the words of the same report along.
   */
  onPressReStudy: () => void;
  onPressReciteDetail: () => void;
  onPressTestDetail: () => void;
}

/**
 * The labels serve as keys, so they have to differ within a book.
 */
const Textbook = ({ book }: { book: SyncTextBookEntity }) => (
  <Card isPadded style={styles.book}>
    <BookImage img={G_URI_IMAGE(book.coverUrl)} imageWidth={90} imageHeight={120} />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {book.title}
      </Text>
      <View style={styles.labels}>
        {book.labels.map((label) => (
          <Text key={label} noFit style={styles.label}>
            {label}
          </Text>
        ))}
      </View>
    </View>
  </Card>
);

/** Its words, reciting it, and the test. */
const LearnedParts = ({ reportEntity, ...actions }: SyncStudyReportContentProps) => {
  // Drawn only for a report that isn't empty. The word card is left out when there are no words,
  // while reciting and the test are drawn in either case.
  const { wordReport, reciteReport, testReport, words } = reportEntity;
  return (
    <>
      <MemoryDataCell entity={wordReport} title={wordReport.title} />
      {words.length > 0 && (
        <WordPills
          title="绘本重点词汇"
          note={`(共${words.length}个单词)`}
          words={words}
          onPressStudy={actions.onPressReStudy}
        />
      )}
      <MemoryDataCell
        entity={reciteReport}
        title={reciteReport.title}
        moreText="查看详情"
        onPressMore={actions.onPressReciteDetail}
      />
      <MemoryDataCell
        entity={testReport}
        title={testReport.title}
        moreText="查看详情"
        onPressMore={actions.onPressTestDetail}
      />
    </>
  );
};

/** How the child has learned a lesson, all in all and in its parts. */
export function SyncStudyReportContent(props: SyncStudyReportContentProps) {
  const { bookEntity: book, reportEntity, onPressHistoryDetail } = props;
  // With a textbook and an empty report, the book, the overall cell and the note are shown.
  // Without a textbook an empty report leaves just the note, and a filled one drops the book and
  // the label of the history.
  const { profileReport, isEmpty } = reportEntity;
  // Stays undefined without a textbook, so the cell then gets no header to draw instead of an
  // empty one.
  const drawLesson =
    book &&
    (() => (
      <View style={styles.lesson}>
        <Text style={styles.title}>{book.titleName}</Text>
        <Text style={ViewProps.TEXT_NOTE}>{book.unitName}</Text>
      </View>
    ));
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {book && <Textbook book={book} />}
      {(book || !isEmpty) && (
        <MemoryDataCell
          entity={profileReport}
          // Without a title the way to earlier lessons would be gone, too.
          title={profileReport.title || '学习概况'}
          moreText={book && '历史课文'}
          onPressMore={onPressHistoryDetail}
          renderHeader={drawLesson}
        />
      )}
      {isEmpty ? <Empty text={NO_REPORT} /> : <LearnedParts {...props} />}
    </ScrollView>
  );
}

/**
 * With flexGrow a short report still fills the height of the scroll, and a long one grows beyond
 * it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM },
  book: { flexDirection: 'row' },
  texts: { flex: 1, justifyContent: 'center', gap: 10, marginLeft: 10 },
  title: { fontSize: 16, lineHeight: 23, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  label: {
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 20,
    color: ViewProps.COLOR_MAIN,
    backgroundColor: ViewProps.COLOR_LETTER_DATABG,
  },
  lesson: { gap: 4, marginTop: 8 },
});
