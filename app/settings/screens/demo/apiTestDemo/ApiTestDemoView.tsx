/*
 * Draws an empty page under a navigation bar that has no bottom border.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, ViewProps } from '@/framework';

export class ApiTestDemoView extends BasePageView {
  override navBarOptions = ViewProps.NAVBAR_STYLE('ApiTestDemo', null, null, { style: { borderBottomWidth: 0 } });

  override renderChildren(): ReactNode {
    return <View style={styles.container} />;
  }
}

/**
 * The colour follows the spread, so it wins over one in the shared style.
 */
const styles = StyleSheet.create({
  container: { ...ViewProps.CONTAINER_NORMAL_STYLE, backgroundColor: ViewProps.COLOR_BG },
});
