/*
 * Wraps a list or scroll view so that it fits under a header lying over its top. Rendering passes
 * the caller's props on, adds room for the header and picks the scroll handler by whether the page
 * is shown. Scroll and size events go to the page first, then to the caller's own handlers. In the
 * other direction, the page receives this component through `attach` and can set the offset with
 * `scrollTo`.
 */
import { Component, type ComponentType, cloneElement, type ReactElement, type ReactNode, type Ref } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { followScroll } from '@/framework/style/animation';
import type { PageScroller, TabPage } from './TabPageContext';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface ScrollResponder {
  scrollTo(place: { y: number; animated: boolean }): void;
}

/** What lists and scroll views have in common. */
export interface ScrollingList {
  getScrollResponder?: () => unknown;
}

export interface ScrollingProps {
  ref?: Ref<ScrollingList>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  refreshControl?: ReactElement<{ progressViewOffset?: number }>;
  progressViewOffset?: number;
  scrollEventThrottle?: number;
  keyboardShouldPersistTaps?: 'handled';
  scrollsToTop?: boolean;
  onScroll?: ((event: ScrollEvent) => void) | object;
  onContentSizeChange?: (width: number, height: number) => void;
}

interface TabPageListProps {
  page: TabPage;
  Scroller: ComponentType<ScrollingProps>;
  listRef: Ref<ScrollingList> | undefined;
  scrollingProps: ScrollingProps;
}

/** The list of a tab's page. While the page is shown, the common header follows it. */
export class TabPageList extends Component<TabPageListProps> implements PageScroller {
  private list: ScrollingList | null = null;

  /**
   * Must stay declared above `moveHeader`: fields are set up in order, and that one takes this
   * handler as an argument.
   */
  private readonly handleScroll = (event: ScrollEvent): void => {
    const { page, scrollingProps } = this.props;
    page.handleScroll(event.nativeEvent.contentOffset.y);
    if (typeof scrollingProps.onScroll === 'function') scrollingProps.onScroll(event);
  };

  /** Moves the header without a detour through this code, where the platform can. */
  private readonly moveHeader = followScroll(this.props.page.scrollY, this.handleScroll);

  override componentDidMount(): void {
    this.props.page.attach(this);
  }

  /**
   * Jumps without animation. Before the list is mounted, or where it has no scroll responder,
   * nothing happens.
   */
  scrollTo(offset: number): void {
    const responder = this.list?.getScrollResponder?.() as ScrollResponder | null | undefined;
    responder?.scrollTo({ y: offset, animated: false });
  }

  /**
   * Takes the list's ref for this class and still serves the caller's, be it a function or an
   * object. On unmounting, both receive null.
   */
  private readonly setList = (list: ScrollingList | null): void => {
    this.list = list;
    const { listRef } = this.props;
    if (typeof listRef === 'function') listRef(list);
    else if (listRef) listRef.current = list;
  };

  private readonly handleContentSizeChange = (width: number, height: number): void => {
    this.props.page.handleResize();
    this.props.scrollingProps.onContentSizeChange?.(width, height);
  };

  private get contentStyle(): ViewStyle {
    const { top, minHeight } = this.props.page;
    const style = StyleSheet.flatten(this.props.scrollingProps.contentContainerStyle) ?? {};
    // The most specific padding wins. With a `top` of 250 and a `paddingVertical` of 16, the
    // content starts at 266; a percentage counts as 0.
    const ownTop = style.paddingTop ?? style.paddingVertical ?? style.padding;
    return { ...style, minHeight, paddingTop: top + (typeof ownTop === 'number' ? ownTop : 0) };
  }

  /**
   * The props after the spread have to stay there, or the caller's values would replace the
   * header's offsets and the handlers here.
   */
  override render(): ReactNode {
    const { page, Scroller, scrollingProps } = this.props;
    const { refreshControl } = scrollingProps;
    return (
      <Scroller
        {...scrollingProps}
        ref={this.setList}
        contentContainerStyle={this.contentStyle}
        progressViewOffset={page.top}
        refreshControl={refreshControl && cloneElement(refreshControl, { progressViewOffset: page.top })}
        scrollEventThrottle={16}
        onScroll={page.isCurrent ? this.moveHeader : this.handleScroll}
        onContentSizeChange={this.handleContentSizeChange}
      />
    );
  }
}
