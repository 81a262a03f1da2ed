import { Component, createRef, type ReactElement, type ReactNode } from 'react';
import { type LayoutChangeEvent, SectionList, type SectionListProps, StyleSheet, View } from 'react-native';
import { GroupErrorMakView } from '../basic/GroupErrorMakView';
import { GroupNetErrorView } from '../basic/GroupNetErrorView';
import { EndInSight } from './EndInSight';
import { type DrawnByScreen, drawnByScreen, KeptDrawing } from './KeptDrawing';
import { keyOfIndex } from './keyOfIndex';
import { LoadingMoreFooter, MoreFailedFooter, NoMoreFooter } from './ListFooters';
import type { SeenRows } from './ListView';
import { LoadingCover } from './LoadingView';
import type { PagedRows } from './PagedList';
import { RowFinder, type ScrollFailure } from './RowFinder';
import { ListRefreshControl } from './refresh/ListRefreshControl';
import type { TrackSettings } from './tracking/ListItemTracker';
import { SectionItemTracker } from './tracking/SectionItemTracker';

interface ListSection<Row> {
  title?: unknown;
  data: Row[];
}

type PlatformProps<Row, Section> = Omit<
  SectionListProps<Row, Section>,
  'sections' | 'renderItem' | 'onRefresh' | 'onLayout' | 'refreshing'
>;

