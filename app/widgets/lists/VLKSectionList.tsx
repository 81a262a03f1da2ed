import { Component, createRef, type ReactElement, type ReactNode } from 'react';
import {
  type LayoutChangeEvent,
  type ListViewToken,
  SectionList,
  type SectionListProps,
  StyleSheet,
  View,
} from 'react-native';
import { type DrawnByScreen, drawnByScreen, KeptDrawing } from './KeptDrawing';
import { LoadingMoreFooter, MoreFailedFooter, NoMoreFooter } from './ListFooters';
import { LoadingCover } from './LoadingView';
import type { PagedStatus } from './PagedList';
import { ListRefreshControl } from './refresh/ListRefreshControl';
import type { TrackSettings } from './tracking/ListItemTracker';
import { SectionItemTracker } from './tracking/SectionItemTracker';

export interface ListSection<Row> {
  title?: unknown;
  data: Row[];
}

type PlatformProps<Row, Section> = Omit<
  SectionListProps<Row, Section>,
  'sections' | 'renderItem' | 'onRefresh' | 'onLayout' | 'refreshing'
>;

interface VLKSectionListProps<Row, Section> extends PlatformProps<Row, Section>, TrackSettings, DrawnByScreen {
  sections: Section[];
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
  /** The sections of the latest answer. */
  answeredWith: Sections;
}

type Sections = readonly ListSection<unknown>[];

/** Screens may group their rows anew on every draw. */
function hasSameRows(sections: Sections, others: Sections): boolean {
  if (sections === others) return true;
  return (
    sections.length === others.length &&
    sections.every(({ data }, section) => {
      const otherData = others[section]?.data;
      return data.length === otherData?.length && data.every((row, index) => row === otherData[index]);
    })
  );
}

const keyOfIndex = (_row: unknown, index: number): string => String(index);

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
    answeredWith: [],
  };

  private readonly list = createRef<SectionList<Row, Section>>();
  private readonly tracker = new SectionItemTracker<Section>();

  /** New rows are the answer to whatever was asked for. */
  static getDerivedStateFromProps(
    { sections }: { sections: Sections },
    { answeredWith, loadStatus }: VLKSectionListState,
  ): Partial<VLKSectionListState> | null {
    if (hasSameRows(sections, answeredWith)) return null;
    return { answeredWith: sections, isError: false, loadStatus: loadStatus === 'LOADING' ? 'NORMAL' : loadStatus };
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
  showPaged({ status, hasMore }: { status: PagedStatus; hasMore: boolean }): void {
    const loadStatus: Partial<Record<PagedStatus, LoadStatus>> = {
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

  scrollToLocation(params: Parameters<SectionList['scrollToLocation']>[0]): void {
    this.list.current?.scrollToLocation(params);
  }

  private readonly handleEndReached = (info: { distanceFromEnd: number }): void => {
    if (this.state.loadStatus !== 'NORMAL' || this.props.sections.length === 0) return;
    this.setState({ loadStatus: 'LOADING' }, () => this.props.onEndReached?.(info));
  };

  private readonly handleLayout = (event: LayoutChangeEvent): void => {
    const { height } = event.nativeEvent.layout;
    this.setState(({ containerHeight }) => (height > containerHeight ? { containerHeight: height } : null));
    this.props.onLayout?.(event);
  };

  private readonly handleViewableItemsChanged = ({ changed }: { changed: ListViewToken[] }): void =>
    this.tracker.toTrackCell(changed, this.props.sections, this.props);

  private readonly retry = (): void => {
    this.setState({ loadStatus: 'LOADING' }, () => this.props.onEndReached?.({ distanceFromEnd: 0 }));
  };

  private renderFooter(): ReactElement | undefined {
    if (this.props.sections.length === 0) return undefined;
    const { loadStatus } = this.state;
    if (loadStatus === 'LOADING') return <LoadingMoreFooter />;
    if (loadStatus === 'FAILED') return <MoreFailedFooter onPress={this.retry} />;
    return loadStatus === 'NO_MORE' ? <NoMoreFooter /> : undefined;
  }

  private renderArea(content: ReactNode): ReactElement {
    return <View style={{ height: this.state.containerHeight }}>{content}</View>;
  }

  private renderList(): ReactNode {
    const {
      renderItem: _renderItem,
      renderErrorComponent: _renderErrorComponent,
      renderEmptyComponent,
      isShowEmptyComponent = false,
      moduleCode: _moduleCode,
      extendTrackData: _extendTrackData,
      refreshing = false,
      onRefresh,
      onEndReached,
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
        onEndReached={onEndReached && this.handleEndReached}
        ListFooterComponent={ListFooterComponent ?? this.renderFooter()}
        ListEmptyComponent={isShowEmptyComponent ? this.renderArea(renderEmptyComponent?.()) : undefined}
        onViewableItemsChanged={this.handleViewableItemsChanged}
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
    />
  );

  override render(): ReactNode {
    const { isError, loading } = this.state;
    const { renderErrorComponent } = this.props;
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

const styles = StyleSheet.create({ container: { flex: 1 } });
