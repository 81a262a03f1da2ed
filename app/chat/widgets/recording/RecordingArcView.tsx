/*
 * Draws a plate as wide as the window, with an arc for its upper edge and an icon in its middle.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useHWContext } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';

const HEIGHT = G_DP(124) + G_IOS_IPHONEX_MARGIN_BOTTOM;
/** Where the arc begins and ends, below the plate's top. */
const SHOULDER = G_DP(40);
/**
 * Has to be at least half the window's width, as SVG enlarges a radius that can't span its two
 * ends.
 */
const RADIUS = 800;

/** The plate under the finger, which bulges upwards. */
export function RecordingArcView({ color }: { color: string }) {
  const { width } = useHWContext();
  // The arc runs clockwise from the left shoulder to the right one, hence upwards: at a width of
  // 400 its top is about 25 above them.
  const outline = `M0 ${SHOULDER}A${RADIUS} ${RADIUS} 0 0 1 ${width} ${SHOULDER}V${HEIGHT}H0Z`;
  return (
    <View style={[styles.plate, { width }]}>
      <Svg width={width} height={HEIGHT} style={styles.shape}>
        <Path d={outline} fill={color} />
      </Svg>
      <ImageView source={G_IMAGE('icon_voice_left_ripple_3.png')} style={styles.ripple} />
    </View>
  );
}

const styles = StyleSheet.create({
  plate: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  shape: { position: 'absolute', overflow: 'visible' },
  ripple: { width: 25, height: 25 },
});
