/*
 * Draws the awards of one plan as a block of equal tiles that wraps into lines. The block is
 * exactly as wide as `columns` tiles and the gaps between them: with 2 columns that is 2 * TILE +
 * 1 * SPACE, so a third award starts a new line. The caller's style is applied last and can
 * override the width or margins.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ViewProps } from '@/framework';
import type { AwardEntity } from '../../../records/AwardEntity';
import { AwardImage } from '../../../widgets/AwardImage';

/** The size of an award in the plans. */
export const TILE = G_PD_WIDTH(75);

interface AwardTilesProps {
  awards: readonly AwardEntity[];
  /**
   * Also the key of the picture's style below, so each plan needs a style of its own name.
   */
  plan: 'free' | 'pay';
  /** How many stand beside each other. */
  columns: 1 | 2;
  style?: StyleProp<ViewStyle>;
  onPressAward: (award: AwardEntity) => void;
}

/** The awards that a plan brings after the same days. */
export const AwardTiles = ({ awards, plan, columns, style, onPressAward }: AwardTilesProps) => (
  <View style={[styles.tiles, { width: columns * TILE + (columns - 1) * ViewProps.SPACE }, style]}>
    {awards.map((award, index) => (
      <AwardImage
        key={index}
        type={plan}
        image={award.coverUrl}
        label={award.name || undefined}
        mask={award.mask}
        containerStyle={styles.tile}
        imageStyle={styles[plan]}
        onPress={() => onPressAward(award)}
      />
    ))}
  </View>
);

const square = (size: number) => ({ width: size, height: size });

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: ViewProps.SPACE, marginVertical: ViewProps.SPACE },
  tile: square(TILE),
  free: square(G_PD_WIDTH(65)),
  pay: square(G_PD_WIDTH(60)),
});
