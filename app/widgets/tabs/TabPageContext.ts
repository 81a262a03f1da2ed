import { createContext } from 'react';
import type { Animated } from 'react-native';

/** What of a list or scroll view the tab view moves. */
export interface PageScroller {
  scrollTo(offset: number): void;
}

/** What a page's list needs to scroll under the collapsing header. */
export interface TabPage {
  /** The height of header and tab bar, which lie over the page's top. */
  top: number;
  /** Makes the shortest page high enough to scroll the header away. */
  minHeight: number;
  /** Follows the list of the page that is shown. */
  scrollY: Animated.Value;
  isCurrent: boolean;
  attach(scroller: PageScroller): void;
  /** The list has got its size: it can take the place that the header is in. */
  handleResize(): void;
  handleScroll(offset: number): void;
}

/** None outside of a tab view with a collapsing header. */
export const TabPageContext = createContext<TabPage | null>(null);
