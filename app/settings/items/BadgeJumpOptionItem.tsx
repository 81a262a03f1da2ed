/*
 * Draws a pressable row that puts a count between its text and the parent's arrow, and gives the
 * value's room to the name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import type { BadgeJumpOption } from '../options/JumpOption';
import { ClickableOptionItem } from './ClickableOptionItem';

/** A row with a number in a red bubble. */
export class BadgeJumpOptionItem extends ClickableOptionItem<BadgeJumpOption> {
  /** Notices are whole sentences. */
  protected override readonly nameLines = 2;

  /**
   * An empty value lets the names column grow, which the two-line name needs.
   */
  protected override renderValue(): ReactNode {
    return null;
  }

  /**
   * A count of 0 leaves the arrow alone, without a bubble.
   */
  protected override renderIconRight(option: BadgeJumpOption): ReactNode {
    return (
      <>
        {option.count !== 0 && (
          <View style={styles.bubble}>
            <Text noFit style={styles.count}>
              {option.count}
            </Text>
          </View>
        )}
        {super.renderIconRight(option)}
      </>
    );
  }
}

/**
 * The radius is half the height, so a short number sits in a circle and a longer one widens it to
 * a pill.
 */
const styles = StyleSheet.create({
  bubble: {
    minWidth: 18,
    height: 18,
    marginLeft: 8,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: '#FF5454',
  },
  count: { fontSize: 14, lineHeight: 18, fontWeight: 'bold', color: '#FFF' },
});
