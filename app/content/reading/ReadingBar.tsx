/*
 * Lies over the top of a report with a back button, an optional title that can be pressed, and
 * room for something on the right. Given a scrollY, it fades in a yellow ground behind these as
 * the page moves; without one it stays transparent. The ground comes first in the tree so that the
 * buttons are drawn above it.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { WHITE_TEXT } from './whiteText';

interface ReadingBarProps {
  /** The bar gets its colour while the page scrolls. */
  scrollY?: Animated.Value;
  title?: string;
  /**
   * Takes effect only with a title; without one the middle is an empty view that keeps the sides
   * apart.
   */
  onPressTitle?: () => void;
  onPressBack: () => void;
  right?: ReactNode;
}

/**
 * The scroll distance at which the ground is fully opaque: at 90 its opacity is 0.5. Clamping
 * holds it at 1 further down, and at 0 when the page is pulled below its top.
 */
const COLOURED_FROM = 180;

/** The bar over a yellow reading report. */
export const ReadingBar = ({ scrollY, title, onPressTitle, onPressBack, right }: ReadingBarProps) => (
  <View style={styles.bar}>
    {scrollY && (
      <Animated.View
        style={[
          styles.ground,
          {
            opacity: scrollY.interpolate({ inputRange: [0, COLOURED_FROM], outputRange: [0, 1], extrapolate: 'clamp' }),
          },
        ]}
      />
    )}
    <Button accessibilityLabel="返回" style={styles.side} onPress={onPressBack}>
      <View style={styles.round}>
        <ImageView resizeMode="contain" source={G_IMAGE('icon_navi_back_1.png')} style={styles.back} />
      </View>
    </Button>
    {title ? (
      <Button accessibilityLabel={title} style={styles.middle} onPress={onPressTitle}>
        <Text noFit style={styles.title}>
          {title}
        </Text>
        <ImageView resizeMode="contain" source={G_IMAGE('icon_down_white_arrow.png')} style={styles.arrow} />
      </Button>
    ) : (
      <View style={styles.middle} />
    )}
    <View style={styles.side}>{right}</View>
  </View>
);

/**
 * Includes the status bar, which the padding keeps free. The bar is absolute and takes no room in
 * the layout, so a page has to leave this much itself.
 */
export const READING_BAR_HEIGHT = ViewProps.NAV_HEIGHT;

/**
 * Both sides have the same width, which keeps the title in the middle of the screen whatever
 * stands on the right.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: READING_BAR_HEIGHT,
    paddingTop: G_STATUS_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
  },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: '#FFC72E' },
  side: { width: 72, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  // White clouds can lie behind it.
  round: { padding: 6, borderRadius: 16, backgroundColor: '#9A5B0040' },
  back: { width: 20, height: 20 },
  middle: {
    flex: 1,
    height: G_NAVBAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  title: { ...WHITE_TEXT, fontSize: 16, fontWeight: '600' },
  arrow: { width: 10, height: 10 },
});
