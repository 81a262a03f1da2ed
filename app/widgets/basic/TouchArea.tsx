import { StyleSheet, View } from 'react-native';

/** What a thumb can hit. */
export const SMALLEST_TOUCH_AREA = 40;

/** Lies behind something small that can be pressed, and takes the touches beside it. It moves nothing. */
export const TouchArea = () => (
  <View style={styles.place}>
    {/* Phones leave out a view that shows nothing, and a touch there meets nothing. */}
    <View collapsable={false} style={styles.area} />
  </View>
);

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  area: {
    flexShrink: 0,
    width: '100%',
    height: '100%',
    minWidth: SMALLEST_TOUCH_AREA,
    minHeight: SMALLEST_TOUCH_AREA,
  },
});
