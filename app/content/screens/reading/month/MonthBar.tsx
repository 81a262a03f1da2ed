/*
 * Lays a bar with a back button over the top of its parent and lets the bar's white ground fade in
 * as the page scrolls. The scroll position drives the opacity through an interpolation, so the
 * fade itself needs no new render. The shade and the arrow follow isDark instead, which the owner
 * has to pass in step with the scrolling, since nothing here derives it from scrollY.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Animated, StyleSheet, View } from 'react-native';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { READING_BAR_HEIGHT } from '../../../reading/ReadingBar';

interface MonthBarProps {
  scrollY: Animated.Value;
  /** White has come up behind the bar. */
  isDark: boolean;
  onPressBack: () => void;
}

/**
 * Scroll distance over which the ground goes from clear to white: at 90 it is half opaque. The
 * clamp holds it at 0 when the page is pulled past its top and at 1 beyond 180.
 */
const WHITE_FROM = 180;

/** The bar over a month's report, whose colours are the server's: it brings a ground of its own. */
export const MonthBar = ({ scrollY, isDark, onPressBack }: MonthBarProps) => (
  <View style={styles.bar}>
    {!isDark && <LinearGradient colors={['#26323F7F', '#26323F00']} style={styles.shade} />}
    <Animated.View
      style={[
        styles.ground,
        { opacity: scrollY.interpolate({ inputRange: [0, WHITE_FROM], outputRange: [0, 1], extrapolate: 'clamp' }) },
      ]}
    />
    <Button accessibilityLabel="返回" style={styles.back} onPress={onPressBack}>
      <ImageView
        resizeMode="contain"
        source={G_IMAGE(isDark ? 'icon_navi_black_back.png' : 'icon_navi_back_1.png')}
        style={styles.arrow}
      />
    </Button>
  </View>
);

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, height: READING_BAR_HEIGHT, paddingTop: G_STATUS_HEIGHT },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: READING_BAR_HEIGHT + 60, pointerEvents: 'none' },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: '#FFF' },
  back: { width: 72, height: G_NAVBAR_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 20, height: 20 },
});
