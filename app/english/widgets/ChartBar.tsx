import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, Line, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Text, ViewProps } from '@/framework';
import { ChartText } from './ChartText';
import { type ChartProps, columnScale, describeFigures } from './chartScale';

const AXIS_WIDTH = 50;
const NAMES_HEIGHT = 18;
const LABEL_HEIGHT = 14;
const CORNER = 7;
/** Values are wider than their bars. */
const EDGE = 10;

/** Figures as columns, with their average behind them. */
export function ChartBar({ datas, colors, barWidth = 14, width, height }: ChartProps) {
  const gradient = useId();
  const [tip, root] = colors;
  const { top, labels, average } = columnScale(datas.map(({ value }) => value));
  const zero = height - NAMES_HEIGHT - LABEL_HEIGHT / 2;
  const span = zero - LABEL_HEIGHT / 2;
  const placeOf = (value: number): number => zero - (value / top) * span;
  const step = (width - AXIS_WIDTH - 2 * EDGE - barWidth) / Math.max(1, datas.length - 1);
  // On small phones the names of a week would run together.
  const fontSize = Math.min(Math.max(step / 3.5, 8), 10);
  const middles = datas.map((_figure, index) => AXIS_WIDTH + EDGE + barWidth / 2 + index * step);
  return (
    <View accessible accessibilityLabel={describeFigures(datas)} style={{ width, height }}>
      <Svg width={width} height={height} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={tip} />
            <Stop offset="1" stopColor={root} />
          </LinearGradient>
        </Defs>
        <Rect
          x={AXIS_WIDTH}
          y={placeOf(average)}
          width={width - AXIS_WIDTH}
          height={zero - placeOf(average)}
          fill={root}
          fillOpacity={0.2}
        />
        {labels.map((label) => (
          <G key={label}>
            <ChartText x={AXIS_WIDTH - 10} y={placeOf(label) + 4} textAnchor="end" fill={AXIS_COLOR}>
              {label}
            </ChartText>
            <Line x1={AXIS_WIDTH} x2={width} y1={placeOf(label)} y2={placeOf(label)} stroke={ViewProps.COLOR_SPLIT} />
          </G>
        ))}
        <Line
          x1={AXIS_WIDTH}
          x2={width}
          y1={placeOf(average)}
          y2={placeOf(average)}
          stroke={root}
          strokeDasharray={[3, 3]}
        />
        {datas.map(({ value }, index) => (
          <G key={index}>
            <Rect
              x={middles[index]! - barWidth / 2}
              y={placeOf(value)}
              width={barWidth}
              height={zero - placeOf(value)}
              rx={CORNER}
              fill={`url(#${gradient})`}
            />
            <ChartText x={middles[index]} y={placeOf(value) - 4} textAnchor="middle" fill={tip}>
              {value}
            </ChartText>
          </G>
        ))}
      </Svg>
      {datas.map(({ name }, index) => (
        <Text
          key={index}
          noFit
          numberOfLines={1}
          style={[
            styles.name,
            { left: middles[index]! - Math.min(step, AXIS_WIDTH) / 2, width: Math.min(step, AXIS_WIDTH), fontSize },
          ]}
        >
          {name}
        </Text>
      ))}
    </View>
  );
}

const AXIS_COLOR = ViewProps.COLOR_SUBTITLE;

const styles = StyleSheet.create({
  name: {
    position: 'absolute',
    bottom: 0,
    lineHeight: NAMES_HEIGHT - 4,
    textAlign: 'center',
    color: AXIS_COLOR,
  },
});
