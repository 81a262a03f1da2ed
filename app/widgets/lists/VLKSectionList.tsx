import type { ReactNode } from 'react';
import { type LayoutChangeEvent, type ListViewToken, SectionList, type SectionListProps } from 'react-native';
import { type DrawnByScreen, drawnByScreen } from './KeptDrawing';
import { type EndReachedInfo, ListCore, type ShownPages } from './ListCore';
import { ToldList } from './ToldList';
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
  paged?: ShownPages;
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

type ScrollPlace = Parameters<SectionList['scrollToLocation']>[0];

/** Rows in sections. It asks for more through `onEndReached`, once for each answer. */
class VLKSectionListClass<Row = unknown, Section extends ListSection<Row> = ListSection<Row>> extends ToldList<
  Row,
  VLKSectionListProps<Row, Section>
> {
  private readonly tracker = new SectionItemTracker<Section>();

  protected override firstRows(): Row[] {
    return this.rows;
  }

  private get rows(): Row[] {
    return this.props.sections.flatMap(({ data }) => data);
  }

  /** New rows are the answer to whatever was asked for. The screen may add to its own sections, or make new ones. */
  override componentDidUpdate(): void {
    if (this.props.paged) return;
    const { told } = this.state;
    const { rows } = this;
    if (rows.length === told.rows.length && rows.every((row, index) => row === told.rows[index])) return;
    const isAnswer = told.status === 'failed' || told.status === 'loadingMore';
    this.tell({ rows, status: isAnswer ? 'ready' : told.status });
  }

  /** A first page is under way; after it there may be more again. */
  override showLoading(): void {
    super.showLoading();
    this.tell({ hasMore: true, status: 'waiting' });
  }

  showError(): void {
    this.tell({ status: 'failed' });
  }

  showNoMore(): void {
    this.tellMore(false);
  }

  scrollToLocation(place: ScrollPlace): void {
    this.core.current?.scroll((list) => list.scrollToLocation(place));
  }

  private readonly placeOf = ({ section, index }: ListViewToken): number => {
    const { sections } = this.props;
    const before = sections.slice(0, Math.max(0, sections.indexOf(section as Section)));
    return before.reduce((count, { data }) => count + data.length, index ?? 0);
  };

  override render(): ReactNode {
    const {
      sections,
      renderItem,
      onPressReload,
      renderErrorComponent = onPressReload && this.renderOwnError,
      paged,
      renderEmptyComponent = paged && this.renderOwnEmpty,
      isShowEmptyComponent = paged?.status === 'ready',
      moduleCode: _moduleCode,
      extendTrackData: _extendTrackData,
      refreshing = paged?.status === 'refreshing',
      onRefresh,
      onLoadMore,
      onEndReached = onLoadMore && ((_info: EndReachedInfo) => onLoadMore()),
      onLayout,
      drawnBy,
      ...platformProps
    } = this.props;
    const shown = paged ?? this.state.told;
    const hasFailed = shown.status === 'failed' && renderErrorComponent !== undefined;
    return (
      <ListCore
        ref={this.core}
        Container={SectionList}
        shown={shown}
        count={this.rows.length}
        rows={sections}
        drawnBy={drawnBy}
        isPaged={paged !== undefined}
        draw={(row) => renderItem?.(row as never)}
        placeOf={this.placeOf}
        onSeen={(changed) => this.tracker.toTrackCell(changed, sections, this.props)}
        onLoadMore={
          onEndReached &&
          ((info = { distanceFromEnd: 0 }) => this.tell({ status: 'loadingMore' }, () => onEndReached(info)))
        }
        refreshing={refreshing}
        onRefresh={onRefresh}
        renderEmpty={isShowEmptyComponent ? renderEmptyComponent : undefined}
        renderError={renderErrorComponent}
        insteadStyle={(height) => ({ height })}
        isCovered={this.state.isCovered || shown.status === 'loading'}
        onLayout={onLayout}
        platform={{
          stickySectionHeadersEnabled: false,
          ...platformProps,
          ...(hasFailed ? NOTHING_ELSE : { sections }),
        }}
      />
    );
  }
}

/** The error view takes the place of all there is. */
const NOTHING_ELSE = { sections: [], ListHeaderComponent: undefined, ListFooterComponent: null };

export const VLKSectionList = drawnByScreen(VLKSectionListClass);
export type VLKSectionList<Row = unknown, Section extends ListSection<Row> = ListSection<Row>> = VLKSectionListClass<
  Row,
  Section
>;
