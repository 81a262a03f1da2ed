/*
 * Lays out a group as title, children and footer, and works out for each child its gap, corners
 * and width. Children are not drawn directly: each goes into a slot, which calls back with the
 * placed option, and the page's `onRenderItem` then picks the item. Subclasses step in at
 * `renderGroup` to replace the list, or at `renderChild` to wrap a single child. The title button
 * takes the same way through a slot, but without separator or corners.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import type { BaseOption, BorderRadii } from '../options/BaseOption';
import { GroupOption, GroupStyle } from '../options/GroupOption';
import { takesPlace } from '../options/optionTree';
import { TitleButtonOption } from '../options/TitleButtonOption';
import { BaseOptionItem, type OptionItemProps } from './BaseOptionItem';
import { OptionSlot, type PlacedOption, type SlotPlace } from './OptionSlot';

/** What an option needs to be drawn in its place. */
export type OptionPlace = Pick<OptionItemProps, 'index' | 'listWidth' | 'borderRadii'>;

/**
 * Adds to the common item props what a group needs to have its children drawn by the page.
 */
export interface GroupItemProps<Option extends GroupOption = GroupOption> extends OptionItemProps<Option> {
  /** Another number when the children have to be placed anew. */
  version: number;
  /**
   * The root group adds the page's padding above its title and below its footer.
   */
  isRoot: boolean;
  /** Draws an option with the item of its view type. */
  onRenderItem: (placed: PlacedOption, place: OptionPlace) => ReactNode;
  /** More parts of the page, under the title and under the children. */
  onRenderHeader?: () => ReactNode;
  onRenderFooter?: () => ReactNode;
}

const DEFAULT_STYLE = new GroupStyle();
/**
 * Lies outside the places of children, which count from 0, and differs from the -1 of the page's
 * root.
 */
const TITLE_BUTTON_INDEX = -2;
const TITLE_BUTTON_PLACE: SlotPlace = { index: TITLE_BUTTON_INDEX, isLast: true };
const NO_GAP = 0;

/** A group of options under a title. */
export class GroupOptionItem<Option extends GroupOption = GroupOption> extends BaseOptionItem<
  Option,
  object,
  GroupItemProps<Option>
