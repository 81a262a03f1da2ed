/*
 * Places the bars of a chart as rows and leaves the drawing to `BarChart`. Values grow to the
 * right, the names stand at the left and the numbers of the scale below.
 */
import { BarChart } from './BarChart';
import { type ChartProps, rowScale } from './chartScale';

const NAMES_WIDTH = 50;
const VALUES_WIDTH = 45;
const LABELS_HEIGHT = 18;

/** Figures as rows. */
export function ChartBarHorizontal(props: ChartProps) {
  const { datas, width, height } = props;
  const scale = rowScale(datas.map(({ value }) => value));
  const bottom = height - LABELS_HEIGHT;
  // With a width of 345 and a top of 100, the value 50 lies at 50 + 0.5 * 250 = 175. The room kept
  // at the right holds the value of the longest bar.
  const placeOf = (value: number): number => NAMES_WIDTH + (value / scale.top) * (width - NAMES_WIDTH - VALUES_WIDTH);
  // Each figure gets an equal share of the height and stands in its middle: four rows in 200 have
  // theirs at 25, 75, 125 and 175.
  const middleOf = (index: number): number => ((index + 0.5) * bottom) / Math.max(1, datas.length);
  return (
    <BarChart
      {...props}
      scale={scale}
      edges={[0, bottom]}
      middleOf={middleOf}
      boxOf={(from, to, value) => ({ x: NAMES_WIDTH, y: from, width: placeOf(value) - NAMES_WIDTH, height: to - from })}
      lineOf={(value) => ({ x1: placeOf(value), x2: placeOf(value), y1: 0, y2: bottom })}
      labelPlace={(value) => ({ x: placeOf(value), y: height - 4, textAnchor: 'middle' })}
      valuePlace={(value, index) => ({ x: placeOf(value) + 6, y: middleOf(index) + 4 })}
      nameStyle={(index) => ({
        top: middleOf(index) - 8,
        left: 0,
        width: NAMES_WIDTH - 6,
        fontSize: 11,
        lineHeight: 16,
        textAlign: 'right',
      })}
    />
  );
}
