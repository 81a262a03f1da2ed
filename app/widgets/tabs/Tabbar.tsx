/*
 * Draws a row of tabs, moves a line under them, and can unfold into a panel of all tabs. The
 * active tab is the parent's: a press only calls `goToPage`, and the bar changes once the new
 * `activeTab` comes back as a prop. Layout events fill `frames`, from which the line's place and
 * the row's scroll offset are worked out. With a `scrollValue` the line follows that value through
 * a listener; without one it jumps when `activeTab` changes. Scrolling to the active tab waits
 * until the bar and its tabs are measured.
 */
import { Component, createRef, type ReactNode } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '../basic/Button';
import { ScrollRow } from '../lists/ScrollRow';
import { CategoryPanel, categoryPanelHeight } from './CategoryPanel';
import { PullDownButton } from './PullDownButton';
import { scrollPlace, type TabFrame, underlineAt } from './tabFrames';

/**
 * A tab drawn by the screen has to report both layouts itself. Without `onLayoutTab` its frame
 * stays missing, and the row isn't scrolled to the active tab.
 */
export interface CustomTab<Tab> {
  item: Tab;
  index: number;
  /** To be called from the tab's layout. */
  onLayoutTab: (event: LayoutChangeEvent, index: number) => void;
  /** To be called from the layout of the tab's content. */
  onLayoutTabItem: (event: LayoutChangeEvent, index: number) => void;
}

export interface TabbarProps<Tab> {
  tabs?: Tab[];
  activeTab: number;
  goToPage?: (index: number) => void;
  /** A tab's title; without it the tab itself is one. */
  tabNameConvert?: (tab: Tab) => string;
  activeTextStyle?: StyleProp<TextStyle>;
  inactiveTextStyle?: StyleProp<TextStyle>;
  /**
   * Where given, it decides the style of active and inactive titles alike, and the two styles
   * above go unused.
   */
  textStyleConvert?: (tabs: Tab[], activeTab: number, index: number) => StyleProp<TextStyle>;
  /** Tabs share the width. Else they are as wide as their titles, and the row scrolls. */
  averageTab?: boolean;
  /**
   * A numeric `width` in it is also what equal tabs divide among themselves.
   */
  tabsContainerStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  underLineHidden?: boolean;
  underlineStyle?: StyleProp<ViewStyle>;
  lineStyle?: StyleProp<ViewStyle>;
  /** The page position: 0 for the first page, fractions while pages move. */
  scrollValue?: Animated.Value;
  /** The tab with a badge. */
  badgePage?: number;
  renderBadgeView?: () => ReactNode;
  /** The tab with the label. */
  customPage?: number;
  renderCustomView?: () => ReactNode;
  renderTab?: (tab: CustomTab<Tab>) => ReactNode;
  renderLeftView?: () => ReactNode;
  renderRightView?: () => ReactNode;
  /** A button opens a panel with all tabs. */
  pullModel?: boolean;
  pullDidClick?: (isOpen: boolean) => void;
  pullButtonStyleCovert?: (tabs: Tab[], activeTab: number, index: number) => StyleProp<ViewStyle & { color?: string }>;
  /**
   * Called when the last missing frame arrives, and again after later tab layouts.
   */
  tabOnLayout?: (frames: TabFrame[]) => void;
  /** The scroll offset of the parent beyond which the bar stays at the top. */
  stickyY?: number;
  scrollY?: Animated.Value;
  /** What is dragged up or down on it isn't the bar's own. */
  isOverPages?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface TabbarState {
  showPullTab: boolean;
  /** All contents are measured: the label knows its place. */
  showCustomView: boolean;
}

const HEIGHT = 50;
/** Else a browser takes the finger for itself, though it has nothing to scroll up or down here. */
const SIDEWAYS = { touchAction: 'pan-x' } as ViewStyle;

/**
 * A tab at x 125 with a width of 125 gives left 125 and right 250.
 */
function toFrame({ nativeEvent }: LayoutChangeEvent): TabFrame {
  const { x, width, height } = nativeEvent.layout;
  return { left: x, right: x + width, width, height };
}

/** A row of tab titles with a line under the active one. */
export class Tabbar<Tab> extends Component<TabbarProps<Tab>, TabbarState> {
  override state: TabbarState = { showPullTab: false, showCustomView: false };

