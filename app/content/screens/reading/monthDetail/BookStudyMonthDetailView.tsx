/*
 * Shows the days of reading that lead up to a chosen day, under a bar that names the month. It
 * keeps no logic of its own: the controller pushes rows and a day through reloadData, and what the
 * user does goes back as events. The list picks between days, nothing read, all seen and failure
 * by the paged rows it is given. A press on the title asks for another month, after which the
 * controller is expected to call reloadData again.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView } from '@/framework';
import type { BookRecord } from '@/widgets/books/BookRecord';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { AllSeen } from '../../../reading/AllSeen';
import { showMonth } from '../../../reading/figures';
import { NothingRead } from '../../../reading/NothingRead';
import { READING_BAR_HEIGHT, ReadingBar } from '../../../reading/ReadingBar';
import { ReadingFailed } from '../../../reading/ReadingFailed';
import { ReadingGround } from '../../../reading/ReadingGround';
import { BookStudyMonthDayCell } from './BookStudyMonthDayCell';

/**
 * Only date is certain to be there. It is also what onPressMore sends, so it has to stay the plain
 * day and not the text for display.
 */
export interface DayRecord {
  date: string;
  displayDate?: string;
  readDntRemark?: string;
  books?: BookRecord[];
}

interface MonthDetailEvents {
  onBackPress: [];
  onPressDatePicker: [];
  onPressItem: [book: BookRecord];
  onPressMore: [day: string];
  onLoadMore: [];
  onReloadPress: [];
}

export class BookStudyMonthDetailView extends BasePageView<
  object,
  MonthDetailEvents,
  { paged: PagedRows<DayRecord>; title: string }
> {
  override hasIPhoneXBottom = true;
  override state = { paged: NOTHING_LOADED as PagedRows<DayRecord>, title: '' };

  /**
   * Rows and title change in one step, so the bar doesn't name one month over the days of another.
   * Any day of the month will do: 20210315 gives the title 2021年03月.
   */
  reloadData(paged: PagedRows<DayRecord>, day: string): void {
    this.setState({ paged, title: showMonth(day) });
  }

  override renderChildren(): ReactNode {
    const { paged, title } = this.state;
    return (
      <ReadingGround>
        <View style={styles.list}>
          <PListView
            paged={paged}
            renderEmptyView={() => <NothingRead />}
            renderNoMoreData={() => <AllSeen />}
            onLoadMore={() => this.emit('onLoadMore')}
            renderErrorView={() => <ReadingFailed onReloadPress={() => this.emit('onReloadPress')} />}
            renderItem={({ item }) => (
              <BookStudyMonthDayCell
                day={item}
                onPressBook={(book) => this.emit('onPressItem', book)}
                onPressMore={() => this.emit('onPressMore', item.date)}
              />
            )}
          />
        </View>
        <ReadingBar
          title={title}
          onPressTitle={() => this.emit('onPressDatePicker')}
          onPressBack={() => this.emit('onBackPress')}
        />
      </ReadingGround>
    );
  }
}

/**
 * The bar is drawn after the list and over the same ground, so the list has to begin below it.
 */
const styles = StyleSheet.create({ list: { flex: 1, marginTop: READING_BAR_HEIGHT } });
