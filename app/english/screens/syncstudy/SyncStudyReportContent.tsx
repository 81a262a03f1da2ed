import { ScrollView, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { BookImage } from '@/widgets/books/BookImage';
import type { SyncBookReportEntity } from '../../records/SyncBookReportEntity';
import type { SyncTextBookEntity } from '../../records/SyncTextBookEntity';
import { MemoryDataCell } from '../../widgets/MemoryDataCell';
import { WordPills } from './WordPills';

interface SyncStudyReportContentProps {
  /** The textbook that the child follows; a report of an earlier lesson has none. */
  bookEntity?: SyncTextBookEntity;
  reportEntity: SyncBookReportEntity;
  onPressHistoryDetail?: () => void;
  onPressReStudy: () => void;
  onPressReciteDetail: () => void;
  onPressTestDetail: () => void;
}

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

/** How the child has learned a lesson: all in all, its words, reciting it, and the test. */
export function SyncStudyReportContent(props: SyncStudyReportContentProps) {
  const { bookEntity: book, reportEntity, onPressHistoryDetail, onPressReStudy } = props;
  const { profileReport, wordReport, reciteReport, testReport, words } = reportEntity;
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
      <MemoryDataCell
        entity={profileReport}
        title={profileReport.title}
        moreText={book && '历史课文'}
        onPressMore={onPressHistoryDetail}
        renderHeader={drawLesson}
      />
      <MemoryDataCell entity={wordReport} title={wordReport.title} />
      {words.length > 0 && (
        <WordPills
          title="绘本重点词汇"
          note={`(共${words.length}个单词)`}
          words={words}
          onPressStudy={onPressReStudy}
        />
      )}
      <MemoryDataCell
        entity={reciteReport}
        title={reciteReport.title}
        moreText="查看详情"
        onPressMore={props.onPressReciteDetail}
      />
      <MemoryDataCell
        entity={testReport}
        title={testReport.title}
        moreText="查看详情"
        onPressMore={props.onPressTestDetail}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: ViewProps.SPACE + G_IOS_IPHONEX_MARGIN_BOTTOM },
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
