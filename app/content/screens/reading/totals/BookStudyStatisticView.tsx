/*
 * Draws the totals page: a header with the baby and three figures, then a card for each month. The
 * controller fills it through three separate ways, one for the rows, one for the totals and one
 * for the baby, and each touches only its own part of the state. So the page can be drawn at any
 * time, with whatever has arrived. Presses on header, cards and bar are only passed on as events,
 * together with the month or book concerned.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { BabyEntity } from '@/domain/babies/BabyEntity';
import { Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { NOTHING_LOADED } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
import type { ReadingTotals } from '../../../api/readingCalls';
import { AllSeen } from '../../../reading/AllSeen';
import { BabyLine } from '../../../reading/BabyLine';
import { NothingRead } from '../../../reading/NothingRead';
import { READING_BAR_HEIGHT, ReadingBar } from '../../../reading/ReadingBar';
import { ReadingFailed } from '../../../reading/ReadingFailed';
import { ReadingGround } from '../../../reading/ReadingGround';
import { MonthCard } from './MonthCard';

/**
 * The month is six digits such as 202611. MonthCard adds a day to it and the events send it as it
 * is, so it must be present; the card copes without the rest.
 */
export interface MonthRecord {
  month: string;
  displayMonth?: string;
  hasReport?: boolean;
  books?: BookRecord[];
}

interface StatisticEvents {
  onBackPress: [];
  toStudyMonth: [];
  onPressMonthReport: [month: string];
  onPressMoreItem: [month: string];
  onPressBookItem: [book: BookRecord];
}

interface StatisticState extends ListState<MonthRecord> {
  baby: BabyEntity;
  /** Nothing while they aren't known. */
  totals?: ReadingTotals;
}

/**
 * A dash stands for a figure that isn't known yet, while 0 is shown as 0. Long figures shrink to
 * stay on their one line.
 */
const Total = ({ count, title }: { count?: number; title: string }) => (
  <View style={styles.total}>
    <Text noFit numberOfLines={1} adjustsFontSizeToFit style={styles.count}>
      {count ?? '–'}
    </Text>
    <Text noFit style={styles.title}>
      {title}
    </Text>
  </View>
);

export class BookStudyStatisticView extends ListPageView<MonthRecord, object, StatisticEvents, StatisticState> {
  /**
   * An empty baby lets the header be drawn before refreshHead brings the real one.
   */
  override state: StatisticState = { baby: new BabyEntity(), paged: NOTHING_LOADED };

  /**
   * Follows the list's scrolling for the bar. As an animated value outside the state it can change
   * with each scroll event without drawing the whole page again.
   */
  private readonly scrollY = new Animated.Value(0);

  /**
   * Without totals the header goes back to its dashes.
   */
  reloadStatisticData(totals: ReadingTotals | undefined): void {
    this.setState({ totals });
  }

  refreshHead(baby: BabyEntity): void {
    this.setState({ baby });
  }

  /**
   * Tells unknown from zero: while totals is missing each count stays undefined and shows a dash,
   * but once it has come, a figure that it lacks counts as 0. The whole box of figures is one
   * button to the days.
   */
  private renderHeader(): ReactNode {
    const { baby, totals } = this.state;
    return (
      <View style={styles.header}>
        <ImageView source={G_IMAGE('book_doll.png')} style={styles.doll} />
        <BabyLine baby={baby} isWhite />
        <Button accessibilityLabel="每日阅读" style={styles.totals} onPress={() => this.emit('toStudyMonth')}>
          <Total count={totals && (totals.totalBookCnt ?? 0)} title="总阅读数(本)" />
          <Total count={totals && (totals.totalDayCnt ?? 0)} title="总阅读天数(天)" />
          <Total count={totals && (totals.totalBookBout ?? 0)} title="总次数(次)" />
          <ImageView resizeMode="contain" source={G_IMAGE('book_right.png')} style={styles.arrow} />
        </Button>
      </View>
    );
  }

  override renderChildren(): ReactNode {
    return (
      <ReadingGround>
        <PListView
          {...this.list}
          paddingTop={HEADER_HEIGHT}
          ListHeaderComponent={<>{this.renderHeader()}</>}
          renderEmptyView={() => <NothingRead />}
          renderNoMoreData={() => <AllSeen />}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => this.scrollY.setValue(nativeEvent.contentOffset.y)}
          renderErrorView={() => <ReadingFailed onReloadPress={() => this.emit('onReloadPress')} />}
          renderItem={({ item }) => (
            <MonthCard
              record={item}
              onPressReport={() => this.emit('onPressMonthReport', item.month)}
              onPressMore={() => this.emit('onPressMoreItem', item.month)}
              onPressBook={(book) => this.emit('onPressBookItem', book)}
            />
          )}
        />
        <ReadingBar scrollY={this.scrollY} onPressBack={() => this.emit('onBackPress')} />
      </ReadingGround>
    );
  }
}

/**
 * Goes to the list as its paddingTop and to the header as its height, so both change together. The
 * header pads the bar's height away at the top, which leaves 190 scaled units for the baby's line
 * and the box of 96; the doll is placed absolutely and takes no room.
 */
const HEADER_HEIGHT = READING_BAR_HEIGHT + G_PD_WIDTH(190);

const styles = StyleSheet.create({
  header: {
    height: HEADER_HEIGHT,
    paddingTop: READING_BAR_HEIGHT,
    paddingHorizontal: 16,
    justifyContent: 'space-evenly',
  },
  doll: { position: 'absolute', top: G_STATUS_HEIGHT, right: 10, width: G_PD_WIDTH(110), height: G_PD_WIDTH(110) },
  totals: {
    height: G_PD_WIDTH(96),
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 10,
    paddingRight: 10,
    backgroundColor: '#FFF',
  },
  total: { flex: 1, alignItems: 'center', gap: 4 },
  count: { fontSize: 30, lineHeight: 38, fontWeight: '600', color: '#26323F' },
  title: { fontSize: 12, lineHeight: 17, color: '#596C80' },
  arrow: { width: 12, height: 12 },
});
