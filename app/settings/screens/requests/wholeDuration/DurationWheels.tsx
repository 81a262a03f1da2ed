/*
 * Shows an hour wheel and a minute wheel side by side and passes the new pair to onChange when one
 * is turned. Row n stands for the number n, so values serve directly as row indexes, up to 23
 * hours and 59 minutes.
 */
import { useHWContext, ViewProps } from '@/framework';
import type { Turns } from '@/widgets/pickers/useWheels';
import { useWheels } from '@/widgets/pickers/useWheels';
import { Wheel } from '@/widgets/pickers/Wheel';
import { WheelRow } from '@/widgets/pickers/WheelRow';

interface DurationWheelsProps {
  hour: number;
  minutes: number;
  onChange: (hour: number, minutes: number) => void;
}

type Duration = readonly [hour: number, minutes: number];

const HEIGHT = 200;
const numbers = (count: number, unit: string) => Array.from({ length: count }, (_, number) => `${number}${unit}`);
const HOURS = numbers(24, '时');
const MINUTES = numbers(60, '分');

/**
 * A wheel that wasn't turned has no row and keeps its value: [1, 30] with hour row 2 becomes [2,
 * 30]. Row 0 is a real choice, hence ?? and not ||.
 */
const turn = ([hour, minutes]: Duration, [hourRow, minuteRow]: Turns): Duration => [
  hourRow ?? hour,
  minuteRow ?? minutes,
];

/** A length of time, chosen within the page. */
export function DurationWheels({ hour, minutes, onChange }: DurationWheelsProps) {
  const screen = useHWContext();
  const { choice, wheel } = useWheels<Duration>([hour, minutes], turn, (duration) => onChange(...duration));
  const size = { width: (screen.width - 4 * ViewProps.SPACE) / 2, height: HEIGHT };
  return (
    <WheelRow height={HEIGHT}>
      <Wheel name="小时" labels={HOURS} index={choice[0]} {...size} {...wheel(0)} />
      <Wheel name="分钟" labels={MINUTES} index={choice[1]} {...size} {...wheel(1)} />
    </WheelRow>
  );
}
