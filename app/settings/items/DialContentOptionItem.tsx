/*
 * Replaces the picture and the name of a checkable card, while the card, its outline and the check
 * mark stay with the parent class. Both parts read `content`, which may be absent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Image } from '@/widgets/basic/Image';
import type { DialContentOption } from '../options/DialContentOption';
import { ImageCheckableOptionItem } from './ImageCheckableOptionItem';

/**
 * The sizes are scaled once here because the styles below calculate with them.
 */
const LARGE = G_DP(120);
const SMALL = G_DP(103);
const AREA = { width: G_DP(302), height: G_DP(151) };

/** Three round covers, the first in the middle. */
export class DialContentOptionItem extends ImageCheckableOptionItem<DialContentOption> {
  protected override renderImage({ content, showName }: DialContentOption): ReactNode {
    // With fewer than three contents the remaining addresses are undefined; their images get no
    // source and show as grey discs.
    const [first, second, third] = content?.contents ?? [];
    const cover = (address: string | undefined) => (address ? (G_URI_IMAGE(address) as { uri: string }) : null);
    // The line below the covers separates them from the name, so both depend on `showName`.
    return (
      <View style={[styles.frame, showName && styles.ruled]}>
        <View style={styles.covers}>
          <Image source={cover(second?.coverUrl)} contentFit="cover" style={[styles.small, styles.left]} />
          <Image source={cover(third?.coverUrl)} contentFit="cover" style={[styles.small, styles.right]} />
          <Image source={cover(first?.coverUrl)} contentFit="cover" style={styles.large} />
        </View>
      </View>
    );
  }

  /**
   * The text comes from the content, not from the option's own name.
   */
  protected override renderName({ content, showName }: DialContentOption): ReactNode {
    if (!showName) return null;
    return (
      <Text numberOfLines={1} style={styles.name}>
        {content?.name}
      </Text>
    );
  }
}

/**
 * If G_DP left numbers unchanged, the small covers would start at (151 - 103) / 2 = 24 from the
 * top. The large one is 120 plus a 3-wide border on both sides, 126 in all, and spans 88 to 214 of
 * the 302. It thus overlaps each small cover by 15, and is drawn last to lie in front.
 */
const styles = StyleSheet.create({
  frame: { alignItems: 'center' },
  ruled: { borderBottomWidth: Math.max(1, G_DP(1)), borderBottomColor: '#E9EDF1' },
  covers: { ...AREA, alignItems: 'center', justifyContent: 'center' },
  small: {
    position: 'absolute',
    top: (AREA.height - SMALL) / 2,
    width: SMALL,
    height: SMALL,
    borderRadius: SMALL / 2,
    backgroundColor: '#EEE',
  },
  left: { left: 0 },
  right: { right: 0 },
  large: {
    width: LARGE + 6,
    height: LARGE + 6,
    borderRadius: LARGE / 2 + 3,
    borderWidth: 3,
    borderColor: '#FFF',
    backgroundColor: '#EEE',
  },
  name: {
    minHeight: 50,
    lineHeight: 50,
    paddingHorizontal: 15,
    fontSize: 18,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#26323F',
  },
});