> {
  protected get groupStyle(): GroupStyle {
    return this.props.option.viewStyle ?? DEFAULT_STYLE;
  }

  /**
   * Places are counted in this filtered list, so a hidden child leaves no gap and doesn't take the
   * rounded corners of the first or last row.
   */
  protected get visibleChildren(): BaseOption[] {
    return this.props.option.children?.filter(takesPlace) ?? [];
  }

  private get rowGap(): number {
    // The column separator is the space between rows, and the row separator, used in
    // `getItemSize`, the space between columns. Each falls back to the common separator.
    const { itemColumnSeparator, itemSparator = NO_GAP } = this.groupStyle;
    return itemColumnSeparator ?? itemSparator;
  }

  private get columns(): number {
    // Both an unset number and 0 mean one column, which also keeps the width calculation from
    // dividing by 0.
    return this.props.option.numColumns || 1;
  }

  renderOption(option: Option): ReactNode {
    return (
      <View style={{ width: this.props.listWidth }}>
        {this.renderHeader(option)}
        {this.renderGroup(option)}
        {this.renderFooter(option)}
      </View>
    );
  }

  protected renderGroup(_option: Option): ReactNode {
    const children = this.visibleChildren;
    const slots = children.map((child, index) =>
      this.renderSlot(child, { index, isLast: index === children.length - 1 }),
    );
    return this.columns > 1 ? <View style={styles.columns}>{slots}</View> : slots;
  }

  /**
   * The key is passed twice because React keeps `key` to itself and the slot can't read it. The
   * version goes along so that a new one reaches every slot.
   */
  protected renderSlot(child: BaseOption, place: SlotPlace, render = this.renderItem): ReactNode {
    return (
      <OptionSlot key={child.key} optionKey={child.key} {...place} groupVersion={this.props.version} render={render} />
    );
  }

  /** A child with the gap or the line above it. */
  private readonly renderItem = (placed: PlacedOption, place: SlotPlace): ReactNode => {
    const { listWidth } = this.props;
    const { index } = place;
    // Corners and separator depend on the option's type, so they are worked out from the placed
    // option that the slot hands over.
    const borderRadii = this.getBorderRadii(placed.option, place);
    const item = this.renderChild(placed, { index, listWidth, borderRadii });
    const separator = this.renderItemSeparator(placed.option, index);
    // In a grid the separator must be inside the sized cell; as a sibling it would become a cell
    // of its own in the wrapping row.
    if (this.columns > 1) {
      return (
        <View style={this.getItemSize(index)}>
          {separator}
          {item}
        </View>
      );
    }
    return (
      <>
        {separator}
        {item}
      </>
    );
  };

  /**
   * The place where a subclass can wrap a child without touching its gap or corners.
   */
  protected renderChild(placed: PlacedOption, place: OptionPlace): ReactNode {
    return this.props.onRenderItem(placed, place);
  }

  private getItemSize(index: number): { width: number; marginLeft: number } {
    const { itemRowSeparator, itemSparator = NO_GAP } = this.groupStyle;
    const gap = G_DP(itemRowSeparator ?? itemSparator);
    // The gaps between columns are taken off before dividing. A width of 345 with three columns
    // and a gap of 10 gives (345 - 20) / 3 = 108.333, cut to 108.33. The first cell of a row has
    // no left margin.
    const width = (this.props.listWidth - (this.columns - 1) * gap) / this.columns;
    // Rounding must not push the last column into the next row.
    return { width: Math.floor(width * 100) / 100, marginLeft: index % this.columns === 0 ? 0 : gap };
  }

  /** In a joined block only the first and the last item are rounded. */
  private getBorderRadii(option: BaseOption, { index, isLast }: SlotPlace): BorderRadii | undefined {
    // A nested group rounds its own items, and a group without a style leaves the corners to the
    // item.
    if (option instanceof GroupOption || !this.props.option.viewStyle) return undefined;
    const radius = this.groupStyle.itemBorderRadius;
    // With a gap each item stands alone and is rounded on all corners. Without one, three rows of
    // radius 16 get [16, 16, 0, 0], [0, 0, 0, 0] and [0, 0, 16, 16].
    const isApart = this.rowGap !== NO_GAP;
    const top = isApart || index === 0 ? radius : 0;
    const bottom = isApart || isLast ? radius : 0;
    return [top, top, bottom, bottom];
  }

  protected renderItemSeparator(option: BaseOption, index: number): ReactNode {
    // The whole first row goes without a separator: with two columns these are the places 0 and 1.
    if (index < this.columns) return null;
    if (this.rowGap !== NO_GAP) return <View style={{ height: G_DP(this.rowGap) }} />;
    // A line is drawn only between joined items, and not above a nested group.
    if (option instanceof GroupOption || !this.groupStyle.showItemLine) return null;
    return (
      <View style={styles.lineGround}>
        <View style={styles.line} />
      </View>
    );
  }

  /**
   * The page's own header part stands below the title, and is drawn even when the group has no
   * title.
   */
  protected renderHeader(option: Option): ReactNode {
    const { isRoot, onRenderHeader } = this.props;
    return (
      <>
        {isRoot && <View style={{ height: G_DP(this.groupStyle.rootPaddingTop) }} />}
        {this.renderTitle(option)}
        {onRenderHeader?.()}
      </>
    );
  }

  private renderTitle(option: Option): ReactNode {
    if (!option.title) return null;
    return (
      <GroupHeader
        title={option.title}
        style={styles.title}
        leftViewStyle={styles.titleBar}
        textStyle={styles.titleText}
        component={this.renderTitleButton(option)}
      />
    );
  }

  /** Without a button, the group says there that it waits for the device. */
  private renderTitleButton({ titleButton, waitApply }: Option): ReactNode {
    if (titleButton) {
      // An invisible button still counts as a button, so the waiting note is not shown in its
      // stead.
      return titleButton.visible && this.renderSlot(titleButton, TITLE_BUTTON_PLACE, this.renderTitlePart);
    }
    // The note is drawn as a title button that can't be pressed. It is made on the spot and is no
    // child of the group, so it needs no slot.
    const note = () => TitleButtonOption.create({ clickable: false, waitApply });
    return waitApply && this.renderTitlePart({ option: note(), version: this.props.version });
  }

  /**
   * As a field it keeps `this` when a slot calls it, and stays the same function from one drawing
   * to the next.
   */
  private readonly renderTitlePart = (placed: PlacedOption): ReactNode =>
    this.props.onRenderItem(placed, { index: TITLE_BUTTON_INDEX, listWidth: this.props.listWidth });

  protected renderFooter(_option: Option): ReactNode {
    const { isRoot, onRenderFooter } = this.props;
    return (
      <>
        {onRenderFooter?.()}
        {isRoot && <View style={{ height: G_DP(this.groupStyle.rootPaddingBottom) }} />}
      </>
    );
  }
}

/**
 * The line is at least 1 high, so that it doesn't vanish where the scaled half unit is smaller.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', flexWrap: 'wrap' },
  lineGround: { paddingHorizontal: 15, backgroundColor: '#FFF' },
  line: { height: Math.max(G_DP(0.5), 1), backgroundColor: '#E9EDF1' },
  title: { height: 45, paddingBottom: 7, backgroundColor: 'transparent' },
  titleBar: { display: 'none' },
  titleText: { fontSize: 16, color: '#7A8A99' },
});
