import { Component, createRef, type ReactNode } from 'react';
import {
  Animated,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { KeptDrawing } from '../lists/KeptDrawing';
import { HeaderDrag } from './HeaderDrag';
import { clampPage, Pager } from './Pager';
import { PageScroll } from './PageScroll';
import { ScrolledHeader } from './ScrolledHeader';
import { type PageScroller, type TabPage, TabPageContext } from './TabPageContext';

/** What the drawer of a tab bar gets. */
export interface TabBarRecord<Tab> {
  tabs: Tab[];
  activeIndex: number;
  goToPage: (index: number) => void;
  /** 0 at the first page, fractions while pages move. */
  scrollValue: Animated.Value;
  tabNameConvert?: (tab: Tab) => string;
  activeTextStyle?: StyleProp<TextStyle>;
  inactiveTextStyle?: StyleProp<TextStyle>;
  averageTab?: boolean;
  tabsContainerStyle?: StyleProp<ViewStyle>;
  /** The bar lies over the pages: what is dragged up or down on it scrolls them. */
  isOverPages?: boolean;
}

/** What a page is drawn from; pages hand all of it on to their list. */
interface SceneRecord<Tab> {
  item: Tab;
  index: number;
  makeHeaderHeight: () => number;
  /** The header's scroll position. */
  containerTrans: Animated.Value;
}

export interface CollapsibleTabViewProps<Tab>
  extends Omit<TabBarRecord<Tab>, 'activeIndex' | 'goToPage' | 'scrollValue' | 'isOverPages'> {
  renderScene: (scene: SceneRecord<Tab>) => ReactNode;
  renderTabBar: (record: TabBarRecord<Tab>) => ReactNode;
  /** Changes whenever the screen draws the tab view: then the pages are drawn again too. */
  drawnBy: object;
  initialPage?: number;
  /** With another number the pages begin anew, with `initialPage`. The header and the tab bar stay. */
  opening?: number;
  onChangePage?: (change: { from: number; curIndex: number }) => void;
  /** Stands above the tab bar and stays there. */
  renderHeader?: () => ReactNode;
  /** Stands above the tab bar and scrolls away with the pages. */
  renderScrollHeader?: () => ReactNode;
  makeHeaderHeight?: () => number;
  /** The header is as high as what it holds, and this hears of it. Otherwise `makeHeaderHeight` decides. */
  onHeaderHeight?: (height: number) => void;
  /** How much of the header stays visible when it has scrolled away. */
  frozeTop?: number;
  /** The header takes touches. Without it they go to the page below. */
  headerRespond?: boolean;
  /** Gets the header's scroll position. On phones it can only drive what doesn't change the layout. */
  makeScrollTrans?: (scrollY: Animated.Value) => void;
  /** Laid over the pages. */
  pagesCover?: ReactNode;
  /** A page that was chosen slides in. */
  slideAnimated?: boolean;
  style?: StyleProp<ViewStyle>;
  tabbarStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

interface CollapsibleTabViewState {
  hasTabs: boolean;
  opening: number | undefined;
  activeIndex: number;
  height: number;
  tabbarHeight: number;
}

const TABBAR_HEIGHT = 50;

const firstPageOf = ({ tabs, initialPage }: { tabs: unknown[]; initialPage?: number }): number =>
  clampPage(initialPage, tabs.length);

/** Pages under a tab bar, and over both a header that the pages can scroll away. */
export class CollapsibleTabView<Tab> extends Component<CollapsibleTabViewProps<Tab>, CollapsibleTabViewState> {
  override state: CollapsibleTabViewState = {
    activeIndex: firstPageOf(this.props),
    hasTabs: this.props.tabs.length > 0,
    opening: this.props.opening,
    height: G_WIN_HEIGHT,
    tabbarHeight: TABBAR_HEIGHT,
  };

  private readonly scrollY = new Animated.Value(0);
  /** Where the current page is scrolled to by its header. */
  private readonly headerRun = new Animated.Value(0);
  private readonly pager = createRef<Pager>();
  private readonly pagePosition = new Animated.Value(this.state.activeIndex);
  private readonly scrollers = new Map<number, PageScroller>();
  private readonly pageScroll = new PageScroll(() => this.collapse);

  override componentDidMount(): void {
    this.headerRun.addListener(({ value }) => this.scrollCurrentPage(value));
    this.props.makeScrollTrans?.(this.scrollY);
  }

  /** Tabs that arrive late open on the page that is first by then. */
  static getDerivedStateFromProps(
    props: { tabs: unknown[]; initialPage?: number; opening?: number },
    state: CollapsibleTabViewState,
  ): Partial<CollapsibleTabViewState> | null {
    const hasTabs = props.tabs.length > 0;
    const { opening } = props;
    if (hasTabs === state.hasTabs && opening === state.opening) return null;
    return { hasTabs, opening, activeIndex: firstPageOf(props) };
  }

  override componentDidUpdate(_props: CollapsibleTabViewProps<Tab>, before: CollapsibleTabViewState): void {
    const { hasTabs, opening, activeIndex } = this.state;
    if (opening !== before.opening) this.pageScroll.beginAnew();
    else if (!hasTabs || before.hasTabs) return;
    this.pagePosition.setValue(activeIndex);
  }

  override componentWillUnmount(): void {
    this.stopHeader();
  }

  readonly goToPage = (index: number): void => this.pager.current?.goToPage(index);

  private readonly getHeaderHeight = (): number => this.props.makeHeaderHeight?.() ?? 0;

  /** How far the header can scroll away. */
  private get collapse(): number {
    return Math.max(0, this.getHeaderHeight() - (this.props.frozeTop ?? 0));
  }

  private readonly handleChangePage = (from: number, curIndex: number): void => {
    this.setState({ activeIndex: curIndex }, () => this.props.onChangePage?.({ from, curIndex }));
  };

  private readonly placePage = (index: number): void => {
    const place = this.pageScroll.placeOf(index);
    if (place !== undefined) this.scrollers.get(index)?.scrollTo(place);
  };

  /** The list that is left stops where it is: an iPhone's would run on unseen, and take the header along at its end. */
  private readonly showPage = (index: number): void => {
    if (index !== this.state.activeIndex) this.scrollCurrentPage(this.getOffset());
    this.placePage(index);
  };

  private readonly getOffset = (): number => this.pageScroll.offsetOf(this.state.activeIndex);

  private readonly stopHeader = (): void => this.headerRun.stopAnimation();

  private readonly scrollCurrentPage = (offset: number): void =>
    this.scrollers.get(this.state.activeIndex)?.scrollTo(Math.max(0, offset));

  private makePage(index: number, isCurrent: boolean): TabPage {
    const { height, tabbarHeight } = this.state;
    return {
      top: this.getHeaderHeight() + tabbarHeight,
      minHeight: height + this.collapse,
      scrollY: this.scrollY,
      isCurrent,
      attach: (scroller) => this.scrollers.set(index, scroller),
      handleResize: () => this.placePage(index),
      handleScroll: (offset) => this.pageScroll.scrolled(index, offset, isCurrent),
    };
  }

  private readonly handleLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    const { height } = nativeEvent.layout;
    // In a browser a page has none while it lies under another one: short lists would lose their place.
    if (height > 0) this.setState({ height });
  };

  private readonly handleHeaderLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    // In a browser what lies under another page has no size at all.
    if (layout.width > 0) this.props.onHeaderHeight?.(Math.round(layout.height));
  };

  private readonly handleTabbarLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    // An open category panel lies over the pages and doesn't move them.
    if (!this.props.pagesCover) this.setState({ tabbarHeight: nativeEvent.layout.height });
  };

  // ---- Drawing ----

  private readonly renderPage = (index: number, isCurrent: boolean): ReactNode => {
    const { tabs, renderScene, makeHeaderHeight } = this.props;
    const item = tabs[index] as Tab;
    const record = { item, index, makeHeaderHeight: this.getHeaderHeight, containerTrans: this.scrollY };
    const scene = (
      <KeptDrawing draw={() => renderScene(record)} item={item} index={index} drawnBy={this.props.drawnBy} />
    );
    if (!makeHeaderHeight) return scene;
    return <TabPageContext.Provider value={this.makePage(index, isCurrent)}>{scene}</TabPageContext.Provider>;
  };

  private renderPages(): ReactNode {
    const { tabs, initialPage, slideAnimated, contentStyle, pagesCover } = this.props;
    return (
      <View style={styles.pages} onTouchStart={this.stopHeader}>
        {tabs.length > 0 && (
          <Pager
            key={this.state.opening}
            ref={this.pager}
            count={tabs.length}
            position={this.pagePosition}
            initialPage={initialPage}
            slideAnimated={slideAnimated}
            renderPage={this.renderPage}
            onChangePage={this.handleChangePage}
            onPageInSight={this.showPage}
            style={contentStyle}
          />
        )}
        {pagesCover}
      </View>
    );
  }

  private renderTabBar(): ReactNode {
    const { renderTabBar, tabbarStyle, pagesCover, tabs, tabNameConvert, activeTextStyle, inactiveTextStyle } =
      this.props;
    const { averageTab, tabsContainerStyle, makeHeaderHeight } = this.props;
    const bar = renderTabBar({
      tabs,
      activeIndex: this.state.activeIndex,
      goToPage: this.goToPage,
      scrollValue: this.pagePosition,
      tabNameConvert,
      activeTextStyle,
      inactiveTextStyle,
      averageTab,
      tabsContainerStyle,
      isOverPages: makeHeaderHeight !== undefined,
    });
    return (
      <View style={[styles.tabbar, tabbarStyle, Boolean(pagesCover) && { height: this.state.tabbarHeight }]}>
        <View onLayout={this.handleTabbarLayout}>{bar}</View>
      </View>
    );
  }

  private readonly makeDraggable = (content: ReactNode): ReactNode => (
    <HeaderDrag run={this.headerRun} getOffset={this.getOffset} scrollTo={this.scrollCurrentPage}>
      {content}
    </HeaderDrag>
  );

  private renderCollapsing(): ReactNode {
    const { renderScrollHeader, headerRespond = false, onHeaderHeight } = this.props;
    const header = (
      <View
        pointerEvents={headerRespond ? 'auto' : 'none'}
        style={!onHeaderHeight && { height: this.getHeaderHeight() }}
        onLayout={this.handleHeaderLayout}
      >
        {renderScrollHeader?.()}
      </View>
    );
    return (
      <>
        {this.renderPages()}
        <ScrolledHeader scrollY={this.scrollY} collapse={this.collapse}>
          {headerRespond ? this.makeDraggable(header) : header}
          {this.makeDraggable(this.renderTabBar())}
        </ScrolledHeader>
      </>
    );
  }

  override render(): ReactNode {
    const { renderHeader, makeHeaderHeight, style } = this.props;
    return (
      <View style={[styles.container, style]}>
        {renderHeader?.()}
        {makeHeaderHeight ? (
          <View style={styles.pages} onLayout={this.handleLayout}>
            {this.renderCollapsing()}
          </View>
        ) : (
          <>
            {this.renderTabBar()}
            {this.renderPages()}
          </>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
  pages: { flex: 1 },
  tabbar: { zIndex: 100 },
});
