/*
 * Puts a set of small buttons at the right end of a row that otherwise comes from
 * ClickableOptionItem. Each button reports its own mutualEvent, so the consumer can tell which one
 * was pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NButton } from '@/widgets/basic/NButton';
import type { SimpleModeJumpOption } from '../options/SimpleModeJumpOption';
import { ClickableOptionItem } from './ClickableOptionItem';

/** A row with buttons in place of its value and arrow. */
export class SimpleModeJumpOptionItem extends ClickableOptionItem<SimpleModeJumpOption> {
  protected override readonly hasControl = true;
  /** The buttons leave little room. */
  protected override readonly nameLines = 2;

  protected override renderValue(): ReactNode {
    return null;
  }

  protected override renderIconRight({ buttons }: SimpleModeJumpOption): ReactNode {
    // The name is also the React key, so two buttons of one option must not share a name.
    return (
      <View style={styles.buttons}>
        {buttons.map(({ name, mutualEvent }) => (
          <NButton key={name} isBordered isSmall text={name} onPress={() => this.notifyMutualProduced(mutualEvent)} />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 8, marginLeft: 10 },
});
