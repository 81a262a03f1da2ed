import { createContext, type ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { BaseView } from './BaseView';
import { KeyboardArea } from './KeyboardArea';
import type { ModalToggleArgs } from './OverlayArgs';

/** What a tap on the layer does. Whatever takes the touches of a dialog hands its taps on. */
export const LayerPressContext = createContext<(() => void) | undefined>(undefined);

/** A layer over the whole page, for dialogs. */
export class ModalToggleView<Args extends ModalToggleArgs = ModalToggleArgs> extends BaseView<Args> {
  readonly handleTouchAreaPress = (): void => {
    Keyboard.dismiss();
    const { touchAreaEnable, toggleCancelPress } = this.props.args;
    if (!touchAreaEnable) toggleCancelPress?.();
  };

  handleBackPress(): void {
    const { backPress = this.handleTouchAreaPress } = this.props.args;
    backPress();
  }

  renderChildren(): ReactNode {
    return this.props.args.children;
  }

  override render(): ReactNode {
    return (
      <KeyboardArea style={[styles.layer, { width: G_WIN_WIDTH, height: G_WIN_HEIGHT }]}>
        <Pressable accessible={false} tabIndex={-1} style={styles.touchArea} onPress={this.handleTouchAreaPress}>
          <View accessibilityViewIsModal style={[styles.backdrop, this.props.args.style]}>
            <LayerPressContext value={this.handleTouchAreaPress}>{this.renderChildren()}</LayerPressContext>
          </View>
        </Pressable>
      </KeyboardArea>
    );
  }
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0 },
  touchArea: { flex: 1 },
  backdrop: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
});
