/*
 * Draws long lists whose row heights are told beforehand. Rows come from a PagedList or from the
 * methods, are laid out into lines by placeRows, and go to ListCore as the platform list's data;
 * getItemLayout answers from the same lines. The layout is kept until the screen draws again or
 * the rows are another array. The status decides whether lines, a loading picture, an error or the
 * empty view appears, and the footer shows how loading further pages stands.
 */
import type { ReactElement, ReactNode } from 'react';
import {
  FlatList,
  type FlatListProps,
  type ImageStyle,
  type ListViewToken,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { ImageName } from '@/resources/images';
import { Empty } from '../basic/Empty';
import { drawLine } from './drawLine';
import { type DrawnByScreen, drawnByScreen } from './KeptDrawing';
import { LargeListLoadingFooter } from './LargeListLoadingFooter';
import { type ListContainer, ListCore, standingStatus } from './ListCore';
import { LoadingPicture } from './LoadingView';
import { type IndexPath, keepLine, type Line, placeColumns, placeSections } from './largeListLayout';
import type { PagedRows } from './PagedList';
import { PullArea } from './refresh/PullArea';
import { ToldList } from './ToldList';
import { LargeListTracker } from './tracking/LargeListTracker';

interface LargeListSection<Row> {
  items: Row[];
}

/**
 * The items are typed never because the platform's list gets lines, not the caller's rows. The
 * omitted props are declared anew below or filled by the class.
 */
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

/** How many screens of rows are kept drawn. Rows of known height fill in fast, so that fewer do than usual. */
const WINDOW_SIZE = 9;
/** More of them would hold up the scrolling. */
const ROWS_AT_ONCE = 10;
/** In windows before the end. The platform's list also draws the more eagerly the larger it is. */
const END_THRESHOLD = 2;

/** The list for many rows whose heights are known, so that it never has to measure them. */
class LargeListViewClass<Row = unknown> extends ToldList<Row | LargeListSection<Row>, LargeListViewProps<Row>> {
  private readonly tracker = new LargeListTracker();
  /**
   * A plain field, so that scrolling doesn't draw the list again; the pull area reads it when it
   * needs it.
   */
  private scrollOffset = 0;
  /**
   * Stays 0 until the header has been measured.
   */
  private headerHeight = 0;
  private lines: Line<Row>[] = [];
  /**
   * What the kept lines were laid out for; placeRows compares both by identity.
   */
  private placedFor: { drawnBy?: object; rows?: object } = {};
  /** Before the first answer there is nothing, not even a header. */
  private hasHeader = false;

  /**
   * With paged, rows and status are read from there, and state.told isn't what is drawn.
   */
  private get shown() {
    return this.props.paged ?? this.state.told;
  }

  // ---- Rows and states ----

  /** Takes a list of rows, or of sections when the list draws section headers. */
  reloadData(data: Row[] | LargeListSection<Row>[], allLoaded = false): void {
    // A new array is needed because placeRows lays out again only for another array, and a caller
    // may hand over the same one with more rows in it.
    this.tell({ rows: [...data], hasMore: !allLoaded, status: 'ready' });
  }

  showNoMore(): void {
    this.tellMore(false);
  }

  hasMoreData(hasMore: boolean): void {
    this.tellMore(hasMore);
  }

  override showLoading(): void {
    // Only a list that has had no answer yet changes to loading; otherwise the loading picture
    // would take the place of rows already shown.
    if (this.state.told.status === 'waiting') this.tell({ status: 'loading' });
  }

  showError(): void {
    // A failure told this way removes the header until rows or the empty view are shown again. One
    // that comes through paged leaves it standing.
    this.hasHeader = false;
    this.tell({ status: 'failed' });
  }

  getData(): Row[] | undefined {
    const { sections } = this;
    // Undefined before the first answer, and when there are several sections or none, since no
    // single list of rows would stand for them.
    return sections.length === 1 && this.shown.status !== 'waiting' ? sections[0]?.items : undefined;
  }

  private get sections(): LargeListSection<Row>[] {
    const { rows } = this.shown;
    // The same array is read in two ways: renderSection alone decides whether its entries are
    // sections or rows. Plain rows become one section, so the layout deals with sections only.
    return this.props.renderSection ? (rows as LargeListSection<Row>[]) : [{ items: rows as Row[] }];
  }

  scrollTo({ y }: { x?: number; y: number }, animated = true): void {
    // Only y counts, measured from the top of the content, the header included.
    this.core.current?.list.current?.scrollToOffset({ offset: y, animated });
  }

  // ---- What the user does ----

  private readonly handleRefresh = (): void => this.tellRefresh(() => this.props.onRefresh?.(), true);

  /**
   * Used both at the end of the list and by the footer's retry, where the new status turns the
   * failure text back into the loading one.
   */
  private readonly loadMore = (): void => this.tell({ status: 'loadingMore' }, () => this.props.onLoadMore?.());

  private readonly handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    this.scrollOffset = event.nativeEvent.contentOffset.y;
    // handleScroll takes the place of the caller's onScroll on the platform's list, so the event
    // must be passed on here.
    this.props.onScroll?.(event);
  };

  private readonly track = (changed: ListViewToken[]): void => {
    for (const { item, isViewable } of changed) {
      // The platform's list reports lines, while tracking is by row. A line without rows tracks
      // nothing.
      for (const row of (item as Line<Row>).rows) this.tracker.track(row, isViewable, this.props.moduleCode);
    }
  };

  // ---- Layout ----

  private placeRows(): Line<Row>[] {
    const { props, sections } = this;
    const { rows } = this.shown;
    // Scrolling and changes of status keep both values, so they cost no layout. A drawing by the
    // screen brings a new drawnBy, as its height functions may give other results then.
    if (this.placedFor.drawnBy === props.drawnBy && this.placedFor.rows === rows) return this.lines;
    this.placedFor = { drawnBy: props.drawnBy, rows };
    const { numColumns, renderSection, heightForSection } = props;
    const heightOf = props.heightForIndexPath ?? (() => 0);
    // Columns take the rows of the first section only and have no section headers. Rows or headers
    // without a height function get the height 0.
    const lines = numColumns
      ? placeColumns(sections[0]?.items ?? [], numColumns, heightOf)
      : placeSections(sections, heightOf, renderSection && (heightForSection ?? (() => 0)));
    // Each new line is paired with the one that had its index before. A memoized line is spared a
    // drawing only if it gets the very same object.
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
    // With a header of 120, a line at offset 300 that is 80 high gives length 80 and offset 420.
    // An index past the lines gets the length 0.
    return { index, length: height, offset: this.headerHeight + offset };
  };

  // ---- Drawing ----

  private readonly renderOwnText = (): ReactNode => {
    const { emptyImage, emptyImageStyle, emptyText = '哎，暂无数据', emptyTextStyle, emptyContainer } = this.props;
    return (
      <Empty
        text={` ${emptyText}`}
        picture={emptyImage}
        pictureStyle={emptyImageStyle}
        textStyle={[styles.emptyText, emptyTextStyle]}
        style={emptyContainer}
      />
    );
  };

  private renderLoadingFooter(): ReactNode {
    const { status, hasMore } = this.shown;
    if (!this.props.onLoadMore) return null;
    // While more rows are expected, every status but moreFailed shows as loading, also between two
    // pages. Once hasMore is false, the status no longer matters.
    const loading = status === 'moreFailed' ? 'failed' : 'loading';
    return <LargeListLoadingFooter status={hasMore ? loading : 'allLoaded'} onRetry={this.loadMore} />;
  }

  private renderHeader(): ReactElement | undefined {
    const { renderHeader } = this.props;
    if (!renderHeader) return undefined;
    // The wrapper is there to measure the caller's header; getItemLayout adds that height to each
    // line's offset.
    return (
      <View onLayout={({ nativeEvent }) => (this.headerHeight = nativeEvent.layout.height)}>{renderHeader()}</View>
    );
  }

  /**
   * Puts the list into the area that handles pulling down. Being at the top is passed as a
   * function, because the offset changes without a drawing; an offset below 0 counts as the top
   * too.
   */
  private readonly wrap = (list: ReactElement): ReactElement => (
    <PullArea
      refreshing={this.shown.status === 'refreshing'}
      onRefresh={this.handleRefresh}
      isAtTop={() => this.scrollOffset <= 0}
      top={this.props.progressViewOffset}
    >
      {list}
    </PullArea>
  );

  override render(): ReactNode {
    const {
      onLoadMore,
      onRefresh,
      paged,
      numColumns,
      renderEmpty = this.renderOwnText,
      renderErrorMaksView = this.renderOwnError,
      ContainerPageView = FlatList,
      style,
      contentContainerStyle,
      drawnBy,
      renderFooter,
      ...platformProps
    } = this.props;
    const { shown } = this;
    const { rows } = shown;
    const status = standingStatus(shown);
    const isInstead = status === 'failed' || status === 'loading';
    // A header with choices stays while the chosen rows load, and when they can't be had.
    this.hasHeader ||= !isInstead && status !== 'waiting';
    // While something stands in place of the rows, placeRows isn't called, and the previous lines
    // stay for comparison with the next layout.
    const lines = isInstead ? [] : this.placeRows();
    // Several sections show their headers, also when none of them has rows.
    const hasRows = lines.length > 1 || lines.some((line) => line.rows.length > 0);
    // In platform, the sizes before the spread are defaults that a caller may override, while what
    // follows the spread is fixed by this class. With 3 columns, 10 rows at once become 4 lines
    // per batch. A lone line without rows is handed over as no data at all, so that the empty view
    // can appear. Bouncing is off when onRefresh is given, since the pull area then answers the
    // pull.
    return (
      <ListCore
        ref={this.core}
        Container={ContainerPageView}
        shown={shown}
        count={lines.length}
        rows={rows}
        drawnBy={drawnBy}
        isPaged={paged !== undefined}
        draw={({ item }) => drawLine(item, this.props)}
        onSeen={numColumns ? undefined : this.track}
        onLoadMore={onLoadMore && this.loadMore}
        renderLoading={() => <LoadingPicture size={90} style={styles.filled} />}
        renderEmpty={status === 'waiting' ? undefined : renderEmpty}
        renderError={renderErrorMaksView}
        insteadStyle={() => styles.filled}
        wrap={onRefresh && this.wrap}
        style={style}
        platform={{
          initialNumToRender: ROWS_AT_ONCE,
          windowSize: WINDOW_SIZE,
          onEndReachedThreshold: END_THRESHOLD,
          maxToRenderPerBatch: Math.ceil(ROWS_AT_ONCE / (numColumns ?? 1)),
          ...platformProps,
          style: styles.list,
          contentContainerStyle: [!hasRows && styles.filled, contentContainerStyle],
          data: hasRows ? lines : [],
          getItemLayout: this.getItemLayout,
          stickyHeaderIndices: hasRows ? this.findStickyRows(lines) : [],
          ListHeaderComponent: this.hasHeader ? this.renderHeader() : undefined,
          ListFooterComponent: hasRows ? (
            <>
              {renderFooter?.()}
              {this.renderLoadingFooter()}
            </>
          ) : null,
          bounces: !onRefresh,
          overScrollMode: onRefresh ? 'never' : 'auto',
          scrollEventThrottle: 16,
          onScroll: this.handleScroll,
        }}
      />
    );
  }
}

/**
 * The wrapper supplies drawnBy, without which placeRows couldn't tell a drawing by the screen from
 * a change of the list's own state.
 */
export const LargeListView = drawnByScreen(LargeListViewClass);
export type LargeListView<Row = unknown> = LargeListViewClass<Row>;

const styles = StyleSheet.create({
  list: { flex: 1 },
  filled: { flexGrow: 1 },
  emptyText: { fontSize: 14, color: '#4D4D4D' },
});
