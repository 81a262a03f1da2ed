import type { ReportFigure } from '../records/MemoryUnitEntity';

export interface ChartProps {
  datas: readonly ReportFigure[];
  /** Of the values and the bars' tips, and of the bars' roots and the average. */
  colors: readonly [tip: string, root: string];
  barWidth?: number;
  width: number;
  height: number;
}

const QUARTERS = [0, 1, 2, 3, 4];
const STEP = 20;
const SMALLEST_ROW_SCALE = 4;

export interface ChartScale {
  top: number;
  /** From 0 to the top. */
  labels: number[];
  average: number;
}

function makeScale(values: readonly number[], top: number): ChartScale {
  const sum = values.reduce((total, value) => total + value, 0);
  return { top, labels: QUARTERS.map((quarter) => (top * quarter) / 4), average: sum / (values.length || 1) };
}

/** For columns: up to the next 20, so that there is room above the highest. */
export function columnScale(values: readonly number[]): ChartScale {
  const highest = Math.max(0, ...values);
  return makeScale(values, highest + STEP - (highest % STEP));
}

/** For rows: as long as the longest. */
export const rowScale = (values: readonly number[]): ChartScale =>
  makeScale(values, Math.max(SMALLEST_ROW_SCALE, ...values));

/** A chart as one text, for those who can't see it. */
export const describeFigures = (figures: readonly ReportFigure[]): string =>
  figures.map(({ name, value, unit }) => `${name} ${value}${unit}`).join('，');
