/*
 * Stacks a page's content above a bar with a logo and a button, and turns a press of that button
 * into an event. The view doesn't open anything itself: whoever subscribed to the event decides
 * what follows. The content takes the height that the bar leaves, or all of it when the arguments
 * switch the bar off.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/widgets/basic/Button';
import { Text } from '../style/Text';
import { ViewProps } from '../style/ViewProps';
import { BaseView } from './BaseView';
import type { EventMap } from './EmitterMixin';

interface SharePageArgs {
  /** Whether the bar that invites to open the app is shown; it is unless false is given. */
  hasOpenView?: boolean;
}

/** A page that is made to be shared: no navigation bar, but one at the bottom that invites to open the app. */
export class BaseSharePageView<
  Args extends SharePageArgs = SharePageArgs,
  Events extends EventMap<Events> = object,
  State = object,
> extends BaseView<Args, Events & { openVLKPress: [] }, State> {
  /**
   * Only null or undefined falls back to true, so missing arguments show the bar and an explicit
   * false hides it.
   */
  get hasOpenView(): boolean {
    return this.props.args?.hasOpenView ?? true;
  }

  renderChildren(): ReactNode {
    return null;
  }

  /**
   * An arrow field, so `this` still holds when the button calls it. The cast fixes the event
   * types: with `Events` still open, `emit` can't be checked against this name.
   */
  private readonly handleOpenPress = (): void => {
    (this as unknown as BaseSharePageView).emit('openVLKPress');
  };

  override render(): ReactNode {
    return (
      <View pointerEvents="box-none" style={styles.page}>
        <View style={styles.content}>{this.renderChildren()}</View>
        {this.hasOpenView && (
          <View style={[styles.openBar, { width: G_WIN_WIDTH }]}>
            <Image source={G_IMAGE('icon_vlk.png')} resizeMode="contain" style={styles.logo} />
            <Button style={styles.openButton} onPress={this.handleOpenPress}>
              <Text style={styles.openText}>立即打开</Text>
            </Button>
          </View>
        )}
      </View>
    );
  }
}

/**
 * Built once when the module loads, so the `G_` margin and border globals must be set before the
 * import. With a margin of 34 the bar's bottom padding is 12 + 34 = 46, which keeps the button
 * above the home indicator.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  content: { flex: 1 },
  openBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
    paddingTop: 12,
    paddingBottom: 12 + G_IOS_IPHONEX_MARGIN_BOTTOM,
    borderTopWidth: BORDER_SIZE_1,
    borderTopColor: ViewProps.BORDER_COLOR_1,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  logo: { width: 117, height: 40 },
  openButton: {
    height: 40,
    paddingHorizontal: 20,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ViewProps.COLOR_BRAND,
  },
  openText: { fontSize: 15, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
});