  private readonly row = createRef<ScrollViewInstance>();
  private readonly left = new Animated.Value(0);
  private readonly width = new Animated.Value(0);
  /**
   * Indexed by tab, with gaps until each has been laid out. Entries stay when `tabs` gets shorter,
   * so readers cut the array to the current length.
   */
  private readonly frames: (TabFrame | undefined)[] = [];
  private readonly contentFrames: (TabFrame | undefined)[] = [];
  private barWidth = 0;
  /**
   * Kept out of the state, so that scrolling the row doesn't redraw it.
   */
  private scrolled = 0;
  private listener: string | undefined;

  override componentDidMount(): void {
    // Sets animated values directly, so the line can move with the pages without drawing the bar
    // again.
    this.listener = this.props.scrollValue?.addListener(({ value }) => this.placeUnderline(value));
  }

  override componentDidUpdate(previous: TabbarProps<Tab>): void {
    if (previous.activeTab === this.props.activeTab) return;
    // With a `scrollValue`, the listener already moves the line; placing it here too would make it
    // jump ahead of the pages.
    if (!this.props.scrollValue) this.placeUnderline(this.props.activeTab);
    this.showActiveTab();
  }

  override componentWillUnmount(): void {
    if (this.listener) this.props.scrollValue?.removeListener(this.listener);
  }

  private get tabs(): Tab[] {
    return this.props.tabs ?? [];
  }

  /** The width that the tabs share. */
  private get rowWidth(): number {
    const { width } = StyleSheet.flatten(this.props.tabsContainerStyle) ?? {};
    // Without a width of its own, the row takes the window's, less the room set aside for the
    // button that opens the panel.
    if (typeof width === 'number') return width;
    return G_WIN_WIDTH - (this.props.pullModel ? G_PD_WIDTH(45) : 0);
  }

  private get isMeasured(): boolean {
    // Also true for an empty row, since there is no tab left to wait for.
    return this.tabs.every((_tab, index) => this.frames[index]);
  }

  // ---- Underline and scrolling ----

  private placeUnderline(position: number): void {
    const place = underlineAt(this.frames.slice(0, this.tabs.length), position);
    // Without a place to go to, the line stays where it was.
    if (!place) return;
    this.left.setValue(place.left);
    this.width.setValue(place.width);
  }

  private showActiveTab(): void {
    // Equal tabs all fit into the row and need no scrolling. Otherwise a `barWidth` of 0 means
    // that the bar hasn't been laid out yet.
    if ((this.props.averageTab ?? true) || !this.barWidth || !this.isMeasured) return;
    const frames = this.frames.slice(0, this.tabs.length) as TabFrame[];
    const place = scrollPlace(frames, this.props.activeTab, this.scrolled, this.barWidth);
    // The place can be 0, the start of the row, so it is compared with undefined and not tested
    // for truth.
    if (place === 'end') this.row.current?.scrollToEnd({ animated: true });
    else if (place !== undefined) this.row.current?.scrollTo({ x: place, y: 0, animated: true });
  }

  private readonly handleLayoutTab = (event: LayoutChangeEvent, index: number): void => {
    this.frames[index] = toFrame(event);
    // Done after every single layout, before the others are known, so the line appears as early as
    // its tab's frame allows.
    this.placeUnderline(this.props.activeTab || 0);
    if (!this.isMeasured) return;
    this.props.tabOnLayout?.(this.frames.slice(0, this.tabs.length) as TabFrame[]);
    this.showActiveTab();
  };

  private readonly handleLayoutTabItem = (event: LayoutChangeEvent, index: number): void => {
    this.contentFrames[index] = toFrame(event);
    // The custom label is placed by its content's right edge, which a ref-like field can't
    // announce; the state change causes the drawing that shows it.
    if (this.tabs.every((_tab, place) => this.contentFrames[place])) this.setState({ showCustomView: true });
  };

  private readonly handleBarLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    // Tabs may be measured before or after the bar. Both handlers therefore try to scroll, and the
    // one that comes last succeeds.
    this.barWidth = nativeEvent.layout.width;
    this.showActiveTab();
  };

  private readonly handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void => {
    this.scrolled = nativeEvent.contentOffset.x;
  };

  // ---- Category panel ----

  private togglePanel(showPullTab: boolean): void {
    // The state opens or closes the panel here, while the callback lets the parent react, for
    // instance by dimming its pages.
    this.setState({ showPullTab });
    this.props.pullDidClick?.(showPullTab);
  }

