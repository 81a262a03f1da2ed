/*
 * Hands the group's visible rows to a sortable list and writes the new order back as an edit of
 * the group. Each row still goes through the parent's slot, so it gets the same corners and
 * separators as in a plain group.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SortableRows } from '@/widgets/sorting/SortableRows';
import type { BaseOption } from '../options/BaseOption';
import type { DraggableGroupOption } from '../options/DraggableGroupOption';
import { SortableOption } from '../options/SortableOption';
import { GroupOptionItem } from './GroupOptionItem';

/**
 * A row of another type counts as movable; only a sortable option can declare itself fixed.
 */
const isFixed = (option: BaseOption): boolean => option instanceof SortableOption && !option.sortable;
const nameOf = (option: BaseOption): string => (option as SortableOption).name;

/** A group whose rows the user drags into another order. */
export class DraggableGroupItem extends GroupOptionItem<DraggableGroupOption> {
  /**
   * The outer block clips the rows, so its rounded corners hold while a row is moved inside it.
   */
  protected override renderGroup({ childrenHeight, sortable }: DraggableGroupOption): ReactNode {
    const children = this.visibleChildren;
    return (
      <View style={[styles.block, { borderRadius: G_DP(this.groupStyle.itemBorderRadius) }]}>
        <SortableRows
          rows={children}
          keyOf={({ key }) => key}
          nameOf={nameOf}
          rowHeight={G_DP(childrenHeight)}
          isEnabled={sortable}
          isFixed={isFixed}
          hasButtons
          renderRow={(child, index) => this.renderSlot(child, { index, isLast: index === children.length - 1 })}
          onSorted={this.sort}
        />
      </View>
    );
  }

  /** Hidden rows stay where they are. */
  private readonly sort = (sorted: BaseOption[]): void => {
    const { events, option } = this.props;
    const edit = (group: DraggableGroupOption): void => {
      const { children = [] } = group;
      // Rows are looked up by key in the group that the edit receives, so its own children are
      // kept rather than the ones that were drawn.
      const order = sorted.map(({ key }) => children.find((child) => child.key === key));
      // Each visible place takes the next row of the new order. With A, hidden H, B, C sorted to
      // C, A, B, the result is C, H, A, B. A place for which no row is found keeps its child.
      group.children = children.map((child) => (child.visible ? (order.shift() ?? child) : child));
    };
    void events.change(option, edit, { isApplied: true });
  };
}

const styles = StyleSheet.create({
  block: { overflow: 'hidden', backgroundColor: '#FFF' },
});
