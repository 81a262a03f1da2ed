/*
 * Draws a white-edged report section as a card of fixed width, with rings, a ribbon title or a
 * title picture as asked, and the children below. Rings and title picture are absolute and reach
 * above the card's upper edge, so the margins here have to leave room for them. The caller's style
 * comes last and wins over the card's own.
 */
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

interface ReadingCardProps {
  /**
   * Checked apart from titlePicUrl: where both are given, both are drawn.
   */
  title?: string;
  /** A picture of the title, in its place. */
  titlePicUrl?: string;
  /** Two rings hold it to the card above. */
  isHung?: boolean;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

/**
 * Exported for children that divide the width among themselves, as the tiles of a day do.
 */
export const CARD_WIDTH = G_PD_WIDTH(345);

/** A card of a reading report, with its title on a ribbon. */
export const ReadingCard = ({ title, titlePicUrl, isHung, style, onLayout, children }: ReadingCardProps) => (
  <View style={[styles.card, titlePicUrl ? styles.titled : undefined, style]} onLayout={onLayout}>
    {isHung && (
      <>
        <ImageView source={G_IMAGE('book_report_connect_line.png')} style={[styles.ring, { left: 20 }]} />
        <ImageView source={G_IMAGE('book_report_connect_line.png')} style={[styles.ring, { right: 20 }]} />
      </>
    )}
    {title && (
      <View style={styles.ribbon}>
        <ImageView source={G_IMAGE('book_report_title_bg.png')} style={StyleSheet.absoluteFill} />
        <Text noFit accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      </View>
    )}
    {titlePicUrl ? (
      <ImageView resizeMode="contain" source={G_URI_IMAGE(titlePicUrl)} style={styles.titlePicture} />
    ) : null}
    {children}
  </View>
);

/**
 * Half of the title picture stands above the card, so a titled card adds that half to its upper
 * margin.
 */
const TITLE_HEIGHT = G_PD_WIDTH(47);
/**
 * The ring is centred on the gap between two cards. Were SPACE 12, its top would be -24 and its
 * end 12, with the middle at -6, half of the gap. A card with another upper margin would lose
 * this.
 */
const RING_HEIGHT = 36;

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    marginTop: ViewProps.SPACE,
    paddingBottom: 20,
    borderRadius: 10,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  titled: { marginTop: ViewProps.SPACE + TITLE_HEIGHT / 2, paddingTop: 40 },
  ring: { position: 'absolute', top: -(RING_HEIGHT + ViewProps.SPACE) / 2, width: 10, height: RING_HEIGHT },
  ribbon: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: G_PD_WIDTH(171),
    height: G_PD_WIDTH(48),
    marginTop: 12,
    marginBottom: 6,
  },
  title: { fontSize: 17, fontWeight: '600', color: '#FFF' },
  titlePicture: {
    position: 'absolute',
    top: -TITLE_HEIGHT / 2,
    alignSelf: 'center',
    width: G_PD_WIDTH(170),
    height: TITLE_HEIGHT,
  },
});
