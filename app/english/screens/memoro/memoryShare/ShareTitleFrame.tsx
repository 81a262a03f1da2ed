/*
 * Draws a framed block whose title sits on a picture ribbon, half of it above the frame's upper
 * edge, with the children below. The ribbon's width is reckoned from the length of the title.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

/**
 * The frame leaves half of this free above itself and the ribbon moves up by the same half, so
 * both margins have to follow one height.
 */
const RIBBON_HEIGHT = G_PD_WIDTH(48);

/** As wide as its title needs. */
const ribbonWidth = (title: string): number => 18 * title.length + 60;

/** A part of the picture, with its title on a ribbon over the upper edge. */
export const ShareTitleFrame = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.frame}>
    <View style={[styles.ribbon, { width: G_PD_WIDTH(ribbonWidth(title)) }]}>
      <ImageView resizeMode="stretch" source={G_IMAGE('short_title.png')} style={StyleSheet.absoluteFill} />
      <Text noFit numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </View>
    {children}
  </View>
);

/**
 * A title of 4 characters asks for 18 * 4 + 60 = 132 units; maxWidth keeps a long one within the
 * frame.
 */
const styles = StyleSheet.create({
  frame: {
    width: G_PD_WIDTH(345),
    marginTop: RIBBON_HEIGHT / 2,
    paddingBottom: ViewProps.SPACE,
    paddingHorizontal: ViewProps.SPACE,
    borderRadius: ViewProps.CORNER,
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  ribbon: {
    alignSelf: 'center',
    maxWidth: '100%',
    height: RIBBON_HEIGHT,
    marginTop: -RIBBON_HEIGHT / 2,
    marginBottom: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { maxWidth: '100%', paddingHorizontal: G_PD_WIDTH(26), fontSize: 16, fontWeight: 'bold', color: '#FFF' },
});
