import dayjs from 'dayjs';

/** A time as the server writes it. */
export const timeText = (time: dayjs.ConfigType = dayjs()): string => dayjs(time).format('YYYY-MM-DD HH:mm:ss');
