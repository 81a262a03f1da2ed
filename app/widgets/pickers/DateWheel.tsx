import { useMemo, useState } from 'react';
import { useHWContext } from '@/framework';
import { type DateLimits, type DateMode, dateColumns, turnDate } from './dateColumns';
import { useWheels } from './useWheels';
import { Wheel } from './Wheel';
import { WheelRow } from './WheelRow';

export interface DateWheelProps extends DateLimits {
  mode?: DateMode;
  /** The date shown first. */
  date: Date;
  width?: number;
  height?: number;
  /** Reports every date that passes the middle. */
  onDateChange: (date: Date) => void;
}

const SIDE_MARGIN = 12;
/** Beside a time of day the columns are narrow, and a year needs more room than the others. */
const WIDE_YEAR = 1.5;

/** Wheels for a date or a time of day, also within a page. */
export function DateWheel({ mode = 'date', date, height = 200, onDateChange, ...props }: DateWheelProps) {
  const { minDate, maxDate, minuteStep } = props;
  const screen = useHWContext();
  const width = (props.width ?? screen.width) - 2 * SIDE_MARGIN;
  // Kept from the start: a limit of "now" must not rebuild moving wheels whenever the page draws.
  const [limits] = useState({ minDate, maxDate, minuteStep });
  const { choice, wheel } = useWheels(date, (shown, turns) => turnDate(shown, mode, limits, turns), onDateChange);
  const columns = useMemo(() => dateColumns(choice, mode, limits), [choice, mode, limits]);
  const yearShare = mode === 'datetime' ? WIDE_YEAR : 1;
  const share = Math.floor(width / (columns.length - 1 + yearShare));
  return (
    <WheelRow height={height} style={{ marginHorizontal: SIDE_MARGIN }}>
      {columns.map(({ name, labels, index }, column) => (
        <Wheel
          key={name}
          name={name}
          labels={labels}
          index={index}
          width={name === '年' ? share * yearShare : share}
          height={height}
          {...wheel(column)}
        />
      ))}
    </WheelRow>
  );
}
