/*
 * Shows rows that a screen assigns as a whole, through a ref or at first through a prop. Assigned
 * rows, the refreshing status and the empty marker all go through tell into state.told, and render
 * hands that on to ListCore with the platform's FlatList as container. The refreshing prop is
 * followed too, but only when it changes, so that the methods can change the status in between.
 */
import type { ReactElement, ReactNode } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { type DrawnByScreen, drawnByScreen } from './KeptDrawing';
import { ListCore } from './ListCore';
import { ScrolledList } from './ScrolledList';

/** The marker row that stands for an empty list. */
interface EmptyRow {
  /**
   * The class sets this itself; a real row with a truthy isEmpty would be drawn as the marker.
   */
  isEmpty?: boolean;
}

interface FlatListViewProps<Row> extends DrawnByScreen {
  dataSource?: Row[];
  onRenderRowCell?: (row: Row, index: number) => ReactNode;
  /** Draws the marker row of `showEmptyComponent`. */
  renderEmptyComponent?: () => ReactNode;
  /** Shown when there are no rows at all. */
  renderEmptyEl?: ReactElement | string;
  renderHeader?: ReactElement | (() => ReactElement);
  onRefresh?: () => void;
  refreshing?: boolean;
  scrollEnabled?: boolean;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>, info: { animated: boolean }) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  onContentSizeChange?: (width: number, height: number) => void;
  initialNumToRender?: number;
  pageSize?: number;
  showsVerticalScrollIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

/** A plain list whose rows are assigned as a whole. */
class FlatListViewClass<Row extends object = object> extends ScrolledList<Row, FlatListViewProps<Row>> {
  protected override firstRows(): Row[] {
    return this.props.dataSource ?? [];
  }

  /**
   * componentDidUpdate sees only changes, so a list that starts out refreshing has to be told
   * here.
   */
  override componentDidMount(): void {
    if (this.props.refreshing) this.changeRefreshing(true);
  }

  override componentDidUpdate({ refreshing: before }: FlatListViewProps<Row>): void {
    const { refreshing } = this.props;
    // A prop that becomes undefined leaves the status as it is.
    if (refreshing !== before && typeof refreshing === 'boolean') this.changeRefreshing(refreshing);
  }

  get dataSource(): Row[] {
    return this.state.told.rows;
  }

  set dataSource(rows: Row[]) {
    // The copy makes a new array, so rows that were changed in place and assigned again still
    // count as new. Assigning also ends a refresh.
    this.tell({ rows: [...rows], status: 'ready' });
  }

  get scrollEnabled(): boolean {
    return this.state.isScrollable;
  }

  set scrollEnabled(isScrollable: boolean) {
    this.toggleScrollEnabled(isScrollable);
  }

  showEmptyComponent(): void {
    // The marker is a row like others: the list then counts one row, and dataSource returns it
    // until rows are assigned again. The status stays as it was.
    this.tell({ rows: [{ isEmpty: true } as EmptyRow as Row] });
  }

  changeRefreshing(isRefreshing: unknown): void {
    // Takes anything truthy as true. Ending a refresh sets ready, whatever the status was before.
    this.tell({ status: isRefreshing ? 'refreshing' : 'ready' });
  }

  hiddenRefreshing(): void {
    this.changeRefreshing(false);
  }

  private readonly draw = ({ item, index }: { item: Row; index: number }): ReactNode => {
    const { renderEmptyComponent, onRenderRowCell } = this.props;
    return (item as EmptyRow).isEmpty ? renderEmptyComponent?.() : onRenderRowCell?.(item, index);
  };

  override render(): ReactNode {
    // What is named here is kept from the platform's list; the rest is spread first in platform,
    // so that the rows and the scroll setting from the state win over props of the same name. An
    // empty element is drawn only if it is an element, not a string.
    const { onRefresh, renderEmptyEl, renderHeader, pageSize = 10, drawnBy, onScroll, style, ...props } = this.props;
    const { told, isScrollable } = this.state;
    return (
      <ListCore
        Container={FlatList}
        ref={this.core}
        shown={told}
        count={told.rows.length}
        rows={told.rows}
        drawnBy={drawnBy}
        isPaged={false}
        draw={this.draw}
        refreshing={told.status === 'refreshing'}
        onRefresh={onRefresh}
        renderEmpty={typeof renderEmptyEl === 'object' ? () => renderEmptyEl : undefined}
        style={[LOW, style]}
        platform={{
          ...props,
          data: told.rows,
          maxToRenderPerBatch: pageSize,
          onEndReachedThreshold: 0.5,
          scrollEnabled: isScrollable,
          scrollEventThrottle: 16,
          // The second argument is the same for every scroll, whether a finger or a call caused
          // it.
          onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => onScroll?.(event, { animated: false }),
          ListHeaderComponent: renderHeader,
        }}
      />
    );
  }
}

/**
 * The list is as high as its rows and shrinks when there is less room. The screen's own style
 * comes after it and can override this.
 */
const LOW = { flexGrow: 0, flexShrink: 1, flexBasis: 'auto' } as const;

/**
 * Value and type share one name, so a ref typed as FlatListView offers the methods of the class.
 */
export const FlatListView = drawnByScreen(FlatListViewClass);
export type FlatListView<Row extends object = object> = FlatListViewClass<Row>;