  private readonly openPanel = (): void => this.togglePanel(true);
  private readonly closePanel = (): void => this.togglePanel(false);

  private readonly chooseInPanel = (index: number): void => {
    // The page is asked for first, then the panel closes and `pullDidClick` reports false.
    this.props.goToPage?.(index);
    this.closePanel();
  };

  // ---- Drawing ----

  private readonly titleOf = (tab: Tab): string => this.props.tabNameConvert?.(tab) ?? String(tab);

  private titleStyle(index: number): StyleProp<TextStyle> {
    const { activeTab, textStyleConvert, activeTextStyle, inactiveTextStyle } = this.props;
    if (textStyleConvert) return textStyleConvert(this.tabs, activeTab, index);
    return index === activeTab ? (activeTextStyle ?? styles.activeTitle) : (inactiveTextStyle ?? styles.title);
  }

  private renderCustomLabel(index: number): ReactNode {
    const frame = this.contentFrames[index];
    // Checks the frame as well as the state, because `showCustomView` stays true once set, and a
    // tab added later has no frame at first.
    if (index !== this.props.customPage || !this.state.showCustomView || !frame) return null;
    const { renderCustomView } = this.props;
    if (renderCustomView) return renderCustomView();
    // The label starts where the title's content ends: content at x 20 with a width of 56 puts it
    // at 76. It may reach beyond the tab, whose overflow is visible.
    return (
      <View style={[styles.label, { left: frame.right }]}>
        <Text noFit style={styles.labelText}>
          赚Vel币
        </Text>
      </View>
    );
  }

  private readonly renderTab = (tab: Tab, index: number): ReactNode => {
    // The default of -1 matches no index, so no tab has a badge unless one is named.
    const { activeTab, averageTab = true, tabStyle, badgePage = -1, renderBadgeView, goToPage } = this.props;
    const hasBadge = index === badgePage;
    // Three tabs in a row of 375 get 125 each. Titles of their own width get 20 of padding on both
    // sides instead.
    const size: ViewStyle = averageTab ? { width: this.rowWidth / this.tabs.length } : styles.titleWide;
    return (
      <Button
        key={`tabbar${index}`}
        accessibilityRole="tab"
        accessibilityState={{ selected: index === activeTab }}
        style={[styles.tab, size, tabStyle]}
        onLayout={(event) => this.handleLayoutTab(event, index)}
        onPress={() => goToPage?.(index)}
      >
        <View
          style={[styles.content, hasBadge && styles.contentWithBadge]}
          onLayout={(event) => this.handleLayoutTabItem(event, index)}
        >
          <Text noFit numberOfLines={1} style={this.titleStyle(index)}>
            {this.titleOf(tab)}
          </Text>
          {hasBadge && (renderBadgeView ? renderBadgeView() : <View style={styles.badge} />)}
        </View>
        {this.renderCustomLabel(index)}
      </Button>
    );
  };

  private renderUnderline(): ReactNode {
    const { underLineHidden = false, underlineStyle, lineStyle, activeTab, textStyleConvert } = this.props;
    if (underLineHidden) return null;
    // Where tabs have colours of their own, the line has that of its tab.
    const { color } = StyleSheet.flatten(textStyleConvert?.(this.tabs, activeTab, activeTab)) ?? {};
    // The outer view takes the animated place and width, and centres the short line inside it.
    return (
      <Animated.View style={[styles.underline, { left: this.left, width: this.width }, underlineStyle]}>
        <View style={[styles.line, color !== undefined && { backgroundColor: color }, lineStyle]} />
      </Animated.View>
    );
  }

  private renderRow(): ReactNode {
    const { tabs } = this;
    // Leaves before any tab width is worked out, so the division by the number of tabs never meets
    // 0.
    if (tabs.length === 0) return null;
    const { tabsContainerStyle, renderTab } = this.props;
    // The row's width comes before `tabsContainerStyle`, so a width given there wins, matching
    // what `rowWidth` returned.
    return (
      <View style={[styles.rowBox, { width: this.rowWidth }, tabsContainerStyle]} onLayout={this.handleBarLayout}>
        <ScrollRow
          ref={this.row}
          accessibilityRole="tablist"
          bounces={false}
          scrollEventThrottle={16}
          onScroll={this.handleScroll}
          style={this.props.isOverPages && SIDEWAYS}
          contentContainerStyle={styles.row}
        >
          {tabs.map((item, index) =>
            renderTab
              ? renderTab({
                  item,
                  index,
                  onLayoutTab: this.handleLayoutTab,
                  onLayoutTabItem: this.handleLayoutTabItem,
                })
              : this.renderTab(item, index),
          )}
          {this.renderUnderline()}
        </ScrollRow>
      </View>
    );
  }

