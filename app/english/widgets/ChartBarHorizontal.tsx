import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, Line, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Text, ViewProps } from '@/framework';
import { ChartText } from './ChartText';
import { type ChartProps, describeFigures, rowScale } from './chartScale';

const NAMES_WIDTH = 50;
const VALUES_WIDTH = 45;
const LABELS_HEIGHT = 18;
const CORNER = 7;

/** Figures as rows, with their average behind them. */
export function ChartBarHorizontal({ datas, colors, barWidth = 14, width, height }: ChartProps) {
  const gradient = useId();
  const [tip, root] = colors;
  const { top, labels, average } = rowScale(datas.map(({ value }) => value));
  const bottom = height - LABELS_HEIGHT;
  const lengthOf = (value: number): number => (value / top) * (width - NAMES_WIDTH - VALUES_WIDTH);
  const rowHeight = bottom / Math.max(1, datas.length);
  const middleOf = (index: number): number => (index + 0.5) * rowHeight;
  return (
    <View accessible accessibilityLabel={describeFigures(datas)} style={{ width, height }}>
      <Svg width={width} height={height} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="0">
            <Stop offset="0" stopColor={root} />
            <Stop offset="1" stopColor={tip} />
          </LinearGradient>
        </Defs>
        <Rect x={NAMES_WIDTH} y={0} width={lengthOf(average)} height={bottom} fill={root} fillOpacity={0.2} />
        <G x={NAMES_WIDTH}>
          {labels.map((label) => (
            <G key={label} x={lengthOf(label)}>
              <Line x1={0} x2={0} y1={0} y2={bottom} stroke={ViewProps.COLOR_SPLIT} />
              <ChartText x={0} y={height - 4} textAnchor="middle" fill={ViewProps.COLOR_SUBTITLE}>
                {label}
              </ChartText>
            </G>
          ))}
          <Line
            x1={lengthOf(average)}
            x2={lengthOf(average)}
            y1={0}
            y2={bottom}
            stroke={root}
            strokeDasharray={[3, 3]}
          />
          {datas.map(({ value }, index) => (
            <G key={index}>
              <Rect
                x={0}
                y={middleOf(index) - barWidth / 2}
                width={lengthOf(value)}
                height={barWidth}
                rx={CORNER}
                fill={`url(#${gradient})`}
              />
              <ChartText x={lengthOf(value) + 6} y={middleOf(index) + 4} fill={tip}>
                {value}
              </ChartText>
            </G>
          ))}
        </G>
      </Svg>
      {datas.map(({ name }, index) => (
        <Text key={index} noFit numberOfLines={1} style={[styles.name, { top: middleOf(index) - 8 }]}>
          {name}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  name: {
    position: 'absolute',
    left: 0,
    width: NAMES_WIDTH - 6,
    fontSize: 11,
    lineHeight: 16,
    textAlign: 'right',
    color: ViewProps.COLOR_SUBTITLE,
  },
});
