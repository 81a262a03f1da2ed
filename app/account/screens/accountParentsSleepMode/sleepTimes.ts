const column = (values: readonly number[], unit: string) =>
  values.map((value) => ({ value: String(value), label: `${value}${unit}` }));

const MINUTES = column(
  Array.from({ length: 60 }, (_, minute) => minute),
  '分',
);

/** Hours at which a child goes to bed, over midnight, and gets up. */
const HOURS = {
  shutTime: column([20, 21, 22, 23, 0, 1], '时'),
  startTime: column([5, 6, 7, 8, 9], '时'),
};

export type SleepTime = keyof typeof HOURS;

export const makePickerData = (time: SleepTime) => [HOURS[time], MINUTES];

/** Hour and minute of a time that is given in seconds after midnight. */
export const splitTime = (seconds: number): [hour: number, minute: number] =>
  seconds > 0 ? [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60)] : [0, 0];

export const formatTimeOfDay = (seconds: number): string =>
  seconds < 0
    ? ''
    : splitTime(seconds)
        .map((part) => String(part).padStart(2, '0'))
        .join(':');
