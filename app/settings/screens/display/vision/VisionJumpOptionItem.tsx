/*
 * Draws a jump option as a card, with the picture on a coloured ground and the usual row below it.
 * Touch handling comes from the base class.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '@/widgets/basic/Image';
import { ClickableOptionItem } from '../../../items/ClickableOptionItem';
import type { JumpOption } from '../../../options/JumpOption';

/** A card: the picture of a screen over the row that leads to its settings. */
export class VisionJumpOptionItem extends ClickableOptionItem<JumpOption> {
  protected override renderBody(option: JumpOption): ReactNode {
    // The icon may be set only after the row is shown. The ground has a fixed height, so the card
    // keeps its size meanwhile.
    const { icon } = option;
    return (
      <View style={styles.card}>
        <View style={styles.ground}>
          {icon ? (
            <Image source={G_URI_IMAGE(icon) as { uri: string }} contentFit="contain" style={styles.picture} />
          ) : null}
        </View>
        {super.renderBody(option)}
      </View>
    );
  }

  /**
   * The icon is already the large picture, so the row below must not repeat it.
   */
  protected override renderIcon(): ReactNode {
    return null;
  }
}

const styles = StyleSheet.create({
  card: { borderRadius: G_DP(12), overflow: 'hidden' },
  ground: { height: G_DP(165), backgroundColor: '#E9F0F7' },
  picture: { width: '100%', height: '100%' },
});
