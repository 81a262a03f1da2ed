import type { ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

interface ReadingCardProps {
  title?: string;
  /** A picture of the title, in its place. */
  titlePicUrl?: string;
  style?: StyleProp<ViewStyle>;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

export const CARD_WIDTH = G_PD_WIDTH(345);

/** A card of a reading report, with its title on a ribbon. */
export const ReadingCard = ({ title, titlePicUrl, style, onLayout, children }: ReadingCardProps) => (
  <View style={[styles.card, style]} onLayout={onLayout}>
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

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    marginTop: ViewProps.SPACE,
    paddingBottom: 20,
    borderRadius: 10,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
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
    alignSelf: 'center',
    width: G_PD_WIDTH(170),
    height: G_PD_WIDTH(47),
    marginTop: 12,
    marginBottom: 10,
  },
});
