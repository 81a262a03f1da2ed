/*
 * Draws one half of a two-sided bar as an SVG path filled with a horizontal gradient, with
 * optional text centred over it. The size, slant and corner radii go into a function that returns
 * the path, and the component places that path behind the text. The inverted half uses the same
 * path: only the drawing is rotated by 180 degrees, so its round end lies at the right while the
 * text stays upright.
 */
import { useId } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import { Text } from '@/framework';

interface VSComponentProps {
  mWidth: number;
  mHeight: number;
  text?: string;
  /** The blue half, turned round. */
  invert?: boolean;
  /** Between the top edge and the slanted one, in radians. */
  angle?: number;
  smallRadius?: number;
  bigRadius?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const ORANGE = ['#FF875E', '#FF9F80'] as const;
const BLUE = ['#59C2FF', '#7FD0FF'] as const;
/** The slanted edge begins this far inside the box. */
const INSET = 2;

/** A bar with a round left end and a slanted right one, its corners rounded. */
function outline(width: number, height: number, angle: number, smallRadius: number, bigRadius: number): string {
  // Each corner is first placed where the straight edges would meet, then cut back by its tangent
  // length. With an angle of 60 degrees and a small radius of 4, topTangent is 4 / tan 30° = 6.9,
  // so the arc ends at x = width - 2 and y = 6. The bottom corner has the supplementary angle,
  // hence the multiplication by the tangent there. An angle of 0 would divide by zero.
  const [run, fall] = [Math.cos(angle), Math.sin(angle)];
  const topTangent = smallRadius / Math.tan(angle / 2);
  const topCorner = width - INSET + topTangent * run;
  const bottomTangent = bigRadius * Math.tan(angle / 2);
  const bottomCorner = topCorner - height / Math.tan(angle);
  return [
    `M ${height / 2} 0`,
    `L ${topCorner - topTangent} 0`,
    `A ${smallRadius} ${smallRadius} 0 0 1 ${width - INSET} ${topTangent * fall}`,
    `L ${bottomCorner + bottomTangent * run} ${height - bottomTangent * fall}`,
    `A ${bigRadius} ${bigRadius} 0 0 1 ${bottomCorner - bottomTangent} ${height}`,
    `L ${height / 2} ${height}`,
    `A ${height / 2} ${height / 2} 0 0 1 ${height / 2} 0 Z`,
  ].join(' ');
}

/** One half of a versus bar. */
export function VSComponent(props: VSComponentProps) {
  const { mWidth, mHeight, text, invert = false, angle = Math.PI / 3, smallRadius = 4, bigRadius = 10 } = props;
  // Each instance needs its own id, because the fill finds its gradient by name and both colours
  // can be on one page.
  const gradient = useId();
  const [from, to] = invert ? BLUE : ORANGE;
  return (
    <View style={[styles.box, { width: mWidth, height: mHeight }, props.style]}>
      <Svg width={mWidth} height={mHeight} style={[StyleSheet.absoluteFill, invert && styles.inverted]}>
        <Defs>
          <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="0">
            <Stop offset="0" stopColor={from} />
            <Stop offset="1" stopColor={to} />
          </LinearGradient>
        </Defs>
        <Path d={outline(mWidth, mHeight, angle, smallRadius, bigRadius)} fill={`url(#${gradient})`} />
      </Svg>
      {text ? (
        <Text noFit numberOfLines={2} style={[styles.text, props.textStyle]}>
          {text}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  inverted: { transform: [{ rotate: '180deg' }] },
  text: { maxWidth: '65%', fontSize: 13, lineHeight: 16, fontWeight: '600', textAlign: 'center', color: '#fff' },
});
