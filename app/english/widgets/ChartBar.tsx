/*
 * Places the bars of a chart as columns and leaves the drawing to `BarChart`. The numbers of the
 * scale stand at the left and the names below.
 */
import { BarChart } from './BarChart';
import { type ChartProps, columnScale } from './chartScale';

const AXIS_WIDTH = 50;
const NAMES_HEIGHT = 18;
const LABEL_HEIGHT = 14;
/** Values are wider than their bars. */
const EDGE = 10;

/** Figures as columns. */
export function ChartBar(props: ChartProps) {
  const { datas, barWidth = 14, width, height } = props;
  const scale = columnScale(datas.map(({ value }) => value));
  // Half a label stays free below the zero line and above the top one. With a height of 200 they
  // lie at 175 and 7.
  const zero = height - NAMES_HEIGHT - LABEL_HEIGHT / 2;
  // Heights are subtracted because y grows downwards: with a top of 100, the value 50 lies at 175
  // - 0.5 * 168 = 91.
  const placeOf = (value: number): number => zero - (value / scale.top) * (zero - LABEL_HEIGHT / 2);
  // From one middle to the next. A width of 345 with seven figures gives 261 / 6 = 43.5. A single
  // figure divides by 1, not by 0.
  const step = (width - AXIS_WIDTH - 2 * EDGE - barWidth) / Math.max(1, datas.length - 1);
  const middleOf = (index: number): number => AXIS_WIDTH + EDGE + barWidth / 2 + index * step;
  const nameWidth = Math.min(step, AXIS_WIDTH);
  return (
    <BarChart
      {...props}
      isUpright
      scale={scale}
      edges={[AXIS_WIDTH, width]}
      middleOf={middleOf}
      boxOf={(from, to, value) => ({ x: from, y: placeOf(value), width: to - from, height: zero - placeOf(value) })}
      lineOf={(value) => ({ x1: AXIS_WIDTH, x2: width, y1: placeOf(value), y2: placeOf(value) })}
      labelPlace={(value) => ({ x: AXIS_WIDTH - 10, y: placeOf(value) + 4, textAnchor: 'end' })}
      valuePlace={(value, index) => ({ x: middleOf(index), y: placeOf(value) - 4, textAnchor: 'middle' })}
      nameStyle={(index) => ({
        left: middleOf(index) - nameWidth / 2,
        bottom: 0,
        width: nameWidth,
        // On small phones the names of a week would run together.
        fontSize: Math.min(Math.max(step / 3.5, 8), 10),
        lineHeight: NAMES_HEIGHT - 4,
        textAlign: 'center',
      })}
    />
  );
}
