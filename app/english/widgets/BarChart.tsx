/*
 * Draws the part of a bar chart that is the same for columns and for rows. The caller hands in a
 * scale and functions that turn a value or an index into a place, so nothing here knows which way
 * the bars run, apart from the gradient. What is drawn later lies on top: the ground up to the
 * average, the grid with its numbers, the dashed average, the bars with their values, and last the
 * names as native texts over the drawing.
 */
import { useId } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import Svg, { Defs, G, Line, LinearGradient, Rect, Stop, type TextProps } from 'react-native-svg';
import { Text, ViewProps } from '@/framework';
import { ChartText } from './ChartText';
import { type ChartProps, type ChartScale, describeFigures } from './chartScale';

interface BarChartProps extends ChartProps {
  scale: ChartScale;
  /**
   * Turns the gradient so that the root colour lies at the zero end of a bar: it runs from bottom
   * to top when set, else from left to right.
   */
  isUpright?: boolean;
  /** Where the plot begins and ends beside the bars. */
  edges: [from: number, to: number];
  middleOf: (index: number) => number;
  /** From zero to a value. */
  boxOf: (from: number, to: number, value: number) => { x: number; y: number; width: number; height: number };
  /**
   * Called for the average as well as for the labels, so it has to place values that lie between
   * two grid lines.
   */
  lineOf: (value: number) => { x1: number; x2: number; y1: number; y2: number };
  labelPlace: (value: number) => TextProps;
  valuePlace: (value: number, index: number) => TextProps;
  nameStyle: (index: number) => TextStyle;
}

/**
 * Half of the default bar width of 14, which makes the ends of such a bar half circles.
 */
const CORNER = 7;

/** Figures as bars, with their average behind them. The charts built on it say where all of it stands. */
export function BarChart(props: BarChartProps) {
  const { datas, colors, barWidth = 14, width, height, scale, isUpright, edges, middleOf, boxOf, lineOf } = props;
  // The bars find their gradient by this id. It stays the same from one drawing to the next and
  // differs between charts.
  const gradient = useId();
  // The order matters: the first colour is also that of the values, the second that of the
  // average.
  const [tip, root] = colors;
  return (
    <View accessible accessibilityLabel={describeFigures(datas)} style={{ width, height }}>
      <Svg width={width} height={height} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={gradient} x1="0" x2={isUpright ? '0' : '1'} y1={isUpright ? '1' : '0'} y2="0">
            <Stop offset="0" stopColor={root} />
            <Stop offset="1" stopColor={tip} />
          </LinearGradient>
        </Defs>
        <Rect {...boxOf(...edges, scale.average)} fill={root} fillOpacity={0.2} />
        {scale.labels.map((label) => (
          <G key={label}>
            <Line {...lineOf(label)} stroke={ViewProps.COLOR_SPLIT} />
            <ChartText {...props.labelPlace(label)} fill={ViewProps.COLOR_SUBTITLE}>
              {label}
            </ChartText>
          </G>
        ))}
        <Line {...lineOf(scale.average)} stroke={root} strokeDasharray={[3, 3]} />
        {datas.map(({ value }, index) => {
          // A middle of 67 and a width of 14 give a bar from 60 to 74.
          const start = middleOf(index) - barWidth / 2;
          return (
            <G key={index}>
              <Rect {...boxOf(start, start + barWidth, value)} rx={CORNER} fill={`url(#${gradient})`} />
              <ChartText {...props.valuePlace(value, index)} fill={tip}>
                {value}
              </ChartText>
            </G>
          );
        })}
      </Svg>
      {datas.map(({ name }, index) => (
        <Text key={index} noFit numberOfLines={1} style={[styles.name, props.nameStyle(index)]}>
          {name}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ name: { position: 'absolute', color: ViewProps.COLOR_SUBTITLE } });
