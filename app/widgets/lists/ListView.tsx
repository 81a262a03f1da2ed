import { Component, type ComponentType, createRef, type ReactElement, type ReactNode, type RefAttributes } from 'react';
import {
  Animated,
  type FlatList,
  type FlatListProps,
  type LayoutChangeEvent,
  type ListViewToken,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { GroupErrorMakView } from '../basic/GroupErrorMakView';
import { GroupNetErrorView } from '../basic/GroupNetErrorView';
import { EndInSight } from './EndInSight';
import { type DrawnByScreen, drawnByScreen, KeptDrawing } from './KeptDrawing';
import { keyOfIndex } from './keyOfIndex';
import { LoadingMoreFooter, MoreFailedFooter, NoMoreFooter } from './ListFooters';
import { LoadingCover } from './LoadingView';
import type { PagedRows, PagedStatus } from './PagedList';
import { RowFinder, type ScrollFailure } from './RowFinder';
import { ListRefreshControl } from './refresh/ListRefreshControl';
import { ListItemTracker, type TrackSettings } from './tracking/ListItemTracker';

/** The component that scrolls: the platform's list, or a page of a tab view around one. */
export type ListContainer = ComponentType<never>;
type ContainerProps = FlatListProps<unknown> & RefAttributes<FlatList>;
type EndReachedInfo = Parameters<NonNullable<FlatListProps<unknown>['onEndReached']>>[0];
type ScrollParams<Name extends 'scrollToEnd' | 'scrollToIndex' | 'scrollToItem' | 'scrollToOffset'> = Parameters<
  FlatList[Name]
>[0];

type PlatformProps = Omit<FlatListProps<never>, 'data' | 'renderItem' | 'onRefresh' | 'keyExtractor' | 'getItemLayout'>;

export interface ListViewProps<Row, PagedRow = Row> extends PlatformProps, TrackSettings, DrawnByScreen {
  renderItem?: (row: Row, index: number, isLast: boolean) => ReactNode;
  /** The rows at first; later ones come through `reloadData`. */
  data?: Row[];
  /** What a `PagedList` has; in place of the methods that show rows and states. */
  paged?: PagedRows<PagedRow>;
  onLoadMore?: (info?: EndReachedInfo) => void;
  onRefresh?: () => void;
  /** Loads anew after a failure; only the list's own error view needs it. */
  onPressReload?: () => void;
  renderEmptyComponent?: () => ReactNode;
  emptyContainerStyle?: StyleProp<ViewStyle>;
  renderErrorComponent?: () => ReactNode;
  errorContainerStyle?: StyleProp<ViewStyle>;
  renderLoadingMore?: (rows: Row[]) => ReactNode;
  renderNoMoreData?: (rows: Row[]) => ReactNode;
  ContainerPageView?: ListContainer;
  keyExtractor?: (row: Row, index: number) => string;
  getItemLayout?: FlatListProps<Row>['getItemLayout'];
}

export enum LoadMoreStatus {
  idle = 1,
  loading,
  noMore,
  failed,
}

interface ListViewState<Row> {
  data: Row[];
  refreshing: boolean;
  loadMoreStatus: LoadMoreStatus;
  isShowEmptyComponent: boolean;
  isError: boolean;
  containerHeight: number;
  scrollEnabled: boolean;
  loading: boolean;
}

export interface SeenRows {
  changed: ListViewToken[];
  viewableItems: ListViewToken[];
}

const ANSWERED: ReadonlySet<PagedStatus> = new Set(['ready', 'moreFailed', 'failed']);
const PAGED_STATUS: Partial<Record<PagedStatus, LoadMoreStatus>> = {
  loadingMore: LoadMoreStatus.loading,
  moreFailed: LoadMoreStatus.failed,
};

/** The list for data that comes by pages. It asks for pages through its callbacks and gets them through its methods. */
export class ListViewClass<
  Row = unknown,
  /** What the platform's list has in one row. */
  Line = Row,
  Props extends ListViewProps<Line, Row> = ListViewProps<Line, Row>,
> extends Component<Props, ListViewState<Line>> {
  override state: ListViewState<Line> = {
    data: this.firstRows(),
    refreshing: false,
    loadMoreStatus: LoadMoreStatus.idle,
    isShowEmptyComponent: false,
    isError: false,
    containerHeight: 0,
    scrollEnabled: this.props.scrollEnabled !== false,
    loading: false,
  };

  protected readonly list = createRef<FlatList>();
  private readonly tracker = new ListItemTracker(this.props);
  private readonly end = new EndInSight();
  private readonly finder = new RowFinder();
  private wantedRow: ScrollParams<'scrollToIndex'> | undefined;
  private isAsking = false;
  /** The rows of the `PagedList` that are shown. */
  private pagedRows: Row[] | undefined;

  // ---- What the lists built on this one do otherwise ----

  protected firstRows(): Line[] {
    return this.props.data ?? [];
  }

  protected toLines(rows: Row[]): Line[] {
    return [...rows] as unknown[] as Line[];
  }

  protected get defaultContainer(): ListContainer {
    return Animated.FlatList;
  }

  protected showsEnd(): boolean {
    return this.state.data.length > 0;
  }

  protected get platformSettings(): Partial<PlatformProps> {
    return {};
  }

  override componentDidMount(): void {
    if (this.props.paged) this.showPaged(this.props.paged);
  }

  override componentDidUpdate({ paged }: Props, state: ListViewState<Line>): void {
    if (this.props.paged && this.props.paged !== paged) this.showPaged(this.props.paged);
    if (this.state !== state) this.end.update(this.shownRows.length, () => this.askForMore({ distanceFromEnd: 0 }));
  }

  override componentWillUnmount(): void {
    this.end.stop();
    this.finder.stop();
  }

  // ---- Rows and states ----

  private get shownRows(): Line[] {
    return this.props.data ?? this.state.data;
  }

  reloadData(rows: Row[]): void {
    this.showRows(rows, LoadMoreStatus.idle);
  }

  reloadDataAndNoMore(rows: Row[]): void {
    this.showRows(rows, LoadMoreStatus.noMore);
  }

  private showRows(rows: Row[], loadMoreStatus: LoadMoreStatus): void {
    this.setState({
      data: this.toLines(rows),
      refreshing: false,
      loadMoreStatus,
      isShowEmptyComponent: rows.length === 0,
      isError: false,
    });
  }

  showNoMoreDataView(): void {
    this.setState({ loadMoreStatus: LoadMoreStatus.noMore });
  }

  /** The rows stay; the footer offers to try the next page again. */
  showLoadMoreFailed(): void {
    this.setState({ loadMoreStatus: LoadMoreStatus.failed });
  }

  showErrorView(): void {
    this.setState({
      data: [],
      refreshing: false,
      loadMoreStatus: LoadMoreStatus.idle,
      isShowEmptyComponent: true,
      isError: true,
    });
  }

  showLoading(): void {
    this.setState({ loading: true });
  }

  hideLoading(): void {
    this.setState({ loading: false });
  }

  /** Shows what a `PagedList` has. */
  showPaged({ rows, hasMore, status }: PagedRows<Row>): void {
    const isAnswer = ANSWERED.has(status);
    // While a page is on its way, only rows that the screen itself has changed are new.
    const hasNewRows = isAnswer || rows !== this.pagedRows;
    this.pagedRows = rows;
    this.setState(({ data }) => ({
      data: hasNewRows ? this.toLines(rows) : data,
      loading: status === 'loading',
      refreshing: status === 'refreshing',
      loadMoreStatus: PAGED_STATUS[status] ?? (hasMore ? LoadMoreStatus.idle : LoadMoreStatus.noMore),
      isShowEmptyComponent: isAnswer && rows.length === 0,
      isError: status === 'failed',
    }));
  }

  // ---- Scrolling ----

  toggleScrollEnabled(scrollEnabled: boolean): void {
    if (scrollEnabled !== this.state.scrollEnabled) this.setState({ scrollEnabled });
  }

  scrollToEnd(params?: ScrollParams<'scrollToEnd'>): void {
    this.list.current?.scrollToEnd(params);
  }

  scrollToIndex(params: ScrollParams<'scrollToIndex'>): void {
    if (params.index >= this.shownRows.length) return;
    this.wantedRow = params;
    this.list.current?.scrollToIndex(params);
  }

  private readonly handleScrollFailure = (failure: ScrollFailure): void => {
    const { index } = failure;
    const params = this.wantedRow?.index === index ? this.wantedRow : { index };
    this.finder.find(
      failure,
      (offset) => this.scrollToOffset({ offset, animated: false }),
      () => this.scrollToIndex(params),
    );
  };

  scrollToItem(params: ScrollParams<'scrollToItem'>): void {
    this.list.current?.scrollToItem(params);
  }

  scrollToOffset(params: ScrollParams<'scrollToOffset'>): void {
    this.list.current?.scrollToOffset(params);
  }

  recordInteraction(): void {
    this.list.current?.recordInteraction();
  }

  flashScrollIndicators(): void {
    this.list.current?.flashScrollIndicators();
  }

  // ---- What the user does ----

  /** Shows that the list is loading, then asks the screen; whatever comes in between is ignored. */
  private ask(change: Pick<ListViewState<Line>, 'loadMoreStatus'> | { refreshing: true }, ask: () => void): boolean {
    const { refreshing, loadMoreStatus } = this.state;
    if (this.isAsking || refreshing || loadMoreStatus === LoadMoreStatus.loading) return false;
    this.isAsking = true;
    this.setState(change as ListViewState<Line>, () => {
      this.isAsking = false;
      ask();
    });
    return true;
  }

  private readonly askForMore = (info: EndReachedInfo): boolean => {
    const { loadMoreStatus, data } = this.state;
    const canAsk = this.props.onLoadMore && loadMoreStatus === LoadMoreStatus.idle && data.length > 0;
    return Boolean(canAsk) && this.loadMore(info);
  };

  private readonly handleEndReached = (info: EndReachedInfo): void => {
    this.askForMore(info);
  };

  private readonly loadMore = (info?: EndReachedInfo): boolean =>
    this.ask({ loadMoreStatus: LoadMoreStatus.loading }, () => this.props.onLoadMore?.(info));

  private readonly handleRefresh = (): void => {
    this.ask({ refreshing: true }, () => this.props.onRefresh?.());
  };

  private readonly handleLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    const { height } = nativeEvent.layout;
    this.setState(({ containerHeight }) => (height > containerHeight ? { containerHeight: height } : null));
  };

  private readonly handleViewableItemsChanged = ({ changed, viewableItems }: SeenRows): void => {
    this.end.see(viewableItems.at(-1)?.index ?? -1);
    this.tracker.settings = this.props;
    this.tracker.toTrackCell(changed);
  };

  // ---- Drawing ----

  private renderFooter(): ReactNode {
    const { loadMoreStatus, data } = this.state;
    const { renderLoadingMore, renderNoMoreData } = this.props;
    if (loadMoreStatus === LoadMoreStatus.loading) {
      return renderLoadingMore ? renderLoadingMore(data) : <LoadingMoreFooter />;
    }
    if (loadMoreStatus === LoadMoreStatus.failed) return <MoreFailedFooter onPress={() => this.loadMore()} />;
    if (loadMoreStatus !== LoadMoreStatus.noMore || !this.showsEnd()) return null;
    return renderNoMoreData ? renderNoMoreData(data) : <NoMoreFooter />;
  }

  private renderEmptyArea(): ReactElement | undefined {
    const { isError, isShowEmptyComponent, containerHeight } = this.state;
    const { paged, onPressReload, errorContainerStyle, emptyContainerStyle } = this.props;
    const { renderEmptyComponent = paged && (() => <GroupErrorMakView style={styles.filled} />) } = this.props;
    const ownErrorView = onPressReload && (() => <GroupNetErrorView onReloadPress={onPressReload} />);
    const { renderErrorComponent = ownErrorView } = this.props;
    const render = isError ? renderErrorComponent : isShowEmptyComponent ? renderEmptyComponent : undefined;
    if (!render) return undefined;
    const style = isError ? errorContainerStyle : emptyContainerStyle;
    return <View style={[styles.emptyArea, { height: containerHeight }, style]}>{render()}</View>;
  }

  private readonly renderRow = ({ item, index }: { item: unknown; index: number }) => (
    <KeptDrawing
      item={item}
      index={index}
      draw={() => this.props.renderItem?.(item as Line, index, index === this.state.data.length - 1)}
      drawnBy={this.props.drawnBy}
      rows={this.state.data}
      isPaged={this.props.paged !== undefined}
    />
  );

  override render(): ReactNode {
    const {
      renderItem: _renderItem,
      data: _data,
      paged: _paged,
      onLoadMore,
      onRefresh,
      onPressReload: _onPressReload,
      renderEmptyComponent: _renderEmptyComponent,
      emptyContainerStyle: _emptyContainerStyle,
      renderErrorComponent: _renderErrorComponent,
      errorContainerStyle: _errorContainerStyle,
      renderLoadingMore: _renderLoadingMore,
      renderNoMoreData: _renderNoMoreData,
      moduleCode: _moduleCode,
      extendTrackData: _extendTrackData,
      ContainerPageView = this.defaultContainer,
      scrollEnabled: _scrollEnabled,
      drawnBy,
      style,
      ...platformProps
    } = this.props;
    const { refreshing, scrollEnabled, loading } = this.state;
    const Container = ContainerPageView as ComponentType<ContainerProps>;
    return (
      <View style={[styles.container, style]} onLayout={this.handleLayout}>
        <Container
          ref={this.list}
          data={this.shownRows}
          extraData={drawnBy}
          showsVerticalScrollIndicator={false}
          onEndReachedThreshold={0.1}
          initialNumToRender={15}
          maxToRenderPerBatch={10}
          keyExtractor={keyOfIndex}
          scrollEventThrottle={16}
          scrollEnabled={scrollEnabled}
          refreshControl={onRefresh && <ListRefreshControl refreshing={refreshing} onRefresh={this.handleRefresh} />}
          onEndReached={onLoadMore && this.handleEndReached}
          ListFooterComponent={<>{this.renderFooter()}</>}
          ListEmptyComponent={this.renderEmptyArea()}
          onViewableItemsChanged={this.handleViewableItemsChanged}
          onScrollToIndexFailed={this.handleScrollFailure}
          {...this.platformSettings}
          {...(platformProps as Partial<ContainerProps>)}
          renderItem={this.renderRow}
        />
        {loading && <LoadingCover />}
      </View>
    );
  }
}

export const ListView = drawnByScreen(ListViewClass);
export type ListView<Row = unknown> = ListViewClass<Row>;

const styles = StyleSheet.create({
  container: { flex: 1 },
  filled: { height: '100%' },
  emptyArea: { backgroundColor: '#FFF' },
});
