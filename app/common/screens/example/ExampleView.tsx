/*
 * Shows a paging list whose data and loading state can be changed by hand. The buttons only set
 * state, and the list follows because the whole state is passed to it. Pulling down plays a
 * refresh with a timer instead of a request, and loading more just writes to the log.
 */
import { createRef, type ReactNode } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { PListView } from '@/widgets/lists/PListView';

/**
 * These keys double as props of PListView, since the state is spread onto it; a key renamed here
 * would no longer reach the list under the name it had.
 */
interface ExampleState {
  data: number[];
  refreshing: boolean;
  hasMoreData: boolean;
  showLoadingView: boolean;
}

const REFRESH_MS = 1000;

/** A paging list with buttons that change its data. */
export class ExampleView extends BasePageView<unknown, object, ExampleState> {
  override navBarOptions = ViewProps.NAVBAR_STYLE('例子', '组件');
  override state: ExampleState = { data: [1], refreshing: false, hasMoreData: true, showLoadingView: false };

  private readonly list = createRef<FlatList<number>>();
  private refreshTimer: ReturnType<typeof setTimeout> | undefined;

  /**
   * A timer left running would set state on a page that is gone.
   */
  override componentWillUnmount(): void {
    clearTimeout(this.refreshTimer);
  }

  /**
   * An arrow property keeps its this when it is handed to the list as a bare function.
   */
  private readonly refresh = (): void => {
    Logger.info('下拉刷新~~~~');
    this.setState({ refreshing: true });
    // A second pull starts the wait again: pulls at 0 and 600 ms end in a single update at 1600
    // ms.
    clearTimeout(this.refreshTimer);
    this.refreshTimer = setTimeout(
      () => this.setState({ refreshing: false, data: [1, 2, 5, 3, 2], hasMoreData: true }),
      REFRESH_MS,
    );
  };

  /**
   * The title spells out the data that the button sets, as in 设置data为[1]; an empty list is
   * described in words instead of bare brackets.
   */
  private renderSetButton(data: number[]): ReactNode {
    const title = data.length > 0 ? `设置data为[${data.join(',')}]` : '设置data为空';
    return this.renderButton(title, () => this.setState({ data }));
  }

  private renderButton(title: string, onPress: () => void): ReactNode {
    return (
      <Button style={styles.button} onPress={onPress}>
        <Text style={styles.buttonText}>{title}</Text>
      </Button>
    );
  }

  /**
   * The ref is read at the press and not while rendering, when it would still be null the first
   * time.
   */
  private readonly logList = (): void => Logger.info('ref', this.list.current);

  override renderChildren(): ReactNode {
    const { showLoadingView } = this.state;
    return (
      <View style={ViewProps.CONTAINER_NORMAL_STYLE}>
        <View style={styles.buttons}>
          {this.renderSetButton([])}
          {this.renderSetButton([1, 2, 3, 4, 5])}
          {this.renderSetButton([1])}
          {this.renderButton('ref', this.logList)}
        </View>
        <View style={styles.buttons}>
          {this.renderButton('show loading', () => this.setState({ showLoadingView: !showLoadingView }))}
          {this.renderSetButton([1, 2, 3, 4, 5])}
          {this.renderSetButton([1])}
          {this.renderButton('ref', this.logList)}
        </View>
        <PListView
          ref={this.list}
          {...this.state}
          renderItem={({ item }) => (
            <View style={styles.item}>
              <Text>{item}</Text>
            </View>
          )}
          onRefresh={this.refresh}
          onLoadMore={() => Logger.info('开始上拉加载~~~~')}
        />
      </View>
    );
  }
}

/**
 * With 100 above and below its text an item is over 200 high, so five of them take more than 1000
 * and give the list something to scroll.
 */
const styles = StyleSheet.create({
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: 8,
    borderBottomWidth: BORDER_SIZE_1,
    borderBottomColor: ViewProps.COLOR_SPLIT,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  button: { height: 40, justifyContent: 'center', paddingHorizontal: 6 },
  buttonText: { fontSize: 12, color: ViewProps.COLOR_MAIN },
  item: {
    alignItems: 'center',
    paddingVertical: 100,
    borderWidth: BORDER_SIZE_1,
    borderColor: ViewProps.COLOR_WEAK_TEXT,
  },
});
