/*
 * Shows the reading records as a list of cards, one for a theme, with a row for each sentence
 * read. The controller pushes its pages in through refreshData; presses and the wish for more rows
 * go back to it as events. The player comes in through the page's args and is passed down to the
 * rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Page } from '@/widgets/basic/Page';
import { NoMoreFooter } from '@/widgets/lists/ListFooters';
import type { PagedRows } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView } from '@/widgets/pages/ListPageView';
import type { OralLog, OralTheme } from '../../../records/OralTheme';
import { OralRecordCell } from './OralRecordCell';

interface OralRecordEvents {
  /**
   * Carries the whole record, from which the controller takes the address and the _id.
   */
  onItemRecordClick: [log: OralLog];
  onLoadMoreListener: [];
}

/** Over the first themes; the others follow the second one. */
const HEADERS = ['最新记录', '历史记录'];

export class SubjectOralRecordView extends ListPageView<OralTheme, { sound: PageSound }, OralRecordEvents> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('口语记录');

  refreshData(paged: PagedRows<OralTheme>): void {
    this.reloadData(paged);
  }

  /**
   * The header depends on the place in the list: index 0 and 1 find a text in HEADERS, index 2
   * finds undefined and draws the card alone. As an arrow function in a field it keeps its this
   * when the list calls it, and stays the same function from one render to the next.
   */
  private readonly renderTheme = ({ item, index }: { item: OralTheme; index: number }): ReactNode => (
    <>
      {HEADERS[index] && (
        <View style={styles.header}>
          <View style={styles.mark} />
          <Text accessibilityRole="header" style={styles.headerText}>
            {HEADERS[index]}
          </Text>
        </View>
      )}
      <Card isPadded>
        <Text style={styles.name}>{item.name}</Text>
        {item.logs.map((log, place) => (
          <OralRecordCell
            key={place}
            log={log}
            sound={this.props.args.sound}
            onPlay={() => this.emit('onItemRecordClick', log)}
          />
        ))}
      </Card>
    </>
  );

  private readonly renderEmpty = (): ReactNode => (
    <View style={styles.empty}>
      <ImageView source={G_IMAGE('icon_no_oral_rec.png')} style={styles.emptyPicture} />
      <Text style={styles.emptyText}>还没任何记录哦~！</Text>
    </View>
  );

  /**
   * The shared list props are spread first, so the renderers and onLoadMore given after them take
   * precedence.
   */
  override renderChildren(): ReactNode {
    return (
      <Page isFixed>
        <PListView
          {...this.list}
          renderItem={this.renderTheme}
          renderEmptyView={this.renderEmpty}
          renderLoadingMore={() => <NoMoreFooter text="正在加载中..." />}
          renderNoMoreData={() => <NoMoreFooter text="没有更多记录了~" />}
          onLoadMore={() => this.emit('onLoadMoreListener')}
        />
      </Page>
    );
  }
}

/**
 * The picture for the empty list spans the window at 3 to 2: a width of 360 gives a height of 240.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 18, marginHorizontal: ViewProps.SPACE },
  mark: { width: 3, height: 16, backgroundColor: ViewProps.COLOR_MAIN },
  headerText: { fontSize: 17, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  name: { fontSize: 14, lineHeight: 20, color: ViewProps.COLOR_BODY_MINOR },
  empty: { alignItems: 'center' },
  emptyPicture: { width: G_WIN_WIDTH, height: G_WIN_WIDTH / 1.5 },
  emptyText: { fontSize: 13, color: ViewProps.COLOR_SUBTITLE },
});
