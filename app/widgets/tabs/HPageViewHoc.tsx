import { type ComponentType, type ReactNode, type Ref, useContext } from 'react';
import { Animated } from 'react-native';
import { PageShownContext } from '@/framework/screen/PageShown';
import { TabPageContext } from './TabPageContext';
import { type ScrollingList, type ScrollingProps, TabPageList } from './TabPageList';

/**
 * Makes a scroll view, a list, a section list or a `PListView` the content of a page of a tab view, so that its
 * scrolling moves the common header. Outside of such a tab view it stays what it is.
 */
export function HPageViewHoc<Props extends object>(
  scrolling: ComponentType<Props>,
): (props: Props & { ref?: Ref<never> }) => ReactNode {
  const Scroller = Animated.createAnimatedComponent(scrolling) as ComponentType<ScrollingProps>;
  return function TabPageScroller({ ref, ...props }) {
    const page = useContext(TabPageContext);
    const scrollsToTop = useContext(PageShownContext);
    const listRef = ref as Ref<ScrollingList> | undefined;
    const scrollingProps = { keyboardShouldPersistTaps: 'handled', scrollsToTop, ...props } as const;
    if (!page) return <Scroller ref={listRef} {...scrollingProps} />;
    return <TabPageList page={page} Scroller={Scroller} listRef={listRef} scrollingProps={scrollingProps} />;
  };
}
