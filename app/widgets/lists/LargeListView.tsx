import { Image } from 'expo-image';
import { Component, type ComponentType, createRef, type ReactElement, type ReactNode, type RefAttributes } from 'react';
import {
  FlatList,
  type FlatListProps,
  type ImageStyle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '@/framework';
import type { ImageName } from '@/resources/images';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { drawLine } from './drawLine';
import { EndInSight } from './EndInSight';
import { type DrawnByScreen, drawnByScreen, KeptDrawing } from './KeptDrawing';
import { LargeListLoadingFooter, type LoadingStatus } from './LargeListLoadingFooter';
import type { ListContainer, SeenRows } from './ListView';
import { LoadingPicture } from './LoadingView';
import { type IndexPath, keepLine, type Line, placeColumns, placeSections } from './largeListLayout';
import type { PagedRows } from './PagedList';
import { PullArea } from './refresh/PullArea';
import { LargeListTracker } from './tracking/LargeListTracker';

interface LargeListSection<Row> {
  items: Row[];
}

type PlatformProps = Omit<FlatListProps<never>, 'data' | 'renderItem' | 'onRefresh' | 'numColumns' | 'onEndReached'>;

export interface LargeListViewProps<Row> extends PlatformProps, DrawnByScreen {
  renderIndexPath?: (path: IndexPath<Row>) => ReactNode;
  heightForIndexPath?: (path: IndexPath<Row>) => number;
  /** What a `PagedList` has; in place of the methods that show rows and states. */
  paged?: PagedRows<Row>;
  onLoadMore?: () => void;
  onRefresh?: () => void;
  /** Lays the rows out in columns, each row under the shortest one. */
  numColumns?: number;
  /** Rows come in sections, each under its header. */
  renderSection?: (section: number) => ReactNode;
  heightForSection?: (section: number) => number;
  renderHeader?: () => ReactNode;
  renderFooter?: () => ReactNode;
  renderEmpty?: () => ReactNode;
  emptyImage?: ImageName;
  emptyImageStyle?: StyleProp<ImageStyle>;
  emptyText?: string;
  emptyTextStyle?: StyleProp<TextStyle>;
  emptyContainer?: StyleProp<ViewStyle>;
  onPressReload?: () => void;
  renderErrorMaksView?: () => ReactNode;
  moduleCode?: string;
  ContainerPageView?: ListContainer;
}

interface LargeListViewState<Row> {
  data: LargeListSection<Row>[] | undefined;
  allLoaded: boolean;
  showLoading: boolean;
  isError: boolean;
  refreshing: boolean;
  loadingMore: 'no' | 'yes' | 'failed';
}

/** How many screens of rows are kept drawn. Rows of known height fill in fast, so that fewer do than usual. */
const WINDOW_SIZE = 9;
/** More of them would hold up the scrolling. */
const ROWS_AT_ONCE = 10;

/** The list for many rows whose heights are known, so that it never has to measure them. */
class LargeListViewClass<Row = unknown> extends Component<LargeListViewProps<Row>, LargeListViewState<Row>> {
  override state: LargeListViewState<Row> = {
    data: undefined,
    allLoaded: false,
    showLoading: false,
    isError: false,
    refreshing: false,
    loadingMore: 'no',
  };

  private readonly list = createRef<FlatList<Line<Row>>>();
  private readonly tracker = new LargeListTracker();
  private readonly end = new EndInSight();
  /** The rows of the `PagedList` that are shown. */
  private pagedRows: Row[] | undefined;
  private scrollOffset = 0;
  private headerHeight = 0;
  private lines: Line<Row>[] = [];
  private placedFor: { drawnBy?: object; data?: object } = {};

  override componentDidMount(): void {
    if (this.props.paged) this.showPaged(this.props.paged);
  }

  override componentDidUpdate({ paged }: LargeListViewProps<Row>, state: LargeListViewState<Row>): void {
    if (this.props.paged && this.props.paged !== paged) this.showPaged(this.props.paged);
    if (this.state !== state) this.end.update(this.lines.length, this.askForMore);
  }

  override componentWillUnmount(): void {
    this.end.stop();
  }

  // ---- Rows and states ----

  /** Takes a list of rows, or of sections when the list draws section headers. */
  reloadData(data: Row[] | LargeListSection<Row>[], allLoaded = false): void {
    this.setState({
      data: this.toSections(data),
      allLoaded,
      showLoading: false,
      isError: false,
      refreshing: false,
      loadingMore: 'no',
    });
  }

  private toSections(data: Row[] | LargeListSection<Row>[]): LargeListSection<Row>[] {
    return this.props.renderSection ? [...(data as LargeListSection<Row>[])] : [{ items: data as Row[] }];
  }

  showNoMore(): void {
    this.setState({ allLoaded: true });
  }

  hasMoreData(hasMore: boolean): void {
    this.setState({ allLoaded: !hasMore });
  }

  showLoading(): void {
    if (!this.state.data) this.setState({ showLoading: true });
  }

  showError(): void {
    this.setState({ isError: true, refreshing: false, loadingMore: 'no' });
  }

  /** Shows what a `PagedList` has. */
  showPaged({ rows, hasMore, status }: PagedRows<Row>): void {
    const isAnswer = status === 'ready' || status === 'moreFailed';
    const hasNewRows = isAnswer || rows !== this.pagedRows;
    this.pagedRows = rows;
    this.setState(({ data }) => ({
      // Before the first answer there is nothing, not even a header.
      data: hasNewRows && (isAnswer || data) ? this.toSections(rows) : data,
      allLoaded: !hasMore,
      showLoading: status === 'loading' && rows.length === 0,
      isError: status === 'failed',
      refreshing: status === 'refreshing',
      loadingMore: status === 'loadingMore' ? 'yes' : status === 'moreFailed' ? 'failed' : 'no',
    }));
  }

  getData(): Row[] | undefined {
    const { data } = this.state;
    return data?.length === 1 ? data[0]?.items : undefined;
  }

  scrollTo({ y }: { x?: number; y: number }, animated = true): void {
    this.list.current?.scrollToOffset({ offset: y, animated });
  }

  // ---- What the user does ----

  private readonly handleRefresh = (): void => {
    this.setState({ allLoaded: false, refreshing: true }, () => this.props.onRefresh?.());
  };

  private readonly askForMore = (): boolean => {
    const { allLoaded, refreshing, loadingMore } = this.state;
    const canAsk = this.props.onLoadMore && this.lines.length > 0 && !allLoaded && !refreshing && loadingMore === 'no';
    if (canAsk) this.loadMore();
    return Boolean(canAsk);
  };

  private readonly loadMore = (): void => {
    this.setState({ loadingMore: 'yes' }, () => this.props.onLoadMore?.());
  };

  private readonly handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    this.scrollOffset = event.nativeEvent.contentOffset.y;
    this.props.onScroll?.(event);
  };

  private readonly handleViewableItemsChanged = ({ changed, viewableItems }: SeenRows): void => {
    this.end.see(viewableItems.at(-1)?.index ?? -1);
    if (this.props.numColumns) return;
    for (const { item, isViewable } of changed) {
      for (const row of (item as Line<Row>).rows) this.tracker.track(row, isViewable, this.props.moduleCode);
    }
  };

  // ---- Layout ----

  private placeRows(): Line<Row>[] {
    const { data } = this.state;
    const { props } = this;
    if (this.placedFor.drawnBy === props.drawnBy && this.placedFor.data === data) return this.lines;
    this.placedFor = { drawnBy: props.drawnBy, data };
    const { numColumns, renderSection, heightForSection } = props;
    const heightOf = props.heightForIndexPath ?? (() => 0);
    const lines = numColumns
      ? placeColumns(data?.[0]?.items ?? [], numColumns, heightOf)
      : placeSections(data ?? [], heightOf, renderSection && (heightForSection ?? (() => 0)));
    this.lines = lines.map((line, index) => keepLine(this.lines[index], line));
    return this.lines;
  }

  /** Section headers stay at the top. The platform's list counts its own header too. */
  private findStickyRows(lines: Line<Row>[]): number[] {
    const { renderSection, renderHeader } = this.props;
    if (!renderSection) return [];
    const first = renderHeader ? 1 : 0;
    return lines.flatMap(({ headerOf }, index) => (headerOf === undefined ? [] : index + first));
  }

  private readonly getItemLayout = (_data: unknown, index: number) => {
    const { offset = 0, height = 0 } = this.lines[index] ?? {};
    return { index, length: height, offset: this.headerHeight + offset };
  };

  // ---- Drawing ----

  private renderEmpty(): ReactNode {
    const { renderEmpty, emptyImage = 'icon_no_data.png', emptyImageStyle, emptyContainer } = this.props;
    if (renderEmpty) return renderEmpty();
    const { emptyText = '哎，暂无数据', emptyTextStyle } = this.props;
    return (
      <View style={[styles.centred, emptyContainer]}>
        <Image
          source={G_IMAGE(emptyImage) as number}
          contentFit="contain"
          style={[styles.emptyImage, emptyImageStyle]}
        />
        <Text style={[styles.emptyText, emptyTextStyle]}> {emptyText}</Text>
      </View>
    );
  }

  private renderError(): ReactNode {
    const { renderErrorMaksView, onPressReload } = this.props;
    return renderErrorMaksView ? renderErrorMaksView() : <GroupNetErrorView onReloadPress={onPressReload} />;
  }

  /** What stands in the place of the rows, if anything does. */
  private renderInstead(): ReactNode {
    const { isError, showLoading, data } = this.state;
    if (isError) return this.renderError();
    if (showLoading) return <LoadingPicture size={90} style={styles.filled} />;
    return data && this.renderEmpty();
  }

  private renderLoadingFooter(): ReactNode {
    const { allLoaded, loadingMore } = this.state;
    if (!this.props.onLoadMore) return null;
    const status: Record<typeof loadingMore, LoadingStatus> = { no: 'waiting', yes: 'loading', failed: 'failed' };
    return <LargeListLoadingFooter status={allLoaded ? 'allLoaded' : status[loadingMore]} onRetry={this.loadMore} />;
  }

  private renderHeader(): ReactElement | undefined {
    const { renderHeader } = this.props;
    if (!renderHeader) return undefined;
    return (
      <View onLayout={({ nativeEvent }) => (this.headerHeight = nativeEvent.layout.height)}>{renderHeader()}</View>
    );
  }

  private renderFooter(): ReactElement {
    return (
      <>
        {this.props.renderFooter?.()}
        {this.renderLoadingFooter()}
      </>
    );
  }

  private readonly renderLine = ({ item, index }: { item: Line<Row>; index: number }) => (
    <KeptDrawing
      item={item}
      index={index}
      draw={() => drawLine(item, this.props)}
      drawnBy={this.props.drawnBy}
      rows={this.state.data}
      isPaged={this.props.paged !== undefined}
    />
  );

  override render(): ReactNode {
    const { isError, showLoading, data, refreshing } = this.state;
    const {
      renderIndexPath: _renderIndexPath,
      heightForIndexPath: _heightForIndexPath,
      onLoadMore,
      onRefresh,
      paged: _paged,
      numColumns,
      ContainerPageView = FlatList,
      style,
      contentContainerStyle,
      ...platformProps
    } = this.props;
    const lines = isError || showLoading ? [] : this.placeRows();
    // A header with choices stays while the chosen rows load, and when they can't be had.
    const hasHeader = data && (this.pagedRows || !(isError || showLoading));
    // Several sections show their headers, also when none of them has rows.
    const hasRows = lines.length > 1 || lines.some(({ rows }) => rows.length > 0);
    const Container = ContainerPageView as ComponentType<FlatListProps<Line<Row>> & RefAttributes<FlatList<Line<Row>>>>;
    const list = (
      <Container
        windowSize={WINDOW_SIZE}
        maxToRenderPerBatch={Math.ceil(ROWS_AT_ONCE / (numColumns ?? 1))}
        showsVerticalScrollIndicator={false}
        {...(platformProps as Partial<FlatListProps<Line<Row>>>)}
        ref={this.list}
        style={[styles.list, style]}
        contentContainerStyle={[!hasRows && styles.filled, contentContainerStyle]}
        data={hasRows ? lines : []}
        extraData={this.props.drawnBy}
        renderItem={this.renderLine}
        keyExtractor={(_line, index) => String(index)}
        getItemLayout={this.getItemLayout}
        stickyHeaderIndices={hasRows ? this.findStickyRows(lines) : []}
        ListHeaderComponent={hasHeader ? this.renderHeader() : undefined}
        ListFooterComponent={hasRows ? this.renderFooter() : undefined}
        ListEmptyComponent={<View style={styles.filled}>{this.renderInstead()}</View>}
        onEndReached={onLoadMore && this.askForMore}
        onViewableItemsChanged={this.handleViewableItemsChanged}
        bounces={!onRefresh}
        overScrollMode={onRefresh ? 'never' : 'auto'}
        scrollEventThrottle={16}
        onScroll={this.handleScroll}
      />
    );
    if (!onRefresh) return list;
    return (
      <PullArea
        refreshing={refreshing}
        onRefresh={this.handleRefresh}
        isAtTop={() => this.scrollOffset <= 0}
        top={this.props.progressViewOffset}
      >
        {list}
      </PullArea>
    );
  }
}

export const LargeListView = drawnByScreen(LargeListViewClass);
export type LargeListView<Row = unknown> = LargeListViewClass<Row>;

const styles = StyleSheet.create({
  list: { flex: 1 },
  filled: { flexGrow: 1 },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  emptyImage: { width: 200, height: 110 },
  emptyText: { marginTop: 26, paddingHorizontal: 30, fontSize: 14, textAlign: 'center', color: '#4D4D4D' },
});