interface VLKSectionListProps<Row, Section> extends PlatformProps<Row, Section>, TrackSettings, DrawnByScreen {
  sections: Section[];
  /** The state of a `PagedList`, in place of the methods that show one. The screen makes sections of its rows. */
  paged?: PagedState;
  /** What the other lists have; `onEndReached` is the same. */
  onLoadMore?: () => void;
  /** Loads anew after a failure; only the list's own error view needs it. */
  onPressReload?: () => void;
  renderItem?: (info: { item: Row; index: number; section: Section }) => ReactNode;
  renderErrorComponent?: () => ReactNode;
  renderEmptyComponent?: () => ReactNode;
  /** There is nothing to show: the screen has its answer. */
  isShowEmptyComponent?: boolean;
  refreshing?: boolean;
  onRefresh?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

type LoadStatus = 'NORMAL' | 'LOADING' | 'FAILED' | 'NO_MORE';

interface VLKSectionListState {
  containerHeight: number;
  loadStatus: LoadStatus;
  isError: boolean;
  loading: boolean;
  /** The rows of the latest answer. The screen may add to its own sections, or make new ones on every draw. */
  answer: readonly unknown[];
}

type ScrollPlace = Parameters<SectionList['scrollToLocation']>[0];
type PagedState = Pick<PagedRows<unknown>, 'status' | 'hasMore'>;
type Sections = readonly ListSection<unknown>[];

const rowsOf = (sections: Sections): readonly unknown[] => sections.flatMap(({ data }) => data);

/** Rows in sections. It asks for more through `onEndReached`, once for each answer. */
class VLKSectionListClass<Row = unknown, Section extends ListSection<Row> = ListSection<Row>> extends Component<
  VLKSectionListProps<Row, Section>,
  VLKSectionListState
> {
  override state: VLKSectionListState = {
    containerHeight: 0,
    loadStatus: 'NORMAL',
    isError: false,
    loading: false,
    answer: [],
  };

  private readonly list = createRef<SectionList<Row, Section>>();
  private readonly tracker = new SectionItemTracker<Section>();
  private readonly end = new EndInSight();
  private readonly finder = new RowFinder();
  private wantedPlace: ScrollPlace | undefined;

  /** New rows are the answer to whatever was asked for. */
  static getDerivedStateFromProps(
    { sections }: { sections: Sections },
    { answer, loadStatus }: VLKSectionListState,
  ): Partial<VLKSectionListState> | null {
    const rows = rowsOf(sections);
    if (rows.length === answer.length && rows.every((row, index) => row === answer[index])) return null;
    return { answer: rows, isError: false, loadStatus: loadStatus === 'LOADING' ? 'NORMAL' : loadStatus };
  }

  override componentDidMount(): void {
    if (this.props.paged) this.showPaged(this.props.paged);
  }

  override componentDidUpdate({ paged }: VLKSectionListProps<Row, Section>, state: VLKSectionListState): void {
    if (this.props.paged && this.props.paged !== paged) this.showPaged(this.props.paged);
    if (this.state !== state) this.end.update(this.state.answer.length, () => this.askForMore({ distanceFromEnd: 0 }));
  }

  override componentWillUnmount(): void {
    this.end.stop();
    this.finder.stop();
  }

  /** A first page is under way; after it there may be more again. */
  showLoading(): void {
    this.setState({ loading: true, isError: false, loadStatus: 'NORMAL' });
  }

  hideLoading(): void {
    this.setState({ loading: false });
  }

  showError(): void {
    this.setState({ isError: true, loadStatus: 'NORMAL' });
  }

  showNoMore(): void {
    this.setState({ loadStatus: 'NO_MORE' });
  }

  /** Shows the state of a `PagedList`; its rows come in sections that the screen makes of them. */
  showPaged({ status, hasMore }: PagedState): void {
    const loadStatus: Partial<Record<PagedState['status'], LoadStatus>> = {
      loadingMore: 'LOADING',
      moreFailed: 'FAILED',
      ready: hasMore ? 'NORMAL' : 'NO_MORE',
    };
    this.setState({
      loading: status === 'loading',
      isError: status === 'failed',
      loadStatus: loadStatus[status] ?? this.state.loadStatus,
    });
  }

  // ---- Scrolling ----

  scrollToLocation(place: ScrollPlace): void {
    this.wantedPlace = place;
    this.list.current?.scrollToLocation(place);
  }

  private readonly handleScrollFailure = (failure: ScrollFailure): void => {
    const scrollNear = (y: number) => this.list.current?.getScrollResponder()?.scrollTo({ y, animated: false });
    this.finder.find(failure, scrollNear, () => this.wantedPlace && this.scrollToLocation(this.wantedPlace));
  };

  private readonly askForMore = (info: { distanceFromEnd: number }): boolean => {
    const { loadStatus, answer } = this.state;
    const canAsk = this.canLoadMore && loadStatus === 'NORMAL' && answer.length > 0;
    if (canAsk) this.loadMore(info);
    return canAsk;
  };

  private get canLoadMore(): boolean {
    return Boolean(this.props.onEndReached ?? this.props.onLoadMore);
  }

  private loadMore(info: { distanceFromEnd: number }): void {
    const { onEndReached, onLoadMore } = this.props;
    this.setState({ loadStatus: 'LOADING' }, () => (onEndReached ? onEndReached(info) : onLoadMore?.()));
  }

  private readonly handleLayout = (event: LayoutChangeEvent): void => {
    const { height } = event.nativeEvent.layout;
    this.setState(({ containerHeight }) => (height > containerHeight ? { containerHeight: height } : null));
    this.props.onLayout?.(event);
  };

  private readonly handleViewableItemsChanged = ({ changed, viewableItems }: SeenRows): void => {
    const { sections } = this.props;
    // Section headers and footers have no index.
    const last = viewableItems.findLast(({ index }) => typeof index === 'number');
    const before = sections.slice(0, Math.max(0, sections.indexOf(last?.section as Section)));
    this.end.see(before.reduce((count, { data }) => count + data.length, last?.index ?? -1));
    this.tracker.toTrackCell(changed, sections, this.props);
  };

  private renderFooter(): ReactElement | undefined {
    if (this.props.sections.length === 0) return undefined;
    const { loadStatus } = this.state;
    if (loadStatus === 'LOADING') return <LoadingMoreFooter />;
    if (loadStatus === 'FAILED') return <MoreFailedFooter onPress={() => this.loadMore({ distanceFromEnd: 0 })} />;
    return loadStatus === 'NO_MORE' ? <NoMoreFooter /> : undefined;
  }

  private renderArea(content: ReactNode): ReactElement {
    return <View style={{ height: this.state.containerHeight }}>{content}</View>;
  }

  private renderList(): ReactNode {
    const {
      renderItem: _renderItem,
      renderErrorComponent: _renderErrorComponent,
      paged,
      renderEmptyComponent = paged && (() => <GroupErrorMakView style={styles.filled} />),
      isShowEmptyComponent = paged?.status === 'ready',
      moduleCode: _moduleCode,
      extendTrackData: _extendTrackData,
      refreshing = paged?.status === 'refreshing',
      onRefresh,
      onPressReload: _onPressReload,
      onLoadMore: _onLoadMore,
      onEndReached: _onEndReached,
      onLayout: _onLayout,
      ListFooterComponent,
      ...platformProps
    } = this.props;
    return (
      <SectionList<Row, Section>
        showsVerticalScrollIndicator={false}
        onEndReachedThreshold={0.1}
        initialNumToRender={15}
        stickySectionHeadersEnabled={false}
        keyExtractor={keyOfIndex}
        extraData={this.props.drawnBy}
        refreshControl={onRefresh && <ListRefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        {...platformProps}
        ref={this.list}
        renderItem={this.renderRow}
        onEndReached={this.canLoadMore ? this.askForMore : undefined}
        ListFooterComponent={ListFooterComponent ?? this.renderFooter()}
        ListEmptyComponent={isShowEmptyComponent ? this.renderArea(renderEmptyComponent?.()) : undefined}
        onViewableItemsChanged={this.handleViewableItemsChanged}
        onScrollToIndexFailed={this.handleScrollFailure}
      />
    );
  }

  private readonly renderRow = ({ item, index, section }: { item: Row; index: number; section: Section }) => (
    <KeptDrawing
      item={item}
      index={index}
      draw={() => this.props.renderItem?.({ item, index, section })}
      drawnBy={this.props.drawnBy}
      rows={section}
      isPaged={this.props.paged !== undefined}
    />
  );

  override render(): ReactNode {
    const { isError, loading } = this.state;
    const { onPressReload } = this.props;
    const ownErrorView = onPressReload && (() => <GroupNetErrorView onReloadPress={onPressReload} />);
    const { renderErrorComponent = ownErrorView } = this.props;
    return (
      <View style={styles.container} onLayout={this.handleLayout}>
        {isError && renderErrorComponent ? renderErrorComponent() : this.renderList()}
        {loading && <LoadingCover />}
      </View>
    );
  }
}

export const VLKSectionList = drawnByScreen(VLKSectionListClass);
export type VLKSectionList<Row = unknown, Section extends ListSection<Row> = ListSection<Row>> = VLKSectionListClass<
  Row,
  Section
>;

const styles = StyleSheet.create({
  container: { flex: 1 },
  filled: { height: '100%' },
});
