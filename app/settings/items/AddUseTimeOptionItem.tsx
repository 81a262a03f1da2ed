/*
 * Draws a pressable row whose body is one centred label; the press and any remark below come from
 * the classes it extends.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { AddUseTimeOption } from '../options/AddUseTimeOption';
import { ClickableOptionItem } from './ClickableOptionItem';
import { cornerStyle } from './cornerStyle';

/** Stands as one more row at the end of the periods. */
export class AddUseTimeOptionItem extends ClickableOptionItem<AddUseTimeOption> {
  /**
   * Replaces the whole body, so the base row's icon, value, waiting note and arrow are not drawn,
   * and the corners have to be applied here again.
   */
  protected override renderBody({ viewStyle }: AddUseTimeOption): ReactNode {
    return (
      <View style={[styles.row, cornerStyle(viewStyle, this.props.borderRadii)]}>
        <Text style={styles.text}>添加时段</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { minHeight: G_DP(57), alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFF' },
  text: { fontSize: 18, fontWeight: 'bold', color: ViewProps.COLOR_MAIN },
});
