/*
 * Lays out a page as its content plus an optional navigation bar, which comes later in the tree
 * and so is drawn on top where the two overlap. The bar exists only while its options are set, and
 * title or button changes reach the mounted bar through a ref instead of a new render of the page.
 * Taps on the bar leave as events, which `BaseController.initPageView` subscribes to.
 */
import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomRoom } from '../style/BottomRoom';
import type { NavBarOptions } from '../style/ViewProps';
import { BaseView } from './BaseView';
import type { EventMap } from './EmitterMixin';
import { NavBar } from './NavBar';

export interface PageEvents {
  navLeftButtonPress: [];
  navRightButtonPress: [];
}

/** A page: its content (`renderChildren`) under its own navigation bar (`navBarOptions`). */
export class BasePageView<Args = unknown, Events extends EventMap<Events> = object, State = object> extends BaseView<
  Args,
  Events & PageEvents,
  State
> {
  navBarOptions: NavBarOptions | null = null;
  /** The content reaches the bottom edge, also under the home indicator. */
  hasIPhoneXBottom = false;

  private readonly navBarRef = createRef<NavBar>();

  /**
   * Null until the bar is mounted, and when there are no `navBarOptions`. The setters below then
   * do nothing: a title set that early is not kept for later.
   */
  get navBar(): NavBar | null {
    return this.navBarRef.current;
  }

  setNavBarLeft(leftButton: NavBarOptions['leftButton']): void {
    this.navBar?.setLeft(leftButton);
  }

  setNavBarTitle(title?: NavBarOptions['title']): void {
    this.navBar?.setTitle(title);
  }

  setNavBarRight(rightButton?: NavBarOptions['rightButton']): void {
    this.navBar?.setRight(rightButton);
  }

  renderChildren(): ReactNode {
    return null;
  }

  // The base class reports its own events whatever events a page adds.
  private report(event: keyof PageEvents): void {
    (this as unknown as BasePageView).emit(event);
  }

  override render(): ReactNode {
    // The margin and `BottomRoom` get the same number. With a global margin of 34 the page ends 34
    // above the edge; with `hasIPhoneXBottom` both are 0.
    const room = this.hasIPhoneXBottom ? 0 : G_IOS_IPHONEX_MARGIN_BOTTOM;
    return (
      <View pointerEvents="box-none" style={[styles.page, { marginBottom: room }]}>
        <BottomRoom value={room}>{this.renderChildren()}</BottomRoom>
        {this.navBarOptions && (
          <NavBar
            ref={this.navBarRef}
            options={this.navBarOptions}
            leftButtonPress={() => this.report('navLeftButtonPress')}
            rightButtonPress={() => this.report('navRightButtonPress')}
          />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
