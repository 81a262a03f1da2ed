/*
 * Turns children into pages and hands the caller's tab bar what it needs to draw and steer them.
 * The bar asks for a page through `goToPage`, which passes the wish on to the pager. The pager
 * reports a finished change back, and that sets `activeTab` and redraws the bar. `scrollValue` is
 * shared by both, so a bar can follow it without a redraw.
 */
import { Children, Component, createRef, isValidElement, type ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pager } from './Pager';

interface LabelledPage {
  tabLabel?: string;
}

interface TabRecord {
  /** The `tabLabel` of each page. */
  tabs: string[];
  activeTab: number;
  goToPage: (index: number) => void;
  scrollValue: Animated.Value;
}

interface ScrollableTabViewProps {
  /** One page for each child. */
  children: ReactNode;
  renderTabBar?: (record: TabRecord) => ReactNode;
  initialPage?: number;
  onChangeTab?: (change: { i: number; from: number }) => void;
  style?: StyleProp<ViewStyle>;
}

/** Pages side by side under the screen's own tab bar. */
export class ScrollableTabView extends Component<ScrollableTabViewProps, { activeTab: number }> {
  override state = { activeTab: this.props.initialPage ?? 0 };

  private readonly pager = createRef<Pager>();
  private readonly scrollValue = new Animated.Value(this.state.activeTab);

  /**
   * Does nothing while no pager is mounted, as with no children.
   */
  readonly goToPage = (index: number): void => this.pager.current?.goToPage(index);

  private readonly handleChangePage = (from: number, i: number): void => {
    // The caller hears of the change after the state is applied, so the bar is already drawn for
    // the new page.
    this.setState({ activeTab: i }, () => this.props.onChangeTab?.({ i, from }));
  };

  override render(): ReactNode {
    const { children, renderTabBar, initialPage, style } = this.props;
    // `toArray` drops null and boolean children, which keeps labels and pages on the same index.
    const pages = Children.toArray(children);
    const tabs = pages.map((page) => (isValidElement<LabelledPage>(page) ? (page.props.tabLabel ?? '') : ''));
    const { activeTab } = this.state;
    return (
      <View style={[styles.container, style]}>
        {renderTabBar?.({ tabs, activeTab, goToPage: this.goToPage, scrollValue: this.scrollValue })}
        {pages.length > 0 && (
          <Pager
            ref={this.pager}
            count={pages.length}
            position={this.scrollValue}
            initialPage={initialPage}
            renderPage={(index) => pages[index]}
            onChangePage={this.handleChangePage}
          />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
