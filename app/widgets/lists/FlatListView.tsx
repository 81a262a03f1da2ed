import { Component, createRef, type ReactElement, type ReactNode } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { type DrawnByScreen, drawnByScreen, KeptDrawing } from './KeptDrawing';
import { RowFinder, type ScrollFailure } from './RowFinder';
import { ListRefreshControl } from './refresh/ListRefreshControl';

/** The marker row that stands for an empty list. */
interface EmptyRow {
  isEmpty?: boolean;
}

interface FlatListViewProps<Row> extends DrawnByScreen {
  dataSource?: Row[];
  onRenderRowCell?: (row: Row, index: number) => ReactNode;
  /** Draws the marker row of `showEmptyComponent`. */
  renderEmptyComponent?: () => ReactNode;
  /** Shown when there are no rows at all. */
  renderEmptyEl?: ReactElement | string;
  renderHeader?: ReactElement | (() => ReactElement);
  onRefresh?: () => void;
  refreshing?: boolean;
  scrollEnabled?: boolean;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>, info: { animated: boolean }) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  onContentSizeChange?: (width: number, height: number) => void;
  initialNumToRender?: number;
  pageSize?: number;
  showsVerticalScrollIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

interface FlatListViewState<Row> {
  dataSource: Row[];
  isRefreshing: boolean;
  scrollEnabled: boolean;
}

type ScrollParams<Name extends 'scrollToEnd' | 'scrollToIndex' | 'scrollToItem' | 'scrollToOffset'> = Parameters<
  FlatList[Name]
>[0];

const keyOfItem = (_row: unknown, index: number): string => `item${index}`;

/** A plain list whose rows are assigned as a whole. */
class FlatListViewClass<Row extends object = object> extends Component<FlatListViewProps<Row>, FlatListViewState<Row>> {
  override state: FlatListViewState<Row> = {
    dataSource: this.props.dataSource ?? [],
    isRefreshing: this.props.refreshing ?? false,
    scrollEnabled: this.props.scrollEnabled !== false,
  };

  private readonly list = createRef<FlatList<Row>>();
  private readonly finder = new RowFinder();

  override componentDidUpdate(previous: FlatListViewProps<Row>): void {
    const { refreshing } = this.props;
    if (refreshing !== previous.refreshing && typeof refreshing === 'boolean') this.changeRefreshing(refreshing);
  }

  override componentWillUnmount(): void {
    this.finder.stop();
  }

  get dataSource(): Row[] {
    return this.state.dataSource;
  }

  set dataSource(rows: Row[]) {
    this.setState({ dataSource: [...rows], isRefreshing: false });
  }

  get scrollEnabled(): boolean {
    return this.state.scrollEnabled;
  }

  set scrollEnabled(scrollEnabled: boolean) {
    if (scrollEnabled !== this.state.scrollEnabled) this.setState({ scrollEnabled });
  }

  showEmptyComponent(): void {
    this.setState({ dataSource: [{ isEmpty: true } as EmptyRow as Row] });
  }

  changeRefreshing(isRefreshing: unknown): void {
    this.setState({ isRefreshing: Boolean(isRefreshing) });
  }

  hiddenRefreshing(): void {
    this.changeRefreshing(false);
  }

  scrollToEnd(params?: ScrollParams<'scrollToEnd'>): void {
    this.list.current?.scrollToEnd(params);
  }

  scrollToOffset(params: ScrollParams<'scrollToOffset'>): void {
    this.list.current?.scrollToOffset(params);
  }

  scrollToIndex(params: ScrollParams<'scrollToIndex'>): void {
    if (params.index < this.dataSource.length) this.list.current?.scrollToIndex(params);
  }

  private readonly handleScrollFailure = (failure: ScrollFailure): void =>
    this.finder.find(
      failure,
      (offset) => this.scrollToOffset({ offset, animated: false }),
      () => this.scrollToIndex({ index: failure.index }),
    );

  scrollToItem(params: ScrollParams<'scrollToItem'>): void {
    this.list.current?.scrollToItem(params);
  }

  private drawRow(row: Row, index: number): ReactNode {
    const { renderEmptyComponent, onRenderRowCell } = this.props;
    return (row as EmptyRow).isEmpty ? renderEmptyComponent?.() : onRenderRowCell?.(row, index);
  }

  private readonly renderRow = ({ item, index }: { item: Row; index: number }) => (
    <KeptDrawing
      item={item}
      index={index}
      draw={() => this.drawRow(item, index)}
      drawnBy={this.props.drawnBy}
      rows={this.state.dataSource}
    />
  );

  private readonly handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>): void =>
    this.props.onScroll?.(event, { animated: false });

  override render(): ReactNode {
    const { dataSource, isRefreshing, scrollEnabled } = this.state;
    const { onRefresh, renderEmptyEl, pageSize = 10, initialNumToRender = 15, style } = this.props;
    return (
      <FlatList
        ref={this.list}
        data={dataSource}
        extraData={this.props.drawnBy}
        renderItem={this.renderRow}
        keyExtractor={keyOfItem}
        initialNumToRender={initialNumToRender}
        maxToRenderPerBatch={pageSize}
        showsVerticalScrollIndicator={this.props.showsVerticalScrollIndicator ?? false}
        scrollEnabled={scrollEnabled}
        scrollEventThrottle={16}
        onScroll={this.handleScroll}
        onScrollToIndexFailed={this.handleScrollFailure}
        onLayout={this.props.onLayout}
        onContentSizeChange={this.props.onContentSizeChange}
        refreshControl={onRefresh && <ListRefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
        ListHeaderComponent={this.props.renderHeader}
        ListEmptyComponent={typeof renderEmptyEl === 'string' ? undefined : renderEmptyEl}
        style={[styles.list, style]}
        contentContainerStyle={this.props.contentContainerStyle}
      />
    );
  }
}

export const FlatListView = drawnByScreen(FlatListViewClass);
export type FlatListView<Row extends object = object> = FlatListViewClass<Row>;

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
});
