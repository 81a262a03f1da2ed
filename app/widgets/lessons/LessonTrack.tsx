import { memo } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Line } from 'react-native-svg';
import { ViewProps } from '@/framework';

interface LessonTrackProps {
  horizontal?: boolean;
  /** Along the track. */
  length: number;
  ballBG?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

const THICKNESS = 6;
const MIDDLE = THICKNESS / 2;
const DASH = 2;
/** More dashes than the track can hold: it stays dotted up to both ends, and joins the next row's track. */
const LENGTH_PER_DASH = 3;

/** The dotted line beside the day's lessons, with the ball that tells whether a lesson's time has come. */
export const LessonTrack = memo(function LessonTrack(props: LessonTrackProps) {
  const { horizontal = false, length, ballBG = ViewProps.FONT_COLOR_4, style } = props;
  const run = Math.floor(length / LENGTH_PER_DASH) * DASH * 2;
  const from = (length - run) / 2 + DASH;
  const to = (length + run) / 2;
  const line = horizontal ? { x1: from, x2: to, y1: MIDDLE, y2: MIDDLE } : { x1: MIDDLE, x2: MIDDLE, y1: from, y2: to };
  const ball = horizontal ? { cx: length / 2, cy: MIDDLE } : { cx: MIDDLE, cy: length / 2 };
  return (
    <Svg width={horizontal ? length : THICKNESS} height={horizontal ? THICKNESS : length} style={style}>
      <Line {...line} stroke="#F0F0F0" strokeWidth={1} strokeDasharray={[DASH, DASH]} />
      <Circle {...ball} r={MIDDLE} fill={ballBG} />
    </Svg>
  );
});
