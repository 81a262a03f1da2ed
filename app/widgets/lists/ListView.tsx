/*
 * Holds the rows and status of a paged list and hands them to `ListCore`, which does the drawing.
 * The state comes from one of two places: a `paged` object, or what the screen last told through
 * methods such as `reloadData`, kept in `state.told`. On each draw the rows become lines through
 * `toLines`, and count, rows and the last-row check are taken from those lines. Requests run the
 * other way: `ListCore` asks for a page, the status turns to `loadingMore`, and then the screen's
 * callback runs.
 */
import type { ReactNode } from 'react';
import { Animated, type FlatListProps, type StyleProp, type ViewStyle } from 'react-native';
import { type DrawnByScreen, drawnByScreen } from './KeptDrawing';
import { type EndReachedInfo, type ListContainer, ListCore, standingStatus } from './ListCore';
import type { PagedRows } from './PagedList';
import { ScrolledList } from './ScrolledList';
import { ListItemTracker, type TrackSettings } from './tracking/ListItemTracker';

type PlatformProps = Omit<FlatListProps<never>, 'data' | 'renderItem' | 'onRefresh' | 'keyExtractor' | 'getItemLayout'>;

/**
 * `Row` is what one line of the platform's list holds, `PagedRow` what a `PagedList` holds. The
 * class passes `Line` and `Row` for them, so the two differ where a subclass groups rows.
 */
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
  /**
   * Not drawn while the status is `waiting`, so a list that was told nothing yet doesn't look
   * empty.
   */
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

/** The list for data that comes by pages. It asks for pages through its callbacks and gets them through its methods. */
export class ListViewClass<
  Row = unknown,
  /** What the platform's list has in one row. */
  Line = Row,
  Props extends ListViewProps<Line, Row> = ListViewProps<Line, Row>,
> extends ScrolledList<Row, Props> {
  /**
   * Built once from the first props; `onSeen` hands it the current ones before each report.
   */
  private readonly tracker = new ListItemTracker(this.props);

  // ---- What the lists built on this one do otherwise ----

  protected toLines(rows: Row[]): Line[] {
    // The cast holds only while `Line` is `Row`. A subclass with other lines has to override this,
    // or `renderItem` gets bare rows.
    return rows as unknown[] as Line[];
  }

  protected readonly container: ListContainer = Animated.FlatList;
  protected readonly endsAlways: boolean = false;
  /**
   * Spread after the defaults and before the screen's own props, so the screen wins over a
   * subclass.
   */
  protected readonly platformSettings: Partial<PlatformProps> = {};

  // ---- Rows and states ----

  protected override firstRows(): Row[] {
    return (this.props.data ?? []) as unknown[] as Row[];
  }

  reloadData(rows: Row[]): void {
    // The copy keeps later changes to the caller's array out of the list. `hasMore` is true even
    // for a short page; the end has to be told separately.
    this.tell({ rows: [...rows], hasMore: true, status: 'ready' });
  }

  reloadDataAndNoMore(rows: Row[]): void {
    this.tell({ rows: [...rows], hasMore: false, status: 'ready' });
  }

  showNoMoreDataView(): void {
    this.tellMore(false);
  }

  /** The rows stay; the footer offers to try the next page again. */
  showLoadMoreFailed(): void {
    // `ListCore` asks by itself only while `ready` or `waiting`, so this status stops it until the
    // footer is pressed.
    this.tell({ status: 'moreFailed' });
  }

  showErrorView(): void {
    // The rows go too, because the error view stands in the place of rows.
    this.tell({ rows: [], hasMore: true, status: 'failed' });
  }

  private readonly handleRefresh = (): void => {
    const { status } = this.props.paged ?? this.state.told;
    // A pull during a refresh or while the next page loads is ignored, so `onRefresh` isn't called
    // on top of either.
    if (status !== 'refreshing' && status !== 'loadingMore') this.tellRefresh(this.props.onRefresh);
  };

  // ---- Drawing ----

  override render(): ReactNode {
    // What is named here is kept out of `platformProps`, which goes on to the platform's list.
    // `scrollEnabled` is dropped because `state.isScrollable` decides instead.
    const {
      renderItem,
      data,
      paged,
      onLoadMore,
      onRefresh,
      onPressReload,
      renderEmptyComponent = paged && this.renderOwnEmpty,
      emptyContainerStyle,
      renderErrorComponent = onPressReload && this.renderOwnError,
      errorContainerStyle,
      renderLoadingMore,
      renderNoMoreData,
      moduleCode: _moduleCode,
      extendTrackData: _extendTrackData,
      ContainerPageView = this.container,
      scrollEnabled: _scrollEnabled,
      drawnBy,
      style,
      ...platformProps
    } = this.props;
    const shown = paged ?? this.state.told;
    // A refresh that began on a failed list has status `refreshing` and before `failed`; this
    // gives `failed`, so the error view and its style stay until the answer.
    const standing = standingStatus(shown);
    const lines = this.toLines(shown.rows);
    return (
      <ListCore
        ref={this.core}
        Container={ContainerPageView}
        shown={shown}
        count={lines.length}
        rows={lines}
        drawnBy={drawnBy}
        isPaged={paged !== undefined}
        draw={({ item, index }) => renderItem?.(item, index, index === lines.length - 1)}
        onSeen={(changed) => {
          this.tracker.settings = this.props;
          this.tracker.toTrackCell(changed);
        }}
        onLoadMore={onLoadMore && ((info) => this.tell({ status: 'loadingMore' }, () => onLoadMore(info)))}
        renderLoadingMore={renderLoadingMore && (() => renderLoadingMore(lines))}
        renderNoMoreData={renderNoMoreData && (() => renderNoMoreData(lines))}
        endsAlways={this.endsAlways}
        refreshing={shown.status === 'refreshing'}
        onRefresh={onRefresh && this.handleRefresh}
        renderEmpty={standing === 'waiting' ? undefined : renderEmptyComponent}
        renderError={renderErrorComponent}
        insteadStyle={(height) => [
          { height, backgroundColor: '#FFF' },
          standing === 'failed' ? errorContainerStyle : emptyContainerStyle,
        ]}
        isCovered={this.state.isCovered || shown.status === 'loading'}
        style={style}
        platform={{
          data: data ?? lines,
          scrollEventThrottle: 16,
          scrollEnabled: this.state.isScrollable,
          ...this.platformSettings,
          ...platformProps,
        }}
      />
    );
  }
}

export const ListView = drawnByScreen(ListViewClass);
export type ListView<Row = unknown> = ListViewClass<Row>;
