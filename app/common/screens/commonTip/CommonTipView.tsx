/*
 * Centres one text both ways on the page, reading it from the args that the controller passed at
 * mount; without a tipText nothing is written there.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BasePageView, Text, ViewProps } from '@/framework';

export class CommonTipView extends BasePageView<{ tipText?: string }> {
  override renderChildren(): ReactNode {
    return (
      <View style={styles.page}>
        <Text style={styles.tip}>{this.props.args.tipText}</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 30 },
  tip: { fontSize: 24, lineHeight: 36, textAlign: 'center', color: ViewProps.COLOR_WEAK_TEXT },
});
