/*
 * Shows pages in a horizontal `SnapScroll`, turns them by a timer and marks the current one with a
 * dot. Control runs in a circle through `currentPage`: the timer scrolls on, the offsets reach
 * `handleScroll`, this sets the page, and the new page starts a new timer.
 */
import { type ReactElement, useContext, useEffect, useRef, useState } from 'react';
import { AppState, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PageShownContext } from '@/framework/screen/PageShown';
import { SnapScroll } from './SnapScroll';
import type { SnapScrollHandle } from './SnapScrollProps';

interface HomeBannerProps<Item> {
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement;
  bannerWidth?: number;
  bannerHeight?: number;
  carouselStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

const TURN_MS = 2000;

/** Turns its pages by itself while the app is in front and its page is not covered. */
export function HomeBanner<Item>(props: HomeBannerProps<Item>) {
  const { data, renderItem, bannerWidth = G_WIN_WIDTH, bannerHeight = 0.4 * G_WIN_WIDTH, carouselStyle, style } = props;
  const pager = useRef<SnapScrollHandle>(null);
  const [autoplay, setAutoplay] = useState(true);
  const isShown = useContext(PageShownContext);
  const [currentPage, setCurrentPage] = useState(0);
  const pageCount = data.length;

  useEffect(() => {
    // Any state other than active stops the turning, and coming back to the front starts it again.
    const subscription = AppState.addEventListener('change', (state) => setAutoplay(state.toLowerCase() === 'active'));
    return () => subscription.remove();
  }, []);

  useEffect(() => {
    // A single page has nowhere to turn to.
    if (!autoplay || !isShown || pageCount < 2) return undefined;
    // From the last page this aims at the copy of the first: of three pages, page 2 leads to place
    // 3, the last of four.
    const timer = setInterval(() => pager.current?.scrollTo(currentPage + 1, true), TURN_MS);
    // Since the effect depends on `currentPage`, a swipe by hand also starts the full wait anew.
    return () => clearInterval(timer);
  }, [autoplay, isShown, currentPage, pageCount]);

  // Stands after the hooks, whose order must not change between renders, and before the remainders
  // by `pageCount`, which would be NaN for zero pages.
  if (pageCount === 0) return <View style={style} />;

  // The first page stands at the end once more; from there the banner goes on at the start, unseen.
  const pages = pageCount > 1 ? [...data, ...data.slice(0, 1)] : data;
  // With three pages 375 wide, the copy lies at 1125: 3 % 3 marks the first dot, and the jump to 0
  // follows without animation. It happens from 1124 on, so an offset that falls just short still
  // counts.
  const handleScroll = (offset: number): void => {
    setCurrentPage(Math.round(offset / bannerWidth) % pageCount);
    if (pageCount > 1 && offset >= pageCount * bannerWidth - 1) pager.current?.scrollTo(0, false);
  };
  return (
    <View style={style}>
      <SnapScroll
        ref={pager}
        horizontal
        interval={bannerWidth}
        count={pages.length}
        style={[{ width: bannerWidth, height: bannerHeight }, carouselStyle]}
        onScroll={handleScroll}
      >
        {pages.map((item, place) => (
          <View key={place} style={[styles.page, { width: bannerWidth, height: bannerHeight }]}>
            {renderItem(item, place % pageCount)}
          </View>
        ))}
      </SnapScroll>
      {pageCount > 1 && (
        <View style={[styles.dots, { width: bannerWidth }]}>
          {data.map((_, page) => (
            <View key={page} testID="dot" style={[styles.dot, page !== currentPage && styles.otherDot]} />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The dots lie over the pages and take no touches, so a tap on them reaches the page below.
 */
const styles = StyleSheet.create({
  page: { flexShrink: 0 },
  dots: {
    position: 'absolute',
    bottom: G_PD_WIDTH(8),
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#fff' },
  otherDot: { opacity: 0.6 },
});
