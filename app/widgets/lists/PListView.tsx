import { type ReactNode, type Ref, useContext, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { reasonOf } from '@/framework';
import { Empty, EmptyStandsAlone } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { PageHasLoaded } from '@/widgets/basic/Page';
import { type ListContainer, ListCore } from './ListCore';
import { NOTHING_LOADED, type PagedRows } from './PagedList';
import { ListItemTracker, type TrackSettings } from './tracking/ListItemTracker';
import { useShownPages } from './useShownPages';

type PlatformProps<Row> = Omit<
  FlatListProps<Row>,
  'data' | 'renderItem' | 'onRefresh' | 'refreshing' | 'onEndReached' | 'ListEmptyComponent' | 'onViewableItemsChanged'
>;

export interface PListViewProps<Row> extends PlatformProps<Row>, TrackSettings {
  ref?: Ref<FlatList<Row>>;
  /** What a `PagedList` has; in place of the properties that tell rows and states. */
  paged?: PagedRows<Row>;
  data?: Row[];
  renderItem?: (info: { item: Row; index: number }) => ReactNode;
  hasMoreData?: boolean;
  onLoadMore?: () => void;
  /** The next page has failed: the footer offers to ask for it again. */
  loadMoreFailed?: boolean;
  refreshing?: boolean;
  onRefresh?: () => void;
  /** Loads anew after a failure. Without it the list's own error view refreshes. */
  onPressReload?: () => void;
  showLoadingView?: boolean;
  /** Where the loading cover begins, so that a header above it stays visible. */
  paddingTop?: number;
  showEmptyView?: boolean;
  /** The empty view waits until the screen has answered, unless its page only draws the list after that. */
  checkHasLoadData?: boolean;
  showErrorView?: boolean;
  renderEmptyView?: () => ReactNode;
  renderErrorView?: () => ReactNode;
  renderLoadingMore?: () => ReactNode;
  renderNoMoreData?: () => ReactNode;
  /** No line at the end of the list. */
  hideBottomView?: boolean;
  ContainerPageView?: ListContainer;
}

const pagedProps = <Row,>({ rows, status }: PagedRows<Row>) => ({
  data: rows,
  refreshing: status === 'refreshing',
  showLoadingView: status === 'loading',
  // Only an answer brings other rows.
  checkHasLoadData: rows === NOTHING_LOADED.rows,
});

/** The list that a screen hands its rows and their state on every draw. */
export function PListView<Row>(given: PListViewProps<Row>) {
  const props = given.paged ? { ...given, ...pagedProps(given.paged) } : given;
  const {
    ref,
    paged,
    data,
    renderItem,
    hasMoreData: _hasMoreData,
    onLoadMore: _onLoadMore,
    loadMoreFailed: _loadMoreFailed,
    refreshing = false,
    onRefresh,
    onPressReload = onRefresh,
    showLoadingView = false,
    paddingTop = 0,
    showEmptyView = true,
    showErrorView: _showErrorView,
    renderEmptyView = () => <Empty />,
    renderErrorView = () => (
      <GroupNetErrorView
        detail={paged?.failure && (reasonOf(paged.failure) ?? '')}
        style={styles.error}
        onReloadPress={onPressReload}
      />
    ),
    renderLoadingMore,
    renderNoMoreData,
    hideBottomView = false,
    ContainerPageView = FlatList,
    moduleCode,
    extendTrackData,
    ListFooterComponent,
    progressViewOffset,
    ...platformProps
  } = props;
  const hasPageLoaded = useContext(PageHasLoaded);
  const { checkHasLoadData = !hasPageLoaded } = props;
  const [tracker] = useState(() => new ListItemTracker({ moduleCode, extendTrackData }));
  const [first] = useState({ data, showLoadingView });
  const [hasAnswered, setHasAnswered] = useState(false);
  if (!hasAnswered && (data !== first.data || showLoadingView !== first.showLoadingView)) setHasAnswered(true);
  const { shown, loadMore } = useShownPages(given);

  const core = useRef<ListCore>(null);
  useImperativeHandle(ref, () => core.current?.list.current as unknown as FlatList<Row>);
  return (
    <ListCore
      ref={core}
      Container={ContainerPageView}
      shown={shown}
      count={data?.length ?? 0}
      rows={data}
      drawnBy={given}
      isPaged={paged !== undefined}
      draw={(row) => renderItem?.(row)}
      onSeen={(changed) => tracker.toTrackCell(changed)}
      onLoadMore={loadMore}
      loadsAhead
      loadingColor="#000"
      renderLoadingMore={renderLoadingMore}
      renderNoMoreData={renderNoMoreData ?? (hideBottomView ? () => null : undefined)}
      refreshing={refreshing}
      onRefresh={onRefresh}
      progressViewOffset={progressViewOffset}
      renderEmpty={
        showEmptyView && (!checkHasLoadData || hasAnswered)
          ? () => <EmptyStandsAlone value={!platformProps.ListHeaderComponent}>{renderEmptyView()}</EmptyStandsAlone>
          : undefined
      }
      renderError={renderErrorView}
      isCovered={showLoadingView}
      coverTop={paddingTop}
      platform={{ ...platformProps, data, ...(ListFooterComponent && { ListFooterComponent }) }}
    />
  );
}

/** On small phones the button to load again has to stand in the window. */
const ERROR_SPACE = Math.max(0, Math.min(100, G_WIN_HEIGHT - 700));

const styles = StyleSheet.create({
  error: { paddingVertical: ERROR_SPACE },
});
