/*
 * Draws a fixed street pattern as SVG in place of a map and shifts it with the coordinates, so
 * that a new position is visible. The pin stands outside the shifted group and therefore stays in
 * the middle.
 */
import { View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import type { BaiduMapProps } from './BaiduMapProps';

/** How far the drawing moves for one degree. */
const SHIFT = 4000;

/** A browser has no native map: a drawn quarter with the device in its middle takes its place. */
export function BaiduMapNativeView({ centerLatLng, ...viewProps }: BaiduMapProps) {
  const { latitude = 0, longitude = 0 } = centerLatLng;
  // The remainder keeps the shift below 40 units either way, so the oversized drawing still covers
  // the view. Longitude 0.0125 gives 50, remainder 10, so x is -10: going east moves the streets
  // left.
  const x = -((longitude * SHIFT) % 40);
  // Latitude has no minus because y grows downwards: 0.0075 gives 30, and going north moves the
  // streets down.
  const y = (latitude * SHIFT) % 40;
  return (
    <View {...viewProps}>
      <Svg width="100%" height="100%" viewBox="0 0 360 200" preserveAspectRatio="xMidYMid slice">
        <Rect width={360} height={200} fill="#EEF1F4" />
        <G transform={`translate(${x} ${y})`}>
          <Path d="M-40 -40h150v95h-150z M236 128h90v70h-90z" fill="#D5EDD3" />
          <Path d="M-60 176 C60 132 150 236 270 202 S400 168 460 214 V300 H-60z" fill="#BFDFF7" />
          <Path d="M130 -40h74v62h-74z M224 -40h80v62h-80z M130 62h74v52h-74z M224 62h102v46h-102z" fill="#E2E7EC" />
          <Path
            d="M-60 70 H460 M118 -60 V260 M-60 134 L460 112 M214 -60 V260 M340 -60 L330 260"
            stroke="#FFFFFF"
            strokeWidth={9}
          />
          <Path d="M-60 36 C80 60 220 22 460 40" stroke="#FFD98A" strokeWidth={11} fill="none" />
        </G>
        <Circle cx={180} cy={100} r={30} fill="#FFB604" fillOpacity={0.18} />
        <Path d="M180 102 C168 88 164 82 164 74 a16 16 0 0 1 32 0 C196 82 192 88 180 102z" fill="#FF6B5E" />
        <Circle cx={180} cy={74} r={6} fill="#FFFFFF" />
      </Svg>
    </View>
  );
}
