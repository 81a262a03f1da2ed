import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** What lies under something else: screen readers pass it over, and browsers' keys as well. */
const COVERED = { 'aria-hidden': true, inert: true };

/** One of a screen's layers. What is in it isn't drawn anew when another one covers it. */
export class ScreenLayer extends Component<{ children: ReactNode }, { isCovered: boolean }> {
  override state = { isCovered: false };

  setCovered(isCovered: boolean): void {
    // It may change again before it was drawn: one question follows another.
    this.setState((layer) => (layer.isCovered === isCovered ? null : { isCovered }));
  }

  override render(): ReactNode {
    return (
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill} {...(this.state.isCovered && COVERED)}>
        {this.props.children}
      </View>
    );
  }
}
