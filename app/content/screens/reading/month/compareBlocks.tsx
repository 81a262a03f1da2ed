/*
 * Turns the three comparison parts of a month report into cards, each with a chart above a
 * sentence. The render functions share one pattern: unpack the part with defaults, return null if
 * no figure is above zero, and otherwise fill a CompareCard with the chart that suits the kind.
 * The same figures feed chart and sentence, so the two agree. They are plain functions without
 * hooks, and a caller gets null when there is nothing to show.
 */
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { type ComparedKind, compareSentence } from '../../../reading/compareSentence';
import { ReadingCard } from '../../../reading/ReadingCard';
import { MonthCountColumnChart } from './MonthCountColumnChart';
import { MonthDailyBarChart } from './MonthDailyBarChart';
import type { MonthReport } from './MonthReport';
import { MonthWordBalloonView } from './MonthWordBalloonView';

/**
 * The order of counts matters, as they are spread into compareSentence by position: this month,
 * last month, peers.
 */
interface CompareCardProps {
  kind: ComparedKind;
  titlePicUrl?: string;
  /** Of this month, of the last one, and of other children. */
  counts: [count?: number, last?: number, peers?: number];
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

/**
 * compareSentence returns the sentence in pieces. Pieces marked as figures become nested Text,
 * which keeps them in the line flow while they take a larger, coloured type; the others are plain
 * strings.
 */
const CompareCard = ({ kind, titlePicUrl, counts, onLayout, children }: CompareCardProps) => (
  <ReadingCard titlePicUrl={titlePicUrl} onLayout={onLayout}>
    <View style={styles.chart}>{children}</View>
    <Text style={styles.sentence}>
      {compareSentence(kind, ...counts).map(({ text, isFigure }, index) =>
        isFigure ? (
          <Text key={index} style={styles.figure}>
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  </ReadingCard>
);

/** Reading days, beside the last month and children of the same age; nothing without any. */
export function renderDailyView(
  info: MonthReport['dayCompareInfo'],
  onLayout?: (event: LayoutChangeEvent) => void,
): ReactNode {
  // Both defaults are needed, since the whole part or just its data may be absent.
  const { titlePicUrl, dayCompareData = {} } = info ?? {};
  // These stay without a default of 0, unlike the books and words below, so a missing figure
  // reaches compareSentence as undefined. The chart draws it as 0.
  const { totalDayCnt, previousTotalDayCnt, generationTotalDayCnt, generationPreviousTotalDayCnt } = dayCompareData;
  // The peers' previous month counts here too, though it appears in the chart and not in the
  // sentence. Missing and zero figures are treated alike.
  if (!totalDayCnt && !previousTotalDayCnt && !generationTotalDayCnt && !generationPreviousTotalDayCnt) return null;
  return (
    <CompareCard
      kind="days"
      titlePicUrl={titlePicUrl}
      counts={[totalDayCnt, previousTotalDayCnt, generationTotalDayCnt]}
      onLayout={onLayout}
    >
      <MonthDailyBarChart
        maxRowWidth={G_PD_WIDTH(160)}
        containerHeight={G_PD_WIDTH(262)}
        data={[
          { label: '我本月', count: totalDayCnt },
          { label: '我上月', count: previousTotalDayCnt },
          { label: '同龄上月', count: generationPreviousTotalDayCnt },
          { label: '同龄本月', count: generationTotalDayCnt },
        ]}
      />
    </CompareCard>
  );
}

/** Books, compared alike. */
export function renderCountView(info: MonthReport['bookCompareInfo']): ReactNode {
  const { titlePicUrl, bookCompareData = {} } = info ?? {};
  // The zeros matter for Math.max below: a single undefined would make it NaN, and the chart would
  // then draw its columns with no height.
  const { totalBookCnt = 0, previousTotalBookCnt = 0, generationTotalBookCnt = 0 } = bookCompareData;
  if (!totalBookCnt && !previousTotalBookCnt && !generationTotalBookCnt) return null;
  // The largest of the three counts fills the column height and the others follow in proportion.
  // Where G_PD_WIDTH(140) is 140, counts of 12, 8 and 20 give columns of 84, 56 and 140.
  return (
    <CompareCard
      kind="books"
      titlePicUrl={titlePicUrl}
      counts={[totalBookCnt, previousTotalBookCnt, generationTotalBookCnt]}
    >
      <MonthCountColumnChart
        maxCnt={Math.max(totalBookCnt, previousTotalBookCnt, generationTotalBookCnt)}
        maxColHeight={G_PD_WIDTH(140)}
        containerWidth={G_PD_WIDTH(300)}
        data={[
          { label: '我本月', count: totalBookCnt },
          { label: '我上月', count: previousTotalBookCnt },
          { label: '同龄本月', count: generationTotalBookCnt },
        ]}
      />
    </CompareCard>
  );
}

/** Words, compared alike. */
export function renderWordView(info: MonthReport['wordCompareInfo']): ReactNode {
  const { titlePicUrl, wordCompareData = {} } = info ?? {};
  // The balloon view requires numbers and ranks them by comparison, so missing counts become 0
  // first.
  const { totalWordCnt = 0, previousTotalWordCnt = 0, generationTotalWordCnt = 0 } = wordCompareData;
  if (!totalWordCnt && !previousTotalWordCnt && !generationTotalWordCnt) return null;
  return (
    <CompareCard
      kind="words"
      titlePicUrl={titlePicUrl}
      counts={[totalWordCnt, previousTotalWordCnt, generationTotalWordCnt]}
    >
      <MonthWordBalloonView
        curMonthStudyCount={totalWordCnt}
        lastMonthStudyCount={previousTotalWordCnt}
        peerStudyCount={generationTotalWordCnt}
      />
    </CompareCard>
  );
}

const styles = StyleSheet.create({
  chart: {
    alignSelf: 'center',
    width: G_PD_WIDTH(315),
    paddingVertical: 12,
    borderRadius: 10,
    alignItems: 'center',
    backgroundColor: '#FFF8E6',
  },
  sentence: { marginTop: 12, paddingHorizontal: 15, fontSize: 12, lineHeight: 22, color: '#26323F' },
  figure: { fontSize: 16, fontWeight: 'bold', color: '#FF7040' },
});
