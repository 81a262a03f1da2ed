import { Component, createRef, type ReactNode } from 'react';
import {
  type Animated,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { PageShownContext } from '@/framework/screen/PageShown';
import { uptime } from '@/framework/utils/uptime';

interface PagerProps {
  count: number;
  /** Is set to 0 at the first page, and to fractions while pages move. */
  position?: Animated.Value;
  initialPage?: number;
  renderPage: (index: number, isCurrent: boolean) => ReactNode;
  onChangePage?: (from: number, to: number) => void;
  /** A page comes into view for the first time, or again. */
  onPageInSight?: (index: number) => void;
  /** Without it a chosen page stands there at once; fingers slide pages in any case. */
  slideAnimated?: boolean;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface PagerState {
  current: number;
  /** Pages are built when they first come into sight. */
  visited: ReadonlySet<number>;
  width: number;
  height: number | undefined;
}

/** Scrolling to a chosen page passes other ones, which are not meant. It takes at most this long. */
const SLIDE_MS = 600;
const ARRIVED = 0.01;
const IN_SIGHT = 0.02;

/** The page to show for what was asked for: a text when it comes from another entry, and maybe no number at all. */
export const clampPage = (index: number | string | undefined, count: number): number =>
  Math.max(0, Math.min(Math.trunc(Number(index)) || 0, count - 1));

/** Pages side by side, swiped with a finger. */
export class Pager extends Component<PagerProps, PagerState> {
  static override contextType = PageShownContext;

  override state: PagerState = {
    current: this.firstPage,
    visited: new Set([this.firstPage]),
    width: G_WIN_WIDTH,
    height: undefined,
  };

  private readonly scroller = createRef<ScrollViewInstance>();
  /** Phones would scroll there again whenever it changes. */
  private readonly startPlace = { x: this.firstPage * G_WIN_WIDTH, y: 0 };
  private slide = { target: 0, end: 0 };
  private contentWidth = 0;

  private get firstPage(): number {
    return this.clamp(this.props.initialPage);
  }

  private clamp(index?: number): number {
    return clampPage(index, this.props.count);
  }

  override componentDidMount(): void {
    // Browsers know no first offset.
    this.scrollTo(this.state.current, false);
  }

  override componentDidUpdate(previous: PagerProps, { width }: PagerState): void {
    if (width !== this.state.width) this.scrollTo(this.state.current, false);
    if (this.props.count < previous.count) this.goToPage(this.clamp(this.state.current));
  }

  goToPage(index: number): void {
    const to = this.clamp(index);
    const { current } = this.state;
    if (to === current) return;
    const isNeighbour = Math.abs(to - current) === 1;
    const isAnimated = isNeighbour && this.props.slideAnimated !== false;
    this.slide = { target: to, end: uptime() + SLIDE_MS };
    this.select(to);
    this.scrollTo(to, isAnimated);
    if (!isAnimated) this.props.position?.setValue(to);
  }

  private scrollTo(index: number, animated: boolean): void {
    this.scroller.current?.scrollTo({ x: index * this.state.width, y: 0, animated });
  }

  private select(to: number): void {
    const from = this.state.current;
    if (to === from) return;
    this.see(to);
    this.setState({ current: to }, () => this.props.onChangePage?.(from, to));
  }

  private see(index: number): void {
    this.props.onPageInSight?.(index);
    this.setState(({ visited }) => (visited.has(index) ? null : { visited: new Set([...visited, index]) }));
  }

  private readonly handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const position = nativeEvent.contentOffset.x / this.state.width;
    this.props.position?.setValue(position);
    const nearest = this.clamp(Math.round(position));
    const { target, end } = this.slide;
    const isSliding = uptime() < end;
    if (Math.abs(position - nearest) < ARRIVED) {
      if (!isSliding || nearest === target) {
        this.slide.end = 0;
        this.select(nearest);
      }
    } else if (!isSliding) {
      const neighbour =
        position > this.state.current ? Math.ceil(position - IN_SIGHT) : Math.floor(position + IN_SIGHT);
      if (neighbour !== this.state.current) this.see(this.clamp(neighbour));
    }
  };

  private readonly handleTouch = (): void => {
    this.slide.end = 0;
  };

  /** Only when the pages have taken the window's new width, Android can scroll as far as the last one. */
  private readonly handleContentSize = (width: number): void => {
    if (width !== this.contentWidth) this.scrollTo(this.state.current, false);
    this.contentWidth = width;
  };

  private readonly handleLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    const { width, height } = nativeEvent.layout;
    if (width <= 0) return;
    // Until the page stands in its new place, what is scrolled means no other one.
    if (width !== this.state.width) this.slide = { target: this.state.current, end: uptime() + SLIDE_MS };
    this.setState({ width, height });
  };

  override render(): ReactNode {
    const { count, renderPage, scrollEnabled, style } = this.props;
    const { current, visited, width, height } = this.state;
    return (
      <ScrollView
        ref={this.scroller}
        horizontal
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        directionalLockEnabled
        keyboardShouldPersistTaps="handled"
        scrollsToTop={false}
        // Of pages within pages Android moves the inner ones only with this.
        nestedScrollEnabled={count > 1}
        showsHorizontalScrollIndicator={false}
        scrollEnabled={scrollEnabled}
        scrollEventThrottle={16}
        contentOffset={this.startPlace}
        onScroll={this.handleScroll}
        onMomentumScrollEnd={this.handleScroll}
        onTouchStart={this.handleTouch}
        onContentSizeChange={this.handleContentSize}
        onLayout={this.handleLayout}
        style={[styles.pager, style]}
      >
        {Array.from({ length: count }, (_, index) => (
          <View
            key={index}
            accessibilityElementsHidden={index !== current}
            importantForAccessibility={index === current ? 'auto' : 'no-hide-descendants'}
            style={{ width, height: height ?? '100%' }}
          >
            {visited.has(index) && (
              <PageShownContext value={this.context === true && index === current}>
                {renderPage(index, index === current)}
              </PageShownContext>
            )}
          </View>
        ))}
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  pager: { flex: 1 },
});
