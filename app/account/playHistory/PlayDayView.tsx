import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { Empty } from '@/widgets/basic/Empty';
import { Page } from '@/widgets/basic/Page';
import { NOTHING_LOADED } from '@/widgets/lists/PagedList';
import { PListView } from '@/widgets/lists/PListView';
import { ListPageView, type ListState } from '@/widgets/pages/ListPageView';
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
}

interface PlayDayState<Entry> extends ListState<Entry> {
  index: number;
}

/** Everything that the device has played on one day. */
export abstract class PlayDayView<Entry> extends ListPageView<
  Entry,
  PlayDayParams,
  PlayDayEvents,
  PlayDayState<Entry>
> {
  override hasIPhoneXBottom = false;
  override state: PlayDayState<Entry> = { index: this.props.args.index ?? 0, paged: NOTHING_LOADED };
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.renderSwitcher(this.state.index));

  protected abstract renderEntry(entry: Entry): ReactNode;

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
      <Page isFixed>
        <PListView
          {...this.list}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => <Card style={styles.row}>{this.renderEntry(item)}</Card>}
          renderEmptyView={() => <Empty text="暂无播放记录" />}
          onRefresh={() => this.emit('onReloadPress')}
        />
      </Page>
    );
  }
}

const styles = StyleSheet.create({
  list: { paddingBottom: ViewProps.SPACE },
  row: { paddingHorizontal: ViewProps.SPACE },
});
