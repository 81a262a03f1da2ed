/*
 * Hands a screen's scroll calls on to the platform's list, reached through the `core` ref of
 * `ToldList`; whether the user may scroll is kept in state instead.
 */
import type { FlatList } from 'react-native';
import { ToldList, type ToldListProps } from './ToldList';

type ScrollParams<Name extends 'scrollToEnd' | 'scrollToIndex' | 'scrollToItem' | 'scrollToOffset'> = Parameters<
  FlatList[Name]
>[0];

/** A list of rows that its screen also scrolls. */
export abstract class ScrolledList<Row, Props extends ToldListProps> extends ToldList<Row, Props> {
  /**
   * Looked up for each call, as the ref is empty before mounting and after unmounting: a call then
   * does nothing.
   */
  private get platformList(): FlatList | null | undefined {
    return this.core.current?.list.current;
  }

  /**
   * The `scrollEnabled` prop gave the first value.
   */
  toggleScrollEnabled(isScrollable: boolean): void {
    if (isScrollable !== this.state.isScrollable) this.setState({ isScrollable });
  }

  scrollToEnd(params?: ScrollParams<'scrollToEnd'>): void {
    this.platformList?.scrollToEnd(params);
  }

  /**
   * With a count of 20, index 19 is passed on and 20 dropped, for which the platform's list would
   * throw.
   */
  scrollToIndex(params: ScrollParams<'scrollToIndex'>): void {
    this.core.current?.scroll((list, count) => params.index < count && list.scrollToIndex(params));
  }

  scrollToItem(params: ScrollParams<'scrollToItem'>): void {
    this.platformList?.scrollToItem(params);
  }

  scrollToOffset(params: ScrollParams<'scrollToOffset'>): void {
    this.platformList?.scrollToOffset(params);
  }

  recordInteraction(): void {
    this.platformList?.recordInteraction();
  }

  flashScrollIndicators(): void {
    this.platformList?.flashScrollIndicators();
  }
}
