import {
  type ComponentType,
  type ReactNode,
  type Ref,
  type RefAttributes,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import { GroupErrorMakView } from '@/widgets/basic/GroupErrorMakView';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { PageHasLoaded } from '@/widgets/basic/Page';
import { EndInSight } from './EndInSight';
import { KeptDrawing } from './KeptDrawing';
import { keyOfIndex } from './keyOfIndex';
import { LoadingMoreFooter, MoreFailedFooter, NoMoreFooter } from './ListFooters';
import type { ListContainer, SeenRows } from './ListView';
import { LoadingCover } from './LoadingView';
import { NOTHING_LOADED, type PagedRows } from './PagedList';
import { RowFinder, type ScrollFailure } from './RowFinder';
import { ListRefreshControl } from './refresh/ListRefreshControl';
import { ListItemTracker, type TrackSettings } from './tracking/ListItemTracker';
import { usePageRequests } from './usePageRequests';

type PlatformProps<Row> = Omit<FlatListProps<Row>, 'data' | 'renderItem' | 'onRefresh' | 'refreshing'>;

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

const pagedProps = <Row,>({ rows, hasMore, status }: PagedRows<Row>) => ({
  data: rows,
  hasMoreData: hasMore,
  loadMoreFailed: status === 'moreFailed',
  refreshing: status === 'refreshing',
  showLoadingView: status === 'loading',
  showErrorView: status === 'failed',
  // Only an answer brings other rows.
  checkHasLoadData: rows === NOTHING_LOADED.rows,
});

/** The list that a screen hands its rows and their state on every draw. */
export function PListView<Row>(given: PListViewProps<Row>) {
  const props = given.paged ? { ...given, ...pagedProps(given.paged) } : given;
  const {
    ref,
    paged: _paged,
    data,
    renderItem,
    hasMoreData = false,
    onLoadMore,
    loadMoreFailed = false,
    refreshing = false,
    onRefresh,
    onPressReload = onRefresh,
    showLoadingView = false,
    paddingTop = 0,
    showEmptyView = true,
    showErrorView = false,
    renderEmptyView,
    renderErrorView,
    renderLoadingMore,
    renderNoMoreData,
    hideBottomView = false,
    ContainerPageView = FlatList,
    moduleCode,
    extendTrackData,
    style,
    ListFooterComponent,
    progressViewOffset,
    ...platformProps
  } = props;
  const hasPageLoaded = useContext(PageHasLoaded);
  const { checkHasLoadData = !hasPageLoaded } = props;
  const [tracker] = useState(() => new ListItemTracker({ moduleCode, extendTrackData }));
  const [end] = useState(() => new EndInSight());
  const [finder] = useState(() => new RowFinder());
  const [handleViewableItemsChanged] = useState(() => ({ changed, viewableItems }: SeenRows) => {
    end.see(viewableItems.at(-1)?.index ?? -1);
    tracker.toTrackCell(changed);
  });
  const [first] = useState({ data, showLoadingView });
  const [hasAnswered, setHasAnswered] = useState(false);
  if (!hasAnswered && (data !== first.data || showLoadingView !== first.showLoadingView)) setHasAnswered(true);

  const canLoadMore = hasMoreData && !refreshing && !loadMoreFailed;
  const { ask, isPageMissing } = usePageRequests({ data, showLoadingView, canLoadMore, onLoadMore });
  useEffect(() => end.update(data?.length ?? 0, () => !isPageMissing && ask()));
  useEffect(
    () => () => {
      end.stop();
      finder.stop();
    },
    [end, finder],
  );

  const list = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => list.current as FlatList<Row>);
  const handleScrollFailure = (failure: ScrollFailure): void =>
    finder.find(
      failure,
      (offset) => list.current?.scrollToOffset({ offset, animated: false }),
      () => list.current?.scrollToIndex({ index: failure.index }),
    );

  const renderFooter = (): ReactNode => {
    if (!data?.length) return null;
    if (loadMoreFailed) return <MoreFailedFooter onPress={onLoadMore} />;
    if (isPageMissing && !renderLoadingMore) return <MoreFailedFooter onPress={ask} />;
    if (hasMoreData) return renderLoadingMore ? renderLoadingMore() : <LoadingMoreFooter color="#000" />;
    if (renderNoMoreData) return renderNoMoreData();
    return hideBottomView ? null : <NoMoreFooter />;
  };

  const renderEmptyArea = (): ReactNode => {
    if (showErrorView) {
      return renderErrorView ? (
        renderErrorView()
      ) : (
        <GroupNetErrorView style={styles.error} onReloadPress={onPressReload} />
      );
    }
    // While rows are being loaded nobody knows whether there are none.
    if (!showEmptyView || showLoadingView || (checkHasLoadData && !hasAnswered)) return null;
    return renderEmptyView ? renderEmptyView() : <GroupErrorMakView style={styles.empty} />;
  };

  const Container = ContainerPageView as ComponentType<FlatListProps<Row> & RefAttributes<FlatList<Row>>>;
  return (
    <View style={styles.container}>
      <Container
        ref={list}
        onScrollToIndexFailed={handleScrollFailure}
        showsVerticalScrollIndicator={false}
        onEndReachedThreshold={0.1}
        initialNumToRender={15}
        style={style}
        refreshControl={
          onRefresh && (
            <ListRefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={progressViewOffset} />
          )
        }
        extraData={given}
        keyExtractor={keyOfIndex}
        {...platformProps}
        data={data}
        renderItem={({ item, index }) => (
          <KeptDrawing
            item={item}
            index={index}
            draw={() => renderItem?.({ item, index })}
            drawnBy={given}
            rows={data}
            isPaged={given.paged !== undefined}
          />
        )}
        onEndReached={ask}
        ListFooterComponent={ListFooterComponent ?? <>{renderFooter()}</>}
        ListEmptyComponent={<View>{renderEmptyArea()}</View>}
        onViewableItemsChanged={handleViewableItemsChanged}
      />
      {showLoadingView && <LoadingCover top={paddingTop} />}
    </View>
  );
}

/** On small phones the button to load again has to stand in the window. */
const ERROR_SPACE = Math.max(0, Math.min(100, G_WIN_HEIGHT - 700));

const styles = StyleSheet.create({
  container: { flex: 1 },
  empty: { height: 'auto', paddingVertical: 100 },
  error: { paddingVertical: ERROR_SPACE },
});
