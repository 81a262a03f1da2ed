import { Component, type ComponentType, createRef, type ReactElement, type ReactNode, type RefAttributes } from 'react';
import {
  type FlatList,
  type FlatListProps,
  type LayoutChangeEvent,
  type ListViewToken,
  type ScrollViewProps,
  type SectionList,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { PageShownContext } from '@/framework/screen/PageShown';
import { KeptDrawing } from './KeptDrawing';
import { keyOfIndex } from './keyOfIndex';
import { ListEnd, LoadingMoreFooter, MoreFailedFooter, NoMoreFooter } from './ListFooters';
import { LoadingCover } from './LoadingView';
import type { PagedStatus } from './PagedList';
import { RowFinder, type ScrollFailure } from './RowFinder';
import { ListRefreshControl } from './refresh/ListRefreshControl';
import { ScrollRow } from './ScrollRow';

/** The component that scrolls: the platform's list, or a page of a tab view around one. */
export type ListContainer = ComponentType<never>;
export interface EndReachedInfo {
  distanceFromEnd: number;
}
type PlatformList = FlatList & SectionList;
/** Takes the platform's list and how many rows it has. */
type Scroll = (list: PlatformList, count: number) => void;
type PlatformProps = FlatListProps<unknown> & RefAttributes<PlatformList>;

/** What a list knows of its pages. */
export interface ShownPages {
  hasMore: boolean;
  /** `waiting`: its screen has said nothing yet. */
  status: PagedStatus | 'waiting';
  /** While refreshing: the status that the refresh began with. */
  before?: ShownPages['status'];
}

/** What stands in the place of rows stays there until a refresh is answered. */
export const standingStatus = ({ before, status }: ShownPages): ShownPages['status'] => before ?? status;

interface ListCoreProps {
  shown: ShownPages;
  Container: ListContainer | typeof FlatList | typeof SectionList;
  /** What the platform's list takes, its rows among it. It goes before what is set here. */
  platform: object;
  draw: (row: { item: never; index: number; section?: never }) => ReactNode;
  /** The last drawing of the list by its screen. */
  drawnBy: object | undefined;
  /** All that the list was handed last. */
  rows: unknown;
  isPaged: boolean;
  /** How many rows the platform's list has. */
  count: number;
  /** The place of a row among all rows, where the platform's list counts in sections. */
  placeOf?: (row: ListViewToken) => number;
  onSeen?: (changed: ListViewToken[]) => void;
  /** Asked for one page at a time, and for none after the last. */
  onLoadMore?: (info?: EndReachedInfo) => void;
  /** The footer shows that a page loads as soon as there is one more. */
  loadsAhead?: boolean;
  loadingColor?: string;
  renderLoadingMore?: () => ReactNode;
  renderNoMoreData?: () => ReactNode;
  /** The end is told also where there are no rows. */
  endsAlways?: boolean;
  refreshing?: boolean;
  onRefresh?: () => void;
  progressViewOffset?: number;
  /** Their place is that of the rows. */
  renderEmpty?: () => ReactNode;
  renderError?: () => ReactNode;
  renderLoading?: () => ReactNode;
  /** How that place looks, on a list so high. */
  insteadStyle?: (height: number) => StyleProp<ViewStyle>;
  isCovered?: boolean;
  coverTop?: number;
  /** Puts something around what scrolls. */
  wrap?: (list: ReactElement) => ReactElement;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
}

const renderScrollRow = (props: ScrollViewProps): ReactElement => <ScrollRow {...props} />;

/**
 * What all lists of the kit do alike: they ask for the next page, tell where they end, show what stands in the place of
 * rows, go to rows that were never drawn, and draw only what looks different.
 */
export class ListCore extends Component<ListCoreProps, { height: number }> {
  static override contextType = PageShownContext;

  override state = { height: 0 };

  readonly list = createRef<PlatformList>();
  private readonly finder = new RowFinder();
  /** Two events may come before the next drawing. */
  private askedFor: object | undefined;
  private lastSeen = -1;
  private wantedScroll: Scroll | undefined;

  override componentDidUpdate(): void {
    this.checkEnd();
  }

  override componentWillUnmount(): void {
    this.finder.stop();
  }

  // ---- Pages ----

  /**
   * The platform's lists tell of their end once for each length, also while nobody could ask for more just then, and not
   * again where the rows don't fill the window. A `PagedList` answers with more rows or the end, so this ends.
   */
  private checkEnd(): void {
    const { isPaged, count } = this.props;
    if (isPaged && this.lastSeen >= count - 1) this.ask();
  }

  private readonly ask = (info: EndReachedInfo = { distanceFromEnd: 0 }): void => {
    const { shown, count, onLoadMore } = this.props;
    const { hasMore, status } = shown;
    const isIdle = status === 'ready' || status === 'waiting';
    if (!onLoadMore || !hasMore || !isIdle || count === 0 || this.askedFor === shown) return;
    this.askedFor = shown;
    onLoadMore(info);
  };

  private readonly handleViewableItemsChanged = (seen: {
    changed: ListViewToken[];
    viewableItems: ListViewToken[];
  }) => {
    // Section headers and footers have no index.
    const last = seen.viewableItems.findLast(({ index }) => typeof index === 'number');
    this.lastSeen = last ? (this.props.placeOf?.(last) ?? last.index ?? -1) : -1;
    this.checkEnd();
    this.props.onSeen?.(seen.changed);
  };

  // ---- Scrolling ----

  /** Scrolls now, and again whenever the list has come nearer to a row that it has to draw first. */
  scroll(scroll: Scroll): void {
    this.wantedScroll = scroll;
    if (this.list.current) scroll(this.list.current, this.props.count);
  }

  private readonly handleScrollFailure = (failure: ScrollFailure): void => {
    const { index } = failure;
    const scrollNear = (offset: number): void => {
      const list = this.list.current;
      if (list?.scrollToOffset) list.scrollToOffset({ offset, animated: false });
      else list?.getScrollResponder()?.scrollTo({ y: offset, animated: false });
    };
    this.finder.find(failure, scrollNear, () =>
      this.scroll(this.wantedScroll ?? ((list) => list.scrollToIndex({ index }))),
    );
  };

  // ---- Drawing ----

  private readonly handleLayout = (event: LayoutChangeEvent): void => {
    const { height } = event.nativeEvent.layout;
    if (height > this.state.height) this.setState({ height });
    this.props.onLayout?.(event);
  };

  private renderFooter(): ReactNode {
    const { shown, count, endsAlways, loadsAhead, onLoadMore, renderLoadingMore, renderNoMoreData } = this.props;
    const { status, hasMore } = shown;
    if (count === 0 && !(endsAlways && status === 'ready')) return null;
    if (status === 'moreFailed') return <MoreFailedFooter onPress={() => onLoadMore?.()} />;
    if (status === 'loadingMore' || (hasMore && loadsAhead)) {
      return renderLoadingMore ? renderLoadingMore() : <LoadingMoreFooter color={this.props.loadingColor} />;
    }
    if (hasMore) return null;
    return renderNoMoreData ? renderNoMoreData() : <NoMoreFooter />;
  }

  private renderInstead(): ReactElement | undefined {
    const { shown, renderEmpty, renderError, renderLoading, insteadStyle } = this.props;
    const status = standingStatus(shown);
    const renderWithoutFailure = status === 'loading' ? renderLoading : renderEmpty;
    const render = status === 'failed' ? renderError : renderWithoutFailure;
    return render && <View style={insteadStyle?.(this.state.height)}>{render()}</View>;
  }

  private readonly renderRow = ({ item, index, section }: { item: unknown; index: number; section?: object }) => {
    const { draw, drawnBy, rows, isPaged } = this.props;
    return (
      <KeptDrawing
        item={item}
        index={index}
        draw={() => draw({ item, index, section } as Parameters<typeof draw>[0])}
        drawnBy={drawnBy}
        rows={section ?? rows}
        isPaged={isPaged}
      />
    );
  };

  override render(): ReactNode {
    const { platform, drawnBy, onLoadMore, refreshing = false, onRefresh, progressViewOffset, wrap } = this.props;
    const Container = this.props.Container as ComponentType<PlatformProps>;
    const refreshControl = onRefresh && (
      <ListRefreshControl refreshing={refreshing} onRefresh={onRefresh} progressViewOffset={progressViewOffset} />
    );
    // The screen may have an end of its own, or none.
    const { ListFooterComponent: end = this.renderFooter() } = platform as PlatformProps;
    const list = (
      <Container
        ref={this.list}
        renderScrollComponent={(platform as PlatformProps).horizontal ? renderScrollRow : undefined}
        keyboardShouldPersistTaps="handled"
        // A tap on an iPhone's clock scrolls a list up if no other one says that it does so, be it covered.
        scrollsToTop={this.context as boolean}
        showsVerticalScrollIndicator={false}
        onEndReachedThreshold={0.1}
        initialNumToRender={15}
        keyExtractor={keyOfIndex}
        extraData={drawnBy}
        onEndReached={onLoadMore && this.ask}
        onViewableItemsChanged={this.handleViewableItemsChanged}
        onScrollToIndexFailed={this.handleScrollFailure}
        ListEmptyComponent={this.renderInstead()}
        {...(platform as PlatformProps)}
        refreshControl={(platform as PlatformProps).refreshControl ?? refreshControl}
        ListFooterComponent={this.props.count > 0 || end ? <ListEnd>{end as ReactNode}</ListEnd> : undefined}
        renderItem={this.renderRow}
      />
    );
    return (
      <View style={[styles.container, this.props.style]} onLayout={this.handleLayout}>
        {wrap ? wrap(list) : list}
        {this.props.isCovered && <LoadingCover top={this.props.coverTop} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({ container: { flex: 1 } });