  /**
   * Pushes the bar down by as much as the parent has scrolled past `stickyY`. Only the left side
   * is clamped; on the right the slope of 1 goes on. With a `stickyY` of 200, an offset of 150
   * gives 0 and one of 260 gives 60. A negative `stickyY` turns this off, while 0 is a valid one.
   */
  private get stickyStyle(): Animated.WithAnimatedValue<ViewStyle> | null {
    const { stickyY = -1, scrollY } = this.props;
    if (stickyY < 0 || !scrollY) return null;
    const translateY = scrollY.interpolate({
      inputRange: [stickyY, stickyY + 1],
      outputRange: [0, 1],
      extrapolateLeft: 'clamp',
    });
    return { transform: [{ translateY }] };
  }

  override render(): ReactNode {
    const { activeTab, renderLeftView, renderRightView, pullModel = false, pullButtonStyleCovert, style } = this.props;
    const { showPullTab } = this.state;
    // `height` is taken out of the caller's style, because the rest is applied after the bar's
    // height and would otherwise override that of the open panel.
    const { height = HEIGHT, ...otherStyle } = StyleSheet.flatten(style) ?? {};
    return (
      <Animated.View
        style={[
          styles.bar,
          { height: showPullTab ? categoryPanelHeight(this.tabs.length) : height },
          otherStyle,
          this.stickyStyle,
        ]}
      >
        <View style={styles.side}>{renderLeftView?.()}</View>
        {this.renderRow()}
        <View style={styles.side}>{renderRightView?.()}</View>
        {pullModel && <PullDownButton onPress={this.openPanel} />}
        {showPullTab && (
          <CategoryPanel
            titles={this.tabs.map(this.titleOf)}
            activeTab={activeTab}
            chipStyle={(index) => pullButtonStyleCovert?.(this.tabs, activeTab, index)}
            onChoose={this.chooseInPanel}
            onClose={this.closePanel}
          />
        )}
      </Animated.View>
    );
  }
}

/**
 * Both sides have `flex: 1` and are drawn even when empty, so they share the spare width evenly
 * around the row. The row's `minWidth` of 100% centres a few short tabs, yet lets many grow past
 * the edge and scroll.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: ViewProps.BORDER_SIZE_1,
    borderBottomColor: ViewProps.BORDER_COLOR_1,
    backgroundColor: ViewProps.BG_COLOR_2,
    zIndex: 100,
  },
  side: { flex: 1, height: 44, justifyContent: 'center' },
  rowBox: { flexShrink: 1 },
  row: { minWidth: '100%', alignItems: 'center', justifyContent: 'center' },
  tab: { height: 40, alignItems: 'center', justifyContent: 'center', overflow: 'visible' },
  titleWide: { paddingHorizontal: 20 },
  content: { flexDirection: 'row', paddingVertical: 5 },
  contentWithBadge: { paddingRight: 10 },
  title: { fontSize: 14, fontWeight: '600', color: ViewProps.COLOR_BODY_MINOR },
  activeTitle: { fontSize: 14, fontWeight: '600', color: ViewProps.COLOR_MAIN },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 7,
    height: 7,
    borderRadius: 3.5,
    backgroundColor: ViewProps.COLOR_WARNING,
  },
  label: {
    position: 'absolute',
    top: 0,
    height: 17,
    paddingHorizontal: 4,
    paddingVertical: 3,
    justifyContent: 'center',
    borderRadius: 9,
    borderBottomLeftRadius: 0,
    backgroundColor: ViewProps.COLOR_MAIN,
  },
  labelText: { fontSize: 11, lineHeight: 11, color: '#FFF' },
  underline: { position: 'absolute', bottom: 0, height: 4, alignItems: 'center' },
  line: { width: 25, height: '100%', borderRadius: 2, backgroundColor: ViewProps.COLOR_MAIN },
});
