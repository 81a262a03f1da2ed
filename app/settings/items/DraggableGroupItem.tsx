import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Late } from '@/framework/late/Late';
import { loadSorting } from '@/widgets/sorting/loadSorting';
import { SortHandle } from '@/widgets/sorting/SortHandle';
import type { BaseOption } from '../options/BaseOption';
import type { DraggableGroupOption } from '../options/DraggableGroupOption';
import { SortableOption } from '../options/SortableOption';
import { GroupOptionItem, type OptionPlace } from './GroupOptionItem';
import type { PlacedOption } from './OptionSlot';

const isFixed = (option: BaseOption): boolean => option instanceof SortableOption && !option.sortable;
const nameOf = (option: BaseOption): string => (option as SortableOption).name;
const hasHandle = (option: BaseOption): boolean => option instanceof SortableOption && option.showRight;

/** A group whose rows the user drags into another order. */
export class DraggableGroupItem extends GroupOptionItem<DraggableGroupOption> {
  protected override renderGroup({ childrenHeight, sortable }: DraggableGroupOption): ReactNode {
    const children = this.visibleChildren;
    const hasHandles = children.every(hasHandle);
    return (
      <View style={[styles.block, { borderRadius: G_DP(this.groupStyle.itemBorderRadius) }]}>
        <Late load={loadSorting}>
          {({ SortableRows }) => (
            <SortableRows
              rows={children}
              keyOf={({ key }) => key}
              rowHeight={G_DP(childrenHeight)}
              isEnabled={sortable}
              hasHandles={hasHandles}
              nameOf={hasHandles ? nameOf : undefined}
              renderRow={(child, index) => this.renderSlot(child, { index, isLast: index === children.length - 1 })}
              onSorted={this.sort}
            />
          )}
        </Late>
      </View>
    );
  }

  /** Rows without a handle of their own are dragged as they are. */
  protected override renderChild(placed: PlacedOption, place: OptionPlace): ReactNode {
    const item = super.renderChild(placed, place);
    return hasHandle(placed.option) ? item : <SortHandle>{item}</SortHandle>;
  }

  /** Hidden rows stay where they are. */
  private readonly sort = (sorted: BaseOption[]): void => {
    const { events, option } = this.props;
    if (this.visibleChildren.some((child, place) => isFixed(child) && sorted[place]?.key !== child.key)) return;
    const edit = (group: DraggableGroupOption): void => {
      const { children = [] } = group;
      const order = sorted.map(({ key }) => children.find((child) => child.key === key));
      group.children = children.map((child) => (child.visible ? (order.shift() ?? child) : child));
    };
    void events.change(option, edit, { isApplied: true });
  };
}

const styles = StyleSheet.create({
  block: { overflow: 'hidden', backgroundColor: '#FFF' },
});
