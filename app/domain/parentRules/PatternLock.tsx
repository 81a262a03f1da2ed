import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Polyline } from 'react-native-svg';
import { ViewProps } from '@/framework';
import { KEEPS_FINGER } from '@/widgets/basic/keepsFinger';
import { addNode } from './patternNodes';

export type PatternStatus = 'normal' | 'right' | 'wrong';

interface PatternLockProps {
  size: number;
  /** The drawing that is shown: the nodes 1 to 9 in their order. */
  value: string;
  status?: PatternStatus;
  /** Only shows the drawing. */
  disabled?: boolean;
  onFinish?: (pattern: string) => void;
}

interface Point {
  x: number;
  y: number;
}

const NODES = [1, 2, 3, 4, 5, 6, 7, 8, 9];
const COLORS: Record<PatternStatus, string> = {
  normal: ViewProps.COLOR_MAIN,
  right: '#50C878',
  wrong: ViewProps.COLOR_WARNING,
};
/** How near to a node, in parts of a cell, a finger has to come. */
const REACH = 0.33;

/** Nine dots that a finger connects to a password. */
export function PatternLock({ size, value, status = 'normal', disabled = false, onFinish }: PatternLockProps) {
  const cell = size / 3;
  const [drawing, setDrawing] = useState<string>();
  const [finger, setFinger] = useState<Point>();
  const drawn = useRef('');
  const origin = useRef<Point>({ x: 0, y: 0 });

  const centreOf = (node: number): Point => ({
    x: (((node - 1) % 3) + 0.5) * cell,
    y: (Math.floor((node - 1) / 3) + 0.5) * cell,
  });

  const follow = ({ nativeEvent }: GestureResponderEvent): void => {
    const point = { x: nativeEvent.pageX - origin.current.x, y: nativeEvent.pageY - origin.current.y };
    const reached = NODES.find((node) => {
      const { x, y } = centreOf(node);
      return Math.hypot(x - point.x, y - point.y) < REACH * cell;
    });
    if (reached) drawn.current = addNode(drawn.current, reached);
    setDrawing(drawn.current);
    setFinger(point);
  };

  const start = (event: GestureResponderEvent): void => {
    const { pageX, pageY, locationX, locationY } = event.nativeEvent;
    origin.current = { x: pageX - locationX, y: pageY - locationY };
    drawn.current = '';
    follow(event);
  };

  const stop = (): void => {
    setDrawing(undefined);
    setFinger(undefined);
  };

  const finish = (): void => {
    stop();
    if (drawn.current) onFinish?.(drawn.current);
  };

  const pattern = drawing ?? value;
  const color = COLORS[drawing === undefined ? status : 'normal'];
  const points = pattern.split('').map((node) => centreOf(Number(node)));
  const last = points.at(-1);
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel="手势密码"
      style={{ ...KEEPS_FINGER, width: size, height: size }}
      onStartShouldSetResponder={() => !disabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={start}
      onResponderMove={follow}
      onResponderRelease={finish}
      onResponderTerminate={stop}
    >
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          <Polyline
            points={points.map(({ x, y }) => `${x},${y}`).join(' ')}
            fill="none"
            stroke={color}
            strokeWidth={4}
            strokeLinecap="round"
            strokeLinejoin="round"
            opacity={0.6}
          />
          {last && finger && (
            <Line x1={last.x} y1={last.y} x2={finger.x} y2={finger.y} stroke={color} strokeWidth={4} opacity={0.3} />
          )}
          {NODES.map((node) => {
            const { x, y } = centreOf(node);
            const isOn = pattern.includes(String(node));
            return isOn ? (
              <Circle
                key={node}
                cx={x}
                cy={y}
                r={cell * 0.12}
                fill={color}
                stroke={color}
                strokeOpacity={0.2}
                strokeWidth={cell * 0.2}
              />
            ) : (
              <Circle key={node} cx={x} cy={y} r={cell * 0.09} fill={ViewProps.COLOR_WEAK_TEXT} />
            );
          })}
        </Svg>
      </View>
    </View>
  );
}
