/*
 * Changes three parts of the pressable row: the note under the name, the value and the right end.
 * The press itself stays with the parent class.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Image } from '@/widgets/basic/Image';
import type { ApplyInfoOption } from '../options/ApplyInfoOption';
import { ClickableOptionItem } from './ClickableOptionItem';

/** What the child asks for, with all that is to be said about it. */
export class ApplyInfoOptionItem extends ClickableOptionItem<ApplyInfoOption> {
  /**
   * Unlike the base row, which cuts this text after two lines, it sets no line limit.
   */
  protected override renderSubName({ subName }: ApplyInfoOption): ReactNode {
    return subName ? <Text style={styles.subName}>{subName}</Text> : null;
  }

  /**
   * With no value, the names column grows over the free width, unless the waiting note is shown.
   */
  protected override renderValue(): ReactNode {
    return null;
  }

  /**
   * Hides just the hint and arrow; whether the row can be pressed depends on `clickable`.
   */
  protected override renderIconRight({ isShowRight }: ApplyInfoOption): ReactNode {
    if (!isShowRight) return null;
    return (
      <View style={styles.end}>
        <Text noFit style={styles.look}>
          {' 查看'}
        </Text>
        <Image source={G_IMAGE('arrow_yellow.png') as number} contentFit="contain" style={styles.arrow} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  subName: { ...ViewProps.TEXT_NOTE, marginTop: 4 },
  end: { flexDirection: 'row', alignItems: 'center' },
  look: { fontSize: 15, color: ViewProps.COLOR_MAIN },
  arrow: { width: 8, height: 11, marginLeft: 6 },
});
