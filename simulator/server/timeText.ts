import type { Dayjs } from 'dayjs';
import { serverTime } from '../world/clocks';

/** A time as the server writes it. */
export const timeText = (time: Dayjs = serverTime()): string => time.format('YYYY-MM-DD HH:mm:ss');

/** Some records have the server's zone beside it. */
export const zonedText = (time: Dayjs = serverTime()): string => time.format('YYYY-MM-DDTHH:mm:ss+08:00');
