import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';
import { GroupErrorMakView } from '@/widgets/basic/GroupErrorMakView';
import { NOTHING_LOADED, type PagedRows } from '@/widgets/lists/PagedList';
import { PListView, pagedProps } from '@/widgets/lists/PListView';
import { DaySwitcher } from './DaySwitcher';
import type { PlayHistoryEvents } from './PlayHistoryEvents';

export interface PlayDayParams {
  days?: string[];
  /** The place of the day to show. */
  index?: number;
  supportContinuePlay?: boolean;
}

interface PlayDayEvents extends PlayHistoryEvents {
  onChangeDay: [day: string];
  onLoadMore: [];
  onReloadPress: [];
}

interface PlayDayState<Entry> {
  index: number;
  paged: PagedRows<Entry>;
}

/** Everything that the device has played on one day. */
export abstract class PlayDayView<Entry> extends BasePageView<PlayDayParams, PlayDayEvents, PlayDayState<Entry>> {
  override state: PlayDayState<Entry> = { index: this.props.args.index ?? 0, paged: NOTHING_LOADED };
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.renderSwitcher(this.state.index));

  protected abstract renderEntry(entry: Entry): ReactNode;

  reloadData(paged: PagedRows<Entry>): void {
    this.setState({ paged });
  }

  private readonly changeDay = (index: number): void => {
    const day = this.props.args.days?.[index];
    if (day === undefined) return;
    this.setState({ index });
    this.setNavBarTitle(this.renderSwitcher(index));
    this.emit('onChangeDay', day);
  };

  private renderSwitcher(index: number) {
    return <DaySwitcher days={this.props.args.days ?? []} index={index} onChange={(next) => this.changeDay(next)} />;
  }

  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        <PListView
          {...pagedProps(this.state.paged)}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => <View style={styles.row}>{this.renderEntry(item)}</View>}
          renderEmptyView={() => <GroupErrorMakView title="暂无播放记录" style={styles.empty} />}
          onLoadMore={() => this.emit('onLoadMore')}
          onRefresh={() => this.emit('onReloadPress')}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.BG_COLOR_2 },
  list: { paddingVertical: 8 },
  row: { paddingHorizontal: 15 },
  empty: { height: 'auto', paddingVertical: 140 },
});
