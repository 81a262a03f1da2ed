import dayjs from 'dayjs';

/** A time as the server writes it. */
export const timeText = (time: dayjs.ConfigType = dayjs()): string => dayjs(time).format('YYYY-MM-DD HH:mm:ss');

const BEIJING_MS = 8 * 3_600_000;

/** Some records have the server's zone beside it. */
export const zonedText = (time: dayjs.ConfigType = dayjs()): string =>
  `${new Date(dayjs(time).valueOf() + BEIJING_MS).toISOString().slice(0, 19)}+08:00`;
